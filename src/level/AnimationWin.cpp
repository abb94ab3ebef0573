#include "level/AnimationWin.h"

#include <fmt/format.h>

#include "ads/SupportTracking.h"
#include "core/screen/GameSupportUI.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameData.h"
#include "engine/picture/Particles.h"
#include "engine/time/Tween.h"
#include "engine/touch/Touch.h"
#include "level/WonLevel.h"
#include "store/IAPControler.h"
#include "ui/effects/Bursts.h"
#include "ui/effects/Motions.h"
#include "ui/localisation/TranslatedText.h"

namespace {
constexpr Vec2 startPos{0, 800};  // above the screen
constexpr int kFlyingCoins = 8;
constexpr float kFlight = 1.5f;
constexpr float kBelow = 480;  // out of sight, for a guest
}  // namespace

void AnimationWin::OnStart() {
    txtPantryPrize->Show(WonLevel::jarBefore);
    txtCoin->Show(fmt::format("+{}", GameSetting.Current_Coins));
    if (IAPControler::IsReady() && GameData.changeCoinPantry) PlayJar();
    else PlayBanner();
}

// The banner still leaves in front of it. It is dark already.
void AnimationWin::AciteGameWin() {
    gameWin->Show();
    Object& shade = (*gameWin)["imgBlack"];
    Tween::Stop(shade);
    shade.alpha = 1;
    (*complete)["imgBlack"].Hide();
    complete->ToFront();
}

Task AnimationWin::PlayBanner() {
    animationPantryParent->Hide();
    DropBanner();
    co_await Seconds(0.7f);
    ShowCook();
    co_await Seconds(3);
    GoOn();
}

// Not the taps that were still meant for the kitchen.
void AnimationWin::OnFrame() {
    if (!mayHurry_ || !Touches::WentDown()) return;
    StopTasks();
    CancelAll();
    GoOn();
}

Task AnimationWin::GoOn() {
    mayHurry_ = false;
    animationPantryParent->Hide();
    LiftBanner();
    co_await Seconds(0.3f);
    AciteGameWin();
    co_await Seconds(0.5f);
    complete->Hide();
}

Task AnimationWin::PlayJar() {
    const int won = GameSetting.Current_Coins - SupportTracking.coin_by_decorate;
    DropBanner();
    co_await Seconds(0.7f);
    ShowCook();
    for (int coin = 0; coin < kFlyingCoins; ++coin) After(0.15f * static_cast<float>(coin), &AnimationWin::ThrowCoin);
    GameSupportUI::OnPlayCountEffect(won, 0, 2, *txtCoin, "+");
    co_await Seconds(2);
    imgTopPantryPrize->Show();
    imgCoin->Hide();
    txtCoin->object.Hide();
    GameSupportUI::OnPlayCountEffect(0, GameData::totalCoinPantry(), 1, *txtPantryPrize);
    co_await Seconds(2.7f);
    animationPantryParent->Hide();
    co_await Seconds(0.5f);
    GoOn();
}

void AnimationWin::DropBanner() {
    const bool isAllServed = GameSetting.Current_Cus >= SupportTracking.total_cus;
    Translate::SetTextItem(txtLevelComplete.Get(), isAllServed ? "all-served" : "goal-reached");
    for (const Ref<Object>& guest : crowd) guest->position.y -= kBelow;
    rectLevelComplete->position = startPos;
    Tween::Move(*rectLevelComplete, {}, 0.7f).As(Ease::OutBack).Real();
    KeepTurning(*Rays);
    for (const Effect& effect : {Bursts::kConfetti, Bursts::kStars})
        Confetti->AddChild().Add<Particles>(effect).catchesTouch = false;
}

void AnimationWin::LiftBanner() {
    Tween::Move(*rectLevelComplete, startPos, 0.7f).As(Ease::InBack).Real();
    Tween::MoveY(*character, -800, 0.4f).As(Ease::InBack).Delay(0.2f);
    for (const Ref<Object>& guest : crowd) Tween::MoveBy(*guest, {0, -kBelow}, 0.4f).As(Ease::InBack).Delay(0.1f);
}

void AnimationWin::ShowCook() {
    After(0.8f, [this] { mayHurry_ = true; });
    float wait = 0.1f;
    for (const Ref<Object>& guest : crowd) {
        Tween::MoveY(*guest, guest->position.y + kBelow, 0.4f).As(Ease::OutBack).Delay(wait);
        wait += 0.12f;
    }
    character->Show();
    character->position = {330, -705};
    Tween::MoveY(*character, -435, 0.3f).Then([this] {
        Tween::MoveY(*character, -460, 0.2f).Then([this] { Tween::MoveY(*character, -443, 0.1f); });
    });
}

void AnimationWin::ThrowCoin() {
    Object& coin = parentEffect->AddChild("coin");
    coin.rect = prefabEffect->rect;
    const Image* drawn = prefabEffect->Get<Image>();
    coin.Add<Image>(drawn && drawn->Shown() ? drawn->Shown()->name : "interface/icons/coin").catchesTouch = false;
    std::vector<Vec2> way;
    for (const Ref<Object>& mark : followPath) way.push_back(mark->CanvasPosition());
    Tween::Path(coin, way, kFlight).As(Ease::Linear).Then([&coin] {
        PlaySoundOf(&SoundManager::Sound_ClickCoin);
        Tween::FadeAll(coin, 0, 0.2f).Then([&coin] { coin.Destroy(); });
    });
}
