#include "scenes/StoreParts.h"

#include "engine/picture/Figure.h"
#include "engine/picture/Image.h"
#include "engine/stage/Drawing.h"
#include "scenes/PretendServices.h"
#include "scenes/TryOut.h"
#include "store/ShownPurse.h"
#include "ui/effects/Motions.h"
#include "ui/localisation/ShortTime.h"

void Enliven(Object& screen) {
    if (Figure* figure = screen.Get<Figure>()) figure->clock = Clock::Real;
    if (screen.name == "Rays") KeepTurning(screen);
    for (const auto& child : screen.Everything()) Enliven(*child);
}

void DressStorePopup(Object& popup, std::function<void()> close) {
    popup.drawOrder = StoreOrder::Popup;
    Press(popup["panelObject/btnClose"], std::move(close));
    Enliven(popup);
}

ShownPurse& StorePurse(Object& place) {
    Drawing::Build("screens/store-purse", place);
    auto& purse = place.Add<ShownPurse>();
    return purse;
}

void FillGoods(Object& places, const ModelReward& goods) {
    const std::pair<std::string, int> all[] = {{"coin", goods.coin},
                                               {"gem", goods.whisk},
                                               {"heart-infinite", goods.infiniteHeart},
                                               {"double-coins", goods.boostX2},
                                               {"no-burn", goods.boostPan},
                                               {"fast-cooking", goods.boostTime},
                                               {"lollipop", goods.boostCake},
                                               {"happy-hour", goods.boostIce},
                                               {"groceries", goods.boostServe},
                                               {"ticket", goods.tickets}};
    const auto* good = std::begin(all);
    for (const auto& [i, numbered] : places.Numbered("Good")) {
        Object& place = numbered;
        while (good != std::end(all) && good->second <= 0) ++good;
        place.Show(good != std::end(all));
        if (!place.IsShown()) continue;
        const auto& [icon, amount] = *good++;
        place["Icon"].Get<Image>()->Show("interface/icons/" + icon);
        TextAt(place, "txtAmount")->Show(icon == "heart-infinite" ? ShortTime(amount) : std::to_string(amount));
    }
}

void TryOutWithStore(std::string name, std::function<void()> open) {
    TryOut::OverMap(std::move(name), [opens = std::move(open)] {
        PlugInForThisScene();
        opens();
    });
}
