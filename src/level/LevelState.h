// How the level stands: the one answer to "is it over?", which the map still reads to know how the last one went. A
// pause (core/state/Pause.h) is another matter.
#pragma once

class LevelState {
public:
    enum State : unsigned char {
        Playing,
        Offered,  // something was missed: the player is asked whether to go on
        Won,
        Lost,
    };

    static State Now() { return now_; }
    static bool IsDecided() { return now_ == Won || now_ == Lost; }
    static bool IsInPlay();  // the level runs, and no pause holds it

    static void Begin() { now_ = Playing; }  // a new level begins, or the last one's end is old news

    // Changes it and says so. false: it stood so already, or is decided and stays so.
    static bool Turn(State next);

private:
    static inline State now_ = Playing;
};
