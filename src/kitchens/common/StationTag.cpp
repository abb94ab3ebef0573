/*
 * Hangs a short-lived tag with an icon and words above a station. Raise copies the drawing, places
 * it over the box and lets it pop up; Show then fills it, fits the paper to the words and fades it
 * out. Raise by itself sets no end to the tag.
 */
#include "kitchens/common/StationTag.h"

#include <algorithm>

#include "core/screen/Layer.h"
#include "engine/picture/Image.h"
#include "engine/stage/Canvas.h"
#include "engine/stage/Object.h"
#include "engine/stage/Template.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "kitchens/common/Kitchen.h"

namespace {
// Makes the paper as wide as the words, and moves it to where it hides the least of the stations beside it.
void Fit(Object& tag, float words) {
    // With words 100 wide, half is 76: the icon is centred at -54, the words at 26, and the paper
    // is 192 wide.
    constexpr float kIcon = 44, kGap = 8, kAir = 20;
    const float half = (kIcon + kGap + words) / 2;
    tag["Icon"].position.x = kIcon / 2 - half;
    tag["txtWords"].position.x = half - words / 2;
    tag["Paper"].rect = Rect::Around({}, {2 * (half + kAir), tag["Paper"].rect.height});
}
}  // namespace

void StationTag::Show(const Object& box, std::string_view icon, const std::string& words) {
    // A box that stands in no kitchen gets no tag.
    if (auto* const kitchen = box.GetAbove<Kitchen>()) Show(kitchen->object, box, icon, words);
}

void StationTag::Show(Object& place, const Object& box, std::string_view icon, const std::string& words) {
    constexpr float kStands = 2.6f, kFades = 0.2f;
    Object* tag = Raise(place, box, "Prefab/gamePlay/StationTag");
    if (!tag) return;
    (*tag)["Icon"].GetBelow<Image>()->Show(std::string(icon));
    Text& said = *(*tag)["txtWords"].Get<Text>();
    said.Show(words);
    Fit(*tag, said.Size().x);
    // The fade starts after 2.4 seconds and ends at 2.6, when the tag is destroyed.
    Tween::FadeAll(*tag, 0, kFades).Delay(kStands - kFades).Real().Then([tag] { tag->Destroy(); });
}

Object* StationTag::Raise(Object& place, const Object& box, std::string_view drawing) {
    const Template* drawn = Template::Find(drawing);
    if (!drawn) return nullptr;
    // The older tag is found by the name given below, so renaming one without the other would let
    // tags pile up.
    if (Object* other = place.Child("StationTag")) other->Destroy();

    Object& tag = drawn->Copy(place);
    tag.name = "StationTag";
    if (place.Get<Kitchen>()) tag.drawOrder = Layer::OnItsWay;
    const Vec2 at = box.PlaceOnCanvas() * Vec2{box.rect.Middle().x, box.rect.Top()};
    const float edge = (Canvas::width - tag["Paper"].rect.width) / 2;
    // Keeps the paper on the canvas: with a canvas 1000 wide and paper 200 wide, the middle stays
    // between -400 and 400.
    tag.SetCanvasPosition({std::clamp(at.x, -edge, edge), at.y});
    tag.scale = {0.5f, 0.5f};
    Tween::Scale(tag, 1, 0.2f).As(Ease::OutBack).Real();
    return &tag;
}
