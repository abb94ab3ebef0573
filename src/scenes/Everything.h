// All scenes and templates of the game, each a drawing with the function that brings it to life.
#pragma once

constexpr int kBootScene = 0;

void RegisterEverything();  // a new feature needs no line here: see core/support/Registration.h
void ForgetEverything();
