// The list of missions, as the game database has them. No scene has a button for it yet.
#pragma once

#include "engine/stage/Object.h"
#include "engine/text/Text.h"

class MissionInfo final : public Component {
public:
    Ref<Text> txtMissionName, txtMissionContent, txtCoins, txtXP;
    Ref<Object> imgComplete, btnClaim_On, btnClaim_Off;
    std::string name, content;  // as the database has them, whatever the language
    int coins = 0;

    void Claim();  // pays the first time
};

// Missions done.
int getNumberMission();
void setNumberMission(int number);  // so many missions more, or fewer

class MisionManage final : public Component {
public:
    static inline int _numberMisionDone = 0;

    std::function<MissionInfo&(Object& grid)> _misson;  // makes a row
    Ref<Object> _Grid;
    Ref<Object> panelObject;

    void LoadInfoMission();

    void OnEnable() override;

private:
    static void showCompleteImage(MissionInfo& row);
    static void showClaimBtn(MissionInfo& row);
};

class missionBtnController final : public Component {
public:
    Ref<MisionManage> misson;

    void missonClick() { misson->object.Show(); }
    void ClosePopup();
};
