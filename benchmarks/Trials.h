// What is measured. A trial runs in a new process, where nothing was seen before, and prints a line for each row of the
// table that it knows of: the row's name and one figure, or a series of them. Times are this thread's own, so that
// other programs count little.
#pragma once

#include <span>
#include <string_view>

struct Restaurant;

struct Trial {
    std::string_view name;
    void (*run)(const Restaurant& restaurant);  // throws what went wrong
    bool isInEveryRestaurant;
};

std::span<const Trial> Trials();
