#include "level/Congratualation.h"

#include <fmt/format.h>

#include "core/screen/SceneHandle.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/state/Streets.h"
#include "core/wallet/LevelStars.h"
#include "engine/picture/Particles.h"
#include "engine/store/Preferences.h"
#include "engine/time/Tween.h"
#include "level/GameManage.h"
#include "ui/effects/Bursts.h"
#include "ui/effects/Motions.h"
#include "ui/localisation/LocalizationText.h"

namespace {
std::string KeyOf(const Restaurant& restaurant) { return "is_show_congrastRes" + std::to_string(restaurant.id); }
}  // namespace

bool Congratualation::Open(Object& screen) {
    const int level = GameSetting.Num_Levels;
    const Restaurant& restaurant = RestaurantOfLevel(level);
    if (level != restaurant.lastLevel || Preferences::GetInt(KeyOf(restaurant)) != 0) return false;
    if (!SceneHandle::Open("Prefab/Congratualation")) return false;
    Tween::FadeAll(screen, 0, 0.2f).Real();
    return true;
}

void Congratualation::OnEnable() {
    LevelPopup::OnEnable();
    const Restaurant& restaurant = RestaurantOfLevel(GameSetting.Num_Levels);
    Preferences::SetInt(KeyOf(restaurant), 1);
    House->ShowNative(Street::Of(restaurant).House());
    txtRestaurant->Show(LocalizationText::GetText(restaurant.name));
    const int levels = restaurant.lastLevel - restaurant.firstLevel + 1;
    txtStars->Show(fmt::format("{}/{}", LevelStars::Of(restaurant), LevelStars::kMost * levels));
    praise->PlayText(LocalizationText::GetText("restaurant-praise"));
    SoundManager::PlaySound(object, "congrats");
    KeepTurning(*Rays);
    for (const Effect& effect : {Bursts::kConfetti, Bursts::kStars}) {
        auto& paper = Confetti->AddChild().Add<Particles>(effect);
        paper.clock = Clock::Real;
        paper.catchesTouch = false;
    }
}

void Congratualation::WhenClosed() {
    const Ref<GameManage>& level = GameManage::instance;
    if (level && (level->_gameWin->IsShown() || level->_gameLose->IsShown())) level->backToMap();
    object.Destroy();
}
