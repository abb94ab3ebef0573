// The evening is won: what it brought is shown piece by piece.
#pragma once

#include <array>

#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "engine/time/Task.h"
#include "level/LevelPopup.h"

class GameWin final : public LevelPopup {
public:
    static inline Ref<GameWin> intance;

    Ref<Text> Level;
    std::array<Ref<Object>, 3> GroupStar;  // for one, two and three stars
    Ref<Object> EmptyStars, OnlyStar;      // while no other can be won, none is missing
    Ref<Text> txtTotalCoin;
    // Where the coins came from: each a picture and its number.
    struct Share {
        Ref<Object> icon;
        Ref<Text> number;
    };
    Share tip, combo, decorate;
    Ref<Object> gemBonus;
    Ref<Text> txtGemDecorate;
    Ref<Object> smallLuckyBox, LuckyBox;  // for the third star; none as long as the box is empty
    Ref<Object> btnGreat;
    Ref<Object> _character;
    Ref<Object> Confetti;
    Ref<Object> Rays;

    void Great();  // on to the map

    void OnEnable() override;
    void OnFrame() override;

private:
    Task Present();
    Waiting Beat(float seconds);
    Task ShowStars(Object& group);
    void ShowCharacter();

    bool isHurried_ = false;  // a tap shows all there is
};
