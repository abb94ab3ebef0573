// Cooks a recipe: plays each layer's instrument, filters and fades it, and stirs them together.
#pragma once

#include "Recipe.h"
#include "Sound.h"

Sound Cook(const Recipe& recipe, double semitones = 0);
