// What goes on around the map while it is open: its buttons, and the turn of the day.
#pragma once

#include <functional>
#include <vector>

#include "core/screen/SceneHandle.h"

class UIMapHandle final : public SceneHandle {
public:
    static inline Ref<UIMapHandle> Instance;

    Ref<Object> mapBG = object["Map"];
    Ref<Object> btnWhatNew;
    std::string spriteComingSoon;  // the name of a picture, once it has been fetched

    // The buttons at the map's edges are hidden until their feature offers them, and then seen as long as isThere says.
    // Missing ones leave no gap, and a new one hops.
    void AddColumn(Object& side);
    Object& Offer(std::string_view button, std::function<bool()> isThere);
    void RefreshButtons();  // the map also does this twice a second

    void OnSettings();
    void OnInitPopupHeartInfinite();

    void OnCreate() override;
    void OnStart() override;

private:
    void ComeNearer();
    static void Greet(Object& button);
    void OnCheckAndResetDataHappiness();

    struct Place {
        Ref<Object> button;
        Vec2 drawnAt;
        std::function<bool()> isThere = {};
    };
    std::vector<std::vector<Place>> columns_;  // the buttons of each column, from its corner on
};
