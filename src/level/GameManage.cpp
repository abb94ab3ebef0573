#include "level/GameManage.h"

#include <algorithm>

#include "ads/MyFirebaseTracking.h"
#include "ads/QuenorAnalyticsManager.h"
#include "core/screen/GameSupportUI.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/state/Pause.h"
#include "engine/picture/Window.h"
#include "engine/touch/Keys.h"
#include "engine/touch/Touch.h"
#include "events/goals/CountDeeds.h"
#include "level/ComboRun.h"
#include "level/LevelKitchen.h"
#include "level/LevelNews.h"
#include "level/LevelState.h"
#include "level/PlayerController.h"
#include "level/Tonight.h"
#include "level/TopBar.h"
#include "level/WonLevel.h"

namespace {
// During a lesson, and after the evening's end, no pause popup opens when the player is called away. The time stops all
// the same, so that nothing burns unseen.
void StandStill(Object& level, bool isAway) {
    constexpr const char* kName = "NobodyLooks";
    Object* still = level.Child(kName);
    if (!still && !isAway) return;
    if (!still) {
        still = &level.AddChild(kName);
        still->Add<Pause>(Pause::Time);
    }
    still->Show(isAway);
}
}  // namespace

void GameManage::OnEnable() {
    if (instance) return;
    instance = *this;
    Tonight::Open();
    if (!GameSetting.hasGuests) return;
    door.CallNext(0);
    verdict.Every(0, 1, &Verdict::CountDownTimer);
    UseBoosters();
}

void GameManage::OnDestroy() {
    Touches::multiTouch = false;
    Tonight::Close();
}

void GameManage::OnStart() {
    MyFirebaseTracking::LevelStart();
    if (GameSetting.hasGuests) LevelNews::Began(*this);
}

// A player who was called away while the kitchen was loading, or while a pause was closing, finds the pause, too.
void GameManage::OnFrame() {
    if (Window::IsAway()) OnAway(true);
    // The player may cook with two fingers. In windows that ask for gems only one counts.
    Touches::multiTouch = GameSetting.hasGuests && GameSetting.state != LevelState::Offered;
    if (LevelState::IsInPlay()) {
        UseBoosters();
        ComboRun::GoOn(Time::delta);
    }
    if (!GameSetting.isTutorial())  // happy hour waits for every lesson, as all clocks do
        Tonight::SetHappyHour(std::max(GameSetting.happyHour - Time::delta, 0.0f));
    if (GameSetting.isTester && Keys::WentDown(SDLK_r))
        for (PlayerController* guest : door.GetPlayer()) guest->SetPatience(1);
}

// A booster for the whole evening is paid for when it begins to work: at the start, or when play goes on after the
// pause in which it was switched on.
void GameManage::UseBoosters() {
    for (const BoosterRow& row : Boosters) {
        if (!Tonight::Begin(row.id)) continue;
        Deeds::Count(Deed::UseBooster, 1, row.id);
        object.Get<LevelKitchen>()->BeginBooster(row.id, GameSetting.total_cus > 0);
        LevelNews::BoosterBegan(row.id);
    }
}

void GameManage::PauseGame() {
    if (!LevelState::IsInPlay()) return;
    SoundManager::SoundButtonClick();
    QuenorAnalyticsManager::Pause_during_play_screen_opened();
    popupPause->Show();
}

// A player who is called away finds the level as it was left. The pause popup stops the time.
void GameManage::OnAway(bool away) {
    StandStill(object, away && (GameSetting.isTutorial() || GameSetting.IsDecided()));
    if (!away || !LevelState::IsInPlay() || GameSetting.isTutorial()) return;
    if (popupPause) popupPause->Show();
}

void GameManage::backToMap() { GameSupportUI::OnLoadNextScene(GameSupportUI::kMapScene, WonLevel::WayOn()); }
