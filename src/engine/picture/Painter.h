// Puts pictures on the screen through SDL's renderer: all that comes from the same sheet is drawn in one batch. Without
// a graphics chip the painter draws into memory itself, which is faster and smoother than SDL would be.
#pragma once

#include <SDL.h>

#include <array>
#include <span>
#include <vector>

#include "engine/picture/Bitmap.h"
#include "engine/stage/Geometry.h"

class Painter {
public:
    explicit Painter(SDL_Renderer* renderer, SDL_Surface* page = nullptr);

    SDL_Renderer* Renderer() const { return renderer_; }
    // Pixels for one canvas unit.
    float Sharpness() const { return sharpness_; }
    const Placement& Window() const { return window_; }
    void Aim(const Placement& window);
    void Clear();

    struct Corner {
        Vec2 at;  // in the window's pixels
        Vec2 on;  // on the sheet, 0 to 1
    };

    // A piece of a sheet; corners go around it. No texture: plain colour.
    void Quad(const Bitmap* texture, const std::array<Corner, 4>& corners, Colour colour);
    void Triangles(const Bitmap* texture, std::span<const Corner> corners, std::span<const int> indices, Colour colour);

    void BeginClip(const Rect& pixels);  // clips to these pixels, within what is clipped already
    void EndClip();
    bool Reaches(const Rect& rect, const Placement& place) const;  // false: nothing of the rectangle would be seen

    void Flush();                             // draws what was gathered so far. Until then the sheets must last
    int Batches() const { return batches_; }  // how many batches were drawn since the last Aim

private:
    struct Stroke {
        float top;
        float bottom;
        PixelField sheet;
        SDL_Rect clip;
        std::array<BrushPoint, 4> corners;
        Colour colour;
        bool isQuad;
    };

    void SendBatch();
    void PaintStrokes();
    void Paint(const Bitmap* texture, std::span<const Corner> corners, std::span<const int> indices, Colour colour);

    SDL_Renderer* renderer_;
    SDL_Surface* page_;
    float sharpness_ = 1;
    Placement window_;
    SDL_Texture* texture_ = nullptr;  // the sheet of the batch that is being gathered
    std::vector<SDL_Vertex> vertices_;
    std::vector<int> indices_;
    std::vector<Stroke> strokes_;  // still to be painted onto the page
    std::vector<SDL_Rect> clips_;
    int batches_ = 0;
};
