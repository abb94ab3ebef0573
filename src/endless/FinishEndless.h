// The night is over: the round that was reached, the score, the best one so far, and then a chest for that round. The
// coins of a run are only a score, and don't go into the purse.
#pragma once

#include <string>

#include "core/rules/ModelReward.h"
#include "core/wallet/SupportEndless.h"
#include "engine/text/Text.h"
#include "level/LevelPopup.h"
#include "ui/popups/Parts.h"

class FinishEndless final : public LevelPopup {
public:
    static inline Ref<FinishEndless> instance;

    int coinReward = 0;  // the run's score
    int coinBonus = 0;   // coins that the decoration has added to the score

    Object& panel = object["panelObject"];
    Ref<Text> txtScore = Words(panel["txtScore"]);
    Ref<Text> txtHightScore = Words(panel["txtHightScore"]);
    Ref<Text> txtLabelHightScore = Words(panel["txtLabelHightScore"]);
    Ref<Image> Best = Drawn(panel["Best"]);  // the row of the best score
    Ref<Text> txtReward = Words(panel["txtReward"]);
    Ref<Text> txtWhy = Words(panel["txtWhy"]);       // why the night is over
    Ref<Object> Rounds = panel["Rounds"];            // a moon for each round; moons of reached rounds shine
    Ref<Object> Prizes = panel["Prizes"];            // under the moons: what each round adds to the reward
    Ref<Object> Prize = panel["Prize"];              // promises the goods, until the chest is open
    Ref<Object> groupReward = panel["groupReward"];  // a place for each good, named as its icon
    Ref<Object> Advice = panel["Advice"];            // in place of the goods, when nothing was won
    Ref<Object> txtNoRound = panel["txtNoRound"];    // heads the row of moons while it is empty
    Ref<Object> btnGreat = panel["btnGreat"];

    FinishEndless();

    void ClickGreat();

    static std::string StageLine(int stage);  // "Night Shift - Round 3"

    void OnEnable() override;
    void OnStart() override;

private:
    void LightRounds();
    void SetTextScore();
    void CreatBoxReward();
    void ShowNumberReward();

    const int toBeat_ = SupportEndless::GetHightScoreEndless();  // the best score before this night
    ModelReward reward_;
    bool isLeaving_ = false;
};
