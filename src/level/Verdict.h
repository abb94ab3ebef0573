// How the evening ends, or the night. An evening with a time limit is decided when its time is up, any other when the
// last customer has left, even if the goal was reached long before. Free help ends with the goal.
#pragma once

#include <optional>

#include "core/state/GameSetting.h"
#include "engine/stage/Object.h"

class Door;
class SecondChance;

class Verdict final : public Component {
public:
    // Popups, hidden until they are needed.
    const Ref<Object> _gameWin = object["Panel/Win"], _gameLose = object["Panel/GameLose"];
    const Ref<Object> _CusBuy = object["Panel/NeedBuyCus"], _CusBuyTime = object["Panel/NeedBuyTime"];  // offer more
    const Ref<Object> popupBuyError = object["Panel/SecondChance"];

    explicit Verdict(Door& door) : door_(door) {}

    // No rule can lose the evening any more, or a second chance pardons it. broken: the last one that was.
    static bool IsSafe(LevelRun::TypeError broken = GameSetting.typeError);
    void BreakRule(LevelRun::TypeError why);
    // Offers help to play on. A player who declines has lost, for that reason.
    void Offer(Object& help, LevelRun::TypeError lostFor);
    void Win();
    void Lose(LevelRun::TypeError why);
    // A night shift is over, by a mishap or because the player closes. False: it was decided before.
    bool EndNight(LevelRun::TypeError why);

    // The gems that it takes to win with this help and, as often as needed, with more guests or seconds. None: those
    // win nothing any more.
    std::optional<int> PriceToWin(const SecondChance& help, float luck) const;
    // The same after a broken rule. None also if the player can't get so many gems: then the evening is lost at once.
    std::optional<int> PriceOfMishap() const { return PriceOf(*popupBuyError); }
    // And after a missed goal, for more guests or seconds.
    std::optional<int> PriceOfMore() const { return PriceOf(OfferOfMore()); }

    // The player took an offer, and the evening goes on.
    void GoOn();
    void GoOnWithMore();  // guests, or seconds where these count

    void CountDownTimer();  // each second

private:
    Object& OfferOfMore() const;  // guests, or seconds where these count
    std::optional<int> PriceOf(const Object& help) const;
    void PayWhatIsOwed();  // coins still on their way count, too: tips, combos and the last dishes served
    static bool Decide(LevelRun::State how);
    static bool Settle(LevelRun::TypeError lostFor);  // false: it was decided before
    void CheckGameOver();

    Door& door_;
};
