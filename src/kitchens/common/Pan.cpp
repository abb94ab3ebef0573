#include "kitchens/common/Pan.h"

#include "core/state/GameSetting.h"
#include "engine/picture/Image.h"
#include "engine/sound/HeardFrom.h"
#include "engine/time/Tween.h"
#include "kitchens/common/Badges.h"
#include "kitchens/common/Bin.h"
#include "kitchens/common/BinWarning.h"
#include "kitchens/common/CookingClock.h"
#include "kitchens/common/CookingSmoke.h"
#include "kitchens/common/CookingSound.h"
#include "kitchens/common/FoodStack.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/KitchenTeacher.h"
#include "kitchens/common/Serving.h"
#include "kitchens/common/Toss.h"
#include "level/LessonRules.h"
#include "level/LevelNews.h"
#include "level/LevelState.h"
#include "level/Mishaps.h"
#include "ui/effects/Motions.h"

namespace {
constexpr Colour kSinged{96, 78, 74};

void TintAll(Object& food, Colour colour, float seconds) {
    if (food.Get<Image>()) Tween::Tint(food, colour, seconds).As(Ease::InQuad);
    for (const auto& part : food.Everything()) TintAll(*part, colour, seconds);
}
}  // namespace

void Pan::OnCreate() {
    Object& food = Food();
    at_ = food.position;
    size_ = food.scale;
    if (const Image* drawn = food.GetBelow<Image>(); drawn && drawn->Shown())
        picture_ = drawn->Shown()->name.substr(0, drawn->Shown()->name.rfind("-raw"));
    steam_ = Smokes::Over(food, Smokes::kSteam);
    smoke_ = Smokes::Over(food, Smokes::kSmoke);
    flames_ = Smokes::Over(food, Smokes::kFlames);
    glint_ = Smokes::Over(food, Smokes::kGlint);

    busy_ = object.Child("Busy");
    clock_ = object["Clock"];
    clock_->Hide();
    clock_->ToFront();
    clock_->Add<CookingClock>(time);
    clock_->Add<CookingSound>(time, row.cooking.loop);
    LevelNews::GoesOn.Listen(*this, [this] { TakeBreath(); });
}

int Pan::idFood() const { return row.isServedFrom && time.state == State::Done ? kitchen.CodeOf(Holds()) : 0; }

void Pan::BeginBooster(Booster booster, bool isUsedFromPause) {
    Place::BeginBooster(booster, isUsedFromPause);
    if (booster == Booster::NoBurning && row.kind == PlaceRow::Pans) Badges::NoBurning(object, !isUsedFromPause);
}

void Pan::OnFrame() {
    // The player may have switched on the booster against burning after the food was done.
    if (GameSetting.atWork[Booster::NoBurning] && BurnsIn() < TimeCooking::kNever) Rest();
    const bool wasSafe = !time.IsAboutToBurn();
    Place::OnFrame();
    if (wasSafe && time.IsAboutToBurn()) Smoulder();
    ShowWhatRises();
}

void Pan::ShowWhatRises() const {
    const bool isSmouldering = time.IsAboutToBurn() && !kitchen.Lesson();
    const bool hasLanded = IsBusy() && time._timeCook > kTossSeconds;
    clock_->Show(IsBusy() || time.isComplete());
    steam_->Show(hasLanded || time.isComplete());
    smoke_->Show(isSmouldering || IsBurnt());
    flames_->Show(IsBurnt());
    glint_->Show(time.isComplete() && !isSmouldering);
    if (busy_) busy_->Show(Holds() != 0);
}

void Pan::Press() {
    switch (time.state) {
        case State::Empty:
            if (row.kind == PlaceRow::Machines && row.makes == 0) return AskForFood();
            // A tap right after the pan was emptied is most likely the second of two. Where burnt food ends the
            // evening, or if the first tap came early, the second puts nothing in.
            if (row.makes == 0 || time.HasEarlyTap()) return;
            if (!calm_.HasCome() && Mishaps::EndsTheEvening(LevelRun::NoBurn)) return;
            Put(row.makes, Food().CanvasPosition());
            if (!Sound(row.makes)) SoundManager::Sound_TapFood();
            return;
        case State::Raw:
            if (!time.TakesEarly([this] { ClickButton(); })) Refuse(*clock_);
            return;
        case State::Done:
            if (Serving::Offer(*this)) return;
            PassOn();
            return kitchen.Teach(row.step);
        case State::Burnt: return PressBurnt();
    }
}

// One tap throws burnt food away. A hasty tap doesn't where that ends the evening, or during a lesson about it.
void Pan::PressBurnt() {
    constexpr bool kIsSecondTap = true;  // a single tap on burnt food does what two do on a dish
    bool isMeant = true;
    if (Mishaps::EndsTheEvening(LevelRun::NoTrash)) isMeant = BinWarning::TakesTap(*this, kIsSecondTap);
    else if (IsThrowingTaught()) isMeant = calm_.TakesTap();
    if (isMeant) kitchen.bin->TakeBurnt(*this, false);
    else Refuse(object);
}

