// Lets the guests in, one after the other, at random intervals, as long as there is a free place at the counter.
#pragma once

#include <optional>
#include <vector>

#include "engine/stage/Object.h"

class PlayerController;

class Door : public Component {
public:
    using Places = std::vector<Ref<Object>>;

    // The counter: four places with their tip coins, a door at each side, and the customers who come in turn.
    Places ListOrders;
    Places coins;
    Places Player;                          // the guests, eight at least: they come again and again
    Ref<Object> closed = object["Closed"];  // the sign that goes up when the last guest has come in

    std::vector<Ref<PlayerController>> _List_Player;  // the guests who are here, in the order in which they came
    int numberChacterVip = 0;                         // star guests in this stage of a night shift

    // Only one call for the next guest is ever on its way.
    void InitChar();
    void Init3Character();  // three guests come at once, for a lesson
    void CallNext(float seconds);
    void AddCustomer();  // a guest comes at once to an empty counter
    void CancelInvokeCharacter() { Cancel(&Door::InitChar); }
    bool CheckOutInitCustomer() const;                 // no guest may come in just now
    std::vector<PlayerController*> GetPlayer() const;  // all who are in sight, also on their way out
    void RemoveCustomer();                             // sends all guests away
    bool HasCharacterVip() const;                      // the next guest is a star
    bool IsAnybodyToOrder() const;                     // a guest who is still to come, or on the way to the counter

protected:
    static bool IsTimeUp();

    int _rand = 0;  // who comes next

private:
    bool ExpectsMore() const;
    bool LetNextIn();
    std::optional<int> FreePlace() const;
    PlayerController* NextPerson();
    bool IsTwinHere(const PlayerController& person, bool evenLeaving) const;
    float WayIn(float side) const;  // where a guest from the right, 1, or from the left, -1, begins to walk
    void LetIn(PlayerController& customer, int place);
    void ShutTheDoor() const;
};
