// Small motions that many screens share. They go on while the game is paused behind the screen.
#pragma once

#include "engine/stage/Geometry.h"

class Object;

void KeepTurning(Object& thing, float seconds = 40);  // seconds: for one round
void Enliven(Object& screen);                         // moves the screen's people, and turns its rays
void Sway(Object& thing, Vec2 way, float seconds);    // to and fro, on and on
void PopIn(Object& thing, float seconds);             // the thing grows for so long, overshoots, and settles
void PopUp(Object& bubble);                           // for a bubble with words
void RiseTo(Object& guest, Vec2 place);               // the guest rises from below the screen to a place beside a panel
void Bump(Object& thing);                             // a hop for a thing on which something has landed
void Refuse(Object& thing);                           // shakes and knocks: a tap on this thing does nothing now
