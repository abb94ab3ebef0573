#include "level/PlayerController.h"

#include <algorithm>
#include <cmath>

#include "core/sound/Pulse.h"
#include "core/state/GameSetting.h"
#include "core/state/Pause.h"
#include "core/state/Remembered.h"
#include "core/wallet/GameConstan.h"
#include "engine/store/Chance.h"
#include "engine/time/Tween.h"
#include "events/goals/DailyTaskControl.h"
#include "level/CoinsEffect.h"
#include "level/GameManage.h"
#include "level/LessonRules.h"
#include "level/LevelKitchen.h"
#include "level/LevelNews.h"
#include "level/LevelState.h"
#include "level/ListOrder.h"
#include "level/MenuOrder.h"
#include "level/Mishaps.h"
#include "level/Tonight.h"

namespace {
constexpr float kAllLanded = 0.7f;  // seconds after which the last dish has come
constexpr float kOut = 6;           // seconds after which any guest is out of sight
constexpr float kEdge = 700;        // half of the counter's width that is seen
constexpr float kGuest = 80;        // a guest's width, from nose to back
constexpr float kSetsOff = 0.3f;    // seconds from the first step to full speed

float Step() {
    constexpr float kOnTablets = 0.8f;  // guests have a shorter way on a tablet
    return GameConstan::speedCus * (GameSetting.ScreenIpad() ? kOnTablets : 1) * kWorldUnit * Time::delta;
}

void Hop(Object& body) {
    Tween::Scales(body, {{{1.1f, 0.9f}, 0.09f}, {{0.95f, 1.07f}, 0.13f}, {{1, 1}, 0.2f, Ease::OutBack}}, Clock::Game);
}
}  // namespace

void PlayerController::OnCreate() {
    LevelNews::GoesOn.Listen(*this, [this] { WaitAnew(); });
}

void PlayerController::OnEnable() {
    CancelAll();
    StopTasks();
    onTheWay_ = 0;
    mood_ = worst_ = Mood::Content;
    currentAnim_ = {};
    body->scale = {1, 1};
    _OrderBanner->Hide();
}

void PlayerController::OnFrame() {
    if (isAway) return;  // this guest hasn't been called in by the door
    if (Pause::IsOn()) characterSound->Pause();
    else characterSound->Resume();  // a guest who leaves is heard to the end, even when the level is over

    if (stage == Stage::Called) ComeIn();
    if (stage == Stage::ComingIn) WalkIn();
    else if (Waits()) Wait();
    else if (IsLeaving()) WalkOut();
}

void PlayerController::ComeIn() {
    stage = Stage::ComingIn;
    ChooseManners();
    LevelNews::GuestCame(*this);
    for (LessonRules* lesson : LessonRules::Running()) lesson->Receive(*this);
}

Vec2 PlayerController::Place() const {
    return {object.Parent()->PlaceOnCanvas().Inverse(_target->CanvasPosition()).x, 0};
}

bool PlayerController::IsInSight() const {
    constexpr float kShoulders = 70;
    return object.IsShown() && std::abs(object.CanvasPosition().x) < Canvas::width / 2 + kShoulders;
}

void PlayerController::StandAtCounter() { object.position = Place(); }

void PlayerController::WalkIn() {
    const float way = Place().x - object.position.x;
    heading_ = std::copysign(1.0f, way);
    SetAnimation("walk");
    const float step = Step();
    object.position.x += std::clamp(way, -step, step);
    KeepLane();
    if (std::abs(way) <= step) Arrive();
}

void PlayerController::Arrive() {
    stage = Stage::Waiting;
    object.ToFront();  // other guests pass behind
    SetAnimation("idle");
    Hop(*body);
    SwingOut();
    ShowOrder();
    _OrderBanner->Show();
    Say("sound_showOrder", Pulse::PastFirstChord());
    LevelNews::GuestOrdered(*this);
}

// A lesson may prescribe the order.
void PlayerController::ShowOrder() {
    auto* const kitchen = object.GetAbove<LevelKitchen>();
    if (!kitchen) return;
    if (Food_ID == 0) Food_ID = kitchen->RandomKind();
    for (LessonRules* lesson : LessonRules::Running()) Food_ID = lesson->OrderKind(GameSetting.total_cus, Food_ID);
    objInitFood = kitchen->CreateOrder(Food_ID, *MenuOrder, idFood);
    for (const int dish : idFood) Tonight::CountIdFoodByType(ID_FOOD_TYPE::Order, dish);
}

// A player who pays to play on gets a real chance: all guests wait as if they had just come.
void PlayerController::WaitAnew() {
    if (Waits()) SetPatience(std::max(Patience(), PatienceAtFirst(GameSetting)));
}

void PlayerController::Wait() {
    if (!GameSetting.isTutorial()) Visit::Wait(Time::delta, GameSetting);
    if (const Mood mood = HowPatient(); mood != mood_ && !Cheers()) Feel(mood);
    if (isVipEndless) SpreadAnger();
    if (waited >= static_cast<float>(TimeCus)) LeaveHungry();
}

void PlayerController::LeaveHungry() {
    if (LessonRules::Any(&LessonRules::KeepsGuests) || GameSetting.state != LevelState::Playing) return;
    Tonight::Count(&LevelRun::cus_out_hungry);
    for (const int dish : idFood) Tonight::CountIdFoodByType(ID_FOOD_TYPE::Hungry, dish);
    Storm();
    Leave();
    Mishaps::GuestLeftHungry(*this);
}

