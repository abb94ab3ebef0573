// What makes a screen festive, also while the game is paused behind it.
#pragma once

class Object;
class Particles;
struct Effect;

Particles& Scatter(Object& place, const Effect& effect);  // whenever the place is shown
void KeepTurning(Object& thing, float seconds = 40);      // for one round
