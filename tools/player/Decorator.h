// How the newcomer decorates: with coins and gems that the kitchen can spare. Only the eager ever pay for a wait.
#pragma once

class Object;
class UIDecorateControl;
struct Restaurant;

bool CanAffordDecoration(const Restaurant& restaurant);
// What only gems buy is a dream of its own: coins neither wait for it nor go there.
bool SellsLooks(const Restaurant& restaurant);  // for coins; no: the last ones are being built, too
bool HasAllForCoins(const Restaurant& restaurant);

// The eager buy every look as soon as they can, and save for nothing.
bool WantsToDecorate(const Restaurant& restaurant, bool isEager);  // to buy, or to unwrap

// The eager want to see it now, while gems are plenty: what to tap for that. None: null.
const Object* WaitToSkip(const UIDecorateControl& display);

// What to tap; in the end, the way to the map, or first to the upgrades.
const Object& NextInDecorating(const UIDecorateControl& display, bool buys, bool isEager);
