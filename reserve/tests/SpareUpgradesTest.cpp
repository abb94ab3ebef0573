/*
 * Tries what the upgrade shop can do beyond its usual buttons: ending a lesson, paying without
 * buying, giving a tile to an unsold item and asking whether a kitchen is fully upgraded. Enter
 * opens the shop with a given level and purse, and the results are read from the purse and from
 * the preferences, where an item's level is stored under its key.
 */
#include "core/wallet/Purse.h"
#include "lessons/TutorialUpgrade.h"
#include "reserve/DragUpgradeControl.h"
#include "reserve/SpareUpgrades.h"
#include "tests/upgrades/InShop.h"

namespace {
using SpareUpgradesTest = Upgrades;

TEST_F(SpareUpgradesTest, EndedAsTheDrinkLessonItLeavesTheShopFree) {
    Enter(kBurger, Opening(Feature::Upgrades).level, kRich);
    SpareUpgrades::FinishUpgradeCoke();
    EXPECT_TRUE(Preferences::HasKey("TutorialUpgradeCoke"));
    // A purchase of another item goes through, so the lesson no longer holds the player to its own
    // steps.
    Buy(Tile("MeatUp"));
    EXPECT_EQ(Preferences::GetInt("MeatUp"), 2);
}

TEST_F(SpareUpgradesTest, PayingAloneTakesThePriceOrNothing) {
    Enter(kBurger, 15, 0, 2);
    // The coins fall 50 short and the two gems make up for them, so the first payment empties the
    // purse. The second finds nothing to pay with: it must answer false and leave both at 0.
    Purse::Set(&ModelReward::coin, Tile("Pan1").offer->price - 50);
    Press(*Tile("Pan1").objPrice);
    for (const bool isPaid : {true, false}) {
        EXPECT_EQ(SpareUpgrades::OnCaculateCoinUpgrade(), isPaid);
        EXPECT_EQ(std::pair(GameConstan::GetCoin(), GameConstan::GetGem()), std::pair(0, 0));
    }
}

TEST_F(SpareUpgradesTest, AnItemThatNoShopOffersCanHaveATileOfItsOwn) {
    const Restaurant& bar = RestaurantOf(GameSupport::SUSHI);
    // The first item that isn't sold. The search relies on the sushi kitchen having one, as its
    // result is used without a check.
    const auto& ginger = *std::ranges::find(KitchenItems(bar), false, &KitchenItem::isSold);
    Enter(bar, bar.lastLevel + 1, kRich);
    ASSERT_FALSE(Shop().TileOf(ginger.key));
    Shop().object["Tiles"].AddChild().Add<DragUpgradeControl>(bar, ginger);
    Run(0.1f);
    Buy(Tile(ginger.key));
    EXPECT_EQ(Preferences::GetInt(ginger.key), 2);
}

TEST_F(SpareUpgradesTest, TheSeafoodRestaurantAnswersForTheIceCreamOne) {
    Pen<LevelSetup>.Num_Levels = 230;
    for (const KitchenItem& item : KitchenItems(RestaurantOf(GameSupport::SEAFOOD))) {
        // Asked before this item is raised to 3, so a single item that lags behind is enough for a
        // no. The yes comes after the last one.
        EXPECT_FALSE(SpareUpgrades::isFullUpgradeResCurrent()) << item.key;
        Preferences::SetInt(item.key, 3);
    }
    EXPECT_TRUE(SpareUpgrades::isFullUpgradeResCurrent());
}
}  // namespace
