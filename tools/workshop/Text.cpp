/*
 * Turns a text element into a JSON description with its sample, font, size and colours, and works
 * out the point and the box where it stands. ReadDrawnText takes the styles from the element or
 * its groups, ReadLines splits the content into lines and finds their baselines, and the measured
 * font turns those baselines into a box. The size has to be known before the lines are read, since
 * lengths in em depend on it. A colour that can't be understood ends the reading with a Fault.
 */
#include "Text.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstdlib>
#include <map>
#include <string>
#include <vector>

#include "Complaints.h"
#include "Fonts.h"
#include "Numbers.h"

namespace {
double NumberIn(const std::string& text, double otherwise) {
    // atof stops at the first letter that is no part of the number, so "12px" gives 12.
    return text.empty() ? otherwise : std::atof(text.c_str());
}

// "#ffe27a" for everything that a drawing may call a colour.
std::string Colour(const std::string& value) {
    static const std::map<std::string, std::string, std::less<>> names{
        {"", "#000000"}, {"black", "#000000"}, {"white", "#ffffff"}, {"red", "#ff0000"}, {"gold", "#ffd700"}};
    if (const auto name = names.find(value); name != names.end()) return name->second;
    if (value.size() == 7 && value[0] == '#') return value;
    if (value.size() == 4 && value[0] == '#') {
        // Each digit is doubled: "#fa0" becomes "#ffaa00".
        return fmt::format("#{0}{0}{1}{1}{2}{2}", value[1], value[2], value[3]);
    }
    throw Fault(fmt::format("a text can't have the colour \"{}\"; write it as #rrggbb", value));
}

struct Lines {
    // Starts with one empty line, so that there is a last line to add words to from the beginning.
    std::vector<std::string> texts{""};
    double x = 0;
    double firstBaseline = 0;
    double lastBaseline = 0;

    std::string Sample() const {
        std::string all;
        for (const std::string& line : texts) all += (&line == &texts.front() ? "" : "\n") + line;
        return all;
    }
};

// Joins any run of spaces and line breaks into one space and drops those at the start of a line.
// As it looks at the end of the line so far, this also works across two spans. One space may
// remain at the end, which ReadLines takes off.
void AddWords(std::string& line, std::string_view text) {
    for (const char letter : text) {
        const bool isSpace = letter == ' ' || letter == '\n' || letter == '\t' || letter == '\r';
        if (!isSpace) line += letter;
        else if (!line.empty() && line.back() != ' ') line += ' ';
    }
}

double Length(const pugi::xml_attribute& attribute, double fontSize) {
    const std::string_view text = attribute.value();
    // With a font size of 20, "1.2em" gives 24, while "5" stays 5.
    return std::atof(text.data()) * (text.ends_with("em") ? fontSize : 1);
}

Lines ReadLines(const pugi::xml_node& text, double fontSize) {
    Lines lines;
    lines.x = text.attribute("x").as_double() + Length(text.attribute("dx"), fontSize);
    double baseline = text.attribute("y").as_double() + Length(text.attribute("dy"), fontSize);
    lines.firstBaseline = baseline;
    for (const pugi::xml_node& child : text.children()) {
        if (child.type() == pugi::node_element) {
            const double before = baseline;
            if (const auto y = child.attribute("y")) baseline = y.as_double();
            baseline += Length(child.attribute("dy"), fontSize);
            // Until there are words, a span moves the start of the text. After that, a changed
            // baseline begins a new line, and a span on the same baseline continues the current
            // one.
            if (lines.Sample().empty()) {
                lines.firstBaseline = baseline;
                if (const auto x = child.attribute("x")) lines.x = x.as_double();
            } else if (baseline != before) {
                lines.texts.emplace_back();
            }
            AddWords(lines.texts.back(), child.text().get());
        } else {
            AddWords(lines.texts.back(), child.value());
        }
    }
    for (std::string& line : lines.texts) {
        if (line.ends_with(' ')) line.pop_back();
    }
    lines.lastBaseline = baseline;
    return lines;
}
}  // namespace

DrawnText ReadDrawnText(const Styles& styles, const pugi::xml_node& text) {
    const auto style = [&](const char* property) { return styles.Value(text, property); };
    const double size = NumberIn(style("font-size"), 12);
    const std::string font = FirstFont(style("font-family"));
    const Lines lines = ReadLines(text, size);

    const FontMeasure measure = MeasureFont(font, size);
    const double width = text.attribute("data-width").as_double();
    // data-lines can ask for more room than the drawn lines take, but not for less.
    const int most = std::max(text.attribute("data-lines").as_int(1), static_cast<int>(lines.texts.size()));
    const double height = most * (measure.ascent + measure.descent);
    // The top is the first baseline less the ascent, the bottom the last baseline plus the
    // descent. With baselines 100 and 124, ascent 16 and descent 4, they are 84 and 128, and the
    // middle is 106.
    const double middle = (lines.firstBaseline + lines.lastBaseline + measure.descent - measure.ascent) / 2;

    const std::string anchor = style("text-anchor");
    const double before = anchor == "middle" ? 0.5 : anchor == "end" ? 1 : 0;

    DrawnText drawn;
    drawn.point = {lines.x, middle};
    // With x at 300 and a width of 200, the box starts at 300, 200 or 100 for a text that starts,
    // is centred or ends there.
    drawn.room = {lines.x - before * width, middle - height / 2, width, height};
    auto& about = drawn.about;
    if (const auto key = text.attribute("data-key")) about["key"] = key.value();
    about["sample"] = lines.Sample();
    about["font"] = font;
    about["size"] = Neat(size);
    about["colour"] = Colour(style("fill"));
    const std::string stroke = style("stroke");
    if (const double outline = NumberIn(style("stroke-width"), 1); !stroke.empty() && stroke != "none" && outline > 0) {
        about["outline"] = Neat(outline);
        about["outlineColour"] = Colour(stroke);
    }
    about["align"] = anchor == "middle" ? "center" : anchor == "end" ? "right" : "left";
    if (width > 0) about["width"] = Neat(width);
    if (most > 1) about["lines"] = most;
    return drawn;
}
