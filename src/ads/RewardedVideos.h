// A service with videos that pay the player. This build has none; a test or a later build puts a service here.
#pragma once

#include <memory>

#include "core/support/Answer.h"

class RewardedVideos {
public:
    static inline std::shared_ptr<RewardedVideos> service;

    virtual ~RewardedVideos() = default;
    virtual bool IsReady() const = 0;
    virtual void Show(Answer<bool> isWatched) = 0;
};
