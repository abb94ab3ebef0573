// The words of a street: what is special tonight, above a level's goal, and what new things come next.
#pragma once

#include <string>

struct StreetTalk {
    static std::string Tonight();  // what the street says of tonight; empty: an evening like any other
    static std::string Chapter();  // the chapter of tonight's story: "rush-2" is the second rush in this street

    // The next new thing for a player who goes on from this level: food, a dish, a kind of evening, the feast, gems for
    // the stars of this street, or the restaurant behind the gate. Only one thing is promised at a time, and never more
    // than what really comes.
    struct Promise {
        std::string words;  // empty: nothing new comes
        std::string picture;
        int wins = 0;  // how many wins it still takes
    };
    static Promise Ahead(int level);   // for a player at this level; 0: all stars are won
    static Promise OfSign(int level);  // for the sign over this level
};
