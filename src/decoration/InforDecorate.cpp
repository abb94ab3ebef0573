#include "decoration/InforDecorate.h"

#include <cstdlib>

#include "engine/time/Tween.h"
#include "engine/touch/Touch.h"
#include "ui/localisation/LocalizationText.h"

void InforDecorate::Explain() {
    const int percent = std::atoi(txtPercent->Shown().c_str());
    txtDescription->Show(LocalizationText::Format(words, percent));
    InfoCurrent->Show();
    object.ToFront();  // its words are wider than it is
    InfoCurrent->scale = {0.5f, 0.5f};
    Tween::Scale(*InfoCurrent, 1, 0.25f).As(Ease::OutBack).Real();
    isFresh_ = true;
}

void InforDecorate::OnFrame() {
    if (!std::exchange(isFresh_, false) && Touches::WentDown()) InfoCurrent->Hide();
}
