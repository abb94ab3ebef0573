/*
 * Shows as many heart pictures as the gift has, and on closing sends one flying heart from each to
 * the map's bar.
 */
#include "boosters/HeartGifts.h"

#include <fmt/format.h>

#include "boosters/BuyHeart.h"
#include "engine/picture/Image.h"
#include "level/StarEffect.h"
#include "ui/bar/TopBarMap.h"

void HeartGift::OnEnable() {
    txtNum->Show(fmt::format("+{}", number));
    for (const auto& [i, heart] : Hearts->Numbered("Heart")) heart.get().Show(i < number);
    // If Heart1 stands at x 120, for example, the row moves to -60.
    Hearts->position.x = number == 2 ? (*Hearts)["Heart1"].position.x / -2 : 0;  // also two hearts are centred
    Popup::OnEnable();
}

void HeartGift::WhenClosing() {
    const Ref<TopBarMap>& bar = TopBarMap::instance;
    for (const auto& [i, heart] : Hearts->Numbered("Heart"))
        if (bar && i < number)
            StarEffect::Send(*object.Parent(), "interface/icons/heart", Rect::Around({}, {96, 96}),
                             heart.get().CanvasPosition(), *bar->rowOfHearts, 0.12f * static_cast<float>(i));
    // Runs even without a bar to fly to, so a waiting level isn't held up.
    BuyHeart::GoOnWithLevel();
}
