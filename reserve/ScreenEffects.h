// Small movements that a screen gives to its things. Each works on the object that carries it.
#pragma once

#include "engine/stage/Component.h"
#include "engine/time/Tween.h"
#include "reserve/TimerLife.h"
#include "ui/popups/UILoadingIndicator.h"

// Breathes for as long as it lives.
class BrisalAnimation final : public Component {
public:
    void OnStart() override { AnimationRun(); }
    void AnimationRun();

    // Slides in from the side and lands with a small squeeze.
    static void MoveX(Object& g, float posX);
    static void MoveXToCenter(Object& g, float posX);
};

// Covers a screen for a moment, until the screen has set itself up.
class BlueLoading final : public UILoadingIndicator {
public:
    BlueLoading() { patience = 4; }
};

// A cover that fades away, and then lets fingers through.
class FadeDown final : public Component {
public:
    void OnStart() override;
};

class FadeImage final : public Component {
public:
    static void OnSetAlphaImage(Object& img, float alpha);

    void OnStart() override;
};

// A little jump whenever it appears.
class ZoomImage final : public Component {
public:
    void OnEnable() override;
};

// Whether a notch or round corners cut something off. No device tells; phones have them if they are longer than 2 : 1.
bool IsIPhoneX();

// Makes room on a tablet's narrower screen.
class ScaleController final : public Component {
public:
    Ref<Object> boostItem;
    Ref<Object> topbar;
    Ref<Object> btnPause;

    void OnStart() override;
};

// Hides its object some real seconds after each showing.
class DeActiveByTime final : public Component {
public:
    float time = 0;

    explicit DeActiveByTime(float seconds = 0) : time(seconds) {}
    void OnEnable() override;
    void Hide();
};

class DestroyObjectByTime final : public Component {
public:
    float time = 0;

    explicit DestroyObjectByTime(float seconds = 0) : time(seconds) {}
    void OnEnable() override;
    void Destroy();
};

// Shrinks away for good.
void closePopupNoads(Object& popup);

// A short effect with its sound.
class SelfDestroy final : public TimerLife {
public:
    using TimerLife::TimerLife;
    void destroy() { Destroy(); }
};

class DestroyEffectBuy final : public Component {
public:
    void OnStart() override;
};

// Slides the panel that asks whether to quit into its place.
class CloseGame final : public Component {
public:
    void OnStart() override;
};

// Flying coins ask the one live handle for the wide view, and give it back afterwards.
class UICameraHandle final : public Component {
public:
    static inline Ref<UICameraHandle> Instance;

    void OnSetSizeCamera(bool reset) { size_ = reset ? 5.0f : 1.0f; }
    float Size() const { return size_; }

    void OnCreate() override;

private:
    float size_ = 1;
};
