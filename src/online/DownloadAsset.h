// The restaurants' pictures and sounds. All nine come with the game, so nobody waits for a download.
#pragma once

#include <string>

#include "core/rules/Restaurants.h"
#include "core/support/Answer.h"

struct DownloadAsset {
    static constexpr bool isDownloading = false;
    static constexpr bool IsDownloaded(const Restaurant&) { return true; }

    // Whoever fetches a picture, and answers with the name under which it can be shown; with none, if it didn't come.
    // This build has nobody.
    static inline std::function<void(const std::string& url, const Answer<std::string>& picture)> fetchPicture;
};
