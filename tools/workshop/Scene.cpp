/*
 * Walks a drawing's elements and sorts them into a tree of SceneItems: objects, texts, areas,
 * shared pictures and the stretches of paint between them. ReadElement picks the reader for each
 * element, while a Place carries down what the groups in between add. The drawing changes on the
 * way: paint gets ids, and objects and opened groups give up the opacity and hiding that their
 * items now carry. The layer names in the items therefore only fit the drawing as it is after
 * reading.
 */
#include "Scene.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cstdlib>

#include "Complaints.h"
#include "Elements.h"
#include "Sources.h"
#include "Text.h"

using pugi::xml_node;

// ReadObject starts a fresh one for each object, so alpha, hiding and position count from the
// nearest object and not from the root. Groups between an object and its parts pass on a changed
// copy.
struct SceneReader::Place {
    Point origin;  // where the object's own point lies in the drawing
    Matrix inner;  // where the group lies in the object's space
    // The product of the opacities of the opened groups since the object: 0.5 inside 0.5 gives
    // 0.25.
    double alpha = 1;
    bool hidden = false;
    bool letsThrough = false;
    bool hasEffects = false;  // filters and clips reach everything inside, so nothing inside can be shared
    // The object's only text counts as a text item even without a name.
    bool hasOneText = false;
};

SceneReader::SceneReader(const Sources& sources, const PictureList& pictures, Complaints& complaints, Drawing& drawing)
    : sources_(sources), pictures_(pictures), complaints_(complaints), drawing_(drawing), styles_(drawing.page) {
    // emplace keeps the entry that is there, so a repeated id does not replace the one noted
    // before. The list is made before any picture is included, which LayerName relies on.
    for (const pugi::xpath_node& found : drawing.page.select_nodes("//*[@id]")) {
        firstWithId_.emplace(found.node().attribute("id").value(), found.node());
    }
}

SceneItem SceneReader::Read(Point origin) {
    SceneItem drawing;
    Place place;
    place.origin = origin;
    // Positions are to count from the origin: with origin (400, 300), an object moved to (450,
    // 300) gets the place (50, 0).
    place.inner = Matrix::Moved({-origin.x, -origin.y});
    place.hasEffects = HasEffects(drawing_.Root());
    ReadGroup(drawing_.Root(), drawing, place);
    return drawing;
}

// Items are added in document order, which is the order of painting, so they run from back to
// front.
void SceneReader::ReadGroup(const xml_node& group, SceneItem& object, const Place& place) {
    for (xml_node child = group.first_child(); child; child = child.next_sibling()) {
        if (!IsSilent(child)) ReadElement(child, object, place);
    }
}

// What every kind of object has: its place, and whether and how strongly it shows.
SceneItem SceneReader::NewItem(SceneItem::Kind kind, const xml_node& element, const Place& place) const {
    SceneItem item;
    item.kind = kind;
    item.place = place.inner * TransformOf(element);
    item.alpha = place.alpha * OpacityOf(element);
    item.hidden = place.hidden || styles_.Own(element, "display") == "none";
    item.letsThrough = LetsThrough(element, place);
    return item;
}

// The order of the tests matters. Objects, texts and areas come before the test for hiding,
// because they keep an item that is marked hidden, while paint that is hidden itself gets none.
void SceneReader::ReadElement(xml_node element, SceneItem& object, const Place& place) {
    const std::string_view kind = element.name();
    if (IsObject(element)) return ReadObject(element, object, place);
    if (kind == "text" && IsTextObject(element, place)) return ReadText(element, object, place);
    if (IsArea(element)) return ReadArea(element, object, place);

    const bool isHidden = styles_.Own(element, "display") == "none";
    // A group of nothing but paint is not opened: it becomes one layer, and its transform, opacity
    // and effects stay in the drawing.
    if (IsGroup(element) && HoldsMoreThanPaint(element, place)) {
        Place inside = place;
        inside.inner = place.inner * TransformOf(element);
        inside.alpha *= OpacityOf(element);
        inside.hidden = place.hidden || isHidden;
        inside.letsThrough = LetsThrough(element, place);
        inside.hasEffects = place.hasEffects || HasEffects(element);
        ReadGroup(element, object, inside);
        // The items carry the group's opacity and hiding now. Left in the drawing as well, an
        // opacity of 0.5 could count twice and end as 0.25. This has to follow the lines above,
        // which still read the old values.
        Restyle(element, "display:inline;opacity:1");
        return;
    }
    if (isHidden) return;
    if (kind == "image") return ReadPicture(element, object, place);
    ReadPaint(element, object, place);
}

