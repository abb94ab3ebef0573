/*
 * Runs the screen around the wheel and decides what the next spin costs. OpenWheel shows either
 * the free spin or, through InitButton, the offer for the step in SpinWheel::nextSpin: 1 is a
 * video, 2 to 6 cost gems, and past that nothing is sold. When the wheel stops, its prize is
 * shown; Claim pays it, frees the wheel and brings up the next offer. While the wheel is busy,
 * neither SpinMore nor CloseWheel does anything.
 */
#include "events/wheel/WheelScene.h"

#include "ads/QuenorAnalyticsManager.h"
#include "ads/RewardedVideos.h"
#include "ads/ShowRewardedVideoScript.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/storage/Deadline.h"
#include "core/support/SkeletonIRVExample.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Payment.h"
#include "core/wallet/Purse.h"
#include "engine/store/WallClock.h"
#include "events/wheel/WheelDay.h"
#include "events/wheel/WheelSlots.h"
#include "numbers/WheelReader.h"
#include "ui/effects/Bursts.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/TranslatedText.h"
#include "ui/popups/Earplug.h"
#include "ui/popups/LookForVideo.h"
#include "ui/popups/PriceTag.h"

namespace {
Stored<bool> wasLookedAt{"SpineWhell_Open", PreferenceKey::Travels};
// Only the account reads these: the day of the month on which the wheel last offered a new spin, and how often it was
// opened.
Stored<int> openedOn{"day_spine_open", PreferenceKey::Travels};
Stored<int> opened{"WheelCount", PreferenceKey::Travels};

// What the next spin costs, step by step: a video, then gems.
constexpr int kVideo = 1;
constexpr int kLastForGems = 6;

constexpr float kBelow = -800;
constexpr float kSlide = 0.4f;

const Deadline kNextVisit{"TIME_SPIN_WHEEL", PreferenceKey::Travels, Deadline::Tonight};

// Days are compared, not the hours left. After a spin on Monday at 10:00 this is false for the
// rest of Monday and true on Tuesday; without a stored deadline it is false.
bool IsFreeToday() {
    const auto free = WheelDay::next.Date();
    return free && free->DayNumber() == WallClock::Now().DayNumber();
}

bool IsForGems(int step) { return step > kVideo && step <= kLastForGems; }
// Prices count the gem spins from 1, so step 2 asks for price 1 and step 6 for price 5. A video
// costs 0 gems.
int GemsFor(int step) { return IsForGems(step) ? WheelScene::OnGetPriceForSpin(step - kVideo) : 0; }
}  // namespace

WheelScene::WheelScene() {
    Tie(*spineMore, [this] { SpinMore(); });
    Tie(*closeButton, [this] { CloseWheel(); });
}

void WheelScene::OnCreate() {
    spinWheel->started.Listen(*this, [this] { Started(); });
    // An angle that meets no slot leaves nothing to serve, so Claim runs at once and frees the
    // wheel.
    spinWheel->stopped.Listen(*this, [this](const WheelSlot* slot) {
        if (slot) congratsPopUp->ResultReward(*slot);
        else Claim();
    });
    // A changed number of gems can change whether the offer is payable, so its words are chosen
    // again too.
    Purse::isShown.Listen(*this, [this] {
        txtGems->Show(GameConstan::GetGem());
        NameOffer();
    });
}

bool WheelScene::OnCheckTimeOpen() { return kNextVisit.IsDue(); }

void WheelScene::OnShowSpinWheel() {
    instance->OpenWheel();
    kNextVisit.Begin();
    QuenorAnalyticsManager::Jackpot_wheel_displayed();
}

void WheelScene::onSetTextSpin() {
    for (const WheelSlot& slot : kWheelSlots)
        spinWheel->object[slot.name]["txtSpinSlot"].GetOrAdd<Text>().Show(slot.HowMuch());
}

void WheelScene::OpenWheel() {
    if (object.IsShown()) return;
    onSetTextSpin();  // the shown presents of coins may have grown
    if (!wasLookedAt.IsThere()) openedOn = WallClock::Now().day;
    const bool isDue = WheelDay::IsDue();
    if (WheelDay::HasSpun()) opened += 1;
    // A new free spin also starts the prices over: with nextSpin forgotten, Spin sets it to 1 and
    // the video is offered next.
    if (isDue) {
        wasLookedAt.Forget();
        SpinWheel::nextSpin.Forget();
    }

    isClosing_ = false;
    object.Show();
    object.ToFront();
    Earplug::PutIn(object).TakeOutOnceOpen();
    imgBlack->alpha = 0;
    Tween::FadeAll(*imgBlack, 1, kSlide).Real();
    wheelObjects->position.y = kBelow;
    Tween::MoveY(*wheelObjects, 0, kSlide).As(Ease::OutCubic).Real();
    txtGems->Show(GameConstan::GetGem());
    onActiveSpinButton(isDue);
    spinWheel->SetAngle();
}

