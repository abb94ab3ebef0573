// Customers at the counter: who is served, what they tip, and what happens when nobody comes to them in time.
#include <map>
#include <set>

#include "core/state/GameSetting.h"
#include "core/storage/GameDatabase.h"
#include "level/CoinsEffect.h"
#include "level/LessonRules.h"
#include "level/ListOrder.h"
#include "scenes/Wardrobe.h"
#include "tests/level/Evening.h"

namespace {
class CustomersTest : public Evening {
protected:
    // Everybody has time, and wants what the test says.
    void BeginPatiently(int goalType = 1) {
        // The changes are handed to Begin, so that they hold when the first guest is planned.
        // Equal ends in ListTimeCusRandom leave nothing to chance: a guest is due 2 seconds after
        // the other. TIME_CUS gives each 100 seconds, on which tests rely that set waited to 99.9.
        Begin(6, [goalType] {
            Pen<LevelSetup>.isFinish = goalType;
            Pen<LevelSetup>.STAR1 = 3;
            Pen<LevelSetup>.paceAtOpening.TIME_CUS = 100;
            Pen<LevelSetup>.paceAtOpening.TIME_LEVEL = 1000;
            Pen<LevelSetup>.paceAtOpening.ListTimeCusRandom = {2, 2};
        });
    }
};

constexpr std::initializer_list<const char*> kHats{"/hat-", "/crown-", "/wreath-"};

// What somebody wears of these kinds, by the pictures' names.
std::vector<std::string> WornBy(const PlayerController& guest, std::initializer_list<const char*> kinds) {
    std::vector<std::string> hats;
    for (const char* part : {"body", "body/head"})
        for (const auto& thing : guest.animationSpine->object[part].Everything())
            if (const Image* image = thing->Get<Image>(); image && image->Shown() && thing->IsShown())
                hats.push_back(image->Shown()->name);
    std::erase_if(hats, [kinds](const std::string& name) {
        return std::ranges::none_of(kinds, [&name](const char* kind) { return name.find(kind) != std::string::npos; });
    });
    return hats;
}

TEST_F(CustomersTest, NeighboursNeverWearTheSameThingOfAnEvening) {
    const struct {
        const char* mood;
        const char* hat;
        int fewest, most;
    } kEvenings[] = {{"careful", "moods/careful/hat-careful", 3, 3},
                     {"finale", "moods/finale-burger/hat-finale", 3, 3},
                     {"jubilee", "moods/jubilee/crown-jubilee", 4, 4},
                     {"blossom", "moods/blossom/wreath-blossom", 4, 4},
                     {"match", "moods/match/neckwear-match", 4, 4}};
    for (const auto& evening : kEvenings) {
        Begin(6, [&evening] {
            Pen<LevelSetup>.mood = evening.mood;
            Pen<LevelSetup>.paceAtOpening.TIME_CUS = Pen<LevelSetup>.paceAtOpening.TIME_LEVEL = 1000;
            Pen<LevelSetup>.paceAtOpening.ListTimeCusRandom = {2, 2};
        });
        // Guests are counted from 0, so this waits for the fourth and thereby for a full counter.
        Guest(3);
        std::map<float, std::string> counter;  // from left to right
        for (const PlayerController* guest : Waiting()) {
            const std::vector<std::string> hats =
                evening.mood == std::string("match") ? WornBy(*guest, {"/neckwear-"}) : WornBy(*guest, kHats);
            EXPECT_LE(hats.size(), 1u) << guest->object.name;
            counter[guest->object.position.x] = hats.empty() ? "" : hats.front();
        }
        // Tonight's clothes are known by how their names begin. Where all four guests must wear
        // them and no two neighbours the same, as on the jubilee, at least two pictures have to
        // share that beginning.
        const auto isOfTonight = [&evening](const auto& seat) { return seat.second.starts_with(evening.hat); };
        EXPECT_GE(std::ranges::count_if(counter, isOfTonight), evening.fewest) << evening.mood;
        EXPECT_LE(std::ranges::count_if(counter, isOfTonight), evening.most) << evening.mood;
        // Starts at the second seat and looks back to the one on its left. Only tonight's clothes
        // may not repeat side by side; other hats, or none, may.
        for (auto seat = std::next(counter.begin()); seat != counter.end(); ++seat)
            EXPECT_FALSE(isOfTonight(*seat) && seat->second == std::prev(seat)->second) << seat->second;
    }
    // The mood of the last round is still set here, so it is the night alone that must leave
    // everybody without its clothes.
    Pen<EveningKind> = EveningKind::Night;
    EXPECT_EQ(WornTonight(), "") << "a night shift has no mood";
}

TEST_F(CustomersTest, NobodyWaitsOrIsCrossInTheSameWayAsAnotherAtTheCounter) {
    Begin(6, [] {
        Pen<LevelSetup>.paceAtOpening.TIME_CUS = Pen<LevelSetup>.paceAtOpening.TIME_LEVEL =
            Pen<LevelSetup>.paceAtOpening.CUS_NUM = 1000;
        Pen<LevelSetup>.paceAtOpening.ListTimeCusRandom = {1, 1};
    });
    for (std::size_t visit = 0; visit < 12; ++visit) {
        Guest(3);
        for (const float patience : {1.0f, 0.4f, 0.18f}) {
            // All get the same patience, so a difference in what they play cannot come from one
            // being crosser than another.
            for (PlayerController* guest : Waiting()) guest->SetPatience(patience);
            Run(0.1f);
            std::set<std::string> seen;
            for (const PlayerController* guest : Waiting()) {
                const std::string& plays = guest->animationSpine->Playing();
                EXPECT_TRUE(seen.insert(plays).second) << plays;
            }
        }
        // A different one of the four leaves after each visit, so that over twelve visits each
        // position is filled anew three times.
        Waiting().at(visit % 4)->RemoveCharacter();
    }
}

TEST_F(CustomersTest, WhoeverComesForASecondStarIsKnownByTheirClothes) {
    // Asks the database for the moods instead of listing them, so a mood added there is checked
    // without a change here. The lesson is left out because it need not dress anybody.
    for (const Row& evening : ConnectDB().All("SELECT DISTINCT Mood FROM SecondRound WHERE Mood <> 'lesson'")) {
        Pen<LevelSetup>.mood = evening.Text("Mood");
        EXPECT_NE(WornTonight(), "") << GameSetting.mood;
    }
}

TEST_F(CustomersTest, RunnersHaveNumbersOfTheirOwn) {
    Begin(6, [] { Pen<LevelSetup>.mood = "thirsty"; });
    std::map<std::string, std::string> runners;  // by their numbers
    for (const Ref<Object>& person : level->door.Player) {
        Object& figure = person->Get<PlayerController>()->animationSpine->object;
        for (const auto& thing : figure["body/head"].Everything())
            if (const Object* number = thing->Child("Number")) {
                // A number may turn up again on the same figure but not on another: emplace keeps
                // the first owner and hands it back for the comparison.
                const auto [runner, isNew] = runners.emplace(number->Get<Text>()->Shown(), figure.name);
                EXPECT_TRUE(isNew || runner->second == figure.name) << runner->first;
            }
    }
    // Without this the test would also pass if no number were found at all.
    EXPECT_GT(runners.size(), 4u);
}

TEST_F(CustomersTest, WhoeverTakesAPlaceDoesNotWearTheHatThatIsJustLeavingIt) {
    Begin(6, [] {
        Pen<LevelSetup>.mood = "careful";
        Pen<LevelSetup>.paceAtOpening.TIME_CUS = Pen<LevelSetup>.paceAtOpening.TIME_LEVEL =
            Pen<LevelSetup>.paceAtOpening.CUS_NUM = 1000;
        Pen<LevelSetup>.paceAtOpening.ListTimeCusRandom = {1, 1};
    });
    int meetings = 0;
    for (int time = 0; time < 40; ++time) {
        Guest(0).RemoveCharacter();
        // Watches for two seconds in steps of 0.2, as the one who leaves and the one who arrives
        // are both in sight only for a while.
        for (int moment = 0; moment < 10; ++moment, Run(0.2f)) {
            std::map<const Object*, std::string> worn;  // by the place at the counter
            for (const Ref<Object>& person : level->door.Player) {
                const auto& guest = *person->Get<PlayerController>();
                const std::vector<std::string> hats = WornBy(guest, kHats);
                if (!person->IsShown() || hats.empty() || !hats.front().starts_with("moods/")) continue;
                // Whoever leaves and whoever follows have the same target, so a second entry under
                // that key is such a meeting. Their hats are compared only then, and the count
                // below proves that meetings did happen.
                const auto [other, isAlone] = worn.emplace(guest._target.Get(), hats.front());
                meetings += isAlone ? 0 : 1;
                EXPECT_TRUE(isAlone || other->second != hats.front()) << hats.front();
            }
        }
    }
    EXPECT_GT(meetings, 0);
}

TEST_F(CustomersTest, NobodyMeetsHimselfAtTheCounter) {
    Begin(6, [] {
        Pen<LevelSetup>.paceAtOpening.TIME_CUS = Pen<LevelSetup>.paceAtOpening.TIME_LEVEL =
            Pen<LevelSetup>.paceAtOpening.CUS_NUM = 1000;
        Pen<LevelSetup>.paceAtOpening.ListTimeCusRandom = {1, 1};
    });
    Guest(0);  // stays, while all others come and go
    for (int time = 0; time < 30; ++time) {
        Guest(1).RemoveCharacter();
        Run(1);
        std::set<std::string> figures;
        for (const Ref<PlayerController>& guest : level->door.Guests())
            EXPECT_TRUE(figures.insert(guest->animationSpine->object.name).second);
    }
}

TEST_F(CustomersTest, NobodyMeetsHimselfAtTheDoor) {
    Begin(6, [] {
        Pen<LevelSetup>.paceAtOpening.TIME_CUS = Pen<LevelSetup>.paceAtOpening.TIME_LEVEL =
            Pen<LevelSetup>.paceAtOpening.CUS_NUM = 1000;
        Pen<LevelSetup>.paceAtOpening.ListTimeCusRandom = {2, 2};
    });
    for (int othersMeanwhile = 5; othersMeanwhile < 11; ++othersMeanwhile) {
        // Sends Guest(1) away othersMeanwhile times and then Guest(0) once. With 5, times 0 to 4
        // remove the second guest and time 5 the first, so the first one's figure becomes free
        // after a different number of visits in each round.
        for (int time = 0; time <= othersMeanwhile; ++time) {
            Guest(time < othersMeanwhile ? 1 : 0).RemoveCharacter();
            Run(3);
            std::set<std::string> figures;
            for (const PlayerController* guest : level->door.GetPlayer())
                EXPECT_TRUE(figures.insert(guest->animationSpine->object.name).second) << othersMeanwhile;
        }
    }
}

TEST_F(CustomersTest, WhoeverComesTogetherWalksInOneAfterTheOther) {
    BeginPatiently();
    // Brings several guests in one call. Their places are sorted by x, so each gap is taken
    // between direct neighbours and must be over 100.
    level->door.Init3Character();
    std::vector<float> places;
    for (const PlayerController* guest : level->door.GetPlayer()) places.push_back(guest->object.position.x);
    std::ranges::sort(places);
    ASSERT_GE(places.size(), 3u);
    for (std::size_t i = 1; i < places.size(); ++i) EXPECT_GT(places[i] - places[i - 1], 100);
}

TEST_F(CustomersTest, WhoeverLeavesBesideAnotherLetsThatOneGoAhead) {
    BeginPatiently();
    ASSERT_TRUE(RunUntil([this] { return Waiting().size() == 4; }, 60));
    auto guests = Waiting();
    // From left to right, so that 2 and 3 are the two on the right. The third walks towards the
    // fourth, who is sent off just as the two are less than 20 apart; without a delay they would
    // leave as one.
    std::ranges::sort(guests, {}, [](const PlayerController* guest) { return guest->object.position.x; });
    const auto apart = [&] { return std::abs(guests[3]->object.position.x - guests[2]->object.position.x); };
    guests[2]->RemoveCharacter();
    ASSERT_TRUE(RunUntil([&] { return apart() < 20; }, 5)) << "passes the neighbour";
    guests[3]->RemoveCharacter();
    ASSERT_TRUE(RunUntil([&] { return !guests[2]->IsInSight() || !guests[3]->IsInSight(); }, 5));
    EXPECT_GT(apart(), 80);
}

TEST_F(CustomersTest, WhoeverHasWaitedLongestIsServedOneWishAPress) {
    BeginPatiently();
    PlayerController& later = Guest(1);
    PlayerController& first = Guest(0);
    // Two wishes for dish 1 and an empty slot, as 0 stands for no dish. Both guests want the same,
    // so only the time they have waited can decide who gets it.
    first.idFood = later.idFood = {1, 1, 0};
    Run(1);

    Serve(1);
    EXPECT_EQ(first.idFood, (std::array{0, 1, 0}));
    EXPECT_EQ(later.idFood, (std::array{1, 1, 0}));
    // A dish has made the first guest patient again: now the other has waited longer.
    Serve(1);
    EXPECT_EQ(later.idFood, (std::array{0, 1, 0}));
    EXPECT_TRUE(later.Waits());
    Run(1);
    // Puts this guest far ahead in waiting. The dish then fulfils the last wish here, while the
    // first guest's remaining one stays untouched.
    later.waited = 50;
    Serve(1);
    EXPECT_FALSE(later.IsToBeServed());
    EXPECT_EQ(first.idFood, (std::array{0, 1, 0}));
}

// At night each round brings guests who are less patient than those of the last one.
TEST_F(CustomersTest, TimeWaitedCountsAndNotWhatIsLeftOfThePatience) {
    BeginPatiently();
    PlayerController& hasty = Guest(1);
    PlayerController& first = Guest(0);
    first.idFood = hasty.idFood = {1, 1, 0};
    // The hasty guest has used 9 of about 33 seconds, the first 10 of 100. Less patience is left
    // to the hasty one, yet the first has waited a second longer and must be served.
    hasty.TimeCus = first.TimeCus / 3;
    first.waited = 10;
    hasty.waited = 9;
    ASSERT_LT(hasty.Patience(), first.Patience());
    Serve(1);
    EXPECT_EQ(first.idFood, (std::array{0, 1, 0}));
}

TEST_F(CustomersTest, ThanksAreSaidOnceWhenTheLastDishHasArrived) {
    BeginPatiently();
    PlayerController& guest = Guest(0);
    guest.idFood = {1, 1, 0};
    const auto thanks = [&guest] { return guest.characterSound->clip.starts_with("sound_Happy"); };
    Serve(1);
    Run(0.3f);
    Serve(1);  // while the first is on its way
    // Now 0.7 seconds have passed since the first dish and 0.4 since the second. The first arrival
    // must not bring the thanks; they are due only when the second has come too.
    Run(0.4f);
    EXPECT_FALSE(thanks());
    Run(0.5f);
    EXPECT_TRUE(thanks());
}

TEST_F(CustomersTest, WhoeverLeavesHungryTakesTheCloudAlongAndComesBackWithoutIt) {
    BeginPatiently();
    PlayerController& guest = Guest(0);
    PlayerController& neighbour = Guest(1);
    const Object& head = *guest.animationSpine->object.Child("body/head");
    const std::string before = neighbour.animationSpine->Playing();
    // The cloud is hung on the head as one more part. Figures come back for later visits, so the
    // number of parts must be the old one again once the guest is hidden.
    const int parts = head.ChildCount();

    guest.SetPatience(0);
    Run(0.7f);
    EXPECT_EQ(head.ChildCount(), parts + 1);
    EXPECT_NE(neighbour.animationSpine->Playing(), before) << "everybody looks";
    Run(2);
    EXPECT_EQ(neighbour.animationSpine->Playing(), before);
    ASSERT_TRUE(RunUntil([&] { return !guest.object.IsShown(); }, 10));
    EXPECT_EQ(head.ChildCount(), parts);
}

TEST_F(CustomersTest, AnAngryGuestsOrderHangsStraightBetweenItsShakes) {
    BeginPatiently();
    PlayerController& guest = Guest(0);
    guest.SetPatience(0.18f);
    float shaken = 0;
    int straight = 0;
    // Ten seconds in frames of 0.02. The banner must turn by more than 1.5 at some time, and hang
    // at exactly 0 in more than 150 frames, which is over three seconds.
    for (int frame = 0; frame < 500; ++frame) {
        Run(0.02f, 0.02f);
        shaken = std::max(shaken, std::abs(guest._OrderBanner->turn));
        straight += guest._OrderBanner->turn == 0;
    }
    EXPECT_GT(shaken, 1.5f);
    EXPECT_GT(straight, 150);
}

TEST_F(CustomersTest, ATipKeepsItsPlaceUntilItIsTaken) {
    BeginPatiently();
    PlayerController& guest = Guest(0);
    const Ref<Object> coins = guest._target->Get<ListOrder>()->Coins;
    ServeAll(guest);
    const int earned = GameSetting.Current_Coins;
    // The guest is counted as soon as the tip lies there, but the three coins are not: they arrive
    // when the tip is taken. Until then the place stays taken, so nobody is sent to stand before
    // another's coins.
    ASSERT_TRUE(RunUntil([&] { return coins->IsShown(); }, 1));
    EXPECT_TRUE(level->door.IsTaken(guest.place));
    EXPECT_EQ(GameSetting.Current_Cus, 1);
    EXPECT_EQ(GameSetting.Current_Coins, earned);

    ASSERT_TRUE(RunUntil([&] { return !coins->IsShown(); }, 1.2f));
    EXPECT_FALSE(level->door.IsTaken(guest.place));
    EXPECT_EQ(GameSetting.Current_Coins, earned + 3);
    EXPECT_EQ(GameSetting.numTip, 3);
}

TEST_F(CustomersTest, TheFirstTipWaitsForAFingerOnlyWhileItIsTaught) {
    BeginPatiently();
    PlayerController& guest = Guest(0);
    const Ref<Object> coins = guest._target->Get<ListOrder>()->Coins;
    // This lesson is handed to nobody, so it can take effect only by having been constructed, and
    // it has to live until the end of the test.
    struct AboutTips : LessonRules {
        bool runs = true;
        bool IsRunning() const override { return runs; }
        bool KeepsTips() const override { return true; }
    } lesson;
    ServeAll(guest);
    Run(5);
    EXPECT_TRUE(coins->IsShown());
    // The same lesson object stays alive but no longer runs, and that alone must let the tip go
    // within the usual second or so.
    lesson.runs = false;
    Run(1.1f);
    EXPECT_FALSE(coins->IsShown());
}

TEST_F(CustomersTest, AnEmptyCounterBringsTheNextOneAtOnceAndOnlyOne) {
    Begin(6, [] { Pen<LevelSetup>.paceAtOpening.ListTimeCusRandom = {30, 30}; });
    ServeAll(Guest(0));
    ASSERT_TRUE(RunUntil([&] { return GameSetting.total_cus == 2; }, 4));
    // The guest who was expected after 30 seconds has come already.
    Run(27);
    EXPECT_EQ(GameSetting.total_cus, 2);
}

TEST_F(CustomersTest, APlaceThatIsKeptFreeMakesNobodyWaitForTheNextGuest) {
    Begin(6, [] { Pen<LevelSetup>.paceAtOpening.ListTimeCusRandom = {30, 30}; });
    ASSERT_TRUE(RunUntil([&] { return GameSetting.total_cus == 1; }, 20));
    // Keeps a place that the only guest does not stand at. A kept place must not pass for an
    // occupied one, or the counter would not count as empty and the next guest would come after 30
    // seconds.
    level->door.Keep(level->door.IsTaken(0) ? 3 : 0);
    ServeAll(Guest(0));
    EXPECT_TRUE(RunUntil([&] { return GameSetting.total_cus == 2; }, 4));
}

TEST_F(CustomersTest, WhoeverIsServedInTheLastMomentCountsAsServed) {
    BeginPatiently(9);
    PlayerController& guest = Guest(0);
    const Ref<Object> coins = guest._target->Get<ListOrder>()->Coins;
    // A tenth of a second is left of 100, less than the dish needs to arrive. Being served has to
    // stop the clock, and not the arrival.
    guest.waited = 99.9f;
    ServeAll(guest);
    Run(1);
    EXPECT_EQ(GameSetting.Current_Cus, 1);
    EXPECT_TRUE(coins->IsShown());
    EXPECT_EQ(guest.bonus, 1);
}

TEST_F(CustomersTest, PatienceRunsOutInTheMiddleOfACheer) {
    BeginPatiently(9);  // where guests are counted, a dish brings no new patience
    PlayerController& guest = Guest(0);
    guest.idFood = {1, 1, 0};
    // After 0.7 seconds 99.9 have been waited and the first dish is there; 0.2 more make it 100.1.
    // One wish is still open, so the guest leaves and is not counted.
    guest.waited = 99.2f;
    Serve(1);
    Run(0.7f);
    ASSERT_EQ(guest.idFood, (std::array{0, 1, 0}));
    Run(0.2f);
    EXPECT_TRUE(guest.IsLeaving());
    EXPECT_EQ(GameSetting.Current_Cus, 0);
}

TEST_F(CustomersTest, WhoeverWaitsInVainLeavesThePlaceToTheNext) {
    Begin(6, [] {
        Pen<LevelSetup>.paceAtOpening.TIME_CUS = 10;
        // The next guest is a minute away, so nobody can take the place again before it is checked
        // at 10.5 seconds.
        Pen<LevelSetup>.paceAtOpening.ListTimeCusRandom = {60, 60};
    });
    PlayerController& guest = Guest(0);
    Run(9);
    EXPECT_TRUE(level->door.IsTaken(guest.place));
    Run(1.5f);
    EXPECT_FALSE(level->door.IsTaken(guest.place));
    EXPECT_EQ(GameSetting.Current_Cus, 0);
    Run(7);
    EXPECT_FALSE(guest.object.IsShown());
}

TEST_F(CustomersTest, TheBooksKnowWhatWasOrderedAndNeverCame) {
    Begin(6, [] {
        Pen<LevelSetup>.isFinish = GoalTypes::kCoins;
        Pen<LevelSetup>.paceAtOpening.CUS_NUM = 1;
    });
    std::map<int, int> wanted;
    // Counts each dish as often as it is ordered and skips the empty slots. The books must show
    // the same numbers under Order at once, and under Hungry only after the guest has given up.
    for (const int dish : Guest(0).idFood)
        if (dish != 0) ++wanted[dish];
    const auto books = [](ID_FOOD_TYPE type) { return GameSetting.foods[static_cast<std::size_t>(type)]; };
    EXPECT_EQ(books(ID_FOOD_TYPE::Order), wanted);
    EXPECT_TRUE(books(ID_FOOD_TYPE::Hungry).empty());
    Guest(0).SetPatience(0);
    Run(0.5f);
    EXPECT_EQ(books(ID_FOOD_TYPE::Hungry), wanted);
}

TEST_F(CustomersTest, NobodyIsCalledAwayFromTheCounter) {
    Begin(6, [] {
        Pen<LevelSetup>.isFinish = GoalTypes::kCoinsInTime;  // customers without end
        Pen<LevelSetup>.paceAtOpening.TIME_LEVEL = 1000;
        Pen<LevelSetup>.paceAtOpening.TIME_CUS = 1000;
        Pen<LevelSetup>.paceAtOpening.ListTimeCusRandom = {1, 1};
    });
    Run(60);
    EXPECT_EQ(GameSetting.total_cus, 4);
    // One place turns over again and again, past all those who might be next.
    const std::vector<PlayerController*> patient = {&Guest(0), &Guest(1), &Guest(2)};
    // The three who stay want dish 2 and the fourth gets a wish for dish 1, so Serve(1) can reach
    // nobody but the fourth.
    for (PlayerController* customer : patient) customer->idFood = {2, 0, 0};
    for (int i = 0; i < 20; ++i) {
        Guest(3).idFood = {1, 0, 0};
        Serve(1);
        Run(4);
    }
    EXPECT_GE(GameSetting.total_cus, 20);
    for (const PlayerController* customer : patient) EXPECT_TRUE(customer->Waits());
}

TEST_F(CustomersTest, OrdersDrawnFreelyDontRepeat) {
    int last = 0;
    for (int i = 0; i < 100; ++i) {
        // The upper end is excluded: 1 and 4 give 1, 2 or 3. The exchange compares with the last
        // number and stores the new one in one step; starting from 0 lets the first draw pass.
        const int drawn = PlayerController::generateRandomNumber(1, 4);
        EXPECT_NE(drawn, std::exchange(last, drawn));
        EXPECT_TRUE(drawn >= 1 && drawn <= 3);
    }
    EXPECT_EQ(PlayerController::generateRandomNumber(2, 3), 2);
    EXPECT_EQ(PlayerController::generateRandomNumber(2, 3), 2);  // no choice
}

TEST_F(CustomersTest, NobodyAtTheCounterIsHiddenByWhoPassesBehind) {
    Begin(9);
    const PlayerController& guest = Guest(0);
    const PlayerController& neighbour = Guest(1);
    // Finds the newest guest while still on the way in, before any order, and gives null
    // otherwise, so it serves both as a condition to wait for and as the way to get that guest.
    const auto comesIn = [this] {
        const auto& guests = level->door.Guests();
        return !guests.empty() && !guests.back()->HasOrdered() ? guests.back().Get() : nullptr;
    };
    ASSERT_TRUE(RunUntil(comesIn, 30));
    const PlayerController& passer = *comesIn();
    ServeAll(guest);
    ASSERT_TRUE(RunUntil([&] { return guest.IsLeaving(); }, 5));
    // A higher index is drawn later and so in front. A guest who is leaving stays in front of the
    // passer until the first step, and only then goes behind those who are still at the counter.
    EXPECT_GT(guest.object.Index(), passer.object.Index()) << "still rejoices at the counter";
    const float place = guest.object.position.x;
    ASSERT_TRUE(RunUntil([&] { return guest.object.position.x != place; }, 5));
    EXPECT_LT(guest.object.Index(), neighbour.object.Index());
}
}  // namespace
