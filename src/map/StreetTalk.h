// What a street says of tonight, above a level's goal.
#pragma once

#include <string>

struct StreetTalk {
    static std::string Tonight();  // empty: an evening like any other
};
