// Draws the pictures that are new, and packs them with those that are not.
#pragma once

#include <functional>
#include <map>
#include <string>
#include <vector>

#include "Art.h"

class Complaints;

// One picture of a sheet: what it is called and how to draw it.
struct Wanted {
    std::string name;
    std::string file;
    bool isNew = true;  // new, or changed since the last run
    std::function<Piece(double sharpness)> draw;
};
using WantedByFolder = std::map<std::string, std::vector<Wanted>>;

// For each art: what lies in its sheets afterwards, given what lay there before.
std::vector<ArtList> MakeSheets(const std::vector<Art>& arts, const std::vector<ArtList>& before,
                                const WantedByFolder& wanted, Complaints& complaints);
