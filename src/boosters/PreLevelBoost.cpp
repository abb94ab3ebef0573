#include "boosters/PreLevelBoost.h"

#include "ads/QuenorAnalyticsManager.h"
#include "boosters/ScaleButton.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/storage/DataSyncUtils.h"
#include "engine/store/Preferences.h"
#include "level/GameManage.h"
#include "level/GivenBoosters.h"
#include "store/BoosterPacks.h"

namespace {
using Kind = PreLevelBoost::Kind;

// clang-format off
constexpr Kind
    kNoBurn     {BOOST_RECOMENT::PAN,  1, &GameConstan::notFire,     &LevelRun::useBoost1, &GameConstan::GetNumberNotFire,    "TutorialLevel12", 12, "Tutorial86", "ui_32", BOOST_TYPE::TEFLON,      &GivenBoosters::notFire},
    kDoubleCoins{BOOST_RECOMENT::X2,   2, &GameConstan::doubleCoin,  &LevelRun::useBoost2, &GameConstan::GetNumberDoubleCoin, "TutorialLevel6",   6, "Tutorial84", "ui_30", BOOST_TYPE::MONEY_MAKER, &GivenBoosters::doubleCoin},
    kFastCooking{BOOST_RECOMENT::TIME, 3, &GameConstan::fastCooking, &LevelRun::useBoost3, &GameConstan::GetNumberFastCook,   "TutorialLevel19", 19, "Tutorial85", "ui_36", BOOST_TYPE::FLASH_FRY,   &GivenBoosters::fastCooking};
// clang-format on

constexpr float kAsleep = 0.3f;  // the icon behind the lock
}  // namespace

NotFireBoost::NotFireBoost() : PreLevelBoost(kNoBurn) {}
BoostDoubleCoin::BoostDoubleCoin() : PreLevelBoost(kDoubleCoins) {}
BoostFastCook::BoostFastCook() : PreLevelBoost(kFastCooking) {}

bool PreLevelBoost::IsLocked() const {
    return GameSetting.isEndlessLv || (!Preferences::HasKey(kind.lesson) && GameSetting.Num_Levels < kind.firstLevel);
}

bool PreLevelBoost::IsAtWork() const { return GameManage::instance && ::GameConstan.*kind.atWork && !isUsedFromPause; }

void PreLevelBoost::OnCreate() {
    BoosterPack::restocked.Listen(*this, [this](KindBoost) {
        if (kind.stock() != numberBoost_) Refresh();
    });
}

void PreLevelBoost::OnEnable() {
    isUsedFromPause = isRecommended_ = *kind.isTutorial = false;
    isUsed = ::GameConstan.*kind.atWork = IsAtWork();
    if (kind.name == BOOST_RECOMENT::X2 && GameSetting.Num_Levels == kind.firstLevel)
        DataSyncUtils::SetInt("OpenBoost2", 1);
    const bool isLocked = IsLocked() && !isUsed;
    imageLock->Show(isLocked);
    UsedBoost->object.Show(!isLocked);
    iconBoostNormal->alpha = isLocked ? kAsleep : 1;
    ShowTile();
    Refresh();
}

void PreLevelBoost::Refresh() {
    numberBoost_ = kind.stock();
    const bool isOffered = numberBoost_ == 0 && popupBuy && !isUsed;
    UsedBoost->Show(isOffered ? "interface/parts/badge-more" : "interface/parts/badge-dark");
    numberText->Show(isOffered ? "+" : std::to_string(numberBoost_));
}

void PreLevelBoost::ShowTile() {
    bg->Show(isUsed ? "interface/parts/tile-on" : isRecommended_ ? "interface/parts/tile-tip" : "interface/parts/tile");
}

void PreLevelBoost::Recommend(bool on) {
    isRecommended_ = on;
    ShowTile();
    if (on) ScaleButton(object);
}

void PreLevelBoost::ClickUsed() {
    if (IsLocked()) refused();
    if (IsLocked() || IsAtWork()) return ScaleButton(object);
    PlaySoundOf(&SoundManager::SoundBoostClick);
    if (numberBoost_ > 0 || *kind.isTutorial) return Switch(!isUsed);
    if (!popupBuy) return ScaleButton(object);
    GameSetting.chooseBoost = kind.choice;
    popupBuy->Show();
}

void PreLevelBoost::Switch(bool on) {
    isUsed = on;
    isUsedFromPause = on && GameManage::instance;
    ::GameConstan.*kind.atWork = on;
    GameSetting.*kind.chosen = on;
    ShowTile();
    ScaleButton(object);
    numberText->Show(on && !*kind.isTutorial ? numberBoost_ - 1 : numberBoost_);
    if (on) QuenorAnalyticsManager::boost_lvscreen_clicked(kind.event);
    switched(on);
}

void PreLevelBoost::CallBoostShop() { GameSetting.BoostShopShow(); }
