// The store, the videos and the account: without a service behind them, and with one that answers as it likes.
#include "ads/RewardedVideos.h"
#include "ads/ShowRewardedVideoScript.h"
#include "online/APIServerHandler.h"
#include "online/DataLoginUtils.h"
#include "online/EmailManager.h"
#include "online/Purchases.h"
#include "scenes/tryouts/MadeUp.h"
#include "store/IAPControler.h"
#include "tests/engine/Scrapbook.h"

namespace {
// Answers at once, and then once more.
class Bazaar final : public Purchases {
    // The second answer contradicts the first, so a caller that passed on both, or the later one,
    // would be noticed.
    void Buy(std::string_view product, Answer<bool> isBought) override {
        isBought(product == "carpet");
        isBought(false);
    }
};

// Plays until the test says that it is over.
class Cinema final : public RewardedVideos {
public:
    Answer<bool> ends;

private:
    // Ready as long as no answer is being held, so it shows one video at a time.
    bool IsReady() const override { return !ends; }
    void Show(Answer<bool> isWatched) override { ends = std::move(isWatched); }
};

class Club final : public Account {
    int UserId() const override { return 7; }
    LOGIN_TYPE LoginType() const override { return LOGIN_TYPE::GOOGLE; }
    void LogIn(LOGIN_TYPE with, Answer<bool> isLoggedIn) override { isLoggedIn(with == LOGIN_TYPE::GOOGLE); }
    void CountMails(Answer<int> number) override { number(3); }
};

class ServicesTest : public StageTest {
protected:
    // The services are static, so without this the next test would begin with those of the last
    // one.
    ~ServicesTest() override {
        Purchases::service = nullptr;
        RewardedVideos::service = nullptr;
        Account::service = nullptr;
        Pen<GameSettingRecord> = {};
    }

    // A bool arrives here as a number, so true is noted as "store 1". The callback holds `this`
    // and mustn't be called once the test is over.
    Answer<int> Hear(std::string who) {
        return [this, who = std::move(who)](int answer) { heard.push_back(who + " " + std::to_string(answer)); };
    }
    // The purchase is the one request that names no asker. The order here is also the order in
    // which the answers are expected.
    void AskEverybody() {
        IAPControler::Buy("carpet", Hear("store"));
        ShowRewardedVideoScript::ShowRewardedVideo(asker, Hear("video"));
        APIServerHandler::LoginGoogleAccount(asker, Hear("google"));
        APIServerHandler::LoginByFacebook(asker, Hear("facebook"));
        EmailManager::HasEmailItem(asker, Hear("mails"));
    }

    Object& asker = scene.AddChild("asker");
    Events heard;
};

TEST_F(ServicesTest, WhatIsNotThereSaysSoOnceAndNotInsideTheCall) {
    EXPECT_FALSE(IAPControler::IsReady());
    EXPECT_FALSE(ShowRewardedVideoScript::HasRewardedVideoReady());
    EXPECT_EQ(DataLoginUtils::SyncUserId(), 0);
    EXPECT_EQ(DataLoginUtils::SyncLoginType(), LOGIN_TYPE::NEVER);

    AskEverybody();
    // Still empty: an answer may not arrive before the call has returned, even when it is known at
    // once.
    EXPECT_EQ(heard, Events{});
    Run(1);
    EXPECT_EQ(heard, (Events{"store 0", "video 0", "google 0", "facebook 0", "mails 0"}));
}

TEST_F(ServicesTest, AWorkingServiceIsHeardOnceToo) {
    Purchases::service = std::make_shared<Bazaar>();
    Account::service = std::make_shared<Club>();
    const auto cinema = std::make_shared<Cinema>();
    RewardedVideos::service = cinema;
    EXPECT_EQ(DataLoginUtils::SyncUserId(), 7);

    AskEverybody();
    EXPECT_EQ(heard, Events{});
    Run(1);
    // The video is missing because Cinema still holds its answer. Bazaar has answered twice and is
    // noted once.
    EXPECT_EQ(heard, (Events{"store 1", "google 1", "facebook 0", "mails 3"}));
    cinema->ends(true);
    Run(1);
    EXPECT_EQ(heard.back(), "video 1");
}

TEST_F(ServicesTest, WhoHasGoneHearsOnlyOfWhatWasPaidFor) {
    Purchases::service = std::make_shared<Bazaar>();
    AskEverybody();
    // The asker goes while the answers are under way. The four requests tied to it fall silent,
    // but a purchase has been paid for and must be reported.
    Stage::ClearScene();
    Run(1);
    EXPECT_EQ(heard, Events{"store 1"});
}
}  // namespace