PlayerController* PlayerController::LongestWaiting(const std::function<bool(const PlayerController&)>& holds) {
    PlayerController* longest = nullptr;
    for (const Ref<PlayerController>& guest : GameManage::instance->door.Guests()) {
        if (!guest || !guest->Waits() || !holds(*guest)) continue;
        if (!longest || guest->waited > longest->waited) longest = guest.Get();
    }
    return longest;
}

int PlayerController::OrderSussuce(int code) {
    const int wish = Take(code, GameSetting);
    Tonight::Count(&LevelRun::order_sever);
    Tonight::CountIdFoodByType(ID_FOOD_TYPE::Serve, code);
    if (IsServed()) After(kAllLanded, &PlayerController::CheckDone);
    CheckSussuce(wish);
    return wish;
}

int PlayerController::CompleteOder(float later) {
    if (WantsNothing()) return 0;
    const auto& kitchen = *object.GetAbove<LevelKitchen>();
    const int price = Pays(kitchen.PriceOder(idFood));
    kitchen.CountServed(idFood);
    TakeAll();
    After(kAllLanded + later, &PlayerController::CheckDone);
    After(later, &PlayerController::Cheer);
    After(later + 0.2f, [this] { Say("sound_Happy"); });
    return price;
}

void PlayerController::TickOffOrder() {
    auto* const order = objInitFood ? objInitFood->Get<class MenuOrder>() : nullptr;
    for (std::size_t wish = 0; order && wish < order->listFood.size(); ++wish) order->SetDone(static_cast<int>(wish));
}

void PlayerController::CheckDone() {
    if (!IsServed()) return;  // the evening has ended meanwhile
    LeapForJoy();
    ThankYou();
    Leave();
    CountAsServed();
    LeaveTip();
    LevelNews::GuestServed(*this);
}

void PlayerController::RemoveCharacter() {
    CheckDone();  // a guest who has got everything pays first
    if (!IsLeaving()) Leave();
}

void PlayerController::Leave() {
    Visit::Leave();
    After(kOut, &PlayerController::DestroyCus);
    object.GetAbove<Door>()->Leaves(*this);
}

void PlayerController::CountAsServed() {
    Tonight::Count(&LevelRun::Current_Cus);
    DailyTaskControl::OnAddScoreServeCustomer();
}

void PlayerController::LeaveTip() {
    Object& tip = *_target->Get<ListOrder>()->Coins;
    tip.Get<CoinsEffect>()->bonus = bonus;
    tip.Show();
    Tonight::Earn(GameSetting.LevelCoin() ? 0 : LevelRun::kThanks);
}

void PlayerController::WalkOut() {
    if (!leftUnserved && Cheers()) return;
    _OrderBanner->Hide();
    if (LessonRules::Any<const PlayerController*>(&LessonRules::Detains, this)) {
        SetAnimation("angry");  // after a second chance the guest is in mid-stride
        Cancel(&PlayerController::DestroyCus);
        After(kOut, &PlayerController::DestroyCus);
        return;
    }
    const bool isContent = !leftUnserved || GameSetting.state == LevelState::Won;
    heading_ = std::copysign(1.0f, Place().x);  // the guest leaves by the nearer door, past as few others as may be
    const std::string_view walk = isContent ? "walk" : "walk-angry";
    if (currentAnim_ != walk) {
        Hop(*body);
        PassBehindTheOthers();
        haste_ = 0;
    }
    SetAnimation(walk);
    haste_ = std::min(haste_ + Time::delta / kSetsOff, 1.0f);
    object.position.x += heading_ * Step() * haste_ * Pace();
    KeepLane();
    if (std::abs(object.position.x) >= std::min(kEdge, Canvas::width / 2 + kGuest)) stage = Stage::Gone;
}

// Passes behind the guests at the counter, but before other walkers who were seen behind this guest.
void PlayerController::PassBehindTheOthers() {
    for (PlayerController* other : object.GetAbove<Door>()->GetPlayer())
        if (other != this && other->HasOrdered() && !other->WalksOut()) other->object.ToFront();
}

bool PlayerController::WalksOut() const { return IsLeaving() && !Cheers(); }

// A guest who leaves right behind another one lets that guest go ahead, so that the two don't overlap.
float PlayerController::Pace() const {
    float pace = 1;
    for (const PlayerController* other : object.GetAbove<Door>()->GetPlayer()) {
        const float ahead = heading_ * (other->object.position.x - object.position.x);
        if (other->WalksOut() && other->heading_ == heading_ && ahead > 0) pace = std::min(pace, ahead / Door::kStep);
    }
    constexpr float kSlowest = 0.3f;
    return std::max(pace, kSlowest);
}

void PlayerController::DestroyCus() {
    isAway = true;
    CancelAll();
    if (cloud_) cloud_->Destroy();
    if (objInitFood) objInitFood->Destroy();
    object.Hide();
}

int PlayerController::generateRandomNumber(int min, int max) {
    static Remembered<int> lastRandomNumber;
    int drawn = Chance::Range(min, max);
    // Draws one of the other numbers, each as likely as the next.
    if (drawn == lastRandomNumber && max - min > 1) {
        drawn = Chance::Range(min, max - 1);
        if (drawn >= lastRandomNumber) ++drawn;
    }
    return lastRandomNumber = drawn;
}
