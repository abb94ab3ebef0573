#include "decoration/InforDecorate.h"

#include <fmt/format.h>

#include "engine/time/Tween.h"
#include "engine/touch/Touch.h"
#include "ui/localisation/LocalizationText.h"

void InforDecorate::Show(int percent) {
    percent_ = percent;
    txtPercent->Show(fmt::format("+{}%", percent));
}

void InforDecorate::Explain() {
    txtDescription->Show(LocalizationText::Format(words, percent_));
    InfoCurrent->Show();
    object.ToFront();  // its words are wider than it is
    InfoCurrent->scale = {0.5f, 0.5f};
    Tween::Scale(*InfoCurrent, 1, 0.25f).As(Ease::OutBack).Real();
    isFresh_ = true;
}

void InforDecorate::OnFrame() {
    if (!std::exchange(isFresh_, false) && Touches::WentDown()) InfoCurrent->Hide();
}
