// Daily goals and trophies: their cabinet, their buttons on the map, and the banner that tells of them.
#include <algorithm>

#include "core/rules/Deeds.h"
#include "core/screen/GameSupportUI.h"
#include "core/state/MapReturn.h"
#include "core/streets/PlayersWay.h"
#include "core/streets/Streets.h"
#include "core/support/Registration.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Payment.h"
#include "decoration/DecorateData.h"
#include "endless/EndlessMapControl.h"
#include "engine/picture/Image.h"
#include "engine/stage/Stage.h"
#include "engine/stage/Template.h"
#include "engine/touch/Button.h"
#include "engine/touch/ScrollView.h"
#include "events/cabinet/AchievementsPage.h"
#include "events/cabinet/DailyGoalsPage.h"
#include "events/cabinet/DailyItem.h"
#include "events/cabinet/DailyTaskProgress.h"
#include "events/cabinet/GoalsPopup.h"
#include "events/cabinet/MapAlerts.h"
#include "events/goals/AchievementData.h"
#include "events/goals/DailyTaskControl.h"
#include "events/goals/ForSale.h"
#include "events/happiness/UIDailyHappiness.h"
#include "map/LoadData.h"
#include "map/MapController.h"
#include "numbers/LevelReader.h"
#include "online/DownloadAsset.h"
#include "scenes/Map.h"
#include "scenes/tryouts/TryOut.h"
#include "settings/SettingControler.h"
#include "store/UICoinIAP.h"
#include "ui/effects/Bursts.h"
#include "ui/effects/Motions.h"
#include "ui/effects/Tie.h"
#include "ui/popups/ClosePopup.h"
#include "upgrades/Affordable.h"

