// What holds in every kitchen.
#include <fmt/format.h>

#include <bit>
#include <set>

#include "core/rules/AchievementType.h"
#include "core/rules/Deeds.h"
#include "core/state/LessonFlag.h"
#include "core/storage/GameDatabase.h"
#include "core/wallet/Purse.h"
#include "engine/picture/Image.h"
#include "engine/store/Log.h"
#include "engine/text/Text.h"
#include "kitchens/common/Kitchens.h"
#include "kitchens/common/OrderComposer.h"
#include "lessons/NearMiss.h"
#include "lessons/Outline.h"
#include "lessons/Teacher.h"
#include "level/Voices.h"
#include "numbers/KnownFoods.h"
#include "tests/kitchens/InKitchen.h"
#include "tools/player/Recipes.h"
#include "ui/localisation/LocalizationText.h"

namespace {
// Puts nine kitchens through the same tests, each picked by its index in Restaurants and paired
// with its KitchenPlan. A test opens a level, taps and lets time run, then compares what the
// kitchen shows or pays with the plan, the database or an earlier look. Learn follows the teacher
// and notes in shown_ what was pointed at; WasShown and IsTold read that afterwards, so it has to
// be emptied before each new level. After opening another level, the tests ask for the kitchen and
// its objects anew.
class AllKitchens : public InKitchen, public testing::WithParamInterface<int> {
protected:
    const Restaurant& restaurant = Restaurants[GetParam()];
    // Uses restaurant and so has to be declared after it, as members are set up in the order in
    // which they stand. The search result is used without a look at the end, so each restaurant
    // needs a plan.
    const KitchenPlan* plan = *std::ranges::find(KitchenPlans(), restaurant.id, &KitchenPlan::restaurant);

    // Adds up the Value that each ingredient of the dish has at this rank. The commas at both ends
    // make the search meet whole names: ', popcorn, ' doesn't contain ', corn, ', but ', bun,
    // bacon, ' contains ', bun, '. The table's name is formatted in, because SQL takes no
    // placeholder there.
    int WorthByTheBooks(int code, int rank) const {
        const std::string sum = fmt::format(
            "SELECT SUM(Value) FROM Dishes JOIN Restaurants USING (Restaurant) JOIN Products USING (Restaurant) "
            "JOIN Upgrade{} ON IdProduct = Products.Id WHERE Restaurants.Id = ? AND Code = ? AND Rank = ? "
            "AND ', ' || MadeOf || ', ' LIKE '%, ' || Product || ', %'",
            restaurant.levels);
        return ConnectDB().Find(sum, int{restaurant.id}, code, rank)->Int(0);
    }

    // No two fingers come down on the same place of a ring, and each place leads to what it shows.
    static Vec2 SomewhereIn(const Object& ring, const Object& shown, int taps) {
        constexpr int kAcross = 7;
        const Rect inside = Grown(Covers(ring), {-4, -4});
        std::vector<Vec2> grid;
        for (int place = 0; place < kAcross * kAcross; ++place) {
            // The grid is filled row by row: place 8 is the second in the second row, a sixth of
            // the way right and up. Each call tries all 49 places, not just the one it returns.
            const float right = static_cast<float>(place % kAcross) / (kAcross - 1);
            const float up = static_cast<float>(place / kAcross) / (kAcross - 1);
            grid.push_back({inside.left + right * inside.width, inside.bottom + up * inside.height});
            EXPECT_TRUE(FeltNear(shown, grid.back())) << shown.name << " isn't felt from " << right << ' ' << up;
        }
        // 31 and 49 have no common factor, so 49 taps in a row go to 49 different places: 0, 31,
        // 13, 44 and so on.
        return grid[31 * taps % grid.size()];
    }

