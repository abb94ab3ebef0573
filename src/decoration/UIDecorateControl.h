// What is shown in place of a level's top bar while the restaurant is decorated: how far it has come, what that brings,
// the gift for having bought everything, and the ways out.
#pragma once

#include <vector>

#include "core/rules/ModelReward.h"
#include "decoration/DecorateData.h"
#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"

class BuyTimeDecorate;
class ClickDecorate;
class DecorateManager;
class DiningRoom;
class InforDecorate;
class OpenDecorateDone;

class UIDecorateControl final : public Component {
public:
    static inline Ref<UIDecorateControl> instace;

    const DecorateData& data;
    std::vector<Ref<ClickDecorate>> spots;

    // These two are there only while the restaurant is decorated.
    Ref<Text> txtTitle, txtPercent;
    Ref<InforDecorate> txtPercentCoin, txtPercentGem;
    Ref<Image> imgProcess;
    Ref<Object> boxTopBar, boxIsReady, btnMap, btnUpgrade;
    Ref<DecorateManager> popupDecorate;
    Ref<BuyTimeDecorate> popupBuyTime;
    Ref<OpenDecorateDone> _effect_decorate;
    Ref<DiningRoom> room;

    explicit UIDecorateControl(const DecorateData& store) : data(store) {}

    ClickDecorate* SpotOf(Decorate_Type type) const;
    void RunEffectDecorateDone(ClickDecorate& spot);
    void ClickBoxTopBar();
    void ClickBackMap();
    void ClickBtnUpgrade();

    void OnCreate() override { instace = *this; }
    void OnStart() override;

private:
    void UpdateStatusProcess();
    void UpdatePercent();
    std::optional<ModelReward> LoadGiftBox() const;
};
