// Marks an operation whose room is still to be built: the caller goes on as if nothing had happened.
#pragma once

#include <string_view>

#include "engine/store/Log.h"

inline void NotBuilt(std::string_view operation) { Log::Once("{} is not built yet", operation); }
