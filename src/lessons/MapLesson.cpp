/*
 * Holds the lessons that the cook teaches on the map and on a level's screen, as one table built
 * at compile time. A lesson says where and when it begins, and its steps name functions that find
 * what is lit and do what a tap asks for. These read the screens' instances only when they are
 * called, so the table itself needs no screen. A second table, kSteps, is derived from the first:
 * there each step lies at its own number and knows its successor. With() leads from a step back to
 * its lesson.
 */
#include "lessons/MapLesson.h"

#include <algorithm>
#include <array>

#include "ads/QuenorAnalyticsManager.h"
#include "boosters/CupcakeManage.h"
#include "boosters/PreLevelBoost.h"
#include "core/state/GameSetting.h"
#include "core/streets/PlayersWay.h"
#include "core/streets/Streets.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "endless/PopupGoalEndless.h"
#include "events/gifts/Rating.h"
#include "events/happiness/UIDailyHappiness.h"
#include "events/wheel/WheelScene.h"
#include "lessons/MapStep.h"
#include "lessons/TutorialMap.h"
#include "level/AfterEvening.h"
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
    // The finders are template arguments, so The<Play, Limits> is a plain function that fits
    // LessonStep::lit. They run from left to right on each call, which keeps the hand on the first
    // one.
    return {things()...};
}

Thing Hearts() { return TopBarMap::instance->rowOfHearts->Parent(); }
Thing Nothing() { return {}; }

// Things on the level's screen.
LevelScreen& Level() { return *LevelScreen::instance; }
Thing Goal() { return Level().iconIsFinish->object.Parent(); }
Thing Limits() { return Level().rowOfLimits->Parent(); }
Thing Title() { return Level().imgTitle->object; }
Thing Stars() { return Level().imgStar->object.Parent(); }
Thing Upgrades() { return Level().btnUpgrade; }
Thing Decorate() { return Level().btnDecorate; }
Thing Play() { return (*Level().panelObject)["btnPlay"]; }

template <Booster booster>
Thing Tile() {
    // The booster is a template argument because the finders in The<> take no parameters.
    return Level().TileOf(booster).object;
}
constexpr auto DoubleCoins = Tile<Booster::DoubleCoins>, WonderPan = Tile<Booster::NoBurning>,
               FastCooking = Tile<Booster::FastCooking>;

Thing Tasks() { return UIDailyHappiness::Instance->listItemHappiness.front()->object.Parent(); }
Thing TeamRoom() { return Tasks()->Parent()->Child("Room"); }

Things Wheel() {
    SpinWheel& wheel = *WheelScene::instance->spinWheel;
    Object& all = *wheel.object.Parent();
    // The button comes first, for the hand; the parts of the wheel behind it are only lit.
    return {WheelScene::instance->spinButton, all["Rim"], all["Lights"], wheel.object, all["Hub"], wheel.Fork};
}

// Things in the street.
Thing Scrolled(const Thing& place) {
    // Finding a thing in the street also moves the street to it, so asking what a step lights has
    // a visible effect. A null place stays null and scrolls nothing.
    if (place) LoadData::instance->ScrollTo(*place, MapWindow::kScroll);
    return place;
}
Thing LevelButton(int level) {
    const DragSelectLevel* button = GridMapControl::instance->ButtonOf(level);
    // A level without a button gives null, so the step lights nothing instead of failing.
    return button ? Scrolled(button->object) : Nothing();
}
// Takes the member to read as a parameter, so that one check covers the sign and the night gate
// alike where there is no GridMapControl.
Thing InStreet(Thing GridMapControl::*part) {
    return GridMapControl::instance ? (*GridMapControl::instance).*part : Nothing();
}
Thing NextLevel() { return LevelButton(PlayersWay::Next()); }
Thing LevelOne() { return LevelButton(1); }
Thing Sign() { return Scrolled(InStreet(&GridMapControl::iconUnlockRes)); }
Thing Truck() { return CupcakeManage::intance ? Scrolled(CupcakeManage::intance->object) : Nothing(); }
Thing NightGate() { return Scrolled(InStreet(&GridMapControl::btnEnless)); }
Thing House() {
    const Thing gate = InStreet(&GridMapControl::btnEnless);
    // The house is found by way of the gate, as both hang under the same parent. Without a gate
    // there is no house to light.
    return gate ? Scrolled(gate->Parent()->Child("House")) : Nothing();
}
Things NightPlay() { return {PopupGoalEndless::instance->btnPlay, PopupGoalEndless::instance->Prizes}; }
Things NewRestaurant() {
    Object& panel = *UnlockRestaurant::intance->panelObject;
    return {panel["btnUnlock"], panel["House"], panel["Title"]};
}

