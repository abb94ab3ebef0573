#include "ui/popups/LoadingAnimation.h"

#include <algorithm>
#include <string>

#include "ads/AdsController.h"
#include "core/rules/Restaurants.h"
#include "core/screen/GameSupportUI.h"
#include "core/screen/Layer.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/BackgroudMusic.h"
#include "core/sound/Key.h"
#include "core/sound/SteadySound.h"
#include "core/state/Remembered.h"
#include "engine/sound/Sounds.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Stage.h"
#include "engine/store/Chance.h"
#include "engine/store/Log.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "ui/popups/Progress.h"

namespace {
constexpr std::array<const char*, 5> listNameAnim{"Fish3-7", "Burger_3_6", "Lobter3-7", "2", "16"};

constexpr float kShuts = 0.25f, kOpens = 0.3f;
constexpr float kFills = 2;  // seconds in which the bar fills once all is loaded

// The dish that is made this time, never the same one twice in a row.
std::size_t AnotherDish() {
    constexpr int kDishes = listNameAnim.size();
    static Remembered<int> last;
    last = (last + Chance::Range(1, kDishes)) % kDishes;
    return static_cast<std::size_t>(last);
}

// Where a part of the loading screen comes from, and where it leaves to: the wall comes down like a shutter, and the
// counter up with all guests.
Vec2 OutOfSight(const Object& part) {
    if (part.name == "Cover") return {};
    return {0, part.name == "Wall" ? 640.0f : -540.0f};
}

bool IsReady() { return Scenes::Progress() >= Scenes::kBeforeEntry; }
}  // namespace

void LoadingAnimation::Open(int sceneId, float wait) {
    if (loadingScene || Scenes::IsLoading()) return;
    const Object* screen = SceneHandle::Open("Prefab/loading");
    LoadingAnimation* loading = screen ? screen->GetBelow<LoadingAnimation>() : nullptr;
    if (loading) loading->LoadNextScene(sceneId, wait);
    else Scenes::Enter(sceneId);
}

void LoadingAnimation::OnEnable() {
    loadingScene = true;
    object.drawOrder = Layer::Loading;
    for (const auto& part : object.Everything()) {
        const Vec2 place = part->position;
        part->position += OutOfSight(*part);
        Tween::Move(*part, place, kShuts).As(Ease::OutCubic).Real();
    }
    ShowTip(loadingTxt);
    ShowProgress(emptyProgressBar, txtProgress, 0);

    rand_ = AnotherDish();
    for (const auto& seen : {ListFood[rand_], walls[rand_]})
        if (seen) seen->Show();
    Cook();
}

void LoadingAnimation::Cook() {
    if (listSpineFood[rand_]) listSpineFood[rand_]->Play(listNameAnim[rand_]);
    for (std::size_t i = 0; i < guests.size(); ++i) {
        if (!guests[i]) continue;
        guests[i]->Play(i == 0 ? "crave-right" : "crave-left", Figure::Once);
        guests[i]->Then(i == 0 ? "cheer+happy" : "clap+happy", Figure::Once);
        guests[i]->Then("lean+happy+blink");
    }
}

// On the way from the map, its music gives way to the noises of a kitchen, and somebody in there tries an instrument,
// by which players know the place. On the way back the kitchen's music goes on.
void LoadingAnimation::HearKitchen(int sceneId) {
    BackgroudMusic::StayBehind();
    object.Add<SteadySound>().Play("kitchen_wakes");
    const auto place = std::ranges::find(Restaurants, BackgroudMusic::Of(sceneId), &Restaurant::music);
    if (place == Restaurants.end()) return;
    Sounds::Play("doorstep-" + std::to_string(place->id), Loudness::volumSound, 1, kShuts);
}

// A few notes in the key of the kitchen's music, and then the music itself: the player hears it before the first guest
// orders.
void LoadingAnimation::CallBand(int sceneId) {
    constexpr float kLastNote = 0.25f;  // seconds: the run's last note dies away into the tune
    constexpr float kBehindBand = 0.35f;
    const std::string_view music = BackgroudMusic::Of(sceneId);
    if (music.empty()) return;
    const std::string run = InKeyOf(music, Sounds::NextTake("run_up"));
    Sounds::Play(run, Loudness::volumSound);
    BackgroudMusic::PlayAtDoor(object, sceneId, std::max(Sounds::Length(run) - kLastNote, 0.0f));
    object.Get<SteadySound>()->loud = kBehindBand;
}

Task LoadingAnimation::LoadNextScene(int sceneId, float wait) {
    Log::Info("LoadNextScene  {}", sceneId);
    const bool leavesMap = sceneId != GameSupportUI::kMapScene;
    if (GameSupportUI::comesFor->isAnotherTry)
        isHurried_ = true;  // a player who has just lost wants to cook again at once
    if (leavesMap) HearKitchen(sceneId);
    co_await NextFrame();
    if (wait > 0) co_await RealSeconds(wait);
    if (!Scenes::Load(sceneId)) co_return object.Destroy();  // the player stays where they are
    const auto show = [this](float part) { ShowProgress(emptyProgressBar, txtProgress, part); };
    float loaded = 0;  // the bar sets out at its usual pace, but never ahead of what is loaded
    co_await Until([&loaded, &show] {
        loaded = std::min(loaded + Time::realDelta / kFills, Scenes::Progress());
        show(loaded);
        return IsReady();
    });
    bool isFree = true;
    if (AdsController::Begin(*this, [&isFree] { isFree = true; })) isFree = false;
    co_await Until([&isFree] { return isFree; });
    if (leavesMap) CallBand(sceneId);
    const float seconds = isHurried_ ? 0 : kFills;
    bar_ = Tween::Value(*this, loaded, 0.99f, seconds, show).As(Ease::Linear).Real().Then([this] { Leave(); });
}

// The loading screen is still there when the next scene enters, and opens onto it.
Task LoadingAnimation::Leave() {
    Stage::Keep(object);
    Scenes::AllowEntry("screens/loading");
    co_await Until([] { return !Scenes::IsLoading(); });
    loadingScene = false;
    for (const auto& part : object.Everything())
        Tween::MoveBy(*part, OutOfSight(*part), kOpens).As(Ease::InCubic).Real();
    Tween::Wait(object, kOpens).Real().Then([this] { object.Destroy(); });
}

void LoadingAnimation::Hurry() {
    isHurried_ = true;
    bar_.Finish();
}

void LoadingAnimation::OnAway(bool isAway) {
    if (!isAway && IsReady()) Hurry();  // a player who comes back has waited long enough
}
