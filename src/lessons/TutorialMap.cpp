#include "lessons/TutorialMap.h"

#include <fmt/format.h>

#include <algorithm>

#include "ads/QuenorAnalyticsManager.h"
#include "boosters/CupcakeManage.h"
#include "boosters/PreLevelBoost.h"
#include "core/screen/SceneHandle.h"
#include "core/state/GameSetting.h"
#include "core/state/MapReturn.h"
#include "core/state/UpgradeLesson.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "endless/EndlessMapControl.h"
#include "endless/PopupGoalEndless.h"
#include "engine/time/Tween.h"
#include "events/gifts/Rating.h"
#include "events/happiness/UIDailyHappiness.h"
#include "events/wheel/WheelScene.h"
#include "lessons/Teacher.h"
#include "lessons/TutorialUpgrade.h"
#include "map/CanvasPopupMap.h"
#include "map/DragSelectLevel.h"
#include "map/GridMapControl.h"
#include "map/LevelScreen.h"
#include "map/LoadData.h"
#include "map/MapWindow.h"
#include "map/Mapcontenner.h"
#include "map/ScrollNavication.h"
#include "map/UnlockRestaurant.h"
#include "online/ChangeLogHelper.h"
#include "store/ShopManager.h"
#include "ui/bar/TopBarMap.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/UIManager.h"

