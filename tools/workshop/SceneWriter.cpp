/*
 * Makes a Scene from a drawing: SceneReader takes it apart, Measure finds the extent of its paint,
 * and TreeWriter turns the items into JSON. The steps build on each other. Reading marks the
 * layers, so the text for librsvg is taken only afterwards, and measuring works on that text.
 * Measuring also fills in the rects and cuts paint into tiles, which the writer needs when it
 * names each stretch and lists it in scene.paint. The drawing's y axis points down and the tree's
 * points up, so y and turns change sign on the way out.
 */
#include "SceneWriter.h"

#include <fmt/format.h>

#include <algorithm>
#include <map>

#include "Complaints.h"
#include "Drawing.h"
#include "Fonts.h"
#include "Numbers.h"
#include "Scene.h"
#include "Sources.h"
#include "Tiles.h"

namespace {
using Json = nlohmann::ordered_json;
using Kind = SceneItem::Kind;

// Finds out what each stretch of paint covers, and drops those that show nothing.
void Measure(SceneItem& object, const LayerPainter& painter, double detail) {
    // Built anew, because one child can become none or several, while the order from back to front
    // has to stay.
    std::vector<SceneItem> kept;
    for (SceneItem& child : object.children) {
        if (child.kind == Kind::Paint) {
            child.paint.detail = detail;
            child.paint.area = painter.Measure(child.paint);
            if (child.paint.area.IsEmpty()) continue;
            // The tiles are worked out before the loop, since it overwrites the area they are cut
            // from. Each round changes the same child and stores a copy, so every tile keeps all
            // layers but has its own area.
            const std::vector<Tile> tiles = InTiles(child.paint.area);
            for (const Tile& tile : tiles) {
                child.rect = child.paint.area = tile.area;
                child.paint.goesOn = tile.goesOn;
                kept.push_back(child);
            }
            continue;
        }
        Measure(child, painter, detail);
        kept.push_back(std::move(child));
    }
    object.children = std::move(kept);
}

// With y pointing up, a box starts at its lower edge: y 10 and height 40 reach from 10 to 50
// downwards, so -50 is written.
Json RectOf(const Box& box) { return {Neat(box.x), Neat(-box.y - box.height), Neat(box.width), Neat(box.height)}; }

// The drawing as librsvg gets it: as part of another one, with its own units and without an edge, since what reaches
// out of a screen is seen on wider ones.
std::string DrawingForLayers(Drawing& drawing, const Box& view) {
    // Position and size repeat the viewBox, so one unit stays one unit and every point keeps its
    // coordinates. The caller has to read the view before this.
    pugi::xml_node root = drawing.Root();
    const auto set = [&root](const char* name, const std::string& value) {
        root.remove_attribute(name);
        root.append_attribute(name) = value.c_str();
    };
    set("viewBox", fmt::format("{} {} {} {}", view.x, view.y, view.width, view.height));
    set("x", fmt::format("{}", view.x));
    set("y", fmt::format("{}", view.y));
    set("width", fmt::format("{}", view.width));
    set("height", fmt::format("{}", view.height));
    set("overflow", "visible");
    return drawing.Text();
}

// Write and WriteChildren call each other down the tree. The owner handed along is the name of the
// nearest named object, after which paint is named.
class TreeWriter {
public:
    explicit TreeWriter(Scene& scene) : scene_(scene) {}

    Json WriteChildren(const SceneItem& object, std::size_t from, const std::string& owner) {
        Json children = Json::array();
        for (std::size_t i = from; i < object.children.size(); ++i)
            children.push_back(Write(object.children[i], owner));
        return children;
    }

private:
    Json Write(const SceneItem& item, const std::string& owner) {
        Json json;
        if (!item.name.empty()) json["name"] = item.name;
        WritePlace(json, item);
        for (const auto& [key, value] :
             {std::pair{"hold", &item.hold}, {"figure", &item.figure}, {"animation", &item.animation}}) {
            if (!value->empty()) json[key] = *value;
        }
        // WriteContent says this only for pictures and paint, so an object that shows a figure
        // says it here.
        if (!item.figure.empty() && item.letsThrough) json["through"] = true;
        if (item.kind != Kind::Object) {
            WriteContent(json, item, {}, owner);
            return json;
        }

        // What is drawn first is the object's own picture or text; a second one would be drawn over its children.
        const std::string& name = item.name.empty() ? owner : item.name;
        // Measure has dropped empty paint by now, so the first child really shows something,
        // unless it is an object or area, which CanBeOwn refuses.
        const bool hasOwn = !item.children.empty() && CanBeOwn(item.children.front());
        // The child gets no node of its own, so its move goes into the rect. WriteChildren then
        // starts behind it.
        if (hasOwn) WriteContent(json, item.children.front(), item.children.front().place, name);
        Json children = WriteChildren(item, hasOwn ? 1 : 0, name);
        if (!children.empty()) json["children"] = std::move(children);
        return json;
    }

