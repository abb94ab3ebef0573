#include "kitchens/common/CookingSmoke.h"

#include "engine/stage/Object.h"
#include "level/LevelState.h"

// The effect is no part of the food, or it would tremble with the food, and fly into the bin.
Object& Smokes::Over(Object& food, const Effect& effect) {
    Object& air = food.Parent()->AddChild("Air");
    air.Hide();
    air.position = food.position + Vec2{0, 10};
    air.scale = {0.7f, 0.7f};
    air.Add<Particles>(effect);
    air.Add<cookingSmoke>();
    return air;
}

void cookingSmoke::OnCreate() { Smoke = object.Get<Particles>(); }

void cookingSmoke::OnFrame() {
    if (LevelState::IsInPlay()) Smoke->Play();
    else Smoke->Stop();
}
