// The screen that opens after a tap on a level: what the level asks for, which boosters come along, and Play.
#pragma once

#include <array>
#include <optional>
#include <vector>

#include "boosters/PreLevelBoost.h"
#include "core/state/GoalTypes.h"
#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "engine/time/Task.h"
#include "ui/popups/KeptPopup.h"
#include "ui/popups/Parts.h"

class Figure;

class LevelScreen final : public KeptPopup {
public:
    LevelScreen();

    static inline Ref<LevelScreen> instance;

    std::optional<Booster> boost_recoment;  // the booster that the guest recommends
    static Booster BestFor(const GoalType& goal);

    Ref<Image> imgPanel = Drawn(object["panelObject"]);  // one of the panel's two faces: a hard level has a hot one
    Ref<Image> imgTitle = Drawn(object["panelObject/imgTitle"]);
    Ref<Object> Hot = object["panelObject/imgTitle/Hot"];
    Ref<Text> txtLevel = Words(object["panelObject/imgTitle/txtLevel"]);
    Ref<Text> txtLevelHard = Words(object["panelObject/imgTitle/txtLevelHard"]);
    Ref<Object> Star = object["panelObject/imgTitle/Star"];  // behind the level's number

    Ref<Image> imgStar = Drawn(object["panelObject/Class/imgStar"]);  // the star that is played for
    Ref<Object> imgLock1 = object["panelObject/Class/imgLock1"];
    Ref<Object> imgLock2 = object["panelObject/Class/imgLock2"];
    Ref<Text> txtStars = Words(object["panelObject/InfoStars/txtStars"]);  // from which level on there are more
    Ref<Object> imgGift = object["panelObject/imgGoal/imgGift"];

    Ref<Text> txtTonight = Words(object["panelObject/txtTonight"]);  // what kind of evening it is
    Ref<Image> imgMood = Drawn(object["panelObject/imgMood"]);
    Ref<Text> txtMood = Words(object["panelObject/InfoMood/txtMood"]);
    Ref<Image> iconIsFinish = Drawn(object["panelObject/imgGoal/iconIsFinish"]);  // the goal, and what ends the evening
    Ref<Text> missonText = Words(object["panelObject/imgGoal/missonText"]);
    Ref<Image> imgLevelType = Drawn(object["panelObject/Limits/Row/imgLevelType"]);
    Ref<Text> txtTarget = Words(object["panelObject/Limits/Row/txtTarget"]);
    std::array<Ref<Image>, 2> iconType{Drawn(object["panelObject/Limits/Row/iconType"]),
                                       Drawn(object["panelObject/Limits/Row/iconType2"])};  // what must not happen
    Ref<Text> txtRule = Words(object["panelObject/Limits/Row/txtRule"]);  // the only rule in words, or else the limit
    Ref<Object> Line = object["panelObject/Limits/Row/Line"];    // between the limit and what else there is to know
    Ref<Object> rowOfLimits = object["panelObject/Limits/Row"];  // the row of target, limit and rules

    Ref<Text> missonInfoText = Words(object["panelObject/InfoGoal/missonInfoText"]);
    std::array<Ref<Text>, 2> infoLvText{Words(object["panelObject/InfoRule1/infoLvText1"]),
                                        Words(object["panelObject/InfoRule2/infoLvText2"])};
    std::vector<Ref<Object>> bubbles;  // the bubbles that explain the icons

    std::vector<Ref<PreLevelBoost>> boosters;  // from left to right
    PreLevelBoost& TileOf(Booster booster) const;
    Ref<Object> recoment = object["panelObject/Boosters/Booster0/Thumb/recoment"];  // a thumb on the recommended one
    Ref<Object> groupRecoment = object["groupRecoment"];                            // a guest who recommends a booster
    Ref<Object> charRecoment = object["groupRecoment/charRecoment"];
    Ref<Object> bubbleRecoment = object["bubbleRecoment"];
    Ref<Text> txtRecomentBoost = Words(object["bubbleRecoment/txtRecomentBoost"]);

    Ref<Object> btnUpgrade = object["Side/btnUpgrade"];
    Ref<Object> imgAlert = object["Side/btnUpgrade/imgAlert"];  // a mark: the last evening was lost
    Ref<Object> Calls = (*imgAlert)["Calls"];                   // in that mark: the player's coins buy something there
    Ref<Object> New = object["Side/btnUpgrade/New"];            // a mark: something new can be bought
    Ref<Object> btnDecorate = object["Side/btnDecorate"];
    Ref<Object> recomentDecorate = object["Side/btnDecorate/recomentDecorate"];  // a mark: the player might look in

    bool HasUpgradeMark() const { return btnUpgrade->IsShown() && (Calls->IsActive() || New->IsShown()); }
    void Play();
    void UpgradeScene();
    void LoadDecorateScene();
    void Closed();

    void Explain(const Object& icon, Object& bubble);
    void OnShowBoostDescription(Booster booster);
    void OnHideBoostDescription();
    void HideRecomentBoost();

    void OnEnable() override;
    void OnPress(const Touch&) override { HideBubbles(); }

private:
    void ShowTitle();
    void ShowBadges();
    void ShowRecomentDecorate();
    void ShowMood();
    void SetGoalData();
    void AdviseBooster();
    void ShowRule(std::size_t place, const LevelRule* rule);
    void OnSetPosHand(Booster booster);
    Task Recommend(Object& button, const char* advice);
    Tween GuestComesIn();
    void Say(std::string_view key);
    void HideBubbles();
    void GiveWay();
    void LeaveForShop(int scene);

    void WhenClosing() override;
    // A tap on "Play" costs nothing, so the button listens soon: players know where it is, and tap at once.
    Calm::Wait ListensAfter() const override { return Calm::kAgain; }

    Object& Side() { return *btnUpgrade->Parent(); }

    Ref<Object> advised_;  // the button that the guest recommends
};
