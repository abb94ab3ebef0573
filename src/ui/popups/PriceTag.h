// Hangs on a button that shows a price, or two. While the purse is too light for it, the button stays in the
// background; a tap on it then shows the way to more. It follows the wallet by itself. A popup that takes gems listens
// later than others.
#pragma once

#include <vector>

#include "engine/picture/Image.h"
#include "engine/text/Text.h"

class PriceTag final : public Component {
public:
    // Gems make up for missing coins.
    static void Put(Text& price, int gems, int coins = 0);

    void OnCreate() override;

private:
    void Note(Object& part);
    void Refresh();

    int gems_ = 0, coins_ = 0;
    Ref<Image> button_;
    std::string face_;
    std::vector<std::pair<Ref<Text>, Colour>> words_;  // the price's texts, with their outlines
    std::vector<Ref<Image>> icons_;
};
