// All shared pictures by name: one for each drawing in assets/pictures, and one for each of its variants.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "Tiles.h"

class Complaints;
class Sources;

struct SharedPicture {
    std::string file;
    std::string classes;  // what the drawing's root is to wear for this variant
    double width = 0;     // of the whole drawing
    double height = 0;
    Tile tile;                    // what this picture shows of it: all, unless it is too large for a sheet
    std::vector<double> stretch;  // x from, x to, y from, y to; or nothing
    bool isRim = false;           // only the white rim around what is drawn
};

using PictureList = std::map<std::string, SharedPicture>;

PictureList ListPictures(const Sources& sources, Complaints& complaints);

// Drawings that are too large for a sheet lie side by side in several pictures: "map/ground", "map/ground~2" and so on.
// Objects with more than one stretch of paint count them in the same way.
std::string Numbered(const std::string& name, int number);
