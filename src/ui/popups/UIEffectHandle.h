// The reward chest: it bounces in, bursts open at a tap, and its goods fly out. The goods are the player's from the
// moment the chest appears.
#pragma once

#include <functional>
#include <optional>
#include <string_view>

#include "core/rules/ModelReward.h"
#include "core/rules/Reasons.h"
#include "core/screen/RewardShow.h"
#include "engine/picture/Image.h"
#include "engine/stage/Announcement.h"
#include "engine/time/Task.h"
#include "engine/touch/Button.h"
#include "ui/popups/Chest.h"
#include "ui/popups/Parts.h"

class Text;

class UIEffectHandle final : public Chest {
public:
    Ref<Object> Rays = object["Rays"];
    Ref<Object> Title = object["Title"];
    Ref<Object> Flash = object["Flash"];
    Ref<Object> Hand = object["Hand"];  // points at the chest, for players who don't know that it waits for a tap
    Ref<Image> iconLuckyBox = Drawn(object["iconLuckyBox"]);
    Ref<Object> iconReward = object["iconReward"];  // the twinkle around the chest
    Ref<Object> groupReward = object["groupReward"];
    Ref<Object> gridGroupReward = object["groupReward/gridGroupReward"];
    Ref<Button> btnClaim = object["btnClaim"].GetOrAdd<Button>();
    Ref<Text> txtClaim = Words(object["btnClaim/txtClaim"]);
    Ref<Object> particleOpen = object["particleOpen"];
    Ref<Object> particleGameplay = object["particleGameplay"];           // stands in place of particleOpen in a kitchen
    Ref<EventTrigger> triggerOverlay = object.GetOrAdd<EventTrigger>();  // a tap anywhere on the screen
    Ref<EventTrigger> triggerIconLuckyBox = object["iconLuckyBox"].GetOrAdd<EventTrigger>();  // a tap on the chest

    // A thing from the chest that has room for its name below, and how much of it there is.
    Announcement<Object&, const Good&, int> needsName;
    std::function<void()> callBackClaim;  // the player has taken all goods

    // autoPlay: the chest opens by itself, and asks for no more than an OK.
    void OnStartEffect(const ModelReward& modelReward, const Reason& why, int orderInLayer, bool autoPlay);
    void ShowReward();
    void ClosePopup();

    void OnEnable() override { show_.emplace(); }
    void OnStart() override { onSettingButtons(); }
    void OnDisable() override { show_.reset(); }

private:
    void OnInitData(const ModelReward& modelReward);
    void onSettingButtons();
    void PointAtChest();
    Task Burst();
    void Wake(Object& good, int number);
    void ScaleButtonClaim();
    Task HandOver();

    bool opensItself_ = false;
    std::optional<RewardShow> show_;
};
