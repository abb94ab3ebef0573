/*
 * Turns a screen and an action into a numbered, named scene, and registers such scenes for the
 * popups, the course of an evening and single levels. A scene first builds its screen and then
 * adds an Opener, which runs the action when it starts. OverMap and OverKitchen supply the screen,
 * while TryLevel prepares the kitchen that belongs to a given level. The actions work on shared
 * state, written through Pen, the purse and the learned lessons, and on live instances such as
 * GameManage::instance. They can therefore run only once the screen stands, and state that a popup
 * reads has to be written before the popup is opened.
 */
#include "scenes/tryouts/TryOut.h"

#include "boosters/BoostFixError.h"
#include "core/screen/Lacks.h"
#include "core/screen/Layer.h"
#include "core/screen/SceneHandle.h"
#include "core/state/GameSetting.h"
#include "core/support/Registration.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Purse.h"
#include "engine/stage/Scenes.h"
#include "engine/store/Preferences.h"
#include "kitchens/burger/FoodManage.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/Pan.h"
#include "kitchens/common/Place.h"
#include "lessons/HandPointer.h"
#include "lessons/Hints.h"
#include "lessons/TutorialBoostGamePlay.h"
#include "level/CoinsEffect.h"
#include "level/ComboRun.h"
#include "level/Congratualation.h"
#include "level/GameManage.h"
#include "level/PauseGameControll.h"
#include "level/PlayerController.h"
#include "level/TopBar.h"
#include "map/MapController.h"
#include "numbers/LevelReader.h"
#include "scenes/Kitchens.h"
#include "scenes/Map.h"
#include "scenes/PretendServices.h"
#include "scenes/tryouts/MadeUp.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/UIManager.h"
#include "ui/popups/UIMessageBox.h"

