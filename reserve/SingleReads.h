// Single numbers and marks that are asked for now and then, outside of any loader.
#pragma once

#include <fmt/format.h>

#include <optional>
#include <string>
#include <string_view>

#include "core/state/SettingsList.h"
#include "core/storage/GameDatabase.h"
#include "core/storage/PreferenceKeys.h"
#include "engine/store/Preferences.h"
#include "ui/localisation/LocalizationText.h"

struct SingleReads {
    // How often "coming soon" may be tapped; 0: nothing is said.
    static int loadValueClickSoon() {
        const auto row = ConnectDB().Find("SELECT * FROM SingleParams WHERE Level = ?", 1);
        return row ? row->Int("ComingSoonTaps") : 0;
    }

    // A prize's number on the wheel; 0: there is no such prize.
    static int LoadWheelProb(const std::string& itemType) {
        const auto row = ConnectDB().Find("SELECT * FROM SpinWheel WHERE Item = ?", itemType);
        return row ? row->Int("Spin") : 0;
    }

    struct PackPrice {
        int Price_Coin, Price_Gem;
    };
    static std::optional<PackPrice> LoadFriceFromDB(const std::string& Name) {
        const auto row = ConnectDB().Find("SELECT * FROM CoinsGems WHERE Pack = ?", Name);
        if (!row) return {};
        return PackPrice{row->Int("Coins"), row->Int("Gems")};
    }

    // The value of a key in the settings list. From then on the preferences have it too.
    static std::string getValueFromKeyInPlist(const std::string& nameKey) {
        const std::string value = SettingsList::Text(nameKey);
        if (!value.empty()) Preferences::SetString(nameKey, value);
        return value;
    }

    static int GetCard() { return Preferences::GetInt("PlayerCard"); }
    static void AddCard(int number) { PreferenceKeys::Add("PlayerCard", number); }
    static int GetLanguage() { return Preferences::GetInt("Language", 1); }
    static void saveLanguage(int number) { Preferences::SetInt("Language", number); }

    // Doubles are stored as text, which loses nothing of them.
    static void SetDouble(std::string_view key, double value) { Preferences::SetString(key, DoubleToString(value)); }
    static std::string DoubleToString(double target) { return fmt::format("{}", target); }

    static const std::string& language() { return LocalizationText::GetLanguage(); }  // "EN"

    static int GetCurrent_XP() { return Preferences::GetInt("CurrentXP"); }
    static void SetCurrent_XP(int number) { Preferences::SetInt("CurrentXP", number); }
    static void AddCurrent_XP(int number) { SetCurrent_XP(GetCurrent_XP() + number); }

    static int getStar(std::string_view level) { return Preferences::GetInt(level); }
    static void isSaveStar(int star, std::string_view level) { Preferences::SetInt(level, star); }
    static void isSaveSomeThing(std::string_view ID) { Preferences::SetString(ID, ID); }
};
