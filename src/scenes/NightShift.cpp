// The night shift: its popups on the map, and what it adds to any kitchen.
#include "core/screen/Layer.h"
#include "core/state/GameSetting.h"
#include "core/support/Registration.h"
#include "core/wallet/GameConstan.h"
#include "endless/ComboEndless.h"
#include "endless/EndlessManager.h"
#include "endless/EndlessMapControl.h"
#include "endless/FinishEndless.h"
#include "endless/FxError.h"
#include "endless/PopupGoalEndless.h"
#include "endless/QuitEndless.h"
#include "endless/RewardEndlessMap.h"
#include "endless/TopBarEndless.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Template.h"
#include "lessons/NightHints.h"
#include "lessons/TutorialMap.h"
#include "level/GameManage.h"
#include "level/TopBar.h"
#include "map/LoadData.h"
#include "map/MapController.h"
#include "scenes/Hidden.h"
#include "scenes/LevelScreens.h"
#include "scenes/Map.h"
#include "ui/effects/Tie.h"

namespace {
// The tap reads indexRestaurant only when it comes, so the popup can serve one restaurant after
// another without being tied again.
void Goal(Object& popup, EndlessMapControl& entry) {
    auto& goal = popup.Add<PopupGoalEndless>();
    entry.popupGoalEndless = goal;
    Object& panel = popup["panelObject"];
    Object& play = panel["btnPlay"];
    goal.prepareDecorating = MapController::PrepareDecorating;
    Tie(play, [&entry, &goal] { entry.SetEventEndless(goal.indexRestaurant); });

    // The ticket and coin popups are built once, hidden inside this one, and goal keeps hold of
    // both. Their buttons go through goal, which must therefore live as long as they do.
    Object& ticket = Hidden(popup, "NeedTicket", "screens/night-ticket");
    goal.popupNeedTicket = ticket.Add<KeptPopup>();
    goal.txtPriceTicket = ticket["panelObject/btnBuy/txtPrice"].Get<Text>();
    Tie(ticket["panelObject/btnBuy"], [&goal] { goal.BuyTicket(); });
    Tie(ticket["panelObject/btnClose"], [&goal] { goal.popupNeedTicket->Close(); });

    Object& coins = Hidden(popup, "NeedCoins", "screens/night-coins");
    goal.popupCoin = coins.Add<KeptPopup>();
    for (const char* button : {"panelObject/btnOK", "panelObject/btnClose"})
        Tie(coins[button], [&goal] { goal.ClosePopupCoin(); });
}

// Tells the arrival whether a lesson has begun. SetStep is reached only when the lesson is due, so
// a player who knows the night shift already never moves the tutorial.
bool ShowLessonIfDue() {
    const bool isDue = SupportEndless::GetLevelRestaurant(0) && !GameConstan::Knows(Feature::NightShift);
    return isDue && TutorialMap::instance->SetStep(MapStep::NightHouse);
}

// Builds the night's popups first, as the turns added below work through entry. The turns run
// later, when the map is alive.
void OnMap(Object& canvas, LoadData& arrival) {
    auto& entry = canvas.Add<EndlessMapControl>();
    Goal(Hidden(canvas, "NightShift", "screens/night-start"), entry);
    entry.popupRewardEndless = Hidden(canvas, "NightReward", "screens/night-owed");
    entry.popupRewardEndless->Add<RewardEndlessMap>();
    arrival.Add(Arrival::EndlessLesson, ShowLessonIfDue);
    arrival.Add(Arrival::InterruptedRun, [&entry] { return entry.ShowInterruptedRun(); });
    arrival.Add(Arrival::NightShiftAgain, [&entry, &from = arrival.comesFor] {
        // The exchange reads the wish to return and clears it in one step, so it is granted once.
        // Any state but Normal opens the restaurant and returns true; a second call finds Normal
        // and returns false. The state is held by reference, so the clearing reaches the arrival's
        // own record.
        if (std::exchange(from.StateEndless, MapReturn::Normal) == MapReturn::Normal) return false;
        entry.ClickEndlessLevel(from.Id_Restaurant_Click);
        return true;
    });
}

// The night's rules stand between the combo and the pause, also on a tablet.
void MakeRoomForRules(Object& combo) {
    // Shrinks the combo to 88 percent, so 100 units become 88, and moves it 10 to the left. The
    // scale is set outright, while the shift adds up if this runs twice on the same combo.
    combo.scale = {0.88f, 0.88f};
    combo.position.x -= 10;
}

TopBarEndless& Bar(Object& drawn) {
    auto& bar = drawn.Add<TopBarEndless>();
    for (const LevelRule* rule : {&GoalTypes::NoBurn, &GoalTypes::NoLeaving, &GoalTypes::NoTrash}) {
        Object& badge = drawn["Rules"][rule->picture];
        // Badges are filed under the way their rule is broken, so that the bar can find the right
        // one from a mishap. at() looks up a place and does not make one: TopBarEndless must
        // already have a place for each of these three.
        bar.badges.at(rule->broken) = badge;
        ExplainOnTap(badge, rule->text);
    }
    // The bar arrives hidden and is shown only once its badges are set.
    drawn.Show();
    return bar;
}

// Draws the banner on the evening's layer but leaves it hidden, as the caller passed it in.
Object& Banner(Object& screen) {
    screen.Add<FxError>();
    screen.drawOrder = Layer::Evening;
    return screen;
}

Object& Finish(Object& screen) {
    screen.Add<FinishEndless>();
    screen.drawOrder = Layer::Evening;
    return screen;
}

// Hears of every level that begins, and leaves ordinary ones untouched. A night needs the door,
// the canvas, the pause popup and TopBar::instance to exist by now, since all are used without a
// check.
void InKitchen(GameManage& level) {
    if (!GameSetting.isEndlessLv) return;
    for (const Ref<Object>& tip : level.door.coins) Drawn((*tip)["Heap"])->Show("night/points");
    Object& panel = *level.canvasParent;
    Object& night = panel.AddChild("NightShift");
    // The night stays hidden until its bar, banner and finish screen are in place, so that the run
    // comes into view with all of them set. The lesson comes last, for it is given the complete
    // run.
    night.Hide();
    auto& run = night.Add<EndlessManager>(level);
    const TopBar& bar = *TopBar::instance;
    MakeRoomForRules(*bar.barCombo);
    run.topBar = Bar(Hidden(bar.object, "Night", "screens/night-bar"));
    run.FxError = Banner(Hidden(panel, "FxError", "screens/night-mishap"));
    run.popupFinish = Finish(Hidden(panel, "FinishEndless", "screens/night-finish"));
    (*level.popupPause)["Side/btnReset"].Hide();  // another night takes another ticket
    night.Show();
    TeachAtNight(run);
}

void Quit(Object& popup) {
    popup.Add<QuitEndless>();
    popup.drawOrder = Layer::Evening;
}
}  // namespace

// The map's part and the kitchen's part hang on separate announcements, so neither needs the other
// to be built first.
const Registration kNightShift([] {
    MapIsBuilt.Listen(OnMap);
    LevelNews::Began.Listen(InKitchen);
    Template::Register({"Prefab/gamePlay/QuitEndless", "screens/night-leave", Quit});
    Template::Register(
        {"Prefab/gamePlay/ComboEndless", "screens/night-gems", [](Object& drawn) { drawn.Add<ComboEndless>(); }});
    TutorialEndless::Register();
    TutorialVipEndless::Register();
    TutorialNoel::Register();
});
