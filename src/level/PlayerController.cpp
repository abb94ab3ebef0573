#include "level/PlayerController.h"

#include <algorithm>
#include <cmath>

#include "ads/SupportTracking.h"
#include "core/sound/Loudness.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "engine/sound/Sounds.h"
#include "engine/stage/Template.h"
#include "engine/time/Tween.h"
#include "engine/touch/Keys.h"
#include "events/goals/DailyTaskControl.h"
#include "level/BrokenOrder.h"
#include "level/CoinsEffect.h"
#include "level/ComboRun.h"
#include "level/GameManage.h"
#include "level/LevelState.h"
#include "level/ListOrder.h"
#include "level/MenuOrder.h"
#include "level/Mishaps.h"
#include "level/ShiftKitchen.h"
#include "level/ShiftLesson.h"
#include "level/ShiftNews.h"
#include "level/TopBar.h"
#include "ui/effects/Motions.h"

namespace {
// What the figures play for each state: a body and a face.
struct Movement {
    std::string_view name;
    std::string_view plays;
    bool isOnTheWay = false;  // the body is that of the way it goes
};
constexpr Movement kMovements[] = {
    {"walk", "+happy", true}, {"walk-angry", "+angry", true}, {"idle", "lean+happy"},
    {"sad", "sulk+sad"},      {"angry", "fume+angry"},        {"happy1.5s", "cheer+happy"},
};

// How much of the patience is gone.
constexpr float kSad = 0.45f;
constexpr float kAngry = 0.8f;
constexpr float kCatching = 0.85f;  // until then a star's anger spreads
constexpr float kOut = 6;           // seconds after which nobody is in sight any more

// Whoever walks does so a step back from the counter, and so is smaller.
constexpr float kLane = 0.84f;
constexpr float kTurnsIn = 90;  // so far from the place
constexpr float kLaneRises = 14;
constexpr Vec2 kOverHead{0, 196};

float Step() {
    constexpr float kOnTablets = 0.8f;  // their way is shorter
    return GameConstan.speedCus * (GameSetting.ScreenIpad() ? kOnTablets : 1) * kWorldUnit * Time::delta;
}
}  // namespace

void PlayerController::OnCreate() {
    ShiftNews::GoesOn.Listen(*this, [this] { WaitAnew(); });
}

void PlayerController::OnEnable() {
    CancelAll();
    StopTasks();
    object.tag = kWaiting;
    isOrder = isOrderDone = hideOrderBanner = usedBoostTime = cheers_ = isReceived_ = false;
    Food_ID = onTheWay_ = 0;
    idFood = {};
    mood_ = worst_ = Mood::Content;
    currentAnim_ = {};
    body->scale = {1, 1};
    _OrderBanner->Hide();

    TimeCus = GameSetting.TIME_CUS;
    SetPatience(PatienceAtFirst());
}

void PlayerController::ComeIn() {
    isReceived_ = true;
    ShiftNews::GuestCame(*this);
    for (ShiftLesson* lesson : ShiftLesson::Running()) lesson->Receive(*this);
}

void PlayerController::StandAtCounter() { object.position = Place(); }

float PlayerController::Patience() const { return std::max(1 - _timeLeft / static_cast<float>(TimeCus), 0.0f); }

void PlayerController::SetPatience(float left) { _timeLeft = (1 - left) * static_cast<float>(TimeCus); }

float PlayerController::PatienceAtFirst() {
    return GameSetting.LevelCoin() ? 1 : static_cast<float>(GameSetting.PercentTimeBar) / 100;
}

// Whoever pays to play on gets a real chance, not the next guest's last seconds: all wait as if they had just come.
void PlayerController::WaitAnew() {
    if (isOrder && !hideOrderBanner) SetPatience(std::max(Patience(), PatienceAtFirst()));
}

void PlayerController::OnFrame() {
    if (!_target) return;  // not called in
    if (GameManage::instance->_gameLose->IsShown()) return DestroyCus();
    if (!isReceived_) ComeIn();
    if (LevelState::IsInPlay()) characterSound->Resume();
    else characterSound->Pause();

    if (hideOrderBanner) WalkOut();
    else if (isOrder) Wait();
    else WalkIn();
    if (GameSetting.isTester && Keys::WentDown(SDLK_r)) SetPatience(1);
}

Vec2 PlayerController::Place() const {
    return {object.Parent()->PlaceOnCanvas().Inverse(_target->CanvasPosition()).x, 0};
}

void PlayerController::WalkIn() {
    const float way = Place().x - object.position.x;
    heading_ = std::copysign(1.0f, way);
    SetAnimation("walk");
    const float step = Step();
    object.position.x += std::clamp(way, -step, step);
    KeepLane();
    if (std::abs(way) <= step) Arrive();
}

void PlayerController::KeepLane() {
    if (!animationSpine) return;
    const float back = std::min(std::abs(Place().x - object.position.x) / kTurnsIn, 1.0f);
    const float size = kSize * std::lerp(1.0f, kLane, back);
    animationSpine->object.scale = {size, size};
    animationSpine->object.position.y = kLaneRises * back;
}

