/*
 * Follows food through the clock of its pan, from raw to done to burnt, together with the sounds,
 * boosters, lessons and goals that depend on it. Many tests begin with Fry and then use Run to
 * stop just before and just after a threshold, with kSoon as the margin. One clock measures two
 * spans in turn: _timeNum is the cooking time at first and the burning time once the food is done.
 * With Fry's numbers a patty is done at 6 seconds and burnt at 26. Boosters and goals sit in
 * shared Pen records, which the tests change while the evening is already open.
 */
#include "core/sound/Loudness.h"
#include "core/state/GameSetting.h"
#include "core/state/Pause.h"
#include "kitchens/burger/FoodManage.h"
#include "kitchens/mexican/FoodManage1.h"
#include "lessons/Hints.h"
#include "lessons/NightHints.h"
#include "level/ShiftNews.h"
#include "tests/kitchens/InKitchen.h"
#include "ui/localisation/LocalizationText.h"

class CookingClockTest : public InKitchen {
protected:
    using enum Pan::State;

    static Pan::State Meat() { return PanAt("Pan0").Is(); }
    static TimeCooking& Its(std::string_view pan = "Pan0") { return At(pan).time; }
    static Object& Ring(std::string_view pan = "Pan0") { return At(pan).object["Clock"]; }

    // A patty that needs six seconds and burns after twenty more.
    void Fry() {
        Open(9);
        KeepOpen();  // no guest loses patience meanwhile
        level->door.RemoveCustomer();
        // Must come before the tap, so that the patty starts with these six seconds.
        SecondsOf(FoodManage::PanMeat) = 6;
        Tap("BtnPatty");
    }
    // Pans wait, people don't.
    Object& Hold() const { return level->object.AddChild().Add<Pause>(Pause::Play).object; }
};

TEST_F(CookingClockTest, MeatCooksWaitsAndBurns) {
    Fry();
    // Assigns the whole record, so the fields not named here go back to their defaults.
    Pen<LevelRun> = {.state = LevelRun::Playing};
    Run(6 - kSoon);
    EXPECT_EQ(Meat(), Raw);
    Run(2 * kSoon);
    EXPECT_EQ(Meat(), Done);
    // The clock stood at 6 + kSoon, so this stops at 26 - kSoon, just before the patty burns.
    Run(20 - 2 * kSoon);
    EXPECT_NE(Meat(), Burnt);
    Run(2 * kSoon);
    EXPECT_EQ(Meat(), Burnt);
    EXPECT_EQ(GameSetting.item_fire, 1);

    // A bun is waiting, so the plate stays empty because the meat is burnt and not for want of a
    // place. The tap bins the patty instead.
    Tap("BtnBun");
    Tap("Pan0");
    EXPECT_EQ(At("Dish0").idFood(), 0) << "nobody eats that";
    EXPECT_EQ(Meat(), Empty);
    EXPECT_NE(Meat(), Burnt);
    EXPECT_EQ(GameSetting.item_trash, 1);
}

TEST_F(CookingClockTest, StandsStillInAPause) {
    Fry();
    Run(3);
    Object& pause = Hold();
    Run(30);
    EXPECT_NEAR(Its()._timeCook, 3, 0.1f);
    pause.Hide();
    // Three seconds before the pause and three after it make the six. The thirty in between must
    // not count.
    Run(3 + kSoon);
    EXPECT_EQ(Meat(), Done);
}

TEST_F(CookingClockTest, TheNextPattyBeginsAnew) {
    Fry();
    // At 24 seconds, two before burning. If the next patty inherited any of this time, it would be
    // done too early.
    Run(6 + 18);  // the ring is red
    Tap("BtnBun");
    Tap("Pan0");
    Tap("BtnPatty");
    Run(6 - kSoon);
    EXPECT_EQ(Meat(), Raw);
    Run(2 * kSoon);
    EXPECT_EQ(Meat(), Done);
    EXPECT_NE(Meat(), Burnt);
}

