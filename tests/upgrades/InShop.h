// The ground for tests of the shops of upgrades, by real taps.
#pragma once

#include "core/state/UpgradeLesson.h"
#include "core/storage/KeyUpgrade.h"
#include "core/wallet/Purse.h"
#include "tests/map/World.h"
#include "tools/player/Finger.h"
#include "upgrades/UpgradeManage.h"

inline constexpr int kRich = 1000000;
inline constexpr const Restaurant& kBurger = Restaurants.front();

class Upgrades : public World {
protected:
    // The flag is static, so a loss from an earlier test would otherwise start the lesson in this
    // shop.
    Upgrades() { UpgradeLesson::hasTutorialLost = false; }

    // Progress and purse are set before the scene is entered, so the shop opens with them. A
    // failed ASSERT leaves just this function, not the test that called it.
    static void Enter(const Restaurant& restaurant, int levelOpen, int coins, int gems = 0) {
        GameConstan::SetLevelOpen(levelOpen);
        Purse::Set(&ModelReward::coin, coins);
        Purse::Set(&ModelReward::whisk, gems);
        // Open levels may lie beyond this restaurant, so the chosen level stops at its last one.
        Pen<LevelSetup>.Num_Levels = std::min(levelOpen, restaurant.lastLevel);
        ASSERT_TRUE(Scenes::Enter(restaurant.UpgradeScene()));
        Run(1);
    }

    static void Press(const Object& thing, float wait = 0.8f) {
        // The tap goes to the part that takes touches, which need not be the object that was
        // passed.
        const Vec2 at = MiddleOf(*TouchablePartOf(thing));
        Tap(at);
        Run(wait, 0.1f);
    }
    static UpgradeManage& Shop() { return *UpgradeManage::intance; }
    static DragProductUpgrade& Tile(std::string_view key) { return *Shop().TileOf(key); }
    static void Buy(const DragProductUpgrade& tile) {
        Press(*tile.objPrice);
        // The longer wait lets the effect of a purchase pass, during which tiles don't respond.
        Press(*Shop().infoProduct->btnUprgade, 2.2f);
    }

    static std::map<std::string, int> Levels() {
        std::map<std::string, int> all;
        for (const std::string& key : KeyUpgrade::ListAllKeyUprade()) all[key] = Preferences::GetInt(key);
        return all;
    }
    // The names of the pictures in sight, strung together, serve as a fingerprint: a changed look
    // gives another string. A hidden object adds nothing, whatever its parts show.
    static std::string Seen(const Object& thing) {
        if (!thing.IsShown()) return {};
        const auto* image = thing.Get<Image>();
        std::string pictures = image && image->Shown() ? image->Shown()->name : "";
        for (const auto& part : thing.Everything()) pictures += Seen(*part);
        return pictures;
    }
    static std::string Seen(const DragProductUpgrade& tile) {
        std::string pictures;
        for (const Ref<Object>& station : tile.stations) pictures += Seen(*station);
        return pictures;
    }
    static std::vector<std::string_view> Recommended() {
        std::vector<std::string_view> keys;
        for (const auto& tile : Shop().productUpgrade)
            if (tile->recoment->IsShown()) keys.push_back(tile->ware.item.key);
        return keys;
    }
    static bool ComesTo(int scene) {
        const bool came = RunUntil([scene] { return Scenes::Current() == scene; }, 15);
        // The scene is current before it has settled, hence three more seconds.
        Run(3);
        return came;
    }
};
