/*
 * Walks the scene's tree and then the kept one, showing each object to the viewer before its
 * children. An object with a drawOrder is set aside in layers_ and visited later, outside the
 * clips of its parents.
 */
#include "engine/stage/View.h"

#include <algorithm>
#include <vector>

#include "engine/stage/Graphic.h"
#include "engine/stage/Object.h"
#include "engine/stage/Stage.h"

namespace {
struct Layer {
    int order;
    Object* object;
    // Placement and alpha of the parent: Visit multiplies the object's own in. Were they included
    // here, an alpha of 0.5 would count twice and give 0.25.
    Placement above;
    float alpha;
};

class Walk {
public:
    explicit Walk(Viewer& viewer) : viewer_(viewer) {}

    void Down(const Placement& window) {
        Object* const tops[] = {&Stage::Scene(), &Stage::Kept()};
        for (Object* top : tops) {
            Add({0, top, window, 1});
            while (!layers_.empty()) {
                const Layer layer = layers_.front();
                // Copied and removed before the visit, which may insert into layers_.
                layers_.erase(layers_.begin());
                Visit(*layer.object, layer.above, layer.alpha, true);
            }
        }
    }

private:
    void Add(const Layer& layer) {
        // Behind those of equal order, so that they keep the order in which they were found.
        const auto place = std::ranges::upper_bound(layers_, layer.order, {}, &Layer::order);
        layers_.insert(place, layer);
    }

    void Visit(Object& object, const Placement& above, float alphaAbove, bool isLayer) {
        const float alpha = alphaAbove * object.alpha;
        if (!object.IsActive() || alpha <= 0) return;
        // A layer whose turn has come isn't set aside again, or the loop in Down would never end.
        if (object.drawOrder && !isLayer) return Add({*object.drawOrder, &object, above, alphaAbove});
        const Placement place = above * object.Place();
        if (place.Area() == 0) return;

        Graphic* graphic = object.Picture();
        viewer_.See(object, graphic && graphic->IsEnabled() ? graphic : nullptr, place, alpha);
        if (object.clips) viewer_.BeginClip(object.rect, place);
        for (const auto& child : object.Everything()) Visit(*child, place, alpha, false);
        if (object.clips) viewer_.EndClip();
    }

    Viewer& viewer_;
    std::vector<Layer> layers_;
};
}  // namespace

void WalkView(const Placement& window, Viewer& viewer) { Walk(viewer).Down(window); }