// Things below the street.
Thing Onward() { return Mapcontenner::intane->btnAfter; }
Thing Picker() { return Mapcontenner::intane->object["btnNavi"]; }
Thing AllRestaurants() { return ScrollNavication::intance->viewGridNavi; }

// A level of the first restaurant that lacks only its third star.
int NumberWithAStarLeft() {
    // Looks for exactly two stars: with 3, 1, 2 and 2 stars in the first four levels, the third
    // one is chosen. The step that uses this asks anew for its light, its words and its tap, and
    // gets the same level as long as the stars don't change.
    const Restaurant& first = Restaurants.front();
    for (int level = first.firstLevel; level <= first.lastLevel; ++level)
        if (LevelStars::Of(level) == 2) return level;
    // No level has exactly two stars: the first one is named, so that callers always get a level
    // of this restaurant.
    return first.firstLevel;
}

Thing LevelWithAStarLeft() { return LevelButton(NumberWithAStarLeft()); }

// The key in panel.words stays as it is; said holds the finished text with the number put in.
void SayNumber(LessonPanel& panel, int number) { panel.said = LocalizationText::Format(panel.words, number); }
void SayMore(LessonPanel& panel, const char* more) {
    // Both keys are looked up before they are joined, since said is text and no longer a key.
    panel.said = LocalizationText::GetText(panel.words) + "\n" + LocalizationText::GetText(more);
}
void HideTitle(LessonPanel& panel) { panel.inTheWay = {Title(), Stars()}; }

// The lesson goes on with the level's screen, unless the player has no heart for it.
void OpenLevel(int level) {
    // The click has to come before the check below, which tells by the screen whether the level
    // was opened.
    if (DragSelectLevel* button = GridMapControl::instance->ButtonOf(level)) button->AutoClickLevel();
    // The steps that follow light things on the level's screen. If it isn't shown, the lesson ends
    // here instead of going on without them.
    if (!LevelScreen::instance || !LevelScreen::instance->object.IsShown()) TutorialMap::instance->Leave();
}

template <Booster booster>
void Take() {
    // A step's onward takes no arguments, so the booster is fixed by the template.
    TutorialMap::ClickUsedBoost(booster);
}
void PlayWithAll() {
    // Only the last step of the "lightning-stove" lesson comes here. The statistics are told
    // before ClickPlay starts the evening.
    QuenorAnalyticsManager::tutorial_complete();
    TutorialMap::ClickPlay();
}

// The last step of a booster's lesson: the evening begins with it. While "Upgrade" has a mark, it can be tapped, too;
// afterwards the lesson goes on here.
constexpr LessonStep PlayWithIt(LessonStep last) {
    // What is lit is set here for each booster's last step, whatever the row says.
    last.lit = The<Play>;
    // A row may bring its own ending: PlayFastCooking keeps PlayWithAll, while PlayDoubleCoins and
    // PlayWonderPan get ClickPlay.
    if (!last.onward) last.onward = TutorialMap::ClickPlay;
    // This replaces a hook that the row may have. The mark is looked up each time a panel is made,
    // so the second way is gone once the mark is.
    last.also = [](LessonPanel& panel) {
        if (Level().HasUpgradeMark()) panel.byway = {Upgrades(), TutorialMap::LookAtUpgrades};
    };
    return last;
}

// One star in the last level of the first restaurant is enough. The lessons about the second and
// the third star both wait for it.
bool IsTrained() { return LevelStars::Of(Restaurants.front().lastLevel) >= 1; }
// Serves two lessons: "streets" is due from the second restaurant on until the last one is open,
// and "comfort" consoles for a lost evening only from then on.
bool HasSecondRestaurant() { return Street::IsOpen(Restaurants[1]); }
bool ComesForLevel() { return LoadData::instance->comesFor.fromUgrade; }
// The player is asked for a rating only while looking around on the map: not right after an evening, nor on the way
// into one.
bool MayAskForRating() {
    const bool isStrolling = !AfterEvening::last->IsNews() && !ComesForLevel();
    // The rating gift must have been learnt first, so the request never comes before the lesson
    // that brings the present.
    return isStrolling && GameConstan::Knows(Feature::RatingGift) && Rating::MayAsk();
}

