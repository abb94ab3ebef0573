// How the newcomer decorates: with coins and gems that the kitchen can spare. Only the eager ever pay for a wait.
#pragma once

class Object;
class UIDecorateControl;
struct Restaurant;

bool CanAffordDecoration(const Restaurant& restaurant);
// Looks that cost gems don't count here: nobody saves coins for them.
bool SellsLooks(const Restaurant& restaurant);  // for coins; no: the last ones are being built, too
bool HasAllForCoins(const Restaurant& restaurant);

// The eager buy every look as soon as they can, and save for nothing.
bool WantsToDecorate(const Restaurant& restaurant, bool isEager);  // to buy, or to unwrap

// What an eager player taps to finish building work at once, while there are plenty of gems. Null: nothing.
const Object* WaitToSkip(const UIDecorateControl& display);

// What to tap next while decorating; in the end, the way to the map, or first to the upgrades.
const Object& NextInDecorating(const UIDecorateControl& display, bool buys, bool isEager);
