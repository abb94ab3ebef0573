// The game as a whole: it opens its stores, enters the first scene, and lets time pass.
#pragma once

#include "Options.h"

class Game {
public:
    explicit Game(const Options& options);
    ~Game();
    Game(const Game&) = delete;
    Game& operator=(const Game&) = delete;

    int Play();        // until the player leaves
    int Photograph();  // what a player would see, into a file

private:
    void OpenStores(bool keepsProgress);
    bool Begin();
    static void Step(float seconds);

    const Options& options_;
    bool canPlay_ = true;
};
