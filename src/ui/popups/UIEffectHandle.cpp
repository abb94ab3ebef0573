#include "ui/popups/UIEffectHandle.h"

#include <algorithm>

#include "core/rules/Restaurants.h"
#include "core/sound/Loudness.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/state/Pause.h"
#include "core/wallet/Purse.h"
#include "engine/sound/Sounds.h"
#include "engine/stage/Scenes.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "engine/touch/Rows.h"
#include "ui/effects/Motions.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/Earplug.h"
#include "ui/popups/Goods.h"
#include "ui/popups/GoodsTray.h"
#include "ui/popups/PopupMotion.h"

namespace {
constexpr const char* open3 = "interface/parts/chest-open";
constexpr const char* kAjar = "interface/parts/chest-ajar";

constexpr int kInARow = 7;
constexpr int kNamed = 5;  // up to so many goods have room for their names
constexpr Vec2 kCell{146, 186};
constexpr float kRise = 200;   // how far goods rise, from where they are drawn to where they are shown, above the chest
constexpr float kMouth = 150;  // the height of the chest's mouth above its foot
constexpr float kRattles = 0.18f, kFlight = 0.42f;
constexpr float kBetweenGoods = 0.04f;
constexpr float kHesitates = 1.8f;

bool IsInKitchen() {
    return std::ranges::find(Restaurants, Scenes::Current(), &Restaurant::KitchenScene) != Restaurants.end();
}

}  // namespace

void UIEffectHandle::OnStartEffect(const ModelReward& modelReward, const Reason& why, int orderInLayer, bool autoPlay) {
    SoundManager::PlaySound(object, "soundActive");
    if (GameSetting.IsRunning()) object.AddChild("Pause").Add<Pause>(Pause::Time);  // a present may come late
    Purse::Give(modelReward, why, false);
    OnInitData(modelReward);

    BounceIn();
    Rays->scale = {};
    Tween::Scale(*Rays, 1, 0.7f).As(Ease::OutBack).Real();
    KeepTurning(*Rays);
    Tween::ScalesForever(*iconReward, {{{1.06f, 1.12f}, 0.5f, Ease::InOutSine}, {{0.96f, 0.9f}, 0.5f, Ease::InOutSine}},
                         Clock::Real);
    PopIn(*Title, 0.15f);

    object.drawOrder = orderInLayer;
    object.alpha = 0;
    Tween::FadeAll(object, 1, PopupMotion::timeFade).Real();
    opensItself_ = autoPlay;
    if (!autoPlay) {
        After(kHesitates, &UIEffectHandle::PointAtChest, Clock::Real);
        return;
    }
    After(1, &UIEffectHandle::ShowReward, Clock::Real);
    txtClaim->Show(LocalizationText::GetText("ok"));
}

void UIEffectHandle::OnInitData(const ModelReward& modelReward) {
    const int number = GoodsIn(modelReward);
    for (const ShownGood& one : kGoods) {
        const int amount = modelReward[one.good];
        if (amount <= 0) continue;
        Object& good = AddGood(*gridGroupReward, "screens/reward-item", one, amount);
        good.rect = Rect::Around({}, kCell);
        if (number <= kNamed) needsName(good, one.good, amount);
    }
    if (number == 0) return;
    const int rows = CalculateGridConstantRow(number, kInARow);
    const int columns = CalculateGridConstantRow(number, rows);
    PutInRows(*gridGroupReward, {.columns = columns, .gap = {columns > 5 ? 0.0f : 32.0f, 0}, .isCentred = true});
    if (rows == 1) return;
    // Two rows are a little smaller, and take the title's place once the chest is open.
    gridGroupReward->scale = {0.85f, 0.85f};
    gridGroupReward->position.y += 30;
}

// Sets up the taps. A tap on the chest always opens it, a tap elsewhere only if the chest doesn't open by itself.
// Afterwards any tap takes everything.
void UIEffectHandle::onSettingButtons() {
    triggerIconLuckyBox->OnInitButton([this] {
        if (IsClosed()) ShowReward();
        else ClosePopup();
    });
    triggerOverlay->OnInitButton([this] {
        if (!IsClosed()) ClosePopup();
        else if (!opensItself_) ShowReward();
    });
    btnClaim->onClick.emplace_back([this] { ClosePopup(); });
}

