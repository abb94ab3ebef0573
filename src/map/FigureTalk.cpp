#include "map/FigureTalk.h"

#include <algorithm>
#include <vector>

#include "core/streets/PlayersWay.h"
#include "core/streets/Streets.h"
#include "engine/stage/Canvas.h"
#include "engine/stage/Overlap.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "engine/touch/Touch.h"
#include "map/DragSelectLevel.h"
#include "map/GridMapControl.h"
#include "map/Mapcontenner.h"
#include "map/StreetTalk.h"
#include "ui/popups/Parts.h"
#include "ui/popups/Progress.h"

namespace {
constexpr float kSaid = 7, kFades = 0.3f;  // seconds that one can read it, and the last of them
constexpr float kLetsOthersFinish = 1.2f;

Rect OnCanvas(const Object& thing) {
    const Placement place = thing.PlaceOnCanvas();
    const Vec2 low = place * Vec2{thing.rect.left, thing.rect.bottom};
    const Vec2 high = place * Vec2{thing.rect.Right(), thing.rect.Top()};
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

// What lies over the street, and would hide the words.
std::vector<Rect> Above(Object& canvas) {
    constexpr float kPurse = 66, kStreetName = 100;
    constexpr Vec2 kButton{88, 92};
    const float left = -Canvas::width / 2, top = Canvas::kHeight / 2;
    std::vector<Rect> things{{left, top - kPurse, Canvas::width, kPurse}, {left, -top, Canvas::width, kStreetName}};
    for (const char* edge : {"Left", "Right"})
        for (const auto& button : canvas[edge].Everything())
            if (button->IsShown()) things.push_back(Rect::Around(button->CanvasPosition(), kButton));
    Object* note = canvas.Child("Left/btnShop/imgSlideNote");
    if (note && note->IsActive()) things.push_back(OnCanvas((*note)["Bubble"]));
    return things;
}

// What the words would hide: levels, signs, the truck, and what the street is proud of.
std::vector<Rect> Below(const GridMapControl& street) {
    std::vector<Rect> things;
    for (const Ref<DragSelectLevel>& level : street.dragLevel) things.push_back(OnCanvas(level->object["Tap"]));
    for (const auto* signs : {&street.itemUnlockHandle, &street.secondStars})
        for (const auto& [level, sign] : *signs)
            if (sign->IsShown()) things.push_back(OnCanvas((*sign)["Room"]));
    for (const auto& thing : street.object["Street"].Everything())
        if (thing->IsShown() &&
            (thing->name == "carCupcake" || thing->name == "House" || thing->name.starts_with("Sight")))
            things.push_back(OnCanvas(*thing));
    return things;
}
}  // namespace

void FigureTalk::Invite(int level) {
    FallSilent();
    words_ = StreetTalk::Ahead(level).words;
    if (!words_.empty()) said_ = -kLetsOthersFinish;
}

// From an older street one can't see the next restaurant's gate, and it may lack no more than a star.
void FigureTalk::CallOver() {
    FallSilent();
    const bool hasWonAllLevels = PlayersWay::NextGate().levels <= 0;
    if (!hasWonAllLevels || !Street::IsOpen(GridMapControl::instance->restaurant)) return;
    words_ = StarsToGo("stars-to-go");
    if (!words_.empty()) said_ = -kLetsOthersFinish;
}

void FigureTalk::FallSilent() {
    if (Talk) Talk->Hide();
    said_.reset();
}

// What is said goes again, as it covers the neighbours' buttons, but not before one could read it.
void FigureTalk::OnFrame() {
    if (!said_) return;
    const bool isAlone = IsAlone();
    if (isAlone) *said_ += Time::delta;
    else if (*said_ < 0) said_ = -kLetsOthersFinish;
    if (*said_ < 0) return;
    if (!Talk || !Talk->IsShown()) Say();
    Talk->alpha = std::min((kSaid - *said_) / kFades, 1.0f);
    if (*said_ >= kSaid) FallSilent();
}

// No window lies over the map.
bool FigureTalk::IsAlone() const {
    const Object& place = avatar->IsShown() ? *avatar->Parent() : Mapcontenner::intane->object;
    const Object* seen = Touches::Topmost(place.CanvasPosition());
    return seen && (seen->GetAbove<GridMapControl>() || seen->GetAbove<Mapcontenner>());
}

void FigureTalk::Say() {
    Talk = BestSide();
    if (avatar->IsShown()) avatar->Parent()->ToFront();  // the neighbours' buttons don't lie over the words
    Words((*Talk)["txtTalk"])->Show(words_);
    Talk->Show();
    Talk->scale = {0.5f, 0.5f};
    Tween::Scale(*Talk, 1, 0.25f).As(Ease::OutBack).Real();
}

Object& FigureTalk::BestSide() const {
    if (!avatar->IsShown()) return object["Switcher/Call"];
    constexpr float kMatters = 10;
    const float left = -Canvas::width / 2, top = Canvas::kHeight / 2;
    const Rect screen{left, -top, Canvas::width, Canvas::kHeight};
    const std::vector<Rect> above = Above(object), below = Below(*GridMapControl::instance);
    const auto hidden = [&](const auto& side) {
        const Rect words = OnCanvas(side.second.get()["Paper"]);
        float all = kMatters * (words.width * words.height - Overlap(words, screen));
        for (const Rect& thing : above) all += kMatters * Overlap(words, thing);
        for (const Rect& thing : below) all += Overlap(words, thing);
        return all;
    };
    const auto sides = avatar->Numbered("Talk");
    return sides.empty() ? (*avatar)["Talk0"] : std::ranges::min_element(sides, {}, hidden)->second.get();
}
