// What the last run built, and from what: the next one draws only what changed since.
#pragma once

#include <cstdint>
#include <filesystem>
#include <map>
#include <set>
#include <string>
#include <vector>

class Sources;

class Memory {
public:
    struct Made {
        std::uint64_t print = 0;     // of everything that had a part in it
        std::set<std::string> uses;  // the files that had a part in it
    };

    // Forgets everything when another program or another order wrote it.
    static Memory Read(const std::filesystem::path& file, std::uint64_t program);
    void Write(const std::filesystem::path& file, std::uint64_t program) const;

    // Whether the picture or the scene would come out as it did the last time.
    bool StillHolds(const std::string& name, const Sources& sources) const;
    void Remember(const std::string& name, const std::set<std::string>& uses, const Sources& sources);

    std::uint64_t everything = 0;  // all sources together; 0 when the last run had complaints
    std::map<std::string, Made> made;
    std::set<std::string> scenes;  // "screens/boot": those that have a tree
};

// This program with all that it was built from: a new version draws everything anew.
std::uint64_t PrintOfProgram();
