#include "store/AskIfDear.h"

#include "core/screen/SceneHandle.h"
#include "core/wallet/GameConstan.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/Notice.h"

void AskIfDear(int gems, std::string_view what, std::function<void()> buy) {
    constexpr int kDear = 100;
    const bool isAskedElsewhere = gems > GameConstan::GetGem();  // whether to go to the store
    if (gems < kDear || isAskedElsewhere || !SceneHandle::live) return buy();
    AskFirst(LocalizationText::Format("dear-question", gems, what), std::move(buy));
}
