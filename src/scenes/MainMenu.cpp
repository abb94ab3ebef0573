// What the map looks after before anything else: the settings, progress from older days, promotions, and the testers.
#include "map/MainMenu.h"

#include "core/screen/SceneHandle.h"
#include "core/support/Registration.h"
#include "engine/stage/Template.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "map/LoadData.h"
#include "map/MapController.h"
#include "map/Migration.h"
#include "map/Promotion.h"
#include "map/TestButton.h"
#include "online/DataLoginUtils.h"
#include "online/GPGS_CloudSave.h"
#include "scenes/Map.h"
#include "scenes/PretendServices.h"
#include "scenes/tryouts/TryOut.h"
#include "ui/effects/Screen.h"
#include "ui/effects/Tie.h"

namespace {
// Makes a drawn text editable and starts it with the words already shown, so the default values of
// the fields live in the drawing. There must be a text below the object.
InputField& Line(Object& drawn) {
    auto& line = drawn.Add<InputField>();
    line.text = drawn.GetBelow<Text>()->Shown();
    return line;
}

void Switches(Object& popup) {
    auto& frame = popup.Add<Popup>();
    popup.Add<TesterPanel>();
    Object& panel = popup["panelObject"];
    Tie(panel["btnReset"], TesterPanel::ClickResetLv);
    Tie(panel["btnStars"], TesterPanel::Add10Card);
    Tie(panel["btnTicket"], TesterPanel::Add1Ticket);
    // Exactly one of the two parts is shown, depending on whether a cloud service is plugged in.
    // This is decided while the popup is being built, so a service that comes later does not
    // change an open panel.
    panel["Cloud"].Show(GPGS_CloudSave::service != nullptr);
    panel["NoCloud"].Show(!GPGS_CloudSave::service);
    TesterPanel::Init();
    Tie(panel["Cloud/btnList"], TesterPanel::ShowUI);
    Tie(panel["btnClose"], [&frame] { frame.Close(); });

    panel["txtFPS"].Add<FpsDisplay>();
    Object& range = panel["Range"];
    auto& stars = range.Add<TestButton>();
    // The three fields are independent inputs of the same TestButton, which sits on their common
    // parent.
    stars.input1 = Line(range["input1"]);
    stars.input2 = Line(range["input2"]);
    stars.input3 = Line(range["input3"]);
}

void Promote(Object& popup) {
    popup.Add<RewardPromote>();
    // Runs on real time, so the emblem shakes even when the game's own time stands still.
    Tween::ShakeTurn(popup["panelObject/Emblem"], 7, 4, 0.8f).Delay(0.4f).Real();
}

void JoinMap(Object& canvas, LoadData& arrival) {
    canvas.Add<MainMenu>();
    Tie(canvas["testButton"], [] { SceneHandle::Open("Prefab/Map/TesterPanel"); });
    // Thanks to the short circuit, CheckLevelSushi is not called at all unless a migration is due.
    arrival.Add(Arrival::Migration, [] { return Migration::IsDue() && Migration::CheckLevelSushi(); });
    arrival.Add(Arrival::Promotion, [] { return Promotion::LoadValueForPromoFromDB(DataLoginUtils::GetDeviceID()); });
}

const Registration kMainMenu([] {
    Template::Register({"Prefab/Map/TesterPanel", "screens/map-testers", Switches});
    Template::Register(
        {"Prefab/Map/ChangeRestaurant", "screens/map-moved", [](Object& drawn) { drawn.Add<UIRewardSushi>(); }});
    Template::Register({"Prefab/Map/PopPromote", "screens/map-promotion", Promote});
    // The menu joins a map that is already put together, so canvas["testButton"] and the arrival
    // exist by the time JoinMap runs.
    MapIsBuilt.Listen(JoinMap);
    TryOut::OverMap("popup/testers", [] { SceneHandle::Open("Prefab/Map/TesterPanel"); });
    TryOut::OverMap("popup/testers-cloud", [] {
        // The service must be there before the panel opens, because Switches looks for it only
        // once, when it chooses between "Cloud" and "NoCloud".
        PlugInForThisScene();
        SceneHandle::Open("Prefab/Map/TesterPanel");
    });
    TryOut::OverMap("popup/moved", [] { SceneHandle::Open("Prefab/Map/ChangeRestaurant"); });
    TryOut::OverMap("popup/promotion", [] {
        // A made-up promotion of 2000 coins, 20 whisks and two lollipops, shown without asking
        // LoadValueForPromoFromDB.
        Promotion::ShowPopupPromote({.coin = 2000, .whisk = 20, .boosters = {{Booster::Lollipop, 2}}}, "try");
    });
});
}  // namespace