void SceneReader::ReadObject(xml_node group, SceneItem& object, const Place& place) {
    SceneItem item = NewItem(SceneItem::Kind::Object, group, place);
    item.name = NameOf(group);
    item.hold = group.attribute("data-hold").value();
    item.figure = group.attribute("data-figure").value();
    item.animation = group.attribute("data-animation").value();
    if (!item.place.Apart()) throw Fault(fmt::format("the object {} is slanted or has no size", item.name));
    // A missing figure is only a complaint, and reading goes on; a place that can't be taken apart
    // ends it with a Fault.
    if (!item.figure.empty() && !sources_.Has(fmt::format("figures/{}.svg", item.figure))) {
        complaints_.Add(drawing_.file, fmt::format("{} shows the figure {}, which is missing", item.name, item.figure));
    }

    // The item itself carries place, opacity and hiding, so inside they start afresh. Effects are
    // passed on, since those of an outer group still reach everything in here.
    Place inside;
    // Adding is enough, even if an outer object is turned or scaled, because each object is put
    // upright in the drawing below. An origin of (400, 300) and a place of (50, 0) give (450,
    // 300).
    inside.origin = {place.origin.x + item.place.x, place.origin.y + item.place.y};
    inside.hasEffects = place.hasEffects || HasEffects(group);
    inside.letsThrough = item.letsThrough;
    inside.hasOneText = CountTexts(group) == 1;
    ReadGroup(group, item, inside);

    // The game itself hides, fades, turns and scales the object, so its paint is drawn without all that.
    Restyle(group, "display:inline;opacity:1");
    if (!item.place.OnlyMoves()) {
        // Solved for the group's new transform: place.inner times it must be a mere move to the
        // object's point. An object turned at (50, 0) is thus drawn unturned at (50, 0), whatever
        // the groups around it do.
        const Matrix upright = place.inner.Inverse() * Matrix::Moved({item.place.x, item.place.y});
        group.remove_attribute("transform");
        // The attribute is enough even if the old transform stood in the style, since the
        // attribute wins in librsvg.
        group.append_attribute("transform") = upright.Text().c_str();
    }
    object.children.push_back(std::move(item));
}

void SceneReader::ReadPicture(xml_node image, SceneItem& object, const Place& place) {
    if (!object.figure.empty()) return;  // a sample, so that the drawing shows who will stand here
    if (!image.attribute(kShows)) return ReadPaint(image, object, place);

    const std::string file = image.attribute(kShows).value();
    const std::string variant = image.attribute("data-picture").value();
    // A variant goes before the file that the drawing shows; a file outside of "pictures/" is
    // looked up under its own path.
    const std::string name = !variant.empty() ? variant : file.starts_with("pictures/") ? PictureName(file) : file;
    const auto picture = pictures_.find(name);
    if (picture == pictures_.end()) {
        complaints_.Add(drawing_.file, fmt::format("shows the picture {}, which is missing", name));
        return;
    }
    // Noted before the ways part, so a picture counts as used whether it is shared or drawn into
    // the paint.
    drawing_.uses.insert(picture->second.file);
    // What can't be shared is included in the drawing itself and joins the paint. The link is
    // changed first, so that a chosen variant is what gets drawn.
    if (!IsSharedPicture(image, place)) {
        image.attribute(kShows) = picture->second.file.c_str();
        DrawInPlace(sources_, drawing_, image);
        return ReadPaint(image, object, place);
    }

    const Box all = Fitted(image, picture->second);
    // Tiles are measured in the picture's own units. If it is 100 wide and shown 200 wide, the
    // scale is 2, and a tile at x 30 lands 60 to the right of all.x.
    const double scaleX = all.width / picture->second.width;
    const double scaleY = all.height / picture->second.height;
    SceneItem item = NewItem(SceneItem::Kind::Picture, image, place);
    item.stretched = !picture->second.stretch.empty() && (scaleX != 1 || scaleY != 1);
    // Tiles are numbered from 1 without gaps; the first number that is not found ends the picture.
    // Each tile gets a copy of the same item, with only its name and rect changed.
    for (int number = 1;; ++number) {
        const auto tile = pictures_.find(Numbered(name, number));
        if (tile == pictures_.end()) return;
        const Box& part = tile->second.tile.area;
        item.picture = tile->first;
        item.rect = {all.x + part.x * scaleX, all.y + part.y * scaleY, part.width * scaleX, part.height * scaleY};
        object.children.push_back(item);
    }
}

void SceneReader::ReadText(const xml_node& text, SceneItem& object, const Place& place) {
    const DrawnText drawn = ReadDrawnText(styles_, text);
    SceneItem item = NewItem(SceneItem::Kind::Text, text, place);
    item.name = NameOf(text);
    // The place moves to the text's point and the rect moves back by as much, so the text stays
    // where it was drawn.
    item.place = item.place * Matrix::Moved(drawn.point);
    item.rect = drawn.room.Moved({-drawn.point.x, -drawn.point.y});
    item.text = drawn.about;
    object.children.push_back(std::move(item));
}

void SceneReader::ReadArea(const xml_node& rect, SceneItem& object, const Place& place) {
    const Box box{NumberOf(rect, "x"), NumberOf(rect, "y"), NumberOf(rect, "width"), NumberOf(rect, "height")};
    const Point middle{box.x + box.width / 2, box.y + box.height / 2};
    SceneItem item = NewItem(SceneItem::Kind::Area, rect, place);
    item.name = NameOf(rect);
    // The middle becomes the area's own point. A box at (20, 10) of 100 by 40 has its middle at
    // (70, 30), and its rect then starts at (-50, -20).
    item.place = item.place * Matrix::Moved(middle);
    item.rect = box.Moved({-middle.x, -middle.y});
    object.children.push_back(std::move(item));
}

