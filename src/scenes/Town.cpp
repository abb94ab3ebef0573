/*
 * Shows the town in place of a kitchen and moves in on the house of the current restaurant. The
 * scene number picks the restaurant, which gives the title, the music and the house. Buttons lead
 * to the settings and back to the map.
 */
#include "scenes/Town.h"

#include "core/screen/GameSupportUI.h"
#include "core/sound/BackgroudMusic.h"
#include "core/sound/SoundManager.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Template.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "numbers/DataManager.h"
#include "scenes/Press.h"
#include "settings/SettingControler.h"
#include "ui/localisation/TranslatedText.h"
#include "ui/popups/UISceneHandle.h"

namespace {
class TownHandle final : public UISceneHandle {
public:
    void OnStart() override { DataManager::OnUnlockBackKey(); }
};

void OpenSettings(Object& canvas) {
    // Settings that already exist are shown again; a copy is made just when there are none.
    if (SettingControler::intance) SettingControler::intance->object.Show();
    else if (const Template* settings = Template::Find("Prefab/Settings")) settings->Copy(canvas);
}

void GoTo(int scene) {
    PlaySoundOf(&SoundManager::SoundButtonClick);
    GameSupportUI::OnLoadNextScene(scene);
}

// Restaurant ids start at 1, the houses in the drawing at 0.
Object& HouseOf(Object& canvas, const Restaurant& restaurant) {
    return canvas["Town/Ground/House" + std::to_string(restaurant.id - 1)];
}

}  // namespace

void TownInsteadOfKitchen(Object& canvas) {
    // Each restaurant takes up two scene numbers, starting at 3: scenes 3 and 4 give index 0,
    // scene 5 gives 1. A number past the last restaurant makes at() throw.
    const Restaurant& restaurant = Restaurants.at(static_cast<std::size_t>((Scenes::Current() - 3) / 2));
    canvas.Add<TownHandle>();
    Translate::SetTextItem(canvas["Title/txtTitle"].Get<Text>(), restaurant.name);
    Press(canvas["btnSettings"], [&canvas] { OpenSettings(canvas); });
    Press(canvas["btnMap"], [] { GoTo(GameSupportUI::kMapScene); });
    canvas["btnMap"].Show();
    canvas.AddChild("Music").Add<BackgroudMusic>(restaurant.music);

    // The town comes nearer, until the player stands before the door.
    Object& town = canvas["Town"];
    constexpr float kNear = 1.9f;
    const Vec2 door = canvas["Town/Ground"].position + HouseOf(canvas, restaurant).position;
    Tween::Scale(town, kNear, 1.2f).As(Ease::OutCubic);
    // Scaling moves the door to door * kNear, so that is subtracted to bring it to (0, -190). A
    // door at (100, 50) sends the town to (-190, -285). Both tweens share time and easing, which
    // keeps the approach smooth.
    Tween::Move(town, Vec2{0, -190} - door * kNear, 1.2f).As(Ease::OutCubic);
}
