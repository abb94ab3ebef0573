// Decides how the evening ends, or the night: when its time is up, or when the last customer has left, even if the goal
// was reached long before. Only help that costs nothing ends as soon as the goal is reached.
#pragma once

#include <optional>

#include "core/state/GameSetting.h"
#include "engine/stage/Object.h"

class Door;
class SecondChance;

class Verdict final : public Component {
public:
    // The popups for how an evening may end, hidden until they are needed.
    const Ref<Object> _gameWin = object["Panel/Win"], _gameLose = object["Panel/GameLose"];
    const Ref<Object> _CusBuy = object["Panel/NeedBuyCus"], _CusBuyTime = object["Panel/NeedBuyTime"];  // offer more
    const Ref<Object> popupBuyError = object["Panel/SecondChance"];

    explicit Verdict(Door& door) : door_(door) {}

    // Whether no rule can lose the evening any more, or a second chance pardons it. broken: the rule that was broken
    // last.
    static bool IsSafe(LevelRun::TypeError broken = GameSetting.typeError);
    void BreakRule(LevelRun::TypeError why);
    // Offers help to play on. A player who declines has lost, for this reason.
    void Offer(Object& help, LevelRun::TypeError lostFor);
    void Win();
    void Lose(LevelRun::TypeError why);
    // Ends a night shift, after a mishap or because the player closes. False: it was decided before.
    bool EndNight(LevelRun::TypeError why);

    // The gems that it takes to win with this help and, as often as needed, with more guests or seconds. None: the
    // evening can't be won any more.
    std::optional<int> PriceToWin(const SecondChance& help, float luck) const;
    // The gems that it takes to win after a broken rule. None: the player can't win, or can't get so many gems, and the
    // evening is lost at once.
    std::optional<int> PriceOfMishap() const { return PriceOf(*popupBuyError); }
    // The gems that it takes to win after a missed goal, with more guests or seconds.
    std::optional<int> PriceOfMore() const { return PriceOf(OfferOfMore()); }

    // The player took an offer, and the evening goes on.
    void GoOn();
    void GoOnWithMore();  // brings more guests, or seconds where these count

    void CountDownTimer();  // each second

private:
    Object& OfferOfMore() const;  // the offer of more guests, or of seconds where these count
    std::optional<int> PriceOf(const Object& help) const;
    void PayWhatIsOwed();  // coins still on their way count, too: tips, combos and the last dishes served
    static bool Decide(LevelRun::State how);
    static bool Settle(LevelRun::TypeError lostFor);  // false: the evening was decided before
    void CheckGameOver();

    Door& door_;
};
