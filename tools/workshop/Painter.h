// Draws with librsvg: whole pictures, or single layers of a screen.
#pragma once

#include <librsvg/rsvg.h>

#include <memory>
#include <string>
#include <vector>

#include "Matrix.h"
#include "Piece.h"
#include "Tiles.h"

// A drawing that librsvg has read. Throws a Fault when it can't.
class OpenDrawing {
public:
    // `near` is a file in the folder from which the drawing may load photographs.
    OpenDrawing(const std::string& text, const std::string& near);
    RsvgHandle* Handle() const { return handle_.get(); }

private:
    std::unique_ptr<RsvgHandle, void (*)(RsvgHandle*)> handle_;
};

// One tile of a picture that is `width` x `height` large. It has no pixels when there is nothing to see.
Piece DrawPicture(const OpenDrawing& drawing, double width, double height, const Tile& tile, double sharpness);

// Some paint of a screen or a figure.
struct Paint {
    std::vector<std::string> layers;  // ids of elements, drawn one over the other
    Point origin;                     // where the object's own point lies in the drawing
    Box area;                         // what the paint covers, as seen from that point
    Edges goesOn;                     // sides on which other paint goes on where this one ends
    double detail = 1;                // more for what the game shows larger than it was drawn
};

class LayerPainter {
public:
    LayerPainter(const std::string& text, const std::string& near);

    // What the paint covers when drawn, on whole canvas units. Empty when there is nothing to see.
    Box Measure(const Paint& paint) const;
    // The part of the paint inside its area.
    Piece Draw(const Paint& paint, double sharpness) const;

private:
    void MoveTo(Point corner) const;
    Surface DrawInto(const Paint& paint, const PixelBox& box, double sharpness) const;

    OpenDrawing drawing_;
    bool hasFilters_;  // these draw beyond the shapes that they are for
};