namespace {
constexpr int kAbove = 8;
constexpr float kScroll = 0.6f;

using Thing = Ref<Object>;

Thing Hearts() { return TopBarMap::instance->rowOfHearts->Parent(); }
Thing Nothing() { return {}; }

// On the level's screen.
Thing Goal() { return LevelScreen::instance->iconIsFinish->object.Parent(); }
Thing Limits() { return LevelScreen::instance->rowOfLimits->Parent(); }
Thing Title() { return LevelScreen::instance->imgTitle->object; }
Thing Stars() { return LevelScreen::instance->imgStar->object.Parent(); }
Thing Upgrades() { return LevelScreen::instance->btnUpgrade; }
Thing Decorate() { return LevelScreen::instance->btnDecorate; }
Thing Play() { return (*LevelScreen::instance->panelObject)["btnPlay"]; }

// Asked of the screen: a lesson may begin while it opens, before the boosters wake for the first time.
Thing Booster(BOOST_RECOMENT name) {
    for (const auto& booster : LevelScreen::instance->boosters)
        if (booster->kind.name == name) return booster->object;
    return {};
}
Thing DoubleCoins() { return Booster(BOOST_RECOMENT::X2); }
Thing WonderPan() { return Booster(BOOST_RECOMENT::PAN); }
Thing FastCooking() { return Booster(BOOST_RECOMENT::TIME); }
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

// In the street.
Thing Scrolled(const Thing& place) {
    if (place) LoadData::instance->ScrollTo(*place, kScroll);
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
Thing Ribbon() { return (*UnlockRestaurant::intance->panelObject)["btnUnlock"]; }
std::vector<Thing> NewRestaurant() {
    Object& panel = *UnlockRestaurant::intance->panelObject;
    return {panel["House"], panel["Title"]};
}

// Below the street.
Thing Onward() { return Mapcontenner::intane->btnAfter; }
Thing Picker() { return Mapcontenner::intane->object["btnNavi"]; }
Thing AllRestaurants() { return ScrollNavication::intance->viewGridNavi; }

bool IsInFirstStreet(int step) {
    constexpr int kThere[] = {MapStep::MoreStars,   MapStep::StarsForTheGate,  MapStep::BackToLevelOne,
                              MapStep::MissingStar, MapStep::ToNextRestaurant, MapStep::NightHouse};
    return std::ranges::find(kThere, step) != std::end(kThere);
}
bool IsFirstStreetShown() { return GridMapControl::instance && GridMapControl::instance->ButtonOf(1); }

// Its screen may just be popping open.
bool IsStill(const Object* thing) {
    for (; thing; thing = thing->Parent())
        if (Tween::IsRunning(*thing, Tween::Size)) return false;
    return true;
}

// Where the star that is still missing is easy to get.
int LevelWithAStarLeft() {
    const Restaurant& first = Restaurants.front();
    for (int level = first.firstLevel; level <= first.lastLevel; ++level)
        if (LevelStars::Of(level) == 2) return level;
    return first.firstLevel;
}

// False: there was no heart for it.
bool OpenLevel(int level) {
    if (DragSelectLevel* button = GridMapControl::instance->ButtonOf(level)) button->AutoClickLevel();
    return LevelScreen::instance && LevelScreen::instance->object.IsShown();
}

template <class Booster>
void SwitchOn() {
    *Booster::instance->kind.isTutorial = true;
    if (!Booster::instance->isUsed) Booster::instance->ClickUsed();
    LevelScreen::instance->OnHideBoostDescription();  // the cook tells it
}

void GoOnToLevel() {
    if (LoadData::instance && MapReturn::fromUgrade) LoadData::instance->CallLevelScreen();
}

// Where the cook speaks. Unless he is free to find a place, a title makes way for him.
enum Where { Anywhere, AbovePopup, AboveLevelScreen, InColumn };

struct Step {
    int number;
    Thing (*lit)();
    void (*onward)(TutorialMap&);  // a tap; none: the cook waits for an answer
    bool hasHand = true;
    int event = 0;
    const char* words = nullptr;  // none: they are called after their step
    int (*numberInWords)() = nullptr;
    const char* moreWords = nullptr;
    int (*opensLevel)() = nullptr;               // before a word is said
    std::vector<Thing> (*spokenOf)() = nullptr;  // is lit as well
    Where where = Anywhere;
    void (*pays)() = nullptr;  // what the words promise
};

template <int next>
void GoTo(TutorialMap& lesson) {
    lesson.SetStep(next);
}

constexpr Step kSteps[] = {
    {MapStep::LostHeart, Hearts, [](auto& lesson) { lesson.FinishTutorialSubHeart(); }, false},
    {MapStep::NextLevel, [] { return LevelButton(GridMapControl::NextLevel()); },
     [](auto& lesson) { lesson.ClickNextLevel(); }},
    {MapStep::ToUpgrades, Upgrades, [](auto& lesson) { lesson.ScreenUpgrade(); }},
    {MapStep::RatingGift, Nothing, [](auto& lesson) { lesson.ShowGiftBoxRate(); }, false},

    {.number = MapStep::HappyTeam,
     .lit = Tasks,
     .onward = [](auto& lesson) { lesson.FinishTutorial("TUTORIAL_DAILY_HAPPINESS"); },
     .hasHand = false,
     .spokenOf = Also<TeamRoom>,
     .where = AbovePopup},
    {MapStep::Rate, Nothing, nullptr, false, 17},
    {.number = MapStep::Wheel,
     .lit = SpinButton,
     .onward = [](auto& lesson) { lesson.onClickSpinButton(); },
     .event = 4,
     .spokenOf = Wheel,
     .where = InColumn},
    {MapStep::Truck, Truck, [](auto& lesson) { lesson.CollectFirstLollipops(); }},
    {MapStep::Lollipops, Truck, [](auto& lesson) { lesson.FinishAndGoOn("TutorialLevel8"); }, false, 13},
    {MapStep::CoinGoal, Goal, [](auto& lesson) { lesson.FinishTutorial("TutorialLevel3"); }, false, 0, "Tutorial8",
     [] { return GameSetting.STAR1; }},
    {MapStep::GuestGoal, Goal, [](auto& lesson) { lesson.FinishTutorial("TutorialLevel4"); }, false, 7},
    {MapStep::ToDecoration, Decorate, [](auto& lesson) { lesson.LoadDecorateScene1(); }},
    {MapStep::Clock, Limits, [](auto& lesson) { lesson.FinishTutorial("TutorialLevel7Time"); }, false, 12},
    {.number = MapStep::GuestsAndClock,
     .lit = Limits,
     .onward = [](auto& lesson) { lesson.FinishStep40(); },
     .hasHand = false,
     .spokenOf = Also<Goal>},
    {MapStep::HotLevel, Title, [](auto& lesson) { lesson.FinishTutorial("TutorialLevel14"); }, false, 18},
    {MapStep::LastEvening, Title, [](auto& lesson) { lesson.FinishTutorial("TutorialLevel15"); }, false},

    // A booster is switched on, explained, and taken along.
    {MapStep::TakeDoubleCoins, DoubleCoins,
     [](auto& lesson) { lesson.ClickUsedBoost(2), lesson.SetStep(MapStep::DoubleCoinsTaken); }, true, 9},
    {MapStep::DoubleCoinsTaken, DoubleCoins, GoTo<MapStep::PlayDoubleCoins>, false},
    {MapStep::PlayDoubleCoins, Play, [](auto& lesson) { lesson.ClickPlay(); }, true, 10},
    {.number = MapStep::TakeWonderPan,
     .lit = WonderPan,
     .onward = [](auto& lesson) { lesson.ClickUsedBoost(1), lesson.SetStep(MapStep::WonderPanTaken); },
     .spokenOf = Also<Limits>},
    {MapStep::WonderPanTaken, WonderPan, GoTo<MapStep::PlayWonderPan>, false},
    {MapStep::PlayWonderPan, Play, [](auto& lesson) { lesson.ClickPlay(); }, true, 16},
    {MapStep::TakeFastCooking, FastCooking,
     [](auto& lesson) { lesson.ClickUsedBoost(3), lesson.SetStep(MapStep::FastCookingTaken); }},
    {.number = MapStep::FastCookingTaken,
     .lit = FastCooking,
     .onward = GoTo<MapStep::PlayFastCooking>,
     .hasHand = false,
     .spokenOf = OtherBoosters},
    {MapStep::PlayFastCooking, Play, [](auto& lesson) { lesson.ClickPlay(); }, true, 23},

    // The second star, the last one that is missing, and what they are good for.
    {MapStep::MoreStars, Nothing, GoTo<MapStep::StarsForTheGate>, false},
    {MapStep::StarsForTheGate, Sign,
     [](auto& lesson) { lesson.FinishTutorialUnlockCard(), lesson.SetStep(MapStep::BackToLevelOne); }, false},
    {MapStep::BackToLevelOne, [] { return LevelButton(1); }, GoTo<MapStep::SecondStar>},
    {.number = MapStep::SecondStar,
     .lit = Stars,
     .onward = GoTo<MapStep::PlayForSecondStar>,
     .hasHand = false,
     .opensLevel = [] { return 1; }},
    {.number = MapStep::PlayForSecondStar,
     .lit = Play,
     .onward = [](auto& lesson) { lesson.FinishTutorialEnterStar1(); },
     .event = 20,
     .spokenOf = Also<Limits>,
     .where = AboveLevelScreen},
    {MapStep::MissingStar, [] { return LevelButton(LevelWithAStarLeft()); }, GoTo<MapStep::MissingStarShown>, true, 0,
     "Tutorial59", LevelWithAStarLeft},
    {.number = MapStep::MissingStarShown,
     .lit = Stars,
     .onward = GoTo<MapStep::PlayForMissingStar>,
     .hasHand = false,
     .opensLevel = LevelWithAStarLeft},
    {.number = MapStep::PlayForMissingStar,
     .lit = Play,
     .onward = [](auto& lesson) { lesson.FinishTutorialEnterStar2(); },
     .spokenOf = Also<Limits>,
     .where = AboveLevelScreen},
    {MapStep::ToNextRestaurant, Sign, [](auto& lesson) { lesson.ClickStep22(); }, true, 21},
    {.number = MapStep::OpenRestaurant,
     .lit = Ribbon,
     .onward = [](auto& lesson) { lesson.ClickStep23(); },
     .spokenOf = NewRestaurant},

    // The night shift.
    {MapStep::NightHouse, House, GoTo<MapStep::NightGate>, false},
    {MapStep::NightGate, NightGate, [](auto& lesson) { lesson.ClickOpenEndless(); }, true, 0, "Tutorial92", nullptr,
     "Tutorial93"},
    {MapStep::NightPlay, NightPlay, [](auto& lesson) { lesson.ClickPlayEndless(); }, true, 0, "Tutorial94", nullptr,
     "Tutorial95"},

    // From street to street.
    {MapStep::NextStreet, Onward, GoTo<MapStep::ToAllRestaurants>, false},
    {MapStep::ToAllRestaurants, Picker,
     [](auto& lesson) { lesson.ClickStep44(), lesson.SetStep(MapStep::AllRestaurants); }},
    {.number = MapStep::AllRestaurants,
     .lit = AllRestaurants,
     .onward = [](auto& lesson) { lesson.FinishStreets(); },
     .hasHand = false,
     .where = AbovePopup},

    // For whom an earlier lesson came at the wrong moment.
    {.number = MapStep::Consolation,
     .lit = Nothing,
     .onward = [](auto& lesson) { lesson.FinishTutorialLost(); },
     .hasHand = false,
     .words = "Tutorial1210",
     .pays = TutorialUpgrade::PayConsolation},
    {MapStep::RateLater, Nothing, [](auto& lesson) { lesson.ShowPopupRate(); }, false, 0, "Tutorial1005"},
    {MapStep::ClockAgain, Limits, [](auto& lesson) { lesson.onCompleteTutorial(GameSetting.Num_Levels); }, false},
};
}  // namespace

bool TutorialMap::SetStep(int number) {
    const Step* step = std::ranges::find(kSteps, number, &Step::number);
    if (step == std::end(kSteps)) return false;
    currentStep = number;
    isTutorialMap = true;
    if (step->opensLevel && !OpenLevel(step->opensLevel())) {
        Leave();
        return false;
    }
    object.Show();
    object.ToFront();
    Explain();
    return true;
}

Task TutorialMap::Explain() {
    const Step* step = std::ranges::find(kSteps, currentStep, &Step::number);
    auto& cook = *object.Get<Teacher>();
    cook.Wait();
    cook.FallSilent();
    if (ShopManager::intance) co_await Until([] { return !ShopManager::intance; });  // he doesn't talk behind the store
    if (IsInFirstStreet(step->number) && !IsFirstStreetShown()) {
        co_await Until([] { return !Mapcontenner::intane->IsOnTheWay(); });
        Mapcontenner::intane->ScrollToRestaurant(Restaurants.front().id);
        co_await Until(IsFirstStreetShown);
        co_await RealSeconds(kScroll);
    }
    const Thing lit = step->lit();
    if (lit && lit->GetAbove<GridMapControl>()) co_await RealSeconds(kScroll);  // the street brings it into sight
    co_await Until([lit] { return IsStill(lit.Get()); });
    if (!isTutorialMap || currentStep != step->number) co_return;

    const std::string words = step->words ? step->words : fmt::format("Tutorial10{:02}", step->number);
    Teacher::Panel panel{.words = words, .lit = {lit}, .hasHand = step->hasHand};
    if (step->onward) panel.onward = [this, goOn = step->onward] { goOn(*this); };
    else panel.answers = object["Bubble/Answers"];
    panel.hasOk = !step->hasHand;
    if (step->numberInWords) panel.said = LocalizationText::Format(words, step->numberInWords());
    if (step->moreWords)
        panel.said = LocalizationText::GetText(words) + "\n" + LocalizationText::GetText(step->moreWords);
    if (step->spokenOf) std::ranges::copy(step->spokenOf(), std::back_inserter(panel.lit));
    cook.isAbovePanel = step->where == AbovePopup || step->where == AboveLevelScreen;
    cook.isInColumn = step->where == InColumn;
    if (const auto& screen = LevelScreen::instance) panel.inTheWay = {screen->groupRecoment, screen->bubbleRecoment};
    if (step->where == AboveLevelScreen) panel.inTheWay.insert(panel.inTheWay.end(), {Title(), Stars()});
    else if (step->where != Anywhere) panel.inTheWay.emplace_back(lit->Parent()->Child("Title"));
    panel.isFramed = lit && lit->GetAbove<PreLevelBoost>();
    if (step->pays) step->pays();
    cook.Show(panel);
    if (step->event) QuenorAnalyticsManager::tutorial(step->event);
}

void TutorialMap::Leave() {
    LowerFlags();
    // The next lesson may have to wait for its screen, and shall not show this one's words meanwhile.
    for (const char* part : {"Spot", "Ring", "LongRing", "Hand", "Bubble"}) object[part].Hide();
    object.Hide();
}

// The shop of upgrades raises its own again when it has something to tell.
void TutorialMap::LowerFlags() {
    isTutorialMap = false;
    UpgradeLesson::isTutorial = false;
}

// Whoever finds the way to the upgrades has found the way to the levels, too.
void TutorialMap::ScreenUpgrade() {
    Remember("TutorialMap1");
    FinishTutorial("TutorialMap2");
    LevelScreen::instance->UpgradeScene();
}

// It is learnt there; afterwards the player comes back to this level.
void TutorialMap::LoadDecorateScene1() {
    Leave();
    LevelScreen::instance->LoadDecorateScene();
}

void TutorialMap::FinishTutorial(std::string_view style) {
    Remember(style);
    Leave();
}

// Whoever wanted to try the level again goes on with that, and whoever may open a restaurant with that.
void TutorialMap::FinishAndGoOn(std::string_view style) {
    FinishTutorial(style);
    if (LoadData::instance) LoadData::instance->CallLevelScreen();
}

void TutorialMap::FinishTutorialBoost(std::string_view style) {
    Remember(style);
    LowerFlags();
}

void TutorialMap::ClickUsedBoost(int typeBoost) {
    if (typeBoost == 1) SwitchOn<NotFireBoost>();
    if (typeBoost == 2) SwitchOn<BoostDoubleCoin>();
    if (typeBoost == 3) SwitchOn<BoostFastCook>();
}

void TutorialMap::onCompleteTutorial(int id) { FinishTutorial(fmt::format("TutorialLevel{}", id)); }

void TutorialMap::ClickNextLevel() {
    FinishTutorial("TutorialMap1");
    MapReturn::levelIsWanted(GridMapControl::NextLevel());
}

void TutorialMap::OpenFirstCard() {
    constexpr int kFirstCard = 6;
    if (GameConstan::GetLevelUnlock() >= kFirstCard) return;
    if (LoadData::instance) LoadData::instance->LoadShowLevel();
    DataSyncUtils::SetInt("TutorialCard", 1);
}

void TutorialMap::FinishTutorialUnlockCard() {
    OpenFirstCard();
    Leave();
}

// Whatever else is due comes up when the panel has slid away.
void TutorialMap::FinishStreets() {
    FinishTutorial("TutorialStreets");
    ScrollNavication::intance->ClickButton();
    MapWindow::Cover(true);  // a quick finger shall open nothing on the panel that slides away
    After(
        kScroll, [] { MapReturn::arrivalGoesOn(); }, Clock::Real);
}

void TutorialMap::ClickStep44() { ScrollNavication::intance->ClickButton(); }

void TutorialMap::CollectFirstLollipops() {
    Remember("TutorialLevel8");
    if (CupcakeManage::intance) CupcakeManage::intance->ClickBtnCupcake();
    SetStep(MapStep::Lollipops);
}

void TutorialMap::ClickPlay() {
    onCompleteTutorial(GameSetting.Num_Levels);
    if (GameSetting.Num_Levels == 19) QuenorAnalyticsManager::tutorial_complete();
    LevelScreen::instance->Play();
}

void TutorialMap::FinishTutorialEnterStar1() {
    FinishTutorial("TutorialEnterStar1");
    LevelScreen::instance->Play();
}

void TutorialMap::FinishTutorialEnterStar2() {
    FinishTutorial("TutorialEnterStar2");
    LevelScreen::instance->Play();
}

void TutorialMap::ClickStep22() {
    CanvasPopupMap::intance->ShowUnlockRes(Restaurants[1].id);
    SetStep(MapStep::OpenRestaurant);
}

void TutorialMap::ClickStep23() {
    FinishTutorial("TutorialOpenRestaurant");
    UnlockRestaurant::intance->ClickButton();
}

void TutorialMap::onClickSpinButton() {
    Leave();
    WheelScene::instance->spinWheel->Spin();
}

// Nobody is asked twice: the map's button is there for another time, also without a network.
void TutorialMap::FinishRating() {
    Remember("TutorialRating");
    FinishTutorial("TutorialLevel13");
}

void TutorialMap::ClickbtnSureStep5() {
    FinishRating();
    if (Rating::Send()) GoOnToLevel();
}

void TutorialMap::ClickbtnLaterStep5() {
    FinishRating();
    GoOnToLevel();
}

void TutorialMap::ShowPopupRate() {
    FinishRating();
    CanvasPopupMap::intance->ShowPopupRating();
}

void TutorialMap::ClickOpenEndless() {
    EndlessMapControl::instance->ClickEndlessTutorial();
    if (!PopupGoalEndless::instance) return Leave();  // an old run is paid first
    PopupGoalEndless::instance->ShowAsFree();
    SetStep(MapStep::NightPlay);
}

void TutorialMap::ClickPlayEndless() {
    FinishTutorial(SupportEndless::KEY_OPEN_ENDLESS);
    PopupGoalEndless::instance->PlayEffectUnlock();
    SupportEndless::isTutorial = true;
}

void TutorialMap::ShowGiftBoxRate() {
    static constexpr ModelReward kThanks{.whisk = 20, .boostPan = 3};
    FinishTutorial("TutorialLevel13");
    const auto note = [] { ChangeLogHelper::Book(EVENT_NAME::RATE_REWARD, kThanks.whisk); };
    const auto goOn = [] {
        if (instance && Rating::MayAsk()) instance->SetStep(MapStep::Rate);
        else GoOnToLevel();
    };
    UIManager::Instance().CreateGiftBoxAutoDestroy(*SceneHandle::live->canvasParent, kThanks, kAbove, goOn, note);
}
