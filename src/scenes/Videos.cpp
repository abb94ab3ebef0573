// Videos that pay, and the small thanks for them.
#include "ads/RewardedVideos.h"
#include "core/screen/Lacks.h"
#include "core/state/GameSetting.h"
#include "core/support/Registration.h"
#include "engine/stage/Stage.h"
#include "engine/stage/Template.h"
#include "engine/store/Preferences.h"
#include "engine/text/Text.h"
#include "lessons/TutorialWatchVideo.h"
#include "level/AdGameWin.h"
#include "level/GameManage.h"
#include "level/Tonight.h"
#include "map/WatchAd.h"
#include "numbers/LevelReader.h"
#include "scenes/Map.h"
#include "scenes/PretendServices.h"
#include "scenes/tryouts/TryOut.h"
#include "store/IAPControler.h"
#include "ui/effects/Motions.h"
#include "ui/effects/Tie.h"

namespace {
// The method to call is a template argument, not a captured value, so each use of SmallThanks is a
// plain function that takes just the popup, as ComeBack does.
template <class Thanks, void (Thanks::*collect)()>
void SmallThanks(Object& popup) {
    auto& thanks = popup.Add<Thanks>();
    Tie(popup["panelObject/btnClaim"], [&thanks] { (thanks.*collect)(); });
    KeepTurning(popup["Rays"]);
}

void ComeBack(Object& popup) {
    auto& notice = popup.Add<Popup>();
    Tie(popup["panelObject/btnOk"], [&notice] { notice.Close(); });
}

void VideoOnMap(Object& canvas, LoadData&) {
    // Without a service the map gets neither the button nor a WatchAd, so whoever looks for a
    // WatchAd has to expect null.
    if (!RewardedVideos::service) return;
    auto& videos = canvas.Add<WatchAd>();
    Object& button = MapButton("btnVideo", [&videos] { videos.WatchVideo(); });
    videos.txtTimeVideo = button["Label/txtTimeVideo"].Get<Text>();
}

// Runs whenever the doubling is offered, and goes on only in the lesson's own level and while
// HasTutorial still says yes for its key.
void TeachDoubling(Object& button) {
    if (GameSetting.Num_Levels != TutorialWatchVideo::kLevel) return;
    if (!TutorialWatchVideo::HasTutorial(TutorialWatchVideo::kKey)) return;
    // The lesson hangs from the win screen, not from the button, because the place and the guest
    // that it needs are found there.
    Object& won = button.GetAbove<AdGameWin>()->object;
    Object& lesson = Template::Find("Prefab/Tutorial/TutorialWatchVideo")->Copy(won);
    lesson.Get<TutorialWatchVideo>()->Offer(button, won["Place"], won["Guest"]);
}

// Tries out a win, whose offer comes last: --after 9, and doubled --after 15
void TryWinning(GameManage& evening, int level) {
    // A service that is already there is kept.
    if (!RewardedVideos::service) PlugInForThisScene();
    LevelReader::LoadInfoGameplay(level, 1);
    // Passes the difference from 120, before the win: with 45 coins that is 75, with 150 it is
    // -30.
    Tonight::Earn(120 - GameSetting.Current_Coins);
    evening.verdict.Win();
}

const Registration kVideos([] {
    constexpr const char* kThanks = "screens/reward-small";
    Template::Register(
        {"Prefab/Map/Reward1Gem", kThanks, SmallThanks<reward1Gem, &reward1Gem::ClosedPopupRewardHeart>});
    Template::Register({"Prefab/ComeBackPopup", "screens/popup-come-back", ComeBack});
    // TeachDoubling gets the TutorialWatchVideo from its copy without a test, so it has to be
    // added here.
    Template::Register({"Prefab/Tutorial/TutorialWatchVideo", "screens/lesson", [](Object& drawn) {
                            drawn.Add<Teacher>().hasCounter = false;
                            drawn.Add<TutorialWatchVideo>();
                        }});
    MapIsBuilt.Listen(VideoOnMap);
    AdGameWin::isOffered.Listen(TeachDoubling);
});

const Registration kTryOuts([] {
    TryOut::OverKitchen("video/lesson", [](GameManage& evening) { TryWinning(evening, TutorialWatchVideo::kLevel); });
    TryOut::OverKitchen("video/double", [](GameManage& evening) { TryWinning(evening, GameSetting.Num_Levels); });
    TryOut::OverKitchen("video/doubled", [](GameManage& evening) {
        TryWinning(evening, GameSetting.Num_Levels);
        // Listening after the win is early enough only because the offer comes later than Win()
        // returns.
        AdGameWin::isOffered.Listen(evening, [](Object& button) { button.GetAbove<AdGameWin>()->WatchVideo(); });
    });
    TryOut::Over("screens/map", MapWithServices, "video/film", [] {
        // VideoOnMap has added the WatchAd only if there was a service when the map was built.
        if (auto* videos = Stage::FindComponent<WatchAd>()) videos->After(1.5f, &WatchAd::WatchVideo);
    });
    TryOut::OverMap("video/none", [] { PlayerLacks(Lacks::Video); });
});
}  // namespace
