// The window after a won evening: it shows piece by piece what the player has earned.
#pragma once

#include <array>
#include <utility>
#include <vector>

#include "core/screen/GameSupportUI.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "engine/time/Task.h"
#include "level/LevelPopup.h"
#include "ui/popups/Parts.h"

struct GateSign;

class GameWin final : public LevelPopup {
public:
    static inline Ref<GameWin> intance;

    Object& panel = object["panelObject"];
    Ref<Text> Level = Words(panel["Level"]);
    Ref<Object> Hot = panel["Hot"];
    std::array<Ref<Object>, 3> GroupStar{panel["GroupStar0"], panel["GroupStar1"], panel["GroupStar2"]};  // for 1 to 3
    Ref<Object> EmptyStars = panel["EmptyStars"];  // hidden while only first stars can be won
    Ref<Object> OnlyStar = panel["OnlyStar"];
    Ref<Text> txtTotalCoin = Words(panel["Total/txtTotalCoin"]);
    // One source of the evening's coins: a picture and its number.
    struct Share {
        Ref<Object> icon;
        Ref<Text> number;
    };
    Share dishes{panel["Bonus/Dishes"], Words(panel["Bonus/txtDishes"])};
    Share tip{panel["Bonus/Tip"], Words(panel["Bonus/txtTip"])};
    Share served{panel["Bonus/Served"], Words(panel["Bonus/txtServed"])};
    Share combo{panel["Bonus/Combo"], Words(panel["Bonus/txtCombo"])};
    Share decorate{panel["Bonus/Decorate"], Words(panel["Bonus/txtCoinDecorate"])};
    Ref<Object> gemBonus = panel["gemBonus"];
    Ref<Text> txtGemDecorate = Words(panel["gemBonus/txtGemDecorate"]);
    Ref<Object> smallLuckyBox = panel["smallLuckyBox"];  // there with a third star, if the lucky box holds something
    Ref<Object> LuckyBox = object["LuckyBox"];
    Ref<Object> Gate = panel["Gate"];
    Ref<Object> Sign = panel["Gate/Sign"];  // the sign to the next restaurant, where the new star is counted
    Ref<Object> btnGreat = panel["btnGreat"];
    Ref<Object> _character = object["Place/_character"];
    Ref<Object> Confetti = object["Confetti"];
    Ref<Object> Rays = object["Rays"];
    Ref<Object> title = object["Title"];
    Ref<Object> News = object["News"];  // the cook's bubble, if there is something new to buy
    std::string news;                   // what the cook says; empty: there is nothing new
    Ref<Text> txtTitle = Words(object["Title/txtTitle"]);

    GameWin();

    void Keep(Object& cook);  // shows this cook, who is on stage already, in the window, too
    void Great() { GoOnTo(GameSupportUI::kMapScene); }
    void SeeUpgrades();  // leads first into the shop that the news are about
    void GoOn();         // leads to where the player was going, when nothing else comes up on the way any more

    void OnEnable() override;
    void OnFrame() override;

private:
    using Shares = std::vector<std::pair<Share, int>>;  // each with its coins
    Shares CountShares() const;
    void LayOut(const Shares& shares);
    Task Present();
    void ShowWayOn();
    Waiting Beat(float seconds);
    Task ShowStars(Object& group);
    Task CountAtGate(Object& star);
    void ShowSign(const GateSign& sign);
    void ShowCharacter();
    void GoOnTo(int scene);

    int wanted_ = GameSupportUI::kMapScene;  // the scene that the player has chosen
    bool isHurried_ = false;                 // a tap shows all there is
};
