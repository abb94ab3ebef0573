// The game as it is known outside: its name and its version. Where players find its makers, the settings list says.
#pragma once

struct App {
    static constexpr const char* name = "Tavolin";
    static constexpr const char* version = "1.0.0";
    static constexpr const char* database = "QVandroid1_1_7.db";  // the file with the game's numbers
};
