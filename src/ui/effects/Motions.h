// Small motions that many screens share. They go on while the game is paused behind the screen.
#pragma once

#include "engine/stage/Geometry.h"

class Object;

void KeepTurning(Object& thing, float seconds = 40);  // for one round
void Enliven(Object& screen);                         // its people move, and its rays turn
void Sway(Object& thing, Vec2 way, float seconds);    // there and back, on and on
void PopIn(Object& thing, float seconds);             // it grows for so long, overshoots, and settles
void PopUp(Object& bubble);                           // with words
void RiseTo(Object& guest, Vec2 place);               // beside a panel, from below the screen
void Bump(Object& thing);                             // something has landed there
