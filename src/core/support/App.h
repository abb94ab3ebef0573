// The game's name and version, as they are known outside. The settings list tells where players find its makers.
#pragma once

struct App {
    static constexpr const char* name = "Tavolin";
    static constexpr const char* version = "1.0.0";
    static constexpr const char* database = "QVandroid1_1_7.db";  // the file with the game's numbers
};
