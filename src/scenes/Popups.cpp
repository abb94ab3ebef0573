// The popups that every place in the game may open.
#include "core/screen/Layer.h"
#include "core/state/Pause.h"
#include "core/support/Registration.h"
#include "engine/picture/Image.h"
#include "engine/picture/Particles.h"
#include "engine/stage/Template.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "store/GiftName.h"
#include "ui/effects/Bursts.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/UIEffectHandle.h"
#include "ui/popups/UILoadingIndicator.h"
#include "ui/popups/UIMessageBox.h"

namespace {
void MessageBox(Object& popup) {
    auto& box = popup.Add<UIMessageBox>();
    // The three buttons are tied without an action: what a tap answers is not decided here.
    for (const Ref<Button>& button : {box.btnYes, box.btnNo, box.btnClose}) Tie(button->object);
    // The bell waits 0.3 seconds before it shakes.
    Tween::ShakeTurn(popup["panelObject/Bell"], 9, 5, 0.9f).Delay(0.3f).Real();
}

// The pause sits on the popup itself, so it belongs to this notice and the OK button has only to
// close it. The layer differs from the other popups here, because the network can fail in any
// scene.
void NoInternet(Object& popup) {
    auto& notice = popup.Add<Popup>();
    popup.Add<Pause>(Pause::Time);
    popup.drawOrder = Layer::Anywhere;
    // Two translated sentences share one text field, with a line break between them, so either can
    // be reworded without touching the other.
    popup["panelObject/txtContent"].GetOrAdd<Text>().Show(LocalizationText::GetText("no-internet") + "\n" +
                                                          LocalizationText::GetText("check-connection"));
    Tie(popup["panelObject/btnOk"], [&notice] { notice.Close(); });
}

void LoadIndicator(Object& popup) {
    popup.Add<UILoadingIndicator>();
    // The spinning picture is filled around its centre, like the hand of a clock, rather than from
    // one side.
    popup["Plate/imgSpin"].GetOrAdd<Image>().fillFrom = Image::FillFrom::Clock;
}

// The chest's claim button gets no action here either. The name of the gift is asked for through
// needsName, which NameGift answers, so the chest itself needs no knowledge of how gifts are
// named.
void RewardChest(Object& popup) {
    auto& chest = popup.Add<UIEffectHandle>();
    Tie(chest.btnClaim->object);
    chest.needsName.Listen(chest, NameGift);
    Scatter(popup["particleFx"], Bursts::kSparkles);
    // Opening the chest throws coins, confetti and stars from one place; the gameplay burst leaves
    // out the coins.
    for (const Effect& effect : {Bursts::kCoins, Bursts::kConfetti, Bursts::kStars})
        Scatter(*chest.particleOpen, effect);
    for (const Effect& effect : {Bursts::kConfetti, Bursts::kStars}) Scatter(*chest.particleGameplay, effect);
}
}  // namespace

// The first text of each entry is the name by which a popup is opened, the second its drawing, and
// the function adds the behaviour to it. A changed name must be changed wherever the popup is
// opened.
const Registration kPopups([] {
    Template::Register({"Prefab/UI_Message_Box", "screens/popup-message", MessageBox});
    Template::Register({"Prefab/UI_Load_Indicator", "screens/popup-loading", LoadIndicator});
    Template::Register({"Prefab/UI_Effect_Handle", "screens/chest", RewardChest});
    Template::Register({"Prefab/NoInternet", "screens/popup-no-internet", NoInternet});
});
