// What the store sells for money: its gem, coin and bundle cards, or a note that nothing is sold.
#pragma once

#include <vector>

#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "store/StoreProduct.h"

class IAPInfo final : public Component {
public:
    struct Card {
        StoreProduct::Kind kind;
        int number;
        Ref<Object> place;
        Ref<Text> txtPrice;
    };
    std::vector<Card> cards;
    std::vector<Ref<Object>> shelves;
    std::vector<Ref<Object>> notes;  // in place of the shelves, when nothing is sold

    void SetData();
};

// Shows the service's price, or a waiting sign until that is known.
void ShowPrice(Text& text, const StoreProduct& product);
