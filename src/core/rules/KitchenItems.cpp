#include "core/rules/KitchenItems.h"

#include <algorithm>

#include "engine/store/Preferences.h"

int KitchenItem::Level() const { return Preferences::GetInt(key, levels.front()); }

int KitchenItem::Bought() const { return std::clamp(Level() - levels.front() + 1, 1, kBest); }