TEST_F(CookingClockTest, FastCookingHalvesWhatIsCooking) {
    Fry();
    Run(2);
    At("Pan0").UsedBoostFastCook();
    // The two seconds already cooked still count in full against the new total of 3, so one second
    // is left.
    EXPECT_FLOAT_EQ(Its()._timeNum, 3);
    Run(0.5f);
    // The ring doesn't jump when the booster starts. It stood at 2/6 and covers the other 2/3 in
    // the one second left, so after half a second it shows 1/3 + 1/3 and not 2.5/3.
    EXPECT_NEAR(Its().fill, 2.0f / 3, 0.04f) << "half of the way that was left";
    Run(0.5f + kSoon);
    EXPECT_EQ(Meat(), Done);
    At("Pan0").UsedBoostFastCook();
    // The food is done, so _timeNum is now the burning time, which the booster must leave alone.
    EXPECT_FLOAT_EQ(Its()._timeNum, 20) << "it doesn't burn any sooner";

    // A patty laid down while the booster is at work starts with the halved time. Pan0 is still
    // occupied, so it lands in Pan1.
    Pen<LevelRun>.atWork[Booster::FastCooking] = true;
    Tap("BtnPatty");
    EXPECT_FLOAT_EQ(Its("Pan1")._timeNum, 3);
}

TEST_F(CookingClockTest, NoBurningKeepsWhatIsDone) {
    Fry();
    Pen<LevelRun>.atWork[Booster::NoBurning] = true;
    // Four seconds past the 26 at which the patty would have burnt.
    Run(30);
    EXPECT_EQ(Meat(), Done);
    EXPECT_TRUE(std::isinf(At("Pan0").BurnsIn()));
    EXPECT_TRUE(Ring()["Done"].IsActive()) << "its tick tells it from what still cooks";

    Fry();
    Run(6 + 18);
    Pen<LevelRun>.atWork[Booster::NoBurning] = true;  // just in time
    Run(6);
    EXPECT_EQ(Meat(), Done);
}

TEST_F(CookingClockTest, ALessonKeepsFoodFromBurningOnlyWhileItRuns) {
    // Otherwise the evening would have no lesson to give.
    knowsEverything = false;
    for (const bool isSkipped : {false, true}) {
        Open(191);
        ASSERT_TRUE(Kitchen::instance->Lesson());
        Put("Pan0", Kitchen::instance->menu.Find(1)->madeOf);
        ASSERT_TRUE(RunUntil([] { return Meat() == Done; }, 30));
        if (isSkipped) Kitchen::instance->Lesson()->Skip();
        // The whole burning time passes after the food is done, so the lesson alone decides
        // whether it burns.
        Run(GameSetting.TimeBurnItem + kSoon);
        EXPECT_EQ(Meat(), isSkipped ? Burnt : Done);
    }
}

TEST_F(CookingClockTest, ThePansAreHeardWhileAGuestIsIntroduced) {
    Fry();
    const AudioSource& sizzling = *Ring().Get<AudioSource>();
    // The guest is introduced only to a player who hasn't met him, so what was learnt is forgotten
    // first.
    GameConstan::Forget(TutorialNoel::kKey);
    ASSERT_TRUE(TutorialNoel::Open());
    Run(kSoon);
    EXPECT_TRUE(sizzling.IsPlaying());
    TutorialNoel::intance->Finish();
    Hold();
    Run(kSoon);
    EXPECT_FALSE(sizzling.IsPlaying());
    // Both the introduction and the pause stop the cooking. They differ only in whether the pan is
    // heard.
    EXPECT_EQ(Its()._timeCook, 0);
}

TEST_F(CookingClockTest, ItSoundsAsLoudAsThePlayerWantsAndWarnsOnlyOfADanger) {
    Loudness::volumSound = 1;
    Fry();
    const AudioSource& sizzling = *Ring().Get<AudioSource>();
    const std::string frying = sizzling.clip;
    Loudness::volumSound = 0.2f;  // while it cooks
    Run(1);
    EXPECT_FLOAT_EQ(sizzling.Volume(), 0.2f);

    // With the second before, this makes 6 seconds of cooking and 16 of the 20 until it burns,
    // late enough for the warning clip.
    Run(5 + 20 * 0.8f);
    EXPECT_NE(sizzling.clip, frying);
    ShiftNews::GoesOn();
    Run(kSoon);
    EXPECT_EQ(sizzling.clip, frying) << "after a second chance nothing is about to burn";
}

