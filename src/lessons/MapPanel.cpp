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
Thing Nothing() { return {}; }

// Things on the level's screen.
Thing Goal() { return LevelScreen::instance->iconIsFinish->object.Parent(); }
Thing Limits() { return LevelScreen::instance->rowOfLimits->Parent(); }
Thing Title() { return LevelScreen::instance->imgTitle->object; }
Thing Stars() { return LevelScreen::instance->imgStar->object.Parent(); }
Thing Upgrades() { return LevelScreen::instance->btnUpgrade; }
Thing Decorate() { return LevelScreen::instance->btnDecorate; }
Thing Play() { return (*LevelScreen::instance->panelObject)["btnPlay"]; }

template <Booster booster>
Thing Tile() {
    return PreLevelBoost::instance[booster]->object;
}
constexpr auto DoubleCoins = Tile<Booster::DoubleCoins>, WonderPan = Tile<Booster::NoBurning>,
               FastCooking = Tile<Booster::FastCooking>;
std::vector<Thing> OtherBoosters() { return {DoubleCoins(), WonderPan()}; }

template <Thing (*thing)()>
std::vector<Thing> Also() {
    return {thing()};
}

Thing Tasks() { return UIDailyHappiness::Instance->listItemHappiness.front()->object.Parent(); }
Thing TeamRoom() { return Tasks()->Parent()->Child("Room"); }

Thing SpinButton() { return WheelScene::instance->spinButton; }
std::vector<Thing> Wheel() {
    SpinWheel& wheel = *WheelScene::instance->spinWheel;
    Object& all = *wheel.object.Parent();
    return {all["Rim"], all["Lights"], wheel.object, all["Hub"], wheel.Fork};
}

// Things in the street.
Thing Scrolled(const Thing& place) {
    if (place) LoadData::instance->ScrollTo(*place, MapPanel::kScroll);
    return place;
}
Thing LevelButton(int level) {
    const DragSelectLevel* button = GridMapControl::instance->ButtonOf(level);
    return button ? Scrolled(button->object) : Nothing();
}
Thing InStreet(Thing GridMapControl::*part) {
    return GridMapControl::instance ? (*GridMapControl::instance).*part : Nothing();
}
Thing Sign() { return Scrolled(InStreet(&GridMapControl::iconUnlockRes)); }
Thing Truck() { return CupcakeManage::intance ? Scrolled(CupcakeManage::intance->object) : Nothing(); }
Thing NightGate() { return Scrolled(InStreet(&GridMapControl::btnEnless)); }
Thing House() {
    const Thing gate = InStreet(&GridMapControl::btnEnless);
    return gate ? Scrolled(gate->Parent()->Child("House")) : Nothing();
}
Thing NightPlay() { return PopupGoalEndless::instance->btnPlay; }
std::vector<Thing> NightPrizes() { return {PopupGoalEndless::instance->Prizes}; }
Thing Ribbon() { return (*UnlockRestaurant::intance->panelObject)["btnUnlock"]; }
std::vector<Thing> NewRestaurant() {
    Object& panel = *UnlockRestaurant::intance->panelObject;
    return {panel["House"], panel["Title"]};
}

// Things below the street.
Thing Onward() { return Mapcontenner::intane->btnAfter; }
Thing Picker() { return Mapcontenner::intane->object["btnNavi"]; }
Thing AllRestaurants() { return ScrollNavication::intance->viewGridNavi; }

// Where the star that is still missing is easy to get.
int LevelWithAStarLeft() {
    const Restaurant& first = Restaurants.front();
    for (int level = first.firstLevel; level <= first.lastLevel; ++level)
        if (LevelStars::Of(level) == 2) return level;
    return first.firstLevel;
}

