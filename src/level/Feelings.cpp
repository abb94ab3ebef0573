// What a customer feels, and how it shows: a body and a face, a sound, something over the head.
#include <algorithm>
#include <cmath>
#include <vector>

#include "core/sound/Loudness.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "engine/sound/HeardFrom.h"
#include "engine/sound/Sounds.h"
#include "engine/stage/Template.h"
#include "engine/time/Tween.h"
#include "level/BrokenOrder.h"
#include "level/ComboRun.h"
#include "level/Door.h"
#include "level/LevelNews.h"
#include "level/MenuOrder.h"
#include "level/PlayerController.h"
#include "level/Tonight.h"
#include "level/Voices.h"
#include "ui/effects/Motions.h"

namespace {
// What a figure plays in this state: a body, in this guest's own way, and a face.
std::string MovementOf(const Manners& manners, std::string_view state, float heading) {
    if (state == "idle") return std::string(manners.waits) + "+happy";
    if (state == "sad") return std::string(manners.waits) + "-tired+sad";
    if (state == "angry") return std::string(manners.cross) + "+angry";
    if (state == "happy1.5s") return std::string(manners.glad) + "+happy";
    const std::string walk = heading < 0 ? "walk-left" : "walk-right";
    return walk + "+" + (state == "walk" ? std::string(manners.walks) + "+happy" : "stomp+angry");
}

constexpr float kCatching = 0.85f;  // a star guest's anger spreads while no more than this part of her patience is gone

// How large a guest who walks is: they walk a step back from the counter.
constexpr float kLane = 0.84f;
constexpr float kTurnsIn = 90;  // how far from the place at the counter a guest turns in
constexpr float kLaneRises = 14;
constexpr Vec2 kOverHead{0, 196};
}  // namespace

void PlayerController::ChooseManners() {
    std::vector<Manners> others;
    for (const Ref<PlayerController>& guest : object.GetAbove<Door>()->Guests())
        if (guest.Get() != this) others.push_back(guest->manners_);
    manners_ = MannersOf(animationSpine->object.name, others);
}

void PlayerController::Feel(Mood mood) {
    mood_ = mood;
    const bool isFirstTime = mood > worst_;
    worst_ = std::max(mood, worst_);
    switch (mood) {
        case Mood::Content: return SetAnimation("idle");
        case Mood::Sad:
            SetAnimation("sad");
            if (isFirstTime) Tonight::Count(&LevelRun::cus_Sad);
            return;
        case Mood::Angry:
            SetAnimation("angry");
            if (!isFirstTime) return;
            Tonight::Count(&LevelRun::cus_Angry);
            Say("sound_angry");
            LevelNews::GuestAngry(*this);
    }
}

void PlayerController::SpreadAnger() const {
    if (HowPatient() != Mood::Angry || 1 - Patience() >= kCatching) return;
    for (PlayerController* other : object.GetAbove<Door>()->GetPlayer())
        if (!other->isVipEndless && other->Waits() && other->Patience() > 1 - kAngry) other->SetPatience(1 - kAngry);
}

// A dish flies to this place of the bubble, and the guest rejoices when it has come.
Task PlayerController::CheckSussuce(int wish) {
    const int rung = ComboRun::WithNext();
    ++onTheWay_;
    co_await Seconds(0.5f);
    --onTheWay_;
    const HeardFrom guest(object.CanvasPosition().x);
    const bool isLast = WantsNothing() && onTheWay_ == 0;  // the last dish has a sound of its own
    const bool isGlad = bonus > 1;  // the tip is good as the guest hasn't waited for ages, and says so
    if (!ComboRun::IsCheered(rung)) {
        if (!isLast) SoundManager::Sound_Order_Complete(rung);
        else if (isGlad) Say("sound_Happy");
        else SoundManager::Play("guest_served");
    }
    if (objInitFood) objInitFood->Get<class MenuOrder>()->SetDone(wish);
    Cheer();
}

void PlayerController::Cheer() {
    if (!animationSpine) return;
    currentAnim_ = {};  // the joy begins anew with each dish
    SetAnimation("happy1.5s");
    Cancel(&PlayerController::CalmDown);
    After(Animations::Length(animationSpine->Playing()), &PlayerController::CalmDown);
}

bool PlayerController::Cheers() const { return IsWaiting(&PlayerController::CalmDown); }

void PlayerController::CalmDown() {
    if (Waits()) Feel(HowPatient());
}

