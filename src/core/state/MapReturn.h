// What the player comes to the map for. GameSupportUI::OnLoadNextScene notes it, and LoadData takes it when the map
// opens.
#pragma once

#include "engine/stage/Announcement.h"

struct MapReturn {
    int levelScroll = 0;        // the map opens at this level; 0: where the player's cook stands
    bool fromUgrade = false;    // the level's screen opens by itself
    bool isAnotherTry = false;  // the level was just lost: nothing but its screen comes up during this visit

    enum State_Endless { Normal, Decorate, Upgrade };
    State_Endless StateEndless = Normal;  // to which shop the card of a night shift sent the player
    int Id_Restaurant_Click = 0;          // from 0: the restaurant whose night card opens again on the map

    static inline Announcement<int> levelIsWanted;  // asks the map to lead to that level as if its button were tapped
};
