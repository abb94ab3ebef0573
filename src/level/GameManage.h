// Leads a level from its start to its end: lets the customers in, counts the time down, and says when it is won, when
// it is lost, and when the player is offered to go on.
#pragma once

#include <optional>
#include <vector>

#include "core/state/LevelRun.h"
#include "engine/stage/Object.h"
#include "ui/popups/Parts.h"

class PlayerController;

class GameManage final : public Component {
public:
    using Places = std::vector<Ref<Object>>;

    static inline Ref<GameManage> instance;

    static inline int num_customer = 0;  // who have left the counter, served or not
    static inline int coutCombo = 0;     // dishes served in quick succession, and the seconds since the last of them
    static inline float coutTimeCombo = 0;

    // The counter: four places with their tip coins, a door at each side, and the customers who come in turn.
    Places ListOrders;
    Places coins;
    Places Player;                          // eight at least; they come again and again
    Ref<Object> behindGuests;               // coins fly there, so that they cover no order
    Ref<Object> closed = object["Closed"];  // the sign that goes up when the last one has come in

    // Popups, hidden until they are needed.
    Ref<Object> _gameWin, _gameLose;
    Ref<Object> _CusBuy, _CusBuyTime;  // more customers, more time
    Ref<Object> popupBuyError, popupPause;
    Ref<Object> canvasParent;

    int CountCus = 0;                                 // customers who have come in
    std::vector<Ref<PlayerController>> _List_Player;  // those who are here, in the order in which they came
    bool isTimeStopped = false;                       // happy hour
    bool hasStaterPack = false;                       // the way back from a lost level leads past the starter pack

    bool hasRate = false;  // and that from a won one past the request for a rating

    int numberChacterVip = 0;  // star guests in this stage of a night shift

    // The customers. Only one call for the next of them is ever on its way.
    void InitChar();
    void Init3Character();  // at once, for a lesson
    void CallNext(float seconds);
    void AddCustomer();  // somebody comes at once to an empty counter
    void CancelInvokeCharacter() { Cancel(&GameManage::InitChar); }
    bool CheckOutInitCustomer() const;                 // nobody may come in just now
    std::vector<PlayerController*> GetPlayer() const;  // all who are in sight, also on their way out
    void RemoveCustomer();                             // sends them away
    bool HasCharacterVip() const;                      // the next guest is a star

    // The end of the level. LevelState knows how it stands.
    static int Reached();  // coins or served customers, whichever the goal asks for
    static bool IsPassLevel();
    void BreakRule(LevelRun::TypeError why);
    static void Offer(Object& offer);  // the player is asked whether to go on
    void Win();
    void Lose(LevelRun::TypeError why);
    void LoseWithoutHelp();  // help was offered and not wanted
    void PayWhatIsOwed();    // tips, cheers and whoever has got the last dish: before anything is compared

    // An offer was taken.
    void GoOn();
    void GoOnWithCustomers(int customers);
    void GoOnWithTime(int seconds);

    // One for the whole evening is paid for when it begins to work: at the start, or after the pause in which it was
    // switched on.
    void UseBoost(Booster booster);

    void PauseGame();                          // the button
    void OnSetActiveTopbarMap(bool toActive);  // the level's own bar makes way for that of the purse, or comes back

    void showRateCouter(int NumberSBR);    // after a win: the time has come to ask for a rating,
    void showSbrOrAds(int indexGameOver);  // or to offer the starter pack
    bool showRateStand();                  // asks for that rating, once; true: by a popup, which leads on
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
    void MissGoal(LevelRun::TypeError lostFor);

    bool ExpectsMore() const;
    bool LetNextIn();
    std::optional<int> FreePlace() const;
    PlayerController* NextPerson();
    void LetIn(PlayerController& customer, int place);
    void ShowCustomersLeft() const;
    void ShutTheDoor() const;

    int _rand = 0;  // who comes next
};
