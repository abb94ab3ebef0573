#include "boosters/CupcakePopups.h"

#include <fmt/format.h>

#include <algorithm>

#include "boosters/CupcakeManage.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/storage/DataSyncUtils.h"
#include "core/support/SkeletonIRVExample.h"
#include "online/ChangeLogHelper.h"
#include "store/BoosterPacks.h"
#include "ui/localisation/LocalizationText.h"

namespace {
using Truck = SupportCupcake;

bool Pay(int price) {
    if (GameConstan::GetGem() >= price || !SkeletonIRVExample::IsStoreCutOff()) return PayGems(price);
    GameSetting.showNoInternetPopup();
    return false;
}

int RoomInJar() { return std::max(Truck::MAX_CUPCAKE - Truck::GetNumberCupcake(), 0); }
std::string Words(std::string_view key, int number) {
    return fmt::format(fmt::runtime(LocalizationText::GetText(key)), number);
}
std::string Hours(int hours) { return Words("hours-short", hours); }
}  // namespace

void CupcakeBuy::OnFrame() {
    if (!CupcakeManage::intance || CupcakeManage::IsReady()) return Close();
    txtTime->Show(CupcakeManage::intance->txtTime->Shown());
    txtPrice->Show(numGem_ = Truck::gemPassCupcake);
}

void CupcakeBuy::ClickBuy() {
    if (IsClosing() || numGem_ <= 0 || !CupcakeManage::intance) return;
    if (CupcakeManage::IsReady()) return Close();
    if (!Pay(numGem_)) return;
    CupcakeManage::intance->FinishCountTime();
    Close();
    PlaySoundOf(&SoundManager::Sound_cash);
}

void CupcakeUpgrade::OnEnable() {
    Popup::OnEnable();
    txtPrice->Show(Truck::gemUpgrade < 1 ? LocalizationText::GetText("ui_44") : std::to_string(Truck::gemUpgrade));
    for (int i = 0; const Ref<Object>& lollipop : ListImageCake) lollipop->Show(i++ < Truck::numberCupcakeReward);
    txtTimeNow->Show(Hours(Truck::TIME_CUPCAKE1));
    groupNumberUp->Show(Truck::numberCupcakeReward2 > Truck::numberCupcakeReward);
    txtNumber1->Show(Truck::numberCupcakeReward);
    txtNumber2->Show(Truck::numberCupcakeReward2);
    groupTimeUp->Show(Truck::TIME_CUPCAKE1 != Truck::TIME_CUPCAKE2);
    txtTime1->Show(Hours(Truck::TIME_CUPCAKE1));
    txtTime2->Show(Hours(Truck::TIME_CUPCAKE2));
    if (!groupTimeUp->IsShown()) groupNumberUp->position.x = 0;
    if (!groupNumberUp->IsShown()) groupTimeUp->position.x = 0;
}

void CupcakeUpgrade::ClickUpgrade() {
    const int price = std::max(Truck::gemUpgrade, 0);
    if (IsClosing() || !CupcakeManage::intance || Truck::levelCupcake >= Truck::LV_UPGRADE_MAX || !Pay(price)) return;
    ChangeLogHelper::Book(EVENT_NAME::UPGRADE_LOLLIPOP_TRUCK, -price);
    DataSyncUtils::SetInt("LevelCupcake", Truck::levelCupcake + 1);
    CupcakeManage::LoadDataCupcake();
    CupcakeManage::intance->FinishCountTime();
    Close();
    PlaySoundOf(&SoundManager::Sound_cash);
}

void CupcakeWaring::OnEnable() {
    Popup::OnEnable();
    txtNumberNow->Show(Words("lollipops-in-jar", Truck::GetNumberCupcake()));
    txtNumberGet->Show(Words("collect-lollipops", RoomInJar()));
}

void CupcakeWaring::ClickBtnGet() {
    if (IsClosing() || !CupcakeManage::intance) return;
    CupcakeManage::intance->Collect(RoomInJar());
    Close();
}
