// Makes up what a customer asks for: a kind of order from the evening's deck, its dishes from the evening's menu, and
// the bubble that shows them. Each restaurant has one of its own, with its kinds and menus.
#pragma once

#include <array>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/stage/Object.h"
#include "numbers/OrderDeck.h"

class OrderComposer : public Component {
public:
    static inline Ref<OrderComposer> running;

    int RandomKind();

    // What the bubble at the given anchor holds, and the codes of the dishes in it, from above. It always holds
    // something that this kitchen makes.
    Object& CreateOrder(int kind, Object& anchor, std::array<int, 3>& idFood);

    virtual std::string PictureOf(int dish) const = 0;

    void OnCreate() override { running = *this; }

protected:
    // A kind is written by the letters of what it consists of: "BBS" are two burgers and a soda.
    OrderComposer(OrderDeck& deck, std::span<const std::string_view> kinds) : deck_(deck), kinds_(kinds) {}

    // The codes that a letter may stand for tonight, all dishes in a row or a single one; none: not on the menu.
    virtual std::span<const int> MenuOf(char letter) const = 0;

    // Lessons want certain orders and dishes.
    virtual int TaughtPlaceInDeck(int drawn) { return drawn; }
    virtual int TaughtDish(char /*letter*/, int /*place*/, int drawn) { return drawn; }

private:
    bool IsServable(int kind) const;
    int ServableKind(int kind) const;
    int Draw(char letter, int place);
    int DrawWithinShares(std::span<const int> menu);
    void TakeFromDeck(int kind);

    OrderDeck& deck_;
    std::span<const std::string_view> kinds_;
};
