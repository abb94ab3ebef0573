/*
 * Composes an order in two steps: RandomKind proposes a kind, counted from 1 in
 * kitchen.menu.kinds, and CreateOrder turns it into a dish for each open course and a bubble. With
 * an order deck in use, both work on IndexFood, which holds the kinds still to come and each
 * dish's share. RandomKind only reads the deck; CreateOrder takes the kind out.
 */
#include "kitchens/common/OrderComposer.h"

#include <algorithm>

#include "engine/store/Chance.h"
#include "engine/store/Log.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/KitchenTeacher.h"
#include "kitchens/common/Serving.h"
#include "level/Door.h"
#include "level/MenuOrder.h"
#include "level/PlayerController.h"

OrderComposer::OrderComposer(Kitchen& its) : kitchen(its) {}

int OrderComposer::RandomKind() {
    const int all = std::max(static_cast<int>(kitchen.menu.kinds.size()), 1);
    const int kinds = GameSetting.NUM_FOOD >= 1 ? std::min(GameSetting.NUM_FOOD, all) : all;
    if (!OrderDeck::IsInUse()) return PlayerController::generateRandomNumber(1, kinds + 1);

    const std::vector<int>& deck = IndexFood->listOrderFood;
    if (deck.empty()) return Chance::Range(1, kinds + 1);
    const int drawn = Chance::Range(0, static_cast<int>(deck.size()));
    const int taught = TaughtPlaceInDeck(drawn);
    // A lesson's place past the end of the deck gives way to the drawn one. It must not be
    // negative.
    return deck[taught < static_cast<int>(deck.size()) ? taught : drawn];
}

Object& OrderComposer::CreateOrder(int kind, Object& anchor, std::array<int, 3>& idFood) {
    idFood = {};
    std::vector<DishLook> looks;
    const int servable = lastKind = ServableKind(kind);
    for (const char course : servable > 0 ? kitchen.menu.kinds[servable - 1] : std::string()) {
        // A course with nothing open takes no slot: if the second of three is closed, the third
        // lands in slot 1. idFood has room for three.
        if (kitchen.menu.Open(course).empty()) continue;
        const auto slot = looks.size();
        idFood[slot] = Draw(course, static_cast<int>(slot));
        const Dish* dish = kitchen.menu.Find(idFood[slot]);
        looks.push_back({kitchen.look.LayersOf(dish ? dish->madeOf : 0), kitchen.plan.CourseOf(course).tint});
    }
    // The kind asked for goes, even if ServableKind chose another; otherwise a kind without dishes
    // would stay and be drawn again.
    if (OrderDeck::IsInUse()) TakeFromDeck(kind);

    Object& order = anchor.AddChild("Order");
    order.Add<MenuOrder>().Show(looks);
    return order;
}

int OrderComposer::TaughtDish(char course, int slot, int drawn) {
    KitchenTeacher* lesson = kitchen.Lesson();
    return lesson ? lesson->TaughtDish(course, slot, drawn) : drawn;
}

// The wanted kind of order, or another one if the menu has nothing for it. 0: the menu is empty.
int OrderComposer::ServableKind(int kind) const {
    if (kitchen.menu.HasOpen(kind)) return kind;
    Log::Error("Level {} has nothing on its menu for orders of kind {}", GameSetting.Num_Levels, kind);
    std::vector<int> others;
    for (int other = 1; other <= static_cast<int>(kitchen.menu.kinds.size()); ++other)
        if (kitchen.menu.HasOpen(other)) others.push_back(other);
    return others.empty() ? 0 : Chance::Pick(others);
}

int OrderComposer::Draw(char course, int slot) {
    const std::vector<int> menu = kitchen.menu.Open(course);
    if (!OrderDeck::IsInUse()) return Chance::Pick(menu);
    const bool isPair = menu.size() == 2 && kitchen.plan.CourseOf(course).givesWay;
    const int drawn = menu.size() == 1 ? menu.front() : isPair ? DrawFromPair(menu) : DrawWithinShares(menu);
    const int dish = TaughtDish(course, slot, drawn);
    // The share charged is that of the dish a lesson may have put in, not of the drawn one.
    if (!IsBesideShares(course)) ++IndexFood->ShareOf(dish).ordered;
    return dish;
}

// Draws a dish that still has a share of the evening. When all shares are used up, the evening's orders are dealt anew.
int OrderComposer::DrawWithinShares(std::span<const int> menu) {
    // The first pass takes the shares as they stand, the second follows a new deal. If that frees
    // nothing on this menu either, any dish will do.
    for (const bool isDealtAnew : {false, true}) {
        if (isDealtAnew) IndexFood->ResetRandom();
        std::vector<int> left;
        std::ranges::copy_if(menu, std::back_inserter(left),
                             [](int dish) { return !IndexFood->ShareOf(dish).IsUsedUp(); });
        if (!left.empty()) return Chance::Pick(left);
    }
    return Chance::Pick(menu);
}

// Deals nothing anew, unlike DrawWithinShares: once the first is used up the second comes, even if
// its own share is gone too.
int OrderComposer::DrawFromPair(std::span<const int> pair) const {
    if (IndexFood->ShareOf(pair[0]).IsUsedUp()) return pair[1];
    return IndexFood->ShareOf(pair[1]).IsUsedUp() ? pair[0] : Chance::Pick(pair);
}

bool OrderComposer::IsWanted(Foods begun, Foods more) const {
    const int toOrder = object.Get<Door>()->GuestsToOrder();
    return std::ranges::any_of(kitchen.menu.dishes, [&](const Dish& dish) {
        // The dish needs all of begun, and nothing beyond begun and more: with begun 1 and more 2,
        // foods 3 fit, but 2 and 7 don't.
        return HasAll(dish.madeOf, begun) && HasAll(begun | more, dish.madeOf) &&
               (Serving::WhoWants(dish.code) || IndexFood->MayBeOrdered(dish, toOrder));
    });
}

void OrderComposer::TakeFromDeck(int kind) {
    std::vector<int>& deck = IndexFood->listOrderFood;
    // One copy goes and its duplicates stay: taking 1 from 1, 1, 2 leaves 1, 2.
    if (const auto used = std::ranges::find(deck, kind); used != deck.end()) deck.erase(used);
    if (deck.empty()) IndexFood->ResetRandom();
}
