/*
 * Keeps a row for each step of the map's lessons and carries out what a row says. Of finds the row
 * for a step number; the row's functions then name the objects to light, the level to open and the
 * number to say. A tap goes to GoOn, which marks the lesson learnt, switches on a booster, runs
 * the row's action and sets the next step, in that order. The small functions above the table look
 * their objects up through the screens' instances when called, so a row's screen must exist before
 * its functions run. InTheWay lists what makes room for the cook.
 */
#include "lessons/MapPanel.h"

#include <algorithm>

#include "boosters/CupcakeManage.h"
#include "boosters/PreLevelBoost.h"
#include "core/state/GameSetting.h"
#include "core/streets/PlayersWay.h"
#include "core/wallet/LevelStars.h"
#include "endless/PopupGoalEndless.h"
#include "events/happiness/UIDailyHappiness.h"
#include "events/wheel/WheelScene.h"
#include "lessons/TutorialMap.h"
#include "lessons/TutorialUpgrade.h"
#include "map/DragSelectLevel.h"
#include "map/GridMapControl.h"
#include "map/LevelScreen.h"
#include "map/LoadData.h"
#include "map/Mapcontenner.h"
#include "map/ScrollNavication.h"
#include "map/UnlockRestaurant.h"
#include "ui/bar/TopBarMap.h"

