// Notes a property of the player, by which the events can be grouped.
#pragma once

#include <string>

#include "ads/EventLog.h"

struct MyFirebase {
    static void SetUserProperty(std::string_view name, std::string_view value) {
        EventLog::Add("user_property", {{std::string(name), std::string(value)}});
    }
};
