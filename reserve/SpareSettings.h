// What further buttons of the settings could do. No drawing has them.
#pragma once

class Object;
class SettingSoundMusic;

struct SpareSettings {
    // The ten languages stand in a ring.
    static void OnClickLanguageButton();
    static void OnClickNextButton();
    static void OnClickPreviousButton();

    // Less (0) and more (1).
    static void PressBtnSound(SettingSoundMusic& row, int num);
    static void PressBtnMusic(SettingSoundMusic& row, int num);

    static void LogoutFB();  // only tells that there is no network

    // A notice of what the game will get.
    static void showComingSoon(Object& commingSoon);
    static void hideComingSoon(Object& commingSoon);
};
