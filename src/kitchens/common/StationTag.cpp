#include "kitchens/common/StationTag.h"

#include <algorithm>

#include "engine/picture/Image.h"
#include "engine/stage/Canvas.h"
#include "engine/stage/Object.h"
#include "engine/stage/Template.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "kitchens/common/Kitchen.h"

void StationTag::Show(const Object& box, std::string_view icon, const std::string& words) {
    constexpr int kAboveTheKitchen = 4;
    if (!Kitchen::instance) return;
    Object& kitchen = Kitchen::instance->object;
    Show(kitchen, box, icon, words);
    if (Object* tag = kitchen.Child("StationTag")) tag->drawOrder = kAboveTheKitchen;
}

void StationTag::Show(Object& place, const Object& box, std::string_view icon, const std::string& words) {
    constexpr float kFades = 0.2f;
    const Template* drawn = Template::Find("Prefab/gamePlay/StationTag");
    if (!drawn) return;
    if (Object* other = place.Child("StationTag")) other->Destroy();

    Object& tag = drawn->Copy(place);
    tag.name = "StationTag";
    const Vec2 at = box.PlaceOnCanvas() * Vec2{box.rect.Middle().x, box.rect.Top()};
    const float edge = (Canvas::width - tag["Paper"].rect.width) / 2;
    tag.SetCanvasPosition({std::clamp(at.x, -edge, edge), at.y});
    tag["Icon"].GetBelow<Image>()->Show(std::string(icon));
    tag["txtWords"].Get<Text>()->Show(words);
    tag.scale = {0.5f, 0.5f};
    Tween::Scale(tag, 1, 0.2f).As(Ease::OutBack).Real();
    Tween::FadeAll(tag, 0, kFades).Delay(kStands - kFades).Real().Then([&tag] { tag.Destroy(); });
}
