// One drawing with everything in it that it takes from other files, ready for librsvg.
#pragma once

#include <map>
#include <pugixml.hpp>
#include <set>
#include <string>

#include "Matrix.h"

class Sources;

struct Drawing {
    std::string file;
    pugi::xml_document page;
    std::set<std::string> uses;  // every file that had a part in it, itself too

    pugi::xml_node Root() const { return page.document_element(); }
    std::string Text() const;
};

// Inside an included picture, groups and ids are paint; this mark on its root says so.
inline constexpr const char* kFlat = "data-flat";
// Where an <image> points, as a name below the assets folder. It stands for `href` in drawings that are read.
inline constexpr const char* kShows = "data-shows";

// The file as it is written, without what it includes.
void OpenPage(const Sources& sources, const std::string& file, pugi::xml_document& page);

Drawing ReadDrawing(const Sources& sources, const std::string& file);

// Puts the drawings that <image>s show in their places, so that they are drawn as sharp as all around them.
void DrawInPlace(const Sources& sources, Drawing& drawing, pugi::xml_node image);
void DrawAllInPlace(const Sources& sources, Drawing& drawing, const pugi::xml_node& inside);

// "pictures/parts/coin.svg" is called "parts/coin".
std::string PictureName(const std::string& file);

// What else a drawing shows when its root wears a class: `data-variants="l2 l2+raw"` makes "parts/pan-l2" and
// "parts/pan-l2-raw" of "pictures/parts/pan.svg". Pictures by name, with the classes that the root then has.
std::map<std::string, std::string> VariantsOf(const pugi::xml_node& root, const std::string& file);

struct Size {
    double width = 0;
    double height = 0;
};
Size NaturalSize(const pugi::xml_node& root);
Box ViewBox(const pugi::xml_node& root);

// How the inside of an <svg> within a drawing lies in it.
Matrix InsideView(const pugi::xml_node& svg);
