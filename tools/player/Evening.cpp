/*
 * Plays one evening by a plan and tells what came of it. PlayEvening wipes what an earlier evening
 * left, seeds chance, makes up a player's progress and opens the kitchen, at once or by way of the
 * map; then a steady or a hasty player takes over. Both loops tap, advance the game by one fixed
 * step and then look at its windows to learn whether the evening is over. Settings, stage and
 * clock are shared by the whole process, so evenings have to go one after another.
 */
#include "Evening.h"

#include <chrono>
#include <cmath>
#include <cstring>
#include <numbers>

#include "Cook.h"
#include "Finger.h"
#include "Hand.h"
#include "Newcomer.h"
#include "Rescue.h"
#include "Watch.h"
#include "boosters/InPlayBoost.h"
#include "core/screen/GameSupportUI.h"
#include "core/state/GameSetting.h"
#include "core/storage/PlayerProgress.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/Purse.h"
#include "endless/EndlessMapControl.h"
#include "endless/FinishEndless.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Stage.h"
#include "engine/store/Chance.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"
#include "events/cabinet/MapAlerts.h"
#include "events/goals/DailyTaskControl.h"
#include "kitchens/common/KitchenTeacher.h"
#include "kitchens/common/MenuBoard.h"
#include "lessons/NightHints.h"
#include "lessons/TutorialBoostGamePlay.h"
#include "lessons/TutorialBurn.h"
#include "lessons/TutorialCustomer.h"
#include "lessons/TutorialTrash.h"
#include "lessons/TutorialWatchVideo.h"
#include "level/GameManage.h"
#include "level/LevelState.h"
#include "map/LevelScreen.h"
#include "map/MapController.h"
#include "numbers/EconomyReader.h"
#include "numbers/LevelReader.h"
#include "scenes/tryouts/MadeUp.h"

