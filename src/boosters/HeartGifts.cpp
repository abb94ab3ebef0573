#include "boosters/HeartGifts.h"

#include <fmt/format.h>

#include "boosters/BuyHeart.h"
#include "core/wallet/GameConstan.h"
#include "engine/picture/Image.h"
#include "level/StarEffect.h"
#include "ui/bar/TopBarMap.h"

void HeartGift::OnEnable() {
    txtNum->Show(fmt::format("+{}", number_));
    for (const auto& [i, heart] : Hearts->Numbered("Heart")) heart.get().Show(i < number_);
    Hearts->position.x = number_ == 2 ? (*Hearts)["Heart1"].position.x / -2 : 0;  // two stand in the middle as well
    Popup::OnEnable();
}

void HeartGift::Give() const { GameConstan::AddHeart(number_); }

void HeartGift::WhenClosing() {
    const Ref<TopBarMap>& bar = TopBarMap::instance;
    for (const auto& [i, heart] : Hearts->Numbered("Heart"))
        if (bar && i < number_)
            StarEffect::Send(*object.Parent(), "interface/icons/heart", Rect::Around({}, {96, 96}),
                             heart.get().CanvasPosition(), *bar->rowOfHearts, 0.12f * static_cast<float>(i));
    BuyHeart::GoOnWithLevel();
}

void UIRewardHeart::OnEnable() {
    Give();
    HeartGift::OnEnable();
}

void PopupHeartFree::WhenClosing() {
    Give();
    HeartGift::WhenClosing();
}