void WheelScene::CloseWheel() {
    // The busy wheel is asked first, so a tap refused for that leaves isClosing_ as it was; the
    // exchange then stops a second tap during the slide.
    if (spinWheel->IsBusy() || std::exchange(isClosing_, true)) return;
    if (audioMap) audioMap->Resume();
    spinButton->Hide();
    spineMore->Hide();
    Tween::FadeAll(*imgBlack, 0, kSlide).Real();
    Tween::MoveY(*wheelObjects, kBelow, kSlide).As(Ease::InCubic).Real().Then([this] { object.Hide(); });
    wasLookedAt = true;
    SoundManager::SoundButtonClosed();
}

void WheelScene::onActiveSpinButton(bool activeSpinButton) {
    closeButton->Show();
    spinButton->Show(activeSpinButton);
    spineMore->Hide();
    Rests->Hide();
    if (!activeSpinButton) InitButton();
}

void WheelScene::InitButton() {
    const bool hasVideo = RewardedVideos::service && SkeletonIRVExample::HasInternet();
    // Without a video to offer, the stored step itself moves on to gems, so this has to happen
    // before step is read.
    if (SpinWheel::nextSpin == kVideo && !hasVideo) SpinWheel::nextSpin = kVideo + 1;
    const int step = SpinWheel::nextSpin;
    Video->Show(step == kVideo);
    Price->Show(IsForGems(step));
    const int price = GemsFor(step);
    if (price > 0) txtSpin->Show(price);
    PriceTag::Put(*txtSpin, price);
    NameOffer();
    spineMore->Show(step == kVideo || IsForGems(step));
    Rests->Show(!spineMore->IsShown());
    Translate::SetTextItem(txtRests.Get(), IsFreeToday() ? "wheel-free-later" : "wheel-rests");
}

// A player who can't pay for another spin reads when the next one is free.
void WheelScene::NameOffer() {
    const bool isPayable = Payment::For(0, GemsFor(SpinWheel::nextSpin)).isCovered;
    Translate::SetTextItem(txtMore.Get(), isPayable       ? "wheel-more"
                                          : IsFreeToday() ? "wheel-free-later"
                                                          : "wheel-free-tomorrow");
}

int WheelScene::OnGetPriceForSpin(int _spinTime) {
    const int price = WheelReader::OnGetPriceSpin(_spinTime);
    // A price below 1 gives way to the spin's own number: the third spin for gems would then cost
    // 3.
    return price < 1 ? _spinTime : price;
}

void WheelScene::SpinMore() {
    if (isPaying_ || spinWheel->IsBusy()) return;
    const int step = SpinWheel::nextSpin;
    // The step goes up only once the gems are paid and the spin has begun; a refused payment
    // leaves the same offer.
    if (IsForGems(step)) spinWheel->Spin2gems(GemsFor(step), [step] { SpinWheel::nextSpin = step + 1; });
    else if (step == kVideo) OnLoadAndShowAd();
}

void WheelScene::OnLoadAndShowAd() {
    LookForVideo(*this, *loadingAds, [this] {
        QuenorAnalyticsManager::Watch_ads_jackpot_wheel();
        ShowRewardedVideoScript::ShowRewardedVideo(*this, [this](bool isWatched) {
            if (isWatched) RewardGemForVideo();
        });
    });
}

void WheelScene::RewardGemForVideo() {
    if (spinWheel->IsBusy()) return;
    // If the step is no longer the video's when the video ends, no spin is given and the offer is
    // drawn again.
    if (SpinWheel::nextSpin != kVideo) return InitButton();
    SpinWheel::nextSpin = kVideo + 1;
    spinWheel->FreeSpinAds();
}

// Nothing can be tapped until the prize is served.
void WheelScene::Started() {
    if (audioMap) audioMap->Pause();
    for (Object* button : {closeButton.Get(), spinButton.Get(), spineMore.Get()}) button->Hide();
}

void WheelScene::Claim() {
    // Only a busy wheel holds a prize, so a second claim does nothing.
    if (!spinWheel->IsBusy()) return;
    congratsPopUp->HidePopup();
    spinWheel->PrizeIsTaken();
    const WheelSlot* paid = WheelSlot::PayPromised();
    if (paid && (paid->good == &ModelReward::coin || paid->good == &ModelReward::whisk))
        onPlayEffect(paid->good == &ModelReward::coin);
    else SoundManager::SoundButtonClick();
    onActiveSpinButton(false);
    Earplug::PutIn(object).TakeOutAfter(Calm::kMoney);  // taps may go on where the next turn now costs gems
}

Task WheelScene::onPlayEffect(bool isCoinEffect) {
    Effect shower = Bursts::kCoins;
    if (!isCoinEffect) shower.pictures = {"interface/icons/gem"};
    const Particles& flying = Scatter(*effectParent, shower);
    if (isCoinEffect) SoundManager::Sound_cash();
    else SoundManager::Sound_CollectGem();
    // SpinMore is blocked for the first second of the shower; the particles stay for two before
    // they are destroyed.
    isPaying_ = true;
    co_await RealSeconds(1);
    isPaying_ = false;
    co_await RealSeconds(1);
    flying.object.Destroy();
}
