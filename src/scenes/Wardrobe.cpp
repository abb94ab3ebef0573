#include "scenes/Wardrobe.h"

#include <fmt/format.h>

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"

namespace {
constexpr Vec2 kCrown{0, 196};   // where the picture of a hat begins, over the neck
constexpr Vec2 kCollar{0, 166};  // … and that of a coat, over the hips

void HangFrom(Vec2 top, Object& thing, std::string_view picture) {
    thing.position = top;
    const Picture* drawn = thing.Add<Image>(picture).Shown();
    if (drawn) thing.rect = {-drawn->size.x / 2, -drawn->size.y, drawn->size.x, drawn->size.y};
}

void TakeOffOwnHat(const Object& head) {
    for (const char* hat : {"top", "face/top"})
        if (Object* own = head.Child(hat)) own->Hide();
}

void PutOn(Object& figure, std::string_view thing, std::string_view picture) {
    Object& body = figure["body"];
    Object& head = body["head"];
    const bool isHat = thing.starts_with("hat");
    if (isHat) TakeOffOwnHat(head);
    if (isHat || thing.starts_with("band")) return HangFrom(kCrown, head["face"].AddChild(), picture);

    HangFrom(kCollar, body.AddChild(), picture);
    head.ToFront();
    if (thing.starts_with("cape")) return;
    for (const char* arm : {"arm-l", "arm-r"}) body[arm].ToFront();
}
}  // namespace

void Dress(Object& figure, std::string_view place, std::span<const std::string_view> things) {
    for (const std::string_view thing : things)
        if (!thing.empty()) PutOn(figure, thing, fmt::format("{}/{}", place, thing));
}
