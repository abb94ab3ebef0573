/*
 * Shows how many days of the streak are full, and hands out the chest at its end. The count lives
 * in GameData; this component reads it and sets it back to 0 when the chest opens. OnSetData draws
 * any count it is given, AnotherDayIsDone adds the celebration, and OnShowEffect is the single way
 * to the gift, whether a finished day or a tap leads there.
 */
#include "events/cabinet/DailyTaskProgress.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/screen/Layer.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameData.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "events/Payout.h"
#include "events/cabinet/DailyItem.h"
#include "numbers/Presents.h"
#include "ui/effects/Motions.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/ClosePopup.h"
#include "ui/popups/UIManager.h"

namespace {
ModelReward WeeksGift() { return Presents::Grown(GameSetting.reward7DaysDailyGoal); }
bool IsWeekFull() { return GameData::totalDaysCompleteDailyGoal >= DailyData::kWeek; }
}  // namespace

void DailyTaskProgress::OnStart() {
    Tween::Scale(object["btnGift"], 0.9f, 0.5f).As(Ease::InOutSine).Forever(true);
    KeepTurning(object["Glow"], 30);
}

void DailyTaskProgress::OnSetData(int progress) {
    // The plates count from 0: a progress of 3 fills Day0 to Day2 and draws the bar to 3 / kWeek.
    // The cast comes before the division, which would otherwise drop the fraction.
    for (const auto& [i, place] : object.Numbered("Day")) {
        Object& day = place;
        day.GetOrAdd<Image>().Show(i < progress ? "events/plate-full" : "events/plate");
        day["imgCheck"].Show(i < progress);
        day["txtDay"].Show(i >= progress);
    }
    Tween::Fill(object["Track/imgProgress"], std::clamp(static_cast<float>(progress) / DailyData::kWeek, 0.0f, 1.0f),
                1);
    OnRefreshText();
}

void DailyTaskProgress::OnRefreshText() {
    for (const auto& [i, day] : object.Numbered("Day")) {
        std::string words = LocalizationText::Format("day-number", i + 1);
        std::ranges::replace(words, ' ', '\n');  // one word a line, as the plate is round
        day.get()["txtDay"].GetOrAdd<Text>().Show(words);
    }
}

void DailyTaskProgress::AnotherDayIsDone() {
    // The count is read here, not raised, so it must already include the new day. DailyItem claims
    // the goal before its announcement leads here.
    const int days = GameData::totalDaysCompleteDailyGoal;
    OnSetData(days);
    if (IsWeekFull()) return OnShowEffect();
    // Three days done means that Day2 is the newest plate.
    Object* plate = object.Child(fmt::format("Day{}", days - 1));
    if (!plate) return;
    plate->scale = {1.8f, 1.8f};
    Tween::Scale(*plate, 1, 1).As(Ease::OutElastic).Real();
    Payout::Confetti(*plate);
}

void DailyTaskProgress::onClickBtnGift() {
    if (IsWeekFull()) return OnShowEffect();
    Object& peek = object["Peek"];
    // A second tap on the chest closes the peek again.
    if (peek.IsShown()) return peek.GetOrAdd<ClosePopup>().closePopup();
    SoundManager::SoundButtonClick();
    Tween::ShakeTurn(object["btnGift"], 6, 5, 0.4f).Real();
    ShowGoods(peek["Goods"], WeeksGift());
    peek.scale = {};
    peek.Show();
}

void DailyTaskProgress::OnShowEffect() {
    // The count is cleared before the box appears, so another tap finds no full week and can't
    // open a second gift. The plates stay full until the box's callback draws 0, if the bar still
    // exists by then.
    GameData::totalDaysCompleteDailyGoal = 0;
    UIManager::Instance().CreateGiftBoxAutoDestroy(*SceneHandle::live->canvasParent, WeeksGift(),
                                                   {Why::WeekOfGoals, "Daily_Goal_Reward_7_Days"}, Layer::OverPopup,
                                                   [bar = Ref(*this)] {
                                                       if (bar) bar->OnSetData(0);
                                                   });
}
