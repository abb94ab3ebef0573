// A lesson is new until its key is stored, with any value.
#pragma once

#include <string_view>

#include "engine/store/Preferences.h"

inline bool IsNew(std::string_view lesson) { return !Preferences::HasKey(lesson); }