constexpr MapPanel kPanels[] = {
    {.number = MapStep::LostHeart, .lit = Hearts, .hasHand = false, .learnt = "TutorialSubHeart"},
    {.number = MapStep::NextLevel,
     .lit = [] { return LevelButton(PlayersWay::Next()); },
     .onward = [](TutorialMap& lesson) { lesson.ClickNextLevel(); }},
    {.number = MapStep::ToUpgrades, .lit = Upgrades, .onward = [](TutorialMap& lesson) { lesson.ScreenUpgrade(); }},
    {.number = MapStep::ToDecoration,
     .lit = Decorate,
     .onward = [](TutorialMap& lesson) { lesson.LoadDecorateScene1(); }},
    {.number = MapStep::HappyTeam,
     .lit = Tasks,
     .spokenOf = Also<TeamRoom>,
     .hasHand = false,
     .learnt = "TUTORIAL_DAILY_HAPPINESS",
     .where = MapPanel::AbovePopup},
    {.number = MapStep::Wheel,
     .lit = SpinButton,
     .spokenOf = Wheel,
     .onward = [](TutorialMap& lesson) { lesson.onClickSpinButton(); },
     .event = 4,
     .where = MapPanel::InColumn},
    {.number = MapStep::Truck, .lit = Truck, .onward = [](TutorialMap& lesson) { lesson.CollectFirstLollipops(); }},
    {.number = MapStep::Lollipops, .lit = Truck, .hasHand = false, .learnt = "TutorialLevel8", .event = 13},

    // A present, and the request for a rating.
    {.number = MapStep::RatingGift, .hasHand = false, .onward = [](TutorialMap& lesson) { lesson.ShowGiftBoxRate(); }},
    {.number = MapStep::Rate, .hasHand = false, .event = 17},

    // What a level's screen tells.
    {.number = MapStep::CoinGoal,
     .lit = Goal,
     .hasHand = false,
     .learnt = "TutorialLevel3",
     .words = "Tutorial8",
     .numberInWords = [] { return GameSetting.STAR1; }},
    {.number = MapStep::GuestGoal, .lit = Goal, .hasHand = false, .learnt = "TutorialLevel4", .event = 7},
    {.number = MapStep::Clock, .lit = Limits, .hasHand = false, .learnt = "TutorialLevel7Time", .event = 12},
    {.number = MapStep::GuestsAndClock,
     .lit = Limits,
     .spokenOf = Also<Goal>,
     .hasHand = false,
     .onward = [](TutorialMap& lesson) { lesson.FinishStep40(); }},
    {.number = MapStep::HotLevel, .lit = Title, .hasHand = false, .learnt = "TutorialLevel14", .event = 18},
    {.number = MapStep::LastEvening, .lit = Title, .hasHand = false, .learnt = "TutorialLevel15"},

    // A booster is switched on, explained, and taken along.
    {.number = MapStep::TakeDoubleCoins,
     .lit = DoubleCoins,
     .onward = [](TutorialMap&) { TutorialMap::ClickUsedBoost(Booster::DoubleCoins); },
     .next = MapStep::DoubleCoinsTaken,
     .event = 9},
    {.number = MapStep::DoubleCoinsTaken, .lit = DoubleCoins, .hasHand = false, .next = MapStep::PlayDoubleCoins},
    {.number = MapStep::PlayDoubleCoins,
     .lit = Play,
     .letsShop = true,
     .onward = [](TutorialMap& lesson) { lesson.ClickPlay(); },
     .event = 10},
    {.number = MapStep::TakeWonderPan,
     .lit = WonderPan,
     .spokenOf = Also<Limits>,
     .onward = [](TutorialMap&) { TutorialMap::ClickUsedBoost(Booster::NoBurning); },
     .next = MapStep::WonderPanTaken},
    {.number = MapStep::WonderPanTaken, .lit = WonderPan, .hasHand = false, .next = MapStep::PlayWonderPan},
    {.number = MapStep::PlayWonderPan,
     .lit = Play,
     .letsShop = true,
     .onward = [](TutorialMap& lesson) { lesson.ClickPlay(); },
     .event = 16},
    {.number = MapStep::TakeFastCooking,
     .lit = FastCooking,
     .onward = [](TutorialMap&) { TutorialMap::ClickUsedBoost(Booster::FastCooking); },
     .next = MapStep::FastCookingTaken},
    {.number = MapStep::FastCookingTaken,
     .lit = FastCooking,
     .spokenOf = OtherBoosters,
     .hasHand = false,
     .next = MapStep::PlayFastCooking},
    {.number = MapStep::PlayFastCooking,
     .lit = Play,
     .letsShop = true,
     .onward = [](TutorialMap& lesson) { lesson.ClickPlay(); },
     .event = 23},

    // The second star, the last one that is missing, and what they are good for.
    {.number = MapStep::MoreStars, .hasHand = false, .next = MapStep::StarsForTheGate},
    {.number = MapStep::StarsForTheGate,
     .lit = Sign,
     .hasHand = false,
     .onward = [](TutorialMap& lesson) { lesson.FinishTutorialUnlockCard(); },
     .next = MapStep::BackToLevelOne},
    {.number = MapStep::BackToLevelOne, .lit = [] { return LevelButton(1); }, .next = MapStep::SecondStar},
    {.number = MapStep::SecondStar,
     .lit = Stars,
     .hasHand = false,
     .next = MapStep::PlayForSecondStar,
     .opensLevel = [] { return 1; }},
    {.number = MapStep::PlayForSecondStar,
     .lit = Play,
     .spokenOf = Also<Limits>,
     .onward = [](TutorialMap& lesson) { lesson.FinishTutorialEnterStar1(); },
     .event = 20,
     .where = MapPanel::AboveLevelScreen},
    {.number = MapStep::MissingStar,
     .lit = [] { return LevelButton(LevelWithAStarLeft()); },
     .next = MapStep::MissingStarShown,
     .words = "Tutorial59",
     .numberInWords = LevelWithAStarLeft},
    {.number = MapStep::MissingStarShown,
     .lit = Stars,
     .hasHand = false,
     .next = MapStep::PlayForMissingStar,
     .opensLevel = LevelWithAStarLeft},
    {.number = MapStep::PlayForMissingStar,
     .lit = Play,
     .spokenOf = Also<Limits>,
     .onward = [](TutorialMap& lesson) { lesson.FinishTutorialEnterStar2(); },
     .where = MapPanel::AboveLevelScreen},
    {.number = MapStep::ToNextRestaurant,
     .lit = Sign,
     .onward = [](TutorialMap& lesson) { lesson.ClickStep22(); },
     .event = 21},
    {.number = MapStep::OpenRestaurant,
     .lit = Ribbon,
     .spokenOf = NewRestaurant,
     .onward = [](TutorialMap& lesson) { lesson.ClickStep23(); }},

    // The night shift.
    {.number = MapStep::NightHouse, .lit = House, .hasHand = false, .next = MapStep::NightGate},
    {.number = MapStep::NightGate,
     .lit = NightGate,
     .onward = [](TutorialMap& lesson) { lesson.ClickOpenEndless(); },
     .words = "Tutorial92",
     .moreWords = "Tutorial93"},
    {.number = MapStep::NightPlay,
     .lit = NightPlay,
     .spokenOf = NightPrizes,
     .onward = [](TutorialMap& lesson) { lesson.ClickPlayEndless(); },
     .words = "Tutorial94",
     .moreWords = "Tutorial95",
     .where = MapPanel::AbovePopup},

    // From street to street.
    {.number = MapStep::NextStreet, .lit = Onward, .hasHand = false, .next = MapStep::ToAllRestaurants},
    {.number = MapStep::ToAllRestaurants,
     .lit = Picker,
     .onward = [](TutorialMap& lesson) { lesson.ClickStep44(); },
     .next = MapStep::AllRestaurants},
    {.number = MapStep::AllRestaurants,
     .lit = AllRestaurants,
     .hasHand = false,
     .onward = [](TutorialMap& lesson) { lesson.FinishStreets(); },
     .where = MapPanel::AbovePopup},

    // Lessons that are made up for, if they could not come at their usual moment.
    {.number = MapStep::Consolation,
     .hasHand = false,
     .learnt = "TutorialLost",
     .words = "Tutorial1210",
     .pays = TutorialUpgrade::PayConsolation},
    {.number = MapStep::RateLater,
     .hasHand = false,
     .onward = [](TutorialMap& lesson) { lesson.ShowPopupRate(); },
     .words = "Tutorial1005"},
    {.number = MapStep::ClockAgain,
     .lit = Limits,
     .hasHand = false,
     .onward = [](TutorialMap& lesson) { lesson.onCompleteTutorial(GameSetting.Num_Levels); }},
};
}  // namespace

const MapPanel* MapPanel::Of(int step) {
    const auto* panel = std::ranges::find(kPanels, step, &MapPanel::number);
    return panel == std::end(kPanels) ? nullptr : panel;
}

void MapPanel::GoOn(TutorialMap& lesson) const {
    if (onward) onward(lesson);
    if (learnt) lesson.FinishTutorial(learnt);
    if (next != kNone) lesson.SetStep(next);
}

std::vector<Ref<Object>> MapPanel::InTheWay(const Ref<Object>& shown) const {
    std::vector<Thing> things;
    if (const auto& screen = LevelScreen::instance) things = {screen->groupRecoment, screen->bubbleRecoment};
    if (where == AboveLevelScreen) things.insert(things.end(), {Title(), Stars()});
    else if (where != Anywhere) things.emplace_back(shown->Parent()->Child("Title"));
    if (where == InColumn) things.push_back(WheelScene::instance->closeButton);
    return things;
}
