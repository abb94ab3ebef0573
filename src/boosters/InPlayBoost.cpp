#include "boosters/InPlayBoost.h"

#include "ads/QuenorAnalyticsManager.h"
#include "ads/SupportTracking.h"
#include "boosters/MoveFoodCupCake.h"
#include "boosters/ScaleButton.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "engine/store/Preferences.h"
#include "events/goals/AchievementControl.h"
#include "events/goals/DailyTaskControl.h"
#include "level/GameManage.h"
#include "level/LevelState.h"
#include "level/PlayerController.h"
#include "level/TopBar.h"
#include "store/BoosterPacks.h"

namespace {
constexpr float kOneByOne = 0.09f;  // four cheers at once would be one loud noise

void Treat(PlayerController& guest, MoveFoodCupCake::Treat treat, Object& button, float later = 0) {
    MoveFoodCupCake::Send(treat, guest.CompleteOder(later), button, guest.object);
    TopBar::instance->updateProgressCoin();
}
}  // namespace

InPlayBoost::InPlayBoost(KindBoost kind, void (*dailyGoal)(), AchievementType achievement)
    : pack(*BoosterPack::Of(kind)), dailyGoal_(dailyGoal), achievement_(achievement) {}

bool InPlayBoost::IsUnlocked() const { return GameSetting.Num_Levels >= pack.level || pack.IsUnlocked(); }

void InPlayBoost::OnCreate() {
    BoosterPack::restocked.Listen(*this, [this](KindBoost kind) {
        Refresh();
        if (kind == pack.kind) ScaleButton(object);
    });
}

void InPlayBoost::Refresh() {
    const int stock = pack.stock();
    txtNumber->Show(stock);
    btnNumber->Show(stock > 0);
    btnPlus->Show(stock < 1);
    object.Show(IsUnlocked());
}

void InPlayBoost::ClickUsed() {
    if (!LevelState::IsInPlay()) return;
    if (MayBeUsed() && pack.stock() < 1) return ClickButtonAdd();
    if (!MayBeUsed() || !Help()) {
        PlaySoundOf(&SoundManager::SoundButtonClosed);
        if (!Tween::IsRunning(object, Tween::Angle)) Tween::ShakeTurn(object, 12, 4, 0.4f).Real();
        return;
    }
    pack.add(-1);
    Refresh();
    ScaleButton(object);
    Report();
    used(pack.kind);
}

void InPlayBoost::ClickButtonAdd() {
    if (LevelState::IsInPlay()) popupBuyBoost->Show();
}

void InPlayBoost::Report() const {
    dailyGoal_();
    DailyTaskControl::OnAddScoreUseXBoost();
    QuenorAnalyticsManager::boost_playscreen_clicked(pack.event);
    AchievementControl::AddScoreAchiment(GameSetting.isEndlessLv ? AchievementType::Type52 : achievement_, 1);
    if (GameSetting.isEndlessLv) QuenorAnalyticsManager::Endless_boost_used(pack.event);
    SupportTracking::BoostChange(BOOST_CHANCE_TYPE::SPENT, pack.event, 1);
}

DragButtonCupcake::DragButtonCupcake()
    : InPlayBoost(KindBoost::BoostCake, DailyTaskControl::DailyGoalUseLollipop, AchievementType::Type4) {}

bool DragButtonCupcake::IsUnlocked() const { return GameConstan::GetLevelOpen() >= pack.level; }

bool DragButtonCupcake::Help() {
    PlayerController* hungriest =
        PlayerController::MostImpatient([](const PlayerController& guest) { return guest.Patience() > 0; });
    if (!hungriest) return false;
    Treat(*hungriest, MoveFoodCupCake::food_candy, object);
    SoundManager::Ring("boost_lollipop");
    return true;
}

BoostServeFast::BoostServeFast()
    : InPlayBoost(KindBoost::BoostServeFast, DailyTaskControl::DailyGoalUseGroceries, AchievementType::Type6) {}

bool BoostServeFast::MayBeUsed() const { return isTaught || !GameSetting.isTutorial(); }

bool BoostServeFast::Help() {
    int fed = 0;
    for (PlayerController* guest : GameManage::instance->GetPlayer()) {
        if (guest->WantsNothing()) continue;
        Treat(*guest, MoveFoodCupCake::food_cupcake, object, kOneByOne * static_cast<float>(fed++));
    }
    if (fed > 0) SoundManager::Ring("boost_groceries");
    return fed > 0;
}
