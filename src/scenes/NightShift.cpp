// The night shift: its popups on the map, and what it adds to any kitchen.
#include "core/state/GameSetting.h"
#include "core/state/Pen.h"
#include "core/support/Registration.h"
#include "endless/ComboEndless.h"
#include "endless/EndlessManager.h"
#include "endless/EndlessMapControl.h"
#include "endless/FinishEndless.h"
#include "endless/FxError.h"
#include "endless/QuitEndless.h"
#include "endless/RewardEndlessMap.h"
#include "endless/TopBarEndless.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Template.h"
#include "lessons/NightHints.h"
#include "lessons/Teacher.h"
#include "lessons/TutorialMap.h"
#include "level/GameManage.h"
#include "level/PlayerController.h"
#include "level/TopBar.h"
#include "map/LoadData.h"
#include "map/MapController.h"
#include "scenes/Hidden.h"
#include "scenes/LevelScreens.h"
#include "scenes/Map.h"
#include "scenes/Press.h"
#include "scenes/Scenery.h"
#include "scenes/TryOut.h"
#include "ui/popups/UIEffectHandle.h"

namespace {
constexpr int kAboveLessons = 10;

void Goal(Object& popup, EndlessMapControl& entry) {
    auto& goal = popup.Add<PopupGoalEndless>();
    entry.popupGoalEndless = goal;
    Object& panel = popup["panelObject"];
    Object& play = panel["btnPlay"];
    goal.prepareDecorating = MapController::PrepareDecorating;
    Press(play, [&entry, &goal] { entry.SetEventEndless(goal.indexRestaurant); });
    Press(panel["btnClose"], [&goal] { goal.Close(); });
    Press(panel["Side/btnUpgrade"], [&goal] { goal.ClickBtnUpgrade(); });
    Press(panel["Side/btnDecorate"], [&goal] { goal.ClickBtnDecorate(); });

    Object& ticket = Hidden(popup, "NeedTicket", "screens/night-ticket");
    goal.popupNeedTicket = ticket.Add<KeptPopup>();
    goal.txtPriceTicket = ticket["panelObject/btnBuy/txtPrice"].Get<Text>();
    Press(ticket["panelObject/btnBuy"], [&goal] { goal.BuyTicket(); });
    Press(ticket["panelObject/btnClose"], [&goal] { goal.popupNeedTicket->Close(); });

    Object& coins = Hidden(popup, "NeedCoins", "screens/night-coins");
    goal.popupCoin = coins.Add<KeptPopup>();
    for (const char* button : {"panelObject/btnOK", "panelObject/btnClose"})
        Press(coins[button], [&goal] { goal.ClosePopupCoin(); });
}

void InterruptedRun(Object& popup) {
    auto& owed = popup.Add<RewardEndlessMap>();
    Object& panel = popup["panelObject"];
    Press(panel["btnOK"], [&owed] { owed.ClickBtnOke(); });
}

bool ShowLessonIfDue() {
    const bool isDue =
        SupportEndless::GetLevelRestaurant(0) && Preferences::GetInt(SupportEndless::KEY_OPEN_ENDLESS) == 0;
    return isDue && TutorialMap::instance->SetStep(MapStep::NightHouse);
}

void OnMap(Object& canvas, LoadData& arrival) {
    auto& entry = canvas.Add<EndlessMapControl>();
    Goal(Hidden(canvas, "NightShift", "screens/night-start"), entry);
    entry.popupRewardEndless = Hidden(canvas, "NightReward", "screens/night-owed");
    InterruptedRun(*entry.popupRewardEndless);
    arrival.Add(Arrival::EndlessLesson, ShowLessonIfDue);
    arrival.Add(Arrival::InterruptedRun, [&entry] { return entry.ShowInterruptedRun(); });
    arrival.Add(Arrival::NightShiftAgain, [&entry] { return entry.ComeBackToPopup(); });
}

TopBarEndless& Bar(Object& drawn) {
    auto& bar = drawn.Add<TopBarEndless>();
    for (const LevelRule* rule : {&GoalTypes::NoBurn, &GoalTypes::NoLeaving, &GoalTypes::NoTrash}) {
        Object& badge = drawn["Rules"][rule->picture];
        bar.badges.at(rule->broken) = badge;
        ExplainOnTap(badge, rule->text);
    }
    drawn.Show();
    return bar;
}

Object& Banner(Object& screen) {
    screen.Add<FxError>();
    screen.drawOrder = kAboveLessons;
    return screen;
}

Object& Finish(Object& screen) {
    auto& finish = screen.Add<FinishEndless>();
    screen.drawOrder = kAboveLessons;
    Press(*finish.btnGreat, [&finish] { finish.ClickGreat(); });
    return screen;
}

// The room goes dark behind the guests; they and the stations stay in the light.
void Dusk(Object& canvas) {
    const int behindGuests = canvas["BehindGuests"].Index();
    Object& dusk = canvas.AddChild("Dusk");
    dusk.SetIndex(behindGuests);
    dusk.rect = {-1000, -40, 2000, 440};
    dusk.Add<Image>("night/dusk").catchesTouch = false;
    Scenery::LightTheTable(canvas);
}

void InKitchen(GameManage& level) {
    if (!GameSetting.isEndlessLv) return;
    Dusk(level.object);
    for (const Ref<Object>& tip : level.coins) Drawn((*tip)["Heap"])->Show("night/points");
    Object& panel = *level.canvasParent;
    Object& night = panel.AddChild("NightShift");
    night.Hide();
    auto& run = night.Add<EndlessManager>();
    run.topBar = Bar(Hidden(TopBar::instance->object, "Night", "screens/night-bar"));
    run.FxError = Banner(Hidden(panel, "FxError", "screens/night-mishap"));
    run.popupFinish = Finish(Hidden(panel, "FinishEndless", "screens/night-finish"));
    (*level.popupPause)["Side/btnReset"].Hide();  // another night takes another ticket
    night.Show();
    TeachAtNight(run);
}

void Quit(Object& popup) {
    auto& quit = popup.Add<QuitEndless>();
    popup.drawOrder = kAboveLessons;
    Object& panel = popup["panelObject"];
    Press(panel["btnNo"], [&quit] { quit.ClickBtnOke(); });
    for (const char* stay : {"btnYes", "btnClose"}) Press(panel[stay], [&quit] { quit.Close(); });
}

void Gems(Object& cheer) { cheer.Add<ComboEndless>(); }

template <class T>
void RegisterHint() {
    Template::Register({std::string("Prefab/Tutorial/") + T::kKey, "screens/lesson", [](Object& drawn) {
                            drawn.Add<Teacher>();
                            drawn.Add<T>();
                        }});
}

// A night that is under way: so many rounds are reached.
void TryRun(const std::string& name, const Restaurant& restaurant, int stage, void (*then)() = nullptr) {
    const auto build = [&restaurant, stage, then](Object& canvas) {
        if (stage > 0 || then) Preferences::SetInt(TutorialEndless::kKey, 1);
        EndlessMapControl::PrepareRun(restaurant.Endless());
        Scenes::Find(restaurant.KitchenScene())->behave(canvas);
    };
    TryOut::Over("screens/kitchen-" + std::string(restaurant.place), build, name, [stage, then] {
        for (int i = 0; i < stage; ++i) {
            Pen<LevelRun>.Current_Coins = SupportEndless::GoalEndless * 11 / 10;
            TopBar::instance->updateProgressCoin();
        }
        if (then) then();
    });
}

void TeachFrom(int step) {
    Preferences::DeleteKey(TutorialEndless::kKey);
    TeachAtNight(*EndlessManager::instance);
    if (TutorialEndless::intance) TutorialEndless::intance->SetStep(step);
}

void RegisterTryOuts() {
    const auto tryPopup = [](const char* name, void (*open)()) {
        TryOut::OverMap(name, [open] {
            Pen<RunningGame>.deleteTutorialMap = true;
            Preferences::SetInt(SupportEndless::KEY_OPEN_ENDLESS, 1);
            Preferences::DeleteKey(SupportEndless::KEY_LEVEL_ENDLESS);  // a night that is owed would come first
            open();
        });
    };
    tryPopup("night/locked", [] { EndlessMapControl::instance->ClickEndlessLevel(2); });
    tryPopup("night/start", [] {
        EndlessMapControl::instance->ClickEndlessLevel(0);
        PopupGoalEndless::instance->PlayEffectUnlock();
    });
    tryPopup("night/no-ticket", [] {
        EndlessMapControl::instance->ClickEndlessLevel(0);
        PopupGoalEndless::instance->ShowPopupNeedTicket();
    });
    tryPopup("night/no-coins", [] {
        EndlessMapControl::instance->ClickEndlessLevel(0);
        PopupGoalEndless::instance->ShowPopupCoin();
    });
    tryPopup("night/interrupted", [] {
        Preferences::SetInt(SupportEndless::KEY_LEVEL_ENDLESS, 3);
        EndlessMapControl::instance->ShowInterruptedRun();
    });
    for (const Restaurant& restaurant : Restaurants)
        TryRun("night/" + std::string(restaurant.place), restaurant, SupportEndless::kLastStage, [] {
            for (const char* hint : {TutorialVipEndless::kKey, TutorialNoel::kKey}) Preferences::SetInt(hint, 1);
        });
    const Restaurant& diner = Restaurants.front();
    TryRun("night/first", diner, 0);
    TryRun("night/first-rounds", diner, 0, [] { TeachFrom(1); });
    TryRun("night/first-rules", diner, 0, [] { TeachFrom(2); });
    // The star guest and the festive one have to walk in first: --after 20
    TryRun("night/star", diner, SupportEndless::kLastStage, [] { Preferences::SetInt(TutorialNoel::kKey, 1); });
    TryRun("night/festive", diner, 1, [] {
        std::erase_if(GameManage::instance->Player,
                      [](const Ref<Object>& person) { return !person->Get<PlayerController>()->isNoel; });
    });
    TryRun("night/run", diner, 3, [] { Pen<LevelRun>.Current_Coins = SupportEndless::GoalEndless - 1; });
    TryRun("night/mishap", diner, 5, [] { ShiftNews::Mishap(LevelRun::NoBurn); });
    TryRun("night/result", diner, 6, [] {
        Pen<LevelRun>.typeError = LevelRun::NoBurn;
        EndlessManager::instance->ShowPopupFinish();
        FinishEndless::instance->After(3, [] {
            const auto claim = FinishEndless::instance->object.GetBelow<UIEffectHandle>()->callBackClaim;
            claim();
        });
    });
    TryRun("night/result-empty", diner, 0, [] {
        Pen<LevelRun>.typeError = LevelRun::NoCusLeave;
        EndlessManager::instance->ShowPopupFinish();
    });
    TryRun("night/leave", diner, 1, [] { ShiftNews::RunIsLeft(); });
}
}  // namespace

const Registration kNightShift([] {
    MapIsBuilt.Listen(OnMap);
    ShiftNews::Began.Listen(InKitchen);
    Template::Register({"Prefab/gamePlay/QuitEndless", "screens/night-leave", Quit});
    Template::Register({"Prefab/gamePlay/ComboEndless", "screens/night-gems", Gems});
    RegisterHint<TutorialEndless>();
    RegisterHint<TutorialVipEndless>();
    RegisterHint<TutorialNoel>();
    RegisterTryOuts();
});
