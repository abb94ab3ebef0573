#include "level/PauseGameControll.h"

#include <algorithm>

#include "ads/AdsController.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/BackgroudMusic.h"
#include "core/sound/Loudness.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/state/Pause.h"
#include "core/state/SettingsList.h"
#include "core/wallet/TimerHeart.h"
#include "engine/stage/Scenes.h"
#include "engine/time/Time.h"
#include "engine/time/Tween.h"
#include "level/LevelNews.h"
#include "level/Tonight.h"
#include "numbers/LevelReader.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/Notice.h"
#include "ui/popups/PopupMotion.h"

PauseGameControll::PauseGameControll() {
    guests = {object["Cook"]};
    late = {object["Side"]};
    Tie(object["panelObject/ButtonSound/btnMusic"], [this] { SwitchMusic(); });
    Tie(object["panelObject/ButtonSound/btnSound"], [this] { SwitchSound(); });
    Tie(object["panelObject/btnResume"], [this] { ContinusGame(); });
    Tie(object["Side/btnReset"], [this] {
        if (calm_.TakesTap()) AskAnew();
    });
    Tie(object["Side/btnToMap"], [this] {
        if (calm_.TakesTap()) ClickBackMap();
    });
}

void PauseGameControll::OnCreate() {
    LevelPopup::OnCreate();
    object.Add<Pause>(Pause::Time);
}

std::string PauseGameControll::AskToLeave(const std::string& question) {
    const std::string words = LocalizationText::GetText(question);
    return GameSetting.IsPassLevel() ? LocalizationText::GetText("star-at-closing") + "\n" + words : words;
}

// A player who pauses is in a hurry: the panel is there at once, without its opening movement.
void PauseGameControll::OnEnable() {
    LevelPopup::OnEnable();
    panelObject->scale = {0.86f, 0.86f};
    Tween::Scale(*panelObject, 1, 0.2f).As(Ease::OutBack).Real();
    if (BackgroudMusic::Intance) BackgroudMusic::Intance->PauseMusic();
    ShowSwitches();
    object["Side/btnToMap/Heart"].Show(GameSetting.costsHeart && !TimerHeart::CanInfiniteHeart());
    calm_.Await(Calm::kWindow, PopupMotion::timeStart);
    AdsController::ShowAdIntertitial();
}

// A player who comes back may not have noticed that the game has paused itself, and tap on at the stove. So the buttons
// that cost the evening come a moment later.
void PauseGameControll::OnAway(bool away) {
    LevelPopup::OnAway(away);
    if (away || IsClosing()) return;
    BringLate(Calm::kEvening.atLeast);
    calm_.Await(Calm::kMoney, Calm::kEvening.atLeast);
}

void PauseGameControll::ContinusGame() {
    if (BackgroudMusic::Intance) BackgroudMusic::Intance->PlayMusic();
    Close();
}

void PauseGameControll::AskAnew() {
    const bool usesUp = std::ranges::any_of(Boosters, [](const BoosterRow& row) { return GameSetting.atWork[row.id]; });
    AskToGiveUp(AskToLeave(usesUp ? "begin-anew-boosted" : "begin-anew"), "again", ResetGame);
}

// Begins the level anew, without a heart lost. Boosters that were at work are used up.
void PauseGameControll::ResetGame() {
    KeepBoosters();
    SoundManager::SoundButtonClick();
    LevelReader::LoadAnew();
    Scenes::Enter(GameSetting.ChosenRestaurant().KitchenScene());
}

// Boosters that were switched on in the pause work only for a player who goes on from there. All others keep them.
void PauseGameControll::KeepBoosters() {
    for (const BoosterRow& row : Boosters) Tonight::Switch(row.id, false);
}

void PauseGameControll::ClickBackMap() {
    KeepBoosters();
    object.Hide();
    SoundManager::SoundButtonClick();
    ShowAds();
    if (!GameSetting.costsHeart) return LevelNews::RunIsLeft();
    SceneHandle::Open("Prefab/gamePlay/LostHeart");
}

void PauseGameControll::ShowAds() {
    if (SettingsList::Text("AdsOnPause") == "ON") AdsController::ShowInterTransferScene();
}

void PauseGameControll::SwitchMusic() {
    SoundManager::SoundButtonClick();
    if (BackgroudMusic::Intance) BackgroudMusic::Intance->ClickSound();
    ShowSwitches();
}

void PauseGameControll::SwitchSound() {
    Loudness::SwitchSounds();
    SoundManager::SoundButtonClick();
    ShowSwitches();
}

void PauseGameControll::ShowSwitches() {
    music->Show(BackgroudMusic::isEnableSound() ? "interface/signs/music" : "interface/signs/music-off");
    sound->Show(Loudness::volumSound > 0 ? "interface/signs/sound" : "interface/signs/sound-off");
}
