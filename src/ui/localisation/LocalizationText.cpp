/*
 * Reads a language's texts from an XML file into a table and looks them up by key. The first
 * lookup loads the table; a change of language loads it again, and then refreshes the labels in
 * the scene and among the kept objects. Missing and faulty texts are logged, and a notice takes
 * their place on the screen.
 */
#include "ui/localisation/LocalizationText.h"

#include <fmt/format.h>

#include <cctype>
#include <pugixml.hpp>

#include "engine/stage/Drawing.h"
#include "engine/stage/Stage.h"
#include "engine/store/Files.h"
#include "engine/store/Log.h"
#include "engine/store/Trouble.h"
#include "engine/text/Endings.h"
#include "engine/text/Fonts.h"
#include "engine/text/Text.h"
#include "ui/localisation/Languages.h"
#include "ui/localisation/TranslatedText.h"

namespace {
using Table = LocalizationText::Table;

constexpr std::string_view kMotherTongue = "EN";

// Removes stray braces. The game puts values into a text at {0}, {1}, …, and any other brace would stop it from doing
// so.
bool DropStrayBraces(std::string& text) {
    const std::size_t length = text.size();
    for (std::size_t at = text.find_first_of("{}"); at != std::string::npos; at = text.find_first_of("{}", at)) {
        // A gap has exactly one digit: "{0}" stays, but "{10}" loses both braces and becomes "10".
        // The cast is needed since isdigit isn't defined for negative values, which a char of a
        // UTF-8 letter can have.
        const bool isGap = text[at] == '{' && at + 2 < text.size() &&
                           std::isdigit(static_cast<unsigned char>(text[at + 1])) && text[at + 2] == '}';
        // After an erase the next character has moved to this place, so the search goes on from
        // here: "{{0}" becomes "{0}".
        if (isGap) at += 3;
        else text.erase(at, 1);
    }
    return text.size() < length;
}

// Adds a text. A faulty one shows on the screen what is wrong with it.
void AddEntry(Table& table, const std::string& key, std::string text) {
    if (DropStrayBraces(text)) Log::Error("the text \"{}\" has a stray brace", key);
    // Comes after the braces are dropped, as a text of nothing but stray braces is empty by now.
    if (text.empty()) text = "No Text for " + key + " found";
    const auto [entry, isNew] = table.try_emplace(key, std::move(text));
    // try_emplace keeps the first text, so it is overwritten here: a key used twice shows neither
    // of its texts.
    if (!isNew) entry->second = key + " has been found multiple times in the XML allowed only once!";
}

Table ReadTable(std::string_view language) {
    Table table;
    const std::filesystem::path file = Files::Assets() / "texts" / (std::string(language) + ".xml");
    const auto source = Files::Read(file);
    pugi::xml_document document;
    const pugi::xml_parse_result result =
        source ? document.load_buffer(source->data(), source->size()) : pugi::xml_parse_result{};
    // A default parse result counts as failed, so a file that can't be read comes here as well as
    // one that can't be parsed.
    if (!result) {
        Log::Error("{}: {}", file.string(), source ? result.description() : "is missing");
        Trouble::Report(Trouble::GameFile, file);
        return table;
    }
    // The first element below the root holds the texts, whatever its name. Without one the loop
    // finds nothing, and the table stays empty.
    const pugi::xml_node section = document.document_element().find_child(
        [](const pugi::xml_node& node) { return node.type() == pugi::node_element; });
    for (const pugi::xml_node entry : section.children("TextKey")) {
        const std::string key = entry.attribute("name").value();
        if (key.empty()) Log::Error("{}: a text without a name: \"{}\"", file.string(), entry.text().get());
        else
            for (const pugi::xml_node content : entry) AddEntry(table, key, content.text().get());
    }
    return table;
}

// Looks at what is below the object, not at the object itself. Labels that are switched off ignore
// Refresh, and catch up when they are enabled.
void Relabel(const Object& inside) {
    for (const auto& object : inside.Everything()) {
        if (TranslatedText* label = object->Get<TranslatedText>()) label->Refresh();
        Relabel(*object);
    }
}
}  // namespace

const std::string& LocalizationText::GetText(std::string_view key) {
    const Table& table = GetContent();
    if (const auto entry = table.find(key); entry != table.end()) return entry->second;
    // The notice is kept in a table because the caller gets a reference, which later insertions
    // leave valid. It also means that each missing key is logged once per loading.
    const auto [missing, isNew] = missing_.try_emplace(std::string(key));
    if (isNew) {
        Log::Error("there is no text \"{}\" in {}", key, language);
        missing->second = fmt::format("{}[{}] No Text defined", key, language);
    }
    return missing->second;
}

std::string LocalizationText::Fill(std::string_view key, fmt::format_args values) {
    try {
        // The endings come last, since they depend on the numbers that have been put in.
        return WithEndings(fmt::vformat(GetText(key), values), language);
    } catch (const fmt::format_error&) {
        // A "{2}" with only two values ends up here, and the text is shown with its gaps unfilled.
        Log::Once("the text \"{}\" has a gap that the game doesn't fill", key);
        return GetText(key);
    }
}

const Table& LocalizationText::GetContent() {
    if (!isLoaded_) CreateContent();
    return _content;
}

void LocalizationText::CreateContent() {
    _content = ReadTable(language);
    // Only the words are borrowed. The language itself stays as chosen, also for endings and
    // fonts.
    if (_content.empty() && language != kMotherTongue) _content = ReadTable(kMotherTongue);
    // The notices name the old language, so they go with its table.
    missing_.clear();
    isLoaded_ = true;
    Fonts::Speak(language);
}

void LocalizationText::SetLanguage(std::string_view code) {
    Language(code);
    // Stored even if Language has returned early because this language is already in use.
    GameSupport::playersLanguage = std::string(code);
}

void LocalizationText::Language(std::string_view code) {
    if (language == code) return;
    language = code;
    // Needs the new code in language, and must run before the labels below ask for their words.
    CreateContent();
    Relabel(Stage::Scene());
    Relabel(Stage::Kept());
}

void LocalizationText::LabelDrawings() {
    Drawing::label = [](Text& text, const std::string& key) { Translate::SetTextItem(&text, key); };
}
