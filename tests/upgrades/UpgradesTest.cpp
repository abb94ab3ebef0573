// The shops of upgrades, by real taps.
#include <SQLiteCpp/SQLiteCpp.h>
#include <fmt/format.h>
#include <unistd.h>

#include "core/screen/GameSupportUI.h"
#include "core/storage/GameDatabase.h"
#include "core/storage/KeyUpgrade.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Purse.h"
#include "engine/store/Log.h"
#include "engine/touch/Touch.h"
#include "kitchens/common/KitchenNumbers.h"
#include "kitchens/common/Kitchens.h"
#include "lessons/TutorialMap.h"
#include "lessons/TutorialUpgrade.h"
#include "level/AfterEvening.h"
#include "map/LevelScreen.h"
#include "numbers/EconomyReader.h"
#include "numbers/KnownFoods.h"
#include "online/ChangeLogHelper.h"
#include "online/OtherProgress.h"
#include "store/ConfirmPopupIAP.h"
#include "tests/upgrades/InShop.h"
#include "ui/popups/LoadingAnimation.h"
#include "upgrades/UpgradeNews.h"

namespace {
constexpr int kAllWon = 251;

// The parameter is an index into Restaurants, so each test below runs once for every restaurant.
class AllShops : public Upgrades, public testing::WithParamInterface<int> {
protected:
    const Restaurant& restaurant = Restaurants[GetParam()];

