/*
 * Animates one patty through its states. Fry resets it and tosses it into the pan, then
 * TimeCooking calls Turn when it is done, Smoulder while it darkens and Burn at the end. The same
 * meat_ serves for one patty after another and keeps its tint, turn and scale, which is why Fry
 * sets them all back.
 */
#include "kitchens/burger/Patty.h"

#include "core/state/GameSetting.h"
#include "engine/picture/Image.h"
#include "engine/picture/Particles.h"
#include "engine/stage/Object.h"
#include "engine/time/Tween.h"
#include "kitchens/burger/FoodManage.h"
#include "kitchens/common/CookingSmoke.h"
#include "kitchens/common/Toss.h"

namespace {
constexpr float kLift = 15;  // from the pan's floor to the middle of the patty
constexpr Colour kSinged{96, 78, 74};
}  // namespace

void Patty::OnCreate() {
    meat_ = object.AddChild("Meat");
    meat_->Add<Image>();
    const auto above = [this](const char* name, const Effect& effect) -> Object& {
        Object& place = object.AddChild(name);
        place.position = {0, kLift + 14};
        place.Hide();
        place.Add<Particles>(effect);
        return place;
    };
    steam_ = above("Steam", Smokes::kSteam);
    steam_->Add<cookingSmoke>();
    smoke_ = above("Smoke", Smokes::kSmoke);
    smoke_->Add<cookingSmoke>();
    glint_ = above("Glint", Smokes::kGlint);
}

void Patty::Show(const char* state) {
    const std::string picture = FoodManage::LoadImage("parts/patty", GameSetting.MeatUp, state);
    meat_->Get<Image>()->ShowNative(picture);
}

void Patty::Fry(Vec2 from) {
    Show("raw");
    // Stopped before the resets: a tween left from the last patty, such as the endless tremble,
    // would overwrite them.
    Tween::Stop(*meat_);
    meat_->Get<Image>()->colour = {};
    meat_->scale = {1, 1};
    meat_->turn = 0;
    meat_->position = {0, kLift};
    for (const Ref<Object>& air : {steam_, smoke_, glint_}) air->Hide();
    Toss(*meat_, from, [this] {
        steam_->Show();
        Sizzle(1.2f);
    });
}

// It trembles in the hot fat.
void Patty::Sizzle(float degrees) {
    // Starts at one end so that the swing is even: 1.2 goes from -1.2 to 1.2.
    meat_->turn = -degrees;
    Tween::Turn(*meat_, degrees, 0.13f).As(Ease::InOutSine).Forever(true);
}

void Patty::Turn() {
    constexpr float kUp = 0.16f;
    Tween::Turn(*meat_, 0, kUp);
    Tween::MoveY(*meat_, kLift + 46, kUp).Then([this] {
        Tween::MoveY(*meat_, kLift, kUp).As(Ease::InQuad).Then([this] { glint_->Show(); });
    });
    // The patty is almost flat at the top of its jump, after 0.16 seconds, so the picture is
    // swapped unseen. It opens again on the way down and is squashed on landing. Both movements
    // use kUp, which keeps them together.
    Tween::Scale(*meat_, {1, 0.05f}, kUp).Then([this] {
        Show("");
        Tween::Scales(*meat_, {{{1, 1}, kUp}, {{1.12f, 0.86f}, 0.06f}, {{1, 1}, 0.12f}}, Clock::Game);
    });
}

void Patty::Smoulder(float seconds) {
    Tween::Tint(*meat_, kSinged, seconds).As(Ease::InQuad);
    glint_->Hide();
    smoke_->Show();
    Sizzle(2.5f);
}

void Patty::Burn() {
    Show("burnt");
    Tween::Turn(*meat_, 0, 0.1f);
    // Takes back the tint that Smoulder laid on, so the burnt picture has its own colours.
    Tween::Tint(*meat_, {}, 0.1f);
    Tween::ShakePlace(*meat_, 5, 6, 0.4f);
    steam_->Hide();
    smoke_->Show();
}
