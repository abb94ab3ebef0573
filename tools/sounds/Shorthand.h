// Abbreviations in a score, so that an accompaniment is written down once:
//
//     m: $F = [ACFc]                a chord
//     m: $strum = z2 *2 z * *2      a bar for any chord
//     $strum($F $Dm $Bb $F)         four bars of it
//     $brushes(8)                   eight bars of a pattern without a chord
#pragma once

#include <map>
#include <string>

class Shorthand {
public:
    // The line in plain ABC notation; a line that explains an abbreviation becomes a remark.
    std::string WriteOut(const std::string& line);

private:
    std::string Expand(std::string text) const;

    // Longer names first, so that $F7 isn't taken for $F.
    struct Longer {
        bool operator()(const std::string& a, const std::string& b) const {
            return a.size() != b.size() ? a.size() > b.size() : a < b;
        }
    };
    std::map<std::string, std::string, Longer> meanings;
};
