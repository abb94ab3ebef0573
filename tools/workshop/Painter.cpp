/*
 * Renders SVG through librsvg onto cairo surfaces and cuts the visible part out as a Piece.
 * DrawPicture renders a whole document and takes one tile of it; LayerPainter wraps a fragment in
 * a movable group and renders chosen elements by id. Both paths go through Pixels, Shown, Cut and
 * SpreadColours, so they round and trim alike. Errors from librsvg leave as a Fault by way of
 * Fail.
 */
#include "Painter.h"

#include <fmt/format.h>
#include <librsvg/rsvg.h>

#include <algorithm>
#include <cmath>

#include "Complaints.h"

namespace {
constexpr double kFilterReach = 80;
constexpr int kRoomToGrow = 64;

// The group around a screen's drawing that moves what is to be drawn to the corner of the surface. librsvg cuts off
// translucent and filtered shapes left of and above its own 0 0, so moving cairo's pen instead would not do.
constexpr const char* kMover = "paint-mover";

[[noreturn]] void Fail(GError* error) {
    // The message belongs to the error, so it is copied before the error is freed.
    const std::string text = error ? error->message : "librsvg can't draw it";
    g_clear_error(&error);
    throw Fault(text);
}

class Brush {
public:
    // The context holds its own reference to the surface, so DrawInto can return the surface while
    // its brush still exists.
    explicit Brush(const Surface& surface) : cairo_(cairo_create(surface.get())) {}
    ~Brush() { cairo_destroy(cairo_); }
    Brush(const Brush&) = delete;
    Brush& operator=(const Brush&) = delete;
    operator cairo_t*() const { return cairo_; }

private:
    cairo_t* cairo_;
};

// The window pixels that an area touches.
PixelBox Pixels(const Box& area, double sharpness) {
    // The small tolerance keeps rounding noise from adding a pixel. At 1.5 pixels per unit, an
    // area from 2 to 5 runs from 3 to 7.5 and takes pixels 3 to 7, five in all.
    const auto first = [&](double at) { return static_cast<int>(std::floor(at * sharpness + 1e-6)); };
    const auto last = [&](double at) { return static_cast<int>(std::ceil(at * sharpness - 1e-6)); };
    const int x = first(area.x);
    const int y = first(area.y);
    return {x, y, last(area.x + area.width) - x, last(area.y + area.height) - y};
}

// A pixel that the picture's own edge cuts through is only partly drawn. It gets its full colour, so that a background
// stays solid up to its last pixel.
void FillCutPixels(cairo_surface_t* surface, double width, double height) {
    cairo_surface_flush(surface);
    const int columns = cairo_image_surface_get_width(surface);
    const int rows = cairo_image_surface_get_height(surface);
    unsigned char* data = cairo_image_surface_get_data(surface);
    const std::ptrdiff_t stride = cairo_image_surface_get_stride(surface);
    // Divides by the share of the pixel that was covered. The bytes are premultiplied, so all four
    // grow together: with a share of 0.5, 64 becomes 128. A corner pixel can go through both loops
    // and is then divided by both shares.
    const auto fill = [&](int x, int y, double share) {
        unsigned char* pixel = data + y * stride + std::ptrdiff_t{x} * 4;
        std::transform(pixel, pixel + 4, pixel, [&](unsigned char part) {
            return static_cast<unsigned char>(std::min(255.0, std::ceil(part / share - 0.5)));
        });
    };
    const double lastColumn = width - (columns - 1);
    const double lastRow = height - (rows - 1);
    for (int y = 0; lastColumn < 0.999 && y < rows; ++y) fill(columns - 1, y, lastColumn);
    for (int x = 0; lastRow < 0.999 && x < columns; ++x) fill(x, rows - 1, lastRow);
    cairo_surface_mark_dirty(surface);
}

// Tiles keep their full size, so that neighbours are rounded to the same pixels wherever they move.
PixelBox Shown(cairo_surface_t* surface, const PixelBox& inside, const Edges& goesOn) {
    const PixelBox box = Visible(surface, inside);
    return box.width > 0 && goesOn.Any() ? inside : box;
}
}  // namespace

OpenDrawing::OpenDrawing(const std::string& text, const std::string& near)
    : handle_(nullptr, [](RsvgHandle* handle) { g_object_unref(handle); }) {
    GFile* base = g_file_new_for_path(near.c_str());
    // The stream doesn't copy the text, which has to last until the handle has been read below.
    GInputStream* stream = g_memory_input_stream_new_from_data(text.data(), std::ssize(text), nullptr);
    GError* error = nullptr;
    handle_.reset(rsvg_handle_new_from_stream_sync(stream, base, RSVG_HANDLE_FLAG_UNLIMITED, nullptr, &error));
    g_object_unref(stream);
    g_object_unref(base);
    if (!handle_) Fail(error);
    rsvg_handle_set_dpi(handle_.get(), 96);
}

Piece DrawPicture(const OpenDrawing& drawing, double width, double height, const Tile& tile, double sharpness) {
    const PixelBox all = Pixels({0, 0, width, height}, sharpness);
    const Surface surface = NewSurface(all.width, all.height);
    const Brush brush(surface);
    const RsvgRectangle view{0, 0, width * sharpness, height * sharpness};
    GError* error = nullptr;
    if (!rsvg_handle_render_document(drawing.Handle(), brush, &view, &error)) Fail(error);
    FillCutPixels(surface.get(), view.width, view.height);

    const Box& part = tile.area;
    const PixelBox inside = Pixels(part, sharpness);
    const PixelBox box = Shown(surface.get(), inside, tile.goesOn);
    Piece piece = Cut(surface.get(), box);
    // Counted in canvas units from the tile's corner: for a tile at 100 whose paint begins at
    // pixel 153, with 1.5 pixels per unit, this is 153 / 1.5 - 100 = 2.
    piece.left = box.x / sharpness - part.x;
    piece.top = box.y / sharpness - part.y;
    piece.fullWidth = part.width;
    piece.fullHeight = part.height;
    // Where the box still reaches the tile's edge, the picture counts as cut off and its edge
    // pixels are repeated; where it was trimmed, they are not.
    SpreadColours(piece, {box.x == inside.x, box.y == inside.y, box.x + box.width == inside.x + inside.width,
                          box.y + box.height == inside.y + inside.height});
    return piece;
}

