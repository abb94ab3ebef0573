// The restaurants' pictures and sounds. All nine come with the game, so nobody waits for a download.
#pragma once

#include "core/rules/Restaurants.h"

struct DownloadAsset {
    static constexpr bool isDownloading = false;
    static constexpr bool IsDownloaded(const Restaurant&) { return true; }
};
