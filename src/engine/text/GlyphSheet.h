// Letters as pictures: each is drawn once, at the size in which it is seen, and kept on one sheet that all texts share.
#pragma once

#include <SDL.h>

class Bitmap;
class Painter;
struct GlyphLook;

struct GlyphPicture {
    SDL_FRect on{};  // where the picture lies on the sheet, from 0 to 1
    int left = 0;    // from the pixel on which the letter stands; y goes down
    int top = 0;
    int width = 0;  // 0: nothing to see
    int height = 0;
};

class GlyphSheet {
public:
    static GlyphPicture Find(Painter& painter, const GlyphLook& look);
    static const Bitmap* Texture();

    // Between two scenes: in the middle of one, growing would take longer than a frame may. Letters of scenes long past
    // are forgotten before they make the sheet twice as large.
    static void MakeRoom();

    // Grows when pictures found before have lost their place, because the sheet had to grow or to start anew.
    static int Edition();

    // To be called before a renderer ends, with the next one or none. The letters needn't be drawn again.
    static void Use(SDL_Renderer* renderer);
};
