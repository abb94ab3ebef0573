/*
 * Builds the burger kitchen with full upgrades that the player doesn't keep. Build remembers each
 * preference and sets it to 3 before the scene is built; OnCreate then puts the old values back.
 */
#include "reserve/FullKitchen.h"

#include "core/rules/KitchenItems.h"
#include "engine/stage/Scenes.h"
#include "engine/store/Preferences.h"
#include "kitchens/common/Kitchen.h"
#include "reserve/GameLostEndless.h"

void FullKitchen::Build(Object& canvas) {
    constexpr int kFull = 3;  // pans, plates, and the rank of all else
    Upgrades own;
    if (OlderRun.hasFullKitchen)
        for (const KitchenItem& item : ItemsOf::Burger) {
            if (item.key == "BaconUp") continue;
            own[item.key] = Preferences::HasKey(item.key) ? std::optional(Preferences::GetInt(item.key)) : std::nullopt;
            Preferences::SetInt(item.key, kFull);
        }
    Scenes::Find(RestaurantOf(GameSupport::BURGER).KitchenScene())->behave(canvas);
    canvas.Add<FullKitchen>(std::move(own));
}

void FullKitchen::OnCreate() {
    constexpr int kFastest = 3;  // seconds
    if (own_.empty()) return;
    for (auto& [product, seconds] : Kitchen::instance->numbers.seconds) seconds = kFastest;
    // An empty optional means that the key was missing, so it is deleted, and HasKey answers as
    // before.
    for (const auto& [key, bought] : own_) bought ? Preferences::SetInt(key, *bought) : Preferences::DeleteKey(key);
}