    // The object's node has room for only one name, turn, scale, alpha and hiding, and those are
    // the object's. A child that needs its own must stay a child.
    static bool CanBeOwn(const SceneItem& item) {
        return item.kind != Kind::Object && item.kind != Kind::Area && item.name.empty() && item.place.OnlyMoves() &&
               item.alpha == 1 && !item.hidden;
    }

    static void WritePlace(Json& json, const SceneItem& item) {
        const auto pose = item.place.Apart();
        // The reader has checked objects and shared pictures already; a slanted text or area is
        // found only here.
        if (!pose) throw Fault(fmt::format("{} is slanted or has no size", item.name.empty() ? "a text" : item.name));
        json["x"] = Neat(pose->at.x);
        json["y"] = Neat(-pose->at.y);
        // Flipping the y axis turns the sense of rotation round, so 30 becomes -30. Values that
        // come out as the default are left out.
        if (Neat(pose->turn) != 0) json["turn"] = Neat(-pose->turn);
        if (Neat(pose->scaleX) != 1 || Neat(pose->scaleY) != 1) {
            json["scale"] = {Neat(pose->scaleX), Neat(pose->scaleY)};
        }
        if (item.alpha != 1) json["alpha"] = Neat(item.alpha);
        if (item.hidden) json["hidden"] = true;
    }

    void WriteContent(Json& json, const SceneItem& item, const Matrix& place, const std::string& owner) {
        if (item.kind == Kind::Area) json["area"] = true;
        if (item.kind == Kind::Text) json["text"] = item.text;
        if (item.kind == Kind::Picture || item.kind == Kind::Paint) {
            // A shared picture is there under its own name; paint is given one and put on the
            // list.
            json["picture"] = item.kind == Kind::Picture ? item.picture : Order(item.paint, owner);
            if (item.stretched) json["stretch"] = true;
            if (item.letsThrough) json["through"] = true;
        }
        json["rect"] = RectOf(item.rect.Moved({place.x, place.y}));
    }

    // Names the paint after its object, and puts it on the list of what has to be drawn.
    std::string Order(const Paint& paint, const std::string& owner) {
        // The count belongs to the name and not to the object, so two objects of the same name
        // still get different pictures.
        std::string name = Numbered(fmt::format("{}/{}", scene_.name, owner), ++stretches_[owner]);
        scene_.paint.push_back({name, paint});
        return name;
    }

    Scene& scene_;
    std::map<std::string, int> stretches_;  // how many pictures are already named after an object
};
}  // namespace

Scene MakeScene(const Sources& sources, const PictureList& pictures, Complaints& complaints, const std::string& file) {
    Scene scene;
    scene.name = file.substr(0, file.size() - std::string_view(".svg").size());
    // "screens/boot.svg" gives the scene name "screens/boot" and the name "boot". Without a slash,
    // find returns npos, and npos + 1 is 0, so the whole name stays.
    const std::string name = scene.name.substr(scene.name.find('/') + 1);

    Drawing drawing = ReadDrawing(sources, file);
    for (const std::string& font : MissingFonts(drawing.page)) {
        complaints.Add(file, fmt::format("the font \"{}\" is not installed", font));
    }
    const Box view = ViewBox(drawing.Root());
    const bool isFigure = file.starts_with("figures/");
    // A figure's own point is the zero of its drawing; a screen counts from its middle, so a view
    // of 800 by 600 from (0, 0) gives (400, 300).
    const Point origin = isFigure ? Point{} : Point{view.x + view.width / 2, view.y + view.height / 2};
    SceneItem root = SceneReader(sources, pictures, complaints, drawing).Read(origin);
    scene.drawing = DrawingForLayers(drawing, view);
    // Complete only now, since reading adds the shared pictures.
    scene.uses = drawing.uses;
    const double detail = drawing.Root().attribute("data-detail").as_double(1);
    Measure(root, LayerPainter(scene.drawing, (sources.Folder() / file).string()), detail);

    scene.tree["name"] = name;
    scene.tree["width"] = Neat(view.width);
    scene.tree["height"] = Neat(view.height);
    // Paint outside of any object is named after the last part of the path.
    scene.tree["objects"] = TreeWriter(scene).WriteChildren(root, 0, name.substr(name.find_last_of('/') + 1));
    return scene;
}
