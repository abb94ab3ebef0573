#include "map/MapWindow.h"

#include <algorithm>

void MapWindow::SetStreet(Object& street) {
    grid = street;
    if (scrollrectMap) scrollrectMap->SetContent(street);
}

void MapWindow::ScrollTo(const Object& place, float seconds) {
    if (!grid || !scrollrectMap) return;
    const float width = scrollrectMap->object.rect.width;
    const float x = grid->PlaceOnCanvas().Inverse(place.CanvasPosition()).x - grid->rect.left;
    const float to = std::clamp((x - width / 2) / std::max(grid->rect.width - width, 1.0f), 0.0f, 1.0f);
    scrolling_.Stop();
    if (seconds <= 0) return scrollrectMap->SetPosition({to, 0});
    scrolling_ = Tween::Value(*this, scrollrectMap->Position().x, to, seconds,
                              [this](float part) {
                                  scrollrectMap->SetPosition({part, 0});
                              })
                     .As(Ease::InOutSine)
                     .Real();
}
