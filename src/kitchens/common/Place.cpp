#include "kitchens/common/Place.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <utility>

#include "core/state/GameSetting.h"
#include "core/state/Pause.h"
#include "core/wallet/GameConstan.h"
#include "engine/time/Tween.h"
#include "engine/touch/Touch.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/OrderComposer.h"
#include "kitchens/common/StationTag.h"
#include "kitchens/common/Toss.h"
#include "level/LevelState.h"
#include "ui/localisation/LocalizationText.h"

bool Place::WouldTake(Foods held, Foods food) const {
    const auto rule = std::ranges::find_if(row.rules, [food](const DishRule& one) { return one.food & food; });
    if (rule == row.rules.end()) return held == 0;
    return HasAll(held, rule->needs) && !(held & (rule->shuns | food));
}

bool Place::TakesFromTray(Foods food) const {
    if (!Takes(food)) return false;
    return !kitchen.Eaten(foods_) || !CostsTheEvening() || kitchen.composer->MayBeOrdered(kitchen.Eaten(foods_ | food));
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
    warned_.reset();
    isMeant_ = false;
    Emptied();
}

int Place::idFood() const { return row.to == RowName::None ? kitchen.CodeOf(foods_) : 0; }

float Place::Seconds() const {
    const auto usual = static_cast<float>(kitchen.numbers.seconds.at(row.product));
    if (!GameConstan.atWork[Booster::FastCooking]) return usual;
    return row.cooking.halvesExactly || row.kind == PlaceRow::Glasses ? usual / 2 : std::floor(usual / 2);
}

float Place::BurnsIn() const { return std::numeric_limits<float>::infinity(); }

// Once the evening is decided nobody is served any more, though the kitchen may still be seen.
void Place::ClickButton() {
    if (GameSetting.isDecorate || LevelState::IsDecided()) return;
    PressFeedback(object);
    Press();
}

// What finds no room stays where it is; but a side machine tops up its bowls, full or not, and is free again.
bool Place::PassOn() {
    const bool isTapped = row.kind != PlaceRow::Machines;  // a machine says itself that it is done
    bool isTaken = false;
    bool isHeard = false;
    while (Place* next = kitchen.FirstThat(&Place::Takes, row.to, foods_)) {
        next->Put(foods_, Food().CanvasPosition());
        isHeard |= next->Sound(foods_);
        isTaken = true;
        if (!row.fillsAll) break;
    }
    if (!isTaken) {
        for (const Ref<Place>& full : kitchen.Places(row.to)) Squash(full->Food());
        if (row.name != RowName::SideMachine) {
            Refuse(object);
            return false;
        }
    }
    Clear();
    if (isTapped && row.sound && !isHeard) PlaySoundOf(row.sound);
    return true;
}

// Two quick taps throw away what lies here. Where that costs the evening they only say so, however many there are: they
// may have been meant for a guest, or for food that was done a moment ago. Only who stops to read and taps twice once
// more, with the warning still before the eyes, means it: some hands always tap twice, and cook on in between.
bool Place::IsThrownAway() {
    const bool isQuick = Time::now - std::exchange(lastTap_, Time::now) < kQuick;
    if (!CostsTheEvening()) return isQuick || IsBurnt();
    if (!isQuick) isMeant_ = IsWarned() && Touches::Rest() > kReads;
    if (isQuick && isMeant_) return true;
    if (!isQuick && !IsBurnt()) return false;
    WarnOfTheBin();
    warned_ = Time::real;
    return false;
}

bool Place::IsWarned() const { return warned_ && Time::real - *warned_ < StationTag::kStands; }

// In a pause it is a lesson that asks for the tap. A night ends with whatever goes into the bin, but for burnt food:
// the burning was the mishap.
bool Place::CostsTheEvening() const {
    return (GameSetting.isEndlessLv ? !IsBurnt() : GameSetting.LevelNoTrash()) && !Pause::IsOn();
}

void Place::WarnOfTheBin() const {
    StationTag::Show(object["Tap"], "interface/icons/no-bin", LocalizationText::GetText("no-bin-tonight"));
}

void PressFeedback(Object& station) {
    Tween::Scales(station, {{{0.94f, 0.94f}, 0.05f}, {{1, 1}, 0.16f, Ease::OutBack}}, Clock::Real);
}

void Refuse(Object& station) {
    constexpr double kOneKnock = 0.3;  // seconds: quick fingers are no drum
    static double lastKnock = -kOneKnock;
    Tween::ShakeTurn(station, 5, 3, 0.25f).Real();
    if (std::abs(Time::real - lastKnock) < kOneKnock) return;
    lastKnock = Time::real;
    SoundManager::Play("refused");
}

// A closed machine has none in its drawing.
Object& Place::Food() const {
    Object* food = object.Child("Food");
    return food ? *food : object.AddChild("Food");
}