using enum MapLesson::Moment::Place;
// No condition is given here: these lessons name only the place, the level's screen.
constexpr MapLesson::Moment kOnLevelScreen{ItsLevel, nullptr};
constexpr bool (*kOnCall)() = nullptr;  // these lessons begin when other code calls SetStep

// In the order in which they come, if several are due.
// clang-format off
constexpr MapLesson kLessons[] = {
    {.name = "next-level", .of = Feature::NextLevel, .begins = {FirstStreet, kOnCall},
     .steps = {{.number = MapStep::NextLevel, .lit = The<NextLevel>, .onward = TutorialMap::ClickNextLevel}}},
    {.name = "heart", .of = Feature::LostHeart, .begins = {AnyStreet, kOnCall},
     .steps = {{.number = MapStep::LostHeart, .lit = The<Hearts>, .hasHand = false}}},
    {.name = "truck", .of = Booster::Lollipop, .begins = {AnyStreet, kOnCall},
     .steps = {{.number = MapStep::Truck, .lit = The<Truck>, .onward = TutorialMap::CollectFirstLollipops},
               {.number = MapStep::Lollipops, .lit = The<Truck>, .hasHand = false, .event = 13}}},
    {.name = "wheel", .of = Feature::Wheel, .begins = {AnyStreet, kOnCall},
     .steps = {{.number = MapStep::Wheel, .lit = Wheel, .onward = TutorialMap::onClickSpinButton, .event = 4,
                .where = LessonStep::InColumn,
                .also = [](LessonPanel& panel) { panel.inTheWay = {WheelScene::instance->closeButton}; }}}},
    {.name = "team", .of = Feature::HappyTeam, .begins = {AnyStreet, kOnCall},
     .steps = {{.number = MapStep::HappyTeam, .lit = The<Tasks, TeamRoom>, .hasHand = false,
                .where = LessonStep::AbovePanel}}},
    {.name = "night", .of = Feature::NightShift, .begins = {FirstStreet, kOnCall},
     .steps = {{.number = MapStep::NightHouse, .lit = The<House>, .hasHand = false},
               {.number = MapStep::NightGate, .lit = The<NightGate>, .onward = TutorialMap::ClickOpenEndless,
                .also = [](LessonPanel& panel) { SayMore(panel, "Tutorial93"); }},
               {.number = MapStep::NightPlay, .lit = NightPlay, .onward = TutorialMap::ClickPlayEndless,
                .where = LessonStep::AbovePanel,
                .also = [](LessonPanel& panel) { SayMore(panel, "Tutorial95"); }}}},

    // A present, and then the request for a rating.
    {.name = "thanks", .of = Feature::RatingGift,
     .begins = {AnyStreet, [] { return GameConstan::Has(Feature::RatingGift); }},
     .steps = {{.number = MapStep::RatingGift, .onward = TutorialMap::ShowGiftBoxRate}}},
    {.name = "rating", .of = Feature::RatingGift, .begins = {AnyStreet, kOnCall},
     .steps = {{.number = MapStep::Rate, .event = 17,
                .also = [](LessonPanel& panel) { panel.answers = TutorialMap::instance->object["Bubble/Answers"]; }}}},

    // The second star, the last one that is missing, and what they are good for.
    {.name = "second-star", .of = Feature::MoreStars, .begins = {FirstStreet, IsTrained},
     .steps = {{.number = MapStep::MoreStars},
               {.number = MapStep::StarsForTheGate, .lit = The<Sign>, .hasHand = false},
               {.number = MapStep::BackToLevelOne, .lit = The<LevelOne>, .onward = [] { OpenLevel(1); }},
               {.number = MapStep::SecondStar, .lit = The<Stars>, .hasHand = false},
               {.number = MapStep::PlayForSecondStar, .lit = The<Play, Limits>, .onward = TutorialMap::ClickPlay,
                .event = 20, .where = LessonStep::AbovePanel, .also = HideTitle}}},
    {.name = "third-star", .of = Feature::MissingStar,
     .begins = {FirstStreet, [] { return IsTrained() && PlayersWay::NextGate().stars == 1; }},
     .steps = {{.number = MapStep::MissingStar, .lit = The<LevelWithAStarLeft>,
                .onward = [] { OpenLevel(NumberWithAStarLeft()); },
                .also = [](LessonPanel& panel) { SayNumber(panel, NumberWithAStarLeft()); }},
               {.number = MapStep::MissingStarShown, .lit = The<Stars>, .hasHand = false},
               {.number = MapStep::PlayForMissingStar, .lit = The<Play, Limits>, .onward = TutorialMap::ClickPlay,
                .where = LessonStep::AbovePanel, .also = HideTitle}}},
    {.name = "gate", .of = Feature::NextRestaurant,
     .begins = {FirstStreet, [] { return PlayersWay::MayOpen(Restaurants[1]); }},
     .steps = {{.number = MapStep::ToNextRestaurant, .lit = The<Sign>, .onward = TutorialMap::ClickStep22, .event = 21},
               {.number = MapStep::OpenRestaurant, .lit = NewRestaurant, .onward = TutorialMap::ClickStep23}}},
    {.name = "streets", .of = Feature::NextStreet,
     .begins = {AnyStreet,
                [] { return !ComesForLevel() && HasSecondRestaurant() && !Street::IsOpen(Restaurants.back()); }},
     .steps = {{.number = MapStep::NextStreet, .lit = The<Onward>, .hasHand = false},
               {.number = MapStep::ToAllRestaurants, .lit = The<Picker>, .onward = TutorialMap::ClickStep44},
               {.number = MapStep::AllRestaurants, .lit = The<AllRestaurants>, .hasHand = false,
                .onward = TutorialMap::ClickStep44, .where = LessonStep::AbovePanel}}},

    // A player who loses earlier gets a present in the shop of upgrades instead.
    {.name = "comfort", .of = Feature::Consolation,
     .begins = {AnyStreet, [] { return AfterEvening::last->lost && HasSecondRestaurant(); }},
     .steps = {{.number = MapStep::Consolation}}},
    {.name = "rating-later", .of = Feature::RateLater, .begins = {AnyStreet, MayAskForRating},
     .steps = {{.number = MapStep::RateLater, .onward = TutorialMap::ShowPopupRate}}},

    // What a level's screen tells.
    {.name = "goal-coins", .of = Feature::CoinGoal, .begins = kOnLevelScreen,
     .steps = {{.number = MapStep::CoinGoal, .lit = The<Goal>, .hasHand = false,
                .also = [](LessonPanel& panel) { SayNumber(panel, GameSetting.STAR1); }}}},
    {.name = "goal-guests", .of = Feature::GuestGoal, .begins = kOnLevelScreen,
     .steps = {{.number = MapStep::GuestGoal, .lit = The<Goal>, .hasHand = false, .event = 7}}},
    {.name = "to-upgrades", .of = Feature::Upgrades, .begins = kOnLevelScreen,
     .steps = {{.number = MapStep::ToUpgrades, .lit = The<Upgrades>, .onward = TutorialMap::ScreenUpgrade}},
     .isLearntThere = true},
    {.name = "to-decoration", .of = Feature::Decoration, .begins = kOnLevelScreen,
     .steps = {{.number = MapStep::ToDecoration, .lit = The<Decorate>, .onward = TutorialMap::LoadDecorateScene1}},
     .isLearntThere = true},
    {.name = "clock", .of = Feature::Clock, .begins = kOnLevelScreen,
     .steps = {{.number = MapStep::Clock, .lit = The<Limits>, .hasHand = false, .event = 12}}},
    {.name = "guests-and-clock", .of = Feature::GuestsAndClock, .begins = kOnLevelScreen,
     .steps = {{.number = MapStep::GuestsAndClock, .lit = The<Limits, Goal>, .hasHand = false}}},
    {.name = "hot-level", .of = Feature::HotLevel, .begins = kOnLevelScreen,
     .steps = {{.number = MapStep::HotLevel, .lit = The<Title>, .hasHand = false, .event = 18}}},
    {.name = "last-evening", .of = Feature::LastEvening, .begins = kOnLevelScreen,
     .steps = {{.number = MapStep::LastEvening, .lit = The<Title>, .hasHand = false}}},

    // A booster is switched on, explained, and taken along.
    {.name = "golden-till", .of = Booster::DoubleCoins, .begins = kOnLevelScreen,
     .steps = {{.number = MapStep::TakeDoubleCoins, .lit = The<DoubleCoins>, .onward = Take<Booster::DoubleCoins>,
                .event = 9},
               {.number = MapStep::DoubleCoinsTaken, .lit = The<DoubleCoins>, .hasHand = false},
               PlayWithIt({.number = MapStep::PlayDoubleCoins, .event = 10})}},
    {.name = "wonder-pan", .of = Booster::NoBurning, .begins = kOnLevelScreen,
     .steps = {{.number = MapStep::TakeWonderPan, .lit = The<WonderPan, Limits>, .onward = Take<Booster::NoBurning>},
               {.number = MapStep::WonderPanTaken, .lit = The<WonderPan>, .hasHand = false},
               PlayWithIt({.number = MapStep::PlayWonderPan, .event = 16})}},
    {.name = "lightning-stove", .of = Booster::FastCooking, .begins = kOnLevelScreen,
     .steps = {{.number = MapStep::TakeFastCooking, .lit = The<FastCooking>, .onward = Take<Booster::FastCooking>},
               {.number = MapStep::FastCookingTaken, .lit = The<FastCooking, DoubleCoins, WonderPan>, .hasHand = false},
               PlayWithIt({.number = MapStep::PlayFastCooking, .onward = PlayWithAll, .event = 23})}},
};
// clang-format on

