#include "store/AskIfDear.h"

#include "core/screen/SceneHandle.h"
#include "core/wallet/GameConstan.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/UIManager.h"
#include "ui/popups/UIMessageBox.h"

void AskIfDear(int gems, std::string_view what, std::function<void()> buy) {
    constexpr int kDear = 100;
    constexpr int kAbove = 110;
    const bool isAskedElsewhere = gems > GameConstan::GetGem();  // whether to go to the store
    if (gems < kDear || isAskedElsewhere || !SceneHandle::live) return buy();
    UIManager::Instance()
        .CreateUIMsgBox(*SceneHandle::live->canvasParent)
        .Init({.msg = LocalizationText::Format("dear-question", gems, what),
               .txtYes = LocalizationText::GetText("yes"),
               .txtNo = LocalizationText::GetText("no"),
               .chooseYes = std::move(buy)},
              true, kAbove);
}
