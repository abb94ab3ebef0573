// The game as a whole: it opens its stores, enters the first scene, and lets time pass.
#pragma once

#include "Options.h"

struct Scene;

class Game {
public:
    explicit Game(const Options& options);
    ~Game();
    Game(const Game&) = delete;
    Game& operator=(const Game&) = delete;

    static void ListScenes();
    int Play();        // until the player leaves
    int Photograph();  // writes what a player would see into a file

private:
    void OpenStores(bool keepsProgress);
    bool Begin();
    static void Step(float seconds);

    const Options& options_;
    const Scene* first_ = nullptr;  // none: there is no scene of the name that was asked for
    int level_ = 0;                 // the level that begins at once; 0: none
    bool canPlay_ = true;
};
