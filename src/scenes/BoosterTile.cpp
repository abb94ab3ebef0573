/*
 * Fills a drawn row with tiles, numbering only the boosters it keeps, so that the places have no
 * gaps.
 */
#include "scenes/BoosterTile.h"

std::vector<Ref<PreLevelBoost>> BoosterTiles(Object& row) {
    std::vector<Ref<PreLevelBoost>> tiles;
    int place = 0;
    for (const Booster booster : BoostersAsMet()) {
        if (About(booster).use != BoosterRow::ForEvening) continue;
        // The row must have a place drawn for each kept booster.
        Object& drawn = row["Booster" + std::to_string(place++)];
        Drawn(drawn["Icon"])->Show(About(booster).Icon());
        tiles.emplace_back(drawn.Add<PreLevelBoost>(booster));
    }
    return tiles;
}
