// What further buttons of a level could do. No drawing has them.
#pragma once

#include "core/screen/SceneHandle.h"
#include "engine/stage/Object.h"

class SpareLevelControls final : public Component {
public:
    // Without a popup.
    void ResumeGame() { holdsTime_->Show(!holdsTime_->IsShown()); }  // stops the time, or lets it run again
    void OnPauseGameState() { holdsPlay_->Show(); }                  // only pans and the combo wait
    void OnResumeGameState() { holdsPlay_->Hide(); }
    static void toggleMusic();

    static void GameOver();
    static void SPPopupShow();
    static void showCongratualation() { SceneHandle::Open("Prefab/Congratualation"); }
    static void ShowRatePopUp() { SceneHandle::Open("Prefab/Map/PopupRating"); }

    // The won level's way on.
    static void FixPositionButton();
    void ActiveBtnGreat();  // when the stars have had their time

    void OnCreate() override;

private:
    Ref<Object> holdsTime_, holdsPlay_;
};