void SceneReader::ReadPaint(xml_node element, SceneItem& object, const Place& place) {
    DrawAllInPlace(sources_, drawing_, element);

    // Paint that follows on paint joins it.
    const bool letsThrough = LetsThrough(element, place);
    // Only the last item is asked. Paint that comes after an object must start a new stretch, or
    // it would end up below that object.
    const auto joins = [&](const SceneItem& last) {
        return last.kind == SceneItem::Kind::Paint && last.alpha == place.alpha && last.hidden == place.hidden &&
               last.letsThrough == letsThrough;
    };
    if (object.children.empty() || !joins(object.children.back())) {
        SceneItem item;
        item.kind = SceneItem::Kind::Paint;
        // Only the opacity of the opened groups goes here; the element's own stays in the drawing.
        item.alpha = place.alpha;
        item.hidden = place.hidden;
        item.letsThrough = letsThrough;
        item.paint.origin = place.origin;
        object.children.push_back(std::move(item));
    }
    object.children.back().paint.layers.push_back(LayerName(element));
}

bool SceneReader::IsTextObject(const xml_node& text, const Place& place) const {
    return place.hasOneText || !NameOf(text).empty();
}

// A named rect with a visible fill or stroke is no area but ordinary paint.
bool SceneReader::IsArea(const xml_node& element) const {
    if (std::string_view(element.name()) != "rect" || NameOf(element).empty()) return false;
    const auto isNothing = [](const std::string& paint) {
        return paint.empty() || paint == "none" || paint == "transparent";
    };
    return isNothing(styles_.Value(element, "fill")) && isNothing(styles_.Value(element, "stroke"));
}

// A shared picture is an item that can only be moved, turned and scaled. Effects, a slanted place
// or "slice", which cuts off what reaches over the edge, need it drawn as paint instead.
bool SceneReader::IsSharedPicture(const xml_node& image, const Place& place) const {
    return image.attribute(kShows) && !place.hasEffects && !HasEffects(image) &&
           (place.inner * TransformOf(image)).Apart() &&
           !std::string_view(image.attribute("preserveAspectRatio").value()).ends_with("slice");
}

// Looks ahead for anything below the group that ReadElement would not treat as paint. Effects are
// handed down, because an image under one can't be shared and so is no reason to open the group.
bool SceneReader::HoldsMoreThanPaint(const xml_node& group, const Place& place) const {
    Place inside = place;
    inside.hasEffects = place.hasEffects || HasEffects(group);
    return std::ranges::any_of(group.children(), [&](const xml_node& child) {
        if (IsSilent(child)) return false;
        const std::string_view kind = child.name();
        return IsObject(child) || IsArea(child) || (kind == "text" && IsTextObject(child, inside)) ||
               (kind == "image" && IsSharedPicture(child, inside)) ||
               (IsGroup(child) && HoldsMoreThanPaint(child, inside));
    });
}

bool SceneReader::HasEffects(const xml_node& element) const {
    return std::ranges::any_of(std::array{"filter", "clip-path", "mask"}, [&](const char* effect) {
        const std::string value = styles_.Own(element, effect);
        return !value.empty() && value != "none";
    });
}

// What only decorates can say pointer-events="none": taps then reach what lies below it.
bool SceneReader::LetsThrough(const xml_node& element, const Place& place) const {
    // The nearest word counts: "auto" inside a group with "none" catches taps again.
    const std::string value = styles_.Own(element, "pointer-events");
    return value.empty() ? place.letsThrough : value == "none";
}

Matrix SceneReader::TransformOf(const xml_node& element) const {
    // Unlike everywhere else, librsvg lets the attribute win over the style.
    const pugi::xml_attribute attribute = element.attribute("transform");
    const Matrix own = Matrix::Parse(attribute ? attribute.value() : styles_.Own(element, "transform"));
    // The content of an svg element is first mapped by its own view, and the result is then
    // transformed like any other element.
    return std::string_view(element.name()) == "svg" ? own * InsideView(element) : own;
}

double SceneReader::OpacityOf(const xml_node& element) const {
    const std::string value = styles_.Own(element, "opacity");
    return value.empty() ? 1 : std::atof(value.c_str());
}

// Only the first element with an id can be found by it. Copies of an included picture repeat theirs.
std::string SceneReader::LayerName(xml_node element) {
    std::string id = element.attribute("id").value();
    // An id that came in with an included picture is not in the list. The lookup then yields an
    // empty node, which equals no element, so the copy gets a new name.
    if (!id.empty() && firstWithId_[id] == element) return id;
    if (id.empty()) element.append_attribute("id");
    std::string name = fmt::format("paint-layer-{}", ++layers_);
    element.attribute("id") = name.c_str();
    return name;
}
