/*
 * Turns the SVG drawings under pictures into named entries: the plain picture and, where they
 * apply, a double-size one, a rim and the variants of its root. Describe reads size, classes and
 * stretch once, and ListPictures derives the other entries from that. A Fault ends only the work
 * on its own file, and entries already added for that file stay in the list.
 */
#include "PictureList.h"

#include <fmt/format.h>

#include <sstream>

#include "Complaints.h"
#include "Drawing.h"
#include "Rim.h"
#include "Sources.h"
#include "Tiles.h"

namespace {
SharedPicture Describe(const std::string& file, const pugi::xml_node& root) {
    const Size size = NaturalSize(root);
    SharedPicture picture{file, root.attribute("class").value(), size.width, size.height, {}, {}};
    std::istringstream strip(root.attribute("data-stretch").value());
    for (double at = 0; strip >> at;) picture.stretch.push_back(at);
    // Two numbers give only the x range, and y then spans the whole height: 12 20 in a drawing 48
    // high becomes 12 20 0 48. Without the attribute the list stays empty, which passes the check
    // too.
    if (picture.stretch.size() == 2) picture.stretch.insert(picture.stretch.end(), {0, size.height});
    if (picture.stretch.size() % 4 != 0) throw Fault("data-stretch needs two numbers, or four");
    return picture;
}
}  // namespace

std::string Numbered(const std::string& name, int number) {
    return number == 1 ? name : fmt::format("{}~{}", name, number);
}

PictureList ListPictures(const Sources& sources, Complaints& complaints) {
    PictureList list;
    const auto add = [&](const std::string& name, SharedPicture picture) {
        int number = 0;
        for (const Tile& tile : InTiles({0, 0, picture.width, picture.height})) {
            picture.tile = tile;
            // An existing entry is kept, so the first file to use a name wins and the later one
            // gets the complaint.
            const auto [other, isNew] = list.emplace(Numbered(name, ++number), picture);
            if (isNew) continue;
            complaints.Add(picture.file, fmt::format("{} is already drawn by {}", name, other->second.file));
        }
    };
    for (const std::string& file : sources.In("pictures", ".svg")) {
        try {
            pugi::xml_document page;
            OpenPage(sources, file, page);
            const pugi::xml_node root = page.document_element();
            const SharedPicture plain = Describe(file, root);
            add(PictureName(file), plain);
            if (root.attribute("data-large").as_bool())
                add("large/" + PictureName(file), {file, plain.classes, 2 * plain.width, 2 * plain.height, {}, {}});
            if (Rim::IsWornBy(file))
                add(PictureName(file) + "-rim",
                    {file, plain.classes, plain.width + 2 * Rim::kRoom, plain.height + 2 * Rim::kRoom, {}, {}, true});
            for (const auto& [name, classes] : VariantsOf(root, file)) {
                SharedPicture variant = plain;
                variant.classes = classes;
                add(name, variant);
            }
        } catch (const Fault& fault) {
            complaints.Add(file, fault.what());
        }
    }
    return list;
}
