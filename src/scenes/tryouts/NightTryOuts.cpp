// Night shifts: their popups on the map, and runs under way.
#include "core/state/GameSetting.h"
#include "core/support/Registration.h"
#include "core/wallet/GameConstan.h"
#include "endless/EndlessManager.h"
#include "endless/EndlessMapControl.h"
#include "endless/FinishEndless.h"
#include "endless/PopupGoalEndless.h"
#include "engine/stage/Scenes.h"
#include "engine/store/Preferences.h"
#include "lessons/NightHints.h"
#include "level/GameManage.h"
#include "level/PlayerController.h"
#include "level/Tonight.h"
#include "scenes/tryouts/MadeUp.h"
#include "scenes/tryouts/TryOut.h"
#include "ui/popups/UIEffectHandle.h"

namespace {
// Tries out a night that is under way, in which so many rounds are reached.
void TryRun(const std::string& name, const Restaurant& restaurant, int stage, void (*then)() = nullptr) {
    const auto build = [&restaurant, stage, then](Object& canvas) {
        // Only a night with no rounds and no action, "night/first", leaves the lesson unlearned.
        // The others count it as known, and TeachFrom forgets it again where it is wanted.
        if (stage > 0 || then) GameConstan::Learn(TutorialEndless::kKey);
        // Comes before the kitchen's scene is built, so that the kitchen finds the run ready.
        EndlessMapControl::PrepareRun(restaurant.Endless());
        Scenes::Find(restaurant.KitchenScene())->behave(canvas);
    };
    TryOut::Over("screens/kitchen-" + std::string(restaurant.place), build, name, [stage, then] {
        // Each pass reads the goal anew and tops the till up to 110 percent of it: with a goal of
        // 200 and 150 coins in the till, 200 * 11 / 10 - 150 = 70 are earned. The product comes
        // before the division, as 11 / 10 alone would be 1 in integers.
        for (int i = 0; i < stage; ++i)
            Tonight::Earn(SupportEndless::GoalEndless() * 11 / 10 - GameSetting.Current_Coins);
        if (then) then();
    });
}

// TryRun marks the lesson as learned whenever it is given an action, so it has to be forgotten
// here before TeachAtNight is called. The lesson's instance is tested before it is moved to a
// step, as it may be null.
void TeachFrom(int step) {
    GameConstan::Forget(TutorialEndless::kKey);
    TeachAtNight(*EndlessManager::instance);
    if (TutorialEndless::intance) TutorialEndless::intance->SetStep(step);
}

void TryPopup(const char* name, void (*open)()) {
    // This state is set when the scene opens, over a map that is already built, and right before
    // the popup's own action.
    TryOut::OverMap(name, [open] {
        Pen<ThisDevice>.deleteTutorialMap = true;
        GameConstan::Learn(Feature::NightShift);
        SupportEndless::KEY_LEVEL_ENDLESS.Forget();  // an unpaid night would come first
        open();
    });
}

void TryWaysIn() {
    TryPopup("night/locked", [] { EndlessMapControl::instance->ClickEndlessLevel(2); });
    TryPopup("night/start", [] {
        EndlessMapControl::instance->ClickEndlessLevel(0);
        PopupGoalEndless::instance->PlayEffectUnlock();
    });
    TryPopup("night/no-ticket", [] {
        EndlessMapControl::instance->ClickEndlessLevel(0);
        PopupGoalEndless::instance->ShowPopupNeedTicket();
    });
    TryPopup("night/no-coins", [] {
        EndlessMapControl::instance->ClickEndlessLevel(0);
        PopupGoalEndless::instance->ShowPopupCoin();
    });
    TryPopup("night/interrupted", [] {
        // Written here and not earlier, because TryPopup forgets the key just before it calls this
        // action.
        SupportEndless::KEY_LEVEL_ENDLESS = 3;
        EndlessMapControl::instance->ShowInterruptedRun();
    });
}

void TryRuns(const Restaurant& diner) {
    for (const Restaurant& restaurant : Restaurants)
        TryRun("night/" + std::string(restaurant.place), restaurant, SupportEndless::kLastStage, [] {
            // Both hints count as known, so that neither lesson covers the kitchen that is to be
            // seen.
            for (const std::string_view hint : {TutorialVipEndless::kKey, TutorialNoel::kKey}) GameConstan::Learn(hint);
        });
    TryRun("night/first", diner, 0);
    TryRun("night/first-rounds", diner, 0, [] { TeachFrom(1); });
    TryRun("night/first-rules", diner, 0, [] { TeachFrom(2); });
    // The star guest and the festive one have to walk in first: --after 20
    TryRun("night/star", diner, SupportEndless::kLastStage, [] { GameConstan::Learn(TutorialNoel::kKey); });
    TryRun("night/festive", diner, 1, [] {
        for (const Ref<Object>& person : GameManage::instance->door.Player) {
            // The star flag is set by hand from the festive one: a festive guest loses it, and
            // every other guest gets it.
            auto& guest = *person->Get<PlayerController>();
            guest.isVipEndless = !guest.isNoel;  // no star guest comes in so early in the night
        }
    });
    // Writes the coins directly instead of going through Tonight::Earn, and stops one short of the
    // goal.
    TryRun("night/run", diner, 3, [] { Pen<LevelRun>.Current_Coins = SupportEndless::GoalEndless() - 1; });
}

void TryEnds(const Restaurant& diner) {
    TryRun("night/mishap", diner, 5, [] { LevelNews::Mishap(LevelRun::NoBurn); });
    TryRun("night/result", diner, 6, [] {
        // The reason is written first, so that it is there when the result popup opens.
        Pen<LevelRun>.typeError = LevelRun::NoBurn;
        EndlessManager::instance->ShowPopupFinish();
        FinishEndless::instance->After(3, [] {
            // Copies the callback before calling it, so that the running function doesn't depend
            // on the popup's own copy staying alive.
            const auto claim = FinishEndless::instance->object.GetBelow<UIEffectHandle>()->callBackClaim;
            claim();
        });
    });
    // No round is reached, yet passing an action makes TryRun count the lesson as learned, so it
    // doesn't come in between.
    TryRun("night/result-empty", diner, 0, [] {
        Pen<LevelRun>.typeError = LevelRun::NoCusLeave;
        EndlessManager::instance->ShowPopupFinish();
    });
    TryRun("night/leave", diner, 1, [] { LevelNews::RunIsLeft(); });
}

const Registration kNight([] {
    TryWaysIn();
    TryRuns(Restaurants.front());
    TryEnds(Restaurants.front());
});
}  // namespace
