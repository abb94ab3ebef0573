// The Weekend Feast: its popup and its button on the map, and the skewer beside a level's start and win.
#include "core/state/GameSetting.h"
#include "core/support/Registration.h"
#include "core/wallet/GameUtils.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Stage.h"
#include "engine/stage/Template.h"
#include "engine/store/Preferences.h"
#include "engine/store/WallClock.h"
#include "engine/time/Tween.h"
#include "engine/touch/Button.h"
#include "events/weekend/UIQuestWeekend.h"
#include "events/weekend/UIQuestWeekendHandle.h"
#include "level/GameManage.h"
#include "level/GameWin.h"
#include "level/LevelNews.h"
#include "map/LoadData.h"
#include "map/MapNews.h"
#include "map/QuestButton.h"
#include "numbers/LevelReader.h"
#include "scenes/Map.h"
#include "scenes/tryouts/TryOut.h"
#include "ui/effects/Bursts.h"
#include "ui/effects/Motions.h"
#include "ui/popups/PopupMotion.h"

namespace {
using Quest = QuestWeekendManager;

// Shared by the map's level screen and the win screen. Each caller decides when the skewer is
// seen.
Object& Skewer(Object& place) {
    Drawing::Build("screens/quest-skewer", place);
    place.Add<UIQuestWeekend>();
    return place;
}

// The skewer fills bite by bite, and each gift jumps when it is reached.
void Invitation(Object& popup) {
    auto& invitation = popup.Add<UIQuestWeekendHandle>();
    Object& panel = popup["panelObject"];
    Scatter(popup["Confetti"], Bursts::kConfetti);
    for (const char* guest : {"Left", "Right"}) RiseTo(popup[guest], popup[guest].position);
    constexpr Vec2 kAbove{0, 160};
    // Lifted by 160 first and then moved by -160, so the bunting comes to rest where it was drawn.
    popup["Bunting"].position += kAbove;
    Tween::MoveBy(popup["Bunting"], kAbove * -1, 0.45f).As(Ease::OutBack).Real();

    Object& bites = panel["Skewer/Bites"];
    for (const char* gift : {"Gift", "Gift2"}) KeepTurning(panel[gift]["particle"], 12);
    // The references in here are to objects of the popup, not to locals of Invitation, so copies
    // of this lambda can run after Invitation has returned.
    const auto putOn = [&panel, &bites](int wins) {
        PopIn(UIQuestWeekend::AddBite(bites), 0.12f);
        // Only the bites that reach a goal go on to make a gift jump: Gift at the first goal,
        // Gift2 at the second.
        if (wins != Quest::first.wins && wins != Quest::second.wins) return;
        Tween::Scales(panel[wins == Quest::first.wins ? "Gift" : "Gift2"],
                      {{{1.3f, 1.3f}, 0.1f}, {{1, 1}, 0.4f, Ease::OutBack}}, Clock::Real);
    };
    // Bite 1 comes after 0.5 seconds, bite 10 after 1.4. The fade below starts at 2.6, so from 22
    // wins on the last bite would no longer come before it.
    for (int wins = 1; wins <= Quest::second.wins; ++wins)
        invitation.After(
            0.4f + 0.1f * static_cast<float>(wins), [=] { putOn(wins); }, Clock::Real);
    // The full skewer has only shown what the player can reach. The quest begins with an empty one.
    invitation.After(
        2.6f, [&bites] { Tween::FadeAll(bites, 0, 0.6f).Real(); }, Clock::Real);
}

void QuestOnMap(Object& canvas, LoadData& arrival) {
    auto& quest = canvas.Add<QuestButton>();
    // IsRunning is handed over as a function, not as its present answer.
    Object& button = MapButton(
        "btnQuestWeekend", [&quest] { quest.OnClickBtnQuestWeekend(); }, Quest::IsRunning);
    button["Label"].Show();
    quest.txtTimerQuestWeekend = button["Label/txtTimerQuestWeekend"].Get<Text>();
    arrival.Add(Arrival::WeekendQuest, Quest::OnCheckAndShowQuestPopup);

    Object& skewer = Skewer(canvas["LevelScreen/uiQuestWeekend"]);
    // Each time the level screen opens, the skewer hides at once and waits for
    // PopupMotion::timeStart. Whether the quest is running is asked after the wait, so one that
    // ended meanwhile isn't shown.
    MapNews::levelScreenOpens.Listen(skewer, [&skewer] {
        skewer.Hide();
        Tween::Wait(skewer, PopupMotion::timeStart).Real().Then([&skewer] { skewer.Show(Quest::IsRunning()); });
    });
}

// A level that begins without a running quest gets no skewer, even if the quest starts before the
// win. One that begins with it asks again at the win, as the quest may have ended by then.
void QuestInLevel(GameManage& level) {
    if (!Quest::IsRunning()) return;
    Object& won = level.verdict._gameWin->GetBelow<GameWin>()->object;
    Object& skewer = Skewer(won["uiQuestWeekend"]);
    skewer.Get<UIQuestWeekend>()->bystander = won["Guest"];
    LevelNews::Won.Listen(skewer, [&skewer] { skewer.Show(Quest::IsRunning()); });
}

// The order matters: the clock is set to a Saturday before the quest is asked about, and the wins
// come last, so that neither the reset nor the check can change them.
void BeginForTrying(int wins) {
    WallClock::Set({2024, 5, 18, 12});
    Quest::onResetData();
    Quest::next.Forget();
    Quest::OnCheckAndShowQuestPopup();
    Quest::totalWinLevel = wins;
}
}  // namespace

const Registration kWeekendQuest([] {
    Template::Register({"Prefab/Map/QuestWeekend", "screens/quest", Invitation});
    MapIsBuilt.Listen(QuestOnMap);
    LevelNews::Began.Listen(QuestInLevel);
    LevelNews::Won.Listen(Quest::CountWin);

    TryOut::OverMap("popup/quest", [] { BeginForTrying(0); });
    TryOut::OverMap("popup/quest-level", [] {
        GameUtils::SetLevel(Restaurants.front().lastLevel - 2, 1);  // so far that all guests stand around the panel
        BeginForTrying(7);
        // BeginForTrying has to open the popup first, since it is looked up without a test. It is
        // closed again to leave the view free for the level screen.
        Stage::FindComponent<UIQuestWeekendHandle>()->ClosePopup();
        Stage::FindComponent<QuestButton>()->OnClickBtnQuestWeekend();
    });
    TryOut::OverKitchen("level/won-quest", [](GameManage& level) {
        BeginForTrying(3);
        LevelReader::LoadInfoGameplay(GameSetting.Num_Levels, 1);  // without a lucky box in front of the skewer
        // The quest has only just been started, so the skewer is added by hand: after
        // BeginForTrying, or QuestInLevel would find no quest, and before Win(), or its listener
        // would miss the news.
        QuestInLevel(level);
        level.verdict.Win();
    });
});
