// Opens after a tap on a level: what it asks for, which boosters come along, and Play.
#pragma once

#include <array>
#include <vector>

#include "boosters/PreLevelBoost.h"
#include "core/rules/GoalTypes.h"
#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "engine/time/Task.h"
#include "ui/popups/Unfolding.h"

class Figure;

class LevelScreen final : public Component {
public:
    static constexpr int kDecorateFrom = 7;  // a level

    static inline Ref<LevelScreen> instance;
    static inline BOOST_RECOMENT boost_recoment = BOOST_RECOMENT::NONE;
    static BOOST_RECOMENT BestFor(const GoalType& goal);

    Ref<Object> imgBlack, panelObject;
    Ref<Image> imgPanel, imgTitle;  // the two faces of the panel: a hard level is hot
    Ref<Object> Hot;
    Ref<Text> txtLevel, txtLevelHard;

    Ref<Image> imgStar;  // the star that is played for
    Ref<Object> imgLock1, imgLock2, imgGift;

    Ref<Image> iconIsFinish;  // the goal, and what ends the evening
    Ref<Text> missonText;
    Ref<Image> imgLevelType;
    Ref<Text> txtTarget;
    std::array<Ref<Image>, 2> iconType;  // what must not happen
    Ref<Text> txtRule;                   // in words, if that is only one thing
    Ref<Object> rowOfLimits;             // all three

    Ref<Text> missonInfoText;
    std::array<Ref<Text>, 2> infoLvText;
    std::vector<Ref<Object>> bubbles;  // in which these explain the icons

    std::vector<Ref<PreLevelBoost>> boosters;  // from left to right
    Ref<Object> imgBubble;
    Ref<Text> txtBoostInfo;
    Ref<Object> groupRecoment, charRecoment, bubbleRecoment;  // a guest who knows what would help
    Ref<Text> txtRecomentBoost;

    Ref<Object> btnUpgrade, imgAlert;
    Ref<Object> btnDecorate, recomentDecorate;

    void Play();
    void UpgradeScene();
    void LoadDecorateScene();
    void Closed();

    void Explain(const Object& icon, Object& bubble);
    void OnShowBoostDescription(BOOST_RECOMENT boost);
    void OnHideBoostDescription();
    void HideRecomentBoost();

    void OnEnable() override;
    void OnPress(const Touch&) override { HideBubbles(); }

private:
    void ShowTitle();
    void ShowBadges();
    void ShowRecomentDecorate();
    void SetGoalData();
    void ShowRule(std::size_t place, const LevelRule* rule);
    PreLevelBoost& Booster(BOOST_RECOMENT name) const;
    void OnSetPosHand(BOOST_RECOMENT boost);
    Task Recommend(BOOST_RECOMENT boost);
    void HideBubbles();
    void PopUp(Object& bubble);
    void Leave(int scene);

    Unfolding parts_;
    bool isClosing_ = false;
};
