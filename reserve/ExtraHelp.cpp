/*
 * Fills the booster info popup with an icon and two localised texts. It opens only in a live scene
 * and while no other InfoBoost is there, so a second tap doesn't lay another on top.
 */
#include "reserve/ExtraHelp.h"

#include "core/screen/SceneHandle.h"
#include "store/ItemBoostShop.h"
#include "ui/localisation/LocalizationText.h"

namespace {
void Show(std::string_view icon, std::string_view title, std::string_view content) {
    if (!SceneHandle::live || InfoBoost::instance) return;
    auto& info = *SceneHandle::Open("Prefab/InfoBoost")->Get<InfoBoost>();
    info.icon->Show(icon);
    info.title->Show(LocalizationText::GetText(title));
    info.textContent->Show(LocalizationText::GetText(content));
}
}  // namespace

void ExtraHelp::ShowInfoOnTime() { Show("interface/icons/clock", "more-time", "613"); }
void ExtraHelp::ShowInfoOnGuests() { Show("interface/icons/customer", "more-guests", "614"); }
