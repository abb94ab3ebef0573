#include "scenes/PurseBar.h"

#include "engine/stage/Drawing.h"
#include "engine/touch/Button.h"
#include "scenes/Press.h"
#include "ui/bar/TopBarMap.h"

TopBarMap& PurseBar(Object& place) {
    Drawing::Build("screens/purse-bar", place);
    auto& bar = place.Add<TopBarMap>();
    Object& coins = place["Coins"];
    Object& gems = place["Gems"];
    coins["addCoins"].Hide();
    gems["addGems"].Hide();

    Press(*bar.addHeart, [&bar] { bar.ShowBuyHeart(); });
    bar.rowOfHearts->Add<Button>([&bar] { bar.ShowBuyHeart(); });
    PurseBarIsBuilt(bar);
    return bar;
}
