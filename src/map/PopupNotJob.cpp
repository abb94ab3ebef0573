#include "map/PopupNotJob.h"

#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"

PopupNotJob::PopupNotJob() {
    for (const char* button : {"btnOK", "btnClose"}) Tie(object["panelObject"][button], [this] { ClosePopup(); });
}

void PopupNotJob::OnEnable() {
    txtLv2->Show(level);
    txtLevel->Show(LocalizationText::Format("level", level));
    Popup::OnEnable();
}
