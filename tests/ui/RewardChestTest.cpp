/*
 * Checks the gift chest from its creation to its claim. The factory credits the reward while it
 * creates the chest, so opening and claiming by taps are a show that must not pay again. Tests
 * compare the wallet before and after, watch groupReward to learn whether the chest is open, and
 * count the callback in claimed. RewardShow has to be off again once the chest has gone, whether
 * by a claim or with its scene.
 */
#include "core/wallet/SupportEndless.h"
#include "engine/text/Text.h"
#include "tests/ui/DrawnPopups.h"
#include "ui/popups/UIEffectHandle.h"

namespace {
class RewardChestTest : public DrawnPopups {
protected:
    static Vec2 BoxOf(const UIEffectHandle& chest) {
        // The point to tap lies 100 above the icon's own position.
        return chest.iconLuckyBox->object.CanvasPosition() + Vec2{0, 100};
    }
    static bool IsOpen(const UIEffectHandle& chest) { return chest.groupReward->IsShown(); }

    static constexpr Vec2 kElsewhere{500, 100};
    int claimed = 0;
};

TEST_F(RewardChestTest, PaysOnceBeforeItOpens) {
    const int coins = GameConstan::GetCoin();
    UIEffectHandle& chest = factory.CreateGiftBoxAutoDestroy(*canvas, {.coin = 1000, .whisk = -5, .tickets = 2},
                                                             Why::Mail, 6, [&] { ++claimed; });
    // The Ref turns empty when the chest is destroyed, whereas the plain reference must not be
    // used after that.
    const Ref<Object> box = chest.object;
    EXPECT_EQ(GameConstan::GetCoin(), coins + 1000);
    EXPECT_EQ(Preferences::GetInt("NUM_TICKET_ENDLESS"), 2);
    EXPECT_TRUE(RewardShow::IsOn());

    // Taken while the chest is shut, since opening lifts the goods by 200.
    const Vec2 goods = chest.groupReward->position;
    Run(3);
    EXPECT_FALSE(IsOpen(chest)) << "it waits for the player";
    Tap(kElsewhere);
    Run(0.5f);
    EXPECT_TRUE(IsOpen(chest)) << "also in a pause";
    EXPECT_EQ(chest.groupReward->position, goods + (Vec2{0, 200}));
    Tap(BoxOf(chest));
    Run(1.5f);
    EXPECT_TRUE(box) << "a hasty second tap takes nothing away before it was seen";

    // Two taps in a row, with no time between them, may claim just once.
    Tap(kElsewhere);
    Tap(BoxOf(chest));
    Run(1);
    EXPECT_FALSE(box);
    EXPECT_EQ(claimed, 1);
    EXPECT_EQ(GameConstan::GetCoin(), coins + 1000);
    EXPECT_FALSE(RewardShow::IsOn()) << "the back key works again";
}

TEST_F(RewardChestTest, OpensByItselfOnce) {
    const int tills = GameConstan::GetBooster(Booster::DoubleCoins);
    // The last argument makes this chest open by itself. Until then a tap elsewhere does nothing,
    // and a tap on the box opens it early.
    UIEffectHandle& chest = factory.CreateGiftBoxAutoDestroy(
        *canvas, {.boosters = {{Booster::DoubleCoins, 2}}}, Why::Mail, 6, [&] { ++claimed; }, true);
    EXPECT_EQ(chest.txtClaim->Shown(), "OK");
    Run(0.3f);
    Tap(kElsewhere);
    Run(0.5f);
    EXPECT_FALSE(IsOpen(chest));
    Tap(BoxOf(chest));
    Run(0.4f);
    EXPECT_TRUE(IsOpen(chest));
    // Taken when the chest is open. If its own time opened it a second time, the goods would be
    // lifted by another 200.
    const Vec2 goods = chest.groupReward->position;
    Run(1.5f);
    EXPECT_EQ(chest.groupReward->position, goods) << "its time comes while it is open already";
    Tap(chest.btnClaim->object.CanvasPosition());
    Run(1);
    EXPECT_EQ(claimed, 1);
    EXPECT_EQ(GameConstan::GetBooster(Booster::DoubleCoins), tills + 2);
}

TEST_F(RewardChestTest, LeavingEarlyCostsNothing) {
    const int gems = GameConstan::GetGem();
    factory.CreateGiftBoxAutoDestroy(*canvas, {.whisk = 7}, Why::Mail, 6, [&] { ++claimed; });
    Run(0.5f);
    // The scene goes after half a second, before anything was claimed. The gems are in the wallet
    // already, and the callback must not come later for a chest that is gone.
    Stage::ClearScene();
    Run(3);
    EXPECT_EQ(GameConstan::GetGem(), gems + 7);
    EXPECT_EQ(claimed, 0);
    EXPECT_FALSE(RewardShow::IsOn());
}

TEST_F(RewardChestTest, ShowsWhatItHoldsInAtMostTwoRows) {
    std::vector<std::string> everything = {"1", "2", "1m30s", "10"};
    // One "3" for each booster goes in after the coins and the gems, so the list reads 1, 2, the
    // threes, 1m30s, 10. Infinite hearts are given in seconds: 90 become 1m30s and 5400 become
    // 1h30m.
    everything.insert(everything.begin() + 2, std::size(Boosters), "3");
    const struct {
        ModelReward reward;
        std::vector<std::string> texts;
        std::size_t rows;
    } cases[] = {
        {{}, {}, 0},
        {{.boosters = {{Booster::DoubleCoins, 2}}}, {"2"}, 1},
        {{.coin = 1000, .infiniteHeart = 5400, .stars = 3}, {"1000", "1h30m", "3"}, 1},
        {{1, 2, PerBooster<int>::AllWith(3), 90, 10}, everything, 2},
    };
    for (const auto& [reward, texts, rows] : cases) {
        UIEffectHandle& chest = factory.CreateGiftBoxAutoDestroy(*canvas, reward, Why::Mail, 6);
        std::vector<std::string> shown;
        std::set<float> heights;
        // Child gives null after the last good, which ends the loop. Goods in one row share a
        // height, so the number of different heights is the number of rows.
        for (int i = 0; Object* good = chest.gridGroupReward->Child(i); ++i) {
            shown.push_back((*good)["txtNum"].Get<Text>()->Shown());
            heights.insert(good->position.y);
        }
        EXPECT_EQ(shown, texts);
        EXPECT_EQ(heights.size(), rows);
        factory.ClearAllUIPopup();
    }
}

TEST_F(RewardChestTest, OneTicketIsNotCalledTickets) {
    // 11 is there because it ends in 1 and is still a plural.
    for (const auto& [tickets, name] : {std::pair{1, "Night ticket"}, {2, "Night tickets"}, {11, "Night tickets"}}) {
        UIEffectHandle& chest = factory.CreateGiftBoxAutoDestroy(*canvas, {.tickets = tickets}, Why::Mail, 6);
        EXPECT_EQ((*chest.gridGroupReward->Child(0))["txtName"].Get<Text>()->Shown(), name);
        factory.ClearAllUIPopup();
    }
}
}  // namespace
