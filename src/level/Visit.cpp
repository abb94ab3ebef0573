/*
 * Keeps a guest's patience as seconds waited out of TimeCus, which Begin sets, Wait raises and a
 * dish may reset, and works out the mood and the tip from it.
 */
#include "level/Visit.h"

#include <algorithm>

void Visit::Begin(int at, const OneEvening& tonight) {
    *this = {.isNoel = isNoel, .isVipEndless = isVipEndless, .isAway = false, .place = at, .TimeCus = tonight.TIME_CUS};
    SetPatience(PatienceAtFirst(tonight));
}

void Visit::Wait(float seconds, const OneEvening& tonight) {
    if (!tonight.IsHappyHour()) waited += seconds;
}

int Visit::Take(int dish, const OneEvening& tonight) {
    // The dish must be among those wanted; of two alike, only the first is cleared.
    const auto wish = std::ranges::find(idFood, dish);
    *wish = 0;
    // Comes before waited is reset, since the tip depends on it.
    if (WantsNothing()) OrderDone();
    if (tonight.LevelCoin() && !isVipEndless) waited = 0;
    return static_cast<int>(wish - idFood.begin());
}

void Visit::TakeAll() {
    idFood = {};
    OrderDone();
    waited = 0;
}

// Works out the tip, which depends on the mood in which the last dish came.
void Visit::OrderDone() {
    stage = Stage::Served;
    // Content gives 3, Sad 2 and Angry 1, doubled for a festive guest.
    bonus = Pays(3 - static_cast<int>(HowPatient()));
}

void Visit::Leave() {
    // Read before the stage changes, or a served guest would count as unserved.
    leftUnserved = !IsServed();
    stage = Stage::Leaving;
    idFood = {};
}

bool Visit::Wants(int dish) const { return std::ranges::find(idFood, dish) != idFood.end(); }

float Visit::Patience() const { return std::max(1 - waited / static_cast<float>(TimeCus), 0.0f); }

void Visit::SetPatience(float left) { waited = (1 - left) * static_cast<float>(TimeCus); }

float Visit::PatienceAtFirst(const OneEvening& tonight) {
    return tonight.LevelCoin() ? 1 : static_cast<float>(tonight.PercentTimeBar) / 100;
}

Visit::Mood Visit::HowPatient() const {
    constexpr float kSad = 0.45f;
    const float gone = waited / static_cast<float>(TimeCus);
    if (gone < kSad) return Mood::Content;
    return gone < kAngry ? Mood::Sad : Mood::Angry;
}