LayerPainter::LayerPainter(const std::string& text, const std::string& near)
    : drawing_(fmt::format("<svg xmlns=\"http://www.w3.org/2000/svg\"><g id=\"{}\">{}</g></svg>", kMover, text), near),
      hasFilters_(text.find("<filter") != std::string::npos) {}

// Replaces the stylesheet of the shared handle, so the position stays until the next call. Measure
// and DrawInto therefore set it before they use the drawing.
void LayerPainter::MoveTo(Point corner) const {
    const std::string style = fmt::format("#{}{{transform:translate({}px,{}px)}}", kMover, -corner.x, -corner.y);
    const auto* bytes = reinterpret_cast<const guint8*>(style.data());
    GError* error = nullptr;
    if (!rsvg_handle_set_stylesheet(drawing_.Handle(), bytes, style.size(), &error)) Fail(error);
}

// The box is counted in pixels from the drawing's 0 0, so that paint lies on the same pixels as in the whole drawing.
Surface LayerPainter::DrawInto(const Paint& paint, const PixelBox& box, double sharpness) const {
    Surface surface = NewSurface(box.width, box.height);
    const Brush brush(surface);
    cairo_scale(brush, sharpness, sharpness);
    // With 3 pixels per unit, a box that begins at pixel 30 moves the drawing by -10 units, which
    // brings that pixel to column 0.
    MoveTo({box.x / sharpness, box.y / sharpness});
    const RsvgRectangle view{0, 0, box.width / sharpness, box.height / sharpness};
    for (const std::string& layer : paint.layers) {
        GError* error = nullptr;
        if (!rsvg_handle_render_layer(drawing_.Handle(), brush, ("#" + layer).c_str(), &view, &error)) Fail(error);
    }
    return surface;
}

// Asks librsvg for the extent of the shapes first, then draws that region at one pixel per unit
// and looks for visible pixels, since filters and transparency can make the two differ.
Box LayerPainter::Measure(const Paint& paint) const {
    MoveTo({0, 0});
    const RsvgRectangle view{0, 0, 1, 1};
    Box ink;
    for (const std::string& layer : paint.layers) {
        RsvgRectangle covered;
        GError* error = nullptr;
        if (!rsvg_handle_get_geometry_for_layer(drawing_.Handle(), ("#" + layer).c_str(), &view, &covered, nullptr,
                                                &error)) {
            Fail(error);
        }
        ink = ink.With({covered.x, covered.y, covered.width, covered.height});
    }
    if (ink.IsEmpty()) return {};

    PixelBox around = Pixels(ink.Grown(hasFilters_ ? kFilterReach : 2), 1);
    PixelBox seen;
    for (int attempt = 0; attempt < 6; ++attempt) {
        seen = Visible(DrawInto(paint, around, 1).get(), {0, 0, around.width, around.height});
        if (seen.width == 0) return {};
        // Paint that touches the surface's edge may go on beyond it, so only a box with free space
        // on all four sides ends the search early.
        if (seen.x > 0 && seen.y > 0 && seen.x + seen.width < around.width && seen.y + seen.height < around.height) {
            break;
        }
        around = {around.x - kRoomToGrow, around.y - kRoomToGrow, around.width + 2 * kRoomToGrow,
                  around.height + 2 * kRoomToGrow};
    }

    // Even units fall on whole pixels at one and a half pixels per unit, too.
    const auto evenBelow = [](int at) { return at - (at & 1); };
    // Clearing the lowest bit rounds down below zero as well: -3 becomes -4. The two negations
    // further down turn this into rounding up, so 7 becomes 8.
    const int left = evenBelow(around.x + seen.x);
    const int top = evenBelow(around.y + seen.y);
    const int right = -evenBelow(-(around.x + seen.x + seen.width));
    const int bottom = -evenBelow(-(around.y + seen.y + seen.height));
    return {left - paint.origin.x, top - paint.origin.y, static_cast<double>(right - left),
            static_cast<double>(bottom - top)};
}

// Finer paint is simply a larger picture, shown in the same place.
Piece LayerPainter::Draw(const Paint& paint, double sharpness) const {
    const double pixels = sharpness * paint.detail;
    const Box area = paint.area.Moved(paint.origin);
    const PixelBox all = Pixels(area, pixels);
    const Surface surface = DrawInto(paint, all, pixels);
    const PixelBox box = Shown(surface.get(), {0, 0, all.width, all.height}, paint.goesOn);
    Piece piece = Cut(surface.get(), box);
    // Positions and sizes count `detail` units for one unit of the drawing. With sharpness 1.5 and
    // detail 2, an area at 10 begins at pixel 30; paint from pixel 33 on gives 33 / 1.5 - 10 * 2 =
    // 2.
    piece.left = (all.x + box.x) / sharpness - area.x * paint.detail;
    piece.top = (all.y + box.y) / sharpness - area.y * paint.detail;
    piece.fullWidth = area.width * paint.detail;
    piece.fullHeight = area.height * paint.detail;
    SpreadColours(piece, paint.goesOn);
    return piece;
}
