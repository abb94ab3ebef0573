#include "map/DragSelectLevel.h"

#include <algorithm>
#include <array>

#include "core/rules/Restaurants.h"
#include "core/screen/CoversScene.h"
#include "core/screen/Lacks.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/streets/Streets.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/TimerHeart.h"
#include "engine/stage/Drawing.h"
#include "engine/store/Preferences.h"
#include "engine/time/Tween.h"
#include "engine/touch/AskedFor.h"
#include "engine/touch/Touch.h"
#include "map/GridMapControl.h"
#include "map/LoadData.h"
#include "map/MapController.h"
#include "map/MapWindow.h"
#include "map/PopupNotJob.h"
#include "map/UnlockRestaurant.h"
#include "numbers/LevelReader.h"
#include "online/DownloadAsset.h"
#include "ui/effects/Bursts.h"
#include "ui/effects/Motions.h"

namespace {
bool IsWithin(const Object& room, Vec2 point) { return room.rect.Holds(room.PlaceOnCanvas().Inverse(point)); }

constexpr std::array kFaces{"map/parts/level-new", "map/parts/level-one", "map/parts/level-two",
                            "map/parts/level-three"};
constexpr std::array kFacesHere{"map/parts/level-open", "map/parts/level-one-here", "map/parts/level-two-here",
                                "map/parts/level-three"};

bool IsTrainee(int level) { return LevelStars::OnlyFirst(level) && !GameSetting.unlock_aLl_level; }

// The ring around the level where the cook stands grows and shrinks, so that the player finds it.
void Breathe(Object& ring, bool on) {
    ring.Show(on);
    if (on && !Tween::IsRunning(ring))
        Tween::ScalesForever(ring, {{{1.12f, 1.12f}, 0.7f, Ease::InOutSine}, {{1, 1}, 0.7f, Ease::InOutSine}},
                             Clock::Real);
}

}  // namespace

DragSelectLevel& DragSelectLevel::DrawOn(Object& place, int level) {
    Drawing::Build("screens/map-level-button", place);
    place["Wreath"].Show(level == Restaurants.back().lastLevel);
    auto& button = place.Add<DragSelectLevel>(level);
    button.imageButton = place["Face"].Get<Image>();
    button.txtLevel = place["txtLevel"].Get<Text>();
    button.txtLevelOpen = place["txtLevelOpen"].Get<Text>();
    return button;
}

void DragSelectLevel::SetState(bool isOpen, int here) {
    const int stars = isOpen ? LevelStars::Of(idLevel) : 0;
    const bool isHere = isOpen && idLevel == here, isNewest = stars == 0 && idLevel == PlayersWay::Newest();
    calls = isHere || isNewest;
    unlock = isOpen;
    idClass = stars + 1;
    imageButton->Show(!isOpen                            ? "map/parts/level-locked"
                      : stars == 1 && IsTrainee(idLevel) ? "map/parts/level-only"
                      : isNewest && !isHere              ? "map/parts/level-next"
                                            : (isHere ? kFacesHere : kFaces).at(static_cast<std::size_t>(stars)));
    txtLevel->Show(idLevel);
    txtLevelOpen->Show(idLevel);
    txtLevel->object.Show(isOpen && !isNewest);
    txtLevelOpen->object.Show(isNewest);
    Breathe(object["Breath"], isHere);
}

// The button hops under a tap. If the cook stands on it, he keeps his size.
void DragSelectLevel::AnimationClick() {
    for (Object* part : {&imageButton->object, &txtLevel->object, &txtLevelOpen->object, &object["Wreath"]})
        Tween::Scales(*part,
                      {{{0.75f, 0.75f}, 0.1f},
                       {{1.1f, 1.1f}, 0.1f},
                       {{0.95f, 0.95f}, 0.1f},
                       {{1.05f, 1.05f}, 0.09f},
                       {{0.97f, 0.97f}, 0.08f},
                       {{1.03f, 1.03f}, 0.08f},
                       {{0.98f, 0.98f}, 0.06f},
                       {{1, 1}, 0.05f}},
                      Clock::Real);
}

void DragSelectLevel::Celebrate(std::string_view sound) {
    AnimationClick();
    Scatter(object, Bursts::kStars);  // also while the map is still coming nearer, in a pause
    SoundManager::Play(sound);
}

bool DragSelectLevel::MayTap() const { return unlock || GameSetting.unlock_aLl_level; }

// Whether this star is offered: the second and the third one wait until the first restaurant is done.
bool DragSelectLevel::IsOffered() const { return idClass == 1 || !IsTrainee(idLevel); }

