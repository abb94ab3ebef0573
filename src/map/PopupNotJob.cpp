#include "map/PopupNotJob.h"

#include "ui/localisation/LocalizationText.h"

void PopupNotJob::OnEnable() {
    txtLv2->Show(level);
    txtLevel->Show(LocalizationText::Format("level", level));
    Popup::OnEnable();
}
