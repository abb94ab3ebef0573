// What a street says: of tonight, above a level's goal, and why to come back to levels that are won.
#pragma once

#include <string>

struct StreetTalk {
    static std::string Tonight();             // empty: an evening like any other
    static std::string Chapter();             // where its story stands: "rush-2" is the second rush there
    static std::string MoreStars(int level);  // what they bring: new food, or tonight's mood
};