TEST_F(CookingClockTest, SeveralPansHaveOneWarningWhichHurriesForAllOfThemAndInTheLastMoment) {
    Fry();
    const auto heardFrom = [](std::string_view pan) {
        const std::string& clip = Ring(pan).Get<AudioSource>()->clip;
        // Keeps the file name without its folder. If there is no slash, npos + 1 wraps to 0 and
        // the whole name stays.
        return clip.substr(clip.rfind('/') + 1);
    };
    const std::string frying = heardFrom("Pan0");
    Run(1.5f);
    Tap("BtnPatty");
    // Pan0 is now 15.5 seconds into its burning time and Pan1, laid down 1.5 seconds later, 14.
    Run(20);
    EXPECT_EQ(heardFrom("Pan0"), "about_to_burn");
    Run(1.5f);
    EXPECT_EQ(heardFrom("Pan0"), "burns_now");
    // Pan1 is now at 15.5 seconds as well, where Pan0 was already warning. It stays quiet because
    // Pan0 has the warning.
    EXPECT_EQ(heardFrom("Pan1"), frying) << "two warnings at once are a din";
    Tap("BtnBun");
    Tap("Pan0");
    Run(0.1f);
    // With Pan0 emptied the warning passes to Pan1, at the stage that fits its own clock: 15.6
    // seconds here, 18.6 after the next run.
    EXPECT_EQ(heardFrom("Pan1"), "about_to_burn");
    Run(3);
    EXPECT_EQ(heardFrom("Pan1"), "burns_now");
}

TEST_F(CookingClockTest, AWarningOnlyBreathesAfterItsCallAndRisesInTheLastMoment) {
    Loudness::volumSound = 1;
    Fry();
    const AudioSource& warning = *Ring().Get<AudioSource>();
    constexpr float kNext = 8;
    Run(kNext);
    Tap("BtnPatty");
    // Counted from the first patty this is 22.9 seconds: 6 of cooking and 16.9 of burning time.
    // The next checks come at 17.9, when the warning has sunk, and at 19.8, just before the patty
    // burns.
    Run(6 + 15 + 1.9f - kNext);
    EXPECT_EQ(warning.Volume(), 1);
    Run(1);
    EXPECT_LT(warning.Volume(), 0.7f);
    Run(1.9f);
    EXPECT_GT(warning.Volume(), 0.7f);
    Tap("BtnBun");
    Tap("Pan0");
    // Pan1 runs 8 seconds behind, and 4.8 have passed since Pan0 was 15 seconds into burning. This
    // brings Pan1 to 16, where a warning that began anew would still be at full volume.
    Run(kNext - 4.8f + 1);
    const AudioSource& next = *Ring("Pan1").Get<AudioSource>();
    EXPECT_TRUE(next.clip.ends_with("about_to_burn"));
    EXPECT_LT(next.Volume(), 0.7f) << "it has called already";
}

TEST_F(CookingClockTest, AGlassSoundsHigherTheFullerItIs) {
    Open(9);
    Place& glass = *Kitchen::instance->Places(RowName::Drinks).front();
    glass.Clear();
    const AudioSource& heard = *glass.object["Pouring"].Get<AudioSource>();
    for (const float part : {0.2f, 0.5f}) {
        const float before = heard.pitch;
        Run(part * glass.Seconds());
        EXPECT_GT(heard.pitch, before);
    }
    // 0.2 and 0.5 of the glass are poured, so 0.3 fills it. Clearing it then starts the next one,
    // whose pitch must begin at 1 again.
    Run(0.3f * glass.Seconds() + kSoon);
    glass.Clear();
    EXPECT_EQ(heard.pitch, 1) << "the next guest's";
}

// Here only burning is forbidden. NoBinTest has the evenings that forbid the bin.
TEST_F(CookingClockTest, WhereNothingMayBurnItEndsTheEvening) {
    Fry();
    Pen<LevelSetup>.isFinish = GoalTypes::kNoBurningInTime;
    Run(26 + kSoon);
    EXPECT_TRUE(level->verdict.popupBuyError->IsShown());
    EXPECT_EQ(GameSetting.typeError, LevelRun::NoBurn);
}

