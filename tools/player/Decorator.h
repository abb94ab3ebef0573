// How the newcomer decorates: with coins and gems that the kitchen can spare, and without ever paying for a wait.
#pragma once

class Object;
class UIDecorateControl;
struct Restaurant;

bool CanAffordDecoration(const Restaurant& restaurant);
bool IsFullyDecorated(const Restaurant& restaurant);
bool WantsToDecorate(const Restaurant& restaurant);                     // to buy, or to unwrap
const Object& NextInDecorating(UIDecorateControl& display, bool buys);  // what to tap; in the end, the way to the map
