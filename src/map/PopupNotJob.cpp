#include "map/PopupNotJob.h"

#include <fmt/format.h>

#include "ui/localisation/LocalizationText.h"

void PopupNotJob::OnEnable() {
    txtLv2->Show(level);
    txtLevel->Show(fmt::format("{} {}", LocalizationText::GetText("ui_63"), level));
    Popup::OnEnable();
}
