/*
 * Shows hearts, coins and gems, and redraws them when the purse announces a change. Hearts are
 * also refreshed every 0.8 real seconds, since endless time runs down without such an
 * announcement. OnFrame handles only the countdown to the next heart.
 */
#include "ui/bar/TopBarMap.h"

#include <cmath>

#include "core/screen/Lacks.h"
#include "core/sound/SoundManager.h"
#include "core/storage/TimeUtils.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "core/wallet/TimerHeart.h"
#include "ui/bar/Counter.h"
#include "ui/effects/Motions.h"

void TopBarMap::OnCreate() { instance = *this; }

void TopBarMap::OnStart() {
    // Sets the numbers at once, so that the first view doesn't count up from 0.
    ShowWithout(0, 0);
    updateHeart();
    Every(0.8f, 0.8f, &TopBarMap::updateHeart, Clock::Real);
    Purse::isShown.Listen(*this, [this] {
        updateHeart();
        updateCoinGem();
    });
}

void TopBarMap::updateCoinGem() {
    if (Counter::On(*txtCoins).CountTo(GameConstan::GetCoin())) Bump(*imgCoin);
    if (Counter::On(*txtGems).CountTo(GameConstan::GetGem())) Bump(*imgGem);
}

// With 500 coins in the purse and 30 still flying, this shows 470; the next updateCoinGem counts
// on to 500.
void TopBarMap::ShowWithout(int coins, int gems) {
    Counter::On(*txtCoins).Show(GameConstan::GetCoin() - coins);
    Counter::On(*txtGems).Show(GameConstan::GetGem() - gems);
}

void TopBarMap::updateHeart() {
    const int endlessFor = TimerHeart::SecondsEndless();
    const bool isEndless = endlessFor > 0;
    count = isEndless ? TimeUtils::Countdown(endlessFor) : "";
    txtTimeInfinite->Show(count);
    countDownInfinite->Show(isEndless);
    imgInfinite->Show(isEndless);
    rowOfHearts->Show(!isEndless);

    const int hearts = GameConstan::GetHeart();
    for (int place = 0; const Ref<Image>& heart : Heart) {
        // Puts the flying heart over the first place without a heart: with 3 hearts that is index
        // 3, the fourth. While it is on view it is left alone, or it would jump in flight.
        if (place == hearts && !heartAnimation->IsShown()) heartAnimation->position.x = heart->object.position.x;
        const char* without = place < GameConstan::maxHeart() ? "parts/heart-empty" : "parts/heart-empty-locked";
        heart->Show(place++ < hearts ? "parts/heart" : without);
    }
    const bool areSold = TimerHeart::ForSale() > 0;
    addHeart->Show(areSold && buyHeart);
    txtTimeHeart->object.Parent()->Show(areSold);
}

void TopBarMap::OnFrame() {
    const int seconds = static_cast<int>(std::ceil(TimerHeart::timeLeft));
    // The text is rewritten only when the rounded-up second changes, not on each frame.
    if (!TimerHeart::isCoutingTimer() || seconds == shownSeconds_) return;
    shownSeconds_ = seconds;
    txtTimeHeart->Show(TimeUtils::Countdown(seconds, TimeUtils::From::Minutes));
}

void TopBarMap::ShowBuyHeart() {
    SoundManager::SoundButtonClick();
    if (TimerHeart::ForSale() > 0) return PlayerLacks(Lacks::Hearts);
    for (const Ref<Image>& heart : Heart) Bump(heart->object);
}
