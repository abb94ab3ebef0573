// What the screens of the store have in common.
#pragma once

#include <functional>
#include <string>

#include "core/rules/ModelReward.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "store/UIIAPHandle.h"
#include "ui/effects/Tie.h"

class ShownPurse;

inline Text* TextAt(Object& place, std::string_view path) { return place[path].Get<Text>(); }

// Makes a popup that lies above everything, with a cross that closes it and rays that turn.
void DressStorePopup(Object& popup, std::function<void()> close);
template <class Kind>
Kind& StorePopup(Object& popup) {
    Kind& added = popup.Add<Kind>();
    DressStorePopup(popup, [&added] { added.Close(); });
    return added;
}

template <class Offer>
Offer& BoosterPopup(Object& popup) {
    auto& offer = StorePopup<Offer>(popup);
    Tie(offer.panel["buttonBuy"], [&offer] { offer.ClickBuy(); });
    return offer;
}

template <class Host>
Host& HostOfPurchases(Object& popup) {
    Host& host = popup.Add<Host>();
    host.imgBottom->alpha = 0;
    host.imgBottom->Show();
    return host;
}

ShownPurse& StorePurse(Object& place);

// Fills Good0, Good1, … with the goods that there are, and hides the other places.
void FillGoods(Object& places, const ModelReward& goods);

// Tries out something that is sold for money. Its pretend store ends with the scene.
void TryOutWithStore(std::string name, std::function<void()> open);