namespace {
constexpr float kStep = 1.0f / 30;
constexpr float kLongestNight = 1800;
constexpr int kBetweenRecipes = 600;  // frames
constexpr float kLongest = 600;       // seconds: no evening is meant to last so long

// An evening goes the same way whichever was played before it.
void ForgetLastEvening() {
    Stage::Clear();
    Pen<GameSettingRecord> = {};
    Time::now = Time::real = 0;
}

// A player who has come so far, and learnt everything on the way: a lesson would stop the clocks.
void BecomePlayer(const Plan& plan) {
    Preferences::Open(":memory:");
    const int everything = Restaurants.back().lastLevel + 1;
    GameUtils::SetTutorialByLevel(everything);
    for (const std::string_view lesson :
         {TutorialBurn::kKey, TutorialTrash::kKey, TutorialCustomer::kKey, TutorialBoostGamePlay::kAngryKey,
          TutorialWatchVideo::kKey, TutorialEndless::kKey, TutorialVipEndless::kKey, TutorialNoel::kKey})
        GameConstan::Learn(lesson);
    // With more than one star, a next level outside the street, as 0 is, means that the street is
    // finished and the map goes on behind it: in a street of levels 1 to 40, level 12 with next 0
    // gives 41. Otherwise the later of the two levels is taken, so never one before the level to
    // be played.
    const bool isStreetFinished = plan.stars > 1 && !RestaurantOfLevel(plan.level).Has(plan.next);
    const int next = isStreetFinished ? RestaurantOfLevel(plan.level).lastLevel + 1 : std::max(plan.level, plan.next);
    GameUtils::SetLevel(next, plan.stars);
    BuyUpgrades(isStreetFinished ? plan.level : next, isStreetFinished ? plan.stars : 1, plan.upgrades);
    EconomyReader::LoadAll();
}

// The goal is that of the level loaded last, so the level has to be read before this is called. A
// booster for use during play isn't marked here; PlayWell clicks it.
void ChooseBooster(const Plan& plan) {
    Pen<ChosenBoosters>.useBoost = {};
    const GoalType* goal = plan.isHelped ? GameSetting.Goal() : nullptr;
    if (goal) Pen<ChosenBoosters>.useBoost[LevelScreen::BestFor(*goal)] = true;
    if (!plan.booster) return;
    if (About(*plan.booster).use == BoosterRow::ForEvening) Pen<ChosenBoosters>.useBoost[*plan.booster] = true;
    if (plan.booster == Booster::Lollipop)
        Purse::Change({.boosters = {{Booster::Lollipop, 1}}}, Why::Makers);  // of the others everybody has some
}

bool PrepareKitchen(const Plan& plan) {
    if (plan.isNight) return EndlessMapControl::PrepareRun(RestaurantOfLevel(plan.level).Endless());
    if (!LevelReader::LoadInfoGameplay(plan.level, plan.stars)) return false;
    ChooseBooster(plan);
    if (plan.patience > 0) {
        // Without a coin goal the time is divided by PercentTimeBar: 60 seconds at 80 percent
        // become 75, of which 80 percent are 60 again. With a coin goal 60 stays 60.
        Pen<LevelSetup>.paceAtOpening.TIME_CUS =
            plan.patience * 100 / (GameSetting.LevelCoin() ? 100 : GameSetting.PercentTimeBar);
        Pen<LevelSetup>.STAR1 = 1;  // a goal that is out of reach would end the evening at once
    }
    return true;
}

// However few evenings are played, good and bad days are evenly spread among them.
float FormOf(const Plan& plan) {
    // Multiples of the golden ratio leave fractions that spread evenly from 0 to 1: at level 1,
    // seeds 1, 2 and 3 give about 0.94, 0.56 and 0.18. A level counts like seven seeds, so seed 8
    // at level 1 equals seed 1 at level 2.
    return static_cast<float>(
        std::fmod(static_cast<double>(plan.seed + 7 * static_cast<std::uint64_t>(plan.level)) * std::numbers::phi, 1));
}

void Step() {
    Scenes::Step();
    Stage::Step(kStep);
    Preferences::Commit();
}

void Pass(const std::function<void(float)>& witness) {
    Step();
    if (witness) witness(kStep);
}

// The level is set up before its kitchen is entered. By way of the map that happens after a second
// of looking around, and then the kitchen has 600 steps, 20 seconds of play, to appear; if it
// doesn't, the answer is false.
bool OpenKitchen(const Plan& plan, const std::function<void(float)>& witness) {
    constexpr int kLooksAround = 30, kLongestWay = 600;  // steps
    const int kitchen = RestaurantOfLevel(plan.level).KitchenScene();
    if (!plan.comesFromMap) {
        if (!PrepareKitchen(plan) || !Scenes::Enter(kitchen)) return false;
        Step();
        return true;
    }
    if (!Scenes::Enter(GameSupportUI::kMapScene)) return false;
    for (int i = 0; i < kLooksAround; ++i) {
        Pass(witness);
        Stage::FindComponent<MapAlerts>()->onClearDailyGoalAlert();  // there is no other news today
        Stage::FindComponent<MapAlerts>()->onClearAchievementAlert();
    }
    if (!PrepareKitchen(plan)) return false;
    PlayerProgress::evenings = static_cast<int>(plan.seed) - 1;  // the band strikes up in another way each time
    MapController::instance->levelScreen->Show();
    Pass(witness);
    LevelScreen::instance->Play();
    for (int i = 0; i < kLongestWay && Scenes::Current() != kitchen; ++i) Pass(witness);
    return Scenes::Current() == kitchen;
}

// Adds a line, as long as there is room for it.
template <std::size_t kRoom>
void AddLine(std::array<char, kRoom>& lines, std::string_view line) {
    const std::size_t length = std::strlen(lines.data());
    // The two are for the line break and the closing zero. With 990 of 1000 characters taken, a
    // line of 8 still fits and one of 9 is dropped whole. No zero is written, since the array
    // starts out full of them.
    if (length + line.size() + 2 > kRoom) return;
    line.copy(lines.data() + length, line.size());
    lines[length + line.size()] = '\n';
}

bool IsUp(const Ref<Object>& popup) { return popup && popup->IsShown(); }

// The windows on the screen decide. Hung also means that the evening still goes on, and both loops
// rely on that. The kind of error matters only once a losing window is up or the night is over.
Outcome::End HowItEnded(const GameManage& level) {
    if (IsUp(level.verdict._gameWin)) return Outcome::Won;
    const bool isNightOver = FinishEndless::instance && FinishEndless::instance->IsActive();
    const std::array popups{level.verdict._CusBuy, level.verdict._CusBuyTime, level.verdict._gameLose,
                            level.verdict.popupBuyError};
    if (!isNightOver && std::ranges::none_of(popups, IsUp)) return Outcome::Hung;
    switch (GameSetting.typeError) {
        case LevelRun::NoBurn: return Outcome::Burnt;
        case LevelRun::NoTrash: return Outcome::Binned;
        case LevelRun::NoCusLeave: return Outcome::SomebodyLeft;
        case LevelRun::NoEnoughGoal: break;
    }
    return Outcome::TooLittle;
}

void Count(Outcome& outcome) {
    outcome.countsCoins = GameSetting.LevelCoin();
    outcome.isHard = GameSetting.hardLevel == 1;
    outcome.reached = outcome.countsCoins ? GameSetting.Current_Coins : GameSetting.Current_Cus;
    outcome.goal = GameSetting.STAR1;
    outcome.stage = GameSetting.LevelEndless;
    const int shop = GameSetting.ChosenRestaurant().shop;
    // Relies on the types for the shops following each other in the enum: shop 1 takes Type29,
    // shop 3 the second one after it.
    outcome.specialities =
        DailyTaskControl::GetScoreDaily(static_cast<DailyType>(static_cast<int>(DailyType::Type29) + shop - 1));
    outcome.tips = GameSetting.numTip;
    outcome.combos = GameSetting.numCombo;
    outcome.dishes = GameSetting.Current_Coins - outcome.tips - outcome.combos;
    outcome.served = GameSetting.Current_Cus;
    outcome.lost = GameSetting.cus_out_hungry;
    outcome.burnt = GameSetting.item_fire;
    outcome.binned = GameSetting.item_trash;
}

void PlayWell(const Plan& plan, Outcome& outcome, const std::function<void(float)>& witness) {
    const GameManage& level = *GameManage::instance;
    Hand hand(false);
    Cook cook(*plan.skill, FormOf(plan), hand);
    bool isAtHand = plan.booster.has_value();
    outcome.end = Outcome::Hung;
    // An evening that reaches its time limit keeps Hung as its end.
    while (outcome.end == Outcome::Hung && outcome.seconds < (plan.isNight ? kLongestNight : kLongest)) {
        cook.Work(kStep);
        if (InPlayBoost* help = isAtHand ? TimeFor(*plan.booster) : nullptr) {
            help->ClickUsed();
            isAtHand = false;
        }
        Pass(witness);
        outcome.seconds += kStep;
        // Both figures move along until the goal is reached and then stand still. If it never is,
        // they cover the whole evening.
        if (!GameSetting.IsPassLevel()) {
            outcome.open = outcome.seconds;
            outcome.before = GameSetting.Current_Cus + GameSetting.cus_out_hungry;
        }
        outcome.end = HowItEnded(level);
    }
    Count(outcome);
    outcome.taps = cook.taps;
    outcome.covered = cook.covered;
    outcome.idle = cook.idle;
    outcome.alone = cook.alone;
}

void LookUpRecipes(Hand& hand) {
    const auto* board = LevelState::IsInPlay() ? Stage::FindComponent<MenuBoard>() : nullptr;
    if (board) hand.Tap(MiddleOf(*TouchablePartOf(board->object)));
}

// Knows the way out of a pause, and taps on until the kitchen is left. Whatever is bought by mistake can be paid.
void PlayHastily(const Plan& plan, Outcome& outcome) {
    Purse::Set(&ModelReward::whisk, 500);
    Hand hand(true);
    Newcomer player(*plan.skill, hand);
    player.level = plan.level;
    // The complaints get the same fault only once, as PlayEvening's receiver drops repeats, while
    // the moments take every sighting that there is room for.
    Watch watch(hand, [&outcome](const std::string& what, const std::string& moment) {
        Log::Warn("{}", what);
        AddLine(outcome.moments, fmt::format("  {}: {}", what, moment));
    });
    outcome.end = Outcome::Hung;
    while (GameManage::instance && outcome.seconds < kLongest) {
        if (Chance::OneIn(kBetweenRecipes)) LookUpRecipes(hand);
        if (hand.PassTime(kStep)) player.Play(kStep);
        watch.AfterTaps();
        Step();
        watch.AfterFrame();
        outcome.seconds += kStep;
        // The figures are taken after every step up to the one that brings the verdict, because
        // the level may be gone after the next. From then on the player only taps to get out, and
        // the end stays as noted.
        if (outcome.end != Outcome::Hung || !GameManage::instance) continue;
        outcome.end = HowItEnded(*GameManage::instance);
        Count(outcome);
    }
    // Whoever is still in the kitchen when time is up has hung, even after a win. Leaving before
    // any verdict counts the same.
    if (GameManage::instance) outcome.end = Outcome::Hung;
}
}  // namespace

Outcome PlayEvening(const Plan& plan, const std::function<void(float)>& witness) {
    const auto start = std::chrono::steady_clock::now();
    ForgetLastEvening();
    Outcome outcome;
    // The receiver writes into a local outcome, so it has to be taken off on every way out. A text
    // that is part of an earlier line counts as a repeat.
    Log::SendTo([&outcome](Log::Level level, std::string_view text) {
        if (level != Log::Level::Info &&
            std::string_view(outcome.complaints.data()).find(text) == std::string_view::npos)
            AddLine(outcome.complaints, text);
    });
    Chance::Seed(plan.seed);
    BecomePlayer(plan);
    if (!OpenKitchen(plan, witness)) {
        Log::SendTo({});
        // Nothing has set an end yet, so it is still Crashed.
        return outcome;
    }

    if (KitchenTeacher* lesson = Kitchen::instance->Lesson()) lesson->Skip();
    if (plan.isHasty) PlayHastily(plan, outcome);
    else PlayWell(plan, outcome, witness);
    const std::chrono::duration<float, std::milli> passed = std::chrono::steady_clock::now() - start;
    outcome.millis = passed.count();
    Log::SendTo({});
    return outcome;
}
