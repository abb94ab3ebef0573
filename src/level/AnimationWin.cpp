/*
 * Plays the cheers after a win and hands over to the window with the result. OnStart picks one of
 * two timed tasks, with the savings jar or without, and both drop the banner, bring in the cook
 * and end in GoOn. A tap may stop the task and call GoOn early, so GoOn has to work from a
 * half-played scene. There the result opens underneath, the banner shrinks into its heading, the
 * guests sink away, and the cheering scene is hidden last.
 */
#include "level/AnimationWin.h"

#include <fmt/format.h>

#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameData.h"
#include "engine/picture/Particles.h"
#include "engine/time/Tween.h"
#include "engine/touch/Touch.h"
#include "level/GameWin.h"
#include "ui/bar/Counter.h"
#include "ui/effects/Bursts.h"
#include "ui/localisation/TranslatedText.h"

namespace {
constexpr Vec2 startPos{0, 800};  // above the screen
constexpr int kFlyingCoins = 8;
constexpr float kFlight = 1.5f;
constexpr float kBelow = 480;   // the height at which a guest and the jar are out of sight
constexpr float kLands = 0.3f;  // seconds until the banner lands; then it still bounces
constexpr float kSettles = 0.45f;
constexpr float kLifts = 0.7f;
}  // namespace

AnimationWin::AnimationWin() {
    for (const auto& [i, guest] : place["Crowd"].Numbered("Guest")) crowd.emplace_back(guest.get());
    for (const auto& [i, mark] : jar["followPath"].Numbered("followPath")) followPath.emplace_back(mark.get());
}

void AnimationWin::OnStart() {
    txtCoin->Show(fmt::format("+{}", GameSetting.Current_Coins));
    if (GameSetting.jarBefore) PlayJar(*GameSetting.jarBefore);
    else PlayBanner();
}

// The window with the result opens while the cheers fade, when the screen is dark already.
void AnimationWin::AciteGameWin() {
    gameWin->Show();
    Object& shade = (*gameWin)["imgBlack"];
    // The result's own shade would still be fading in. It is made fully dark at once, as the shade
    // of the cheers goes in the same moment and the screen would flash otherwise.
    Tween::Stop(shade);
    shade.alpha = 1;
    (*complete)["imgBlack"].Hide();
    // The banner has to stay visible above the result until the cloche has flown off.
    complete->ToFront();

    auto& result = *gameWin->Get<GameWin>();
    Rays->Hide();
    result.Keep(*character);
    BecomeHeading(*result.title);
    Translate::SetTextItem(result.txtTitle.Get(), txtLevelComplete->object.Get<AutoTranslate>()->keyTranslate);
}

// The ribbon stays as the heading of the result, with the cloche on it.
void AnimationWin::BecomeHeading(Object& title) {
    Object& ribbon = *txtLevelComplete->object.Parent();
    const Vec2 where = title.CanvasPosition();
    const Vec2 size = title.scale;
    // The ribbon's offset from the banner shrinks with the banner, so the target allows for it.
    // With the ribbon 40 above, a size of 0.5 and a heading at height 300, the banner goes to 280,
    // and the ribbon's place in it is 300 again.
    const Vec2 aside = ribbon.CanvasPosition() - rectLevelComplete->CanvasPosition();
    // The heading starts exactly where the ribbon was and at full size, so the player sees one
    // ribbon shrink, not two swapped.
    title.SetCanvasPosition(ribbon.CanvasPosition());
    title.scale = {1, 1};
    ribbon.Hide();
    Tween::MoveOnCanvas(title, where, kSettles).Real();
    Tween::Scale(title, size, kSettles).Real();
    Tween::MoveOnCanvas(*rectLevelComplete, where - size * aside, kSettles).Real();
    Tween::Scale(*rectLevelComplete, size, kSettles).Real();
}

Task AnimationWin::PlayBanner() {
    animationPantryParent->Hide();
    DropBanner();
    co_await Seconds(0.7f);
    ShowCook();
    co_await Seconds(3.3f);
    GoOn();
}

// A tap cuts the cheers short, but not a tap that was still meant for the kitchen.
void AnimationWin::OnFrame() {
    if (!mayHurry_ || !Touches::WentDown()) return;
    // The waiting task would otherwise go on and call GoOn a second time.
    StopTasks();
    CancelAll();
    GoOn();
}

Task AnimationWin::GoOn() {
    mayHurry_ = false;
    animationPantryParent->Hide();
    AciteGameWin();
    // Just above the shade: the guests are seen in front of the dark, but behind what the result
    // draws later.
    const int behindNumbers = (*gameWin)["imgBlack"].Index() + 1;
    for (const Ref<Object>& guest : crowd) {
        guest->MoveTo(*gameWin, true);
        guest->SetIndex(behindNumbers);
        Tween::MoveBy(*guest, {0, -kBelow}, 0.4f).As(Ease::InBack);
    }
    // BecomeHeading is still moving the banner for this long, and LiftCloche moves the same
    // object.
    co_await RealSeconds(kSettles);
    LiftCloche();
    co_await RealSeconds(kLifts);
    complete->Hide();
}

