// The daily goals, by their numbers in the game database. What counts for each of them stands in Deeds.h.
// docs/adding.md tells how to add one.
#pragma once

enum class DailyType {
    // clang-format off
    Type1 = 1, Type2, Type3, Type4, Type5, Type6, Type7, Type8, Type9, Type10,
    Type11, Type12, Type13, Type14, Type15, Type16, Type17, Type18, Type19, Type20,
    Type21, Type22, Type23, Type24, Type25, Type26, Type27, Type28, Type29, Type30,
    Type31, Type32, Type33, Type34, Type35, Type36, Type37, Type38, Type39, Type40,
    Type41, Type42, Type43, Type44, Type45, Type46, Type47, Type48, Type49, Type50,
    Type51, Type52, Type53, Type54, Type55, Type56, Type57, Type58, Type59,
    AfterTheLast,
    // clang-format on

    // Names for the goals that the code asks for. The last three are hard goals.
    ServeGuests = Type4,
    WinAFewLevels = Type5,
    PleaseTheTeam = Type7,
    WatchVideos = Type8,
    WinSomeLevels = Type14,
    ServeManyGuests = Type22,
    WinManyLevels = Type23,
    WinLevelsForTicket = Type26,
};
constexpr int kDailyGoals = static_cast<int>(DailyType::AfterTheLast) - 1;
