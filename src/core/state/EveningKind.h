// What kind of evening a kitchen opens for. Others don't ask for the kind, but for what follows from it:
//
//     if (GameSetting.costsHeart) …
//
// LevelReader chooses it. A new kind is one more row at the end.
#pragma once

struct EveningKind {
    bool isDecorate = false;   // the player decorates
    bool isEndlessLv = false;  // a night shift

    bool hasGuests = true;        // guests come, and are cooked for
    bool hasGoal = true;          // the player wins a star by reaching it
    bool hasMood = true;          // the room and the guests show the level's mood: "rush", "families"
    bool hasLessons = true;       // the cook explains what this level brings
    bool takesBoosters = true;    // boosters that the player has chosen before the evening work in it
    bool costsHeart = true;       // when the player loses or leaves
    bool countsDishes = true;     // its statistics tell what was served and thrown away
    bool dealsOrders = true;      // from the level's deck; else they are drawn freely
    bool decorationPays = true;   // the room brings more coins, and now and then a gem
    bool endsWithMishap = false;  // any mishap ends the evening; else only one that the goal forbids

    static const EveningKind ForStar, Night, Decorating;
};

inline constexpr EveningKind EveningKind::ForStar{};
inline constexpr EveningKind EveningKind::Night{.isEndlessLv = true,
                                                .hasGoal = false,
                                                .hasMood = false,
                                                .hasLessons = false,
                                                .takesBoosters = false,
                                                .costsHeart = false,
                                                .countsDishes = false,
                                                .dealsOrders = false,
                                                .decorationPays = false,
                                                .endsWithMishap = true};
inline constexpr EveningKind EveningKind::Decorating{
    .isDecorate = true, .hasGuests = false, .hasGoal = false, .hasMood = false};
