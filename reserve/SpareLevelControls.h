// What further buttons of a level could do. No drawing has them.
#pragma once

#include "core/screen/SceneHandle.h"
#include "engine/stage/Object.h"

class ExpressionsController;
class Pan;
class PlayerController;

class SpareLevelControls final : public Component {
public:
    // These hold the level without a popup.
    void ResumeGame() { holdsTime_->Show(!holdsTime_->IsShown()); }  // stops the time, or lets it run again
    void OnPauseGameState() { holdsPlay_->Show(); }                  // only pans and the combo wait
    void OnResumeGameState() { holdsPlay_->Hide(); }
    static void toggleMusic();

    static void GameOver();
    static void SPPopupShow();
    static void ShowGameLost();  // the level is lost, too
    static void showCongratualation() { SceneHandle::Open("Prefab/Congratualation"); }
    static void ShowRatePopUp() { SceneHandle::Open("Prefab/Map/PopupRating"); }

    static bool LevelHard();  // two rules hold

    static void DoneCookRice(Pan& cooker);  // at once, without its clock and without a tap

    // A treat that only calms: the customer waits anew. Today's lollipop brings the whole order.
    static void cupcakeEat(PlayerController& customer);
    static void EffectEatCupcake(const PlayerController& customer);  // a lollipop rides along the patience bar
    void AddCoin(PlayerController& customer, int numCoin);           // only shows them, a moment later
    static void HideOrderBanner(PlayerController& customer);

    // What goes through a customer's head: worth coins, or out of sight.
    static void CaculatorCoins(int expressions);
    static void disableExpressions(ExpressionsController& bubble);

    // The won level's way on.
    static void FixPositionButton();
    void ActiveBtnGreat();  // when the stars have had their time

    void OnCreate() override;

private:
    Ref<Object> holdsTime_, holdsPlay_;
};