namespace {
// Wires the drawn cabinet, but not its two pages: GoalsIn and TrophiesIn add those to the desk and
// reach into this panel. They fetch DailyTaskProgress and the ScrollView with Get, so both must be
// added here first.
void Cabinet(Object& drawn) {
    auto& popup = drawn.Add<GoalsPopup>();
    Object& panel = drawn["panelObject"];
    Tie(panel["tapDailyTask"], [&popup] { popup.ClickButtonTab(GoalsPopup::DailyGoals); });
    Tie(panel["tapAchivement"], [&popup] { popup.ClickButtonTab(GoalsPopup::Achievements); });
    Tie(panel["btnClose"], [&popup] { popup.ClosedPopup(); });

    Object& week = panel["dailyTask/dailyTaskProgress"];
    auto& streak = week.Add<DailyTaskProgress>();
    week["Track/imgProgress"].GetOrAdd<Image>().fill = 0;
    week["btnGift"].Add<Button>([&streak] { streak.onClickBtnGift(); });
    week["Peek"].Add<ClosePopup>();

    Object& window = panel["achivement/scrollAchievement"];
    // The grid is not part of the drawing. It is made here under the name by which TrophiesIn
    // looks it up.
    window.Add<ScrollView>(window.AddChild("gridView"));
}

// The banner is a template of its own, so it can appear while the cabinet is closed.
void Banner(Object& drawn) {
    auto& alert = drawn.Add<UIGoalAlert>();
    drawn["btnClick"].Add<Button>([&alert] { alert.OnClickClaimButton(); });
    KeepTurning(drawn["Banner/Rays"], 30);
    Scatter(drawn["Banner/Stars"], Bursts::kStars);
}

// The first trophy may be won before the map has a place for trophies.
bool HasWonATrophy() {
    // Once the feature is there, the list is not searched. Before that, a single trophy that is
    // claimable or has a level done is enough.
    return GameConstan::Has(Feature::Trophies) ||
           std::ranges::any_of(AchievementData::listAchi,
                               [](const AchievementObj& one) { return one.IsClaimable() || one.levelDone > 0; });
}

// Has the same shape as IsAnyAffordable, so that ShopThat can take either as its test.
bool SellsALook(const Restaurant& restaurant) {
    return Payment::CountOutright(SupportDecorate::LooksForCoinsIn(restaurant)) > 0;
}

// The restaurant where the player can buy what a goal asks for: that of the next level, or else the newest open one
// that sells it.
const Restaurant& ShopThat(bool (*sells)(const Restaurant&)) {
    const Restaurant& here = RestaurantOfLevel(PlayersWay::NextOrNewest());
    if (sells(here)) return here;
    // Searches from the back, so the last open restaurant that sells it wins. If the next level is
    // in the second street and the first and third sell, the third is taken. If none does, the
    // answer is still a restaurant: the one of the next level.
    const auto found = std::find_if(Restaurants.rbegin(), Restaurants.rend(),
                                    [sells](const Restaurant& one) { return Street::IsOpen(one) && sells(one); });
    return found == Restaurants.rend() ? here : *found;
}

// If the street cannot be entered yet, the function ends here and leaves behind a callback that
// starts it over. The callback holds the street by reference, so it must be a lasting entry such
// as those in Restaurants.
void GoToUpgrades(const Restaurant& street) {
    if (!DownloadAsset::AskToEnter(street, [&street] { GoToUpgrades(street); })) return;
    // The level must belong to this street. With a last level of 40, a newest level of 55 becomes
    // 40, while 32 stays 32.
    LevelReader::LoadShop(std::min(PlayersWay::Newest(), street.lastLevel), 1);
    GameSupportUI::OnLoadNextScene(street.UpgradeScene());
}

// Leads to where an open goal can be reached: to a night shift, to a shop, which takes no heart, or to the next level's
// screen.
void LeadTo(const DailyObject& goal, GoalsPopup& from) {
    // The goal is captured by reference and has to outlive the call to LeaveFor. The order of the
    // branches matters: a night shift goes first, and whatever has no place of its own ends at the
    // next level.
    from.LeaveFor([&goal] {
        // May be null for a goal without a counted deed, hence the checks before each use.
        const Counted* counted = Deeds::ForGoal(static_cast<int>(goal.dailyType));
        if (const Restaurant* night = DailyData::NightFor(goal))
            EndlessMapControl::instance->ClickButton(night->Endless());
        else if (goal.dailyType == DailyType::PleaseTheTeam) UIDailyHappiness::Instance->Open();
        else if (counted && counted->deed == Deed::BuyUpgrade) GoToUpgrades(ShopThat(IsAnyAffordable));
        else if (counted && counted->deed == Deed::Decorate) MapController::LoadDecorate(ShopThat(SellsALook));
        else MapReturn::levelIsWanted(PlayersWay::NextOrNewest());
    });
}

// Puts the banner beside the desk, on the canvas, and lets a followed alert open the popup at the
// right goal or trophy. When the coin store closes, the alerts are checked again.
MapAlerts& AlertsFor(GoalsPopup& popup, Object& desk) {
    auto& alerts = desk.Add<MapAlerts>();
    alerts.banner = Template::Find("Prefab/Map/GoalAlert")->CopyHidden(*desk.Parent()).Get<UIGoalAlert>();
    alerts.goalIsFollowed.Listen(popup, [&popup](DailyType goal) { popup.onShowDailyGoal(goal); });
    alerts.achievementIsFollowed.Listen(popup, [&popup](AchievementType trophy) { popup.onShowAchievement(trophy); });
    UICoinIAP::closed.Listen(alerts, [&alerts] { alerts.OnCheckShowDailyGoal(); });
    return alerts;
}

DailyGoalsPage& GoalsIn(GoalsPopup& popup, Object& desk, MapAlerts& alerts) {
    Object& panel = popup.object["panelObject"];
    auto& goals = desk.Add<DailyGoalsPage>();
    // Alerts still waiting belong to the day that is over, so they are dropped. An open cabinet is
    // closed, as it shows the old goals.
    goals.dayHasTurned.Listen(popup, [&popup, &alerts] {
        alerts.listDailyGoalAlert.clear();
        if (popup.IsActive()) popup.ClosedPopup();
    });
    goals.goalIsFollowed.Listen(popup, [&popup](const DailyObject& goal) { LeadTo(goal, popup); });
    goals.gridView = panel["dailyTask/gridView"];
    goals.dailyTaskProgress = panel["dailyTask/dailyTaskProgress"].Get<DailyTaskProgress>();
    Object& button = MapButton(
        "btnDailyGoals", [&popup] { popup.ClickButton(); }, [] { return GameConstan::Has(Feature::DailyGoals); });
    // The button on the map and the tab in the cabinet carry the same count, so both notes are
    // handed over together. TrophiesIn does likewise.
    goals.notes = {button["goalsNote"], panel["tapDailyTask/Note"]};
    return goals;
}

AchievementsPage& TrophiesIn(GoalsPopup& popup, Object& desk) {
    Object& panel = popup.object["panelObject"];
    auto& trophies = desk.Add<AchievementsPage>();
    trophies.scrollAchievement = panel["achivement/scrollAchievement"].Get<ScrollView>();
    trophies.gridView = panel["achivement/scrollAchievement/gridView"];
    trophies.Thumb = panel["achivement/Thumb"];
    // HasWonATrophy decides whether the button is seen, so a first trophy can bring it out before
    // the feature is learned.
    Object& button = MapButton(
        "btnAchievements", [&popup] { popup.ClickButtonTab(GoalsPopup::Achievements); }, HasWonATrophy);
    trophies.notes = {button["achievementsNote"], panel["tapAchivement/Note"]};
    return trophies;
}

// The order counts: the popup is copied first because the others hang their listeners on it, and
// the alerts come before the goals, whose turn of the day clears them. The language listener uses
// both pages, so it is added last.
void GoalsOnMap(Object& canvas, LoadData& arrival) {
    auto& popup = *Template::Find("Prefab/Map/Goals")->CopyHidden(canvas).Get<GoalsPopup>();
    Object& desk = canvas.AddChild("Goals");
    MapAlerts& alerts = AlertsFor(popup, desk);
    arrival.Add(Arrival::GoalReached, [&alerts] { return alerts.OnCheckShowDailyGoal(); });
    popup.goals = GoalsIn(popup, desk, alerts);
    popup.trophies = TrophiesIn(popup, desk);
    SettingControler::languageIsChosen.Listen(popup, [&popup] {
        popup.trophies->TranslateAllName();
        popup.goals->TranslateAllName();
    });
}

// For try-outs: one of today's goals is reached, and the others are under way.
void MakeProgress(GoalsPopup& popup) {
    DailyGoalsPage& goals = *popup.goals;
    // third runs 3, 2, 1. With a level2 of 6 the scores are 6, 4 and 2, so the first goal is
    // reached. Multiplying before dividing keeps the whole-number division from losing the share.
    for (int third = 3; const Ref<DailyItem>& item : goals.listDailyItem)
        DailyTaskControl::SetScoreDaily(item->goal.dailyType, item->goal.level2 * third-- / 3);
    goals.dailyTaskProgress->OnSetData(3);
    // levelDone runs 1, 2, 3, 0 and is set before Tier() is asked. Trophies 1, 22, 43 and so on
    // get their full score; of the others, even ones get a third and odd ones two thirds. For a
    // level of 30 the first three scores are 30, 10 and 20.
    for (int i = 0; AchievementObj & one : AchievementData::listAchi) {
        one.levelDone = ++i % 4;
        one.scoreCurrent = one.level[one.Tier()] * (i % 21 == 1 ? 3 : 1 + i % 2) / 3;
    }
    // The scores were changed behind the pages, so their texts and counts have to be renewed by
    // hand.
    goals.TranslateAllName();
    goals.UpdateNumberClaim();
    popup.trophies->UpdateNumberClaim();
}

// The progress is made before open runs, so that the popup or banner has something to show. open
// is a plain function pointer, so the lambdas passed in cannot capture anything.
void Try(const char* name, void (*open)(GoalsPopup& popup, MapAlerts& alerts)) {
    TryOut::OverMap(name, [open] {
        auto& popup = *Stage::FindComponent<GoalsPopup>();
        MakeProgress(popup);
        open(popup, *Stage::FindComponent<MapAlerts>());
    });
}
}  // namespace

// Both templates must be registered before a map is built, since GoalsOnMap and AlertsFor look
// them up by these names.
const Registration kGoalsAndTrophies([] {
    Template::Register({"Prefab/Map/Goals", "screens/goals", Cabinet});
    Template::Register({"Prefab/Map/GoalAlert", "screens/goals-alert", Banner});
    MapIsBuilt.Listen(GoalsOnMap);
    ForSale::upgrades = UpgradesForCoins;
    ForSale::decorations = SupportDecorate::LooksForCoins;
    Try("popup/goals", [](GoalsPopup& popup, MapAlerts&) { popup.ActivePopup(GoalsPopup::DailyGoals); });
    Try("popup/trophies", [](GoalsPopup& popup, MapAlerts&) { popup.ActivePopup(GoalsPopup::Achievements); });
    Try("popup/goal-alert", [](GoalsPopup&, MapAlerts& alerts) { alerts.OnCheckShowDailyGoal(); });
    Try("popup/trophy-alert", [](GoalsPopup&, MapAlerts& alerts) {
        // Goal alerts are cleared first, so that they do not stand before the trophy's.
        alerts.onClearDailyGoalAlert();
        alerts.OnCheckShowDailyGoal();
    });
});
