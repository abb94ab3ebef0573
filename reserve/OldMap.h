// From the days when the map was one long road. No scene places any of these.
#pragma once

#include <array>
#include <string>

#include "ui/popups/Popup.h"

class Image;
class Text;

// Puts the first two levels on the road.
class PositionLevel final : public Component {
public:
    static constexpr std::array<Vec2, 2> positionLv{{{-15782, -251}, {-15692, -198.6f}}};

    void OnStart() override;
};

// Only the first one of a scene stays.
class ArrowMap final : public Component {
public:
    static inline Ref<ArrowMap> intance;

    void OnEnable() override;
    void OnStart() override { intance = *this; }
};

// A gate that counts the stars for a restaurant, and opens nothing.
class UnlockLevel final : public Component {
public:
    int numStardUnlock = 0;
    int idRestaurant = 0;
    Ref<Text> txtCard;
    Ref<Object> animationFlight;

    static void ClickUnlock();
    void UpdateText();
    bool EnoughToUnlock() const;
};

// The captions of the map's buttons, in the player's language.
class ResourceMapHandle final : public Component {
public:
    static inline Ref<ResourceMapHandle> Instance;

    Ref<Text> txtShop, txtSpin, txtStarterPack, timeoOffer;

    void OnSetButton();
    void OnCreate() override;
    void OnStart() override { OnSetButton(); }
};

// Says that there is no internet, or that a restaurant is still being fetched. A touch closes it.
class PopupNotIE final : public Popup {
public:
    Ref<Text> txtContent;
    bool isLoadData = false;

    void OnEnable() override;
    void OnPress(const Touch&) override { Close(); }
};

// What is new and what is coming, in one popup.
class WhatNew final : public Popup {
public:
    static inline Ref<WhatNew> intance;
    static inline bool isCommingSoon = false;

    Ref<Object> news, coming;  // its two forms
    Ref<Text> txtVersion;
    std::string URL_link;

    void ClickOK();
    void Close(int counts);

    void OnStart() override;

private:
    void WhenClosed() override { object.Hide(); }
};

class CommingSoon final : public Popup {
public:
    std::string URL_link;

    void ClickOK_btn();
    void Click_closeBTN() { Close(); }
};

// One of two backdrops, drawn by lot at each showing.
class RandomMainMenu final : public Component {
public:
    std::string spr1, spr2;
    Ref<Image> imgBg;

    void OnEnable() override;
};