namespace {
// One reward with every kind of content that the chest try-outs use. The booster counts run from 1
// to 6 without repeating, so a count shown beside the wrong booster stands out.
constexpr ModelReward kEverything{.coin = 1000,
                                  .whisk = 25,
                                  .boosters = {{Booster::HappyHour, 1},
                                               {Booster::Lollipop, 2},
                                               {Booster::Groceries, 3},
                                               {Booster::NoBurning, 4},
                                               {Booster::DoubleCoins, 5},
                                               {Booster::FastCooking, 6}},
                                  .infiniteHeart = 5400,
                                  .tickets = 3};

// Needs a live scene, since the chest is hung on its canvas. With opensItself false it is left to
// the player to open it.
void Chest(const ModelReward& reward, bool opensItself) {
    UIManager::Instance().CreateGiftBoxAutoDestroy(*SceneHandle::live->canvasParent, reward, Why::Makers,
                                                   Layer::OverPopup, {}, opensItself);
}

void Message(UIMessageBox::MsgBoxData data) {
    UIManager::Instance().CreateUIMsgBox(*SceneHandle::live->canvasParent).Init(std::move(data), Layer::OverPopup);
}

// Shows the level screen as it looks before playing for the given star. The player must then hold
// one star less: for star 3 the level is set to 2 stars, and for star 1 to none. Everything is
// loaded before Show, so that the screen finds the right numbers.
void BeforeLevel(int level, int star) {
    // These count as known already, so that no lesson about them lies over the popup.
    for (const Booster known : {Booster::DoubleCoins, Booster::NoBurning}) GameConstan::Learn(known);
    for (const Feature known : {Feature::HotLevel, Feature::LastEvening, Feature::Decoration})
        GameConstan::Learn(known);
    GameConstan::SetLevelOpen(level);
    LevelStars::Set(level, star - 1);
    LevelReader::LoadInfoGameplay(level, star);
    MapController::instance->levelScreen->Show();
}

// Popups over the map. The entries are plain function pointers, so a lambda here can't capture
// anything and has to find what it needs through instances.
const struct {
    const char* name;
    void (*open)();
} kTryOuts[] = {
    {"popup/chest",
     [] {
         Chest({.coin = 500, .whisk = 10, .boosters = {{Booster::Lollipop, 2}}}, false);
     }},
    {"popup/chest-one",
     [] {
         Chest({.boosters = {{Booster::DoubleCoins, 2}}}, true);
     }},
    {"popup/chest-full", [] { Chest(kEverything, true); }},
    {"popup/message",
     [] {
         const auto words = [](const char* key) { return LocalizationText::GetText(key); };
         Message({.msg = words("log-out-question"), .txtYes = words("yes"), .txtNo = words("no")});
     }},
    {"popup/message-one",
     [] { Message({.msg = LocalizationText::GetText("login-failed"), .txtYes = LocalizationText::GetText("ok")}); }},
    {"popup/waiting",
     [] { UIManager::Instance().CreateLoadIndicator(*SceneHandle::live->canvasParent, Layer::OverPopup); }},
    {"popup/no-internet", [] { PlayerLacks(Lacks::Network); }},
    {"popup/settings", [] { SceneHandle::Open("Prefab/Settings"); }},
    {"popup/loading", [] { SceneHandle::Open("Prefab/loading"); }},
    {"popup/terms", [] { SceneHandle::Open("Prefab/TermsAndPolicy"); }},
    {"popup/level-start", [] { BeforeLevel(13, 1); }},
    {"popup/level-start-hard", [] { BeforeLevel(15, 3); }},
    {"popup/level-start-new-kitchen",
     [] {
         // The coins are set before the level screen is shown, so that it opens with this purse.
         Purse::Set(&ModelReward::coin, 6000);
         BeforeLevel(101, 1);
     }},
    {"popup/endless-hearts",
     [] {
         Purse::Give({.infiniteHeart = 5400}, Why::Makers);
         SceneHandle::Open("Prefab/Map/PopupInfiniteHeart");
     }},
    {"popup/all-levels", [] { SceneHandle::Open("Prefab/Map/AllLevels"); }},
    {"popup/coming-soon", [] { SceneHandle::Open("Prefab/Map/ComingSoon"); }},
    {"popup/whats-new", [] { SceneHandle::Open("Prefab/Map/WhatNews"); }},
};

// The popups of a level, over a kitchen at work.
constexpr int kTriedLevel = 11;

// An evening with most of the coins earned, and the goal not reached.
GameManage& Halfway(GameManage& level) {
    // Other helpers call this first and then overwrite single values, so a value that has to
    // differ must be written after it.
    Purse::Change({.whisk = 60}, Why::Makers);  // enough for the first offer
    // With a coin goal the till holds four fifths of it: a STAR1 of 500 gives 400 coins. Other
    // goals don't depend on the till, so a fixed sum does. STAR1 is read here, which is why a
    // try-out that loads another level has to load it before calling Halfway.
    Pen<LevelRun>.Current_Coins = GameSetting.LevelCoin() ? GameSetting.STAR1 * 4 / 5 : 265;
    Pen<LevelRun>.Current_Cus = 7;
    Pen<LevelRun>.numTip = 24;
    Pen<LevelRun>.numCombo = GameSetting.LevelCoin() ? 35 : 0;
    // Pen writes the fields directly, so the bar has to be told to catch up.
    TopBar::instance->updateProgressCoin();
    (*level.canvasParent)["Goal"].Hide();
    // Handing the level back lets callers chain the next step, as in Halfway(level).verdict.Win().
    return level;
}

// The pause popup has to be brought up first, because the way back to the map is a button on it.
void Leave(GameManage& level) {
    Halfway(level).PauseGame();
    level.popupPause->Get<PauseGameControll>()->ClickBackMap();
}

// Shows every cheer at once: a full counter, a reached goal and a combo.
void Cheers(GameManage& level) {
    Halfway(level).door.Init3Character();
    level.After(9, [&level] {
        // Coins and guests both get the value of the goal, so it is reached whichever of the two
        // the level counts.
        Pen<LevelRun>.Current_Coins = Pen<LevelRun>.Current_Cus = GameSetting.STAR1;
        TopBar::instance->updateProgressCoin();
        level.object["Closed"].Show();
        for (PlayerController* guest : level.door.GetPlayer()) {
            // Set anew for each guest, so that every call to Served starts from the same combo
            // with its time at zero, whatever the call before has changed.
            Pen<LevelRun>.coutCombo = 2;
            Pen<LevelRun>.coutTimeCombo = 0;
            ComboRun::Served(guest->object);
        }
        for (const Ref<Object>& tip : level.door.coins) {
            // The bonus is written before the tip is shown, so that it appears with it.
            tip->Get<CoinsEffect>()->bonus = 3;
            tip->Show();
        }
        // Takes the second tip, so the door must have at least two.
        HandPointer::PointAt(*level.door.coins[1]);
    });
}

// Serves the guests one dish a second, without cooking.
void Serve(GameManage& level) {
    Halfway(level).door.Init3Character();
    // Each call serves one dish at most: it takes the first guest who has ordered and has a dish
    // on the menu, and returns from within the loops. Codes that the menu doesn't know are passed
    // over, and if nobody is waiting for a dish, nothing happens.
    const auto serveNext = [&level] {
        for (const PlayerController* guest : level.door.GetPlayer())
            for (const int code : guest->idFood)
                if (const Dish* dish = Kitchen::instance->menu.Find(code); dish && guest->HasOrdered()) {
                    Place& plate = *Kitchen::instance->Places(RowName::Dish).front();
                    // Clears the plate before filling it, so that leftovers don't mix with the new
                    // dish. All the ingredients then go on at once, and the click hands the dish
                    // over as a player's tap would.
                    plate.Clear();
                    plate.Put(dish->madeOf, plate.object.CanvasPosition());
                    return plate.ClickButton();
                }
    };
    // The twelve calls are planned ahead, the first after 6 seconds and the last after 6 + 1.1 *
    // 11 = 18.1. The lambda keeps a reference to the level, which has to outlive them.
    for (int dish = 0; dish < 12; ++dish) level.After(6 + 1.1f * static_cast<float>(dish), serveNext);
}

// Ends the evening with so many percent of the goal reached.
void OfferHelp(GameManage& level, const Ref<Object> Verdict::*help, int percent,
               LevelRun::TypeError why = LevelRun::NoEnoughGoal) {
    // Halfway comes first because it fills the till to four fifths; the line below replaces that.
    // With a STAR1 of 500 and 65 percent, 500 * 65 / 100 = 325 coins remain.
    Halfway(level);
    Pen<LevelRun>.Current_Coins = GameSetting.STAR1 * percent / 100;
    Pen<LevelRun>.TIME_LEVEL = 0;
    TopBar::instance->updateProgressCoin();
    // The caller names the popup by a pointer to a member of Verdict, since the level and its
    // popups don't exist when the table is written. The parentheses are needed, so that the member
    // is picked before the Ref is followed.
    level.verdict.Offer(*(level.verdict.*help), why);
}

// The level's numbers are loaded first, as Halfway reads the goal from them. Lose comes before
// Open, which is handed the verdict's _gameLose.
void Feast(GameManage& level, const Restaurant& restaurant) {
    LevelReader::LoadInfoGameplay(restaurant.lastLevel, GameSetting.Num_Class);
    Halfway(level).verdict.Lose(LevelRun::NoEnoughGoal);
    Congratualation::Open(*level.verdict._gameLose);
}

// Evenings over the diner's kitchen. Diner has loaded level 11 for its third star before any of
// these run, and entries that need other rules load their own level before calling Halfway.
const struct {
    const char* name;
    void (*open)(GameManage& level);
} kEvenings[] = {
    {"level/serving", Serve},
    {"level/guest-lost",
     [](GameManage& level) {
         // Both lessons count as known, so that neither steps in when the guest loses patience.
         for (const std::string_view lesson : {TutorialCustomer::kKey, TutorialBoostGamePlay::kAngryKey})
             GameConstan::Learn(lesson);
         Halfway(level).door.Init3Character();
         // Takes the second guest, so at least two must have come in by then.
         level.After(7, [&level] { level.door.GetPlayer()[1]->SetPatience(0); });
     }},
    {"level/cheers", Cheers},
    {"level/won",
     [](GameManage& level) {
         LevelReader::LoadInfoGameplay(GameSetting.Num_Levels, 2);  // the third star brings the lucky box
         Halfway(level).verdict.Win();
     }},
    {"level/won-jar",
     [](GameManage& level) {
         PlugInForThisScene();
         GameUtils::SetLevel(Restaurants[1].lastLevel, 1);
         // These two amounts are written before Win, so that the result can take them in.
         Pen<LevelRun>.PercentTotalCoin = 12;
         Pen<LevelRun>.WiskEarnDecorate = 2;
         Halfway(level).verdict.Win();
     }},
    {"level/lost", [](GameManage& level) { Halfway(level).verdict.Lose(LevelRun::NoEnoughGoal); }},
    {"level/lost-guests",
     [](GameManage& level) {
         LevelReader::LoadInfoGameplay(9, 3);
         Halfway(level).verdict.Lose(LevelRun::NoEnoughGoal);
     }},
    {"level/lost-burnt",
     [](GameManage& level) {
         GameConstan::Learn(Booster::NoBurning);  // the player knows the booster that would have helped
         LevelReader::LoadInfoGameplay(20, 3);
         Halfway(level).verdict.Lose(LevelRun::NoBurn);
     }},
    {"level/more-guests",
     [](GameManage& level) {
         LevelReader::LoadInfoGameplay(9, 3);
         OfferHelp(level, &Verdict::_CusBuy, 90);
     }},
    {"level/more-time", [](GameManage& level) { OfferHelp(level, &Verdict::_CusBuyTime, 80); }},
    {"level/more-time-and-till", [](GameManage& level) { OfferHelp(level, &Verdict::_CusBuyTime, 65); }},
    {"level/more-time-and-again", [](GameManage& level) { OfferHelp(level, &Verdict::_CusBuyTime, 50); }},
    {"level/more-time-in-vain", [](GameManage& level) { OfferHelp(level, &Verdict::_CusBuyTime, 20); }},
    {"level/second-chance", [](GameManage& level) { Halfway(level).verdict.BreakRule(LevelRun::NoTrash); }},
    {"level/second-chance-burnt", [](GameManage& level) { Halfway(level).verdict.BreakRule(LevelRun::NoBurn); }},
    {"level/second-chance-late",
     [](GameManage& level) { OfferHelp(level, &Verdict::popupBuyError, 80, LevelRun::NoBurn); }},
    {"level/second-chance-left", [](GameManage& level) { Halfway(level).verdict.BreakRule(LevelRun::NoCusLeave); }},
    {"level/pause", [](GameManage& level) { Halfway(level).After(0.1f, &GameManage::PauseGame); }},
    {"level/leave", Leave},
    {"level/leave-few-hearts",
     [](GameManage& level) {
         // The hearts go before the popup opens, so that it already sees the smaller number.
         Purse::Change({.hearts = -2}, Why::Makers);
         Leave(level);
     }},
    {"level/leave-endless-hearts",
     [](GameManage& level) {
         Purse::Give({.infiniteHeart = 5400}, Why::Makers);
         Leave(level);
     }},
    {"level/restaurant-done", [](GameManage& level) { Feast(level, Restaurants.front()); }},
    {"level/quit", [](GameManage&) { SceneHandle::Open("Prefab/GamePause"); }},
};

// Looks GameManage::instance up when the scene's action runs, not when it is registered, because
// no kitchen stands at that time.
std::function<void()> InKitchen(std::function<void(GameManage&)> open) {
    return [opens = std::move(open)] { opens(*GameManage::instance); };
}

// The player holds two stars on the level and plays for the third. Both calls come before
// KitchenScene, which builds the kitchen from what they leave behind.
void Diner(Object& canvas) {
    GameUtils::SetLevel(kTriedLevel, 2);
    LevelReader::LoadInfoGameplay(kTriedLevel, 3);
    KitchenScene(canvas, FoodManage::plan);
}

// Tries out a level from its beginning.
void TryLevel(
    std::string name, int level, void (*open)(GameManage&) = [](GameManage&) {}) {
    // The level decides the restaurant, and with it both the drawing and the scene that brings it
    // to life: each is looked up from the same entry, so that they match.
    const Restaurant& restaurant = RestaurantOfLevel(level);
    const auto build = [&restaurant, level](Object& canvas) {
        GameUtils::SetLevel(level, 1);
        LevelReader::LoadInfoGameplay(level, 1);
        Scenes::Find(restaurant.KitchenScene())->behave(canvas);
    };
    // Even a level without an action goes through InKitchen, so the kitchen's scene has to have
    // set GameManage::instance by then.
    TryOut::Over("screens/kitchen-" + std::string(restaurant.place), build, std::move(name), InKitchen(open));
}

// Lets a guest leave where nobody may, and takes the second chance: --after 14
void LeaveAndGoOn(GameManage& level) {
    // One lesson is learned and the other forgotten, so that of these two only TutorialCustomer's
    // can still come up after the second chance.
    GameConstan::Learn(TutorialBoostGamePlay::kAngryKey);
    GameConstan::Forget(TutorialCustomer::kKey);
    Purse::Set(&ModelReward::whisk, 100);
    level.After(9, [&level] {
        // The guests are asked for only now, nine seconds in, and the list may still be empty.
        if (const auto guests = level.door.GetPlayer(); !guests.empty()) guests.front()->SetPatience(0);
        // Counts in real time, so that the wait ends even if the game's clock stands still behind
        // the popup. Buy therefore comes about 11 seconds after the start.
        level.After(
            2, [&level] { level.verdict.popupBuyError->Get<BoostFixError>()->Buy(); }, Clock::Real);
    });
}

// Reaches the goal while guests still wait, and a rule holds until they have gone: --after 12
void ReachGoal(GameManage& level) {
    level.door.Init3Character();
    level.After(8, [] {
        // Meets a goal of coins as well as one of guests. The guests let in at the start are not
        // sent away, so the evening can't simply close here.
        Pen<LevelRun>.Current_Coins = Pen<LevelRun>.Current_Cus = GameSetting.STAR1;
        TopBar::instance->updateProgressCoin();
    });
}

// Reaches the goal, and then breaks the rule that still holds: --after 14
void LoseReachedGoal(GameManage& level) {
    ReachGoal(level);
    // ReachGoal plans its change for second 8, so second 10 falls after the goal is reached. An
    // earlier time would break the rule before that.
    level.After(10, [&level] { level.verdict.BreakRule(LevelRun::NoTrash); });
}

// Taps twice on a dish that may not be thrown away: --after 9
void TapAsIfToBin(GameManage& level) {
    level.After(8, [] {
        Place& plate = *Kitchen::instance->Places(RowName::Dish).front();
        // The ingredients are single flags joined by |, which makes them one food on the plate.
        plate.Put(FoodManage::Bun1 | FoodManage::Meat | FoodManage::Bacon, plate.object.CanvasPosition());
        for (int tap = 0; tap < 2; ++tap) plate.ClickButton();
    });
}

// Lets food burn where nothing may be thrown away: --after 10
void LetBurn(GameManage& level) {
    GameConstan::Learn(TutorialBurn::kKey);
    // The rule is written by hand, over what the level has loaded, so this try-out doesn't depend
    // on the level's own rule.
    Pen<LevelSetup>.isFinish = GoalTypes::kNoBin;
    level.After(8, [] {
        Pen<LevelRun>.burnsAfter = 0.1f;
        for (Place* place : Kitchen::instance->AllPlaces()) {
            // Other places don't burn food, so only the pans are filled.
            if (place->row.kind != PlaceRow::Pans) continue;
            place->Put(Kitchen::instance->plan.Reaching(place->row.name), place->object.CanvasPosition());
            // The timer is shortened after Put, so that placing the food can't set it back.
            // Together with burnsAfter, this leaves a tenth of a second for each of the two times.
            place->time._timeNum = 0.1f;
        }
    });
}

void ShowRecipes(GameManage&) { Kitchen::instance->object["Recipes"].Show(); }

// Waits with the action until the component starts. Over adds it after the screen is built, so the
// action finds the objects it looks for.
class Opener final : public Component {
public:
    explicit Opener(std::function<void()> open) : open_(std::move(open)) {}
    void OnStart() override {
        Pen<ThisDevice>.deleteTutorialMap = true;  // nothing else comes up meanwhile
        open_();
    }

private:
    std::function<void()> open_;
};

}  // namespace

