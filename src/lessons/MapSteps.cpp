/*
 * Builds the constant table of the map's lesson steps and hands it out through MapStep::All. A row
 * gives a step's number and, where needed, plain functions: lit finds what stays in the light,
 * onward does what a tap leads to, and also adjusts the LessonPanel, for example its text or what
 * makes way. The rows hold functions and not objects, so the screens are looked up at the call,
 * and the screen that a row speaks of must exist by then. One step leads to another through next,
 * or through OpenLevel, which sets the step itself.
 */
#include "ads/QuenorAnalyticsManager.h"
#include "boosters/CupcakeManage.h"
#include "boosters/PreLevelBoost.h"
#include "core/state/GameSetting.h"
#include "core/streets/PlayersWay.h"
#include "core/wallet/LevelStars.h"
#include "endless/PopupGoalEndless.h"
#include "events/happiness/UIDailyHappiness.h"
#include "events/wheel/WheelScene.h"
#include "lessons/MapStep.h"
#include "lessons/TutorialMap.h"
#include "map/DragSelectLevel.h"
#include "map/GridMapControl.h"
#include "map/LevelScreen.h"
#include "map/LoadData.h"
#include "map/Mapcontenner.h"
#include "map/ScrollNavication.h"
#include "map/UnlockRestaurant.h"
#include "ui/bar/TopBarMap.h"
#include "ui/localisation/LocalizationText.h"

