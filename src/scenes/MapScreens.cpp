#include "scenes/MapScreens.h"

#include "core/screen/GameSupportUI.h"
#include "core/state/GameSetting.h"
#include "core/support/App.h"
#include "core/support/Registration.h"
#include "engine/picture/Figure.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Template.h"
#include "map/CanvasPopupMap.h"
#include "map/LevelScreen.h"
#include "map/MapController.h"
#include "map/UIComingSoon.h"
#include "map/UIMapHandle.h"
#include "map/UIWhatNews.h"
#include "scenes/BoosterTile.h"
#include "scenes/Map.h"
#include "scenes/Press.h"

namespace {
void Desk(Object& canvas) {
    auto& desk = canvas.Add<UIMapHandle>();
    UIMapHandle::Instance = desk;
    desk.mapBG = canvas["Map"];
    for (const char* edge : {"Left", "Right", "LowerLeft", "LowerRight"}) desk.AddColumn(canvas[edge]);
    MapButton("btnSettings", [&desk] { desk.OnSettings(); });
    desk.btnWhatNew = MapButton(
        "btnWhatNew", [] { CanvasPopupMap::intance->ShowPopupWhatNew(); }, UIWhatNews::IsDue);
}

template <class Booster>
void BoosterOf(Object& place, LevelScreen& screen) {
    auto& booster = BoosterTile<Booster>(place);
    screen.boosters.emplace_back(booster);
    booster.switched.Listen(screen, [&screen, name = booster.kind.name](bool on) {
        if (on) screen.OnShowBoostDescription(name);
        else screen.OnHideBoostDescription();
    });
}

// A tap on an icon tells what it means.
void Means(Object& icon, LevelScreen& screen, Object& bubble) {
    screen.bubbles.emplace_back(bubble);
    icon.Add<Button>([&screen, &icon, &bubble] { screen.Explain(icon, bubble); });
}

void Level(Object& popup) {
    Drawing::Build("screens/level-start", popup);
    auto& screen = popup.Add<LevelScreen>();
    Object& panel = popup["panelObject"];
    screen.imgBlack = popup["imgBlack"];
    screen.panelObject = panel;
    screen.imgPanel = panel.Get<Image>();
    Object& title = panel["imgTitle"];
    screen.imgTitle = title.Get<Image>();
    screen.Hot = title["Hot"];
    screen.txtLevel = title["txtLevel"].Get<Text>();
    screen.txtLevelHard = title["txtLevelHard"].Get<Text>();

    Object& star = panel["Class"];
    screen.imgStar = star["imgStar"].Get<Image>();
    screen.imgLock1 = star["imgLock1"];
    screen.imgLock2 = star["imgLock2"];

    Object& goal = panel["imgGoal"];
    screen.imgGift = goal["imgGift"];
    screen.iconIsFinish = goal["iconIsFinish"].Get<Image>();
    screen.missonText = goal["missonText"].Get<Text>();
    Object& limits = panel["Limits/Row"];
    screen.rowOfLimits = limits;
    screen.imgLevelType = limits["imgLevelType"].Get<Image>();
    screen.txtTarget = limits["txtTarget"].Get<Text>();
    screen.iconType = {limits["iconType"].Get<Image>(), limits["iconType2"].Get<Image>()};
    screen.txtRule = limits["txtRule"].Get<Text>();
    screen.missonInfoText = panel["InfoGoal/missonInfoText"].Get<Text>();
    screen.infoLvText = {panel["InfoRule1/infoLvText1"].Get<Text>(), panel["InfoRule2/infoLvText2"].Get<Text>()};
    Means(goal["iconIsFinish"], screen, panel["InfoGoal"]);
    Means(limits["iconType"], screen, panel["InfoRule1"]);
    Means(limits["iconType2"], screen, panel["InfoRule2"]);

    Object& boosters = panel["Boosters"];
    BoosterOf<BoostDoubleCoin>(boosters["Booster0"], screen);
    BoosterOf<NotFireBoost>(boosters["Booster1"], screen);
    BoosterOf<BoostFastCook>(boosters["Booster2"], screen);
    screen.imgBubble = panel["imgBubble"];
    screen.txtBoostInfo = panel["imgBubble/txtBoostInfo"].Get<Text>();
    screen.groupRecoment = popup["groupRecoment"];
    screen.charRecoment = popup["groupRecoment/charRecoment"];
    screen.bubbleRecoment = popup["bubbleRecoment"];
    screen.txtRecomentBoost = popup["bubbleRecoment/txtRecomentBoost"].Get<Text>();

    Press(panel["btnPlay"], [&screen] { screen.Play(); });
    Press(panel["imgClose"], [&screen] { screen.Closed(); });
    screen.btnUpgrade = popup["Side/btnUpgrade"];
    screen.imgAlert = popup["Side/btnUpgrade/imgAlert"];
    Press(*screen.btnUpgrade, [&screen] { screen.UpgradeScene(); });
    screen.btnDecorate = popup["Side/btnDecorate"];
    screen.recomentDecorate = popup["Side/btnDecorate/recomentDecorate"];
    Press(*screen.btnDecorate, [&screen] { screen.LoadDecorateScene(); });
}

void AllLevels(Object& popup) {
    auto& notice = popup.Add<Popup>();
    for (const char* name : {"btnOK", "btnClose"}) Press(popup["panelObject"][name], [&notice] { notice.Close(); });
}

void ComingSoon(Object& popup) {
    auto& soon = popup.Add<UIComingSoon>();
    Object& panel = popup["panelObject"];
    soon.txtTitle = panel["Title/txtTitle"].Get<Text>();
    soon.txtLabel = panel["txtLabel"].Get<Text>();
    soon.txtContent = panel["txtContent"].Get<Text>();
    soon.txtButton = panel["btnSubscribe/txtButton"].Get<Text>();
    soon.txtTitleLogo = panel["txtTitleLogo"].Get<Text>();
    soon.imgContent = panel["imgContent"].Get<Image>();
    Press(panel["btnSubscribe"], [&soon] { soon.OnClickBtnSubscribe(); });
    Press(panel["btnClose"], [&soon] { soon.OnClickBtnClose(); });
}

void WhatNews(Object& popup) {
    auto& news = popup.Add<UIWhatNews>();
    Object& panel = popup["panelObject"];
    news.txtLabel = panel["txtLabel"].Get<Text>();
    news.txtContent = panel["txtContent"].Get<Text>();
    news.txtVersion = panel["txtVersion"].Get<Text>();
    panel["btnUpdate"].Show(!App::storePage.empty());
    Press(panel["btnUpdate"], [&news] { news.OnClickBtnSubscribe(); });
    panel["btnOK"].Show(App::storePage.empty());
    for (const char* name : {"btnOK", "btnClose"}) Press(panel[name], [&news] { news.OnClickBtnClose(); });
}

const Registration kMapScreens([] {
    Template::Register({"Prefab/Map/AllLevels", "screens/map-all-levels", AllLevels});
    Template::Register({"Prefab/Map/ComingSoon", "screens/map-coming-soon", ComingSoon});
    Template::Register({"Prefab/Map/WhatNews", "screens/map-whats-new", WhatNews});
});
}  // namespace

void MapScreens(Object& canvas) {
    Desk(canvas);
    canvas.Add<CanvasPopupMap>();
    Object& screen = canvas.AddChild("LevelScreen");
    screen.Hide();
    Level(screen);
    MapController::instance->levelScreen = screen;
}
