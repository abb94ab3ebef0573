// The source files below the assets folder, each read once. Names are relative to it: "pictures/parts/coin.svg".
#pragma once

#include <cstdint>
#include <filesystem>
#include <map>
#include <string>
#include <vector>

class Sources {
public:
    // What lies in the second folder counts as if it lay in the first.
    explicit Sources(std::filesystem::path assets, const std::filesystem::path& also = {});

    // Names of all files in a folder and below it, in alphabetical order.
    std::vector<std::string> In(const std::string& folder, const std::string& ending) const;

    bool Has(const std::string& file) const { return files_.contains(file); }
    const std::string& Text(const std::string& file) const;  // throws a Fault when there is no such file
    std::uint64_t PrintOf(const std::string& file) const;    // 0: there is no such file
    std::uint64_t PrintOfAll() const;
    const std::filesystem::path& Folder() const { return assets_; }

    // What a drawing means by "../parts/coin.svg". A file outside of the assets folder is a Fault.
    static std::string Resolve(const std::string& from, const std::string& reference);

private:
    struct File {
        std::string text;
        std::uint64_t print;
    };

    void Read(const std::filesystem::path& from);

    std::filesystem::path assets_;
    std::map<std::string, File> files_;
};