// A guest who comes to a halt is carried on a little, and sways back.
void PlayerController::SwingOut() {
    const float carried = 13 * heading_;
    Tween::MoveX(*body, carried, 0.11f).Then([this] { Tween::MoveX(*body, 0, 0.3f).As(Ease::InOutSine); });
}

void PlayerController::LeapForJoy() {
    constexpr float kHigh = 10;  // more would show what the counter hides
    const float floor = body->position.y;
    Tween::MoveY(*body, floor + kHigh, 0.18f).Then([this, floor] {
        Tween::MoveY(*body, floor, 0.16f).As(Ease::InQuad).Then([this] {
            Tween::Scales(*body, {{{1.1f, 0.9f}, 0.07f}, {{1, 1}, 0.25f, Ease::OutBack}}, Clock::Game);
        });
    });
}

// Once the last tick has been seen, another bubble takes the order's place, and goes along to the door.
Task PlayerController::ThankYou() {
    co_await Seconds(0.5f);
    Tween::Scale(*_OrderBanner, 0, 0.12f).As(Ease::InQuad);
    co_await Seconds(0.1f);
    OverHead("Prefab/gamePlay/Expression");
}

Object* PlayerController::OverHead(std::string_view thing) {
    Object* const head = animationSpine ? animationSpine->object.Child("body/head") : nullptr;
    const Template* drawn = Template::Find(thing);
    return head && drawn ? &drawn->Copy(*head, kOverHead) : nullptr;
}

// A guest who leaves hungry: the order falls apart and the neighbours look up, then the guest sighs, and a thundercloud
// comes along to the door.
void PlayerController::Storm() {
    constexpr float kSighs = 0.25f, kGathers = 0.55f, kFirstBolt = 0.7f, kPasses = 1.1f;
    BrokenOrder::Show(*_OrderBanner, *object.Parent());
    const HeardFrom guest(object.CanvasPosition().x);
    SoundManager::Play("order_cracks");
    After(
        kSighs, [this] { Say("guest_leaves"); }, Clock::Real);  // the sigh is heard also when the evening ends with it
    After(kGathers, [this] {
        cloud_ = OverHead("Prefab/Cloud");
        if (cloud_) PopIn(*cloud_, 0.15f);
    });
    After(kGathers + kFirstBolt, [] { SoundManager::Play("cloud_thunders"); });
    TurnHeads();
    After(kPasses, &PlayerController::TurnHeads);  // the next neighbours look to the other side by then
}

void PlayerController::TurnHeads() {
    for (PlayerController* neighbour : object.GetAbove<Door>()->GetPlayer())
        if (neighbour != this) neighbour->Glance("look-after", object.CanvasPosition().x);
}

void PlayerController::KeepLane() {
    if (!animationSpine) return;
    const float back = std::min(std::abs(Place().x - object.position.x) / kTurnsIn, 1.0f);
    const float size = kSize * std::lerp(1.0f, kLane, back);
    animationSpine->object.scale = {size, size};
    animationSpine->object.position.y = kLaneRises * back;
}

void PlayerController::SetAnimation(std::string_view name) {
    if (!animationSpine || name == currentAnim_) return;
    currentAnim_ = name;
    animationSpine->Play(MovementOf(manners_, name, heading_));
}

void PlayerController::WatchDishFrom(float x) { Glance("watch", x); }

// Moves only face and eyes, while the body goes on with what it does.
void PlayerController::Glance(std::string_view how, float towards) {
    if (!animationSpine || Cheers() || IsLeaving() || !HasOrdered()) return;
    if (currentAnim_.empty()) return;
    const char* side = towards < object.CanvasPosition().x ? "-left" : "-right";
    const std::string glance = std::string(how) + side;
    if (!animationSpine->Playing().ends_with(glance))
        animationSpine->Play(MovementOf(manners_, currentAnim_, heading_) + "+" + glance);
    Cancel(&PlayerController::LookAhead);
    After(Animations::Length(glance), &PlayerController::LookAhead);
}

void PlayerController::LookAhead() {
    if (animationSpine->Playing().find("look-after") != std::string::npos)
        SetAnimation(std::exchange(currentAnim_, {}));
}

void PlayerController::Say(std::string_view sound, float later) {
    sound = SoundManager::FullOrKnock(sound);
    if (sound.empty()) return;
    characterSound->SetVolume(Loudness::volumSound);
    characterSound->clip = Sounds::NextTake(sound);
    characterSound->Play(later);
}
