/*
 * Builds the parts that store popups share and fills them with goods. StorePopup adds a component
 * and passes its Close to DressStorePopup, which ties it to the cross. FillGoods turns a
 * ModelReward into a row of icons and amounts, and can be called for a whole panel or for one plan
 * in it. TryOutWithStore wraps a try-out so that pretend services stand ready before anything
 * opens.
 */
#include "scenes/StoreParts.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/screen/Layer.h"
#include "engine/picture/Image.h"
#include "engine/stage/Drawing.h"
#include "scenes/PretendServices.h"
#include "scenes/tryouts/TryOut.h"
#include "store/ShownPurse.h"
#include "ui/effects/Motions.h"
#include "ui/localisation/ShortTime.h"
#include "ui/popups/Goods.h"

void DressStorePopup(Object& popup, std::function<void()> close) {
    popup.drawOrder = Layer::Anywhere;
    Tie(popup["panelObject/btnClose"], std::move(close));
    Enliven(popup);
}

ShownPurse& StorePurse(Object& place) {
    Drawing::Build("screens/store-purse", place);
    auto& purse = place.Add<ShownPurse>();
    return purse;
}

void FillGoods(Object& places, const ModelReward& goods) {
    std::vector<Good> all{&ModelReward::coin, &ModelReward::whisk, &ModelReward::infiniteHeart};
    // Two passes keep the boosters for the evening ahead of those used in play, each group in the
    // order of BoostersAsMet.
    for (const auto use : {BoosterRow::ForEvening, BoosterRow::InPlay})
        std::ranges::copy_if(BoostersAsMet(), std::back_inserter(all),
                             [use](Booster booster) { return About(booster).use == use; });
    all.emplace_back(&ModelReward::tickets);
    // Goods without an amount drop out before places are dealt, so no gaps appear. With 500 coins,
    // no whisk and 2 tickets, Good0 shows the coins, Good1 the tickets, and the other places are
    // hidden.
    std::erase_if(all, [&goods](Good good) { return goods[good] <= 0; });
    for (const auto& [i, numbered] : places.Numbered("Good")) {
        Object& place = numbered;
        place.Show(i < std::ssize(all));
        if (!place.IsShown()) continue;
        const Good good = all[static_cast<std::size_t>(i)];
        place["Icon"].Get<Image>()->Show(fmt::format("interface/icons/{}", IconOf(good)));
        // Endless hearts are counted in time, so their amount is written as a duration.
        const bool isTime = good == &ModelReward::infiniteHeart;
        TextAt(place, "txtAmount")->Show(isTime ? ShortTime(goods[good]) : std::to_string(goods[good]));
    }
}

void TryOutWithStore(std::string name, std::function<void()> open) {
    TryOut::OverMap(std::move(name), [opens = std::move(open)] {
        // Must come before opens, which may already ask the store for prices.
        PlugInForThisScene();
        opens();
    });
}
