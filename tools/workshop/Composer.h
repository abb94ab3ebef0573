// Puts screens and figures back together from what was built, as the game does: for people who want to see them, and
// for tests that compare them with their drawings.
#pragma once

#include <filesystem>
#include <map>
#include <nlohmann/json.hpp>
#include <string>

#include "Art.h"
#include "Matrix.h"
#include "Piece.h"

class Composer {
public:
    Composer(std::filesystem::path built, double sharpness);

    const ArtList& Folders() const { return folders_; }
    nlohmann::json Tree(const std::string& scene) const;  // "screens/boot"

    // Draws with one unit of `cairo` for one canvas unit, y going down. The scene's own point comes to 0 0.
    void DrawScene(cairo_t* cairo, const std::string& scene);
    void DrawPicture(cairo_t* cairo, const std::string& name, const Box& into, bool stretched);

private:
    struct Shown {
        ArtFolder::Place place;
        Surface pixels;
    };
    const Shown* Find(const std::string& name);
    void DrawObject(cairo_t* cairo, const nlohmann::json& object, double alpha);

    std::filesystem::path built_;
    Art art_;
    ArtList folders_;
    std::map<std::string, Shown> shown_;
    double alpha_ = 1;
};
