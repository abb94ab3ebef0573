/*
 * Holds the moves that cooking stations share, while subclasses decide what a press does and how a
 * dish looks. Food goes to the first place in a row that a rule allows; if there is none, the
 * station shakes and the states stay as they were. Every press passes through one gate, which
 * drops it while the kitchen is being decorated.
 */
#include "kitchens/common/Station.h"

#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "engine/stage/Stage.h"
#include "engine/time/Tween.h"
#include "kitchens/common/CookingClock.h"
#include "kitchens/common/ServeTap.h"
#include "level/GameManage.h"
#include "level/Mishaps.h"

void Station::OnPress(const Touch&) {
    if (GameSetting.isDecorate) return;
    Tween::Scales(object, {{{0.93f, 0.93f}, 0.05f}, {{1, 1}, 0.16f, Ease::OutBack}}, Clock::Game);
    Press();
}

bool Station::PutOnDish(const PlaceRow& dishes, std::span<const DishRule> rules, Sound sound) {
    const auto change = dishes.Take(rules);
    if (!change) {
        Refuse();
        return false;
    }
    const auto& [place, rule] = *change;
    // A rule without a code of its own changes the state and the look, but the dish is still
    // served by its former code.
    if (rule.code != DishRule::kSameCode) dishes.At(place).Get<ServeTap>()->idFood = rule.code;
    Dress(place, rule);
    PlaySoundOf(sound);
    return true;
}

std::optional<int> Station::PutIntoPan(const PlaceRow& pans, float seconds, Sound sound) {
    // State 0 is a free pan and 1 a taken one, so a pan just filled is passed over by the next
    // call.
    static constexpr DishRule kFreeToTaken[] = {{0, 1}};
    const auto change = pans.Take(kFreeToTaken);
    if (!change) {
        Refuse();
        return {};
    }
    Start(pans.At(change->place)["Clock"], seconds);
    PlaySoundOf(sound);
    return change->place;
}

void Station::BinBurntFood() {
    EmptyPan();
    burn = false;
    Mishaps::BurntFoodBinned(object);
}

CookingClock& Station::Start(Object& clock, float seconds) {
    clock.Show();
    auto& time = *clock.Get<CookingClock>();
    // With fast cooking, 8 seconds become 4.
    time._timeNum = GameConstan.fastCooking ? seconds / 2 : seconds;
    return time;
}

void Station::Refuse() { Tween::ShakeTurn(object, 5, 3, 0.25f); }

GameManage& Station::Manage() {
    if (!manage_) manage_ = Stage::FindTagged("GameController")->Get<GameManage>();
    return *manage_;
}
