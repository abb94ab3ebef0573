#include "kitchens/common/Place.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "core/state/GameSetting.h"
#include "engine/time/Tween.h"
#include "kitchens/common/Bin.h"
#include "kitchens/common/BinWarning.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/KitchenTeacher.h"
#include "kitchens/common/OrderComposer.h"
#include "kitchens/common/Toss.h"
#include "kitchens/common/Tray.h"
#include "level/LessonRules.h"
#include "level/LevelNews.h"
#include "level/LevelState.h"
#include "level/Mishaps.h"
#include "ui/effects/Motions.h"

bool Place::WouldTake(Foods held, Foods food) const {
    const auto rule = std::ranges::find_if(row.rules, [food](const DishRule& one) { return one.food & food; });
    if (rule == row.rules.end()) return held == 0;
    return HasAll(held, rule->needs) && !(held & (rule->shuns | food));
}

bool Place::Welcomes(Foods food) const { return Takes(food) && StaysWanted(foods_ | food); }
bool Place::IsFinished() const { return StaysWanted(foods_, ~kitchen.plan.Reaching(row.name)); }

// In an evening where nothing may be thrown away, a wrong tap must not spoil a dish that guests still want. A dish that
// nobody will order any more may become anything, and so may an empty place.
bool Place::StaysWanted(Foods changed, Foods more) const {
    const Foods now = kitchen.Eaten(foods_);
    const OrderComposer& orders = *kitchen.composer;
    return now == 0 || !Mishaps::EndsTheEvening(LevelRun::NoTrash) || !orders.IsWanted(now) ||
           orders.IsWanted(kitchen.Eaten(changed), more);
}

void Place::Put(Foods food, Vec2 from) {
    foods_ |= food;
    Received(from);
}

bool Place::Sound(Foods food) const {
    bool isHeard = false;
    for (const OwnSound& sound : kitchen.plan.sounds) {
        if (sound.in != row.name || !(sound.foods & food)) continue;
        SoundManager::Play(sound.clip);
        isHeard = true;
    }
    return isHeard;
}

void Place::Clear() {
    foods_ = 0;
    lastTap_ = kLongAgo;
    Emptied();
}

int Place::idFood() const { return row.to == RowName::None ? kitchen.CodeOf(foods_) : 0; }

float Place::Seconds() const {
    const auto usual = static_cast<float>(kitchen.numbers.seconds.at(row.product));
    if (!GameSetting.atWork[Booster::FastCooking]) return usual;
    return row.cooking.halvesExactly || row.kind == PlaceRow::Glasses ? usual / 2 : std::floor(usual / 2);
}

void Place::BeginBooster(Booster booster, bool /*isUsedFromPause*/) {
    if (booster == Booster::FastCooking) UsedBoostFastCook();
}

void Place::OnFrame() {
    if (!LevelState::IsInPlay() || !time.GoOn(Time::delta)) return;
    RunOut();
    time.AnswerEarlyTaps();
}

// Once the evening is decided the player can't serve any more, though the kitchen may still be seen.
void Place::ClickButton() {
    if (!GameSetting.hasGuests || GameSetting.IsDecided()) return;
    PressFeedback(object);
    Press();
}

Place* Place::Next() const { return kitchen.PlaceFor(foods_, row.to); }

bool Place::IsAwaited() const { return kitchen.IsAwaited(foods_); }

const Place* Place::InItsWay() const {
    for (const PlaceRow* next = kitchen.plan.Find(row.to); next; next = kitchen.plan.Find(next->to)) {
        const auto& places = kitchen.Places(next->name);
        if (!std::ranges::all_of(places, &Place::Holds)) return nullptr;
        if (const auto one = std::ranges::find_if(places, &Place::IsUseless); one != places.end()) return one->Get();
    }
    return nullptr;
}

// Food that finds no room stays where it is. A side machine fills up its bowls, even when all are full, and is free
// again.
bool Place::PassOn() {
    const bool isTapped = row.kind != PlaceRow::Machines;  // a machine's food moves on without a tap
    bool isTaken = false;
    bool isHeard = false;
    while (Place* next = Next()) {
        next->Put(foods_, Food().CanvasPosition());
        isHeard |= next->Sound(foods_);
        isTaken = true;
        if (!row.fillsAll) break;
    }
    if (!isTaken) {
        for (const Ref<Place>& full : kitchen.Places(row.to)) Squash(full->Food());
        if (row.name != RowName::SideMachine) {
            Refuse(object);
            const Place* inTheWay = Mishaps::EndsTheEvening(LevelRun::NoBurn) ? InItsWay() : nullptr;
            if (inTheWay) LevelNews::DishInTheWay(inTheWay->object);
            return false;
        }
    }
    Clear();
    if (isTapped && row.sound && !isHeard) row.sound();
    return true;
}

bool Place::IsThrowingTaught() { return LessonRules::Any(&LessonRules::Excuses, LevelRun::NoTrash); }

void Place::AskForFood() {
    Refuse(object);
    for (const Ref<Tray>& tray : kitchen.trays)
        if (tray->row.to == row.name && Welcomes(tray->row.food)) Squash(tray->object);
}

// Counts a tap on a dish that no guest wants: the second of two quick ones throws it away. They may be slower where a
// lesson asks for them, and where they only bring the warning that nothing may be thrown away.
bool Place::TapThrowsAway() {
    constexpr double kQuick = 0.5;  // seconds
    const bool isForbidden = Mishaps::EndsTheEvening(LevelRun::NoTrash);
    const bool isPatient = isForbidden || IsThrowingTaught();
    const bool isSecond = Time::now - std::exchange(lastTap_, Time::now) < (isPatient ? kSlow : kQuick);
    return isForbidden ? BinWarning::TakesTap(*this, isSecond) : isSecond;
}

void Place::PressUnwanted() {
    const KitchenTeacher* lesson = kitchen.Lesson();  // the lesson may need what lies here
    const bool mayGo = MayBeBinned() && (!lesson || lesson->MayBin(*this));
    if (mayGo && TapThrowsAway()) return kitchen.bin->TakeDish(*this);
    if (IsAwaited()) return AskForFood();  // with something more, a guest would take the dish
    Refuse(object);
    if (mayGo && std::ranges::all_of(kitchen.Places(row.name), &Place::Holds)) LevelNews::DishInTheWay(object);
}

void PressFeedback(Object& station) {
    Tween::Scales(station, {{{0.94f, 0.94f}, 0.05f}, {{1, 1}, 0.16f, Ease::OutBack}}, Clock::Real);
}

// The drawing of a closed machine has no food.
Object& Place::Food() const {
    Object* food = object.Child("Food");
    return food ? *food : object.AddChild("Food");
}
