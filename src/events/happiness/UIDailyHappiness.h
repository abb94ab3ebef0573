// Five little things a day that make the team happy. Each takes a few seconds and pays; the fifth waits for the others.
#pragma once

#include <vector>

#include "engine/stage/Announcement.h"
#include "events/happiness/ItemHappiness.h"
#include "ui/popups/KeptPopup.h"

class UICountDown;

class UIDailyHappiness final : public KeptPopup {
public:
    static inline Ref<UIDailyHappiness> Instance;
    static inline Announcement<> opensFirst;  // the popup opens for the first time since the map began

    std::vector<Ref<ItemHappiness>> listItemHappiness;
    Ref<UICountDown> uiCountDown;
    Ref<ItemHappiness> itemHappiness;  // the task whose time is running
    bool isFirstOpen = true;           // no task was done yet, so a new day leaves the popup open

    void Open() {
        object.ToFront();
        object.Show();
    }
    void Add(ItemHappiness& task);
    void OnInitData();
    void OnClose();
    void OnCheckResetData();
    void OnResetData();
    void Begin(ItemHappiness& task);
    void OnShowReward();
    void OnCheckFinishTask(const ItemHappiness& finished);  // the room and the other tasks change with a finished one

    void OnEnable() override;
    void OnStart() override;

private:
    void OpenTasksFirst();
    void ShowMood(float seconds);

    std::vector<float> places_;  // the heights of the rows, from the top
};
