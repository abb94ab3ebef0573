// Whether a level's screen reminds the player of the decoration.
#pragma once

struct Restaurant;

struct RecomentDecorate {
    // A present waits in that restaurant, or something there can be bought, and the player hasn't looked in today, or
    // never.
    static bool CheckRecomentDecorate(int level);
    static void SetKeyNewDay(const Restaurant* visited);  // the player has looked in

private:
    static bool CheckRecomentNewDay();
};