constexpr auto kSteps = [] {
    // One row for each number below AfterTheLast. As all this runs at compile time, a step with a
    // number outside the table, such as kNone, stops the build.
    std::array<LessonStep, MapStep::AfterTheLast> all{};
    // Marks each row as empty, so that the check below can find a number that no lesson has
    // filled.
    all.fill({.number = LessonStep::kNone});
    for (const MapLesson& lesson : kLessons)
        for (const LessonStep& step : lesson.steps) {
            // A number may stand in one lesson only: a second step with it would replace the row
            // of the first.
            LessonStep& row = all[static_cast<std::size_t>(step.number)];
            // The row is copied before it is linked; the other way round, the copy would wipe out
            // next and learnt again.
            row = step;
            // The order within a lesson makes the chain, so rows need no next of their own. In
            // "night", NightHouse leads to NightGate and that to NightPlay; NightPlay is the last
            // and gets Feature::NightShift as learnt.
            if (&step + 1 != lesson.steps.end()) row.next = (&step + 1)->number;
            else if (!lesson.isLearntThere) row.learnt = lesson.of;
        }
    return all;
}();

// Only boosters for the evening that name a lesson are looked up. The lesson's key is compared,
// not its name, so "golden-till" counts for DoubleCoins through its of.
constexpr bool IsTaught(const BoosterRow& row) {
    return row.use != BoosterRow::ForEvening || row.lesson.empty() ||
           std::ranges::any_of(kLessons, [&row](const MapLesson& one) { return one.of.lesson == row.lesson; });
}
// A number added to MapStep before AfterTheLast without a step in kLessons leaves its row at
// kNone, and the build stops here.
static_assert(std::ranges::find(kSteps, LessonStep::kNone, &LessonStep::number) == kSteps.end(),
              "a word of MapStep has no step in kLessons");
