// What a street says: of tonight, above a level's goal, and what comes next.
#pragma once

#include <string>

struct StreetTalk {
    static std::string Tonight();  // empty: an evening like any other
    static std::string Chapter();  // where its story stands: "rush-2" is the second rush there

    // The next new thing for a player who goes on from this level: food, a dish, a kind of evening, the feast, gems for
    // the stars of this street, or the restaurant behind the gate. One at a time, and it is never more than what really
    // comes.
    struct Promise {
        std::string words;  // empty: there is none
        std::string picture;
        int wins = 0;  // to go until it comes
    };
    static Promise Ahead(int level);   // 0: all stars are won
    static Promise OfSign(int level);  // what the sign over this level stands for
};
