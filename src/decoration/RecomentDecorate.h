// Whether a level's screen reminds the player of the decoration.
#pragma once

struct Restaurant;

struct RecomentDecorate {
    // True: a present waits in that restaurant, or the player hasn't visited it today. False if it is completely
    // decorated.
    static bool CheckRecomentDecorate(int level);
    static bool HasWork(int level);                       // a new piece waits there, or something can be bought
    static void SetKeyNewDay(const Restaurant* visited);  // today the player has looked into that dining room

private:
    static bool CheckRecomentNewDay();
    static bool CheckDecorateFull();
};
