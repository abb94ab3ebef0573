// The streak: a plate for each day on which all three goals were done, and a chest behind the seventh.
#pragma once

#include "engine/stage/Object.h"

class DailyTaskProgress final : public Component {
public:
    void OnSetData(int progress);
    void OnRefreshText();
    void AnotherDayIsDone();
    void onClickBtnGift();  // opens the chest; before the week is full, only shows what is inside

    void OnStart() override;
    void OnDisable() override { object["Peek"].Hide(); }

private:
    void OnShowEffect();
};
