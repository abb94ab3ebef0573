// All pictures at one sharpness (pixels per canvas unit): the sheets of each folder, and the list that finds them.
#pragma once

#include <filesystem>
#include <map>
#include <nlohmann/json.hpp>
#include <string>
#include <vector>

#include "Packer.h"
#include "Piece.h"
#include "Sheet.h"

// The pictures that are packed together, because they are seen together.
struct ArtFolder {
    struct Place {
        int sheet = 0;
        int x = 0;
        int y = 0;
        int width = 0;
        int height = 0;
        double left = 0;
        double top = 0;
        double fullWidth = 0;
        double fullHeight = 0;
        std::vector<double> stretch;
    };
    std::map<std::string, Place> pictures;
    std::vector<PackSize> sheets;
};

using ArtList = std::map<std::string, ArtFolder>;

// "screens/boot/Panel" lies in the sheets of "screens/boot".
std::string FolderOf(const std::string& picture);

class Art {
public:
    Art(const std::filesystem::path& to, double sharpness);

    double Sharpness() const { return sharpness_; }
    const std::filesystem::path& Where() const { return where_; }
    std::filesystem::path SheetFile(const std::string& folder, int number) const;

    // What an earlier run left behind; nothing when the list or a sheet of it is missing.
    ArtList ReadList() const;
    void WriteList(const ArtList& folders) const;

    // Writes the sheets of one folder. Pieces that look the same share a place.
    ArtFolder WriteFolder(const std::string& name, const std::map<std::string, Piece>& pieces) const;
    // Takes pictures back out of the sheets.
    std::map<std::string, Piece> ReadFolder(const std::string& name, const ArtFolder& folder) const;

private:
    std::filesystem::path where_;
    double sharpness_;
};