namespace {
using Thing = Ref<Object>;

Thing Hearts() { return TopBarMap::instance->rowOfHearts->Parent(); }
// The empty reference stands for a thing that isn't there. Scrolled hands it on untouched, so
// callers can test the result like a pointer.
Thing Nothing() { return {}; }

// Things on the level's screen.
Thing Goal() { return LevelScreen::instance->iconIsFinish->object.Parent(); }
Thing Limits() { return LevelScreen::instance->rowOfLimits->Parent(); }
Thing Title() { return LevelScreen::instance->imgTitle->object; }
Thing Stars() { return LevelScreen::instance->imgStar->object.Parent(); }
Thing Upgrades() { return LevelScreen::instance->btnUpgrade; }
Thing Decorate() { return LevelScreen::instance->btnDecorate; }
// Found by its name inside the panel, so the object in the scene has to keep the name "btnPlay".
Thing Play() { return (*LevelScreen::instance->panelObject)["btnPlay"]; }

// The booster is a template argument, not a parameter, so that every tile gets a function without
// arguments, the only kind that lit can point at.
template <Booster booster>
Thing Tile() {
    return PreLevelBoost::instance[booster]->object;
}
// Pointers to functions, not tiles: the constexpr table can store them, and the tile is looked up
// when one of them is called.
constexpr auto DoubleCoins = Tile<Booster::DoubleCoins>, WonderPan = Tile<Booster::NoBurning>,
               FastCooking = Tile<Booster::FastCooking>;
std::vector<Thing> OtherBoosters() { return {DoubleCoins(), WonderPan()}; }

// Makes a list function out of a function for one thing, because spokenOf wants a list: Also<Goal>
// returns a list that holds just Goal(). The thing is looked up at the call, not when the table is
// built.
template <Thing (*thing)()>
std::vector<Thing> Also() {
    return {thing()};
}

// Climbs from the first task to the parent that holds it, so the list needs at least one task.
// TeamRoom starts from here and looks for "Room" one level higher.
Thing Tasks() { return UIDailyHappiness::Instance->listItemHappiness.front()->object.Parent(); }
Thing TeamRoom() { return Tasks()->Parent()->Child("Room"); }

Thing SpinButton() { return WheelScene::instance->spinButton; }
std::vector<Thing> Wheel() {
    SpinWheel& wheel = *WheelScene::instance->spinWheel;
    // The wheel's parent, through which the rim, the lights and the hub are found by name.
    Object& all = *wheel.object.Parent();
    return {all["Rim"], all["Lights"], wheel.object, all["Hub"], wheel.Fork};
}

// Things in the street.
Thing Scrolled(const Thing& place) {
    // Scrolling is a side effect of asking for the thing: whoever calls Sign() or Truck() also
    // moves the street. An empty place is returned as it is, since there is nothing to scroll to.
    if (place) LoadData::instance->ScrollTo(*place, MapPanel::kScroll);
    return place;
}
// Expects the street to be there, unlike InStreet. A level without a button in it gives the empty
// reference, and the street stays where it is.
Thing LevelButton(int level) {
    const DragSelectLevel* button = GridMapControl::instance->ButtonOf(level);
    return button ? Scrolled(button->object) : Nothing();
}
// The pointer to member picks which part of the street is wanted, so that the test for a missing
// street stands in one place.
Thing InStreet(Thing GridMapControl::*part) {
    return GridMapControl::instance ? (*GridMapControl::instance).*part : Nothing();
}
Thing Sign() { return Scrolled(InStreet(&GridMapControl::iconUnlockRes)); }
Thing Truck() { return CupcakeManage::intance ? Scrolled(CupcakeManage::intance->object) : Nothing(); }
Thing NightGate() { return Scrolled(InStreet(&GridMapControl::btnEnless)); }
Thing House() {
    // The house has no member of its own and is reached through the gate's parent. An empty gate
    // must be caught before Parent() is called on it. The street scrolls to the house, not to the
    // gate.
    const Thing gate = InStreet(&GridMapControl::btnEnless);
    return gate ? Scrolled(gate->Parent()->Child("House")) : Nothing();
}
Thing NightPlay() { return PopupGoalEndless::instance->btnPlay; }
std::vector<Thing> NightPrizes() { return {PopupGoalEndless::instance->Prizes}; }
Thing Ribbon() { return (*UnlockRestaurant::intance->panelObject)["btnUnlock"]; }
// Lit together with the ribbon, which the row names in lit.
std::vector<Thing> NewRestaurant() {
    Object& panel = *UnlockRestaurant::intance->panelObject;
    return {panel["House"], panel["Title"]};
}

// Things below the street.
Thing Onward() { return Mapcontenner::intane->btnAfter; }
Thing Picker() { return Mapcontenner::intane->object["btnNavi"]; }
Thing AllRestaurants() { return ScrollNavication::intance->viewGridNavi; }

// A level of the first restaurant that lacks only its third star.
int LevelWithAStarLeft() {
    const Restaurant& first = Restaurants.front();
    // Both ends are included and the first match wins: with 3, 2, 1 and 2 stars on the first four
    // levels, the second is returned. A level with one star is passed over.
    for (int level = first.firstLevel; level <= first.lastLevel; ++level)
        if (LevelStars::Of(level) == 2) return level;
    // No level has exactly two stars. The first one is still a valid level, so the row's button,
    // number and screen have something to work with.
    return first.firstLevel;
}

// The last step of a booster's lesson: the evening begins with it.
constexpr MapPanel PlayWith(Booster booster, MapPanel last) {
    // These four fields overwrite whatever the row has set; its number and event stay.
    // PlayDoubleCoins thus keeps event 10 and gets the play button, the shop, the booster as its
    // lesson and ClickPlay.
    last.lit = Play;
    last.letsShop = true;
    last.learnt = booster;
    last.onward = &TutorialMap::ClickPlay;
    return last;
}

// The rows stand in the order of the lessons, not of the numbers, so a row's place says nothing
// about its step. The second-star lesson runs 20, 3, 21, 26, 27 by way of next. Fields must be
// named in the order in which MapPanel declares them, or the row doesn't compile. Rate has no
// learnt, onward or next, so AwaitsAnswer holds for it. A row that gains one of these no longer
// waits.
constexpr MapPanel kPanels[] = {
    {.number = MapStep::LostHeart, .lit = Hearts, .hasHand = false, .learnt = Feature::LostHeart},
    {.number = MapStep::NextLevel,
     .lit = [] { return LevelButton(PlayersWay::Next()); },
     .learnt = Feature::NextLevel,
     .onward = &TutorialMap::ClickNextLevel},
    {.number = MapStep::ToUpgrades,
     .lit = Upgrades,
     .learnt = Feature::ToUpgrades,
     .onward = &TutorialMap::ScreenUpgrade},
    {.number = MapStep::ToDecoration, .lit = Decorate, .onward = &TutorialMap::LoadDecorateScene1},
    {.number = MapStep::HappyTeam,
     .lit = Tasks,
     .spokenOf = Also<TeamRoom>,
     .hasHand = false,
     .learnt = Feature::HappyTeam,
     .where = MapPanel::AbovePopup},
    {.number = MapStep::Wheel,
     .lit = SpinButton,
     .spokenOf = Wheel,
     .onward = &TutorialMap::onClickSpinButton,
     .event = 4,
     .where = MapPanel::InColumn},
    {.number = MapStep::Truck, .lit = Truck, .onward = &TutorialMap::CollectFirstLollipops},
    {.number = MapStep::Lollipops, .lit = Truck, .hasHand = false, .learnt = Booster::Lollipop, .event = 13},

    // A present, and the request for a rating.
    {.number = MapStep::RatingGift,
     .hasHand = false,
     .learnt = Feature::RatingGift,
     .onward = &TutorialMap::ShowGiftBoxRate},
    {.number = MapStep::Rate, .hasHand = false, .event = 17},

    // What a level's screen tells.
    {.number = MapStep::CoinGoal,
     .lit = Goal,
     .hasHand = false,
     .learnt = Feature::CoinGoal,
     .numberInWords = [] { return GameSetting.STAR1; }},
    {.number = MapStep::GuestGoal, .lit = Goal, .hasHand = false, .learnt = Feature::GuestGoal, .event = 7},
    {.number = MapStep::Clock, .lit = Limits, .hasHand = false, .learnt = Feature::Clock, .event = 12},
    {.number = MapStep::GuestsAndClock,
     .lit = Limits,
     .spokenOf = Also<Goal>,
     .hasHand = false,
     .learnt = Feature::GuestsAndClock},
    {.number = MapStep::HotLevel, .lit = Title, .hasHand = false, .learnt = Feature::HotLevel, .event = 18},
    {.number = MapStep::LastEvening, .lit = Title, .hasHand = false, .learnt = Feature::LastEvening},

    // A booster is switched on, explained, and taken along.
    {.number = MapStep::TakeDoubleCoins,
     .lit = DoubleCoins,
     .takes = Booster::DoubleCoins,
     .next = MapStep::DoubleCoinsTaken,
     .event = 9},
    {.number = MapStep::DoubleCoinsTaken, .lit = DoubleCoins, .hasHand = false, .next = MapStep::PlayDoubleCoins},
    PlayWith(Booster::DoubleCoins, {.number = MapStep::PlayDoubleCoins, .event = 10}),
    {.number = MapStep::TakeWonderPan,
     .lit = WonderPan,
     .spokenOf = Also<Limits>,
     .takes = Booster::NoBurning,
     .next = MapStep::WonderPanTaken},
    {.number = MapStep::WonderPanTaken, .lit = WonderPan, .hasHand = false, .next = MapStep::PlayWonderPan},
    PlayWith(Booster::NoBurning, {.number = MapStep::PlayWonderPan, .event = 16}),
    {.number = MapStep::TakeFastCooking,
     .lit = FastCooking,
     .takes = Booster::FastCooking,
     .next = MapStep::FastCookingTaken},
    {.number = MapStep::FastCookingTaken,
     .lit = FastCooking,
     .spokenOf = OtherBoosters,
     .hasHand = false,
     .next = MapStep::PlayFastCooking},
    PlayWith(Booster::FastCooking, {.number = MapStep::PlayFastCooking, .event = 23}),

    // The second star, the last one that is missing, and what they are good for.
    {.number = MapStep::MoreStars, .hasHand = false, .next = MapStep::StarsForTheGate},
    {.number = MapStep::StarsForTheGate, .lit = Sign, .hasHand = false, .next = MapStep::BackToLevelOne},
    {.number = MapStep::BackToLevelOne, .lit = [] { return LevelButton(1); }, .next = MapStep::SecondStar},
    {.number = MapStep::SecondStar,
     .lit = Stars,
     .hasHand = false,
     .next = MapStep::PlayForSecondStar,
     .opensLevel = [] { return 1; }},
    {.number = MapStep::PlayForSecondStar,
     .lit = Play,
     .spokenOf = Also<Limits>,
     .learnt = Feature::MoreStars,
     .onward = &TutorialMap::ClickPlay,
     .event = 20,
     .where = MapPanel::AboveLevelScreen},
    {.number = MapStep::MissingStar,
     .lit = [] { return LevelButton(LevelWithAStarLeft()); },
     .next = MapStep::MissingStarShown,
     .numberInWords = LevelWithAStarLeft},
    {.number = MapStep::MissingStarShown,
     .lit = Stars,
     .hasHand = false,
     .next = MapStep::PlayForMissingStar,
     .opensLevel = LevelWithAStarLeft},
    {.number = MapStep::PlayForMissingStar,
     .lit = Play,
     .spokenOf = Also<Limits>,
     .learnt = Feature::MissingStar,
     .onward = &TutorialMap::ClickPlay,
     .where = MapPanel::AboveLevelScreen},
    {.number = MapStep::ToNextRestaurant, .lit = Sign, .onward = &TutorialMap::ClickStep22, .event = 21},
    {.number = MapStep::OpenRestaurant,
     .lit = Ribbon,
     .spokenOf = NewRestaurant,
     .learnt = Feature::NextRestaurant,
     .onward = &TutorialMap::ClickStep23},

    // The night shift.
    {.number = MapStep::NightHouse, .lit = House, .hasHand = false, .next = MapStep::NightGate},
    {.number = MapStep::NightGate,
     .lit = NightGate,
     .onward = &TutorialMap::ClickOpenEndless,
     .moreWords = "Tutorial93"},
    {.number = MapStep::NightPlay,
     .lit = NightPlay,
     .spokenOf = NightPrizes,
     .learnt = Feature::NightShift,
     .onward = &TutorialMap::ClickPlayEndless,
     .moreWords = "Tutorial95",
     .where = MapPanel::AbovePopup},

    // From street to street.
    {.number = MapStep::NextStreet, .lit = Onward, .hasHand = false, .next = MapStep::ToAllRestaurants},
    {.number = MapStep::ToAllRestaurants,
     .lit = Picker,
     .onward = &TutorialMap::ClickStep44,
     .next = MapStep::AllRestaurants},
    {.number = MapStep::AllRestaurants,
     .lit = AllRestaurants,
     .hasHand = false,
     .learnt = Feature::NextStreet,
     .onward = &TutorialMap::ClickStep44,
     .where = MapPanel::AbovePopup},

    // These come on the map if there was no moment for them before.
    {.number = MapStep::Consolation,
     .hasHand = false,
     .learnt = Feature::Consolation,
     .pays = TutorialUpgrade::PayConsolation},
    {.number = MapStep::RateLater, .hasHand = false, .onward = &TutorialMap::ShowPopupRate},
};
}  // namespace

