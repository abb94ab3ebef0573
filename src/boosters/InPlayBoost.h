// A booster above the kitchen, which is used in the middle of an evening. Where it can't help, nothing is spent; when
// none is left, a plus sells more.
#pragma once

#include "core/rules/Boosters.h"
#include "engine/stage/Announcement.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "ui/popups/Calm.h"
#include "ui/popups/Parts.h"

class InPlayBoost : public Component {
public:
    static inline Announcement<Booster> used;
    static inline PerBooster<Ref<InPlayBoost>> buttons;

    const BoosterRow& kind;

    Ref<Object> btnNumber = object["btnNumber"];
    Ref<Text> txtNumber = Words(object["btnNumber/txtNumber"]);
    Ref<Object> btnPlus = object["btnPlus"];  // in place of btnNumber when none is left
    Ref<Object> popupBuyBoost;

    void ClickUsed();
    void ClickButtonAdd();
    void Refresh();

    void OnCreate() override;

protected:
    explicit InPlayBoost(Booster booster) : kind(About(booster)) {}

    virtual bool MayBeUsed() const { return true; }
    virtual bool Help() = 0;  // false: there was no guest to help

private:
    int Stock() const;
    void Report() const;

    Calm calm_;  // a player who taps twice means only one booster
};
