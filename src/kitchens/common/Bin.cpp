/*
 * Throws food away and helps players who touch the bin without knowing how to use it. TakeDish and
 * TakeBurnt share Take, which empties the place at once while a copy of the pictures flies off,
 * and then report the loss. Touches on the bin itself throw nothing away; they lead to Explain.
 */
#include "kitchens/common/Bin.h"

#include <algorithm>
#include <cmath>

#include "core/state/GameSetting.h"
#include "engine/picture/Image.h"
#include "engine/time/Tween.h"
#include "engine/touch/Touch.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/KitchenTeacher.h"
#include "kitchens/common/Place.h"
#include "kitchens/common/StationTag.h"
#include "level/LevelNews.h"
#include "level/Mishaps.h"
#include "ui/localisation/LocalizationText.h"

namespace {
// Path, spin and shrinking share these seconds, so the copy is destroyed just as it lands.
constexpr float kFlight = 0.36f;

// Copies a tree of shown pictures; hidden parts are skipped with all they hold. Position and scale
// of the top object are left to the caller.
void CopyPictures(const Object& from, Object& to) {
    to.rect = from.rect;
    if (const Image* image = from.Get<Image>(); image && image->Shown()) {
        Image& copy = to.Add<Image>(image->Shown()->name);
        copy.colour = image->colour;
        copy.catchesTouch = false;
    }
    for (const auto& part : from.Everything()) {
        if (!part->IsShown()) continue;
        Object& inner = to.AddChild("Copy");
        inner.position = part->position;
        CopyPictures(*part, inner);
    }
}

// The dish that should be thrown away first: one that keeps done food over the fire.
const Place* Unwanted(const Kitchen& kitchen) {
    const std::vector<Place*> all = kitchen.AllPlaces();
    // Keeps the pans that will burn and are blocked, then picks the most urgent: with two blocked
    // pans burning in 4 and 9, the dish blocking the first is returned, not the pan. Otherwise the
    // first useless place counts, or null.
    std::vector<Place*> stuck = all;
    std::erase_if(stuck, [](const Place* pan) { return std::isinf(pan->BurnsIn()) || !pan->InItsWay(); });
    if (!stuck.empty()) return (*std::ranges::min_element(stuck, {}, &Place::BurnsIn))->InItsWay();
    for (const Place* place : all)
        if (place->IsUseless()) return place;
    return nullptr;
}
}  // namespace

void Bin::TakeDish(Place& plate) {
    Take(plate);
    Mishaps::DishBinned();
    if (KitchenTeacher* lesson = plate.kitchen.Lesson()) lesson->OnBinned(plate);
}

void Bin::TakeBurnt(Place& pan, bool isPaidFor) {
    Take(pan);
    Mishaps::BurntFoodBinned(pan.object, isPaidFor);
}

void Bin::Take(Place& place) {
    const Object& food = place.Food();
    // Position, scale and pictures must be read before Clear empties the place.
    const Vec2 from = food.CanvasPosition();
    const Vec2 to = object.CanvasPosition() + Vec2{0, 24};
    Object& flying = object.Parent()->AddChild("Rubbish");
    flying.SetIndex(object.Parent()->Child("Panel")->Index());
    flying.SetCanvasPosition(from);
    flying.scale = food.scale;
    CopyPictures(food, flying);
    place.Clear();
    SoundManager::Sound_TapFood();
    SoundManager::SoundRecycleBin();

    if (Object* lid = object.Child("Lid")) Tween::Turn(*lid, lid->position.x > 0 ? -55.0f : 55.0f, 0.15f).Real();
    // From (100, 40) to (300, 0) the first point is (200, 130): halfway across, 90 above the
    // higher end.
    Tween::Path(flying, {{(from.x + to.x) / 2, std::max(from.y, to.y) + 90}, to}, kFlight).As(Ease::Linear).Real();
    Tween::Turn(flying, from.x < to.x ? -200.0f : 200.0f, kFlight).As(Ease::Linear).Real();
    Tween::Scale(flying, 0.35f, kFlight).As(Ease::InQuad).Real().Then([this, &flying] {
        flying.Destroy();
        Gulp();
    });
}

void Bin::OnPress(const Touch&) { Explain(); }

// A dish can't be dragged to the bin, but many a player tries.
void Bin::OnEnter(const Touch& touch) {
    // A finger that has just gone down has travelled nothing, so a plain press is explained by
    // OnPress alone.
    if (Touches::AreDown() && (touch.at - touch.from).Length() > Touches::kDragBegins) Explain();
}

// A player who taps the bin may want to throw something away, and not know how.
void Bin::Explain() {
    if (!GameSetting.hasGuests) return;
    Gulp();
    if (const Place* dish = Unwanted(*object.GetAbove<Kitchen>())) LevelNews::DishInTheWay(dish->object);
    // Lessons still get the gulp and the hint at the dish, but no sign.
    if (GameSetting.isTutorial()) return;
    const bool isForbidden = Mishaps::EndsTheEvening(LevelRun::NoTrash);
    StationTag::Show(object["Tap"], isForbidden ? "interface/icons/no-bin" : "interface/parts/hand",
                     LocalizationText::GetText(isForbidden ? "no-bin-till-closing" : "bin-by-two-taps"));
}

void Bin::Gulp() {
    if (Object* lid = object.Child("Lid")) Tween::Turn(*lid, 0, 0.3f).As(Ease::OutBounce).Real();
    Tween::Scales(object, {{{1.14f, 0.8f}, 0.07f}, {{0.92f, 1.14f}, 0.13f}, {{1.05f, 0.94f}, 0.13f}, {{1, 1}, 0.15f}},
                  Clock::Real);
}
