// What the bars above a kitchen and above the map could tell, too.
#pragma once

struct SpareBars {
    // In a level the bar fills towards the goal with dishes, or with customers who brought a heart.
    static inline int Current_Gems = 0;
    static inline int Current_Heart = 0;
    static void updateProgressGem();
    static void updateProgressHeart();

    // For the bar above the map.
    static inline float _timeAds = 5;                // minutes between two videos for a free gem
    static void onUpdateCoinGem(int coin, int gem);  // the purse as it was before these came in
    static void ResetHeart(float seconds);           // after so many seconds all hearts are back
    static void saveTimeAds();                       // a short wait for the next free video
};
