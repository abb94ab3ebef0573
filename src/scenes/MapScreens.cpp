/*
 * Builds the map's fixed controls and its level screen, and registers the popups that are opened
 * by name. MapScreens wires the edge buttons first, then builds the level screen as a hidden child
 * of the canvas and hands it to the MapController, which must already be on that canvas. The other
 * popups are built from their templates. Controls and screens are joined by callbacks that hold
 * references, so a callback must not outlive the object it refers to.
 */
#include "scenes/MapScreens.h"

#include "core/screen/GameSupportUI.h"
#include "core/screen/SceneHandle.h"
#include "core/state/GameSetting.h"
#include "core/state/SettingsList.h"
#include "core/support/Registration.h"
#include "engine/picture/Figure.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Template.h"
#include "map/LevelScreen.h"
#include "map/MapController.h"
#include "map/MapNews.h"
#include "map/UIComingSoon.h"
#include "map/UIMapHandle.h"
#include "map/UIWhatNews.h"
#include "scenes/BoosterTile.h"
#include "scenes/Map.h"
#include "scenes/Regulars.h"
#include "ui/effects/Motions.h"
#include "ui/effects/Tie.h"

namespace {
void Desk(Object& canvas) {
    auto& desk = canvas.Add<UIMapHandle>();
    UIMapHandle::Instance = desk;
    for (const char* edge : {"Left", "Right", "LowerLeft", "LowerRight"}) desk.AddColumn(canvas[edge]);
    MapButton("btnSettings", [&desk] { desk.OnSettings(); });
    desk.btnWhatNew = MapButton(
        "btnWhatNew", [] { SceneHandle::Open("Prefab/Map/WhatNews"); }, UIWhatNews::IsDue);
}

// Each callback keeps its own copy of the booster's id, since the loop's reference to the tile
// ends with each round. A refused tile still shows its description, but nothing here hides that
// one again.
void ChooseBoosters(Object& row, LevelScreen& screen) {
    screen.boosters = BoosterTiles(row);
    for (const Ref<PreLevelBoost>& tile : screen.boosters) {
        tile->switched.Listen(screen, [&screen, booster = tile->kind.id](bool on) {
            if (on) screen.OnShowBoostDescription(booster);
            else screen.OnHideBoostDescription();
        });
        tile->refused.Listen(screen, [&screen, booster = tile->kind.id] { screen.OnShowBoostDescription(booster); });
    }
}

// Lets a tap on an icon tell what the icon means.
void Means(Object& icon, LevelScreen& screen, Object& bubble) {
    // The screen gets every bubble in one list, besides the pair of icon and bubble that a tap
    // passes to Explain.
    screen.bubbles.emplace_back(bubble);
    icon.Add<Button>([&screen, &icon, &bubble] { screen.Explain(icon, bubble); });
}

// The drawing comes before LevelScreen, whose locks, recoment and charRecoment are used below
// without being set here: they must be filled once Add returns.
void Level(Object& popup) {
    Drawing::Build("screens/level-start", popup);
    auto& screen = popup.Add<LevelScreen>();
    Object& panel = popup["panelObject"];

    // Guests are invited anew at each opening. The level number is read at that moment, not when
    // the map is built.
    MapNews::levelScreenOpens.Listen(screen, [&screen] { InviteLocals(*screen.charRecoment, GameSetting.Num_Levels); });

    Object& goal = panel["imgGoal"];
    Object& limits = panel["Limits/Row"];
    Means(goal["iconIsFinish"], screen, panel["InfoGoal"]);
    Means(panel["imgMood"], screen, panel["InfoMood"]);
    Means(goal["imgGift"], screen, panel["InfoGift"]);
    // Both locks share one bubble about stars.
    for (const auto& lock : {screen.imgLock1, screen.imgLock2}) Means(*lock, screen, panel["InfoStars"]);
    Means(limits["iconType"], screen, panel["InfoRule1"]);
    Means(limits["iconType2"], screen, panel["InfoRule2"]);

    ChooseBoosters(panel["Boosters"], screen);
    Sway(*screen.recoment, {0, 7}, 0.45f);
}

void AllLevels(Object& popup) {
    auto& notice = popup.Add<Popup>();
    for (const char* name : {"btnOK", "btnClose"}) Tie(popup["panelObject"][name], [&notice] { notice.Close(); });
}

void WhatNews(Object& popup) {
    popup.Add<UIWhatNews>();
    Object& panel = popup["panelObject"];
    // Just one of the two buttons is shown: without a store page there is nothing to update from,
    // so the player gets a plain OK.
    const bool hasPage = !SettingsList::Text("StorePage").empty();
    panel["btnUpdate"].Show(hasPage);
    panel["btnOK"].Show(!hasPage);
}

const Registration kMapScreens([] {
    Template::Register({"Prefab/Map/AllLevels", "screens/map-all-levels", AllLevels});
    Template::Register(
        {"Prefab/Map/ComingSoon", "screens/map-coming-soon", [](Object& drawn) { drawn.Add<UIComingSoon>(); }});
    Template::Register({"Prefab/Map/WhatNews", "screens/map-whats-new", WhatNews});
});
}  // namespace

void MapScreens(Object& canvas) {
    Desk(canvas);
    Object& screen = canvas.AddChild("LevelScreen");
    // Hidden before it is filled, so that the half-built screen is not seen on the map.
    screen.Hide();
    Level(screen);
    canvas.Get<MapController>()->levelScreen = screen;
}