TEST_F(CookingClockTest, InAnEndlessRunBurntFoodIsOneMishapAndNotTwo) {
    Fry();
    // Otherwise the lesson about burnt food would step in between the burning and the tap.
    GameConstan::Learn(TutorialBurn::kKey);
    std::vector<LevelRun::TypeError> mishaps;
    ShiftNews::Mishap.Listen(*level, [&mishaps](LevelRun::TypeError what) { mishaps.push_back(what); });
    Pen<EveningKind> = EveningKind::Night;
    Run(26 + Calm::kEvening.atLeast + kSoon);
    Tap("Pan0");
    EXPECT_EQ(Meat(), Empty);
    // Both things happened, the patty burnt and went into the bin, yet only the burning is
    // reported.
    EXPECT_EQ(mishaps, std::vector{LevelRun::NoBurn});
}

// When something burns for the first time, the level waits until the player knows what to do with it. Where nothing may
// burn, or go into the bin, the second chance is offered afterwards.
TEST_F(CookingClockTest, BurntFoodIsExplainedOnce) {
    const std::tuple<int, const char*, bool> evenings[] = {{GoalTypes::kCoins, "Tutorial1400", false},
                                                           {GoalTypes::kNoBinInTime, "Tutorial1401", true},
                                                           {GoalTypes::kNoBurningInTime, "Tutorial1402", true}};
    for (const auto& [goal, words, isAtStake] : evenings) {
        // Reading the lesson marks it as known, so each round has to forget it again.
        GameConstan::Forget(TutorialBurn::kKey);
        Fry();
        Pen<LevelSetup>.isFinish = goal;
        Run(26 + kSoon);
        ASSERT_TRUE(TutorialBurn::intance);
        EXPECT_TRUE(Pause::IsOn());
        EXPECT_EQ(Words(TutorialBurn::intance->object["Bubble/txtLesson"])->Shown(), LocalizationText::GetText(words));
        EXPECT_FALSE(level->verdict.popupBuyError->IsShown());
        Tap("Pan0");
        EXPECT_TRUE(TutorialBurn::intance) << "nobody has read it yet";
        EXPECT_EQ(Meat(), Burnt);
        Run(Calm::kEvening.atLeast);
        // This one tap both closes the lesson and bins the patty. Where the bin is forbidden, it
        // is the tap itself that breaks the goal, so the second chance can only come after it.
        Tap("Pan0");
        EXPECT_FALSE(TutorialBurn::intance);
        EXPECT_EQ(Meat(), Empty);
        EXPECT_TRUE(GameConstan::Knows(TutorialBurn::kKey));
        EXPECT_EQ(level->verdict.popupBuyError->IsShown(), isAtStake);
    }
}

TEST_F(CookingClockTest, TheCantinaCountsFastCookingItsOwnWay) {
    Open(62, 2);
    SecondsOf(FoodManage1::PanBurrito) = SecondsOf(FoodManage1::PanTaco) = 7;
    Tap("BtnSteak");
    Tap("BtnMince");
    Pen<LevelRun>.atWork[Booster::FastCooking] = true;
    Kitchen::instance->BeginBooster(Booster::FastCooking, true);
    // What is already cooking differs by pan: 7 seconds become a quarter in Pan0 and a half in
    // PanB0. A steak laid down later gets 7 / 2 without the fraction, 3.
    EXPECT_FLOAT_EQ(Its("Pan0")._timeNum, 1.75f);
    EXPECT_FLOAT_EQ(Its("PanB0")._timeNum, 3.5f);
    Tap("BtnSteak");
    EXPECT_FLOAT_EQ(Its("Pan1")._timeNum, 3) << "whole seconds";
}

TEST_F(CookingClockTest, FastCookingNeverBurnsWhatIsDone) {
    for (const auto& [number, pot] : {std::pair(160, "Pan0"), {100, "SideMachine"}}) {
        Open(number, 1);
        Tap(pot);
        ASSERT_TRUE(RunUntil([pot] { return PanAt(pot).Is() == Pan::State::Done; }, 20));
        // Taken once the food is done, so any shortening by the booster would show as a smaller
        // number afterwards.
        const float burnsIn = PanAt(pot).BurnsIn();
        Kitchen::instance->BeginBooster(Booster::FastCooking, true);
        EXPECT_NEAR(PanAt(pot).BurnsIn(), burnsIn, kSoon) << pot;
    }
}

