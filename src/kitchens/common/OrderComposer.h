// Makes up what a guest asks for: a kind of order from the evening's deck, its dishes from the evening's menu, and the
// bubble that shows them.
#pragma once

#include <array>
#include <span>

#include "engine/stage/Object.h"
#include "numbers/Menu.h"
#include "numbers/OrderDeck.h"

class Kitchen;

class OrderComposer : public Component {
public:
    explicit OrderComposer(Kitchen& its);

    int RandomKind();

    // Fills the bubble at the given anchor, and tells the codes of the dishes in it. There is always something that
    // this kitchen makes.
    Object& CreateOrder(int kind, Object& anchor, std::array<int, 3>& idFood);

    // Whether a guest waits for a dish that begins with these foods, or may still order one. more: the foods that can
    // be added.
    bool IsWanted(Foods begun, Foods more = kAnyFood) const;

protected:
    Kitchen& kitchen;

    // A lesson may choose the order, or its dishes.
    virtual int TaughtPlaceInDeck(int drawn) { return drawn; }
    virtual int TaughtDish(char course, int slot, int drawn);
    virtual bool IsBesideShares(char /*course*/) const { return false; }  // this order uses up no dish's share

    int lastKind = 0;  // the kind of order of the last guest; 0: nobody has ordered

private:
    int ServableKind(int kind) const;
    int Draw(char course, int slot);
    int DrawWithinShares(std::span<const int> menu);
    int DrawFromPair(std::span<const int> pair) const;
    void TakeFromDeck(int kind);
};
