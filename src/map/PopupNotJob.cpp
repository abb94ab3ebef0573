#include "map/PopupNotJob.h"

#include <fmt/format.h>

#include "core/state/GameSetting.h"
#include "ui/localisation/LocalizationText.h"

void PopupNotJob::OnEnable() {
    txtLv2->Show(GameSetting.Num_Levels);
    txtLevel->Show(fmt::format("{} {}", LocalizationText::GetText("ui_63"), GameSetting.Num_Levels));
    Popup::OnEnable();
}
