// Tells the daily goals and the achievements how a level ended.
#pragma once

struct LevelResult {
    static void Won();
    static void Lost();
};