    // Does what the teacher's hand shows, and tells how many taps that took.
    int Learn() {
        int taps = 0;
        // Gives up after 90 seconds, so a lesson that hangs doesn't hang the test. The flag is
        // still raised then, and the caller can see it.
        for (float passed = 0; passed < 90 && LessonFlag::AnyRaised(); passed += 0.7f) {
            Run(0.7f);
            const Teacher* teacher = Stage::FindComponent<Teacher>();
            if (!teacher || !teacher->object.IsActive()) continue;
            Object& lesson = teacher->object;
            if (teacher->Shown()) shown_.insert(teacher->Shown());
            const bool explains = lesson["Bubble/btnOk"].IsActive();
            if (!explains && !lesson["Hand"].IsActive()) continue;
            const Vec2 at = explains ? lesson["Bubble/btnOk"].CanvasPosition()
                                     : SomewhereIn(lesson[lesson["Ring"].IsActive() ? "Ring" : "LongRing"],
                                                   *teacher->Shown(), taps);
            // A double tap counts as one in the result, and a tap on the recipe card isn't counted
            // at all.
            if (teacher->AsksForTwoTaps()) Tap(at);
            Tap(at);
            ++taps;
            if (const Object* card = Kitchen::instance->object.Child("Recipes"); card && card->IsActive()) Tap(*card);
        }
        return taps;
    }

    bool WasShown(Foods food) const {
        const Kitchen& kitchen = *Kitchen::instance;
        std::vector<Object*> stations = kitchen.look.StationsOf(food);
        for (const PlaceRow& row : plan->rows)
            if (row.makes == food) stations.push_back(&kitchen.object[row.object]);
        return std::ranges::any_of(stations, [this](const Object* station) { return shown_.contains(station); });
    }

    // One word is enough for a filling that is never served without its new shell.
    bool IsTold(Foods food, Foods news) const {
        // True if an open dish has the food but not the other one. Asked about the food itself it
        // is false, so IsTold also accepts a food that was pointed at directly.
        const auto isServedWithout = [this, food](Foods other) {
            return std::ranges::any_of(Kitchen::instance->menu.dishes, [food, other](const Dish& dish) {
                return dish.IsOpen() && (dish.madeOf & food) && !(dish.madeOf & other);
            });
        };
        for (Foods other = 1; other != 0; other <<= 1)
            if ((news & other) && !isServedWithout(other) && WasShown(other)) return true;
        return false;
    }

