#include "map/MapWindow.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "ui/effects/Covers.h"

void MapWindow::SetStreet(Object& street, std::vector<Ref<Object>> uncut, std::vector<Ref<Object>> houses) {
    grid = street;
    uncut_ = std::move(uncut);
    houses_ = std::move(houses);
    if (scrollrectMap) scrollrectMap->SetContent(street);
}

void MapWindow::ScrollTo(const Object& place, float seconds) {
    if (!grid || !scrollrectMap) return;
    const float width = scrollrectMap->object.rect.width;
    const float to = Begins(place, width) / std::max(grid->rect.width - width, 1.0f);
    scrolling_.Stop();
    if (seconds <= 0) return scrollrectMap->SetPosition({to, 0});
    scrolling_ = Tween::Value(*this, scrollrectMap->Position().x, to, seconds,
                              [this](float part) {
                                  scrollrectMap->SetPosition({part, 0});
                              })
                     .As(Ease::InOutSine)
                     .Real();
}

// Where in the street the view begins: as near to the wanted place as it can without cutting a thing at the screen's
// edge. A house may rather be cut if little of it would be seen. The place itself is always whole, and the levels that
// call are seen, too, rather not behind the map's buttons.
float MapWindow::Begins(const Object& place, float width) const {
    constexpr float kAir = 12;
    constexpr float kButtons = 45;  // what they cover at both edges, beside the air around a level
    struct Thing {
        float from, to;
        bool isHouse;
    };
    const float last = std::max(grid->rect.width - width, 0.0f);
    const float middle = grid->PlaceOnCanvas().Inverse(place.CanvasPosition()).x - grid->rect.left;
    const float wanted = std::clamp(middle - width / 2, 0.0f, last), most = width / 3;
    std::vector<Thing> things;
    std::vector<float> places{wanted};
    const auto spanOf = [&](const Object& thing) {
        const Rect room = Covers(thing);
        const Placement street = grid->PlaceOnCanvas();
        const float from = street.Inverse({room.left, 0}).x - grid->rect.left - kAir;
        const float to = street.Inverse({room.Right(), 0}).x - grid->rect.left + kAir;
        return std::pair{from, to};
    };
    const auto add = [&](const Ref<Object>& thing, bool isHouse) {
        if (!thing || !thing->IsShown()) return;
        const auto [from, to] = spanOf(*thing);
        things.push_back({from, to, isHouse});
        for (const float edge : {from, to})
            for (const float begin : {edge, edge - width}) places.push_back(std::clamp(begin, 0.0f, last));
    };
    for (const Ref<Object>& thing : uncut_) add(thing, false);
    for (const Ref<Object>& house : houses_) add(house, true);
    std::vector<std::pair<float, float>> levels{spanOf(place)};
    for (const Ref<Object>& level : calling)
        if (level && &*level != &place && level->Parent() == place.Parent()) levels.push_back(spanOf(*level));
    for (const auto& [from, to] : levels)
        for (const float air : {0.0f, kButtons})
            for (const float begin : {from - air, to + air - width}) places.push_back(std::clamp(begin, 0.0f, last));
    const auto isSeen = [width](const std::pair<float, float>& level, float begin, float air) {
        return begin <= level.first - air + 1 && level.second + air - 1 <= begin + width;
    };
    std::erase_if(places, [&](float begin) { return begin != wanted && !isSeen(levels.front(), begin, 0); });
    const auto cost = [&](float begin) {
        const float end = begin + width, aside = std::abs(begin - wanted);
        float sum = aside;
        bool isWorthIt = levels.size() > 1;
        for (const auto& level : levels) {
            const bool isHidden = !isSeen(level, begin, 0);
            if (isHidden) isWorthIt = false;
            if (!isSeen(level, begin, kButtons)) sum += width * (isHidden ? 0.75f : 0.25f);
        }
        if (aside > most && !isWorthIt) sum += width;
        for (const auto& [from, to, isHouse] : things) {
            const bool isCut = (from + 1 < begin && begin + 1 < to) || (from + 1 < end && end + 1 < to);
            if (isCut) sum += isHouse ? (std::min(to, end) - std::max(from, begin)) / 2 : width;
        }
        return sum;
    };
    return std::ranges::min(places, {}, cost);
}