void UIEffectHandle::PointAtChest() {
    if (!IsClosed()) return;
    PopIn(*Hand, 0.15f);
    Sway(*Hand, {-14, 18}, 0.4f);
}

void UIEffectHandle::ShowReward() {
    if (!GoOn(Opened)) return;
    Hand->Hide();
    Burst();
}

// The lid jumps, flies open, and the goods come out of the chest.
Task UIEffectHandle::Burst() {
    Earplug& earplug = Earplug::PutIn(object);  // a second tap would take all goods away unseen
    iconLuckyBox->Show(kAjar);
    Tween::Scales(iconLuckyBox->object, {{{1.08f, 0.9f}, 0.05f}, {{0.96f, 1.06f}, kRattles - 0.05f}}, Clock::Real);
    Tween::ShakeTurn(iconLuckyBox->object, 4, 3, kRattles).Real();
    co_await RealSeconds(kRattles);
    earplug.TakeOutAfter(Calm::kMoney);
    (IsInKitchen() ? particleGameplay : particleOpen)->Show();
    iconLuckyBox->Show(open3);
    Tween::Scales(iconLuckyBox->object,
                  {{{1.18f, 0.8f}, 0.06f}, {{0.86f, 1.24f}, 0.09f}, {{1.1f, 0.92f}, 0.13f}, {{1, 1}, 0.2f}},
                  Clock::Real);
    PopIn(*Flash, 0.15f);
    Tween::FadeAll(*Flash, 0, 0.5f).Real();
    Tween::Scale(*Rays, 1.25f, 0.5f).As(Ease::OutBack).Real();
    const bool needsRoom = gridGroupReward->scale.x < 1;
    if (needsRoom) Tween::MoveBy(*Title, {0, kRise}, 0.2f).As(Ease::InQuad).Real();

    groupReward->position.y += kRise;
    groupReward->Show();
    for (int i = 0; Object* good = gridGroupReward->Child(i); ++i) Wake(*good, i);
    SoundManager::Sound_Open_Gift();

    co_await RealSeconds(0.2f);
    ScaleButtonClaim();
}

// Lets a good fly out to its place, with a plop that is higher than the one before.
void UIEffectHandle::Wake(Object& good, int number) {
    const float wait = kBetweenGoods * static_cast<float>(number);
    const Vec2 place = good.position;
    good.SetCanvasPosition(iconLuckyBox->object.CanvasPosition() + Vec2{0, kMouth});
    good.scale = {};
    Tween::Scale(good, 1, kFlight).As(Ease::OutBack).Delay(wait).Real();
    Tween::MoveX(good, place.x, kFlight).Delay(wait).Real();
    Tween::MoveY(good, place.y, kFlight).As(Ease::OutBack).Delay(wait).Real().Then([&good] {
        Sway(good, {0, 7}, 1.1f);
    });
    After(
        wait, [number] { Sounds::Play("letter-" + std::to_string(number % kInARow + 1), Loudness::volumSound * 0.7f); },
        Clock::Real);
}

void UIEffectHandle::ScaleButtonClaim() { PopIn(btnClaim->object, 0.15f); }

void UIEffectHandle::ClosePopup() {
    if (GoOn(Claimed)) HandOver();
}

Task UIEffectHandle::HandOver() {
    SoundManager::SoundButtonClosed();
    for (int i = 0; Object* good = gridGroupReward->Child(i); ++i) {
        Tween::MoveBy(*good, {0, 140}, 0.3f).As(Ease::InBack).Delay(0.04f * static_cast<float>(i)).Real();
        Tween::Scale(*good, 0, 0.3f).As(Ease::InBack).Delay(0.04f * static_cast<float>(i)).Real();
    }
    co_await Leave();
    Purse::isShown();
    if (const auto tell = std::exchange(callBackClaim, {})) tell();
}
