// A lesson is new until its key is stored. A copy of the progress has zeros for those that were still to come.
#pragma once

#include <string_view>

#include "engine/store/Preferences.h"

inline bool IsNew(std::string_view lesson) { return Preferences::GetInt(lesson) == 0; }
inline void Learn(std::string_view lesson) { Preferences::SetInt(lesson, 1); }