// A last step with an empty key would have nothing to learn, and without onward or next a tap
// couldn't close it.
static_assert(std::ranges::none_of(kLessons, [](const MapLesson& one) { return one.of.lesson.empty(); }),
              "the cook would never fall silent: a lesson's Feature has no key");
static_assert(std::ranges::none_of(kLessons, &std::string_view::empty, &MapLesson::name), "a lesson has no name");
// A new evening booster with a lesson key has to get its lesson in the table above before this
// builds.
static_assert(std::ranges::all_of(Boosters, IsTaught), "kLessons lacks a booster's lesson");
}  // namespace

// The order matters to callers: earlier lessons go first if several are due. The table lasts as
// long as the program, so the span may be kept.
std::span<const MapLesson> MapLesson::All() { return kLessons; }
// Sorted by number, not by lesson: the step with number n is found at index n.
std::span<const LessonStep> MapLesson::Steps() { return kSteps; }

// Searches all steps of all lessons, as a step doesn't know its lesson. The step must be a number
// of MapStep below AfterTheLast; the check on kSteps ensures that each of those belongs to a
// lesson, which is why the result is used without a test. kNone must not be passed.
const MapLesson& MapLesson::With(int step) {
    return *std::ranges::find_if(kLessons, [step](const MapLesson& lesson) {
        return std::ranges::find(lesson.steps, step, &LessonStep::number) != lesson.steps.end();
    });
}
