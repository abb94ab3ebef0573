/*
 * Decides from tags and attributes what part an SVG element plays, and reads or changes its
 * attributes. IsSilent, IsObject and IsGroup sort elements; CountTexts uses all three to walk an
 * object without entering the objects inside it. Fitted works by itself and places a picture as
 * its <image> asks.
 */
#include "Elements.h"

#include <algorithm>
#include <cstdlib>
#include <set>
#include <string_view>

#include "Drawing.h"

using pugi::xml_node;

// Nodes that are no elements, such as comments and plain text, count as silent too.
bool IsSilent(const xml_node& element) {
    static const std::set<std::string_view> silent{
        "defs",           "style",    "title", "desc",   "metadata", "symbol", "linearGradient",
        "radialGradient", "clipPath", "mask",  "filter", "pattern",  "marker", "sodipodi:namedview"};
    return element.type() != pugi::node_element || silent.contains(element.name());
}

bool IsObject(const xml_node& element) {
    return std::string_view(element.name()) == "g" &&
           (!NameOf(element).empty() || element.attribute("data-figure") || element.attribute("data-hold"));
}

bool IsGroup(const xml_node& element) {
    const std::string_view kind = element.name();
    return (kind == "g" || kind == "svg" || kind == "a") && !element.attribute(kFlat);
}

std::string NameOf(const xml_node& element) {
    // data-name wins as soon as it is there, even when empty, so data-name="" takes away the name
    // that an id would give.
    const pugi::xml_attribute name = element.attribute("data-name");
    return (name ? name : element.attribute("id")).value();
}

double NumberOf(const xml_node& element, const char* attribute, double otherwise) {
    const pugi::xml_attribute found = element.attribute(attribute);
    // Units are ignored, so "12px" is 12. `otherwise` stands only for a missing attribute; one
    // without a number gives 0.
    return found ? std::atof(found.value()) : otherwise;
}

int CountTexts(const xml_node& object) {
    int count = 0;
    for (const xml_node& child : object.children()) {
        // Objects are left out before IsGroup is asked, because a named <g> is usually a group as
        // well and its texts would be counted here.
        if (IsSilent(child) || IsObject(child)) continue;
        if (std::string_view(child.name()) == "text") ++count;
        else if (IsGroup(child)) count += CountTexts(child);
    }
    return count;
}

Box Fitted(const xml_node& image, const SharedPicture& picture) {
    const double x = NumberOf(image, "x");
    const double y = NumberOf(image, "y");
    const bool hasWidth = image.attribute("width");
    const bool hasHeight = image.attribute("height");
    double width = NumberOf(image, "width", picture.width);
    double height = NumberOf(image, "height", picture.height);
    // One given size sets the other: a picture of 200 by 100 with only a width of 100 gets a
    // height of 50.
    if (hasWidth && !hasHeight) height = width * picture.height / picture.width;
    if (hasHeight && !hasWidth) width = height * picture.width / picture.height;

    const std::string_view fit = image.attribute("preserveAspectRatio").value();
    if (fit.starts_with("none")) return {x, y, width, height};
    // A picture of 200 by 100 in a room of 100 by 100 gets scale 0.5 and is 100 by 50. The 50 left
    // over put it 0, 25 or 50 lower for YMin, neither or YMax.
    const double scale = std::min(width / picture.width, height / picture.height);
    const Box box{0, 0, picture.width * scale, picture.height * scale};
    const auto share = [fit](std::string_view least, std::string_view most) {
        if (fit.find(least) != std::string_view::npos) return 0.0;
        return fit.find(most) != std::string_view::npos ? 1.0 : 0.5;
    };
    return box.Moved(
        {x + (width - box.width) * share("xMin", "xMax"), y + (height - box.height) * share("YMin", "YMax")});
}

void Restyle(xml_node element, const std::string& style) {
    pugi::xml_attribute attribute = element.attribute("style");
    if (!attribute) attribute = element.append_attribute("style");
    // Of two equal properties in one style the later counts, hence the end; the semicolon closes a
    // declaration that was left open.
    attribute = (attribute.value() + (";" + style)).c_str();
}
