// The evening is lost: it costs a heart, shows how near the goal was, and leaves the player four ways on.
#pragma once

#include <array>

#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "engine/touch/Button.h"
#include "level/LevelPopup.h"

class GameLost final : public LevelPopup {
public:
    static inline Ref<GameLost> intance;
    static inline bool isSkip = false;  // the level was already left behind for gems

    Ref<Text> txtTitle, txtReason;
    Ref<Object> heartLost;
    Ref<Text> txtLevel;
    std::array<Ref<Image>, 3> imgStar;  // those that the level has
    Ref<Text> txtBarCoins, txtTarget;
    Ref<Image> LoadBar;
    Ref<Image> iconTypeLv;
    Ref<Button> btnSkip;
    Ref<Object> skip5Gem;  // its price flies off when it is paid
    Ref<Object> btnBoostShop;
    Ref<Object> bubbleRecoment;  // what would have helped
    Ref<Text> txtRecoment;
    Ref<Image> iconBoost;

    void Replay();
    void BackMap();
    void ShowBoostShop();
    void ButtonSkip();

    void OnEnable() override;

private:
    void ShowProgress();
    void SayWhy(float part);
    void Recommend();
};
