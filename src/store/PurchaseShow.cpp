/*
 * Plays the arrival of a purchase as one timed sequence. Play opens the prefab and hands it the
 * amounts; Tell then walks through the steps, waiting in real time so that a paused game doesn't
 * hold it up. The purse starts out without the new coins and gems and counts up to the full
 * balance near the end. Where a store popup is open, it is darkened and lit again in place of the
 * show's own dark background.
 */
#include "store/PurchaseShow.h"

#include "core/screen/SceneHandle.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/state/Pause.h"
#include "core/wallet/Purse.h"
#include "engine/stage/Template.h"
#include "store/UIIAPHandle.h"
#include "store/UIRewardIAP.h"

namespace {
constexpr float kFlight = 1.5f;

// Null if neither popup is there. Callers ask anew at every step, as a popup may close during the
// waits.
PurchaseHost* Host() {
    if (UIIAPHandle::Instance) return UIIAPHandle::Instance.Get();
    return UIStarterPack::Instance.Get();
}

// Only the inner "Heap" shrinks and hides. The outer object stays visible at the purse, because
// the lines with the amounts are hung on it afterwards.
void Fly(Object& heap, const Object& to) {
    Tween::MoveOnCanvas(heap, to.CanvasPosition(), kFlight).As(Ease::InOutBack).Real();
    Tween::Scale(heap["Heap"], 0.3f, kFlight).As(Ease::InCubic).Real().Then([&heap] { heap["Heap"].Hide(); });
}
}  // namespace

// Coins decide the prefab, even if gems come too. whenOver is called at the end of a show, so not
// when no prefab opens.
void PurchaseShow::Play(int coins, int gems, std::function<void()> whenOver) {
    Object* drawn = SceneHandle::Open(coins > 0 ? "Prefab/EffectCoinGem" : "Prefab/EffectGem");
    if (!drawn) return;
    auto& show = *drawn->Get<PurchaseShow>();
    show.onSetText(coins, gems);
    show.whenOver_ = std::move(whenOver);
}

void PurchaseShow::OnCreate() {
    show_.emplace();
    if (GameSetting.IsRunning()) object.Add<Pause>(Pause::Time);  // the store may answer late
}

void PurchaseShow::onSetText(int coins, int gems) {
    coin_ = coins;
    gem_ = gems;
    txtCoinQuantity->Show(coins);
    txtGemQuantity->Show(gems);
    // The balance already includes the purchase: with 500 coins, 200 of them new, the purse shows
    // 300 for now.
    purse->ShowWithout(coins, gems);
}

Task PurchaseShow::Tell() {
    hasPausedMusic_ = music && music->IsPlaying();
    if (hasPausedMusic_) music->Pause();
    imgBlack->Show(!Host());
    if (Host()) Host()->Darken();
    Box->scale = {};
    Tween::Scale(*Box, 1, 0.5f).As(Ease::OutBack).Real();
    co_await RealSeconds(0.5f);
    // A suspense of 3 gives three shakes of growing strength, 6, 9 and 12, one a second, so the
    // chest opens after 3.5 seconds.
    for (int second = 1; static_cast<float>(second) <= suspense_; ++second) {
        Tween::ShakeTurn(animationBox->object, 3 + 3 * static_cast<float>(second), 4 + second, 0.8f).Real();
        co_await RealSeconds(1);
    }
    OnPlayEffectIAP();
    co_await RealSeconds(3);
    OnDeactiveBoxEffect();
    co_await RealSeconds(kFlight);
    OnCreateGemQuantity();
    co_await RealSeconds(1.5f);
    OnHideAnimation();
    co_await RealSeconds(2);
    object.Destroy();
}

void PurchaseShow::OnPlayEffectIAP() {
    SoundManager::Sound_OpenBoxIAP();
    animationBox->Show("interface/parts/chest-open");
    Tween::Scales(animationBox->object, {{{1.15f, 0.85f}, 0.1f}, {{1, 1}, 0.5f, Ease::OutElastic}}, Clock::Real);
    volcanoParticle->Show();
    // Coins rise to the left and gems to the right; a heap that comes alone rises straight up.
    const float apart = coin_ > 0 && gem_ > 0 ? 150 : 0;
    const auto rise = [](Object& heap, int amount, float x) {
        heap.Show(amount > 0);
        heap.scale = {};
        Tween::Scale(heap, 1, 0.6f).As(Ease::OutBack).Real();
        Tween::MoveBy(heap, {x, 210}, 0.6f).As(Ease::OutBack).Real();
    };
    rise(*coinEffectParent, coin_, -apart);
    rise(*gemEffectParent, gem_, apart);
}

void PurchaseShow::OnDeactiveBoxEffect() {
    Tween::Scale(*Box, 0, 0.25f).As(Ease::InBack).Real();
    for (Object* gone : {volcanoParticle.Get(), &txtGemQuantity->object, &txtCoinQuantity->object}) gone->Hide();
    volcanoParticle2->Show();
    volcanoParticle3->Show();
    Fly(*gemEffectParent, *purse->imgGem);
    Fly(*coinEffectParent, *purse->imgCoin);
    Tween::FadeAll(*imgBlack, 0, 0.5f).Real();
    if (Host()) Host()->onSetAlphaPlay();
}

void PurchaseShow::OnCreateGemQuantity() {
    // One set of lines tells both amounts, so it needs a heap that is shown: the gems if there are
    // some, otherwise the coins.
    Object& arrived = gem_ > 0 ? *gemEffectParent : *coinEffectParent;
    auto& lines = *Template::Find("Prefab/RewardIAP")->Copy(arrived).Get<UIRewardIAP>();
    lines.object.position.y = -50;
    lines.yPosition = 10;
    lines.onSetData(coin_, gem_);
}

// Announcing Purse::isShown makes the purse count up. The object is merely hidden here; Tell
// destroys it two seconds later, and the music resumes then.
void PurchaseShow::OnHideAnimation() {
    if (Host()) Host()->onSetAlphaCompleted();
    SoundManager::Sound_Complete_IAP();
    Purse::isShown();
    object.Hide();
    if (whenOver_) whenOver_();
}

void PurchaseShow::OnDestroy() {
    if (hasPausedMusic_ && music) music->Resume();
    show_.reset();
}
