// A drawn picture, cut to what is visible of it, as it goes into a sheet.
#pragma once

#include <cairo.h>

#include <array>
#include <cstdint>
#include <memory>
#include <vector>

using Surface = std::unique_ptr<cairo_surface_t, decltype(&cairo_surface_destroy)>;
Surface NewSurface(int width, int height);

struct PixelBox {
    int x = 0;
    int y = 0;
    int width = 0;
    int height = 0;
};

// What is not fully transparent in some part of a surface.
PixelBox Visible(cairo_surface_t* surface, const PixelBox& inside);

struct Edges {
    bool left = false;
    bool top = false;
    bool right = false;
    bool bottom = false;

    bool Any() const { return left || top || right || bottom; }
};

struct Piece {
    // Red, green, blue, alpha, not premultiplied. Around the picture lies a rim of one pixel more on each side, which
    // holds what linear filtering should find there: it is (width + 2) x (height + 2) pixels.
    std::vector<std::uint32_t> pixels;
    int width = 0;
    int height = 0;

    double left = 0;  // where the visible part begins inside the whole picture, in canvas units
    double top = 0;
    double fullWidth = 0;
    double fullHeight = 0;
    std::vector<double> stretch;

    bool IsSolid() const;
    std::uint64_t Print() const;
};

Piece Cut(cairo_surface_t* surface, const PixelBox& box);

// Gives the invisible pixels next to visible ones their colour, so that filtering shows no dark rims. Where a picture
// is cut off at its edge, the rim repeats it, so that neighbours meet without a seam.
void SpreadColours(Piece& piece, Edges cutOff);
