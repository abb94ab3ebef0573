// The window that the game is seen in: it hands on fingers and keys, and shows the stage at any size.
// Without a display it draws just the same, for pictures.
#pragma once

#include <SDL.h>

#include <filesystem>

#include "engine/stage/Geometry.h"

class Window {
public:
    struct Wish {
        const char* title = "Tavolin";
        int width = 1365;
        int height = 768;
        bool isSeen = true;       // off: for pictures and measurements
        bool isSoftware = false;  // on: draws without a graphics chip
    };

    static bool Open(const Wish& wish);
    static void Close();

    // Takes in what the player did since the last frame. False: the game is to end.
    static bool Listen();
    static void AskToClose();       // what follows is the same as when the player closes the window
    static void GoAway(bool away);  // the player turns to something else, or comes back
    static bool IsAway();
    static bool IsHidden();  // the player sees no frame now

    static void Draw();  // draws the stage as it is, into the window's hidden side
    static void Show();  // shows the player what was drawn last

    // What was drawn last: as a picture that the caller frees, and into a file.
    static SDL_Surface* Picture();
    static bool Save(SDL_Surface* picture, const std::filesystem::path& file);

    static SDL_Renderer* Renderer();
    static int Batches();  // how many batches the last drawing took
};