void PlayerController::Arrive() {
    isOrder = true;
    object.ToFront();  // whoever walks by passes behind
    SetAnimation("idle");
    Tween::Scales(*body, {{{1.1f, 0.9f}, 0.09f}, {{0.95f, 1.07f}, 0.13f}, {{1, 1}, 0.2f, Ease::OutBack}}, Clock::Game);
    ShowOrder();
    _OrderBanner->Show();
    Say("sound_showOrder");
    ShiftNews::GuestOrdered(*this);
}

void PlayerController::Wait() {
    if (isOrderDone) return Leave();
    if (!GameSetting.isTutorial() && !usedBoostTime) _timeLeft += Time::delta;
    if (const Mood mood = HowPatient(); mood != mood_ && !cheers_) Feel(mood);
    if (isVipEndless) SpreadAnger();
    // Whoever has got the last dish in time stays for it.
    if (_timeLeft >= static_cast<float>(TimeCus) && !WantsNothing()) LeaveHungry();
}

PlayerController::Mood PlayerController::HowPatient() const {
    const float gone = _timeLeft / static_cast<float>(TimeCus);
    if (gone < kSad) return Mood::Content;
    return gone < kAngry ? Mood::Sad : Mood::Angry;
}

void PlayerController::Feel(Mood mood) {
    mood_ = mood;
    const bool isFirstTime = mood > worst_;
    worst_ = std::max(mood, worst_);
    switch (mood) {
        case Mood::Content: return SetAnimation("idle");
        case Mood::Sad:
            SetAnimation("sad");
            if (isFirstTime) ++SupportTracking.cus_Sad;
            return;
        case Mood::Angry:
            SetAnimation("angry");
            if (!isFirstTime) return;
            ++SupportTracking.cus_Angry;
            Say("sound_angry");
            ShiftNews::GuestAngry(*this);
    }
}

void PlayerController::SpreadAnger() const {
    if (HowPatient() != Mood::Angry || 1 - Patience() >= kCatching || WantsNothing()) return;
    for (PlayerController* other : GameManage::instance->GetPlayer())
        if (!other->isVipEndless && !other->WantsNothing() && other->Patience() > 1 - kAngry)
            other->SetPatience(1 - kAngry);
}

void PlayerController::LeaveHungry() {
    if (ShiftLesson::Any(&ShiftLesson::KeepsGuests) || LevelState::Now() != LevelState::Playing) return;
    ++SupportTracking.cus_out_hungry;
    Say("guest_leaves");
    for (const int dish : idFood) SupportTracking::CountIdFoodByType(ID_FOOD_TYPE::Hungry, dish);
    Storm();
    Leave();
    Mishaps::GuestLeftHungry(*this);
}

Object* PlayerController::OverHead(std::string_view thing) {
    Object* const head = animationSpine ? animationSpine->object.Child("body/head") : nullptr;
    const Template* drawn = Template::Find(thing);
    return head && drawn ? &drawn->Copy(*head, kOverHead) : nullptr;
}

// The order falls apart, a cloud goes along to the door, and the neighbours look.
void PlayerController::Storm() {
    constexpr float kFirstBolt = 0.7f;
    BrokenOrder::Show(*_OrderBanner, *object.Parent());
    SoundManager::Play("order_cracks");
    cloud_ = OverHead("Prefab/Cloud");
    if (!cloud_) return;
    PopIn(*cloud_, 0.15f);
    After(kFirstBolt, [] { SoundManager::Play("cloud_thunders"); });
    for (PlayerController* neighbour : GameManage::instance->GetPlayer())
        if (neighbour != this) neighbour->Glance("look-after", object.CanvasPosition().x);
}

void PlayerController::OrderSussuce(int place, int code) {
    ++SupportTracking.order_sever;
    SupportTracking::CountIdFoodByType(ID_FOOD_TYPE::Serve, code);
    if (GameSetting.LevelCoin() && !isVipEndless) _timeLeft = 0;
    CheckSussuce(place);
}

// The dish is on its way.
Task PlayerController::CheckSussuce(int place) {
    const int rung = ComboRun::WithNext();
    ++onTheWay_;
    co_await Seconds(0.5f);
    --onTheWay_;
    if (SoundManager::instance) SoundManager::instance->Sound_Order_Complete(rung);
    if (objInitFood) objInitFood->Get<class MenuOrder>()->SetDone(place);
    Cheer();
}

void PlayerController::Cheer() {
    if (WantsNothing() && onTheWay_ == 0) {
        constexpr float kDrawsBreath = 0.2f;  // the bells are heard first
        SoundManager::Ring("guest_served");
        After(kDrawsBreath, [this] { Say("sound_Happy"); });
    }
    if (!animationSpine) return;
    currentAnim_ = {};  // from the beginning, for each dish
    SetAnimation("happy1.5s");
    cheers_ = true;
    Cancel(&PlayerController::CalmDown);
    After(Animations::Length(animationSpine->Playing()), &PlayerController::CalmDown);
}

