// Anything in a kitchen that is tapped to cook: a tray, a pan, a machine. Each restaurant's DragButton says what a
// press on it does, mostly by its tables; the movements are the same everywhere.
#pragma once

#include "engine/stage/Component.h"
#include "kitchens/common/PlaceRow.h"

class CookingClock;
class GameManage;
class SoundManager;

class Station : public Component {
public:
    // The food in this pan, as its clock sees it.
    bool MeatCompletel = false;    // done, and waits to be taken
    bool SucsageComplete = false;  // the same in a square pan
    bool burn = false;

    void OnPress(const Touch&) final;

protected:
    using Sound = void (SoundManager::*)();

    virtual void Press() = 0;                                 // never while the kitchen is being decorated
    virtual void Dress(int place, const DishRule& rule) = 0;  // a dish has a new look
    virtual void EmptyPan() = 0;                              // this one

    // An ingredient, or what was cooked here, goes to the first dish that can take it. False: there is none.
    bool PutOnDish(const PlaceRow& dishes, std::span<const DishRule> rules, Sound sound);
    // Raw food goes into the first free pan; whoever calls shows it there. None: all are taken.
    std::optional<int> PutIntoPan(const PlaceRow& pans, float seconds, Sound sound);
    void BinBurntFood();  // which may be against the evening's rules

    static CookingClock& Start(Object& clock, float seconds);  // quicker with fast cooking
    GameManage& Manage();

private:
    void Refuse();

    Ref<GameManage> manage_;
};
