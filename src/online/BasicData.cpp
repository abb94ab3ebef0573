/*
 * Sums up a player's progress in a few numbers, with a time and a device name, from this device,
 * the cloud save or the account's copy. AccountSync compares such summaries to see whether the
 * player has anything to choose. The list of keys serves both the reading of the account's copy
 * and Tells, so an entry added there takes effect in both.
 */
#include "online/BasicData.h"

#include <unistd.h>

#include <algorithm>
#include <cstdio>
#include <ctime>
#include <map>
#include <stdexcept>

#include "core/wallet/GameConstan.h"
#include "online/DataLoginUtils.h"
#include "online/DebugHelper.h"
#include "online/ModelConfigSync.h"
#include "online/PlayerGameData.h"
#include "online/ServerCopy.h"

namespace {
using ServerCopy::Json;

// Reads "2024-05-17 21:30:00" or "2024-05-17T21:30:00.5+02:00". A time without a zone is world time.
std::optional<DateTime> LocalTimeOf(std::string text) {
    constexpr std::size_t kDate = 10, kDateAndTime = 19;
    if (text.size() == kDate) text += " 00:00:00";
    if (text.size() < kDateAndTime) return {};
    // Both spellings now have a space here, and the cut after 19 characters drops fractions and
    // zone before parsing.
    text[kDate] = ' ';
    const auto moment = DateTime::Parse(text.substr(0, kDateAndTime));
    if (!moment) return {};
    std::tm parts{};
    parts.tm_year = moment->year - 1900;
    parts.tm_mon = moment->month - 1;
    parts.tm_mday = moment->day;
    parts.tm_hour = moment->hour;
    parts.tm_min = moment->minute;
    parts.tm_sec = moment->second;
    // timegm takes the parts as world time, where mktime would apply the device's own zone.
    std::time_t seconds = timegm(&parts);
    // The search starts behind the time, or the hyphens of the date would pass for the sign of a
    // zone.
    if (const std::size_t zone = text.find_first_of("+-", kDateAndTime); zone != std::string::npos) {
        const auto ahead = DateTime::Parse("2000-01-01 " + text.substr(zone + 1) + ":00");
        if (!ahead) return {};
        // A zone ahead of world time is subtracted: 21:30 at +02:00 is 120 minutes earlier, 19:30,
        // in world time. With a minus the minutes are added.
        seconds -= std::time_t{text[zone] == '+' ? 60 : -60} * (ahead->hour * 60 + ahead->minute);
    }
    if (!localtime_r(&seconds, &parts)) return {};
    return DateTime{parts.tm_year + 1900, parts.tm_mon + 1, parts.tm_mday, parts.tm_hour, parts.tm_min, parts.tm_sec};
}

// The account's copy names values by the code of their row, not by the key used on the device. For
// a key without a row this throws, which GetServerBasicData catches and logs.
const std::string& CodeOf(std::string_view key) {
    if (const ModelItemConfig* row = SyncTable::modelConfigSync().ByKey(key)) return row->code;
    throw std::invalid_argument(std::string(key) + " has no row");
}
}  // namespace

const std::array<BasicData::Number, 4> BasicData::LIST_BASIC_DATA_KEY{{
    {PlayerProgress::coins.key, &BasicData::Coins},
    {PlayerProgress::gems.key, &BasicData::Whisks},
    {PlayerProgress::level.key, &BasicData::Level},
    {isMerged.key, &BasicData::IsMergedCloudData},
}};

bool BasicData::Tells(std::string_view key) { return std::ranges::count(LIST_BASIC_DATA_KEY, key, &Number::key) > 0; }

BasicData BasicData::GetLocalBasicData() {
    std::array<char, 256> device{};
    // The last byte stays zero, so that even a name that fills the buffer ends properly.
    gethostname(device.data(), device.size() - 1);
    return {.Level = GameConstan::GetLevelOpen(),
            .Whisks = GameConstan::GetGem(),
            .Coins = GameConstan::GetCoin(),
            .LastTimeSync = DataLoginUtils::SyncLastTime(),
            .deviceName = device.data()};
}

BasicData BasicData::GetCloudSyncBasicData(const PlayerGameData& playerGameData) {
    return {.Level = playerGameData.completedLevels,
            .Whisks = playerGameData.totalPlayerGems,
            .Coins = playerGameData.totalPlayerCoins,
            .LastTimeSync = kFromCloud};
}

BasicData BasicData::GetServerBasicData(const Account::Copy& copy) {
    // Values are first collected as they are and converted further down, so trouble in reading a
    // category and trouble in converting a number are handled apart. If a key stands in several
    // categories, try_emplace keeps the first.
    std::map<std::string_view, Json> numbers;
    std::string device, time;
    const char* step = " 2";  // the log tells whether the whole copy is damaged, or a value in it
    try {
        const std::vector<std::string> categories = ServerCopy::Categories(copy.all_data);
        if (categories.empty() || SyncTable::modelConfigSync().listModelItemConfigByKey.empty()) return {};
        step = "";
        for (const std::string& category : categories) {
            const Json values = ServerCopy::ValuesIn(category);
            for (const auto& [key, number] : LIST_BASIC_DATA_KEY)
                if (const auto value = values.find(CodeOf(key)); value != values.end())
                    numbers.try_emplace(key, *value);
        }
        if (!copy.other_info.empty()) device = ServerCopy::ValuesIn(copy.other_info).value("device_name", "");
        time = copy.last_time_sync;
    } catch (const std::exception& trouble) {
        // What was collected before the trouble is still used below.
        DebugHelper::LogErrorFormat("GetServerBasicData Exception{}: {}", step, trouble.what());
    }
    BasicData summary;
    try {
        for (const auto& [key, number] : LIST_BASIC_DATA_KEY)
            if (numbers.contains(key)) summary.*number = std::get<int>(ServerCopy::ValueAs(numbers.at(key), INT));
    } catch (const std::exception& trouble) {
        DebugHelper::LogErrorFormat("GetServerBasicData basicData: {}", trouble.what());
        // One number of the wrong type empties the whole summary, so no mix of read and default
        // numbers is compared.
        summary = {};
    }
    // A missing or unreadable time is replaced by the present one.
    summary.LastTimeSync = LocalTimeOf(time).value_or(WallClock::Now()).Text();
    summary.deviceName = device;
    return summary;
}