    // What a level would be played with.
    int Played(const KitchenItem& item) const {
        // The numbers are built anew at every call, so they follow the levels saved by the
        // purchase just before. A ware that is neither a food nor timed gives 0.
        const KitchenNumbers numbers(restaurant);
        if (item.IsFood()) return numbers.PriceOf(Product(item.product));
        return item.timeKey.empty() ? 0 : numbers.seconds.at(Product(item.product));
    }
};

TEST_P(AllShops, APurchaseRaisesItsOwnWareForItsPriceAndTheKitchenShowsIt) {
    // Listens from before the shop opens, so that the last check covers whatever was logged on the
    // way.
    const Log::Listener log;
    Enter(restaurant, kAllWon, kRich, kRich);
    const Menu menu = Menu::Read(restaurant);
    // Each restaurant has its own table, so its name is put into the text, while product and rank
    // are bound to the question marks.
    const std::string sold =
        fmt::format("SELECT Coins, Gems, Value FROM Upgrade{} WHERE IdProduct = ? AND Rank = ?", restaurant.levels);
    for (const KitchenItem& item : KitchenItems(restaurant)) {
        // madeOf is a set of bits, one for each product, so a common bit means that the dish
        // contains this food. A food that no dish on the menu needs must have no tile, while other
        // wares always have one.
        const auto needsIt = [&item](const Dish& dish) { return (dish.madeOf & Product(item.product)) != 0; };
        const bool isOfUse = !item.IsFood() || std::ranges::any_of(menu.dishes, needsIt);
        ASSERT_EQ(Shop().TileOf(item.key) != nullptr, isOfUse) << item.key;
        if (!isOfUse) continue;
        const DragProductUpgrade& tile = Tile(item.key);
        // Rank 1 is what the player begins with, so two purchases lead to the best. Ranks count
        // from 1 and the list of levels from 0: rank 2 is found at index 1.
        for (const int rank : {2, 3}) {
            SCOPED_TRACE(fmt::format("{} {}", item.key, rank));
            const Row row = *ConnectDB().Find(sold, item.product, rank);
            const int coins = GameConstan::GetCoin();
            const int gems = GameConstan::GetGem();
            // Look, purse and levels are all taken before the purchase. The whole map of levels is
            // compared afterwards, so a purchase that also raised another ware would fail.
            const std::string looked = Seen(tile);
            auto levels = Levels();
            levels[std::string(item.key)] = item.levels.at(rank - 1);
            Buy(tile);
            EXPECT_EQ(Levels(), levels);
            EXPECT_EQ(coins - GameConstan::GetCoin(), row.Int(0));
            EXPECT_EQ(gems - GameConstan::GetGem(), row.Int(1));
            // A purchase is entered in the change log when it costs gems. One for coins alone
            // isn't checked here.
            if (row.Int(1) > 0) {
                EXPECT_EQ(ChangeLogHelper::Entries().back().desc, "UPGRADE : " + tile.NameItem());
            }
            EXPECT_NE(Seen(tile), looked);
            // The kitchen must play with the value that was sold: a price for a food, seconds for
            // a timed ware. For the rest Played gives 0, and so does the expected side.
            EXPECT_EQ(Played(item), item.IsFood() || !item.timeKey.empty() ? row.Int(2) : 0);
            // A timed ware also saves its seconds under a key of its own. Without such a key both
            // sides are the same number and nothing is tested.
            EXPECT_EQ(item.timeKey.empty() ? row.Int(2) : Preferences::GetInt(item.timeKey), row.Int(2));
        }
        // Nothing is left to sell after rank 3, so a tap opens no popup, and the sign for the best
        // replaces price and thumb.
        Press(tile.object);
        EXPECT_FALSE(Shop().infoProduct->object.IsShown()) << item.key;
        EXPECT_TRUE(tile.iconBest->IsShown() && !tile.objPrice->IsShown() && !tile.recoment->IsShown()) << item.key;
    }
    EXPECT_EQ(log.messages, std::vector<std::string>{});
}

// Another pan may come before a cheaper ingredient, but not before one at half its price.
TEST_P(AllShops, TheThumbPointsAtTheFirstOfAllThatIsSoldWhichIsNeverDear) {
    // Where the street begins with level 1, the first ware is raised by one step before the shop
    // opens, so that the thumb is tested on what comes after the lesson.
    const Ware& first = WaresOf(restaurant).front();
    if (restaurant.firstLevel == 1) first.Raise(*first.Next());  // the lesson begins with it
    for (const int open : {restaurant.firstLevel + 8, restaurant.lastLevel, kAllWon}) {
        Enter(restaurant, open, 0);
        ASSERT_EQ(Recommended().size(), 1U) << open;
        // The offer is copied, so the comparison doesn't depend on the tile.
        const Offer choice = *Tile(Recommended().front()).offer;
        for (const auto& tile : Shop().productUpgrade) {
            if (!tile->unlock) continue;
            EXPECT_LE(choice.indexRecoment, tile->offer->indexRecoment) << open << tile->ware.item.key;
            // At a price of 900 the choice may stand beside an open ware for 450, as twice that is
            // 900, but not beside one for 400.
            EXPECT_LE(choice.price, 2 * tile->offer->price) << open << tile->ware.item.key;
        }
    }
}

// The popup promises as many pans, plates and glasses as will stand there.
TEST_P(AllShops, PlacesAreCountedAsInTheKitchensNumbers) {
    // An empty cell counts as 0 places. The name of the product is column 0, so P1 to P3 are
    // columns 1 to 3 and the rank can be used as the column's number.
    constexpr const char* kPlaces =
        "SELECT Product, IFNULL(P1, 0), IFNULL(P2, 0), IFNULL(P3, 0) FROM Products WHERE Restaurant = ? AND Id = ?";
    const std::string file = fmt::format("assets/gamedata/kitchens/{}.txt", restaurant.place);
    for (const KitchenItem& item : KitchenItems(restaurant)) {
        const auto row = ConnectDB().Find(kPlaces, std::string(restaurant.place), item.product);
        ASSERT_TRUE(row) << file << " has no product " << item.product << " for " << item.key;
        for (int rank = 1; rank <= KitchenItem::kBest; ++rank) {
            const int here = row->Int(rank), there = item.places.at(rank - 1);
            // The two sources are kept by hand in different places. Comparing them in EXPECT_TRUE
            // leaves the message free to name both and the cell that differs.
            EXPECT_TRUE(here == there) << fmt::format(
                "{}: P{} of {} is {}, but core/rules/KitchenItems.h has {} for {}", file, rank, row->Text(0), here,
                there, item.key);
        }
    }
}

// Beside the number of places, the popup shows one of them: a bowl that is served, not the box that it is cooked from.
TEST_P(AllShops, PlacesArePortrayedAsTheyAreServed) {
    Enter(restaurant, restaurant.lastLevel, 0);
    Object& frame = Shop().object.AddChild("Frame");
    frame.rect = {0, 0, 100, 100};
    for (const auto& tile : Shop().productUpgrade) {
        // Wares that raise a price have no places to portray.
        if (tile->ware.Type() == TypeUpgrade::Price) continue;
        tile->portrayPlace(frame);
        const std::string seen = Seen(frame);
        // A tray is the box for cooking, so its picture must not appear, and an empty frame is
        // just as wrong.
        EXPECT_TRUE(!seen.empty() && seen.find("/tray-") == std::string::npos) << tile->object.name << ": " << seen;
    }
}

TEST_P(AllShops, NoTileCoversAnotherOnATablet) {
    Enter(restaurant, restaurant.firstLevel, 0);
    std::vector<std::pair<const Object*, Rect>> worn;
    for (const auto& tile : Shop().productUpgrade) {
        // Price, lock and thumb are measured even while they are hidden, because any of them may
        // show up later.
        for (const Object* part : {&tile->imgPrice->object, tile->iconLock.Get(), tile->recoment.Get()}) {
            const Rect box = Rect::Around(MiddleOf(*part), {part->rect.width, part->rect.height});
            // The part must have a width and lie between -513 and 513 across and not below -384.
            // Its upper edge is not checked.
            EXPECT_TRUE(box.width > 0 && box.left >= -513 && box.Right() <= 513 && box.bottom >= -384)
                << tile->object.name;
            for (const auto& [owner, other] : worn) {
                // Two boxes meet when they overlap both across and upwards. The comparisons are
                // strict, so boxes that share an edge don't count: one ending at 100 may stand
                // beside one that begins there.
                const bool meet = box.left < other.Right() && other.left < box.Right() && box.bottom < other.Top() &&
                                  other.bottom < box.Top();
                EXPECT_TRUE(owner == &tile->object || !meet) << tile->object.name << " and " << owner->name;
            }
            // Added after the comparison, so a part isn't compared with itself and each pair is
            // looked at once.
            worn.emplace_back(&tile->object, box);
        }
    }
}

// Range leaves out its end, so the indices are 0 to 8. The place becomes part of the test's name,
// and GoogleTest demands that such names differ and consist of letters, digits and underscores.
INSTANTIATE_TEST_SUITE_P(Nine, AllShops, testing::Range(0, 9),
                         [](const auto& one) { return std::string(Restaurants[one.param].place); });

// These rows fit a rate of 25 coins for a gem. The purse must hold the missing coins rounded up to
// whole gems but pays them rounded down: 60 missing coins need 3 gems and take 2, and 10 need 1
// and take none. Where the purse falls short, the result names the gems that are needed. A price
// in gems is added on top, so 3 and those 2 make 5. Coins below zero count as none: at -50 coins a
// price of 100 lacks 100, which is 4 gems, and not 150.
TEST_F(Upgrades, GemsMakeUpForCoinsToTheLastOneButCoinsNeverForGems) {
    // Loaded first, since the expected numbers hold for this rate alone.
    EconomyReader::LoadAll();  // at the rate that ships
    const struct {
        int price, priceGem, coins, gems;
        bool isCovered;
        int takesCoins, takesGems;
    } cases[] = {
        {1000, 0, 1000, 0, true, 1000, 0}, {1000, 0, 970, 2, true, 970, 1},   {1000, 0, 990, 1, true, 990, 0},
        {1000, 0, 990, 0, false, 990, 1},  {1000, 0, 940, 2, false, 940, 3},  {1000, 0, 940, 3, true, 940, 2},
        {1000, 3, 940, 6, true, 940, 5},   {500, 5, 10000, 2, false, 500, 5}, {100, 0, -50, 4, true, 0, 4},
    };
    for (const auto& one : cases) {
        Purse::Set(&ModelReward::coin, one.coins);
        Purse::Set(&ModelReward::whisk, one.gems);
        const Payment payment = Payment::For(one.price, one.priceGem);
        EXPECT_EQ(std::tuple(payment.isCovered, payment.coins, payment.gems),
                  std::tuple(one.isCovered, one.takesCoins, one.takesGems))
            << one.coins << " coins, " << one.gems << " gems";
    }
}

TEST_F(Upgrades, TheBackKeyClosesTheWindowOnTopBeforeItAsksWhetherToCloseTheGame) {
    Enter(kBurger, 15, 0, 10);
    Press(*Tile("MeatUp").objPrice);
    ASSERT_TRUE(Shop().infoProduct->object.IsShown());
    // The first press is used up by the popup of the ware, so the question about closing the game
    // must not appear along with it.
    PressBack();
    EXPECT_FALSE(Shop().infoProduct->object.IsShown());
    EXPECT_FALSE(DataManager::showPauseUI);
    PressBack();
    EXPECT_TRUE(DataManager::showPauseUI);
}

TEST_F(Upgrades, AConversionAsksThePurseAgainAndChargesOnce) {
    Enter(kBurger, 15, 0, 10);
    // With 60 coins missing, Buy stops at the offer to convert, which asks for 2 gems. The level
    // stays at 1 until somebody confirms.
    Purse::Set(&ModelReward::coin, Tile("MeatUp").offer->price - 60);
    Buy(Tile("MeatUp"));
    UIPopupNotEnough& offer = *Shop().infoProduct->uiPopupNotEnough;
    EXPECT_EQ(offer.txtGem->Shown(), "2");
    EXPECT_EQ(Preferences::GetInt("MeatUp"), 1);
    // The purse changes while the offer is open. Now 30 coins are missing, so confirming takes 1
    // gem instead of the 2 on display and leaves 9 of 10. The second Confirm must find nothing
    // more to do.
    Purse::Change({.coin = 30}, Why::Makers);
    offer.Confirm();
    offer.Confirm();
    EXPECT_EQ(Preferences::GetInt("MeatUp"), 2);
    EXPECT_EQ(GameConstan::GetCoin(), 0);
    EXPECT_EQ(GameConstan::GetGem(), 9);
}

TEST_F(Upgrades, APriceTellsByItsColourHowThePurseCanPayIt) {
    Enter(kBurger, 15, kRich);
    const DragProductUpgrade& tile = Tile("MeatUp");
    Press(*tile.objPrice);
    const auto* button = Shop().infoProduct->btnUprgade->Get<Image>();
    // The end of the picture's name tells the colour: -gems for violet, -off for grey, and
    // anything else is bright.
    const auto colour = [](const Image& face) {
        const std::string& name = face.Shown()->name;
        return name.ends_with("-gems") ? "violet" : name.ends_with("-off") ? "grey" : "bright";
    };
    const struct {
        int missing, gems;
        const char* colour;
    } cases[] = {{0, 0, "bright"}, {60, 3, "violet"}, {60, 2, "grey"}};
    // 60 missing coins need 3 gems by the rounding up, so 3 turn the price violet and 2 leave it
    // grey. Tile and open popup must both follow the purse without being opened again.
    for (const auto& one : cases) {
        Purse::Set(&ModelReward::whisk, one.gems);
        // Adds the difference to what the purse holds now, so it ends at the price less the
        // missing coins, whatever the case before left there.
        Purse::Change({.coin = tile.offer->price - one.missing - GameConstan::GetCoin()}, Why::Makers);
        EXPECT_STREQ(colour(*tile.imgPrice), one.colour) << one.missing << " coins missing";
        EXPECT_STREQ(colour(*button), one.colour) << one.missing << " coins missing";
    }
}

TEST_F(Upgrades, AFewMissingCoinsAreOnTheHouseForAPlayerWithAGem) {
    for (const int gems : {1, 0}) {
        // Without its key the ware is back at level 1, so the second round starts where the first
        // did.
        Preferences::DeleteKey("MeatUp");
        Enter(kBurger, 15, 0, gems);
        const int purse = Tile("MeatUp").offer->price - 10;
        Purse::Set(&ModelReward::coin, purse);
        Buy(Tile("MeatUp"));
        EXPECT_EQ(Preferences::GetInt("MeatUp"), 1) << "nobody has agreed yet";
        // Ten missing coins round down to no gem at all. With 1 gem the ware is bought and the gem
        // stays. With none the same Confirm must change nothing.
        Shop().infoProduct->uiPopupNotEnough->Confirm();
        EXPECT_EQ(std::tuple(Preferences::GetInt("MeatUp"), GameConstan::GetCoin(), GameConstan::GetGem()),
                  gems > 0 ? std::tuple(2, 0, gems) : std::tuple(1, purse, gems));
    }
}

// The thumb points at another pan, or a quicker one, before an ingredient that brings a few more coins. What it points
// at doesn't change with the purse.
TEST_F(Upgrades, TheThumbKeepsToTheOrderOfTheShopAndShinesWhenTheCoinsAreThere) {
    const Restaurant& tacos = RestaurantOf(GameSupport::MEXICAN);
    const auto shines = [] {
        return Tile(Recommended().front()).imgPrice->Shown()->name == "interface/upgrades/tag-tip";
    };
    Enter(tacos, tacos.firstLevel + 10, 0, 500);
    for (int bought = 0; bought < 4; ++bought) {
        const Ware* wish = RecommendedIn(tacos);
        // The wish is asked for again in each round, since a purchase changes what comes next.
        // Four purchases in a row must find something other than a food.
        ASSERT_TRUE(wish);
        EXPECT_FALSE(wish->item.IsFood()) << wish->item.key;
        const int price = wish->Next()->price;
        // One coin below the price must not shine, although 500 gems could easily cover it. The
        // thumb itself stays on the same ware, from an empty purse to a full one.
        for (const int coins : {0, price - 1, price, kRich}) {
            // Set to one less and then raised by one, the purse reaches exactly this sum by way of
            // Change.
            Purse::Set(&ModelReward::coin, coins - 1);
            Purse::Change({.coin = 1}, Why::Makers);
            EXPECT_EQ(Recommended(), std::vector{wish->item.key}) << coins;
            EXPECT_EQ(shines(), coins >= price) << "gems would have to help out";
        }
        Buy(Tile(wish->item.key));
    }
}

TEST_F(Upgrades, TooFewGemsLeadToTheGemOfferAndCostNothing) {
    Enter(kBurger, 15, kRich, 2);
    // The price in gems is written straight into the tile's offer, so the test doesn't depend on
    // what the tables ask. Coins are plentiful, which leaves the gems as the one thing missing.
    Tile("MeatUp").offer->priceGem = 5;
    Buy(Tile("MeatUp"));
    EXPECT_TRUE(Stage::FindComponent<ConfirmPopupIAP>());
    EXPECT_EQ(std::tuple(Preferences::GetInt("MeatUp"), GameConstan::GetCoin(), GameConstan::GetGem()),
              std::tuple(1, kRich, 2));
}

TEST_F(Upgrades, ADoubleTapBuysOnceAndTilesWaitForTheEffect) {
    Enter(kBurger, 15, kRich);
    const int price = Tile("MeatUp").offer->price;
    // A tap on the station itself opens the popup as well, not just one on its price.
    Press(*Tile("MeatUp").stations.front());
    // A wait of 0 puts the second tap right behind the first. The tap on another tile half a
    // second later falls into the effect and must open nothing.
    Press(*Shop().infoProduct->btnUprgade, 0);
    Press(*Shop().infoProduct->btnUprgade, 0.5f);
    Press(*Tile("BurgerUp").objPrice);
    EXPECT_FALSE(Shop().infoProduct->object.IsShown());
    EXPECT_EQ(Preferences::GetInt("MeatUp"), 2);
    EXPECT_EQ(GameConstan::GetCoin(), kRich - price);

    // Now the effect is over, and the board with the tip can sell. It does so at the first tap,
    // without the popup in between, and a double tap still pays once.
    Run(2);
    const int next = Tile(Recommended().front()).offer->price;
    Press((*Shop().Tip)["Buy"], 0);
    Press((*Shop().Tip)["Buy"], 0.5f);
    EXPECT_EQ(GameConstan::GetCoin(), kRich - price - next) << "the board has said what it brings";
}

TEST_F(Upgrades, WhatIsLockedOnlyTellsItsLevelAndTheMarkerMovesOn) {
    Enter(kBurger, 6, kRich);
    const DragProductUpgrade& tomato = Tile("TomatoUp");
    Press(*tomato.objPrice);
    EXPECT_FALSE(Shop().infoProduct->object.IsShown());
    EXPECT_EQ(Shop().PopupInfo->txtTitle->Shown(), "Tomato");
    // The text names the level to be won, which is one less than the level at which the ware
    // opens.
    EXPECT_TRUE(Shop().PopupInfo->txtLevel->Shown().ends_with(fmt::format(" {}", tomato.offer->levelUnlock - 1)));
    Press((*Shop().PopupInfo->panelObject)["btnOK"]);

    EXPECT_EQ(Recommended(), std::vector<std::string_view>{"Pan1"});
    Buy(Tile("Pan1"));
    EXPECT_EQ(Recommended(), std::vector<std::string_view>{"CokeUp"});
    // Pan1 has been raised once, and its next step is not open at level 6, so lock and price stand
    // there together.
    EXPECT_TRUE(Tile("Pan1").iconLock->IsShown() && Tile("Pan1").coinIcon->object.IsShown());
    GameConstan::SetLevelOpen(1);
    // The level alone doesn't reach a shop that is already open. The change of one coin makes it
    // look again.
    Purse::Change({.coin = 1}, Why::Makers);
    EXPECT_EQ(Recommended(), std::vector<std::string_view>{}) << "nothing is open";

    GameConstan::SetLevelOpen(10);
    Purse::Change({.coin = 1}, Why::Makers);
    EXPECT_TRUE(!tomato.iconLock->IsShown() && tomato.animate->IsEnabled());
}

TEST_F(Upgrades, WhatOnlyASecondStarBringsIsSoldOnceTheStreetIsWon) {
    const Restaurant& donuts = RestaurantOf(GameSupport::DONUT);
    constexpr const char* kSwirl = "DonutSwirlUp";
    // Being at the last level isn't enough, it has to be won. The news must not announce the ware,
    // and the popup names that last level. One level further on, it can be bought.
    Enter(donuts, donuts.lastLevel, kRich);
    EXPECT_FALSE(UpgradeNews::TakeStock(donuts).contains({kSwirl, 1}));
    Press(*Tile(kSwirl).objPrice);
    EXPECT_FALSE(Shop().infoProduct->object.IsShown());
    EXPECT_TRUE(Shop().PopupInfo->txtLevel->Shown().ends_with(fmt::format(" {}", donuts.lastLevel)));

    Enter(donuts, donuts.lastLevel + 1, kRich);
    Buy(Tile(kSwirl));
    EXPECT_EQ(Preferences::GetInt(kSwirl), 2);
}

TEST_F(Upgrades, WhatHasComeWithinReachIsMarkedUntilThePlayerHasSeenIt) {
    // Each call enters the map anew and shows the level screen after purse and level are set, so
    // the mark is worked out from just these two.
    const auto isMarked = [](int levelOpen, int coins) {
        GameConstan::SetLevelOpen(levelOpen);
        EXPECT_TRUE(Scenes::Enter(GameSupportUI::kMapScene));
        Run(0.1f);
        Purse::Set(&ModelReward::coin, coins);
        Pen<LevelSetup>.Num_Levels = std::min(levelOpen, kBurger.lastLevel);
        MapController::instance->levelScreen->Show();
        return LevelScreen::instance->New->IsShown();
    };
    EXPECT_FALSE(isMarked(6, 0)) << "nothing is affordable";
    EXPECT_TRUE(isMarked(6, kRich));
    // A visit to the shop counts as having seen whatever is affordable at that moment.
    Enter(kBurger, 6, kRich);
    EXPECT_FALSE(isMarked(6, kRich)) << "she has seen it all";
    // What can't be paid any more is forgotten, so it is news again when the coins return in the
    // next line.
    EXPECT_FALSE(isMarked(6, 0));
    EXPECT_TRUE(isMarked(6, kRich)) << "it was too dear in between";
    EXPECT_TRUE(isMarked(10, kRich)) << "more has opened";
    // A loss hides this mark even though there would be something new.
    AfterEvening::last->lost = 10;
    EXPECT_FALSE(isMarked(10, kRich)) << "after a loss it has another mark";

    Enter(kBurger, 10, kRich);
    AfterEvening::last->lost = 10;
    // Beginning with another progress must clear both the loss and what has been seen. Either one
    // left over would keep the mark hidden.
    OtherProgress::BeginWithOtherProgress();
    EXPECT_TRUE(isMarked(10, kRich)) << "somebody else has neither lost nor seen anything";
}

TEST_F(Upgrades, HeartsAreSoldAboveTheWareThatIsOpen) {
    Purse::Change({.hearts = -2}, Why::Makers);
    Enter(kBurger, kAllWon, kRich);
    Press(*Tile("Pan1").objPrice);
    Press(*TopBarMap::instance->addHeart);
    Object& hearts = *TopBarMap::instance->buyHeart;
    ASSERT_TRUE(hearts.IsShown());
    // Closing the shop of hearts must close just that one. The ware below has to be open still, so
    // the player can go on with it.
    Press(hearts["panelObject/btnClose"]);
    EXPECT_FALSE(hearts.IsShown());
    EXPECT_TRUE(Shop().infoProduct->object.IsShown());
}

TEST_F(Upgrades, AWareWithoutItsRowIsReportedAndNotSold) {
    // The number of the process is part of the name, so test runs side by side don't share the
    // file. The shipped database stays as it is, since rows are deleted from the copy.
    const auto damaged = std::filesystem::temp_directory_path() / fmt::format("upgrades-{}.db", getpid());
    std::filesystem::copy_file(Files::Assets() / GameConstan::dataName, damaged);
    // The connection is a temporary that closes at the end of this statement, before the game
    // opens the file.
    SQLite::Database(damaged.string(), SQLite::OPEN_READWRITE).exec("DELETE FROM UpgradeBurger WHERE IdProduct = 1");
    // Set before the shop is entered, because the shop reads its offers from there.
    GameDatabase::fetched = damaged.string();
    const Log::Listener log;
    Enter(kBurger, 15, kRich);
    Press(Tile("Pan1").object);
    EXPECT_FALSE(Shop().infoProduct->object.IsShown() || Tile("Pan1").objPrice->IsShown());
    // The report may come more than once, so it is enough that it came.
    EXPECT_GT(std::ranges::count(log.messages, "UpgradeBurger has no product 1 of rank 2"), 0);
    std::filesystem::remove(damaged);
}

class UpgradeLessons : public Upgrades {
protected:
    // The consolation is remembered once it has been given. Forgetting it lets every lesson start
    // with one still to come.
    UpgradeLessons() { GameConstan::Forget(Feature::Consolation); }

