#include "map/MapWindow.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "ui/effects/Covers.h"

void MapWindow::SetStreet(Object& street, std::vector<Ref<Object>> uncut) {
    grid = street;
    uncut_ = std::move(uncut);
    if (scrollrectMap) scrollrectMap->SetContent(street);
}

void MapWindow::ScrollTo(const Object& place, float seconds) {
    if (!grid || !scrollrectMap) return;
    const float width = scrollrectMap->object.rect.width;
    const float middle = grid->PlaceOnCanvas().Inverse(place.CanvasPosition()).x - grid->rect.left;
    const float to = Begins(middle - width / 2, width) / std::max(grid->rect.width - width, 1.0f);
    scrolling_.Stop();
    if (seconds <= 0) return scrollrectMap->SetPosition({to, 0});
    scrolling_ = Tween::Value(*this, scrollrectMap->Position().x, to, seconds,
                              [this](float part) {
                                  scrollrectMap->SetPosition({part, 0});
                              })
                     .As(Ease::InOutSine)
                     .Real();
}

// Where in the street the view begins: as near to the wanted place as it can without a thing that the screen's edge
// cuts.
float MapWindow::Begins(float left, float width) const {
    constexpr float kAir = 12;
    const float last = std::max(grid->rect.width - width, 0.0f);
    const float wanted = std::clamp(left, 0.0f, last), most = width / 3;
    std::vector<std::pair<float, float>> things;
    std::vector<float> places{wanted};
    for (const Ref<Object>& thing : uncut_) {
        if (!thing || !thing->IsShown()) continue;
        const Rect room = Covers(*thing);
        const Placement street = grid->PlaceOnCanvas();
        const float from = street.Inverse({room.left, 0}).x - grid->rect.left - kAir;
        const float to = street.Inverse({room.Right(), 0}).x - grid->rect.left + kAir;
        things.emplace_back(from, to);
        for (const float edge : {from, to})
            for (const float begin : {edge, edge - width}) places.push_back(std::clamp(begin, 0.0f, last));
    }
    const auto cost = [&](float begin) {
        const auto isCut = [](const auto& thing, float edge) {
            return thing.first + 1 < edge && edge + 1 < thing.second;
        };
        const auto cuts = std::ranges::count_if(
            things, [&](const auto& thing) { return isCut(thing, begin) || isCut(thing, begin + width); });
        const float aside = std::abs(begin - wanted);
        return aside + width * static_cast<float>(cuts + (aside > most));
    };
    return std::ranges::min(places, {}, cost);
}
