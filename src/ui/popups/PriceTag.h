// Colours a button by how the purse can pay the price on it: in its own colour if the money is there, violet with a
// sign on its corner if gems make up for missing coins, grey if the player can't pay. A tap on a grey button shows the
// way to more.
#pragma once

#include <vector>

#include "core/wallet/Payment.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"

class PriceTag final : public Component {
public:
    // Puts a tag on the button behind that text. Gems make up for missing coins. Null: no button lies behind the price.
    static PriceTag* Put(Text& price, int gems, int coins = 0, Payment::Rest rest = Payment::Rest::WantsAGem);

    // face: the button's picture while the purse pays at once. A button whose ware isn't for sale yet stays grey, also
    // if the player could pay for it.
    void Wear(std::string_view face, bool isForSale);

    void OnCreate() override;

private:
    void Note(Object& part);
    void Refresh();

    int gems_ = 0, coins_ = 0;
    Payment::Rest rest_ = Payment::Rest::WantsAGem;
    bool isForSale_ = true;
    Ref<Image> button_;
    std::string face_;                                 // the button's picture while the purse pays at once
    std::vector<std::pair<Ref<Text>, Colour>> words_;  // the price's texts, with their outlines
    std::vector<Ref<Image>> icons_;
    Ref<Object> plusGems_;
};
