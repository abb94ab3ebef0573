/*
 * Checks what a reset does to the copies of a game, with a pretend cloud in place of the real one.
 * The cloud is signed in and made the static service before each test, and taken away afterwards.
 */
#include "core/wallet/GameUtils.h"
#include "engine/stage/Stage.h"
#include "reserve/ResetGame.h"
#include "reserve/SpareCopies.h"
#include "scenes/PretendCloud.h"
#include "tests/core/NewPlayer.h"

namespace {
class SpareCopiesTest : public NewPlayer {
protected:
    SpareCopiesTest() {
        cloud->SignIn([](bool) {});
        GPGS_CloudSave::service = cloud;
    }
    ~SpareCopiesTest() override { GPGS_CloudSave::service = nullptr; }

    const std::shared_ptr<PretendCloud> cloud = std::make_shared<PretendCloud>();
};

TEST_F(SpareCopiesTest, AGameThatWasResetDoesNotComeBackFromTheCloud) {
    GameUtils::SetLevel(205, 2);
    // The copy must exist first, or the check after the reset would prove nothing.
    ASSERT_TRUE(SpareCopies::SaveData(PlayerGameData::FromStore()));
    ResetGame::ReSetgame();
    PlayerGameData::LoadSave();
    EXPECT_EQ(GameConstan::GetLevelOpen(), 1);
}

TEST_F(SpareCopiesTest, AResetIsSentToTheCloudOnlyOverAWorkingNetwork) {
    bool isUp = false;
    InternetReachabilityVerifier::isNetworkUp = [&isUp] { return isUp; };
    // Without a network comes first, because the same cloud serves both turns and would keep what
    // the second one saves.
    for (const bool hasNetwork : {false, true}) {
        isUp = hasNetwork;
        Object& network = Stage::Scene().AddChild();
        network.Add<InternetReachabilityVerifier>();
        network.Add<SkeletonIRVExample>();
        // Gives the verifier a few frames to learn the state of the network before the sending is
        // tried.
        for (int frame = 0; frame < 5; ++frame) Stage::Step(0.1f);
        SpareCopies::UpDataToCloudReset();
        EXPECT_EQ(cloud->savedGames.empty(), !hasNetwork);
        Stage::Clear();
    }
    // The handler refers to a local variable, so it must go before the test ends.
    InternetReachabilityVerifier::isNetworkUp = {};
}
}  // namespace
