/*
 * Reads the table of places row by row, and decides whether a text has room in one of them. Fits
 * lets TextLayout set the text in the place's width and height, then compares the size that comes
 * out with the size the place asks for.
 */
#include "Places.h"

#include <fmt/format.h>

#include <fstream>
#include <sstream>

#include "engine/text/TextLayout.h"

namespace {
// What is set smaller than this part of its size is hard to read beside its neighbours.
constexpr float kSmallest = 0.66f;
}  // namespace

Places ReadPlaces(const std::filesystem::path& file, Faults& faults) {
    Places places;
    const std::string name = file.filename();
    std::ifstream source(file);
    if (!source) faults.push_back({name, 0, "", "", "this file can't be read"});
    int number = 0;
    for (std::string line; std::getline(source, line);) {
        ++number;
        std::istringstream row(line.substr(0, line.find('#')));
        std::string place;
        if (!(row >> place) || place == "Place") continue;
        Place room;
        // A number that can't be read stops the row here, so the font stays empty and the check
        // below reports it.
        row >> room.size >> room.width >> room.lines >> std::ws;
        std::getline(row, room.font);
        room.font.erase(room.font.find_last_not_of(' ') + 1);
        if (room.size <= 0 || room.width <= 0 || room.lines < 1 || room.font.empty())
            faults.push_back({name, number, place, "", "a place has a size, a width, a number of lines and a font"});
        // A faulty place is kept too, so that CheckTexts knows its name; a second row with the
        // same name replaces the first.
        places[place] = room;
    }
    return places;
}

bool Fits(const std::string& text, const Place& place) {
    const Fonts::Measure measure = Fonts::MeasureOf(place.font);
    const float height = (measure.ascent + measure.descent) * place.size * static_cast<float>(place.lines);
    const TextStyle style{.font = place.font, .size = place.size, .lines = place.lines, .isParagraph = place.lines > 1};
    const TextLayout layout = TextLayout::Of(text, style, {0, 0, place.width, height});
    // At size 30 the letters may shrink to about 19.8, but no further.
    return layout.size >= place.size * kSmallest;
}
