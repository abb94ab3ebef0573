#include "scenes/PurseBar.h"

#include "engine/stage/Drawing.h"
#include "engine/touch/Button.h"
#include "scenes/Press.h"
#include "ui/bar/TopBarMap.h"

TopBarMap& PurseBar(Object& place) {
    Drawing::Build("screens/purse-bar", place);
    auto& bar = place.Add<TopBarMap>();
    Object& coins = place["Coins"];
    bar.txtCoins = coins["txtCoins"].Get<Text>();
    bar.imgCoin = coins["imgCoin"];
    Object& gems = place["Gems"];
    bar.txtGems = gems["txtGems"].Get<Text>();
    bar.imgGem = gems["imgGem"];
    coins["addCoins"].Hide();
    gems["addGems"].Hide();

    Object& hearts = place["Hearts"];
    bar.rowOfHearts = hearts["Row"];
    for (const auto& [i, heart] : hearts["Row"].Numbered("Heart")) bar.Heart.emplace_back(heart.get().Get<Image>());
    bar.txtTimeHeart = hearts["Time/txtTimeHeart"].Get<Text>();
    bar.addHeart = hearts["addHeart"];
    bar.heartAnimation = hearts["heartAnimation"];
    bar.countDownInfinite = hearts["countDownInfinite"];
    bar.txtTimeInfinite = hearts["countDownInfinite/txtTimeInfinite"].Get<Text>();
    bar.imgInfinite = hearts["imgInfinite"];
    Press(*bar.addHeart, [&bar] { bar.ShowBuyHeart(); });
    hearts["Row"].Add<Button>([&bar] { bar.ShowBuyHeart(); });
    PurseBarIsBuilt(bar);
    return bar;
}
