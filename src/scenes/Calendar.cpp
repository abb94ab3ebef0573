// The login calendar on the map.
#include "core/state/SetData.h"
#include "core/support/Registration.h"
#include "engine/stage/Stage.h"
#include "engine/stage/Template.h"
#include "engine/store/WallClock.h"
#include "engine/text/Text.h"
#include "engine/touch/Button.h"
#include "events/Payout.h"
#include "events/gifts/DailyBonus.h"
#include "map/LoadData.h"
#include "scenes/Map.h"
#include "scenes/tryouts/TryOut.h"
#include "store/GiftName.h"
#include "ui/effects/Motions.h"
#include "ui/effects/Tie.h"

namespace {

// Wires the drawn popup to DailyBonus. panelObject is read right after Add, so the component must
// have found its panel by then. The lambdas keep a reference to the calendar, which sits on the
// same popup.
void Calendar(Object& popup) {
    auto& calendar = popup.Add<DailyBonus>();
    Object& panel = *calendar.panelObject;
    for (const auto& [i, cell] : panel["Days"].Numbered("Day")) {
        cell.get().Add<Button>([&calendar, day = i + 1] {
            calendar.ClaimButton(day);
            // The claim is tried first, whichever day was tapped. The hint then tells the use of
            // the treat for a day other than CurDay, and stays as it was if UseOf has no words for
            // it.
            const std::string use = UseOf(DailyBonus::TreatOf(day));
            if (day != calendar.CurDay && !use.empty()) (*calendar.panelObject)["txtHint"].Get<Text>()->Show(use);
        });
        KeepTurning(cell.get()["imgToday"], 30);
    }
    Tie(panel["btnClaim"], [&calendar] { calendar.ClaimButton(calendar.CurDay); });
    Tie(panel["btnClose"], [&calendar] { calendar.Close(); });
    popup["objFX/panelClose"].Add<Button>([&calendar] { calendar.ClosePopupClaim(); });
    Tie(popup["objFX/btnOK"], [&calendar] { calendar.ClosePopupClaim(); });
    KeepTurning(popup["objFX/Rays"], 30);
    calendar.isServed.Listen(calendar, NameGift);
}

void CalendarOnMap(Object& canvas, LoadData& arrival) {
    auto& calendar = *Template::Find("Prefab/Map/DailyBonus")->CopyHidden(canvas).Get<DailyBonus>();
    arrival.Add(Arrival::Calendar, [&calendar] { return calendar.ShowDailyBonus(); });
    Object& button = MapButton(
        "btnDailyBonus", [&calendar] { calendar.ClickButton(); }, DailyBonus::IsOpen);
    // A DueDay() above 0 counts as one waiting thing, so the note gets 1 or 0 and not the number
    // of the day.
    button.Add<WaitingNote>(button["calendarNote"], [] { return DailyBonus::DueDay() > 0 ? 1 : 0; });
}

// Sets the state before the click, so that the popup opens on it. With a start two days back,
// today is day 3, and claimed = 2 leaves that day open.
DailyBonus& OnThirdDay() {
    SetData::opensCalendar = true;
    DailyBonus::began = WallClock::Now().PlusDays(-2).Text();
    DailyBonus::claimed = 2;
    auto& calendar = *Stage::FindComponent<DailyBonus>();
    calendar.ClickButton();
    return calendar;
}
}  // namespace

const Registration kCalendar([] {
    Template::Register({"Prefab/Map/DailyBonus", "screens/calendar", Calendar});
    MapIsBuilt.Listen(CalendarOnMap);
    TryOut::OverMap("popup/calendar", OnThirdDay);
    TryOut::OverMap("popup/calendar-claim", [] {
        DailyBonus& calendar = OnThirdDay();
        // CurDay is read when the delay is over, not when it is set.
        calendar.After(1, [&calendar] { calendar.ClaimButton(calendar.CurDay); });
    });
});
