/*
 * Draws the purse bar, ties its heart controls to the purchase of hearts, and announces it last,
 * so that features can show the hidden coin and gem buttons.
 */
#include "scenes/PurseBar.h"

#include "engine/stage/Drawing.h"
#include "engine/touch/Button.h"
#include "ui/bar/TopBarMap.h"
#include "ui/effects/Tie.h"

TopBarMap& PurseBar(Object& place) {
    Drawing::Build("screens/purse-bar", place);
    auto& bar = place.Add<TopBarMap>();
    Object& coins = place["Coins"];
    Object& gems = place["Gems"];
    coins["addCoins"].Hide();
    gems["addGems"].Hide();

    Tie(*bar.addHeart, [&bar] { bar.ShowBuyHeart(); });
    bar.rowOfHearts->Add<Button>([&bar] { bar.ShowBuyHeart(); });
    PurseBarIsBuilt(bar);
    return bar;
}
