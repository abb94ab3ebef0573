/*
 * Runs the signs on the map's two store buttons by timers. StoreNudge asks every four seconds
 * whether a gift or sale is ready, and either brings out the box and then the note, or clears both
 * away. PantryButton refreshes its texts twice a second and notes the jar's coins in jarSeen, so
 * that its next start can show what has been added since.
 */
#include "map/StoreButtons.h"

#include <fmt/format.h>

#include <optional>

#include "core/state/Remembered.h"
#include "core/wallet/GameData.h"
#include "engine/time/Tween.h"
#include "map/FigureTalk.h"
#include "map/MapNews.h"
#include "store/DailyRewardManager.h"
#include "store/PantryJar.h"
#include "ui/effects/Covers.h"
#include "ui/localisation/TranslatedText.h"

namespace {
Remembered<std::optional<int>> jarSeen;  // coins in the jar when the map last showed it
}

void StoreNudge::OnCreate() {
    // When an unveiling begins, the signs go at once instead of at the next round. When it ends,
    // only the flag changes, and the next round may bring them back.
    MapNews::restaurantOpens.Listen(*this, [this](bool begins) {
        wouldHideRestaurant_ = begins;
        if (begins) DailyRewardAndRotationalSaleEffect();
    });
}

void StoreNudge::OnStart() {
    beside_ = imgSlideNote->position;
    Every(0, 4, &StoreNudge::DailyRewardAndRotationalSaleEffect);
}

void StoreNudge::DailyRewardAndRotationalSaleEffect() {
    DailyRewardManager::BeginDayIfNew();
    if (!wouldHideRestaurant_ && DailyRewardManager::CanDailyRewardAndRotationalSales())
        return OnShowEffectSlideScrolling(DailyRewardManager::HasDailyReward());
    // The tweens must be stopped as well as the signs hidden: the box's bouncing has no end of its
    // own, and the note may still have a delayed fade to come.
    for (const Ref<Object>& sign : {imgSlideNote, imgGift}) {
        Tween::Stop(*sign);
        sign->Hide();
    }
    playingSideScrolling_ = false;
}

void StoreNudge::OnShowEffectSlideScrolling(bool dailyGiftReward) {
    constexpr float kWay = 75;
    Translate::SetTextItem(txtItemNote.Get(), dailyGiftReward ? "gift-waits" : "fresh-offer");
    // The first round only brings out the box and starts its bouncing. The note has its turn in a
    // later round, when the box is already shown.
    if (!imgGift->IsShown()) {
        imgGift->Show();
        return ScaleGiftBoxOnShop();
    }
    // The note waits until the cook has spoken, or another note has gone.
    if (object.GetAbove<FigureTalk>()->HasWords() || std::exchange(playingSideScrolling_, true)) return;
    LieWhereItHidesLeast();
    // Read after the place has been chosen, since both slides are measured from it. Below the
    // button, the note starts at 74 - 75 = -1, moves to 74, rests for four seconds and goes back.
    const float at = imgSlideNote->position.x;
    imgSlideNote->Show();
    imgSlideNote->position.x = at - kWay;
    imgSlideNote->alpha = 0;
    Tween::FadeAll(*imgSlideNote, 1, 0.3f).Real();
    Tween::MoveX(*imgSlideNote, at, 1).As(Ease::OutBack).Real().Then([this, at] {
        Tween::FadeAll(*imgSlideNote, 0, 0.3f).Delay(4).Real();
        Tween::MoveX(*imgSlideNote, at - kWay, 0.5f).Delay(4).Real().Then([this] { imgSlideNote->Hide(); });
    });
}

void StoreNudge::LieWhereItHidesLeast() {
    constexpr Vec2 kBelow{74, -89};
    constexpr float kMayTouch = 20000;  // the gift box beside the note may touch it, and grows as it bounces
    const std::vector<Neighbour> neighbours = object.GetAbove<FigureTalk>()->Neighbours();
    const auto hides = [&](Vec2 place) {
        imgSlideNote->position = place;
        return FigureTalk::Hides(Covers((*imgSlideNote)["Paper"]), neighbours);
    };
    // Below must hide clearly less to be chosen: with 50000 below and 75000 beside it is, as 70000
    // is less than 75000; with 65000 beside it isn't.
    const bool isBelow = hides(kBelow) + kMayTouch < hides(beside_);
    if (isBelow) imgSlideNote->position = kBelow;
    (*imgSlideNote)["TailBelow"].Show(isBelow);
    (*imgSlideNote)["TailBeside"].Show(!isBelow);
}

void StoreNudge::ScaleGiftBoxOnShop() {
    constexpr Vec2 kRest{1, 1}, kTall{1, 1.3f}, kWide{1.3f, 1}, kSmall{0.8f, 0.8f};
    constexpr struct {
        float wait;
        Vec2 shape;
        float seconds;
    } kBounces[] = {{0.3f, kTall, 0.5f}, {0.3f, kWide, 0.3f}, {0.3f, kSmall, 0.3f},
                    {0.2f, kWide, 0.3f}, {0.3f, kTall, 0.3f}, {0.3f, kSmall, 0.3f}};
    std::vector<Tween::Step> steps;
    // Each bounce becomes three steps: stay at rest, take the shape, return to rest. The first
    // lasts 0.3 + 0.5 + 0.25 = 1.05 seconds, and a whole round of six 5.2 seconds.
    for (const auto& [wait, shape, seconds] : kBounces)
        steps.insert(steps.end(), {{kRest, wait}, {shape, seconds}, {kRest, 0.25f}});
    Tween::ScalesForever(*imgGift, steps, Clock::Real);
}

void PantryButton::OnStart() {
    // Must be read before OnCheckTimePassed, which overwrites jarSeen. With 120 coins seen and 150
    // now, the button shows "+30"; with nothing remembered yet, the present total stands in for
    // it.
    const int before = jarSeen->value_or(GameData::totalCoinPantry);
    OnCheckTimePassed();
    Every(0.5f, 0.5f, &PantryButton::OnCheckTimePassed, Clock::Real);
    const int more = GameData::totalCoinPantry - before;  // a full jar has taken no more coins
    // A jar that holds less than before gives a negative difference, and nothing is shown.
    if (more <= 0) return;
    Object& added = txtAdd->object;
    added.Show();
    txtAdd->Show(fmt::format("+{}", more));
    Tween::MoveBy(added, {0, 50}, 1);
    Tween::Fade(added, 0, 1.5f).Then([&added] { added.Hide(); });
}

void PantryButton::OnCheckTimePassed() {
    PantryJar::OnCheckTimePassed();
    txtCount->Show(PantryJar::textCount());
    txtCoinPantryPack->Show(GameData::totalCoinPantry);
    // Noted at every refresh, so coins that were already on show here aren't announced again at
    // the next start.
    jarSeen = GameData::totalCoinPantry;
}
