// The team's break room on the map.
#include "core/support/Registration.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Template.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "events/Payout.h"
#include "events/happiness/UIDailyHappiness.h"
#include "lessons/TutorialMap.h"
#include "scenes/Map.h"
#include "scenes/tryouts/TryOut.h"
#include "ui/effects/Motions.h"
#include "ui/effects/Tie.h"
#include "ui/popups/UICountDown.h"

namespace {
// Hidden before it is built, so it does not show up together with the room. btnClose gets no
// action here. The movements run on the real clock and go on while game time stands still.
UICountDown& CountDown(Object& popup) {
    popup.Hide();
    Drawing::Build("screens/popup-countdown", popup);
    auto& count = popup.Add<UICountDown>();
    Object& panel = popup["panelObject"];
    Tie(count.btnClose->object);
    KeepTurning(panel["Rays"], 30);
    Tween::ScalesForever(
        panel["Task"], {{{1.05f, 0.95f}, 0.5f, Ease::InOutSine}, {{0.97f, 1.04f}, 0.5f, Ease::InOutSine}}, Clock::Real);
    Tween::Turn(panel["Timer"], 8, 0.5f).As(Ease::InOutBack).Forever(true).Real();
    return count;
}

void BreakRoom(Object& popup) {
    auto& room = popup.Add<UIDailyHappiness>();
    Object& panel = popup["panelObject"];
    for (const auto& [i, row] : panel["Tasks"].Numbered("Task")) {
        // Tasks are numbered from 1, while the list is read from 0: in the try-outs tasks[0] is
        // task 1.
        auto& task = row.get().Add<ItemHappiness>(i + 1);
        Tie(row.get()["btnClaim"], [&task] { task.onClickBtnClaim(); });
        room.Add(task);
    }
    Tie(panel["btnClose"], [&room] { room.OnClose(); });
    popup["imgBlack"].Add<Button>([&room] { room.OnClose(); });
    room.uiCountDown = CountDown(popup.AddChild("uiCountDown"));
    // The end of the countdown leads back to the room, which then shows the reward.
    room.uiCountDown->onComplete = [&room] { room.OnShowReward(); };
}

void OnShowDailyHappiness() { UIDailyHappiness::Instance->Open(); }

void HappinessOnMap(Object& canvas, LoadData&) {
    // Set anew with each map, before the button that opens the room through it. Goals that ask to
    // please the team use the same pointer.
    UIDailyHappiness::Instance =
        Template::Find("Prefab/Map/DailyHappiness")->CopyHidden(canvas).Get<UIDailyHappiness>();
    Object& button = MapButton("btnDailyHappiness", OnShowDailyHappiness);
    // The note counts what is left: if kLast were 5 and 2 tasks were done, it would get 3. With
    // everything done it gets 0.
    button.Add<WaitingNote>(button["happinessNote"], [] { return ItemHappiness::kLast - ItemHappiness::CountDone(); });
}

// With done = 0 the lesson is left unfinished, so the first visit can be seen; otherwise it is
// finished before the room opens. isAtWork starts the task after the done ones, so done must then
// be smaller than the number of tasks.
void TryWith(const char* name, std::size_t done, bool isAtWork = false) {
    TryOut::OverMap(name, [done, isAtWork] {
        if (done > 0) TutorialMap::instance->FinishTutorial(Feature::HappyTeam);
        OnShowDailyHappiness();
        const auto& tasks = UIDailyHappiness::Instance->listItemHappiness;
        for (std::size_t i = 0; i < done; ++i) tasks[i]->OnCompleteTask();
        if (isAtWork) tasks[done]->onClickBtnClaim();
    });
}
}  // namespace

const Registration kHappiness([] {
    Template::Register({"Prefab/Map/DailyHappiness", "screens/happiness", BreakRoom});
    MapIsBuilt.Listen(HappinessOnMap);
    TryWith("popup/happiness-first", 0);
    TryWith("popup/happiness", 2);
    TryWith("popup/happiness-task", 2, true);
    TryWith("popup/happiness-done", ItemHappiness::kLast);
});
