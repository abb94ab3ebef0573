/*
 * Draws built scenes with cairo. DrawScene reads a scene's JSON tree and hands its objects to
 * DrawObject, which sets place, turn and scale, draws picture and text, then goes on into figures,
 * which are scenes themselves, and children. Pictures come through Find, which unpacks a whole
 * folder at the first request and keeps the surfaces. Scenes count y upwards and cairo downwards,
 * so signs change on the way in.
 */
#include "Composer.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>
#include <sstream>

#include "Files.h"

using nlohmann::json;

namespace {
// cairo wants blue first and colours multiplied by alpha.
std::uint32_t ForCairo(std::uint32_t pixel) {
    const std::uint32_t alpha = pixel >> 24;
    // Adding 127 rounds to the nearest: 201 at alpha 128 gives (25728 + 127) / 255 = 101, where
    // plain division gives 100.
    const auto part = [&](int shift) { return ((pixel >> shift & 255) * alpha + 127) / 255; };
    return part(0) << 16 | part(8) << 8 | part(16) | alpha << 24;
}

Surface ToSurface(const Piece& piece) {
    const int width = piece.width + 2;
    const int height = piece.height + 2;
    Surface surface = NewSurface(width, height);
    // cairo wants a flush before its pixels are touched directly and mark_dirty afterwards, or it
    // may go on with what it has cached.
    cairo_surface_flush(surface.get());
    unsigned char* data = cairo_image_surface_get_data(surface.get());
    const std::ptrdiff_t stride = cairo_image_surface_get_stride(surface.get());
    for (int y = 0; y < height; ++y) {
        const std::uint32_t* from = piece.pixels.data() + std::ptrdiff_t{y} * width;
        std::transform(from, from + width, reinterpret_cast<std::uint32_t*>(data + y * stride), ForCairo);
    }
    cairo_surface_mark_dirty(surface.get());
    return surface;
}

void SetColour(cairo_t* cairo, const std::string& colour, double alpha) {
    // Two hex digits each, past the leading sign: "#ff8000" gives 1, 0.502 and 0.
    const auto part = [&](int at) { return std::stoi(colour.substr(at, 2), nullptr, 16) / 255.0; };
    cairo_set_source_rgba(cairo, part(1), part(3), part(5), alpha);
}

void DrawText(cairo_t* cairo, const json& text, const Box& room, double alpha) {
    cairo_select_font_face(cairo, text["font"].get<std::string>().c_str(), CAIRO_FONT_SLANT_NORMAL,
                           CAIRO_FONT_WEIGHT_NORMAL);
    cairo_set_font_size(cairo, text["size"]);
    cairo_set_line_join(cairo, CAIRO_LINE_JOIN_ROUND);
    cairo_font_extents_t font;
    cairo_font_extents(cairo, &font);

    std::vector<std::string> lines;
    std::istringstream sample(text["sample"].get<std::string>());
    for (std::string line; std::getline(sample, line);) lines.push_back(line);
    const double height = font.ascent + font.descent;
    // Centres the block of lines. In a room 100 high, two lines with ascent 30 and descent 10 take
    // 80, so the first baseline lies 10 + 30 = 40 below the top and the second at 80.
    double baseline = room.y + (room.height - height * std::ssize(lines)) / 2 + font.ascent;
    for (const std::string& line : lines) {
        cairo_text_extents_t extents;
        cairo_text_extents(cairo, line.c_str(), &extents);
        // A text of 120 in a room of 200 leaves 80, so centred it starts at 40. A text wider than
        // the room makes this negative and, centred, sticks out equally on both sides.
        const double free = room.width - extents.x_advance;
        cairo_move_to(cairo,
                      room.x + free * (text["align"] == "left"    ? 0
                                       : text["align"] == "right" ? 1
                                                                  : 0.5),
                      baseline);
        cairo_text_path(cairo, line.c_str());
        baseline += height;
        // The outline is stroked first and keeps the path for the fill, which covers the inner
        // half of the line; at full alpha only the outer half shows.
        if (text.contains("outline")) {
            cairo_set_line_width(cairo, text["outline"]);
            SetColour(cairo, text["outlineColour"], alpha);
            cairo_stroke_preserve(cairo);
        }
        SetColour(cairo, text["colour"], alpha);
        cairo_fill(cairo);
    }
}
}  // namespace

// The parameter is moved away, so art_ is made from the member; built_ must be declared before
// art_, and art_ before folders_.
Composer::Composer(std::filesystem::path built, double sharpness)
    : built_(std::move(built)), art_(built_, sharpness), folders_(art_.ReadList()) {}

json Composer::Tree(const std::string& scene) const {
    return json::parse(ReadWhole(built_ / (scene + ".json")), nullptr, false);
}

const Composer::Shown* Composer::Find(const std::string& name) {
    if (const auto known = shown_.find(name); known != shown_.end()) return &known->second;
    const auto folder = folders_.find(FolderOf(name));
    // A picture that no folder lists is no error: DrawPicture leaves it out.
    if (folder == folders_.end() || !folder->second.pictures.contains(name)) return nullptr;
    for (const auto& [picture, piece] : art_.ReadFolder(folder->first, folder->second)) {
        shown_.try_emplace(picture, Shown{folder->second.pictures.at(picture), ToSurface(piece)});
    }
    return &shown_.at(name);
}

