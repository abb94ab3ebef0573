/*
 * Builds the clock's drawing with its three faces, of which one shows at a time. The fills of the
 * faces move together, so that a change of face goes on from the same point. OnCreate has to come
 * first, since Wear reaches for face 0 unasked.
 */
#include "kitchens/common/ClockRing.h"

#include <algorithm>

#include "engine/picture/Image.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Object.h"

void ClockRing::OnCreate() {
    Drawing::Build("screens/cooking-clock", object);
    for (const char* name : {"Ring", "Done", "Burn"}) {
        Object& face = object[name];
        faces_.push_back(face);
        if (Image* fill = face["Fill"].Get<Image>()) {
            fill->fillFrom = Image::FillFrom::Clock;
            fills_.push_back(*fill);
        }
    }
}

void ClockRing::Begin(Face face) {
    SetFill(0);
    Wear(face);
}

void ClockRing::Wear(Face face) {
    face_ = face;
    // Cooking and FastCooking share face 0, so the enum is no index here: Burning is 3 in it, but
    // shows face 2.
    const std::size_t shown = face == Done ? 1 : face == Burning ? 2 : 0;
    for (std::size_t i = 0; i < faces_.size(); ++i) faces_[i]->Show(i == shown);
    if (Object* bolt = faces_[0]->Child("Fast")) bolt->Show(face == FastCooking);
}

void ClockRing::SetFill(float fill) {
    // A fill of 1.3 is kept as 1.
    fill_ = std::min(fill, 1.0f);
    for (const Ref<Image>& image : fills_) image->fill = fill_;
}
