// A screen or a figure, taken apart: groups with a name are objects, everything between them is paint.
#pragma once

#include <map>
#include <nlohmann/json.hpp>
#include <string>
#include <vector>

#include "Drawing.h"
#include "Matrix.h"
#include "Painter.h"
#include "PictureList.h"
#include "Styles.h"

class Complaints;
class Sources;

struct SceneItem {
    enum class Kind { Object, Paint, Picture, Text, Area };

    Kind kind = Kind::Object;
    std::string name;
    Matrix place;  // in the space of the object that it belongs to
    double alpha = 1;
    bool hidden = false;
    bool letsThrough = false;  // taps reach what lies below
    std::string hold;
    std::string figure;
    std::string animation;

    Paint paint;
    std::string picture;
    Box rect;
    bool stretched = false;
    nlohmann::ordered_json text;
    std::vector<SceneItem> children;
};

class SceneReader {
public:
    // Marks the drawing's paint with ids while it reads, so that librsvg can draw it layer by layer.
    SceneReader(const Sources& sources, const PictureList& pictures, Complaints& complaints, Drawing& drawing);

    // The drawing itself as an object whose own point is `origin`.
    SceneItem Read(Point origin);

private:
    struct Place;  // the group that is being read, as seen from its object

    void ReadGroup(const pugi::xml_node& group, SceneItem& object, const Place& place);
    void ReadElement(pugi::xml_node element, SceneItem& object, const Place& place);
    void ReadObject(pugi::xml_node group, SceneItem& object, const Place& place);
    void ReadPicture(pugi::xml_node image, SceneItem& object, const Place& place);
    void ReadText(const pugi::xml_node& text, SceneItem& object, const Place& place);
    void ReadArea(const pugi::xml_node& rect, SceneItem& object, const Place& place);
    void ReadPaint(pugi::xml_node element, SceneItem& object, const Place& place);

    SceneItem NewItem(SceneItem::Kind kind, const pugi::xml_node& element, const Place& place) const;
    bool IsTextObject(const pugi::xml_node& text, const Place& place) const;
    bool IsArea(const pugi::xml_node& element) const;
    bool IsSharedPicture(const pugi::xml_node& image, const Place& place) const;
    bool HoldsMoreThanPaint(const pugi::xml_node& group, const Place& place) const;
    bool HasEffects(const pugi::xml_node& element) const;
    bool LetsThrough(const pugi::xml_node& element, const Place& place) const;
    Matrix TransformOf(const pugi::xml_node& element) const;
    double OpacityOf(const pugi::xml_node& element) const;
    std::string LayerName(pugi::xml_node element);

    const Sources& sources_;
    const PictureList& pictures_;
    Complaints& complaints_;
    Drawing& drawing_;
    Styles styles_;
    std::map<std::string, pugi::xml_node> firstWithId_;
    int layers_ = 0;
};
