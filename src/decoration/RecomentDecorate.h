// Whether a level's screen reminds the player of the decoration.
#pragma once

struct Restaurant;

struct RecomentDecorate {
    static bool CheckRecomentDecorate(int level);  // a new day has come, or a present waits in that restaurant
    static bool WasNeverOpened(const Restaurant& restaurant);
    static void SetKeyNewDay(const Restaurant* visited);  // the player has looked in

private:
    static bool CheckRecomentNewDay();
    static bool CheckDecorateFull();
};