// The pointer leads into the constant table, so it stays valid and nobody has to free it. kNone
// and MapStep::AfterTheLast have no row and give null.
const MapPanel* MapPanel::Of(int step) {
    const auto* panel = std::ranges::find(kPanels, step, &MapPanel::number);
    return panel == std::end(kPanels) ? nullptr : panel;
}

// The order matters: the lesson is marked as learnt before the action, which may lead away from
// the map's lesson, and the next step comes last. On TakeDoubleCoins a tap switches the booster on
// and then sets step 13.
void MapPanel::GoOn(TutorialMap& lesson) const {
    if (learnt) lesson.FinishTutorial(*learnt);
    if (takes) TutorialMap::ClickUsedBoost(*takes);
    // ToAllRestaurants has both an action and a next step, so its action has to leave the lesson
    // alive for SetStep below.
    if (onward) (lesson.*onward)();
    // Compared with kNone and not tested for zero, because 0 is a real step, LostHeart.
    if (next != kNone) lesson.SetStep(next);
}

// The parameter shown is read only for AbovePopup and InColumn. For these it must not be empty and
// needs a parent, next to whose other children the title is found.
std::vector<Ref<Object>> MapPanel::InTheWay(const Ref<Object>& shown) const {
    std::vector<Thing> things;
    // Whenever a level's screen exists, its recommendation and the bubble are listed, wherever the
    // cook stands.
    if (const auto& screen = LevelScreen::instance) things = {screen->groupRecoment, screen->bubbleRecoment};
    if (where == AboveLevelScreen) things.insert(things.end(), {Title(), Stars()});
    else if (where != Anywhere) things.emplace_back(shown->Parent()->Child("Title"));
    if (where == InColumn) things.push_back(WheelScene::instance->closeButton);
    return things;
}