void Pan::Received(Vec2 from) {
    time.Turn(State::Raw, Seconds());
    Object& food = Food();
    food.Show();
    ShowFood();
    TintAll(food, {}, 0);
    Toss(food, from, [this] { Sizzle(1.2f); });
    ShowWhatRises();
}

void Pan::Emptied() {
    time.Turn(State::Empty);
    calm_.Await(Calm::kAgain);
    Object& food = Food();
    Tween::Stop(food);
    food.position = at_;
    food.scale = size_;
    food.turn = 0;
    food.drawOrder.reset();
    food.Hide();
}

void Pan::ShowFood() {
    const char* ending = time.state == State::Raw ? "-raw" : time.state == State::Done ? "-done" : "-burnt";
    if (!picture_.empty()) Food().GetBelow<Image>()->Show(kitchen.look.Upgraded(picture_ + ending, Holds()));
    else if (row.kind == PlaceRow::Pans)
        Food().GetOrAdd<FoodStack>().ShowAtOnce(kitchen.look.LayersOf(Holds(), ending));
}

void Pan::RunOut() {
    if (row.kind == PlaceRow::Machines) {
        const HeardFrom machine(object.CanvasPosition().x);
        PassOn();
        SoundManager::Sound_dinkDone();
        kitchen.Teach(row.cooking.doneStep);
    } else if (time.state == State::Raw) {
        Cook();
    } else if (kitchen.Lesson()) {  // nothing burns during a lesson
        Rest();
    } else {
        Burn();
    }
}

void Pan::Cook() {
    const HeardFrom pan(object.CanvasPosition().x);
    const Cooking& cooking = row.cooking;
    const float usual = cooking.burnsAfter ? *cooking.burnsAfter : GameSetting.TimeBurnItem;
    time.Turn(State::Done, GameSetting.burnsAfter.value_or(usual));
    SoundManager::Play("sound_done");
    if (cooking.flips) Flip();
    else ShowFood();
    Tween::Turn(Food(), 0, 0.1f);
    if (cooking.doneSound) cooking.doneSound();
    if (KitchenTeacher* lesson = kitchen.Lesson()) lesson->OnCooked(*this);
    kitchen.Teach(cooking.doneStep);
}

// From now on this done food can't burn, and looks and sounds calm again.
void Pan::Rest() {
    time.Turn(State::Done);
    CoolDown();
}

void Pan::CoolDown() {
    TintAll(Food(), {}, 0.3f);
    Tween::Turn(Food(), 0, 0.1f);
}

void Pan::Burn() {
    time.Turn(State::Burnt);
    calm_.Await(Calm::kEvening);
    ShowFood();
    TintAll(Food(), {}, 0.1f);
    Tween::Turn(Food(), 0, 0.1f);
    Tween::ShakePlace(Food(), 5, 6, 0.4f);
    SoundManager::PlaySound(object, row.cooking.burntSound);
    Mishaps::FoodBurnt(object);
    if (LevelState::IsInPlay() && Mishaps::EndsTheEvening(LevelRun::NoTrash)) BinWarning::Raise(*this);
}

// A player who pays to play on finds burnt food cleared away, and nothing else about to burn.
void Pan::TakeBreath() {
    if (time.state == State::Burnt) return kitchen.bin->TakeBurnt(*this, true);
    if (BurnsIn() >= kBreather) return;
    CoolDown();
    time.Turn(State::Done, kBreather);
}

// The food turns darker, until it burns.
void Pan::Smoulder() {
    if (kitchen.Lesson()) return;
    TintAll(Food(), kSinged, BurnsIn());
    Sizzle(2.5f);
}

// The food trembles in the heat.
void Pan::Sizzle(float degrees) {
    Food().turn = -degrees;
    Tween::Turn(Food(), degrees, 0.13f).As(Ease::InOutSine).Forever(true);
}

// The food jumps, and shows its brown side. Seen from its edge it is still as thick as food is.
void Pan::Flip() {
    constexpr float kUp = 0.16f;
    constexpr float kThick = 0.3f;
    Tween::MoveY(Food(), at_.y + 40, kUp).Then([this] { Tween::MoveY(Food(), at_.y, kUp).As(Ease::InQuad); });
    Tween::Scale(Food(), size_ * Vec2{1, kThick}, kUp).Then([this] {
        ShowFood();
        Tween::Scales(Food(), {{size_, kUp}, {size_ * Vec2{1.12f, 0.86f}, 0.06f}, {size_, 0.12f}}, Clock::Game);
    });
}
