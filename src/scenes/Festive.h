// What makes a screen festive, also while the game is paused behind it.
#pragma once

#include "ui/effects/Bursts.h"

class Object;
class Particles;
struct Effect;

void KeepTurning(Object& thing, float seconds = 40);  // for one round