Task AnimationWin::PlayJar(int before) {
    txtPantryPrize->Show(before);
    // This needs at least one guest in the crowd.
    crowd.front()->Hide();  // the savings jar stands there
    // The jar is put out of sight first, then rises by the same distance to its place in the
    // layout.
    animationPantryParent->position.y -= kBelow;
    Tween::MoveBy(*animationPantryParent, {0, kBelow}, 0.4f).As(Ease::OutCubic).Delay(0.25f);
    DropBanner();
    co_await Seconds(0.7f);
    ShowCook();
    // The eighth coin leaves after 1.05 seconds and lands after 2.55, well before the jar sinks at
    // 4.7.
    for (int coin = 0; coin < kFlyingCoins; ++coin) After(0.15f * static_cast<float>(coin), &AnimationWin::ThrowCoin);
    Counter::OnPlayCountEffect(GameSetting.Current_Coins, 0, 2, *txtCoin, "+");
    co_await Seconds(2);
    imgTopPantryPrize->Show();
    imgCoin->Hide();
    txtCoin->object.Hide();
    Counter::OnPlayCountEffect(0, GameData::totalCoinPantry, 1, *txtPantryPrize);
    co_await Seconds(2.7f);
    Tween::MoveBy(*animationPantryParent, {0, -kBelow}, 0.4f).As(Ease::InBack);
    co_await Seconds(0.5f);
    GoOn();
}

void AnimationWin::DropBanner() {
    const bool isAllServed = GameSetting.Current_Cus >= GameSetting.total_cus;
    Translate::SetTextItem(txtLevelComplete.Get(), isAllServed ? "all-served" : "goal-reached");
    // ShowCook lifts the guests by the same distance later, so the two belong together.
    for (const Ref<Object>& guest : crowd) guest->position.y -= kBelow;
    rectLevelComplete->position = startPos;
    Tween::Move(*rectLevelComplete, {}, 0.7f).As(Ease::OutBack).Real();
    const auto burst = [this] {
        for (const Effect& effect : {Bursts::kConfetti, Bursts::kStars}) Confetti->AddChild().Add<Particles>(effect);
    };
    After(kLands, burst, Clock::Real);
}

// The cloche flies off, and uncovers the stars.
void AnimationWin::LiftCloche() { Tween::Move(*rectLevelComplete, startPos, kLifts).As(Ease::InCubic).Real(); }

// The heights are captured by value, as the caller's array is gone before the later moves begin.
// The cook must outlive the 0.6 seconds.
void DropIn(Object& cook, const std::array<float, 4>& heights) {
    cook.Show();
    cook.position.y = heights[0];
    Tween::MoveY(cook, heights[1], 0.3f).Then([&cook, heights] {
        Tween::MoveY(cook, heights[2], 0.2f).Then([&cook, heights] { Tween::MoveY(cook, heights[3], 0.1f); });
    });
}

void AnimationWin::ShowCook() {
    After(0.5f, [this] { mayHurry_ = true; });
    float wait = 0.1f;
    for (const Ref<Object>& guest : crowd) {
        Tween::MoveY(*guest, guest->position.y + kBelow, 0.4f).As(Ease::OutBack).Delay(wait);
        wait += 0.12f;
    }
    character->position.x = 330;
    // The first height is the lowest here: the cook leaps up to -435, sinks to -460 and settles at
    // -443.
    DropIn(*character, {-705, -435, -460, -443});
}

void AnimationWin::ThrowCoin() {
    Object& coin = parentEffect->AddChild("coin");
    coin.rect = prefabEffect->rect;
    const Image* drawn = prefabEffect->Get<Image>();
    coin.Add<Image>(drawn && drawn->Shown() ? drawn->Shown()->name : "interface/icons/coin").catchesTouch = false;
    std::vector<Vec2> way;
    for (const Ref<Object>& mark : followPath) way.push_back(mark->CanvasPosition());
    // The coin is destroyed only after its fade, so the reference stays good through both steps.
    Tween::Path(coin, way, kFlight).As(Ease::InQuad).Then([this, &coin] {
        SoundManager::Sound_ClickCoin();
        Tween::Scales(jar["Jar"], {{{1.07f, 0.93f}, 0.05f}, {{1, 1}, 0.2f, Ease::OutBack}}, Clock::Game);
        Tween::FadeAll(coin, 0, 0.2f).Then([&coin] { coin.Destroy(); });
    });
}
