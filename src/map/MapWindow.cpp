#include "map/MapWindow.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "core/support/Cheapest.h"
#include "ui/effects/Covers.h"

namespace {
// Weighs which part of the street the window shows. A view costs as much as it lies aside of the wanted one, and more
// if it cuts things off.
struct View {
    struct Thing {
        Span span;
        bool isHouse;
    };
    static constexpr float kButtons = 45;  // what the buttons cover at both edges, beside the air around a level

    float width, wanted;
    std::vector<Thing> things = {};
    std::vector<Span> levels = {};  // levels that should be seen; the first is the one that the map was led to

    bool Shows(const Span& span, float begin, float air = 0) const {
        return begin <= span.from - air + 1 && span.to + air - 1 <= begin + width;
    }

    // Where the view may begin: as wanted, or with a thing right at an edge.
    std::vector<float> Begins() const {
        std::vector<float> begins{wanted};
        for (const Thing& thing : things)
            for (const float edge : {thing.span.from, thing.span.to}) begins.insert(begins.end(), {edge, edge - width});
        for (const Span& level : levels)
            for (const float air : {0.0f, kButtons})
                begins.insert(begins.end(), {level.from - air, level.to + air - width});
        return begins;
    }

    float Cost(float begin) const {
        const float aside = std::abs(begin - wanted), most = width / 3;
        const bool areAllSeen = std::ranges::all_of(levels, [&](const Span& level) { return Shows(level, begin); });
        float sum = aside;
        // A view lies far aside only for the sake of levels that call.
        if (aside > most && !(levels.size() > 1 && areAllSeen)) sum += width;
        for (const Span& level : levels)
            if (!Shows(level, begin, kButtons)) sum += width * (Shows(level, begin) ? 0.25f : 0.75f);
        for (const Thing& thing : things) sum += CostOfCutting(thing, begin);
        return sum;
    }

    // What it costs to cut a house: a house may rather be cut if little of it would be seen.
    float CostOfCutting(const Thing& thing, float begin) const {
        const auto& [from, to] = thing.span;
        const float end = begin + width;
        const bool isCut = (from + 1 < begin && begin + 1 < to) || (from + 1 < end && end + 1 < to);
        if (!isCut) return 0;
        return thing.isHouse ? (std::min(to, end) - std::max(from, begin)) / 2 : width;
    }
};
}  // namespace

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
// edge. The place itself is always whole.
float MapWindow::Begins(const Object& place, float width) const {
    View view{width, InStreet(place.CanvasPosition().x) - width / 2};
    const float last = std::max(grid->rect.width - width, 0.0f);
    view.wanted = std::clamp(view.wanted, 0.0f, last);
    for (const Ref<Object>& thing : uncut_)
        if (thing && thing->IsShown()) view.things.push_back({SpanOf(*thing), false});
    for (const Ref<Object>& house : houses_)
        if (house && house->IsShown()) view.things.push_back({SpanOf(*house), true});
    view.levels = {SpanOf(place)};
    for (const Ref<Object>& level : calling)
        if (level && &*level != &place && level->Parent() == place.Parent()) view.levels.push_back(SpanOf(*level));

    std::vector<float> begins = view.Begins();
    for (float& begin : begins) begin = std::clamp(begin, 0.0f, last);
    std::erase_if(begins,
                  [&view](float begin) { return begin != view.wanted && !view.Shows(view.levels.front(), begin); });
    return *Cheapest(begins, [&view](float begin) { return view.Cost(begin); }).first;
}

float MapWindow::InStreet(float x) const { return grid->PlaceOnCanvas().Inverse({x, 0}).x - grid->rect.left; }

Span MapWindow::SpanOf(const Object& thing) const {
    constexpr float kAir = 12;
    const Rect room = Covers(thing);
    return {InStreet(room.left) - kAir, InStreet(room.Right()) + kAir};
}
