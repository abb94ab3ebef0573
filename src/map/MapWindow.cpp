#include "map/MapWindow.h"

#include <algorithm>

namespace {
float PlaceInStreet(const Object& street, const Object& place) {
    return street.PlaceOnCanvas().Inverse(place.CanvasPosition()).x - street.rect.left;
}
}  // namespace

void MapWindow::SetStreet(Object& street, Ref<Object> sign) {
    grid = street;
    sign_ = sign;
    if (scrollrectMap) scrollrectMap->SetContent(street);
}

void MapWindow::ScrollTo(const Object& place, float seconds) {
    if (!grid || !scrollrectMap) return;
    const float width = scrollrectMap->object.rect.width;
    const float left = PlaceInStreet(*grid, place) - width / 2;
    const float to =
        std::clamp((left + RoomForSign(left, width)) / std::max(grid->rect.width - width, 1.0f), 0.0f, 1.0f);
    scrolling_.Stop();
    if (seconds <= 0) return scrollrectMap->SetPosition({to, 0});
    scrolling_ = Tween::Value(*this, scrollrectMap->Position().x, to, seconds,
                              [this](float part) {
                                  scrollrectMap->SetPosition({part, 0});
                              })
                     .As(Ease::InOutSine)
                     .Real();
}

// How much farther a view must go that begins there, so that it shows the whole sign or nothing of it.
float MapWindow::RoomForSign(float left, float width) const {
    if (!sign_ || !sign_->IsShown()) return 0;
    constexpr float kAir = 12;
    const float sign = PlaceInStreet(*grid, *sign_), right = left + width;
    const bool isCut = sign + sign_->rect.left < right && sign + sign_->rect.Right() + kAir > right;
    return isCut ? sign + sign_->rect.Right() + kAir - right : 0;
}
