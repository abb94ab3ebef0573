// Brings prices and presents out of the game database to where the game looks for them. What the database lacks keeps
// the value it had.
#pragma once

struct EconomyReader {
    static void LoadAll();
    static void LoadTimesAds();        // how many free videos a day, and how far apart
    static void LoadValueParFromDB();  // what combos pay, and how many free videos there are

    struct Hand;  // may write these numbers in GameSetting; defined only where this reader needs it
};
