/*
 * Leads the start from the loading screen into the first scene. WaitForContent holds until
 * downloads and cloud have answered or patience runs out, then OnInitData asks for the terms if
 * need be, and GoOn either hands over to a waiting sync callback or opens the next scene. The bar
 * is filled in two parts, first by the wait and then by the loading of the scene, and part_
 * carries its state from one to the other.
 */
#include "boot/EasyDownloaderExample.h"

#include <algorithm>

#include "boot/TermsAndPolicyController.h"
#include "core/screen/GameSupportUI.h"
#include "core/state/GameSetting.h"
#include "core/storage/GameDatabase.h"
#include "core/storage/PlayerProgress.h"
#include "core/support/App.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameData.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Stage.h"
#include "engine/store/Chance.h"
#include "engine/store/Log.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "numbers/LevelReader.h"
#include "online/APIServerHandler.h"
#include "online/DataCloudController.h"
#include "online/Downloads.h"
#include "ui/popups/Progress.h"

namespace {
constexpr float kGreeting = 1.8f;  // seconds in which the letters of the game's name come together
constexpr float kWaited = 0.8f;    // how full the bar is when only the first scene is missing

Stored<bool> hasBegun{"FirstInteraction", PreferenceKey::Device};  // only written, so that the support can look it up

// One sign is enough: progress in the cloud's copy, a later level open on this device, or the
// first restaurant known.
bool HasPlayedBefore() {
    const auto& copy = DataCloudController::cloud_playerGameData;
    const bool isOnCloud = DataCloudController::isDataOnCloud == 1 && copy && copy->completedLevels > 1;
    return isOnCloud || GameConstan::GetLevelOpen() > 1 || GameConstan::Knows(Restaurants.front());
}
}  // namespace

void EasyDownloaderExample::OnCreate() { Stage::Keep(object); }

void EasyDownloaderExample::OnEnable() {
    instance = *this;
    GameSupportUI::chooseScene = [] {
        if (instance) instance->OnLoadNextScene();
    };
    if (PlayerProgress::isInTodaysOrder) return;
    // A fetched database may still have the restaurants in their old order.
    Downloads::numbers.Forget();
    GameDatabase::fetched.Forget();
}

void EasyDownloaderExample::OnStart() {
    ShowTip(loadingTxt);
    StartDownload();
    WaitForContent();
}

Task EasyDownloaderExample::WaitForContent() {
    // The bar follows the clock and not the downloads: it takes the whole ten seconds to reach
    // 0.8.
    Tween bar = Tween::Value(*this, 0, kWaited, patience, [this](float part) { Show(part); }).As(Ease::InOutSine);
    co_await Seconds(kGreeting);
    // The greeting's 1.8 seconds are part of the patience, so at most 8.2 are left here. A cloud
    // state of -1 keeps the wait going.
    co_await Until([this, end = Time::now + patience - kGreeting] {
        return Time::now > end || (isDownloadDone && DataCloudController::isDataOnCloud != -1);
    });
    // Also set when time ran out, so that an answer that comes late is dropped and can't change
    // the numbers under the running game.
    isDownloadDone = true;
    bar.Stop();
    const auto notice = FindRow("NewVersion", "Level", 1);
    Log::Info("version {}, newest {}", App::version, notice ? notice->Text("Version") : App::version);
    OnInitData();
}

void EasyDownloaderExample::OnInitData() {
    if (TermsAndPolicyController::IsAccepted()) return GoOn();
    const auto step = [this](bool isBack) {
        for (const Ref<Object>& one : stepsBack)
            if (one) one->Show(!isBack);
    };
    // Hidden before Ask, since Ask may call back at once, and the steps must be shown again after
    // that.
    step(true);
    TermsAndPolicyController::Ask([this, step] {
        step(false);
        GoOn();
    });
}

void EasyDownloaderExample::GoOn() {
    if (!hasBegun.IsThere()) hasBegun = true;
    if (APIServerHandler::HasCallBackSync()) APIServerHandler::callBackDataAction();
    else OnLoadNextScene();
}

void EasyDownloaderExample::OnLoadNextScene() {
    // This can be called from GoOn and through chooseScene; a call during loading changes nothing.
    if (Scenes::IsLoading()) return;
    if (HasPlayedBefore()) {
        const bool hasBeenThere = PlayerProgress::street.IsThere();
        RunningGame::LookAt(RestaurantOf(hasBeenThere ? PlayerProgress::street : GameSetting.GetIdResOpened()));
        loadingDay(GameSupportUI::kMapScene);
    } else {
        LevelReader::LoadInfoGamePlay1();
        loadingDay(RestaurantOf(GameSupport::BURGER).KitchenScene());
    }
}

Task EasyDownloaderExample::loadingDay(int nextScene) {
    if (!Scenes::Load(nextScene)) co_return;
    // The larger value wins, so the bar doesn't jump back after a long wait.
    Show(std::max(part_, Chance::Range(0.1f, 0.2f)));  // the player sees at once that the game is loading
    co_await Until([] { return Scenes::Progress() >= Scenes::kBeforeEntry; });
    // The loaded scene is held back until the bar has reached 0.99, and enters only through this
    // last call.
    Tween::Value(*this, part_, 0.99f, 0.5f, [this](float part) { Show(part); }).Then([] { Scenes::AllowEntry(); });
}

void EasyDownloaderExample::Show(float part) {
    part_ = part;
    ShowProgress(process, processtxt, part);
}
