/*
 * Draws a gift, pays it into the purse and then plays its unpacking. OnEnable starts everything
 * anew, gift included, so each showing pays once. After that step_ goes from Closed through
 * ShowReward to Open and through ClosePopup to Leaving, and a call at the wrong step does nothing.
 * Since the purse is filled before the box is tapped, the later steps are only for show.
 */
#include "reserve/UIDailyReward.h"

#include <fmt/format.h>

#include "core/sound/SoundManager.h"
#include "core/wallet/Purse.h"
#include "engine/store/Chance.h"
#include "engine/time/Tween.h"
#include "store/BoosterPacks.h"
#include "store/DailyRewardManager.h"
#include "ui/effects/Motions.h"
#include "ui/popups/Goods.h"

void UIDailyReward::OnEnable() {
    step_ = Step::Closed;
    SoundManager::PlaySound(object, "soundActive");
    iconReward->object.Hide();
    // ClosePopup leaves the icon high above the box, so it is put back for the next showing.
    iconReward->object.position = {0, -7};
    btnClaim->Hide();
    iconLuckyBox->Show("store/gift");
    Object& box = iconLuckyBox->object;
    box.scale = {};
    // The last step goes from full size to full size: it is a rest of 0.2 seconds before the
    // endless sway.
    Tween::Scales(box, {{{1.2f, 1.2f}, 0.5f}, {{0.9f, 0.9f}, 0.2f}, {{1, 1}, 0.2f}, {{1, 1}, 0.2f}}, Clock::Real,
                  [&box] {
                      Tween::ScalesForever(box, {{{1.02f, 0.97f}, 0.7f}, {{0.97f, 1.02f}, 0.7f}}, Clock::Real);
                  });
    OnChooseReward();
}

void UIDailyReward::OnChooseReward() {
    const ModelReward gift = DailyRewardManager::GiftFor(Chance::Range(0, 100));
    Purse::Give(gift, Why::StoreGift);
    for (const auto& [good, icon] : kGoods) {
        // There is one icon and one label, so if a gift held several goods, the last in kGoods
        // would be seen, though all are paid.
        if (gift[good] <= 0) continue;
        iconReward->Show(fmt::format("interface/icons/{}", icon));
        numberClaim->Show(fmt::format("x{}", gift[good]));
    }
}

void UIDailyReward::ShowReward() {
    if (step_ != Step::Closed) return;
    step_ = Step::Open;
    SoundManager::PlaySound(object, "soundOpen");
    // Ends the sway, or the growing if the tap came early. Either may stop at an odd size, so the
    // scale is set to 1.
    Tween::Stop(iconLuckyBox->object);
    iconLuckyBox->object.scale = {1, 1};
    iconLuckyBox->Show("store/gift-open");
    PopIn(iconReward->object, 0.3f);
    Tween::MoveY(iconReward->object, 150, 0.3f).Real();
    After(
        0.2f,
        [this] {
            // The popup may be closing by now, and the button must not come back then.
            if (step_ == Step::Open) PopIn(*btnClaim, 0.15f);
        },
        Clock::Real);
}

Task UIDailyReward::ClosePopup() {
    if (step_ != Step::Open) co_return;
    step_ = Step::Leaving;
    btnClaim->Hide();
    Tween::MoveY(iconReward->object, 330, 0.2f).Real();
    // As long as the icon's flight, so it vanishes on arrival and not on the way.
    co_await RealSeconds(0.2f);
    iconReward->object.Hide();
    // The whole popup is hidden only after the box has shrunk, 0.4 seconds later.
    Tween::Scales(iconLuckyBox->object, {{{1.4f, 1.4f}, 0.2f}, {{0, 0}, 0.2f}}, Clock::Real, [this] { object.Hide(); });
}