TEST_F(CookingClockTest, EachGlassIsFullAndIsPouredAgain) {
    for (const int machine : {1, 2, 3}) {
        Open(9, machine);
        const auto& glasses = Kitchen::instance->Places(RowName::Drinks);
        // The level of the machine is the number of glasses that stand full at the start. 8 is the
        // drink's code.
        EXPECT_EQ(std::ranges::count_if(glasses, [](const auto& glass) { return glass->idFood() == 8; }), machine);

        glasses[0]->Clear();
        Run(glasses[0]->Seconds() - kSoon);
        EXPECT_EQ(glasses[0]->idFood(), 0);
        Run(2 * kSoon);
        EXPECT_EQ(glasses[0]->idFood(), 8);
    }
}

TEST_F(CookingClockTest, QuickHandsGoOnToTheToppingsBeforeTheMeatIsOnItsBun) {
    Fry();
    Tap("BtnBun");
    // A quarter of a second before the patty is done. The three taps are remembered and carried
    // out in order once it is, since cheese and bacon need a patty below them.
    Run(Its()._timeNum - 0.25f);
    for (const char* quick : {"Pan0", "BtnCheese", "BtnBacon"}) Tap(quick);
    EXPECT_EQ(At("Dish0").idFood(), 0);
    Run(0.3f);
    EXPECT_EQ(At("Dish0").idFood(), 4) << "a bacon cheeseburger";
}

// This holds for a pan, for a machine whose food is taken from it, and for glasses. Two quick taps on a pan count as
// one.
TEST_F(CookingClockTest, ATapAMomentTooEarlyCountsOnceTheFoodIsDone) {
    constexpr float kMuchTooEarly = 0.6f, kEarly = 0.25f;
    for (const auto& [seconds, isTaken] : {std::pair(kMuchTooEarly, false), {kEarly, true}}) {
        const auto tapsBeforeDone = [seconds](const char* pan) {
            // Counts from a clock that has just started, so the pan must have been filled right
            // before the call.
            Run(Its(pan)._timeNum - seconds);
            Tap(pan);
            EXPECT_EQ(PanAt(pan).Is(), Raw) << "nothing is eaten raw";
            Run(0.1f);
            // The second tap falls 0.15 seconds before the food is done. The run after it ends 0.1
            // seconds past that moment.
            if (seconds == kEarly) Tap(pan);
            Run(seconds);
        };
        Fry();
        Tap("BtnBun");
        tapsBeforeDone("Pan0");
        EXPECT_EQ(Meat(), isTaken ? Empty : Done);
        EXPECT_EQ(At("Dish0").idFood(), isTaken ? 1 : 0);

        Open(145);
        KeepOpen();
        Tap("Pan0");
        tapsBeforeDone("Pan0");
        EXPECT_EQ(Meat(), isTaken ? Empty : Done);
        // In this kitchen a tap on an empty pan starts the next portion. This one comes so soon
        // after the food was taken that it must not, or the pan would be Raw.
        if (isTaken) Tap("Pan0");
        EXPECT_EQ(Meat(), isTaken ? Empty : Done) << "the second of two taps cooks no more rice";

        Open(9, 2);
        const auto& glasses = Kitchen::instance->Places(RowName::Drinks);
        PlayerController& guest = Guest(0);
        guest.idFood = {8, 8, 0};
        // Glass 1 is emptied 0.1 seconds before glass 0, so it is full that much sooner.
        glasses[1]->Clear();
        Run(0.1f);
        glasses[0]->Clear();
        Run(glasses[0]->Seconds() - seconds - 0.1f);
        Tap("Drinks");
        Run(seconds - 0.05f);
        // Here two taps count as two: this one comes 0.05 seconds before glass 1 is full and 0.15
        // before glass 0, and the guest gets both drinks.
        if (isTaken) Tap("Drinks");
        Run(0.3f);
        EXPECT_EQ(std::ranges::count(guest.idFood, 8), isTaken ? 0 : 2) << "the other glass was full by then";
    }
}
