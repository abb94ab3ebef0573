#include "scenes/BoosterTile.h"

std::vector<Ref<PreLevelBoost>> BoosterTiles(Object& row) {
    std::vector<Ref<PreLevelBoost>> tiles;
    int place = 0;
    for (const Booster booster : BoostersAsMet()) {
        if (About(booster).use != BoosterRow::ForEvening) continue;
        Object& drawn = row["Booster" + std::to_string(place++)];
        Drawn(drawn["Icon"])->Show(About(booster).Icon());
        auto& tile = drawn.Add<PreLevelBoost>(booster);
        PreLevelBoost::instance[booster] = tile;  // a lesson may ask for the tile before it is shown for the first time
        tiles.emplace_back(tile);
    }
    return tiles;
}
