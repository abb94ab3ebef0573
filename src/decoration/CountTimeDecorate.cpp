/*
 * Counts down the building work on a spot and leaves a present there when it is over. A tick once
 * a second shows the time left. When that reads 0, the look is put in place, its timer is deleted,
 * and half a second later the box pops up.
 */
#include "decoration/CountTimeDecorate.h"

#include "core/storage/TimeUtils.h"
#include "decoration/ClickDecorate.h"
#include "decoration/DecorateNews.h"
#include "decoration/UIDecorateControl.h"
#include "engine/store/Preferences.h"
#include "engine/time/Tween.h"

void CountTimeDecorate::OnEnable() {
    txtTime->Show(TimeUtils::Countdown(spot_.SecondsLeft(), TimeUtils::From::Largest));
    Every(0, 1, &CountTimeDecorate::CountDownTimeFirst);
}

void CountTimeDecorate::CountDownTimeFirst() {
    // This has to come before the seconds are read, because SupportDecorate::SecondsLeft gives 0
    // for a missing timer too.
    if (!Preferences::HasKey(spot_.data.TimerKey(spot_._type, spot_.lookInWork))) {  // the player has paid for the end
        spot_.data.SetImageUse(spot_._type, spot_.lookInWork);
        return spot_.RefeshItem();
    }
    const int left = spot_.SecondsLeft();
    txtTime->Show(TimeUtils::Countdown(left, TimeUtils::From::Largest));
    if (left == 0) FinishCountTime();
}

void CountTimeDecorate::FinishCountTime() {
    spot_.data.FinishBuilding(spot_._type, spot_.lookInWork);
    spot_.isWrapped = true;
    spot_.RefeshItem();
    DecorateNews::built();
    After(0.5f, &CountTimeDecorate::ShowBoxDoneDecorate);
}

void CountTimeDecorate::ShowBoxDoneDecorate() {
    imgBox->Show();
    imgBox->scale = {0.3f, 0.3f};
    Tween::Scale(*imgBox, 1, 0.35f).As(Ease::OutBack);
}

void CountTimeDecorate::OpenBox() {
    imgBox->Hide();
    UIDecorateControl::instace->RunEffectDecorateDone(spot_);
}
