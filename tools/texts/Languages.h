// The game's languages by their codes, in its own order.
#pragma once

#include "core/support/NameOf.h"
#include "ui/localisation/Languages.h"

constexpr auto kLanguages = NamesOf<GameSupport::LANGUAGE>(std::make_index_sequence<GameSupport::kLanguages>());
constexpr std::size_t kEnglish = GameSupport::EN;
