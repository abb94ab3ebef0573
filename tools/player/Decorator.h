// How the newcomer decorates: with coins and gems that the kitchen can spare, and without ever paying for a wait.
#pragma once

class Object;
class UIDecorateControl;
struct Restaurant;

bool CanAffordDecoration(const Restaurant& restaurant);
bool IsFullyDecorated(const Restaurant& restaurant);
bool SellsLooks(const Restaurant& restaurant);  // no: the last ones are being built, too

// The eager buy every look as soon as they can, and save for nothing.
bool WantsToDecorate(const Restaurant& restaurant, bool isEager);  // to buy, or to unwrap

// What to tap; in the end, the way to the map.
const Object& NextInDecorating(UIDecorateControl& display, bool buys, bool isEager);