void Composer::DrawPicture(cairo_t* cairo, const std::string& name, const Box& into, bool stretched) {
    const Shown* shown = Find(name);
    if (!shown) return;
    const ArtFolder::Place& place = shown->place;

    // The strips of a picture that stretches, as places in the picture and on the screen.
    const auto cuts = [&](double full, double size, double from, double to) {
        // Both edges keep their size and the middle takes the rest. A picture 100 wide that
        // stretches from 20 to 70, drawn 300 wide, is cut at 0, 20, 70, 100 and lands at 0, 20,
        // 270, 300.
        return std::array<std::pair<double, double>, 4>{{{0, 0}, {from, from}, {to, size - (full - to)}, {full, size}}};
    };
    const bool nine = stretched && place.stretch.size() == 4;
    // Without stretching, the cuts fall at 0, 0, full, full: the outer strips are empty and the
    // middle one is the whole picture, scaled.
    const auto columns = nine ? cuts(place.fullWidth, into.width, place.stretch[0], place.stretch[1])
                              : cuts(place.fullWidth, into.width, 0, place.fullWidth);
    const auto rows = nine ? cuts(place.fullHeight, into.height, place.stretch[2], place.stretch[3])
                           : cuts(place.fullHeight, into.height, 0, place.fullHeight);
    for (std::size_t row = 0; row < 3; ++row) {
        for (std::size_t column = 0; column < 3; ++column) {
            const auto [fromX, atX] = columns[column];
            const auto [fromY, atY] = rows[row];
            const double width = columns[column + 1].first - fromX;
            const double height = rows[row + 1].first - fromY;
            const double wide = columns[column + 1].second - atX;
            const double high = rows[row + 1].second - atY;
            // Besides empty strips this drops a middle that has no room left: drawn 40 wide, the
            // picture above would end its middle at 10 after starting it at 20.
            if (width <= 0 || height <= 0 || wide <= 0 || high <= 0) continue;
            cairo_save(cairo);
            cairo_set_antialias(cairo, CAIRO_ANTIALIAS_NONE);  // like the game: a pixel belongs to one strip only
            cairo_translate(cairo, into.x + atX, into.y + atY);
            cairo_scale(cairo, wide / width, high / height);
            if (nine) {
                cairo_rectangle(cairo, 0, 0, width, height);
                cairo_clip(cairo);
            }
            // Moves from the strip's corner to where the stored pixels begin within the full
            // picture. left and top are in canvas units, but width and height in pixels, so the
            // scaling by sharpness has to come after this.
            cairo_translate(cairo, place.left - fromX, place.top - fromY);
            cairo_scale(cairo, 1 / art_.Sharpness(), 1 / art_.Sharpness());
            cairo_rectangle(cairo, 0, 0, place.width, place.height);
            cairo_clip(cairo);
            // The surface starts with the border pixel, so it is shifted by one; the clip hides
            // the border, yet smoothing at the edge can still draw on it.
            cairo_set_source_surface(cairo, shown->pixels.get(), -1, -1);
            cairo_paint_with_alpha(cairo, alpha_);
            cairo_restore(cairo);
        }
    }
}

void Composer::DrawScene(cairo_t* cairo, const std::string& scene) {
    const json tree = Tree(scene);
    // A scene that can't be parsed draws nothing.
    if (!tree.is_object()) return;
    for (const json& object : tree["objects"]) DrawObject(cairo, object, alpha_);
}

void Composer::DrawObject(cairo_t* cairo, const json& object, double alpha) {
    // Leaves out the children too, since they are drawn from here.
    if (object.value("hidden", false)) return;
    alpha *= object.value("alpha", 1.0);
    cairo_save(cairo);
    // Move, turn, scale, in this order: the object is scaled and turned about its own origin and
    // then put in its place. Children are drawn before the restore, so they inherit all three.
    cairo_translate(cairo, object["x"], -object["y"].get<double>());
    cairo_rotate(cairo, -object.value("turn", 0.0) * std::numbers::pi / 180);
    if (object.contains("scale")) cairo_scale(cairo, object["scale"][0], object["scale"][1]);

    alpha_ = alpha;
    if (object.contains("rect")) {
        const std::array<double, 4> rect = object["rect"];
        // rect gives the lower edge, Box the upper one: y 10 and height 30 reach from 10 to 40
        // upwards, so the box starts at -10 - 30 = -40.
        const Box box{rect[0], -rect[1] - rect[3], rect[2], rect[3]};
        if (object.contains("picture")) DrawPicture(cairo, object["picture"], box, object.value("stretch", false));
        if (object.contains("text")) DrawText(cairo, object["text"], box, alpha);
    }
    if (object.contains("figure")) DrawScene(cairo, "figures/" + object["figure"].get<std::string>());
    if (object.contains("children")) {
        for (const json& child : object["children"]) DrawObject(cairo, child, alpha);
    }
    alpha_ = 1;
    cairo_restore(cairo);
}