// Whether a tap may play for the level's next star. Further stars wait until the map has told of them.
bool DragSelectLevel::MayReplay() const {
    if (idClass == 1) return true;
    if (!IsOffered() || !GameConstan::Knows(Feature::MoreStars)) return false;
    return idClass != LevelStars::kMost || GameConstan::Knows(Feature::MissingStar);
}

bool DragSelectLevel::AskForHeart() const {
    if (TimerHeart::HasHeart()) return true;
    GameConstan::LevelUnlockWhenNoHeart = idLevel;
    PlayerLacks(Lacks::Hearts);
    return false;
}

bool DragSelectLevel::AskToEnter() {
    if (idClass <= LevelStars::kMost && !AskForHeart()) return false;
    return DownloadAsset::AskToEnter(RestaurantOfLevel(idLevel), [button = Ref<DragSelectLevel>(*this)] {
        if (button) button->ClickButton();
    });
}

bool DragSelectLevel::LiesAt(Vec2 point) const { return IsWithin(object["Tap"], point); }

// The player's figure stands before other levels, and spreads its arms and words over them. A tap on one of those is
// meant for that level, unless it hits the figure itself.
void DragSelectLevel::OnClick(const Touch& touch) {
    Object* figure = object.Child("avatar");
    const auto& levels = object.GetAbove<GridMapControl>()->dragLevel;
    const auto behind = std::ranges::find_if(levels, [&](const auto& level) { return level->LiesAt(touch.at); });
    const bool isMine = LiesAt(touch.at) || behind == levels.end() || (figure && IsWithin((*figure)["Body"], touch.at));
    (isMine ? *this : **behind).ClickButton();
}

// A tap that is refused changes nothing, and once a level is chosen no other is heard until its screen has closed.
void DragSelectLevel::ClickButton() {
    if (IsOneChosen()) return;
    if (!MayTap()) {
        Refuse(object);
        // In a street that isn't open, every lock tells what opens it.
        if (const Restaurant& its = RestaurantOfLevel(idLevel); !Street::IsOpen(its))
            UnlockRestaurant::ShowUnlockRes(its.id);
        return;
    }
    AnimationClick();
    SoundManager::SoundButtonClick();
    if (!AskToEnter()) return;
    if (!MayReplay()) {
        if (!IsOffered()) SceneHandle::Open("Prefab/Map/AllLevels");
        else object.GetAbove<LoadData>()->CheckTutorial();  // the cook tells of more stars, unless he has done so
        return;
    }
    if (idClass > LevelStars::kMost) {
        Object& done = *object.GetAbove<MapController>()->popupNotJob;
        if (auto* popup = done.Get<PopupNotJob>()) {
            popup->level = idLevel;
            popup->playForFun = [button = Ref<DragSelectLevel>(*this)] {
                if (button && button->AskForHeart()) button->Enter();
            };
        }
        return done.Show();
    }
    Enter();
}

void DragSelectLevel::Enter() {
    if (!Choose()) return;
    chosen_ = *this;
    object.GetAbove<MapWindow>()->Cover(true);  // a finger that is too quick opens nothing else
    After(0.3f, &DragSelectLevel::ShowLevelScreen, Clock::Real);
}

bool DragSelectLevel::IsOneChosen() {
    const Ref<MapController>& map = MapController::instance;
    return (chosen_ && chosen_->IsWaiting(&DragSelectLevel::ShowLevelScreen)) ||
           (map && map->levelScreen && map->levelScreen->IsShown());
}

void DragSelectLevel::AutoClickLevel() {
    if (!MayTap() || IsOneChosen()) return;
    // A heart is about to fly away for the first time; the lesson about it leads back here.
    if (TimerHeart::LosesFirst()) return;
    SoundManager::SoundButtonClick();
    if (AskToEnter() && IsOffered() && HasEvening() && Choose()) object.GetAbove<MapController>()->levelScreen->Show();
}

bool DragSelectLevel::Choose() {
    RunningGame::LookAt(RestaurantOfLevel(idLevel));
    for (const BoosterRow& booster : Boosters)
        if (booster.level == idLevel && !booster.tried.empty()) Preferences::SetInt(booster.tried, 1);
    return LevelReader::LoadInfoGameplay(idLevel, std::min(idClass, LevelStars::kMost));
}

void DragSelectLevel::ShowLevelScreen() {
    const AskedFor byTapOnLevel;
    object.GetAbove<MapWindow>()->Cover(false);
    // A tap on the purse, above the cover, may have opened the store.
    if (!CoversScene::IsAny()) object.GetAbove<MapController>()->levelScreen->Show();
}
