// Whether a level's screen reminds the player of the decoration.
#pragma once

struct Restaurant;

struct RecomentDecorate {
    // A present waits in that restaurant, or the player hasn't looked in today, or never. All that is decorated already
    // needs no look.
    static bool CheckRecomentDecorate(int level);
    static bool HasWork(int level);                       // a present waits there, or something can be bought
    static void SetKeyNewDay(const Restaurant* visited);  // the player has looked in

private:
    static bool CheckRecomentNewDay();
    static bool CheckDecorateFull();
};