    static void OpenFifthLevel() {
        ASSERT_TRUE(Scenes::Enter(GameSupportUI::kMapScene));
        Run(3);
        // The map may have opened the level's window by itself. A click is needed just when it
        // hasn't.
        if (!MapController::instance->levelScreen->IsShown()) Level(5).ClickButton();
        Run(3);
    }
    static void FollowTheCookIntoTheShop() {
        OpenFifthLevel();
        Press(*LevelScreen::instance->btnUpgrade);
        ASSERT_TRUE(ComesTo(kBurger.UpgradeScene()));
    }
    static void FinishAndPlay() {
        const int coins = GameConstan::GetCoin();
        // The lesson must have reached the plate, whether the pan was bought, bought on an earlier
        // visit or too dear.
        ASSERT_EQ(UpgradeLesson::currentStep, UpgradeLesson::TapPlates);
        const int gems = GameConstan::GetGem();
        // The plate is a present: its price reads Free until it has been taken, then the tile
        // shows a real price again. Coins and gems are noted before and must be the same after.
        EXPECT_EQ(Tile("Disk1").txtPrice->Shown(), "Free") << "no price that the purse would move";
        Buy(Tile("Disk1"));
        EXPECT_EQ(Preferences::GetInt("Disk1"), 3);
        EXPECT_NE(Tile("Disk1").txtPrice->Shown(), "Free") << "one is enough";
        EXPECT_EQ(std::pair(GameConstan::GetCoin(), GameConstan::GetGem()), std::pair(coins, gems));
        Run(1);
        Press(*Shop().btnBack);
        ASSERT_TRUE(ComesTo(GameSupportUI::kMapScene));
        Press((*LevelScreen::instance->panelObject)["btnPlay"]);
        EXPECT_TRUE(ComesTo(kBurger.KitchenScene()));
    }
};

TEST_F(UpgradeLessons, ThePanIsBoughtThePlateGivenAlsoAfterLeavingHalfway) {
    HasWon(4);
    Purse::Set(&ModelReward::coin, 1000);
    FollowTheCookIntoTheShop();
    // During the lesson another tile must not answer. The pan is the one to be tapped, and unlike
    // the plate it is paid for.
    Press(*Tile("MeatUp").objPrice);
    EXPECT_FALSE(Shop().infoProduct->object.IsShown());
    const int price = Tile("Pan1").offer->price;
    Buy(Tile("Pan1"));
    EXPECT_EQ(Preferences::GetInt("Pan1"), 3);
    EXPECT_EQ(GameConstan::GetCoin(), 1000 - price);

    // Leaving between pan and plate must not leave a flag of the lesson raised on the map. The
    // next visit has to go on with the plate, which FinishAndPlay insists on.
    Scenes::Enter(GameSupportUI::kMapScene);
    Run(0.2f);
    EXPECT_FALSE(LessonFlag::AnyRaised());
    FollowTheCookIntoTheShop();
    FinishAndPlay();
}

TEST_F(UpgradeLessons, WhoeverCannotPayForThePanStillGetsThePlate) {
    // The purse is left as it is, without the 1000 coins of the test above, so the lesson has to
    // pass over the pan.
    HasWon(4);
    FollowTheCookIntoTheShop();
    FinishAndPlay();
}

TEST_F(UpgradeLessons, TheConsolationIsPaidOnce) {
    for (int loss = 0; loss < 2; ++loss) {
        // The loss is announced again in the second round and the purse is carried over, so a
        // second payment would make 1000 of the 500.
        UpgradeLesson::hasTutorialLost = true;
        Preferences::SetInt("Disk1", 4);
        Enter(kBurger, 8, GameConstan::GetCoin());
        Run(0.5f);  // the cook walks in
        Press(*Tile("MeatUp").objPrice, 1.5f);
        EXPECT_EQ(GameConstan::GetCoin(), 500) << "whoever leaves while the cook says so has them, too";
        Press(*Tile("MeatUp").objPrice);
        EXPECT_EQ(GameConstan::GetCoin(), 500);
        EXPECT_FALSE(LessonFlag::AnyRaised());
    }
}

TEST_F(UpgradeLessons, TheConsolationIsPaidAlsoWhereNothingIsLeftToBuy) {
    // The third level in each list is the best, so no ware has a next step. The coins must come
    // all the same: 130 and 500 make 630.
    for (const Ware& ware : WaresOf(kBurger)) Preferences::SetInt(ware.item.key, ware.LevelAt(2));
    UpgradeLesson::hasTutorialLost = true;
    Enter(kBurger, 9, 130);
    Run(0.5f);  // the cook walks in
    Press(*Tile("MeatUp").objPrice, 1.5f);
    EXPECT_EQ(GameConstan::GetCoin(), 630);
}

TEST_F(UpgradeLessons, AfterALossThePlateIsAPresentIfItIsOnSaleAndThePopupsAreWholeAgain) {
    for (const Ware& ware : WaresOf(kBurger)) Preferences::SetInt(ware.item.key, ware.LevelAt(2));
    // One step below the best, so this plate is the single thing still on sale.
    Preferences::SetInt("Disk1", 3);  // what is left is dearer than the purse with the present, but this is given away
    UpgradeLesson::hasTutorialLost = true;
    Enter(kBurger, 15, 0);
    Run(0.5f);  // the cook walks in
    Press(*Tile("MeatUp").objPrice);
    Buy(Tile("Disk1"));
    EXPECT_EQ(Preferences::GetInt("Disk1"), 4);
    // Noted as soon as the plate is taken, while the 500 coins are checked after the next tap.
    // Leaving in between must not earn a second present.
    EXPECT_TRUE(GameConstan::Knows(Feature::Consolation)) << "whoever leaves now gets no second one";
    Run(1);
    Press(*Tile("MeatUp").objPrice);
    EXPECT_EQ(GameConstan::GetCoin(), 500);
    Press(*Tile("MeatUp").objPrice);
    // The lesson narrows what can be touched. Once it is over, an ordinary popup must have a
    // closing button that works again.
    EXPECT_TRUE(IsInReach((*Shop().infoProduct->panelObject)["btnClose"]));
}
}  // namespace
