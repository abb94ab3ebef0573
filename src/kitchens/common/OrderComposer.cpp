#include "kitchens/common/OrderComposer.h"

#include <algorithm>

#include "engine/store/Chance.h"
#include "engine/store/Log.h"
#include "level/MenuOrder.h"
#include "level/PlayerController.h"

int OrderComposer::RandomKind() {
    const int all = static_cast<int>(kinds_.size());
    const int kinds = GameSetting.NUM_FOOD >= 1 ? std::min(GameSetting.NUM_FOOD, all) : all;
    if (!OrderDeck::IsInUse()) return PlayerController::generateRandomNumber(1, kinds + 1);

    const std::vector<int>& deck = deck_.listOrderFood;
    if (deck.empty()) return Chance::Range(1, kinds + 1);
    const int drawn = Chance::Range(0, static_cast<int>(deck.size()));
    const int taught = TaughtPlaceInDeck(drawn);
    return deck[taught < static_cast<int>(deck.size()) ? taught : drawn];
}

Object& OrderComposer::CreateOrder(int kind, Object& anchor, std::array<int, 3>& idFood) {
    idFood = {};
    std::vector<std::string> pictures;
    for (const char letter : kinds_[ServableKind(kind) - 1]) {
        if (MenuOf(letter).empty()) continue;
        const auto place = pictures.size();
        const int dish = idFood[place] = Draw(letter, static_cast<int>(place));
        pictures.push_back(PictureOf(dish));
    }
    if (OrderDeck::IsInUse()) TakeFromDeck(kind);

    Object& order = anchor.AddChild("Order");
    order.Add<MenuOrder>().Show(pictures);
    return order;
}

bool OrderComposer::IsServable(int kind) const {
    return kind >= 1 && kind <= static_cast<int>(kinds_.size()) &&
           std::ranges::any_of(kinds_[kind - 1], [this](char letter) { return !MenuOf(letter).empty(); });
}

int OrderComposer::ServableKind(int kind) const {
    if (IsServable(kind)) return kind;
    Log::Error("Level {} has nothing on its menu for orders of kind {}", GameSetting.Num_Levels, kind);
    std::vector<int> others;
    for (int other = 1; other <= static_cast<int>(kinds_.size()); ++other)
        if (IsServable(other)) others.push_back(other);
    return Chance::Pick(others);
}

int OrderComposer::Draw(char letter, int place) {
    const std::span<const int> menu = MenuOf(letter);
    if (!OrderDeck::IsInUse()) return Chance::Pick(menu);
    const int dish = TaughtDish(letter, place, menu.size() == 1 ? menu.front() : DrawWithinShares(menu));
    ++deck_.dishes[dish].ordered;
    return dish;
}

// Every dish has its share of the evening. When all are used up, the evening's orders are dealt anew.
int OrderComposer::DrawWithinShares(std::span<const int> menu) {
    std::vector<int> left;
    std::ranges::copy_if(menu, std::back_inserter(left), [this](int dish) {
        const OrderDeck::Share& share = deck_.dishes[dish];
        return share.ordered < share.atMost;
    });
    if (!left.empty()) return Chance::Pick(left);
    deck_.ResetRandom();
    return Chance::Pick(menu);
}

void OrderComposer::TakeFromDeck(int kind) {
    std::vector<int>& deck = deck_.listOrderFood;
    if (const auto used = std::ranges::find(deck, kind); used != deck.end()) deck.erase(used);
    if (deck.empty()) deck_.ResetRandom();
}
