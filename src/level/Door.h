// Lets the guests in, one after the other, at random intervals, as long as there is a free place at the counter, and
// knows who is there.
#pragma once

#include <optional>
#include <vector>

#include "engine/stage/Object.h"

class ListOrder;
class PlayerController;

class Door final : public Component {
public:
    using Places = std::vector<Ref<Object>>;

    static constexpr float kStep = 130;  // between two guests who come in or go out one after the other

    const Places ListOrders;  // the four places at the counter
    const Places coins;       // the tip that lies on each
    const Places Player;      // the guests, eight at least: they come again and again

    Door();

    // Guests: all who have come and aren't on the way out, in the order in which they came. GetPlayer: all who are in
    // sight.
    const std::vector<Ref<PlayerController>>& Guests() const { return _List_Player; }
    std::vector<PlayerController*> GetPlayer() const;
    int GuestsToOrder() const;      // on the way to the counter or still to come; countless while a clock runs
    bool IsTaken(int place) const;  // by a guest, also one who is on the way there, by a tip, or kept free
    bool HaveAllGone() const;       // the last guest is out of the door, and no tip lies on the counter
    void Keep(int place);           // no guest is led to this place until it is set Free
    void Free(int place);

    void CallNext(float seconds);  // only one call for the next guest is ever on its way
    void CancelInvokeCharacter() { Cancel(&Door::InitChar); }
    void Init3Character();       // three guests come at once, for a lesson
    void LetInMore(int guests);  // so many more guests will come than were planned
    void RemoveCustomer();       // sends all guests away

    void Leaves(const PlayerController& guest);  // the guest's place stays taken as long as a tip lies there
    void TakeTip(int place);

    void OnEnable() override;

private:
    void InitChar();
    void AddCustomer();  // a guest comes at once to an empty counter
    ListOrder& Seat(int place) const;
    bool IsCounterEmpty() const;        // nobody sits at the counter, though a place may be kept free
    bool CheckOutInitCustomer() const;  // no guest may come in now
    bool HasCharacterVip() const;       // the next guest is a star
    bool ExpectsMore() const;
    bool LetNextIn();
    std::optional<int> FreePlace() const;
    PlayerController* NextPerson();
    bool IsTwinHere(const PlayerController& person, bool evenLeaving) const;
    float WayIn(float side) const;  // where a guest begins to walk who comes from the right, 1, or from the left, -1
    void LetIn(PlayerController& customer, int place);
    void ShutTheDoor() const;

    std::vector<Ref<PlayerController>> _List_Player;
    Ref<Object> closed = object["Closed"];  // the sign that goes up when the last guest has come in
    int _rand = 0;                          // the number of the guest who comes next
};
