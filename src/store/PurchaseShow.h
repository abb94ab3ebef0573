// Shows that a purchase arrives: a chest pops in, rattles, bursts open, and its gems and coins fly to the purse. The
// player has got them before.
#pragma once

#include <functional>
#include <optional>

#include "core/screen/RewardShow.h"
#include "engine/picture/Image.h"
#include "engine/sound/AudioSource.h"
#include "engine/time/Task.h"
#include "store/ShownPurse.h"
#include "ui/popups/Parts.h"

class PurchaseShow : public Component {
public:
    static void Play(int coins, int gems, std::function<void()> whenOver = {});

    Ref<Object> imgBlack = object["imgBlack"];  // the dark behind the chest, where no popup darkens for it
    Ref<Object> Box = object["Box"];            // the chest with its rays and the amounts
    Ref<Image> animationBox = Drawn(object["Box/animationBox"]);
    Ref<Object> volcanoParticle = object["volcanoParticle"];  // bursts out when the chest opens
    Ref<Object> gemEffectParent = object["Gems"];
    Ref<Object> coinEffectParent = object["Coins"];
    Ref<Object> volcanoParticle2 = object["Gems/Trail"];
    Ref<Object> volcanoParticle3 = object["Coins/Trail"];
    Ref<Text> txtGemQuantity = Words(object["Gems/txtQuantity"]);
    Ref<Text> txtCoinQuantity = Words(object["Coins/txtQuantity"]);
    Ref<ShownPurse> purse;
    Ref<AudioSource> music;  // the music of the scene, which waits meanwhile

    void OnCreate() override;
    void OnStart() override { Tell(); }
    void OnDestroy() override;

protected:
    explicit PurchaseShow(float suspense) : suspense_(suspense) {}

private:
    void onSetText(int coins, int gems);
    Task Tell();
    void OnPlayEffectIAP();
    void OnDeactiveBoxEffect();
    void OnCreateGemQuantity();
    void OnHideAnimation();

    const float suspense_;  // seconds until the chest opens
    int coin_ = 0;
    int gem_ = 0;
    bool hasPausedMusic_ = false;
    std::function<void()> whenOver_;
    std::optional<RewardShow> show_;
};

class UIEffectCoinGem final : public PurchaseShow {
public:
    UIEffectCoinGem() : PurchaseShow(3) {}
};

class UIEffectGem final : public PurchaseShow {
public:
    UIEffectGem() : PurchaseShow(1) {}
};
