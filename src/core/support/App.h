// The game as it is known outside: its name, its version, and where players find its makers.
#pragma once

#include <string>

struct App {
    static constexpr const char* name = "Tavolin";
    static constexpr const char* version = "1.0.0";
    static constexpr const char* database = "QVandroid1_1_7.db";  // the file with the game's numbers

    // From the settings list. Buttons that would open an empty one are hidden; the game itself shows the terms and the
    // privacy notice.
    static inline std::string supportMail;
    static inline std::string storePage;  // where a newer version is to be had
    static inline std::string comingSoonPicture;
    static inline std::string termsPage;
    static inline std::string privacyPage;
};
