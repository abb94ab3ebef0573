// Turns a screen or a figure into the tree that the game reads, and lists the paint that has to be drawn for it.
#pragma once

#include <nlohmann/json.hpp>
#include <set>
#include <string>
#include <vector>

#include "Matrix.h"
#include "Painter.h"
#include "PictureList.h"

class Complaints;
class Sources;
struct SceneItem;

struct Scene {
    std::string name;  // "screens/boot"
    nlohmann::ordered_json tree;
    std::set<std::string> uses;

    std::string drawing;  // for librsvg, with its paint marked
    struct NamedPaint {
        std::string name;  // "screens/boot/Panel"
        Paint paint;
    };
    std::vector<NamedPaint> paint;
};

// Throws a Fault when the drawing can't be read.
Scene MakeScene(const Sources& sources, const PictureList& pictures, Complaints& complaints, const std::string& file);
