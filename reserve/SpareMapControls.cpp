/*
 * Runs single actions for the map: opening popups and scenes, paying a promotion, fetching
 * pictures, and keeping small notes in Preferences. Most of the functions hand over to the class
 * that owns the popup, purse or scene. The list of invites is spread over a count and numbered
 * keys, which ClearRequests writes and GetListFromPrefs reads, so both must agree on the keys.
 * Fetched pictures arrive in a callback, so a caller can't count on them when the call returns.
 */
#include "reserve/SpareMapControls.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/screen/GameSupportUI.h"
#include "core/screen/Layer.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/Loudness.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/Purse.h"
#include "engine/sound/AudioSource.h"
#include "engine/stage/Scenes.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"
#include "engine/store/WallClock.h"
#include "engine/time/Tween.h"
#include "engine/touch/Button.h"
#include "events/wheel/WheelScene.h"
#include "map/MapController.h"
#include "map/Promotion.h"
#include "map/UIComingSoon.h"
#include "online/DownloadAsset.h"
#include "online/Downloads.h"
#include "store/StarterPackControler.h"
#include "ui/popups/LoadingAnimation.h"
#include "ui/popups/UIManager.h"

namespace {
// Holds how many invites there are. A count of 3 stands for the keys FBInvites0 to FBInvites2.
constexpr const char* kInvited = "FacebookInvitesSent";
std::string KeyOfInvite(int number) { return fmt::format("FBInvites{}", number); }
}  // namespace

// Both are set together, so a button that is switched off also disappears, and one that is shown
// can be pressed.
void SpareMapControls::Offer(Button& button, bool isThere) {
    button.interactable = isThere;
    button.object.Show(isThere);
}

void SpareMapControls::LoadObjectBundle(const Restaurant& kitchen) {
    DownloadAsset::Read(kitchen, [](bool isRead) {
        if (isRead) Log::Info("read complete");
    });
}

void SpareMapControls::callComingSoon() { SceneHandle::Open("Prefab/Map/ComingSoon"); }
void SpareMapControls::IapPackShow() { StarterPackControler::ShowSPScale(); }

// The dark behind the starter pack is there at once.
void SpareMapControls::ShowSPTruot() {
    // On false nothing is moved, and the panel isn't looked up.
    if (!StarterPackControler::ShowSPScale()) return;
    Object& panel = *StarterPackControler::intance->panelObject;
    // A tween still running on the panel would go on beside the slide. Stopping it may leave the
    // panel half grown, so the full size is set by hand.
    Tween::Stop(panel);
    panel.scale = {1, 1};
    // The resting height has to be read before the panel is raised. A panel resting at 20 starts
    // at 801 and comes back to 20, going a little past it because of OutBack.
    const float rests = panel.position.y;
    panel.position.y += 781;
    Tween::MoveY(panel, rests, 0.5f).As(Ease::OutBack).Real();
}

void SpareMapControls::LoginFBFunctions() { SoundManager::SoundButtonClick(); }

void SpareMapControls::OnClickBtnLogin() {
    UIManager::Instance().CreateUILogin(*SceneHandle::live->canvasParent, Layer::OverPopup);
}

void SpareMapControls::afterLoading() {
    // Entry is allowed only if the load could be started; the click is heard either way.
    if (Scenes::Load(GameSupportUI::kMapScene)) Scenes::AllowEntry();
    SoundManager::SoundButtonClick();
}

void SpareMapControls::LoadNewScene(int time, int idScene) {
    LoadingAnimation::Open(idScene, static_cast<float>(time));
}

void SpareMapControls::ShowRate() { SceneHandle::Open("Prefab/Rating"); }

void SpareMapControls::AddCoinGems(int numberCoins, int numberGems) {
    RewardPromote& promotion = *Stage::FindComponent<RewardPromote>();
    // The claim comes first and decides: if it is refused, the purse stays as it is and the popup
    // stays open.
    if (!promotion.Claim()) return;
    Purse::Give({.coin = numberCoins, .whisk = numberGems}, Why::Promotion);
    promotion.Close();
}

Task SpareMapControls::playMusic() {
    co_await Seconds(0.1f);
    // Looked up after the wait, so it is the map's audio of that moment. With the stored music
    // volume at 0, it isn't started.
    const Ref<AudioSource>& audio = MapController::instance->audioMap;
    if (audio && Loudness::StoredMusic() > 0) audio->Play();
}

void SpareMapControls::IELoadIconSprite(UIComingSoon& popup, const std::string& url) {
    if (!Downloads::service) return;
    Downloads::service->Fetch(url, {}, AnswerTo<std::string>(popup, [&popup](const std::string& picture) {
                                  // An empty answer leaves the picture that the popup already
                                  // shows.
                                  if (!picture.empty()) popup.imgContent->Show(picture);
                              }));
}

void SpareMapControls::LoadDataDB() {
    After(1, [] {
        // The scene is looked for when the second is over, as it may not be there by then.
        if (WheelScene::instance) WheelScene::instance->OpenWheel();
    });
}

void SpareMapControls::isDownloading(const std::string& url) {
    if (!Downloads::service) return;
    Downloads::service->Fetch(url, {}, AnswerTo<std::string>(*this, [](const std::string& picture) {
                                  // A failed fetch keeps the earlier picture. The string is shared
                                  // by all callers, so a later answer replaces it.
                                  if (!picture.empty()) spriteToUse = picture;
                              }));
}

// Only the number of ids matters; the ids themselves aren't read. Two ids delete FBInvites0 and
// FBInvites1 and set the count to 2, while keys from 2 on stay stored.
void SpareMapControls::ClearRequests(std::span<const std::string> ids) {
    const int count = static_cast<int>(ids.size());
    for (int invite = 0; invite < count; ++invite) Preferences::DeleteKey(KeyOfInvite(invite));
    Preferences::SetInt(kInvited, count);
}

std::vector<std::string> SpareMapControls::GetListFromPrefs() {
    // A negative count is taken as 0, since turned into a size it would become enormous.
    std::vector<std::string> invited(static_cast<std::size_t>(std::max(Preferences::GetInt(kInvited), 0)));
    for (int invite = 0; std::string & name : invited) name = Preferences::GetString(KeyOfInvite(invite++));
    return invited;
}

bool SpareMapControls::OnCheckAvailableDailyBonus() {
    const auto began = DateTime::Parse(Preferences::GetString("TimeLogin"));
    // Calendar days are compared, not hours: from 23:59 to 00:01 is a new day. A clock set back to
    // an earlier day gives false, and a missing or unreadable date gives true.
    return !began || WallClock::Now().DayNumber() > began->DayNumber();
}

std::string_view SpareMapControls::GetNameRestaurant(int indexResNavi) {
    constexpr std::string_view kNames[] = {"buger", "cakeshop", "mexican", "donut",   "subway",
                                           "sushi", "pizza",    "seafood", "icecream"};
    // The nine names answer to 0 through 8; below and above that the result is empty. The order is
    // the index, so a new name belongs at the end.
    const bool isThere = 0 <= indexResNavi && indexResNavi < std::ssize(kNames);
    return isThere ? kNames[indexResNavi] : std::string_view{};
}
