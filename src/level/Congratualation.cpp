/*
 * Decides after a level whether its restaurant has earned a feast, and stages it. Open checks that
 * the level is the restaurant's last and that the feast wasn't shown; OnEnable then marks it as
 * shown and chooses between one house and the whole town. The tweens and the tune run on the real
 * clock, not on the game's. Closing leads on to the win screen or the map before the feast is
 * destroyed.
 */
#include "level/Congratualation.h"

#include <fmt/format.h>

#include "core/screen/SceneHandle.h"
#include "core/sound/BackgroudMusic.h"
#include "core/state/GameSetting.h"
#include "core/storage/Stored.h"
#include "core/streets/Streets.h"
#include "core/wallet/LevelStars.h"
#include "engine/picture/Particles.h"
#include "engine/time/Tween.h"
#include "level/GameManage.h"
#include "level/GameWin.h"
#include "ui/effects/Bursts.h"
#include "ui/effects/Fireworks.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/StarsToGo.h"

namespace {
constexpr float kTuneBegins = 0.1f;  // seconds; the feast's first frame is busy enough without reading the tune
constexpr float kHouseComes = 0.2f;
constexpr float kNextHouse = 0.16f;
constexpr Vec2 kField{520, 130};  // the part of the sky with the fireworks

// One stored value for each restaurant id; anything but 0 means that its feast was shown.
StoredFamily wasShown{"is_show_congrastRes{Id}", PreferenceKey::Travels};
}  // namespace

Congratualation::Congratualation() {
    for (const auto& [i, guest] : object.Numbered("Guest")) guests.emplace_back(guest.get());
    // The cook has no number, so the loop above doesn't find him.
    guests.emplace_back(object["Cook"]);
    praise->icon = object["panelObject/Stars"];
    praise->btnOK = object["panelObject/btn_great"];
    Tie(object["panelObject/btn_great"], [this] { btn_great(); });
}

// False leaves the caller's screen as it is. Nothing is marked here, so a feast that fails to open
// is still due the next time.
bool Congratualation::Open(Object& screen) {
    const int level = GameSetting.Num_Levels;
    const Restaurant& restaurant = RestaurantOfLevel(level);
    if (level != restaurant.lastLevel || wasShown.Of(restaurant.id) != 0) return false;
    if (!SceneHandle::Open("Prefab/Congratualation")) return false;
    Tween::FadeAll(screen, 0, 0.2f).Real();
    return true;
}

void Congratualation::OnEnable() {
    LevelPopup::OnEnable();
    const Restaurant& restaurant = GameSetting.ChosenRestaurant();
    // Open asks by level number and this marks the chosen restaurant: both have to be the same
    // one, or the feast would come again.
    wasShown.Of(restaurant.id) = 1;
    // Compared by address, so ChosenRestaurant has to return an element of Restaurants itself.
    if (&restaurant == &Restaurants.back()) CheerForTown();
    else CheerFor(restaurant);
    After(
        kTuneBegins,
        [] {
            // Looked up when the wait is over, as the player of the music may be missing by then.
            if (BackgroudMusic::Intance) BackgroudMusic::Intance->Feast();
        },
        Clock::Real);
    Sky->Add<Fireworks>(kField);
    for (const Effect& effect : {Bursts::kConfetti, Bursts::kStars}) Scatter(*Confetti, effect);
}

void Congratualation::CheerFor(const Restaurant& restaurant) {
    House->ShowNative(Street::Of(restaurant).House());
    Raise(House->object, kHouseComes);
    txtRestaurant->Show(LocalizationText::GetText(restaurant.name));
    ShowStars(LevelStars::Of(restaurant), restaurant.CountLevels());
    const std::string way = StarsToGo("restaurant-next");
    // With no text about the way to the next restaurant, a general praise takes its place.
    praise->PlayText(way.empty() ? LocalizationText::GetText("restaurant-praise") : way);
}

void Congratualation::CheerForTown() {
    House->object.Hide();
    Town->Show();
    for (const auto& [i, house] : Town->Numbered("House"))
        Raise(house, kHouseComes + kNextHouse * static_cast<float>(i));
    txtRestaurant->Show(LocalizationText::GetText("all-restaurants"));
    // The number of the last level serves as the count of all levels, which holds as long as
    // levels are numbered from 1 through the whole town.
    ShowStars(LevelStars::All(), Restaurants.back().lastLevel);
    praise->PlayText(LocalizationText::GetText("town-praise"));
}

void Congratualation::ShowStars(int collected, int levels) {
    txtStars->Show(fmt::format("{}/{}", collected, LevelStars::kMost * levels));
}

// The house shoots up from the ground, and light flies off it.
void Congratualation::Raise(Object& house, float wait) {
    // Read before the house is shrunk to nothing, and captured by value: when the tween starts,
    // house.scale is zero and would give no size to grow to.
    const Vec2 usual = house.scale;
    house.scale = {};
    Tween::Wait(house, wait).Real().Then([&house, usual] {
        Tween::Scales(
            house,
            {{usual * Vec2{0.8f, 1.25f}, 0.14f}, {usual * Vec2{1.1f, 0.9f}, 0.1f}, {usual, 0.25f, Ease::OutBack}},
            Clock::Real);
        Scatter(house, Bursts::kStars);
    });
}

void Congratualation::WhenClosed() {
    auto* const level = object.GetAbove<GameManage>();
    // The win screen goes first if there is one. Without it, only a decided level returns to the
    // map; otherwise closing just removes the feast.
    if (GameWin::intance) GameWin::intance->GoOn();
    else if (level && GameSetting.IsDecided()) level->backToMap();
    object.Destroy();
}
