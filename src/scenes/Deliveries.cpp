// Kitchens that are fetched while the game runs. Over the map's bar a van brings the kitchen that this street still
// lacks. A popup tells of it when the player wants to enter that kitchen too early. If all kitchens ship with the game,
// the player sees nothing of this.
#include "core/state/GameSetting.h"
#include "core/streets/Streets.h"
#include "core/support/Registration.h"
#include "core/wallet/GameUtils.h"
#include "engine/picture/Particles.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Template.h"
#include "engine/time/Tween.h"
#include "map/LoadingAssetBundle.h"
#include "online/DownloadAsset.h"
#include "online/Downloads.h"
#include "scenes/Hidden.h"
#include "scenes/Map.h"
#include "scenes/PretendServices.h"
#include "scenes/tryouts/MadeUp.h"
#include "scenes/tryouts/TryOut.h"
#include "ui/effects/Bursts.h"

namespace {
// The van over the map's bar, which goes with the street that is shown.
class OverTheBar final : public Component {
public:
    explicit OverTheBar(DeliveryRoad& road) : road_(road) {}

    void OnFrame() override {
        const Restaurant& shown = ShownRestaurant();
        const bool isMissing = !DownloadAsset::IsDownloaded(shown);
        if (&shown != restaurant_ || (isMissing && hasArrived_)) Bring(shown, isMissing);
        if (!hasArrived_ && road_->HasArrived()) Arrive();
    }

private:
    void Bring(const Restaurant& shown, bool isMissing) {
        restaurant_ = &shown;
        hasArrived_ = !isMissing;
        Object& place = road_->object;
        Tween::Stop(place);
        place.alpha = 1;
        place.Show(isMissing);
        road_->Bring(shown);
    }
    void Arrive() {
        constexpr float kStays = 2, kFades = 0.4f;
        hasArrived_ = true;
        road_->Rejoice();
        road_->Load->AddChild().Add<Particles>(Bursts::kStars);
        Object& place = road_->object;
        Tween::FadeAll(place, 0, kFades).Delay(kStays).Real().Then([&place] { place.Hide(); });
    }

    Ref<DeliveryRoad> road_;
    const Restaurant* restaurant_ = nullptr;
    bool hasArrived_ = false;
};

DeliveryRoad& Road(Object& place) {
    Drawing::Build("screens/map-delivery-road", place);
    return place.Add<DeliveryRoad>();
}

void OnMap(Object& canvas, LoadData&) {
    if (!Downloads::service) return;
    DownloadAsset::CheckDownloadAsset();
    Object& bar = canvas["Switcher"];
    Object& place = bar.AddChild("Delivery");
    place.SetIndex(0);
    place.position = {0, 54};
    place.scale = {0.68f, 0.68f};
    bar.Add<OverTheBar>(Road(place));
}

void Delivery(Object& popup) {
    auto& delivery = popup.Add<LoadingAssetBundle>();
    delivery.road = Road(popup["panelObject/Road"]);
}

void TryStreet(const char* name, int onDevice, void (*open)()) {
    const auto map = [onDevice](Object& canvas) {
        const Restaurant& taqueria = RestaurantOf(GameSupport::MEXICAN);
        GameUtils::SetLevel(taqueria.firstLevel, 1);
        Pen<RunningGame>.idRestaurant = taqueria.id;
        DownloadAsset::onDevice = onDevice;
        MapWithServices(canvas);
    };
    TryOut::Over("screens/map", map, name, open);
}

void Enter() {
    DownloadAsset::AskToEnter(ShownRestaurant(), [] {});
}

const Registration kDeliveries([] {
    MapIsBuilt.Listen(OnMap);
    DownloadAsset::isAwaited.Listen(LoadingAssetBundle::Open);
    Template::Register({"Prefab/Map/Delivery", "screens/map-delivery", Delivery});
    TryStreet("delivery/street", 0, [] {});
    TryStreet("delivery/on-its-way", 0, Enter);
    TryStreet("delivery/unpacked", 2, Enter);
});
}  // namespace
