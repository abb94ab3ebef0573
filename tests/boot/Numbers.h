// The ground for tests of the game's numbers: a new player, and the real game database, or one of its own to spoil.
#pragma once

#include <SQLiteCpp/SQLiteCpp.h>
#include <fmt/format.h>
#include <unistd.h>

#include <filesystem>
#include <string>

#include "core/wallet/GameConstan.h"
#include "engine/store/Files.h"
#include "tests/BuiltAssets.h"
#include "tests/core/NewPlayer.h"

class Numbers : public NewPlayer {
protected:
    Numbers() { Files::SetAssets(kNumbers); }
    ~Numbers() override {
        Files::SetAssets({});
        std::filesystem::remove_all(folder);
    }

    // From here on the game reads a copy in which this was done.
    void Change(const std::string& statements) {
        const auto file = folder / std::to_string(++changes_) / GameConstan::dataName;
        std::filesystem::create_directories(file.parent_path());
        std::filesystem::copy(Files::Assets() / GameConstan::dataName, file);
        SQLite::Database(file, SQLite::OPEN_READWRITE).exec(statements);
        Files::SetAssets(file.parent_path());
    }

    static inline const std::string kNumbers = kBuiltAssets;
    const std::filesystem::path folder =
        std::filesystem::temp_directory_path() / fmt::format("numbers-test-{}", getpid());

private:
    static inline int changes_ = 0;  // each copy in a folder of its own, since an open file isn't read again
};
