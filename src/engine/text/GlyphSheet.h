// Letters as pictures: each is drawn once, at the size in which it is seen, and kept on one sheet that all texts share.
#pragma once

#include <SDL.h>

class Bitmap;
class Painter;
struct GlyphLook;

struct GlyphPicture {
    SDL_FRect on{};  // where the picture lies on the sheet, from 0 to 1
    int left = 0;    // pixels from the one on which the letter stands; y goes down
    int top = 0;
    int width = 0;  // 0: nothing to see
    int height = 0;
};

class GlyphSheet {
public:
    static GlyphPicture Find(Painter& painter, const GlyphLook& look);
    static const Bitmap* Texture();

    // Forgets letters of scenes long past before they make the sheet twice as large. To be called between two scenes:
    // in the middle of one, it would take longer than a frame may.
    static void MakeRoom();

    // A number that grows when pictures found before have lost their place, because the sheet had to grow or to start
    // anew.
    static int Edition();

    // To be called before a renderer ends, with the next one or none. The letters needn't be drawn again.
    static void Use(SDL_Renderer* renderer);
};
