// The map's front desk, and what goes on around the map while it is open: its buttons, and the turn of the day.
#pragma once

#include <vector>

#include "map/TopBarMap.h"
#include "ui/popups/UISceneHandle.h"

class UIMapHandle final : public UISceneHandle {
public:
    static inline Ref<UIMapHandle> Instance;

    Ref<Object> mapBG;
    Ref<Object> btnWhatNew;
    std::vector<Ref<Object>> listBtnLeft, listBtnRight;  // from the top down

    void OnSettings();
    void CheckWhatNew();  // its button is there until the notes were read

    void saveTimeAdsOnMap(int minutes) override { TopBarMap::saveTimeAdsOnMap(minutes); }

    void OnCreate() override;
    void OnStart() override;

private:
    void ComeNearer();
    void OnCheckAndResetDataHappiness();
};
