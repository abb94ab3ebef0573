/*
 * Help starts the happy hour: it refills the patience of waiting guests, sets the time in Tonight
 * and brings up the frost. From then on OnFrame follows GameSetting.happyHour, shows the time
 * left, thins the frost and clears it at the end. Guests who order meanwhile get their hearts
 * through LevelNews. The hearts watch the happy hour themselves, so nothing here has to remove
 * them.
 */
#include "boosters/BoostStopTime.h"

#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/storage/TimeUtils.h"
#include "engine/time/Tween.h"
#include "level/Door.h"
#include "level/LevelNews.h"
#include "level/PlayerController.h"
#include "level/Reach.h"
#include "level/Tonight.h"
#include "ui/effects/Bursts.h"

namespace {
constexpr float kThaws = 1.5f;  // seconds before the end in which the frost grows thin

// clang-format off
const Effect kHearts{
    .pictures = {"parts/heart"}, .count = 9, .seconds = 1.6f, .repeats = true, .area = {220, 40},
    .life = {1.1f, 1.5f}, .speed = {55, 85}, .sway = 8, .turn = {-18, 18}, .size = {0.35f, 0.55f},
    .sizes = {{0, 0}, {0.2f, 1}, {1, 0.8f}}, .alphas = Bursts::kFadeAtEnd};
const Effect kGust{
    .pictures = {"fx/flake"}, .count = 40, .seconds = 0.3f, .life = {0.9f, 1.5f}, .speed = {700, 2400},
    .direction = -16, .spread = 36, .gravity = {0, -120}, .air = 1.8f, .spin = {-200, 200}, .size = {0.4f, 1},
    .alphas = Bursts::kFadeAtEnd};
// clang-format on

// Hearts rise around a guest for as long as the happy hour and the visit last.
class SpineHappyhour final : public Component {
public:
    // The hearts must hang below a guest, as OnFrame looks upwards for the PlayerController to
    // learn whether the guest is leaving.
    static void ShowOn(PlayerController& guest) {
        Object& hearts = guest.object.AddChild("spineHappyhour");
        hearts.position = {0, 60};
        hearts.SetIndex(0);  // behind the guest: hearts would cover the face
        hearts.Add<Particles>(kHearts);
        hearts.Add<SpineHappyhour>();
    }

    void OnFrame() override {
        if (!GameSetting.IsHappyHour() || object.GetAbove<PlayerController>()->IsLeaving()) object.Destroy();
    }
};
}  // namespace

void BoostStopTime::OnCreate() {
    InPlayBoost::OnCreate();
    // Help reaches only the guests who are there at that moment; this covers those who order
    // later, but leaves their patience alone.
    LevelNews::GuestOrdered.Listen(*this, [](PlayerController& guest) {
        if (GameSetting.IsHappyHour()) SpineHappyhour::ShowOn(guest);
    });
}

bool BoostStopTime::Help() {
    const std::vector<PlayerController*> players = object.GetAbove<Door>()->GetPlayer();
    // Returns false before anything has changed when there is nobody to cheer up.
    if (players.empty() || Reach::IsEverybodyServed()) return false;
    for (PlayerController* guest : players) {
        // Guests who don't wait, or whose patience has already run out, are not won back.
        if (!guest->Waits() || guest->Patience() <= 0) continue;
        SpineHappyhour::ShowOn(*guest);
        guest->SetPatience(Visit::PatienceAtFirst(GameSetting));
    }
    // Has to happen in the same call as the hearts above: on a frame without a happy hour they
    // destroy themselves.
    Tonight::SetHappyHour(static_cast<float>(GameSetting.timeStopBoost));
    Freeze();
    return true;
}

// A cold gust blows out of the button, and the frost follows it.
void BoostStopTime::Freeze() {
    // Lets OnFrame work. The frost is not looked up by this class, so it must have been set before
    // the booster is used.
    isFrozen_ = true;
    countdown->Show();
    frost->Show();
    frost->alpha = 0;
    Tween::FadeAll(*frost, 1, 0.5f);
    Object& gust = frost->AddChild("Gust");
    gust.SetCanvasPosition(object.CanvasPosition());
    gust.Add<Particles>(kGust);
    // Flakes come for 0.3 seconds and live 1.5 at most, so after 2 seconds none is cut off.
    Tween::Wait(gust, 2).Then([&gust] { gust.Destroy(); });
    SoundManager::Play("boost_happy_hour");
}

void BoostStopTime::OnFrame() {
    if (!isFrozen_) return;
    const float left = GameSetting.happyHour;
    txtTimer->Show(TimeUtils::Countdown(left, TimeUtils::From::Minutes));
    // Grows thin in step with the time: with 0.75 seconds left, alpha is 0.75 / 1.5 = 0.5.
    if (left < kThaws) frost->alpha = left / kThaws;
    if (!GameSetting.IsHappyHour()) RunTimeCharacter();
}

void BoostStopTime::RunTimeCharacter() {
    // Stops OnFrame from coming here again, so the thaw is heard once per happy hour.
    isFrozen_ = false;
    countdown->Hide();
    frost->Hide();
    SoundManager::PlaySound(object, "boost_thaw");
}