void TryOut::Over(std::string drawing, std::function<void(Object&)> behave, std::string name,
                  std::function<void()> open) {
    // Takes the first free number from kFirst on. The number thus depends on the order of
    // registration and may shift when a try-out is added, while the name stays the same.
    int number = kFirst;
    while (Scenes::Find(number)) ++number;
    Scenes::Register({number, std::move(name), std::move(drawing),
                      [build = std::move(behave), opens = std::move(open)](Object& canvas) {
                          build(canvas);
                          // The Opener gets its own copy of the action, so the scene keeps one and
                          // can be built again.
                          canvas.AddChild("TryOut").Add<Opener>(opens);
                      }});
}

void TryOut::OverMap(std::string name, std::function<void()> open) {
    Over("screens/map", Map, std::move(name), std::move(open));
}

// For actions that need a kitchen at work; they get the running level as an argument instead of
// looking it up.
void TryOut::OverKitchen(std::string name, std::function<void(GameManage&)> open) {
    Over("screens/kitchen-burger", Diner, std::move(name), InKitchen(std::move(open)));
}

const Registration kTryingOut([] {
    // The tables come before the single levels, and since numbers are given out in turn, this
    // order decides them.
    for (const auto& one : kTryOuts) TryOut::OverMap(one.name, one.open);
    for (const auto& one : kEvenings) TryOut::OverKitchen(one.name, one.open);
    TryLevel("level/goal-coins", 11);
    TryLevel("level/goal-guests", 9);
    TryLevel("level/goal-rule", 13);
    TryLevel("level/goal-two-rules", 48);
    TryLevel("level/nearly-won", 13, ReachGoal);
    TryLevel("level/last-guests", 11, [](GameManage& level) {
        // Counts the upgrades as known, so that their lesson doesn't mix with the last guests.
        GameConstan::Learn(Feature::Upgrades);
        ReachGoal(level);
    });
    TryLevel("level/second-chance-star", 13, LoseReachedGoal);
    TryLevel("level/no-bin", 13, TapAsIfToBin);
    TryLevel("level/no-bin-burnt", 130, LetBurn);
    TryLevel("lesson/hungry-after-second-chance", 14, LeaveAndGoOn);
    TryLevel("level/board-sushi", 146, ShowRecipes);
    // Feast loads the last level of the restaurant it is given, so the final restaurant is passed
    // here to match level 250's kitchen.
    TryLevel("level/all-restaurants-done", 250, [](GameManage& level) { Feast(level, Restaurants.back()); });
    TryLevel("level/board-pizza", 188, ShowRecipes);
});
