// What is wrong with a text, said in one line.
#pragma once

#include <string>
#include <vector>

struct Fault {
    std::string file;
    int line = 0;
    std::string key;
    std::string language;
    std::string reason;
};
using Faults = std::vector<Fault>;

// map.txt:12: ui_63 DE: there is no text
std::string Describe(const Fault& fault);
