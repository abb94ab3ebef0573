/*
 * Reads drawings from JSON assets into trees of parts and builds objects from them. The trees stay
 * in one map by name, so building and listing pictures share a single read until the map is
 * emptied. A part may name a figure, which is itself a drawing under "figures/"; building and
 * listing both fetch it through the same lookup and go down into it. JSON faults are logged and
 * reported here instead of being thrown on to the caller.
 */
#include "engine/stage/Drawing.h"

#include <map>
#include <nlohmann/json.hpp>
#include <set>

#include "engine/picture/Figure.h"
#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/store/Files.h"
#include "engine/store/Log.h"
#include "engine/store/Trouble.h"
#include "engine/text/Text.h"

namespace {
using Json = nlohmann::json;

struct Writing {
    TextStyle style;
    Colour colour;
    std::string key;
    std::string sample;
};

// One object as it was drawn, with what it holds.
struct Part {
    std::string name;
    Vec2 position;
    Vec2 scale{1, 1};
    float turn = 0;
    float alpha = 1;
    Rect rect;
    Hold hold = Hold::Middle;
    bool isHidden = false;
    bool isArea = false;
    bool letsThrough = false;
    std::string picture;
    std::string figure;
    std::string animation;
    std::optional<Writing> text;
    std::vector<Part> children;
};

// The transparent comparator lets find take a string_view without making a string. A map also
// leaves its vectors in place when others are added, which BuildPart and AddPictures rely on: they
// walk one drawing while Find inserts the next.
std::map<std::string, std::vector<Part>, std::less<>> drawings;

Hold HoldOf(const std::string& word) {
    if (word == "left") return Hold::Left;
    if (word == "right") return Hold::Right;
    return word == "stretch" ? Hold::Stretch : Hold::Middle;
}

Colour ColourOf(const std::string& code) {
    // A leading # is skipped, and each cast keeps the lowest eight bits: "#4a0f2c" gives 0x4a,
    // 0x0f and 0x2c, which is 74, 15 and 44. Alpha stays at 255.
    const auto value = static_cast<std::uint32_t>(std::strtoul(code.c_str() + code.starts_with('#'), nullptr, 16));
    return {static_cast<std::uint8_t>(value >> 16), static_cast<std::uint8_t>(value >> 8),
            static_cast<std::uint8_t>(value)};
}

Writing ReadWriting(const Json& json) {
    Writing writing;
    writing.key = json.value("key", "");
    writing.sample = json.value("sample", "");
    writing.colour = ColourOf(json.value("colour", "#ffffff"));
    TextStyle& style = writing.style;
    style.font = json.value("font", style.font);
    style.size = json.value("size", style.size);
    style.outline = json.value("outline", 0.0f);
    style.outlineColour = ColourOf(json.value("outlineColour", "#4a0f2c"));
    style.lines = json.value("lines", 1);
    // No field is read for this: a line break in the sample is what makes the text a paragraph.
    style.isParagraph = writing.sample.find('\n') != std::string::npos;
    const std::string align = json.value("align", "center");
    style.align = align == "left" ? Align::Left : align == "right" ? Align::Right : Align::Center;
    return writing;
}

Part ReadPart(const Json& json) {
    Part part;
    part.name = json.value("name", "");
    part.position = {json.value("x", 0.0f), json.value("y", 0.0f)};
    part.turn = json.value("turn", 0.0f);
    part.alpha = json.value("alpha", 1.0f);
    part.hold = HoldOf(json.value("hold", ""));
    part.isHidden = json.value("hidden", false);
    part.isArea = json.value("area", false);
    part.letsThrough = json.value("through", false);
    part.picture = json.value("picture", "");
    part.figure = json.value("figure", "");
    part.animation = json.value("animation", "");
    // A list that is too short makes at() throw, which ends the reading of the whole drawing in
    // Find.
    if (const auto scale = json.find("scale"); scale != json.end()) part.scale = {scale->at(0), scale->at(1)};
    if (const auto rect = json.find("rect"); rect != json.end())
        part.rect = {rect->at(0), rect->at(1), rect->at(2), rect->at(3)};
    if (const auto text = json.find("text"); text != json.end()) part.text = ReadWriting(*text);
    if (const auto children = json.find("children"); children != json.end())
        for (const Json& child : *children) part.children.push_back(ReadPart(child));
    return part;
}

const std::vector<Part>& Find(std::string_view name) {
    if (const auto known = drawings.find(name); known != drawings.end()) return known->second;
    // The entry is made before the file is read, so a missing or broken file is reported once and
    // not again at each build.
    std::vector<Part>& parts = drawings[std::string(name)];
    const std::filesystem::path file = Files::Assets() / (std::string(name) + ".json");
    const auto text = Files::Read(file);
    if (!text) {
        Log::Error("{}: is missing", file.string());
        Trouble::Report(Trouble::GameFile, file);
    }
    try {
        // A missing file has been reported above; the empty drawing takes its place so that
        // parsing does not report it a second time.
        const Json drawing = Json::parse(text.value_or(R"({"objects": []})"));
        // Parts are added one by one, so those read before a fault stay in the drawing.
        for (const Json& object : drawing.at("objects")) parts.push_back(ReadPart(object));
    } catch (const Json::exception& fault) {
        Log::Error("{}: {}", file.string(), fault.what());
        Trouble::Report(Trouble::GameFile, file);
    }
    return parts;
}

void Write(Object& object, const Writing& writing) {
    Text& text = object.Add<Text>(writing.style, writing.sample);
    text.colour = writing.colour;
    if (!writing.key.empty() && Drawing::label) Drawing::label(text, writing.key);
}

// All parts of a figure that only decorates let taps through.
void BuildPart(const Part& part, Object& inside, bool letsThrough = false) {
    Object& object = inside.AddChild(part.name);
    // Hidden before anything is added, because an active object wakes new components at once and
    // new children take over its state.
    if (part.isHidden) object.Hide();
    object.position = part.position;
    object.scale = part.scale;
    object.turn = part.turn;
    object.alpha = part.alpha;
    object.rect = part.rect;
    object.hold = part.hold;
    // A part gets one of these at most: with both a picture and a text, it shows the picture
    // alone.
    if (!part.picture.empty()) object.Add<Image>(part.picture).catchesTouch = !part.letsThrough && !letsThrough;
    else if (part.text) Write(object, *part.text);
    else if (part.isArea) object.Add<Area>();
    for (const Part& child : part.children) BuildPart(child, object, letsThrough);
    if (part.figure.empty()) return;
    // The part's own letsThrough counts for the limbs of its figure, not for its children above.
    // Once set, it is handed down through nested figures too.
    for (const Part& limb : Find("figures/" + part.figure)) BuildPart(limb, object, letsThrough || part.letsThrough);
    // Added last, so that the limbs are there if the object is active and the component wakes at
    // once.
    object.Add<Figure>(part.animation);
}

// Takes the same way down as BuildPart and includes hidden parts, since they may be shown later.
// The set drops repeated names, and the figures fetched here need no reading when the drawing is
// built.
void AddPictures(const std::vector<Part>& parts, std::set<std::string>& names) {
    for (const Part& part : parts) {
        if (!part.picture.empty()) names.insert(part.picture);
        if (!part.figure.empty()) AddPictures(Find("figures/" + part.figure), names);
        AddPictures(part.children, names);
    }
}
}  // namespace

// The result comes from the list alone, so a drawing without objects gives false as well.
bool Drawing::Build(std::string_view name, Object& inside) {
    const std::vector<Part>& parts = Find(name);
    for (const Part& part : parts) BuildPart(part, inside);
    return !parts.empty();
}

std::vector<std::string> Drawing::PicturesOf(std::string_view name) {
    std::set<std::string> names;
    // An empty name means that there is no drawing, as for a scene without one or when nothing
    // lingers. Without this test Find would go looking for a file.
    if (!name.empty()) AddPictures(Find(name), names);
    return {names.begin(), names.end()};
}

// Ends every reference that Find has given out, so it must not run while a drawing is being built.
void Drawing::ForgetAll() { drawings.clear(); }
