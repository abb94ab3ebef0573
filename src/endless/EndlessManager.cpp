/*
 * Steers a night shift by the news of the level. Earned coins go to CountCoins, which raises the
 * best score and calls LevelUp when the goal is reached; a mishap goes to CallGameLostEndless,
 * which ends the night and shows FxError. ShowPopupFinish then clears the door and opens the
 * result.
 */
#include "endless/EndlessManager.h"

#include "core/screen/SceneHandle.h"
#include "core/state/GameSetting.h"
#include "core/wallet/SupportEndless.h"
#include "endless/TopBarEndless.h"
#include "events/goals/CountDeeds.h"
#include "level/GameManage.h"
#include "level/LevelNews.h"
#include "level/Tonight.h"

namespace {
using Run = SupportEndless;

// If the database lacks a stage, the night goes on at the pace of the stage before, and never reaches the next one.
void TakePace(std::size_t stage) {
    if (Run::chosen->List_Time_Cus[stage] <= 0) return;
    Tonight::TakePace(Run::chosen->List_Time_Cus[stage], static_cast<float>(Run::chosen->List_Time_Init_Cus[stage]),
                      Run::chosen->List_Time_Burn[stage]);
}
}  // namespace

void EndlessManager::OnCreate() {
    instance = *this;
    Run::KEY_INDEX_RESTAURANT = Run::chosen->indexRestaurant;
    // Stage 0 sets the first pace before any coin is counted.
    LevelUp(0);
    Deeds::Count(Deed::BeginNight);

    LevelNews::Earned.Listen(*this, [this] { CountCoins(); });
    LevelNews::Mishap.Listen(*this, [this](LevelRun::TypeError why) { CallGameLostEndless(why); });
    LevelNews::RunIsLeft.Listen(*this, [this] { ShowPopupQuitEndless(); });
}

void EndlessManager::LevelUp(int stage) {
    Tonight::ReachRound(stage);
    // Paces exist for the stages below kLastStage; the last one goes on at the pace it finds, and
    // must not be used as an index.
    if (stage < Run::kLastStage) TakePace(static_cast<std::size_t>(stage));
    // The start of the night is no reached round: it has no effect, and KEY_LEVEL_ENDLESS stays
    // untouched. A value of 1 or more tells the map that a night waits to be paid.
    if (stage > 0) {
        topBar->PlayEffectRoundUpEndless();
        Run::KEY_LEVEL_ENDLESS = stage;
    }
    Deeds::Count(Deed::ReachRound, stage);
}

// Each call begins one stage at most, however many coins have come.
void EndlessManager::CountCoins() {
    // Coins that arrive after the night is decided change neither the best score nor the round.
    if (GameSetting.IsDecided()) return;
    const int coins = GameSetting.Current_Coins;
    if (coins > Run::GetHightScoreEndless()) Run::SetHightScoreEndless(coins);
    // A goal of 0 would be reached with no coins at all, so it counts as no goal.
    const bool isReached = Run::GoalEndless() > 0 && coins >= Run::GoalEndless();
    if (isReached && GameSetting.LevelEndless < Run::kLastStage) LevelUp(GameSetting.LevelEndless + 1);
    // In the last round no further stage can begin, and the coins themselves are kept as the
    // result.
    if (GameSetting.LevelEndless == Run::kLastStage) Run::COIN_EARN_ENDLESS = coins;
    topBar->ShowCoins();
}

void EndlessManager::CallGameLostEndless(LevelRun::TypeError why) {
    // False if the night can't be ended by this mishap, as when it is over already; then banner
    // and effect aren't started again.
    if (!level_.verdict.EndNight(why)) return;
    FxError->Show();
    topBar->PlayEffectError(why);
}

void EndlessManager::ShowPopupQuitEndless() { SceneHandle::Open("Prefab/gamePlay/QuitEndless"); }

void EndlessManager::ShowPopupFinish() {
    level_.verdict.EndNight(LevelRun::NoEnoughGoal);  // a mishap may have ended the night before
    level_.door.RemoveCustomer();
    popupFinish->Show();
}
