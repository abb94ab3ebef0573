/*
 * Both popups take the gems first and then end the running batch through the truck on the map, so
 * without a truck their buttons do nothing. One works out time and price anew in each frame. The
 * other compares today's truck with the next level once, when it opens.
 */
#include "boosters/CupcakePopups.h"

#include "boosters/CupcakeManage.h"
#include "core/sound/SoundManager.h"
#include "core/storage/PlayerProgress.h"
#include "core/wallet/Purse.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/PriceTag.h"

namespace {
using Truck = SupportCupcake;

std::string Hours(int hours) { return LocalizationText::Format("hours-short", hours); }
}  // namespace

CupcakeBuy::CupcakeBuy() {
    Tie(object["panelObject/buttonBuy"], [this] { ClickBuy(); });
}

void CupcakeBuy::OnFrame() {
    if (!CupcakeManage::intance || CupcakeManage::IsReady()) return Close();
    txtTime->Show(CupcakeManage::TimeLeft());
    txtPrice->Show(numGem_ = CupcakeManage::gemPassCupcake());
    PriceTag::Put(*txtPrice, numGem_);
}

void CupcakeBuy::ClickBuy() {
    // The price is zero until the first frame has set it, so an earlier tap buys nothing.
    if (IsClosing() || numGem_ <= 0 || !CupcakeManage::intance) return;
    // The batch may have become ready since the last frame. Asking before the payment keeps the
    // player from paying for a wait that is over.
    if (CupcakeManage::IsReady()) return Close();
    if (!Purse::Pay({.whisk = numGem_, .asksForNetwork = true}, Why::InHurry)) return;
    CupcakeManage::intance->FinishCountTime();
    Close();
    SoundManager::Sound_cash();
}

CupcakeUpgrade::CupcakeUpgrade() {
    for (const auto& [i, lollipop] : object["panelObject"].Numbered("Lollipop"))
        ListImageCake.emplace_back(lollipop.get());
    Tie(object["panelObject/buttonBuy"], [this] { ClickUpgrade(); });
}

void CupcakeUpgrade::OnEnable() {
    Popup::OnEnable();
    // This reads one level beyond the present one, so the popup must open only below the highest
    // level, as ClickBtnUpgrade sees to.
    const Truck now = Truck::Now(), then = Truck::Of(Truck::levelCupcake() + 1);
    txtPrice->Show(now.gemUpgrade < 1 ? LocalizationText::GetText("free") : std::to_string(now.gemUpgrade));
    PriceTag::Put(*txtPrice, now.gemUpgrade);
    for (int i = 0; const Ref<Object>& lollipop : ListImageCake) lollipop->Show(i++ < now.numberCupcakeReward);
    txtTimeNow->Show(Hours(now.hours));
    const bool bringsMore = then.numberCupcakeReward > now.numberCupcakeReward, isSooner = now.hours != then.hours;
    groupNumberUp->Show(bringsMore);
    txtNumber1->Show(now.numberCupcakeReward);
    txtNumber2->Show(then.numberCupcakeReward);
    groupTimeUp->Show(isSooner);
    txtTime1->Show(Hours(now.hours));
    txtTime2->Show(Hours(then.hours));
    // If only one gain is shown, its group moves to x 0 instead of keeping its place beside the
    // hidden one.
    if (!isSooner) groupNumberUp->position.x = 0;
    if (!bringsMore) groupTimeUp->position.x = 0;
}

void CupcakeUpgrade::ClickUpgrade() {
    if (IsClosing() || !CupcakeManage::intance || Truck::levelCupcake() >= Truck::LV_UPGRADE_MAX) return;
    if (!Purse::Pay({.whisk = Truck::Now().gemUpgrade, .asksForNetwork = true}, Why::Truck)) return;
    // The level rises before the batch ends, because FinishCountTime redraws the truck's signs
    // from it.
    PlayerProgress::truck = Truck::levelCupcake() + 1;
    CupcakeManage::intance->FinishCountTime();
    Close();
    SoundManager::Sound_cash();
}
