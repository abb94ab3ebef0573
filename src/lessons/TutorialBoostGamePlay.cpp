/*
 * Runs three booster practices and one piece of advice, all as steps of a single table. Begin
 * picks the practice that belongs to tonight's level, AwaitGuests keeps the room dark until its
 * guests have ordered, and OnUsed moves on once a booster is used. Receive and OrderKind shape the
 * arriving guests by CurrentStep, so that must be set before they come. The advice starts
 * separately, from OnAngryGuest, and only while no lesson runs.
 */
#include "lessons/TutorialBoostGamePlay.h"

#include <algorithm>

#include "boosters/DragButtonCupcake.h"
#include "boosters/InPlayBoost.h"
#include "core/screen/Layer.h"
#include "core/state/GameSetting.h"
#include "core/state/Pause.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "engine/touch/Touch.h"
#include "level/GameManage.h"
#include "level/LevelNews.h"
#include "level/LevelState.h"
#include "level/PlayerController.h"
#include "level/StarEffect.h"
#include "store/IAPControler.h"

namespace {
using enum TutorialBoostGamePlay::Step;
using Things = LessonStep::Things;

constexpr int kOneBurger = 1;
constexpr float kSad = 0.5f;  // the part of a guest's patience that is left
constexpr float kAngry = 0.199f;

// Begin takes the first row that fits the level and is not yet learnt. The guest count also tells
// HoldsGuestsBack when the row is full.
constexpr struct Evening {
    Booster booster;
    TutorialBoostGamePlay::Step step;
    int guests;  // the booster helps once so many guests wait
} kEvenings[] = {
    {Booster::Lollipop, Starving, 1}, {Booster::HappyHour, LongFaces, 3}, {Booster::Groceries, AllAngry, 3}};
constexpr bool IsPractised(const BoosterRow& row) {
    return row.practice.empty() || std::ranges::find(kEvenings, row.id, &Evening::booster) != std::end(kEvenings);
}
static_assert(std::ranges::all_of(Boosters, IsPractised), "a booster's practice begins nowhere: kEvenings lacks it");

// Empty places in the row are skipped; what lights up is each guest's order, not the guest.
Things Guests() {
    Things orders;
    for (const Ref<PlayerController>& guest : GameManage::instance->door.Guests())
        if (guest) orders.push_back(guest->_OrderBanner);
    return orders;
}

// The cook throws a booster over to the button where it is kept.
void Give(const InPlayBoost& button) {
    constexpr Rect kLarge = Rect::Around({}, {96, 96});
    Object& lesson = TutorialBoostGamePlay::instance->object;
    Purse::Give({.boosters = {{button.kind.id, 1}}}, Why::Lesson);
    StarEffect::Send(lesson, button.kind.Icon(), kLarge, lesson["Cook"].CanvasPosition(), button.object, 0.2f)
        .Parent()
        ->drawOrder = Layer::OverLesson;
}

// Gives the player a booster, if there is none in the stock.
template <Booster booster>
Things HandOver() {
    // With 0 in stock one is given, with 1 or more none. The button goes in front of the orders
    // because the hand points at the first thing lit.
    const InPlayBoost& button = *InPlayBoost::buttons[booster];
    button.object.Show();
    if (GameConstan::GetBooster(booster) < 1) Give(button);
    Things lit = Guests();
    lit.insert(lit.begin(), button.object);
    return lit;
}

// The lollipop is only advised, so no hand insists. A tap on the lollipop uses it, any other tap keeps it for later.
Things Advised() { return {DragButtonCupcake::instance->object, TutorialBoostGamePlay::instance->thing}; }
void TakeIfTapped() {
    // The press may have hit nothing, or just a part of the button, hence the null check and the
    // search upwards.
    const Object* tapped = Touches::Topmost(Touches::LastPress());
    if (tapped && tapped->GetAbove<DragButtonCupcake>()) DragButtonCupcake::instance->ClickUsed();
}

// The steps that show the guests lead on by themselves through next. The Tap steps have no next,
// since OnUsed must move them on.
constexpr LessonStep kSteps[] = {
    {.number = Starving, .lit = Guests, .hasRing = false, .next = TapLollipop, .event = 14, .isSad = true},
    {.number = TapLollipop, .lit = HandOver<Booster::Lollipop>},
    {.number = Sweetened, .learnt = About(Booster::Lollipop).practice, .isDark = false},

    {.number = LongFaces, .lit = Guests, .hasRing = false, .next = TapHappyHour, .isSad = true},
    {.number = TapHappyHour, .lit = HandOver<Booster::HappyHour>, .event = 15},
    {.number = AllSmile, .learnt = About(Booster::HappyHour).practice, .isDark = false},

    {.number = AllAngry, .lit = Guests, .hasRing = false, .next = TapGroceries, .isSad = true},
    {.number = TapGroceries, .lit = HandOver<Booster::Groceries>, .event = 19},

    {.number = FirstAngryGuest,
     .lit = Advised,
     .hasHand = false,
     .learnt = TutorialBoostGamePlay::kAngryKey,
     .onward = TakeIfTapped,
     .isSad = true,
     .also =
         [](LessonPanel& panel) {
             // OnAngryGuest also lets in a player with 0 lollipops who can buy one, so the words
             // must not speak of one in stock.
             if (GameConstan::GetBooster(Booster::Lollipop) == 0) panel.words = "no-lollipop-advice";
         }},
};
}  // namespace

