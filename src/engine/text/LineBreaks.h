// Breaks a text into lines where its readers would pause.
#pragma once

#include <cstddef>
#include <span>
#include <string_view>
#include <vector>

#include "engine/text/Fonts.h"

struct Line {
    std::size_t from = 0;  // the line's first glyph; to: behind its last one
    std::size_t to = 0;
    float width = 0;  // without the spaces at its end
};

float Widest(std::span<const Line> lines);

// A text of size 1 as one endless line, and how it breaks.
class Setting {
public:
    // Each letter may have a size of its own, compared with its neighbours.
    Setting(const Face& face, std::u32string_view letters, std::span<const float> sizes);

    std::span<const Glyph> Glyphs() const { return glyphs_; }

    // Breaks into as few lines as possible, and fills each as far as possible. A word that is wider than the room
    // sticks out.
    std::vector<Line> Fill(float room) const;
    // Breaks into as many lines as Fill, but prefers the end of a sentence or a clause, and else makes the lines nearly
    // equal: centred text looks better like that than with a full line above a single word.
    std::vector<Line> Ease(float room) const;

private:
    // Where a line may end, and how much a break there disturbs the reader: not at all after a sentence.
    struct Stop {
        std::size_t at = 0;  // the first glyph of the next line
        float stumble = 0;
    };

    Line LineOf(std::size_t from, std::size_t to) const;
    std::vector<Line> Fill(std::span<const Stop> stops, std::size_t from, float room) const;
    std::vector<Line> Ease(std::span<const Stop> stops, std::size_t from, float room) const;

    std::vector<Glyph> glyphs_;
    std::vector<float> pens_;             // where each glyph begins
    std::vector<std::size_t> inked_;      // where the visible part ends before each glyph
    std::vector<std::vector<Stop>> all_;  // the stops of each paragraph, the last of which is its end
};
