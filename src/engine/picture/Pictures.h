// All pictures by name, and the sheets they lie on. The set whose sharpness fits the window is in use.
#pragma once

#include <SDL.h>

#include <array>
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/stage/Geometry.h"

class Bitmap;

// One picture; its place in memory never changes, though its sheet does when the window grows.
struct Picture {
    std::string name;
    Vec2 size;       // as drawn, in canvas units
    Rect inside;     // where the painted part lies in it, seen from its upper left corner, y down
    SDL_FRect on{};  // where the painted part lies on its sheet, 0 to 1
    int sheet = -1;
    std::optional<std::array<float, 4>> stretch;  // between the corners: x from, x to, y from, y to
    const Picture* large = nullptr;               // the same picture at twice the size, for where this one would blur
};

class Pictures {
public:
    static void Open(const std::filesystem::path& assets);
    static void Close();

    // Null: there is no such picture, which is reported once.
    static const Picture* Find(std::string_view name);
    static bool Has(std::string_view name);

    // Chooses the set of sheets for a window that has so many pixels for a canvas unit.
    static void Fit(float pixels);
    static void Use(SDL_Renderer* renderer);               // textures of another renderer are forgotten
    static const Bitmap* Texture(const Picture& picture);  // reads the picture's sheet first if need be

    // The sheets of all pictures whose names begin with one of these: to be loaded ahead, one a frame.
    static std::vector<int> SheetsOf(const std::vector<std::string>& names);
    static void Load(int sheet);
    static void KeepOnly(const std::vector<int>& sheets);  // other sheets are read again when they are needed

    // Very sharp sheets don't all fit into the room that they have, so those that weren't seen for a while are dropped.
    static void MakeRoom();
    static std::size_t TextureBytes();
};
