// Finds what a player would stumble over: missing translations, lost numbers, texts that are too long.
#pragma once

#include <vector>

#include "Places.h"
#include "Source.h"

void CheckTexts(const std::vector<Entry>& entries, const Places& places, Faults& faults);