namespace {
using Thing = Ref<Object>;
using Things = LessonStep::Things;

// What stays in the light; the hand points at the first.
template <Thing (*... things)()>
Things The() {
    // Braces call the functions from left to right, so the order of the template arguments is the
    // order of the list: The<Play, Limits> puts the play button first, where the hand points.
    return {things()...};
}

Thing Hearts() { return TopBarMap::instance->rowOfHearts->Parent(); }
// Stands for a thing that can't be found; Scrolled lets it through without touching the street.
Thing Nothing() { return {}; }

// Things on the level's screen.
Thing Goal() { return LevelScreen::instance->iconIsFinish->object.Parent(); }
Thing Limits() { return LevelScreen::instance->rowOfLimits->Parent(); }
Thing Title() { return LevelScreen::instance->imgTitle->object; }
Thing Stars() { return LevelScreen::instance->imgStar->object.Parent(); }
Thing Upgrades() { return LevelScreen::instance->btnUpgrade; }
Thing Decorate() { return LevelScreen::instance->btnDecorate; }
Thing Play() { return (*LevelScreen::instance->panelObject)["btnPlay"]; }

// Every booster gets its own function without arguments, which can then be an argument of The.
template <Booster booster>
Thing Tile() {
    return PreLevelBoost::instance[booster]->object;
}
// They have to be constant expressions, since The takes them as template arguments.
constexpr auto DoubleCoins = Tile<Booster::DoubleCoins>, WonderPan = Tile<Booster::NoBurning>,
               FastCooking = Tile<Booster::FastCooking>;

// Needs at least one task in the list, whose parent is the thing to light. TeamRoom depends on it
// as well.
Thing Tasks() { return UIDailyHappiness::Instance->listItemHappiness.front()->object.Parent(); }
Thing TeamRoom() { return Tasks()->Parent()->Child("Room"); }

Things Wheel() {
    SpinWheel& wheel = *WheelScene::instance->spinWheel;
    Object& all = *wheel.object.Parent();
    // The spin button comes first because of the hand; the parts of the wheel are only lit.
    return {WheelScene::instance->spinButton, all["Rim"], all["Lights"], wheel.object, all["Hub"], wheel.Fork};
}

// Things in the street.
Thing Scrolled(const Thing& place) {
    // Asking for a thing in the street also brings it into sight. The test keeps an empty place
    // from being dereferenced.
    if (place) LoadData::instance->ScrollTo(*place, MapWindow::kScroll);
    return place;
}
Thing LevelButton(int level) {
    // Null if the street has no button for this level; then nothing is lit and nothing scrolls.
    const DragSelectLevel* button = GridMapControl::instance->ButtonOf(level);
    return button ? Scrolled(button->object) : Nothing();
}
Thing InStreet(Thing GridMapControl::*part) {
    // On a map without this street control the result is empty, which Scrolled and House both
    // allow for.
    return GridMapControl::instance ? (*GridMapControl::instance).*part : Nothing();
}
Thing NextLevel() { return LevelButton(PlayersWay::Next()); }
Thing LevelOne() { return LevelButton(1); }
Thing Sign() { return Scrolled(InStreet(&GridMapControl::iconUnlockRes)); }
Thing Truck() { return CupcakeManage::intance ? Scrolled(CupcakeManage::intance->object) : Nothing(); }
Thing NightGate() { return Scrolled(InStreet(&GridMapControl::btnEnless)); }
Thing House() {
    // Only the gate is a member of the street; the house is found by name under the same parent.
    // That is why a missing gate also means no house.
    const Thing gate = InStreet(&GridMapControl::btnEnless);
    return gate ? Scrolled(gate->Parent()->Child("House")) : Nothing();
}
// The button leads the list for the hand, and the prizes are lit with it.
Things NightPlay() { return {PopupGoalEndless::instance->btnPlay, PopupGoalEndless::instance->Prizes}; }
Things NewRestaurant() {
    Object& panel = *UnlockRestaurant::intance->panelObject;
    // The ribbon's button comes first, as the hand points there.
    return {panel["btnUnlock"], panel["House"], panel["Title"]};
}

// Things below the street.
Thing Onward() { return Mapcontenner::intane->btnAfter; }
Thing Picker() { return Mapcontenner::intane->object["btnNavi"]; }
Thing AllRestaurants() { return ScrollNavication::intance->viewGridNavi; }

// A level of the first restaurant that lacks only its third star.
int NumberWithAStarLeft() {
    const Restaurant& first = Restaurants.front();
    // Looks for exactly two stars, from the first level to the last one inclusive, and takes the
    // earliest. If the levels start at 1 and have 3, 3 and 2 stars, the answer is 3.
    for (int level = first.firstLevel; level <= first.lastLevel; ++level)
        if (LevelStars::Of(level) == 2) return level;
    // Without such a level the first one is used, whatever its stars, so that callers always get a
    // level of this restaurant.
    return first.firstLevel;
}

// Finds the level anew at each call, as do the action and the words of MissingStar. They agree as
// long as no stars change in between.
Thing LevelWithAStarLeft() { return LevelButton(NumberWithAStarLeft()); }

// Puts the number into the step's own text; panel.words is the key under which that text is found.
void SayNumber(LessonPanel& panel, int number) { panel.said = LocalizationText::Format(panel.words, number); }
// The step's own text comes first, then the second one on a new line. Both are looked up by key,
// so more is a key and not a sentence.
void SayMore(LessonPanel& panel, const char* more) {
    panel.said = LocalizationText::GetText(panel.words) + "\n" + LocalizationText::GetText(more);
}
// Replaces the whole list of things that make way; anything put there earlier is dropped.
void HideTitle(LessonPanel& panel) { panel.inTheWay = {Title(), Stars()}; }

// The lesson goes on with the level's screen, unless the player has no heart for it.
void OpenLevel(int level, int step) {
    // Without a button nothing is tapped, and the test below decides by the screen alone.
    if (DragSelectLevel* button = GridMapControl::instance->ButtonOf(level)) button->AutoClickLevel();
    // Asked right after the tap, so the screen has to be shown by the time AutoClickLevel returns.
    // Either the given step begins or the lesson is left, which is why the rows that call this
    // have no next.
    if (LevelScreen::instance && LevelScreen::instance->object.IsShown()) TutorialMap::instance->SetStep(step);
    else TutorialMap::instance->Leave();
}

// Wraps the booster into a function without arguments, as onward has no way to pass one.
template <Booster booster>
void Take() {
    TutorialMap::ClickUsedBoost(booster);
}
// For the last booster's lesson: the end of the tutorial is reported first, then the evening
// starts.
void PlayWithAll() {
    QuenorAnalyticsManager::tutorial_complete();
    TutorialMap::ClickPlay();
}

// The last step of a booster's lesson: the evening begins with it. While "Upgrade" has a mark, it can be tapped, too;
// afterwards the lesson goes on here.
constexpr LessonStep PlayWith(Booster booster, LessonStep last) {
    // lit, learnt and also are overwritten, whatever the row says.
    last.lit = The<Play>;
    last.learnt = booster;
    // Only a default, so a row may bring its own action: PlayFastCooking keeps PlayWithAll, the
    // other two get ClickPlay.
    if (!last.onward) last.onward = TutorialMap::ClickPlay;
    last.also = [](LessonPanel& panel) {
        // Asked when the panel is set up and not when the table is built, because the mark can
        // come and go. Without a mark the panel gets no byway.
        if (LevelScreen::instance->HasUpgradeMark()) panel.byway = {Upgrades(), TutorialMap::LookAtUpgrades};
    };
    return last;
}

// Sorted by lesson, not by number: HappyTeam is step 36 but the fifth row, so a step must be found
// by its number and never by its index. The fields of a row follow the order of their declaration
// in LessonStep, as designated initialisers demand. The missing star shows both ways onward: step
// 28 calls OpenLevel, which sets 29 once the screen is shown, and 29 goes to 30 through next.
// Steps 21 and 26 are joined by OpenLevel in the same way.
constexpr LessonStep kSteps[] = {
    {.number = MapStep::LostHeart, .lit = The<Hearts>, .hasHand = false, .learnt = Feature::LostHeart},
    {.number = MapStep::NextLevel,
     .lit = The<NextLevel>,
     .learnt = Feature::NextLevel,
     .onward = TutorialMap::ClickNextLevel},
    {.number = MapStep::ToUpgrades,
     .lit = The<Upgrades>,
     .learnt = Feature::ToUpgrades,
     .onward = TutorialMap::ScreenUpgrade},
    {.number = MapStep::ToDecoration, .lit = The<Decorate>, .onward = TutorialMap::LoadDecorateScene1},
    {.number = MapStep::HappyTeam,
     .lit = The<Tasks, TeamRoom>,
     .hasHand = false,
     .learnt = Feature::HappyTeam,
     .where = LessonStep::AbovePanel},
    {.number = MapStep::Wheel,
     .lit = Wheel,
     .onward = TutorialMap::onClickSpinButton,
     .event = 4,
     .where = LessonStep::InColumn,
     .also = [](LessonPanel& panel) { panel.inTheWay = {WheelScene::instance->closeButton}; }},
    {.number = MapStep::Truck, .lit = The<Truck>, .onward = TutorialMap::CollectFirstLollipops},
    {.number = MapStep::Lollipops, .lit = The<Truck>, .hasHand = false, .learnt = Booster::Lollipop, .event = 13},

    // A present, and the request for a rating.
    {.number = MapStep::RatingGift,
     .hasHand = false,
     .learnt = Feature::RatingGift,
     .onward = TutorialMap::ShowGiftBoxRate},
    {.number = MapStep::Rate,
     .hasHand = false,
     .event = 17,
     .also = [](LessonPanel& panel) { panel.answers = TutorialMap::instance->object["Bubble/Answers"]; }},

    // What a level's screen tells.
    {.number = MapStep::CoinGoal,
     .lit = The<Goal>,
     .hasHand = false,
     .learnt = Feature::CoinGoal,
     .also = [](LessonPanel& panel) { SayNumber(panel, GameSetting.STAR1); }},
    {.number = MapStep::GuestGoal, .lit = The<Goal>, .hasHand = false, .learnt = Feature::GuestGoal, .event = 7},
    {.number = MapStep::Clock, .lit = The<Limits>, .hasHand = false, .learnt = Feature::Clock, .event = 12},
    {.number = MapStep::GuestsAndClock, .lit = The<Limits, Goal>, .hasHand = false, .learnt = Feature::GuestsAndClock},
    {.number = MapStep::HotLevel, .lit = The<Title>, .hasHand = false, .learnt = Feature::HotLevel, .event = 18},
    {.number = MapStep::LastEvening, .lit = The<Title>, .hasHand = false, .learnt = Feature::LastEvening},

    // A booster is switched on, explained, and taken along.
    {.number = MapStep::TakeDoubleCoins,
     .lit = The<DoubleCoins>,
     .onward = Take<Booster::DoubleCoins>,
     .next = MapStep::DoubleCoinsTaken,
     .event = 9},
    {.number = MapStep::DoubleCoinsTaken, .lit = The<DoubleCoins>, .hasHand = false, .next = MapStep::PlayDoubleCoins},
    PlayWith(Booster::DoubleCoins, {.number = MapStep::PlayDoubleCoins, .event = 10}),
    {.number = MapStep::TakeWonderPan,
     .lit = The<WonderPan, Limits>,
     .onward = Take<Booster::NoBurning>,
     .next = MapStep::WonderPanTaken},
    {.number = MapStep::WonderPanTaken, .lit = The<WonderPan>, .hasHand = false, .next = MapStep::PlayWonderPan},
    PlayWith(Booster::NoBurning, {.number = MapStep::PlayWonderPan, .event = 16}),
    {.number = MapStep::TakeFastCooking,
     .lit = The<FastCooking>,
     .onward = Take<Booster::FastCooking>,
     .next = MapStep::FastCookingTaken},
    {.number = MapStep::FastCookingTaken,
     .lit = The<FastCooking, DoubleCoins, WonderPan>,
     .hasHand = false,
     .next = MapStep::PlayFastCooking},
    PlayWith(Booster::FastCooking, {.number = MapStep::PlayFastCooking, .onward = PlayWithAll, .event = 23}),

    // The second star, the last one that is missing, and what they are good for.
    {.number = MapStep::MoreStars, .hasHand = false, .next = MapStep::StarsForTheGate},
    {.number = MapStep::StarsForTheGate, .lit = The<Sign>, .hasHand = false, .next = MapStep::BackToLevelOne},
    {.number = MapStep::BackToLevelOne, .lit = The<LevelOne>, .onward = [] { OpenLevel(1, MapStep::SecondStar); }},
    {.number = MapStep::SecondStar, .lit = The<Stars>, .hasHand = false, .next = MapStep::PlayForSecondStar},
    {.number = MapStep::PlayForSecondStar,
     .lit = The<Play, Limits>,
     .learnt = Feature::MoreStars,
     .onward = TutorialMap::ClickPlay,
     .event = 20,
     .where = LessonStep::AbovePanel,
     .also = HideTitle},
    {.number = MapStep::MissingStar,
     .lit = The<LevelWithAStarLeft>,
     .onward = [] { OpenLevel(NumberWithAStarLeft(), MapStep::MissingStarShown); },
     .also = [](LessonPanel& panel) { SayNumber(panel, NumberWithAStarLeft()); }},
    {.number = MapStep::MissingStarShown, .lit = The<Stars>, .hasHand = false, .next = MapStep::PlayForMissingStar},
    {.number = MapStep::PlayForMissingStar,
     .lit = The<Play, Limits>,
     .learnt = Feature::MissingStar,
     .onward = TutorialMap::ClickPlay,
     .where = LessonStep::AbovePanel,
     .also = HideTitle},
    {.number = MapStep::ToNextRestaurant, .lit = The<Sign>, .onward = TutorialMap::ClickStep22, .event = 21},
    {.number = MapStep::OpenRestaurant,
     .lit = NewRestaurant,
     .learnt = Feature::NextRestaurant,
     .onward = TutorialMap::ClickStep23},

    // The night shift.
    {.number = MapStep::NightHouse, .lit = The<House>, .hasHand = false, .next = MapStep::NightGate},
    {.number = MapStep::NightGate,
     .lit = The<NightGate>,
     .onward = TutorialMap::ClickOpenEndless,
     .also = [](LessonPanel& panel) { SayMore(panel, "Tutorial93"); }},
    {.number = MapStep::NightPlay,
     .lit = NightPlay,
     .learnt = Feature::NightShift,
     .onward = TutorialMap::ClickPlayEndless,
     .where = LessonStep::AbovePanel,
     .also = [](LessonPanel& panel) { SayMore(panel, "Tutorial95"); }},

    // From street to street.
    {.number = MapStep::NextStreet, .lit = The<Onward>, .hasHand = false, .next = MapStep::ToAllRestaurants},
    {.number = MapStep::ToAllRestaurants,
     .lit = The<Picker>,
     .onward = TutorialMap::ClickStep44,
     .next = MapStep::AllRestaurants},
    {.number = MapStep::AllRestaurants,
     .lit = The<AllRestaurants>,
     .hasHand = false,
     .learnt = Feature::NextStreet,
     .onward = TutorialMap::ClickStep44,
     .where = LessonStep::AbovePanel},

    // These come on the map if there was no moment for them before.
    {.number = MapStep::Consolation, .hasHand = false, .learnt = Feature::Consolation},
    {.number = MapStep::RateLater, .hasHand = false, .onward = TutorialMap::ShowPopupRate},
};
}  // namespace

// A view of the constant table, which lives as long as the program, so callers may keep the span.
// The rows come in the table's order, not by number.
std::span<const LessonStep> MapStep::All() { return kSteps; }
