#include "ui/popups/Troubles.h"

#include <array>

#include "core/state/Pause.h"
#include "engine/store/Trouble.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/Notice.h"

namespace {
constexpr std::array kWords{"trouble-game-file", "trouble-mended", "trouble-unsaved", "trouble-twice"};

Ref<Object> notice;  // a notice that ends unread, together with its scene, comes again in the next scene
}  // namespace

void TellOfTrouble() {
    if (notice) return;
    const std::optional<Trouble> trouble = Trouble::Untold();
    if (!trouble) return;
    notice =
        ShowNotice(LocalizationText::GetText(kWords.at(trouble->kind)) + "\n" + trouble->file.string(), Trouble::Told);
    notice->Add<Pause>(Pause::Time);
}
