/*
 * Turns a drawing into the bare outline of its shapes: all content is moved into one group, and a
 * filter whitens and widens that group. The blur reaches past the shapes, so the viewBox and the
 * natural size both grow by kRoom on every side.
 */
#include "Rim.h"

#include <fmt/format.h>

namespace {
// The shape's own shadow, spread and made solid again: a rim with round corners.
constexpr const char* kFilter =
    R"(<filter id="rim" filterUnits="userSpaceOnUse" x="{}" y="{}" width="{}" height="{}">)"
    R"(<feGaussianBlur in="SourceAlpha" stdDeviation="3"/>)"
    R"(<feComponentTransfer><feFuncR type="linear" slope="0" intercept="1"/><feFuncG type="linear" slope="0" intercept="1"/>)"
    R"(<feFuncB type="linear" slope="0" intercept="1"/><feFuncA type="linear" slope="9" intercept="-.7"/>)"
    R"(</feComponentTransfer></filter>)";
}  // namespace

bool Rim::IsWornBy(const std::string& file) { return file.find("/dish-") != std::string::npos; }

void Rim::LeaveOnlyRim(Drawing& drawing) {
    pugi::xml_node root = drawing.Root();
    const Box view = ViewBox(root).Grown(kRoom);
    const Size size = NaturalSize(root);
    pugi::xml_document filter;
    // The filter turns a blurred alpha a into 9a - 0.7: clear up to about 0.08, solid from about
    // 0.19.
    filter.load_string(fmt::format(fmt::runtime(kFilter), view.x, view.y, view.width, view.height).c_str());

    // The group starts out last, so moving first children until it is first itself keeps their
    // order. The filter is added afterwards and stays outside.
    pugi::xml_node food = root.append_child("g");
    while (root.first_child() != food) food.append_move(root.first_child());
    food.append_attribute("filter") = "url(#rim)";
    root.prepend_copy(filter.document_element());
    const auto set = [&root](const char* name, const std::string& value) {
        root.remove_attribute(name);
        root.append_attribute(name) = value.c_str();
    };
    set("viewBox", fmt::format("{} {} {} {}", view.x, view.y, view.width, view.height));
    set("width", fmt::format("{}", size.width + 2 * kRoom));
    set("height", fmt::format("{}", size.height + 2 * kRoom));
}
