// The login calendar: a treat for each of seven days in a row. A day that is missed begins it anew.
#pragma once

#include <array>
#include <string>

#include "core/rules/ModelReward.h"
#include "core/storage/Stored.h"
#include "engine/stage/Announcement.h"
#include "ui/popups/Popup.h"

class DailyBonus final : public Popup {
public:
    static constexpr int kDays = 7;

    static inline Stored<std::string> began{"TimeLogin", PreferenceKey::Travels};  // when the player took day 1
    static inline Stored<int> claimed{"DailyBonus", PreferenceKey::Travels};       // the last day that was taken

    int CurDay = 0;  // the day that is offered; 0: the player only looks
    std::array<int, kDays> numberReward{};
    bool isClickClaim = false;
    Announcement<Object&, const Good&, int> isServed;  // shows the treat, large, and how much of it there is

    DailyBonus() { panelObject = object["Fit/panelObject"]; }

    static bool IsOpen();  // this player has the calendar at all
    static int DueDay();   // the day that the player can take now; 0: none
    static Good TreatOf(int day);

    bool ShowDailyBonus();  // opens the calendar if a day is due
    void ClickButton();     // opens the calendar, also if no day is due
    void ClaimButton(int id);
    void ClosePopupClaim();

    void OnEnable() override;

protected:
    void WhenClosed() override;

private:
    void LoadAmounts();
    void ShowDaily(int day);
    void ShowReward();
    void GiveTreat();
    void CallFXClaim(int id);
    Object& Cell(int index) { return (*panelObject)["Days/Day" + std::to_string(index)]; }

    bool canClose_ = false;  // the treat has been seen
    int offeredOn_ = 0;      // the date of the offer: midnight may come before the tap
};
