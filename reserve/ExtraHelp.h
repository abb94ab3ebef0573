// What the store's shelf would tell of more time and more guests. They are only sold in the evening that needs them.
#pragma once

struct ExtraHelp {
    static void ShowInfoOnTime();
    static void ShowInfoOnGuests();
};
