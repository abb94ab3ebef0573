/*
 * Shows how far the food of one pan is, by reading its TimeCooking anew each frame and never
 * changing it. FaceNow picks the face, Wear puts it on together with its size and motion, and
 * OnFrame calls Wear only when the face changes.
 */
#include "kitchens/common/CookingClock.h"

#include "core/state/GameSetting.h"
#include "engine/picture/Image.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Object.h"
#include "engine/time/Tween.h"
#include "kitchens/common/TimeCooking.h"
#include "kitchens/common/Toss.h"

void CookingClock::OnCreate() {
    size_ = object.scale.x;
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

// The clock comes up as the food lands.
void CookingClock::OnEnable() {
    // Wear sets the full size and OnFrame the fill, so both come before the scale drops to nothing
    // and grows again.
    Wear(FaceNow());
    OnFrame();
    object.scale = {};
    Tween::Scale(object, size_, 0.2f).As(Ease::OutBack).Delay(kTossSeconds);
}

void CookingClock::OnFrame() {
    if (FaceNow() != face_) Wear(FaceNow());
    if (Object* bolt = faces_[Cooking]->Child("Fast")) bolt->Show(GameSetting.atWork[Booster::FastCooking]);
    for (const Ref<Image>& image : fills_) image->fill = time_.fill;
}

CookingClock::Face CookingClock::FaceNow() const {
    // Burning is asked first, as food close to burning may be complete too.
    if (time_.IsAboutToBurn()) return Burning;
    return time_.isComplete() ? Done : Cooking;
}

void CookingClock::Wear(Face face) {
    constexpr float kPulse = 0.8f;
    face_ = face;
    // The faces were gathered in the order of the enum, so a face is its own index.
    for (std::size_t i = 0; i < faces_.size(); ++i) faces_[i]->Show(i == face);
    // Ends the throbbing of the last face, which would otherwise go on without end.
    Tween::Stop(object, Tween::Size);
    const Vec2 usual{size_, size_};
    object.scale = usual;
    if (face == Burning) Tween::ScalesForever(object, {{usual * 1.2f, kPulse}, {usual * 0.9f, kPulse}}, Clock::Game);
}