TutorialBoostGamePlay::TutorialBoostGamePlay() : EveningLesson("Tutorial11", kSteps) {}

void TutorialBoostGamePlay::OnCreate() {
    pause_ = object.AddChild("Pause");
    // Stays hidden during the booster practices; OnAngryGuest shows it.
    pause_->Hide();
    pause_->Add<Pause>(Pause::Play);
    InPlayBoost::used.Listen(*this, [this](Booster) { OnUsed(); });
    LevelNews::GuestAngry.Listen(*this, [this](PlayerController& guest) { OnAngryGuest(guest); });
}

void TutorialBoostGamePlay::Begin() {
    for (const auto& [booster, step, guests] : kEvenings) {
        const BoosterRow& row = About(booster);
        if (!GameSetting.hasLessons || row.level != GameSetting.Num_Levels || !HasTutorial(row.practice)) continue;
        AwaitGuests(step);
        if (guests == 3) object.GetAbove<Door>()->Init3Character();
        return;
    }
    object.Hide();
}

// The lesson waits until the guests who need help have come and ordered.
Task TutorialBoostGamePlay::AwaitGuests(Step step) {
    isTutorial = true;
    CurrentStep = step;
    Cook().WaitInTheDark();
    // An empty room doesn't end the wait: all_of holds for no guests, but HoldsGuestsBack(0) is
    // false. On an evening for 3, two guests who have ordered aren't enough, and the third must
    // have ordered as well.
    co_await Until([this] {
        const auto& guests = object.GetAbove<Door>()->Guests();
        return HoldsGuestsBack(static_cast<int>(guests.size())) &&
               std::ranges::all_of(guests, [](const auto& guest) { return guest && guest->HasOrdered(); });
    });
    // If the lesson has moved to another step during the wait, this one must not replace it.
    if (IsAt(step)) SetStep(step);
}

void TutorialBoostGamePlay::OnDisable() {
    // The button may already be gone when the scene closes.
    if (DragButtonCupcake::instance) DragButtonCupcake::instance->TutorialBoost->Hide();
}

void TutorialBoostGamePlay::OnUsed() {
    // Groceries has no closing words in the table, so its practice is marked as learnt here. The
    // other two go on to a last panel that carries the key.
    if (IsAt(TapGroceries)) FinishTutorial(About(Booster::Groceries).practice);
    else if (IsAt(TapLollipop)) SetStep(Sweetened);
    else if (IsAt(TapHappyHour)) SetStep(AllSmile);
}

void TutorialBoostGamePlay::OnAngryGuest(PlayerController& guest) {
    if (!LevelState::IsInPlay()) return;
    // isTutorial keeps the advice from breaking into a practice, whose guests are made impatient
    // on purpose.
    if (!GameSetting.hasLessons || isTutorial || !HasTutorial(kAngryKey)) return;
    if (!GameConstan::Has(Booster::Lollipop) || guest.WantsNothing()) return;
    // The cook recommends the lollipop only to a player who has one or can buy one.
    const bool hasOne = GameConstan::GetBooster(Booster::Lollipop) > 0;
    if (!hasOne && !IAPControler::CanHave(GameSetting.PriceBoost[Booster::Lollipop])) return;
    // Must be set before SetStep, because Advised lights this thing.
    thing = guest._OrderBanner;
    pause_->Show();
    DragButtonCupcake::instance->TutorialBoost->Show();
    Cook().interrupts = true;
    SetStep(FirstAngryGuest);
}

bool TutorialBoostGamePlay::HoldsGuestsBack(int guests) const {
    // The count must match exactly: on an evening for 3, the answer is false for 1 and 2 and true
    // for 3.
    return std::ranges::any_of(kEvenings, [guests](const auto& evening) {
        return About(evening.booster).level == GameSetting.Num_Levels && evening.guests == guests;
    });
}

void TutorialBoostGamePlay::Receive(PlayerController& guest) {
    // Only guests who come during a practice's first step are changed; later ones keep their own
    // patience.
    if (CurrentStep != Starving && CurrentStep != LongFaces && CurrentStep != AllAngry) return;
    guest.StandAtCounter();
    guest.SetPatience(CurrentStep == LongFaces ? kSad : kAngry);
}

// While Starving, the drawn kind is ignored; in other steps it passes through unchanged.
int TutorialBoostGamePlay::OrderKind(int, int drawn) { return CurrentStep == Starving ? kOneBurger : drawn; }
