/*
 * Keeps a journal of gem changes as one JSON list in the global storage. Noting a change reads the
 * whole list back, adds to its end, trims the front and writes everything again, so the stored
 * text is the only state. Reading copes with damage entry by entry, while sending passes the
 * stored text on as it is.
 */
#include "online/ChangeLogHelper.h"

#include <fmt/format.h>

#include "core/state/GameSetting.h"
#include "core/storage/LocalStorage.h"
#include "core/support/JsonHelper.h"
#include "core/support/NameOf.h"
#include "core/wallet/GameConstan.h"
#include "engine/store/Log.h"
#include "engine/store/WallClock.h"
#include "online/Account.h"
#include "online/BasicData.h"

using ChangeLogEntry = ChangeLogHelper::Entry;
// The field names are the JSON keys, and reading throws if one is absent. After a new field is
// added here, entries stored without it count as damaged.
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE(ChangeLogEntry, event, delta, gems, level, desc, detail, time)

namespace {
constexpr std::string_view kStorage = "CHANGE_LOG_STORAGE";

void Append(EVENT_NAME event, int delta, std::string desc, std::string_view detail) {
    // Damaged entries are already left out here, so the write below removes them from the storage
    // for good.
    std::vector<ChangeLogEntry> entries = ChangeLogHelper::Entries();
    entries.push_back({.event = static_cast<int>(event),
                       .delta = delta,
                       .gems = GameConstan::GetGem(),
                       .level = GameSetting.Num_Levels,
                       .desc = std::move(desc),
                       .detail = std::string(detail),
                       .time = WallClock::Now().Text()});
    // With 101 entries exactly the first one goes. The size check is needed because end() - kMost
    // would lie before the beginning of a shorter list.
    if (entries.size() > ChangeLogHelper::kMost) entries.erase(entries.begin(), entries.end() - ChangeLogHelper::kMost);
    LocalStorage::SetGlobalString(kStorage, JsonHelper::ToListJson(entries));
}
}  // namespace

void ChangeLogHelper::AddChangeLog(EVENT_NAME eventName, int delta, std::string_view desc,
                                   std::optional<BUY_LOCATION> where) {
    if (delta == 0) return;
    Append(eventName, delta, desc.empty() ? "" : fmt::format("{} : {}", NameOf(eventName), desc),
           where ? nlohmann::json{{"LOCATION", NameOf(*where)}}.dump() : "");
}

void ChangeLogHelper::AddCopyChoice(const BasicData& here, const BasicData& there, bool hasTakenOther) {
    const auto summary = [](const BasicData& copy) {
        return nlohmann::json{{"level", copy.Level}, {"gems", copy.Whisks}, {"coins", copy.Coins}};
    };
    // Gems now minus gems before: 80 after 50 gives 30. Unlike AddChangeLog, this notes a choice
    // even when the result is 0.
    const long long change = hasTakenOther ? 0LL + GameConstan::GetGem() - here.Whisks : 0;
    Append({}, static_cast<int>(change), hasTakenOther ? "took the other copy" : "kept this copy",
           nlohmann::json{{"here", summary(here)}, {"there", summary(there)}}.dump());
}

void ChangeLogHelper::Upload() {
    const std::string text = LocalStorage::GetGlobalString(kStorage);
    if (!text.empty() && Account::service) Account::service->SendChangeLog(text);
}

std::vector<ChangeLogEntry> ChangeLogHelper::Entries() {
    const std::string text = LocalStorage::GetGlobalString(kStorage);
    if (text.empty()) return {};
    // The nodes stay raw at first, so that a bad entry costs only itself and not the list.
    const auto nodes = JsonHelper::FromListJson<nlohmann::json>(text);
    if (!nodes) {
        Log::Error("{} can't be read: the gem change log begins anew", kStorage);
        return {};
    }
    std::vector<Entry> entries;
    for (const nlohmann::json& node : *nodes) {
        try {
            entries.push_back(node.get<Entry>());
        } catch (const nlohmann::json::exception& trouble) {
            Log::Warn("{} has a damaged entry: {}", kStorage, trouble.what());
        }
    }
    return entries;
}
