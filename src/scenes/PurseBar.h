// Hearts, coins and gems at the top of any scene that wants them.
#pragma once

#include "engine/stage/Announcement.h"

class Object;
class TopBarMap;

// Draws the bar into this object, which stands in the middle of the canvas. Its popups go beside that object.
TopBarMap& PurseBar(Object& place);

// For features that add to every bar. "Coins/addCoins" and "Gems/addGems" are hidden until a feature gives them a use.
inline Announcement<TopBarMap&> PurseBarIsBuilt;
