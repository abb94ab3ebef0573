// Counts how many of the map's videos for a gem the player has seen today. NextVideo tells when the next one comes.
#pragma once

struct VideosOfTheDay {
    static void dailySpine();     // on arrival at the map: a new day has new videos
    static bool CloseIfUsedUp();  // true: all of today's videos were watched, and the next one comes tomorrow
    static void CountOne();

    static void saveTimeAdsOnMap(int minutes);  // ends today's videos: the next one comes in so many minutes
};
