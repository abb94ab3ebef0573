// Opens pages and mails in the program that the player uses for them.
#pragma once

#include <functional>
#include <string>

struct Links {
    // Only http, https and mailto. False: nothing was opened.
    static bool Open(const std::string& link);

    // For tests: takes the link instead of the device.
    static inline std::function<void(const std::string& link)> opened;
};
