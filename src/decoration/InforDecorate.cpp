#include "decoration/InforDecorate.h"

#include <fmt/format.h>

#include "engine/touch/Touch.h"
#include "ui/effects/Motions.h"
#include "ui/localisation/LocalizationText.h"

void InforDecorate::Show(int percent) {
    percent_ = percent;
    txtPercent->Show(fmt::format("+{}%", percent));
}

void InforDecorate::Explain() {
    txtDescription->Show(LocalizationText::Format(words, percent_));
    object.ToFront();  // the words are wider than the bonus, and would lie behind its neighbours
    PopUp(*InfoCurrent);
    isFresh_ = true;
}

void InforDecorate::OnFrame() {
    if (!std::exchange(isFresh_, false) && Touches::WentDown()) InfoCurrent->Hide();
}
