// The keys of a keyboard that a game asks for; a phone's back key counts as Escape.
#pragma once

#include <SDL_keycode.h>

#include <string>
#include <vector>

class Keys {
public:
    static constexpr SDL_Keycode kBack = SDLK_ESCAPE;

    static bool WentDown(SDL_Keycode key) {  // the key went down since the last frame
        for (const SDL_Keycode one : down)
            if (one == key) return true;
        return false;
    }

    // The window writes these two before each frame.
    static inline std::vector<SDL_Keycode> down;
    static inline std::string typed;  // letters, as the player's keyboard makes them
};
