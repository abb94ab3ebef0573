// A picture of each step of each lesson, taken once the cook has come and his words stand still. It is named after the
// scene, the words and what is pointed at, so the same step has the same name in every language and at every size.
#pragma once

#include <filesystem>
#include <string>
#include <utility>

class Album {
public:
    explicit Album(std::filesystem::path folder) : folder_(std::move(folder)) {}

    // In every frame. True: the step on the screen has no picture yet, and the player should keep still until it has.
    bool TakeDuePicture();

private:
    std::filesystem::path folder_;
    std::string step_;  // the step that is on the screen
    double since_ = 0;
    bool isDue_ = false;
};

void Photograph(const std::filesystem::path& file);
