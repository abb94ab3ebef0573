// The window after a lost evening: how near the goal was, and four ways on.
#pragma once

#include <array>
#include <optional>
#include <string>

#include "core/rules/Boosters.h"
#include "engine/touch/Button.h"
#include "level/LevelPopup.h"
#include "ui/popups/Parts.h"

class GameLost final : public LevelPopup {
public:
    static inline Ref<GameLost> intance;
    // What the cook advises to buy for this kitchen. Empty: its shop has nothing now.
    static inline std::string (*betterKitchen)() = [] { return std::string(); };

    // True after the first loss: the cook comforts the player at the next visit to the upgrades, and has a present.
    static bool IsComfortDue();

    Object& panel = object["panelObject"];
    Ref<Text> txtTitle = Words(panel["Title/txtTitle"]);
    Ref<Text> txtReason = Words(panel["txtReason"]);
    Ref<Object> heartLost = panel["HeartLost"];
    Ref<Text> txtLevel = Words(panel["txtLevel"]);
    // The stars that the player has won in this level.
    std::array<Ref<Image>, 3> imgStar{Drawn(panel["Stars/imgStar0"]), Drawn(panel["Stars/imgStar1"]),
                                      Drawn(panel["Stars/imgStar2"])};
    Ref<Text> txtBarCoins = Words(panel["Progress/txtBarCoins"]);
    Ref<Text> txtTarget = Words(panel["Progress/txtTarget"]);
    Ref<Image> LoadBar = Drawn(panel["Progress/LoadBar"]);
    Ref<Image> iconTypeLv = Drawn(panel["Progress/iconTypeLv"]);
    Ref<Button> btnSkip = panel["btnSkip"].GetOrAdd<Button>();
    Ref<Object> skip5Gem = panel["btnSkip/skip5Gem"];  // the price of skipping the level: it flies off when it is paid
    Ref<Object> btnBoostShop = object["Side/btnBoostShop"];
    Ref<Object> bubbleRecoment = object["bubbleRecoment"];  // the cook's advice: what would have helped
    Ref<Text> txtRecoment = Words(object["bubbleRecoment/txtRecoment"]);
    Ref<Image> iconBoost = Drawn(object["bubbleRecoment/iconBoost"]);
    Ref<Text> txtAtHand = Words(object["bubbleRecoment/AtHand/txtAtHand"]);  // how many of it the player has

    GameLost();

    void Replay();  // leads to the map, where this level's screen opens again
    void BackMap();
    void ShowBoostShop();
    void TakeAdvice();  // leads to where the player has or gets what would have helped
    void ButtonSkip();

    void OnEnable() override;

private:
    static bool IsStarMissing();  // the player doesn't have the star of this evening yet

    float DarkensAfter() const override { return kOnceOpen; }
    void ShowProgress();
    void SayWhy();
    void BuyStar();
    void FindAdvice();
    void Recommend();
    void ShowStock();  // how many of the recommended booster the player has

    std::optional<Booster> lacked_;  // the booster that the advice speaks of; none: the advice is a better kitchen
    std::string advice_;             // the words of the advice; empty: there is none
};
