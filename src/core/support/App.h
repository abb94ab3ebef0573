// The game as it is known outside: its name, its version, and where players find its makers.
#pragma once

struct App {
    static constexpr const char* name = "Tavolin";
    static constexpr const char* version = "1.0.0";
    static constexpr const char* supportMail = "support@tavolin.example";
    static constexpr const char* storePage = "https://tavolin.example/";  // where a newer version is to be had
    static constexpr const char* termsPage = "https://tavolin.example/terms";
    static constexpr const char* privacyPage = "https://tavolin.example/privacy";
};
