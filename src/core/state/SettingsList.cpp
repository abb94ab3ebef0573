#include "core/state/SettingsList.h"

#include <plist/plist.h>

#include <filesystem>
#include <memory>
#include <optional>

#include "core/storage/PreferenceKeys.h"
#include "engine/store/Files.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"
#include "engine/text/Markup.h"

namespace {
using List = std::unique_ptr<void, decltype(&plist_free)>;

Stored<std::string> content{"KEY_CONTENT_PLIST", PreferenceKey::Device};

// Whether the whole file is text: bytes that were damaged on the way or on the disk are no letters.
bool IsWritten(const std::string& text) { return Markup::Read(text).letters.find(U'\xfffd') == std::u32string::npos; }

// The settings in that text. None if the text is anything but a list of keys and values.
List Parse(const std::string& text) {
    plist_t root = nullptr;
    plist_from_xml(text.data(), static_cast<uint32_t>(text.size()), &root);
    List list(root, plist_free);
    if (list && (plist_get_node_type(list.get()) != PLIST_DICT || !IsWritten(text))) list.reset();
    return list;
}

std::optional<std::string> TextOf(plist_t value) {
    if (!value) return {};
    if (plist_get_node_type(value) == PLIST_STRING) return plist_get_string_ptr(value, nullptr);
    if (plist_get_node_type(value) != PLIST_UINT) return {};
    uint64_t number = 0;
    plist_get_uint_val(value, &number);
    return std::to_string(static_cast<int64_t>(number));
}

// The first list that can be read: the fetched one, or else the game's own.
List Read() {
    for (const std::filesystem::path& file :
         {std::filesystem::path(SettingsList::fetched.Get()), Files::Assets() / "settings.plist"}) {
        const auto text = file.empty() ? std::nullopt : Files::Read(file);
        if (!text) continue;
        if (List list = Parse(*text)) {
            content = *text;
            return list;
        }
        Log::Error("{} is no property list", file.string());
    }
    return {nullptr, plist_free};
}
}  // namespace

void SettingsList::saveContentPlist() {
    const List list = Read();
    if (!list) return Log::Error("There are no settings to read: all of them stay as they are");
    for (const auto& [key, known] : PreferenceKeys::All()) {
        if (known.home != PreferenceKey::Setting) continue;
        const auto text = TextOf(plist_dict_get_item(list.get(), key.c_str()));
        if (text) Preferences::SetString(key, *text);
        else Log::Warn("The settings list has no text or number for \"{}\"", key);
    }
    isCompleteDownloadPlist = true;
}

std::string SettingsList::Text(const std::string& key) {
    if (PreferenceKeys::Is(key, PreferenceKey::Setting) && Preferences::HasKey(key)) return Preferences::GetString(key);
    const List list = Parse(content.Get());
    return list ? TextOf(plist_dict_get_item(list.get(), key.c_str())).value_or("") : "";
}
