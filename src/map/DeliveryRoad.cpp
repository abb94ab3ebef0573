#include "map/DeliveryRoad.h"

#include <algorithm>
#include <cmath>

#include "core/streets/Streets.h"
#include "engine/time/Time.h"
#include "engine/time/Tween.h"
#include "online/DownloadAsset.h"
#include "ui/popups/Progress.h"

void DeliveryRoad::Bring(const Restaurant& restaurant) {
    restaurant_ = &restaurant;
    shown_ = DownloadAsset::Progress(restaurant);
    Drawn(*Load)->Show(Street::Of(restaurant).House());
    Tween::Stop(*Load);
    Load->scale = {1, 1};
    Show();
}

void DeliveryRoad::OnFrame() {
    if (!restaurant_) return;
    constexpr float kFastest = 0.5f;  // part of the road that the van drives in a second at most
    const float most = kFastest * Time::realDelta;
    const float way = std::clamp(DownloadAsset::Progress(*restaurant_) - shown_, -most, most);
    Offline->Show(!HasArrived() && !DownloadAsset::IsDownloading());
    if (way == 0) return;
    shown_ += way;
    Body->scale.x = way > 0 ? 1.0f : -1.0f;
    constexpr float kRound = 4500;  // degrees that the wheels turn on the whole road
    for (const auto& [i, wheel] : Body->Numbered("Wheel")) wheel.get().turn -= std::abs(way) * kRound;
    Show();
}

void DeliveryRoad::Show() {
    constexpr float kBump = 2, kBumps = 60;  // how high the bumps are, and how many there are on the whole road
    constexpr float kNose = 60;              // the van stops before the end of the bar
    const float end = barProcessBundle->rect.width / 2 - kNose;
    Van->position.x = std::lerp(-end, end, shown_);
    Body->position.y = kBump * std::abs(std::sin(shown_ * kBumps));
    ShowProgress(barProcessBundle, txtProcessBundle, shown_);
}

void DeliveryRoad::Rejoice() {
    Tween::ScalesForever(*Load,
                         {{{1.14f, 0.84f}, 0.12f}, {{0.9f, 1.18f}, 0.16f}, {{1.06f, 0.95f}, 0.14f}, {{1, 1}, 0.28f}},
                         Clock::Real);
}
