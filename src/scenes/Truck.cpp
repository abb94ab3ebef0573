// The lollipop truck in every street, its button on the map, and its popups.
#include <cmath>

#include "boosters/CupcakeManage.h"
#include "boosters/CupcakePopups.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/SoundManager.h"
#include "core/storage/PlayerProgress.h"
#include "core/support/Registration.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/Purse.h"
#include "engine/stage/Canvas.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Stage.h"
#include "engine/stage/Template.h"
#include "engine/touch/Button.h"
#include "map/LoadData.h"
#include "scenes/Map.h"
#include "scenes/StoreParts.h"
#include "scenes/tryouts/TryOut.h"
#include "ui/bar/Counter.h"

namespace {
void TruckIn(Object& street) {
    Object& car = street["carCupcake"];
    car.Show(GameConstan::Has(Booster::Lollipop));
    Drawing::Build("screens/truck-signs", car);
    auto& truck = car.Add<CupcakeManage>();
    // The truck doesn't give way to a finger: squashed like a button, it would pull its bubble from under it.
    car.Add<Button>([&truck] { truck.ClickTruck(); });
    Tie(*truck.btnUpgrade, [&truck] { truck.ClickBtnUpgrade(); });
}

// Shows one number at a time: the lollipops that can be taken from the truck now, or else those that the player has.
class ReadyNote final : public Component {
public:
    void OnStart() override { Every(0, 0.5f, &ReadyNote::Refresh, Clock::Real); }

private:
    void Refresh() {
        const bool canTake = CupcakeManage::IsReady();
        Object& note = object["cupcakeNote"];
        if (canTake) TextAt(note, "cupcakeNoteNumber")->Show(SupportCupcake::Now().numberCupcakeReward);
        note.Show(canTake);
        object["Label"].Show(!canTake);
    }
};

// Lets the truck hop where the player sees it: at once, or when the street has brought it.
void GoToTruck() {
    SoundManager::SoundButtonClick();
    if (!CupcakeManage::intance) return;
    Object& car = CupcakeManage::intance->object;
    const bool isInSight = std::abs(car.CanvasPosition().x) < Canvas::width / 2;
    LoadData::instance->ScrollTo(car, MapWindow::kScroll);
    Tween::Wait(car, isInSight ? 0 : MapWindow::kScroll).Real().Then([&car] {
        SoundManager::Play("hops");
        Tween::Scales(car, {{{1.16f, 0.8f}, 0.1f}, {{0.9f, 1.18f}, 0.14f}, {{1.08f, 0.92f}, 0.12f}, {{1, 1}, 0.25f}},
                      Clock::Real);
    });
}

void TruckButton(Object&, LoadData&) {
    Object& button = MapButton("btnCupcake", GoToTruck, [] { return GameConstan::Has(Booster::Lollipop); });
    button.Add<ReadyNote>();
    CupcakeManage::txtNumberCupcake = button["Label"].GetBelow<Text>();
    Counter::On(*CupcakeManage::txtNumberCupcake).Show(SupportCupcake::GetNumberCupcake());
}

void TryOutTruck(const char* name, int stock, void (*then)(CupcakeManage&)) {
    TryOut::OverMap(name, [stock, then] {
        GameUtils::SetLevel(9, 1);
        Purse::Set(Booster::Lollipop, stock);
        PlayerProgress::truck = 3;
        Object& car = *Stage::Scene().GetBelow<CupcakeManage>()->btnTime->Parent();
        car.Show();
        LoadData::instance->ScrollTo(car);
        Tween::Wait(car, 0.5f).Real().Then([then] { then(*CupcakeManage::intance); });
    });
}

const Registration kTruck([] {
    Template::Register({"Prefab/Map/PopupBuyLolipop", "screens/truck-hurry", StorePopup<CupcakeBuy>});
    Template::Register({"Prefab/Map/PopupUpgradeLolipop", "screens/truck-upgrade", StorePopup<CupcakeUpgrade>});
    StreetIsBuilt.Listen(TruckIn);
    MapIsBuilt.Listen(TruckButton);

    TryOutTruck("truck/ready", 4, [](CupcakeManage&) {});
    TryOutTruck("truck/collect", 4, [](CupcakeManage& truck) { truck.ClickTruck(); });
    TryOutTruck("truck/upgrade", 4, [](CupcakeManage& truck) { truck.ClickBtnUpgrade(); });
    TryOutTruck("truck/hurry", 4, [](CupcakeManage& truck) {
        truck.ClickTruck();
        truck.ClickBtnTime();
    });
});
}  // namespace
