// Turns the drawings in the assets folder into what the game loads.
#pragma once

#include <filesystem>
#include <vector>

class Complaints;

struct WorkOrder {
    std::filesystem::path from;
    std::filesystem::path also;  // drawings from elsewhere, which use the same pictures; mostly none
    std::filesystem::path to;
    std::vector<double> sharpness{1, 1.5, 2, 3};  // pixels per canvas unit; one set of sheets for each
    bool contactSheet = false;
};

void Build(const WorkOrder& order, Complaints& complaints);