void PlayerController::CalmDown() {
    cheers_ = false;
    if (!hideOrderBanner) Feel(HowPatient());
}

void PlayerController::OrderDone(float later) {
    object.tag = kServed;
    const float gone = timeCout / static_cast<float>(TimeCus);
    bonus = gone < kSad ? 3 : gone < kAngry ? 2 : 1;
    if (isNoel) bonus *= 2;
    After(0.7f + later, &PlayerController::CheckDone);
}

void PlayerController::CheckDone() {
    if (hideOrderBanner) return;  // the evening has ended meanwhile
    isOrderDone = true;
    ++SupportTracking.cus_serve;
    LeapForJoy();
    ThankYou();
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

int PlayerController::CompleteOder(float later) {
    if (WantsNothing()) return 0;
    timeCout = std::exchange(_timeLeft, 0.0f);
    const int price = ShiftKitchen::running->PriceOder(idFood, isNoel);
    GameSetting.Current_Coins += price;
    idFood = {};
    OrderDone(later);
    After(later, &PlayerController::Cheer);
    return price;
}

void PlayerController::TickOffOrder() {
    auto* const order = objInitFood ? objInitFood->Get<class MenuOrder>() : nullptr;
    for (std::size_t place = 0; order && place < order->listFood.size(); ++place)
        order->SetDone(static_cast<int>(place));
}

void PlayerController::PayNow() {
    if (object.tag != kServed || hideOrderBanner) return;
    if (!isOrderDone) CheckDone();
    Leave();
}

void PlayerController::RemoveCharacter() {
    if (!hideOrderBanner) Leave();
}

// A tip keeps the place until it is taken.
void PlayerController::Leave() {
    hideOrderBanner = true;
    idFood = {};
    After(kOut, &PlayerController::DestroyCus);
    object.SetIndex(0);  // behind those who stay

    GameManage& level = *GameManage::instance;
    std::erase_if(level._List_Player, [this](const Ref<PlayerController>& one) { return !one || one == this; });
    ++GameManage::num_customer;

    auto& place = *_target->Get<ListOrder>();
    if (!isOrderDone) {
        place.checkCus = false;
        return;
    }
    ++GameSetting.Current_Cus;
    if (!GameSetting.LevelCoin()) GameSetting.Current_Coins += LevelRun::kThanks;
    if (TopBar::instance) TopBar::instance->updateProgressCoin();
    place.Coins->Get<CoinsEffect>()->bonus = bonus;
    place.Coins->Show();
    ShiftNews::GuestServed(*this);
}

void PlayerController::WalkOut() {
    if (isOrderDone && cheers_) return;
    _OrderBanner->Hide();
    if (ShiftLesson::Any<const PlayerController*>(&ShiftLesson::Detains, this)) {
        SetAnimation("angry");  // after a second chance the guest is in mid-stride
        Cancel(&PlayerController::DestroyCus);
        After(kOut, &PlayerController::DestroyCus);
        return;
    }
    const bool isContent = isOrderDone || LevelState::Now() == LevelState::Won;
    heading_ = std::copysign(1.0f, Place().x);  // by the nearer door, past as few others as may be
    SetAnimation(isContent ? "walk" : "walk-angry");
    object.position.x += heading_ * Step();
    KeepLane();
}

void PlayerController::DestroyCus() {
    CancelAll();
    if (cloud_) cloud_->Destroy();
    if (isOrderDone) DailyTaskControl::OnAddScoreServeCustomer();
    if (objInitFood) objInitFood->Destroy();
    object.Hide();
}

void PlayerController::SetAnimation(std::string_view name) {
    if (!animationSpine || name == currentAnim_) return;
    currentAnim_ = name;
    const auto* movement = std::ranges::find(kMovements, name, &Movement::name);
    const char* walk = heading_ < 0 ? "walk-left" : "walk-right";
    animationSpine->Play((movement->isOnTheWay ? walk : "") + std::string(movement->plays));
}

void PlayerController::WatchDishFrom(float x) { Glance("watch", x); }

// Only face and eyes: the body goes on with what it does.
void PlayerController::Glance(std::string_view how, float towards) {
    if (!animationSpine || cheers_ || hideOrderBanner || !isOrder) return;
    const auto* movement = std::ranges::find(kMovements, currentAnim_, &Movement::name);
    if (movement == std::end(kMovements)) return;
    const char* side = towards < object.CanvasPosition().x ? "-left" : "-right";
    const std::string glance = std::string(how) + side;
    animationSpine->Play(std::string(movement->plays) + "+" + glance);
    After(Animations::Length(glance), &PlayerController::LookAhead);
}

void PlayerController::LookAhead() {
    if (animationSpine->Playing().find("look-after") != std::string::npos)
        SetAnimation(std::exchange(currentAnim_, {}));
}

void PlayerController::Say(std::string_view sound) {
    characterSound->SetVolume(Loudness::volumSound);
    characterSound->Play(Sounds::NextTake(sound));
}
