// Leads a level from its start to its end: lets the customers in, counts the time down, and says when it is won, when
// it is lost, and when the player is offered to go on.
#pragma once

#include <optional>
#include <vector>

#include "core/state/LevelRun.h"
#include "engine/stage/Object.h"
#include "level/Reach.h"
#include "ui/popups/Parts.h"

class PlayerController;

class GameManage final : public Component {
public:
    using Places = std::vector<Ref<Object>>;

    static inline Ref<GameManage> instance;

    static inline int num_customer = 0;  // who have left the counter, served or not
    static inline int coutCombo = 0;     // dishes served in quick succession; coutTimeCombo: seconds since the last
    static inline float coutTimeCombo = 0;

    // The counter: four places with their tip coins, a door at each side, and the customers who come in turn.
    Places ListOrders;
    Places coins;
    Places Player;                          // the guests, eight at least: they come again and again
    Ref<Object> behindGuests;               // coins fly in here, so that they cover no order
    Ref<Object> closed = object["Closed"];  // the sign that goes up when the last guest has come in

    // Popups, hidden until they are needed.
    Ref<Object> _gameWin, _gameLose;
    Ref<Object> _CusBuy, _CusBuyTime;  // popups that offer more customers, and more time
    Ref<Object> popupBuyError, popupPause;
    Ref<Object> canvasParent;

    int CountCus = 0;                                 // customers who have come in
    std::vector<Ref<PlayerController>> _List_Player;  // the guests who are here, in the order in which they came
    bool isTimeStopped = false;                       // happy hour: neither patience nor the evening's clock runs
    bool hasStaterPack = false;                       // the way back from a lost level leads past the starter pack

    bool hasRate = false;  // the way back from a won level leads past the request for a rating

    int numberChacterVip = 0;  // star guests in this stage of a night shift

    // The customers. Only one call for the next of them is ever on its way.
    void InitChar();
    void Init3Character();  // three guests come at once, for a lesson
    void CallNext(float seconds);
    void AddCustomer();  // somebody comes at once to an empty counter
    void CancelInvokeCharacter() { Cancel(&GameManage::InitChar); }
    bool CheckOutInitCustomer() const;                 // nobody may come in just now
    std::vector<PlayerController*> GetPlayer() const;  // all who are in sight, also on their way out
    void RemoveCustomer();                             // sends all guests away
    bool HasCharacterVip() const;                      // the next guest is a star
    bool IsAnybodyToOrder() const;                     // a guest who is still to come, or on the way to the counter

    // The end of the level. LevelState knows how it stands.
    static int Reached();  // coins or served customers, whichever the goal asks for
    static bool IsPassLevel();
    static bool IsNearMiss();   // so little is missing that one says so
    static bool IsStarSaved();  // the goal is reached, and a second chance pardons whatever may still happen
    void BreakRule(LevelRun::TypeError why);
    // Asks whether to go on; who doesn't has lost for that reason.
    void Offer(Object& help, LevelRun::TypeError lostFor);
    Reach::Hope HopeAfter(int gems) const;  // once so many are spent: what can still win with what is left of them
    void Win();
    void Lose(LevelRun::TypeError why);
    void LoseWithoutHelp();  // help was offered and not wanted
    void PayWhatIsOwed();    // tips, cheers and whoever has got the last dish: before anything is compared

    // The player took an offer, and the evening goes on.
    void GoOn();
    void GoOnWithCustomers(int customers);
    void GoOnWithTime(int seconds);

    // A booster for the whole evening is paid for when it begins to work: at the start, or after the pause in which it
    // was switched on.
    void UseBoost(Booster booster);

    void PauseGame();                          // what the pause button does
    void OnSetActiveTopbarMap(bool toActive);  // the level's own bar makes way for that of the purse, or comes back

    void showRateCouter(int NumberSBR);    // after a win: notes whether a request for a rating is due
    void showSbrOrAds(int indexGameOver);  // after an evening: an advertisement or the starter pack, if it is due
    bool showRateStand();                  // asks for a rating if that is due; true: a popup asks, and leads on
    void backToMap();

    void OnEnable() override;
    void OnStart() override;
    void OnFrame() override;
    void OnAway(bool away) override;

private:
    void CountDownTimer();
    void CheckGameOver();
    static bool IsTimeUp();
    bool IsCounterEmpty() const;
    bool IsNearlyOver() const;
    bool HasServedEverybody() const;
    static bool HaveTooManyLeft();  // hungry: more than the goal can do without
    void MissGoal(LevelRun::TypeError why);
    Object& HelpForGoal() const;

    bool ExpectsMore() const;
    bool LetNextIn();
    std::optional<int> FreePlace() const;
    PlayerController* NextPerson();
    bool IsTwinHere(const PlayerController& person, bool evenLeaving) const;
    void LetIn(PlayerController& customer, int place);
    void ShowCustomersLeft() const;
    void ShutTheDoor() const;

    int _rand = 0;  // who comes next
};
