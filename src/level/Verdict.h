// How the evening ends, or the night. An evening with a time limit is decided when its time is up, any other when the
// last customer has left, even if the goal was reached long before.
#pragma once

#include <optional>

#include "core/state/LevelRun.h"
#include "engine/stage/Object.h"

class Door;

class Verdict final : public Component {
public:
    // Popups, hidden until they are needed.
    const Ref<Object> _gameWin = object["Panel/Win"], _gameLose = object["Panel/GameLose"];
    const Ref<Object> _CusBuy = object["Panel/NeedBuyCus"], _CusBuyTime = object["Panel/NeedBuyTime"];  // offer more
    const Ref<Object> popupBuyError = object["Panel/SecondChance"];

    explicit Verdict(Door& door) : door_(door) {}

    static int Reached();  // coins or served customers, whichever the goal asks for
    static bool IsPassLevel();
    static bool IsNearMiss();  // so little is missing that the game says how near it was
    static bool IsSafe();      // no rule can be broken any more, or a second chance pardons it
    static bool IsClosing();   // only the last seconds or guests are left, and the music hurries
    void BreakRule(LevelRun::TypeError why);
    // Offers help to play on. A player who declines has lost, for that reason.
    void Offer(Object& help, LevelRun::TypeError lostFor);
    void Win();
    void Lose(LevelRun::TypeError why);
    // A night shift is over, by a mishap or because the player closes. False: it was decided before.
    bool EndNight(LevelRun::TypeError why);

    // What a broken rule would cost now, in gems. None: no help could win any more, and the evening is lost at once.
    std::optional<int> PriceOfMishap() const;
    std::optional<int> PriceOfMoreGuests() const;  // the same, for a goal that is missed when all have left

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
    bool IsCounterEmpty() const;

    Door& door_;
};