    std::set<const Object*> shown_;  // by tonight's teacher
};

TEST_P(AllKitchens, EveryDishIsMadeByTapsServedAndPaid) {
    for (int rank = 1; rank <= 3; ++rank) {
        // Listens before the level opens, so that a complaint during the opening counts too.
        const Log::Listener log;
        Open(restaurant.lastLevel, rank);
        PlayerController& guest = Guest(0);
        KeepOpen();
        Run(5, 0.2f);  // the guests on their way in arrive
        Pen<LevelRun>.happyHour = 1e6f;
        // The other guests want nothing, so a finished dish has just one taker.
        for (const Ref<PlayerController>& other : level->door.Guests())
            if (other.Get() != &guest) other->idFood = {};
        Kitchen& kitchen = *Kitchen::instance;
        Recipes recipes(kitchen);
        for (const Dish& dish : kitchen.menu.dishes) {
            if (!dish.IsOpen()) continue;
            // No dish has this code, so the order stays unfinished and the same guest can take the
            // next dish of the loop.
            constexpr int kNeverComes = 1000;
            guest.idFood = {dish.code, kNeverComes, 0};
            guest.waited = 1;
            // The combo starts again for each dish and the coins are read right after, so the
            // difference below belongs to this dish alone.
            Pen<LevelRun>.coutCombo = 0;
            const int before = GameSetting.Current_Coins;
            // At most 100 looks of 0.4 seconds, which is 40 seconds for a dish. When there is
            // nothing useful to tap, time just passes.
            for (int look = 0; look < 100 && guest.idFood[0] != 0; ++look) {
                Run(0.4f, 0.2f);
                if (const Object* thing = recipes.Best({dish.code}, true).thing) Tap(*thing);
            }
            ASSERT_EQ(guest.idFood[0], 0) << "dish " << dish.code << " at rank " << rank;
            EXPECT_EQ(GameSetting.Current_Coins - before, WorthByTheBooks(dish.code, rank)) << "dish " << dish.code;
        }
        EXPECT_EQ(log.messages, std::vector<std::string>{}) << "rank " << rank;
    }
}

TEST_P(AllKitchens, ABoosterPassesOverWhatIsNotBoughtYet) {
    Purse::Change({.boosters = {{Booster::FastCooking, 1}}}, Why::Makers);
    // The booster is chosen in the function that Open gets, for the first evening at rank 1.
    // Afterwards it must not be switched on, although it was owned and chosen.
    Open(restaurant.firstLevel, 1, [] { Pen<ChosenBoosters>.useBoost[Booster::FastCooking] = true; });
    EXPECT_FALSE(GameSetting.useBoost[Booster::FastCooking]) << "it is paid for";
}

TEST_P(AllKitchens, EveryUpgradeIsSeenAndNoPictureIsMissing) {
    // Indexed by rank, so place 0 stays empty. Rank 1 is compared with an empty text, which means
    // that it has to show a picture at all.
    std::vector<std::map<std::string, std::string>> seen(4);
    for (int rank = 1; rank <= 3; ++rank) {
        Open(restaurant.lastLevel, rank);
        const KitchenLook& look = Kitchen::instance->look;
        for (const KitchenItem& item : KitchenItems(restaurant)) {
            const std::vector<Object*> stations = look.StationsOf(Product(item.product));
            ASSERT_FALSE(stations.empty()) << item.key << " stands nowhere";
            const auto isIts = [&item](const DishLayer& layer) { return layer.food & Product(item.product); };
            EXPECT_TRUE(!item.IsFood() || std::ranges::any_of(plan->layers, isIts)) << item.key << " has no DishLayer";
            // A std::function, since it calls itself for the parts inside. The names of all
            // pictures shown are strung together, so one different picture at any depth makes two
            // ranks differ.
            const std::function<void(const Object&)> note = [&](const Object& part) {
                if (const auto* image = part.Get<Image>(); image && image->Shown())
                    seen[rank][std::string(item.key)] += image->Shown()->name;
                for (const auto& inner : part.Everything()) note(*inner);
            };
            note(*stations.front());
            EXPECT_NE(seen[rank][std::string(item.key)], seen[rank - 1][std::string(item.key)]) << item.key << rank;
        }
        for (const DishLayer& layer : plan->layers)
            for (const std::string& picture : look.LayersOf(layer.food | layer.with))
                EXPECT_TRUE(Pictures::Has(picture)) << picture;
        for (const PlaceRow& row : plan->rows) {
            if (row.kind != PlaceRow::Pans) continue;
            const Log::Listener log;
            Place& pan = *Kitchen::instance->Places(row.name).front();
            // All that can reach the pan goes in at once, and it has to burn within 40 seconds. A
            // message in the log on the way there fails the test.
            pan.Put(plan->Reaching(row.name), {});
            EXPECT_TRUE(RunUntil([&pan] { return pan.IsBurnt(); }, 40)) << row.object;
            EXPECT_EQ(log.messages, std::vector<std::string>{}) << row.object;
            // The next pan gets a fresh kitchen. look was taken from the one before and isn't used
            // after this.
            Open(restaurant.lastLevel, rank);
        }
    }
}

TEST_P(AllKitchens, TenQuickTapsOnEverythingLeaveNothingAskew) {
    // Both times go far up, because ten taps on one thing take up to a second and the level has to
    // outlast them all.
    Open(restaurant.lastLevel, 3,
         [] { Pen<LevelSetup>.paceAtOpening.TIME_CUS = Pen<LevelSetup>.paceAtOpening.TIME_LEVEL = 1000; });
    Kitchen& kitchen = *Kitchen::instance;
    std::vector<Object*> things;
    for (const auto& station : kitchen.object.Everything())
        if (station->IsShown() && station->Child("Tap")) things.push_back(station.get());
    for (const Place* place : kitchen.AllPlaces()) {
        things.push_back(&place->Food());
        if (Object* clock = place->object.Child("Clock")) things.push_back(clock);
    }
    ASSERT_GE(things.size(), 30u);
    // Five numbers for each thing: place, scale and turn. A failure tells which one is off, so
    // number 2 is the scale across.
    const auto stands = [&things] {
        std::vector<std::array<float, 5>> all;
        for (const Object* thing : things)
            all.push_back({thing->position.x, thing->position.y, thing->scale.x, thing->scale.y, thing->turn});
        return all;
    };
    // Brings the kitchen into the same state before both measurements, then waits a second so that
    // what moves can come to rest. Glasses are left as they are.
    const auto emptyAll = [&kitchen] {
        for (Place* place : kitchen.AllPlaces())
            if (place->row.kind != PlaceRow::Glasses) place->Clear();
        Run(1);
    };
    Run(2);  // what is new has been celebrated
    emptyAll();
    const auto before = stands();
    for (const Object* thing : things) {
        for (int tap = 0; tap < 10 && TouchablePartOf(*thing); ++tap) {
            Tap(*thing);
            Run(0.1f);
        }
    }
    emptyAll();
    const auto after = stands();
    for (std::size_t i = 0; i < things.size(); ++i)
        for (std::size_t part = 0; part < before[i].size(); ++part)
            EXPECT_NEAR(after[i][part], before[i][part], 0.01f)
                << things[i]->Parent()->name << '/' << things[i]->name << ", number " << part;
}

TEST_P(AllKitchens, GuestsDressForThePlaceAndNobodyIsEverywhere) {
    const Log::Listener log;  // names missing figures, clothes and movements
    Open(restaurant.firstLevel);
    EXPECT_EQ(level->door.Player.size(), 2 * plan->regulars.size()) << "each of them twice";
    for (const Ref<Object>& guest : level->door.Player) {
        const Object& figure = guest->Get<PlayerController>()->animationSpine->object;
        const bool turnsWithoutTheHat = figure.Child("body/head/face/eyes-open") && figure.Child("body/head/top");
        EXPECT_TRUE(turnsWithoutTheHat) << figure.name;
    }

    for (const Regular& guest : plan->regulars) {
        const auto comes = [&guest](const KitchenPlan* other) {
            return std::ranges::find(other->regulars, guest.figure, &Regular::figure) != other->regulars.end();
        };
        // The count includes this kitchen, so a figure may come to three others at most.
        EXPECT_LE(std::ranges::count_if(KitchenPlans(), comes), 4) << guest.figure;
        const auto [walks, glad, cross, waits] = MannersOf(guest.figure, {});
        // All names go into one search, joined by plus signs; the last is the way of waiting with
        // -tired behind it. What isn't found is told in the log, which is compared at the end.
        Animations::FindAll(fmt::format("{}+{}+{}+{}+{}-tired", walks, glad, cross, waits, waits));
        for (const std::string_view thing : guest.wears) {
            const auto wearsIt = [thing](const Regular& other) { return std::ranges::count(other.wears, thing) > 0; };
            const bool isOnHead = thing.starts_with("hat") || thing.starts_with("band");
            EXPECT_TRUE(!isOnHead || std::ranges::count_if(plan->regulars, wearsIt) == 1) << thing;
        }
    }
    EXPECT_EQ(log.messages, std::vector<std::string>{});
}

TEST_P(AllKitchens, ItsOwnSoundsExistAndCanBeHeard) {
    for (const OwnSound& sound : plan->sounds) {
        EXPECT_TRUE(std::filesystem::exists(Files::Assets() / fmt::format("sounds/{}.wav", sound.clip))) << sound.clip;
        // The sound needs these foods at its place. If one of them can't get there, nobody would
        // ever hear it.
        EXPECT_TRUE(HasAll(plan->Reaching(sound.in), sound.foods)) << sound.clip;
    }
}

// A better pan is faster, a better ingredient worth more.
TEST_P(AllKitchens, UpgradesPayOff) {
    std::map<std::string_view, int> before;
    for (int rank = 1; rank <= 3; ++rank) {
        Open(restaurant.lastLevel, rank);
        for (const KitchenItem& item : KitchenItems(restaurant)) {
            if (!item.IsFood() && item.timeKey.empty()) continue;
            const Foods product = Product(item.product);
            // Time is turned round so that more is better in both cases: 5 seconds give 95, 4
            // seconds give 96. At rank 1 the number before is 0, so the worth has to be above
            // that.
            const int worth = item.IsFood() ? Kitchen::instance->numbers.PriceOf(product) : 100 - SecondsOf(product);
            EXPECT_GT(worth, before[item.key]) << item.key << ' ' << rank;
            before[item.key] = worth;
        }
    }
}

TEST_P(AllKitchens, EveryStationHasRoomForAFingerOnATablet) {
    Open(restaurant.lastLevel, 3);
    std::vector<Rect> boxes;
    for (const auto& station : Kitchen::instance->object.Everything()) {
        const Object* tap = station->Child("Tap");
        if (!tap || !tap->IsActive() || !station->Child("Look")) continue;
        const Rect box = Rect::Around(MiddleOf(*tap), {tap->rect.width, tap->rect.height});
        EXPECT_TRUE(box.width >= 79.5f && box.height >= 71.5f) << station->name;
        EXPECT_TRUE(box.left >= -512 && box.Right() <= 512) << station->name;
        EXPECT_TRUE(IsInReach(*station)) << station->name;
        // Boxes may overlap at the edges, but the middle of a station must not lie in the box of
        // one that came before it.
        for (const Rect& other : boxes) EXPECT_FALSE(other.Holds(box.Middle())) << station->name;
        boxes.push_back(box);
    }
    EXPECT_GE(boxes.size(), 14u);
}

TEST_P(AllKitchens, WhatIsNotOpenIsCoveredAndNothingElse) {
    // The two ends of the street: on the first evening at rank 1 something has to be covered, on
    // the last at rank 3 nothing but the ginger.
    for (const bool isFirst : {true, false}) {
        Open(isFirst ? restaurant.firstLevel : restaurant.lastLevel, isFirst ? 1 : 3);
        Object& covers = Kitchen::instance->object["Covers"];
        Run(2);  // some covers are still being lifted off
        int covered = 0;
        for (const auto& station : Kitchen::instance->object.Everything()) {
            const Object* cover = covers.Child(station->name);
            if (!cover) continue;
            // A point 24 above the cover's own. Less the cloth's position, it tells whether a
            // larger cloth lies over the place of this cover.
            const Vec2 foot = cover->position + Vec2{0, 24};
            const bool isUnderCloth = std::ranges::any_of(covers.Numbered("Cloth"), [foot](const auto& numbered) {
                const Object& cloth = numbered.second;
                return cloth.IsShown() && cloth.rect.Holds(foot - cloth.position);
            });
            EXPECT_EQ(cover->IsShown() || isUnderCloth, !station->IsShown()) << station->name;
            covered += !station->IsShown() && station->name != "BtnGinger";  // no evening serves ginger
        }
        EXPECT_EQ(covered > 0, isFirst);
    }
}

TEST_P(AllKitchens, AClothHasTheSignOfWhatATapOnItTells) {
    int seen = 0;
    // Once with no food known and once with all of them. This has to be remembered before Open, so
    // that the level starts with it.
    for (const Foods known : {Foods{0}, kAnyFood}) {
        KnownFoods::Remember(restaurant, known);
        Open(restaurant.firstLevel);
        Object& covers = Kitchen::instance->object["Covers"];
        for (const auto& numbered : covers.Numbered("Cloth")) {
            Object& cloth = numbered.second;
            if (!cloth.IsShown() || !cloth.Child("Load")) continue;
            Tap(MiddleOf(covers[cloth.name + "Finger"]));
            const Object& told = Kitchen::instance->object["StationTag/Icon"];
            const std::string& sign = cloth["Load/Sign"].GetBelow<Image>()->Shown()->name;
            EXPECT_EQ(told.GetBelow<Image>()->Shown()->name, sign) << cloth.name;
            ++seen;
        }
    }
    EXPECT_GT(seen, 0);
}

TEST_P(AllKitchens, WhatIsCoveredTellsACuriousFingerWhenItOpens) {
    Open(restaurant.firstLevel);
    Object& covers = Kitchen::instance->object["Covers"];
    std::map<std::string, std::vector<std::string>> under;  // each cover's stations: a cloth has several
    std::map<std::string, int> opensAt;
    std::set<std::string> keptBack;  // for second stars
    for (const auto& station : Kitchen::instance->object.Everything()) {
        const Object* cover = CoverOver(*station, covers);
        if (!cover) continue;
        EXPECT_TRUE(IsInReach(covers[cover->name + "Finger"])) << station->name;
        Tap(MiddleOf((*station)["Tap"]));
        Object* tag = Kitchen::instance->object.Child("StationTag");
        ASSERT_EQ(tag != nullptr, station->name != "BtnGinger") << station->name;  // no evening serves ginger
        if (!tag) continue;
        const std::string words = (*tag)["txtWords"].Get<Text>()->Shown();
        under[cover->name].push_back(station->name);
        // Sorts the covers by their tag. "Level 23" gives 23, as the digits begin at position 6;
        // the word for an upgrade is passed over, and other words put the cover among those kept
        // back.
        if (words.starts_with("Level ")) {
            const int number = std::stoi(words.substr(6));
            // try_emplace keeps the number that came first, so further stations under the same
            // cover are measured against it.
            EXPECT_EQ(opensAt.try_emplace(cover->name, number).first->second, number) << station->name;
        } else if (words != LocalizationText::GetText("upgrade")) {
            keptBack.insert(cover->name);
        }
        // Otherwise the next round could find this tag and take its words for those of the new
        // one.
        tag->Destroy();
    }
    EXPECT_GE(under.size(), 3u);
    EXPECT_FALSE(opensAt.empty());
    // One open station is enough. Names are kept instead of objects, because each question is
    // asked in a level opened later.
    const auto isOpen = [&under](const std::string& cover) {
        return std::ranges::any_of(under.at(cover), [](const std::string& name) { return Station(name).IsShown(); });
    };
    for (const auto& [cover, number] : opensAt) {
        EXPECT_FALSE(keptBack.contains(cover)) << "one cover, one answer: " << cover;
        Open(number);
        EXPECT_TRUE(isOpen(cover)) << cover << number;
        Open(number - 1);
        EXPECT_FALSE(isOpen(cover)) << cover << number;
    }
    Open(restaurant.lastLevel - 1);
    for (const std::string& cover : keptBack) EXPECT_FALSE(isOpen(cover)) << cover;
    Open(restaurant.lastLevel, 3);
    for (const std::string& cover : keptBack) EXPECT_TRUE(isOpen(cover)) << cover;
}

TEST_P(AllKitchens, EveryLessonLeadsToItsEndAndIsToldOnce) {
    knowsEverything = false;
    GameConstan::Forget(restaurant);
    Open(restaurant.firstLevel);
    ASSERT_TRUE(LessonFlag::AnyRaised());
    // Leaving in the middle of a lesson must not count as having learnt it, even when the level is
    // opened again.
    Run(12);
    Open(restaurant.firstLevel);  // left halfway
    EXPECT_FALSE(GameConstan::Knows(restaurant));

    const bool isTaughtLater = restaurant.id != GameSupport::BURGER;  // the diner's pupils have tests of their own
    Foods known = 0;
    for (int number = restaurant.firstLevel; number <= restaurant.lastLevel; ++number) {
        const Log::Listener log;
        shown_.clear();
        Open(number);  // the last one with all that second stars bring
        const int taps = Learn();
        // News is what is open tonight but wasn't in the level before; exchange hands out the old
        // set and stores tonight's. With 0011 known and 0111 tonight, 0100 is new.
        const Foods tonight = Kitchen::instance->menu.OpenFoods(), news = tonight & ~std::exchange(known, tonight);
        for (Foods food = 1; isTaughtLater && food != 0 && number > restaurant.firstLevel; food <<= 1)
            EXPECT_TRUE(!(news & food) || !Kitchen::instance->composer->IsWanted(food) || IsTold(food, news))
                << "level " << number << ": nobody tells of product " << std::countr_zero(food);
        EXPECT_FALSE(LessonFlag::AnyRaised()) << "level " << number;
        // Just the first level has to take taps, as a later one may have no lesson.
        EXPECT_GE(taps, number == restaurant.firstLevel ? 3 : 0) << "cook, take out, serve";
        EXPECT_TRUE(RunUntil([this] { return GameSetting.total_cus > 1; }, 30)) << "nobody comes in level " << number;
        EXPECT_EQ(log.messages, std::vector<std::string>{}) << "level " << number;
    }
    EXPECT_TRUE(GameConstan::Knows(restaurant));
    Open(restaurant.firstLevel);
    EXPECT_FALSE(LessonFlag::AnyRaised());
}

TEST_P(AllKitchens, WhoGetsSavedProgressBackIsNotTaughtWhatWasPassed) {
    std::array<int, 3> menu{};
    for (int number = restaurant.firstLevel; number <= restaurant.lastLevel; ++number) {
        LevelReader::LoadInfoGameplay(number, 1);
        // A level with the same three food numbers as the one before is skipped, so just those
        // where the numbers change are opened.
        if (std::exchange(menu, {GameSetting.FoodID1, GameSetting.FoodID2, GameSetting.FoodID3}) == menu) continue;
        Preferences::DeleteAll();
        // After everything was deleted, progress is set as if the next level had been reached.
        // This one then counts as passed, and opening it must raise no lesson.
        GameUtils::SetTutorialByLevel(number + 1);
        knowsEverything = false;
        Open(number);
        EXPECT_FALSE(LessonFlag::AnyRaised()) << "level " << number;
    }
}

TEST_P(AllKitchens, AWholeOrderPaysWhatItsDishesPay) {
    Open(restaurant.lastLevel, 2);
    Kitchen& kitchen = *Kitchen::instance;
    EXPECT_EQ(kitchen.PriceOder({0, -1, Kitchen::kOnNoMenu}), 0);
    for (const Dish& dish : kitchen.menu.dishes) {
        const int price = WorthByTheBooks(dish.code, 2);
        // Even codes are paid with double coins, odd ones without. The order holds the dish twice,
        // so at a price of 12 it brings 48 or 24.
        Pen<LevelRun>.atWork[Booster::DoubleCoins] = dish.code % 2 == 0;
        EXPECT_EQ(kitchen.PriceOder({dish.code, 0, dish.code}),
                  (GameSetting.atWork[Booster::DoubleCoins] ? 4 : 2) * price);
    }
}

// By the table of deeds, the build of the numbers works out whether evenings bring enough of a dish.
TEST_P(AllKitchens, ADishCountsAsTheTableOfDeedsSays) {
    Open(restaurant.lastLevel, 2);
    const auto scoreOf = [](int trophy) { return Preferences::GetInt("ScoreType" + std::to_string(trophy)); };
    for (const bool isNight : {false, true})
        for (const Dish& dish : Kitchen::instance->menu.dishes) {
            // The second round serves all dishes again at night, because a row of the table may
            // count at one time of day and not at the other.
            if (isNight) Pen<EveningKind> = EveningKind::Night;
            std::map<int, int> before;
            for (int trophy = 1; trophy <= kAchievements; ++trophy) before[trophy] = scoreOf(trophy);
            Kitchen::instance->CountServed(dish);
            for (const Counted& row : Deeds::All) {
                if (row.courses.empty()) continue;
                // The row applies if it is for this kitchen and has the dish's course letter among
                // its courses. Otherwise the score of its trophies has to stay as it was.
                const bool isIts = row.kitchen == restaurant.id && row.courses.find(dish.course) != row.courses.npos;
                for (const int trophy : row.trophies)
                    EXPECT_EQ(scoreOf(trophy) - before[trophy], isIts && row.CountsAt(isNight) ? 1 : 0)
                        << "dish " << dish.code << ", trophy " << trophy;
            }
        }
}

// Range leaves out its end, so the indexes are 0 to 8. gtest puts place into the test's name, so
// each place has to be different and made of letters and digits.
INSTANTIATE_TEST_SUITE_P(Nine, AllKitchens, testing::Range(0, 9),
                         [](const auto& one) { return std::string(Restaurants[one.param].place); });
}  // namespace
