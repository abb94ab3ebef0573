/*
 * Translates between the store's keys and the account's categories and codes, with SyncTable as
 * the dictionary. On the way out, changes and deletions go through PlaceOf into one JSON object,
 * with a list of each kind per category. On the way in, SaveDataFromServer reads the server's
 * whole copy into a set of entries and replaces the store in one step. The merging methods work on
 * one category instead: GetAllMergedData gathers the device's and the other side's values and
 * fills the gaps of one from the other, and SaveDictionaryData writes such a result back.
 */
#include "online/SyncPayload.h"

#include <algorithm>
#include <charconv>

#include "core/storage/PreferenceKeys.h"
#include "engine/store/Preferences.h"
#include "online/DataCloudController.h"
#include "online/DebugHelper.h"
#include "online/ModelConfigSync.h"
#include "online/ServerCopy.h"

namespace {
using ServerCopy::Json;
using Change = DataSyncUtils::Change;
using Values = SyncPayload::Values;

const ModelConfigSync& Table() { return SyncTable::modelConfigSync(); }

bool BelongsToDevice(std::string_view key) { return PreferenceKeys::Is(key, PreferenceKey::Device); }

// Whether a key travels though the table has no row for it. Some keys end in a number that no table foresees, as "told
// when 500 burgers were served" does.
bool TravelsWithoutRow(std::string_view key) {
    return PreferenceKeys::Is(key, PreferenceKey::Travels) && !PreferenceKeys::All().contains(key);
}

bool Has(const Values& values, std::string_view key) {
    return std::ranges::find(values, key, &Change::key) != values.end();
}
// Only an empty text is empty. The number 0 is a value and survives the merging.
bool IsEmpty(const Value& value) { return value == Value(std::string()); }

// Writes a real number with no more digits than it has.
Json JsonOf(const Value& value) {
    const float* real = std::get_if<float>(&value);
    if (!real) return std::visit([](const auto& what) { return Json(what); }, value);
    // Widening a float directly would send 0.1 as 0.10000000149011612. Its shortest digits, "0.1",
    // read back as a double, are sent as 0.1.
    const std::string digits = fmt::format("{}", *real);
    double number = 0;
    std::from_chars(digits.data(), digits.data() + digits.size(), number);
    return number;
}

// The list of its category in which a key is sent, and its name there. Null: the key stays here.
std::pair<Json*, std::string> PlaceOf(const std::string& key, const char* list, Json& push) {
    const ModelItemConfig* row = Table().ByKey(key);
    // Decided before push is touched, because the [] below creates the category and its list. A
    // push whose keys all stay here thus remains empty and is sent as no text at all.
    if (row && row->is_not_sync == 1) return {};
    // A key without a row goes to the default category under its own name. The pointer leads into
    // push and holds only until the next insertion, which may move the elements.
    return {&push[std::to_string(row ? row->cate_type : SyncPayload::DEFAULT_CATE)][list], row ? row->code : key};
}

// Turns the codes of one category back into keys and puts their values over those in entries. A
// code without a row is taken as the key itself.
void Pull(const Json& values, Preferences::Entries& entries) {
    for (const auto& one : values.items()) {
        const ModelItemConfig* row = Table().ByCode(one.key());
        const std::string& key = row ? row->key : one.key();
        // A key may arrive under its own name instead of its code. Looking it up by key as well
        // makes its is_not_sync rule count in that case, too.
        const ModelItemConfig* rule = row ? row : Table().ByKey(key);
        if ((rule && rule->is_not_sync == 1) || BelongsToDevice(key)) continue;
        // With a row the table decides the type, so a 5 for a FLOAT row becomes a float; without
        // one the JSON's own type does.
        entries[key] =
            row ? ServerCopy::ValueAs(one.value(), row->value_type) : ServerCopy::ValueOfItsOwnKind(one.value());
    }
}
}  // namespace

std::string SyncPayload::GetAllKeysSyncPush() {
    return GetDatasNeedToSyncInJson(DataSyncUtils::Changed(), DataSyncUtils::Deleted(), false);
}

// Gathers all that may travel, not just what has changed: first the keys with a row, then those
// that travel without one. Keys that were never stored are left out, so they don't reach the
// account as 0 or an empty text.
std::string SyncPayload::GetAllKeysSyncForceData(bool forceAllDataCategory) {
    Values stored;
    for (const ModelItemConfig& row : Table().listModelItemConfigByCode)
        if (row.is_not_sync != 1 && !BelongsToDevice(row.key) && Preferences::HasKey(row.key) && !Has(stored, row.key))
            stored.push_back({row.key, GetDataLocalDataByKey(row.key, row.value_type)});
    for (const auto& [key, value] : Preferences::All())
        if (TravelsWithoutRow(key) && !Table().ByKey(key)) stored.push_back({key, value});
    return GetDatasNeedToSyncInJson(stored, {}, forceAllDataCategory);
}

// An empty result means that there is nothing to send, that the table is empty or that the JSON
// couldn't be written.
std::string SyncPayload::GetDatasNeedToSyncInJson(const Values& listDataNeedToSync,
                                                  const std::vector<std::string>& listDataNeedToDelete,
                                                  bool forceAllDataCate) {
    if (Table().listModelItemConfigByKey.empty()) {
        DebugHelper::LogError("GetDatasNeedToSyncInJson dataConfigByKey is null");
        return {};
    }
    Json push = Json::object();
    // Names each synced category, even one without values, which is then sent as an empty object.
    if (forceAllDataCate)
        for (const int category : GetAllDatasCategory()) push[std::to_string(category)] = Json::object();
    for (const Change& change : listDataNeedToSync) {
        const auto [changed, code] = PlaceOf(change.key, DEFAULT_CHANGED_KEY, push);
        // The first change for a code wins. A list just created is still null: contains says false
        // for it, and the assignment makes it an object.
        if (changed && !changed->contains(code)) (*changed)[code] = JsonOf(change.value);
    }
    for (const std::string& key : listDataNeedToDelete) {
        const auto [deleted, code] = PlaceOf(key, DEFAULT_DELETED_KEY, push);
        // Each code is listed once. A null list has no elements, and push_back turns it into an
        // array.
        if (deleted && std::find(deleted->begin(), deleted->end(), Json(code)) == deleted->end())
            deleted->push_back(code);
    }
    // dump throws when a stored text isn't valid UTF-8.
    try {
        return push.empty() ? "" : push.dump();
    } catch (const Json::exception& trouble) {
        DebugHelper::LogError(trouble.what());
        return {};
    }
}

std::vector<int> SyncPayload::GetAllDatasCategory() {
    std::vector<int> categories;
    for (const ModelItemConfig& row : Table().listModelItemConfigByCode)
        if (row.is_not_sync != 1 && !std::ranges::count(categories, row.cate_type)) categories.push_back(row.cate_type);
    return categories;
}

// Pull works on a copy of the entries, and the store is replaced only when each category has been
// read. One damaged or null value therefore leaves the store as it was. With clearAllOldData the
// device's own keys stay and the rest must come from the server; without it, keys that the server
// doesn't mention keep their values.
bool SyncPayload::SaveDataFromServer(std::string_view jsonData, bool clearAllOldData) {
    DebugHelper::LogErrorFormat("SaveDataFromServer :{}", jsonData);
    if (jsonData.empty() || Table().listModelItemConfigByCode.empty()) return false;
    Preferences::Entries entries = Preferences::All();
    if (clearAllOldData) std::erase_if(entries, [](const auto& entry) { return !BelongsToDevice(entry.first); });
    try {
        for (const std::string& category : ServerCopy::Categories(jsonData))
            Pull(ServerCopy::ValuesIn(category), entries);
    } catch (const std::exception& trouble) {
        DebugHelper::LogErrorFormat("SaveDataFromServer :{}", trouble.what());
        return false;
    }
    Preferences::Replace(entries);
    DebugHelper::Log("SaveDataFromServer Success");
    return true;
}

Values SyncPayload::GetAllMergedData(std::string_view jsonDataFromServer, bool chooseLocalData, bool cloudSyncMerge) {
    Values local = GetLocalDataByCategory(ModelConfigSync::kMerged);
    Values other = cloudSyncMerge ? GetCloudSyncByCategory()
                                  : GetServerDataByCategory(jsonDataFromServer, ModelConfigSync::kMerged);
    // A snapshot counts the gifts of a membership that was never bought as -1: that is a gap, too.
    for (Values* copy : {&local, &other})
        std::erase_if(*copy, [](const Change& one) { return IsEmpty(one.value) || one.value == Value(-1); });
    // The first argument wins and the second fills its gaps. With 5 for key A here, and 7 for A
    // and 2 for B on the other side, choosing local data gives 5 and 2, otherwise 7 and 2. The
    // gaps had to be erased first, since MergeDictionaryData goes by whether a key is there.
    return chooseLocalData ? MergeDictionaryData(local, other) : MergeDictionaryData(other, local);
}

Values SyncPayload::GetLocalDataByCategory(int cateId) {
    Values found;
    for (const ModelItemConfig& row : Table().listModelItemConfigByKey) {
        // The getters return a default for a missing key, so without HasKey an unset number would
        // look like a real 0.
        if (row.cate_type != cateId || !Preferences::HasKey(row.key)) continue;
        if (Value value = GetDataLocalDataByKey(row.key, row.value_type); !IsEmpty(value))
            found.push_back({row.key, std::move(value)});
    }
    return found;
}

// Unlike SaveDataFromServer, damage here isn't a refusal: what was found before it is returned.
Values SyncPayload::GetServerDataByCategory(std::string_view allData, int cateId) {
    Values found;
    int step = 2;  // the log tells whether the whole copy is damaged, or one of its categories
    try {
        for (const std::string& category : ServerCopy::Categories(allData)) {
            step = 1;
            const Json values = ServerCopy::ValuesIn(category);
            // Categories gives the texts without their numbers, so the wanted rows are looked for
            // by code in each text, and the first hit for a key stays. A null counts as missing.
            for (const ModelItemConfig& row : Table().listModelItemConfigByKey) {
                if (row.cate_type != cateId || Has(found, row.key)) continue;
                if (const auto value = values.find(row.code); value != values.end() && !value->is_null())
                    found.push_back({row.key, ServerCopy::ValueOfItsOwnKind(*value)});
            }
        }
    } catch (const std::exception& trouble) {
        DebugHelper::LogErrorFormat("GetServerDataByCategory {} : {}", step, trouble.what());
    }
    return found;
}

// The keys must match those in the kFields table of PlayerGameData, so that the merged values land
// where the restore wrote. Empty dates are still in the result; GetAllMergedData takes them out.
Values SyncPayload::GetCloudSyncByCategory() {
    const auto& held = DataCloudController::cloud_playerGameData;
    if (!held) return {};
    return {{"DayBuyVip1", held->iapVip1},
            {"DayBuyVip2", held->iapVip2},
            {"DayBuyVip3", held->iapVip3},
            {"com.brennic.tavolin.vip1new", held->numberRewardipaVip1},
            {"com.brennic.tavolin.vip2", held->numberRewardipaVip2},
            {"com.brennic.tavolin.vip3new", held->numberRewardipaVip3}};
}

// Takes its first list by value and adds to that copy, so the caller's list stays unchanged. A key
// already there is kept even if its value is empty.
Values SyncPayload::MergeDictionaryData(Values dataMergeAndSet, const Values& dataNeedMerge) {
    for (const Change& one : dataNeedMerge)
        if (!Has(dataMergeAndSet, one.key) && !IsEmpty(one.value)) dataMergeAndSet.push_back(one);
    return dataMergeAndSet;
}

void SyncPayload::SaveDictionaryData(const Values& datas) {
    // Must live until the last value is written, so it is held for the whole method.
    const DataSyncUtils::Restoring restoring;
    for (const Change& one : datas) {
        // An empty value is skipped, so it can't wipe out one that is stored.
        if (IsEmpty(one.value) || BelongsToDevice(one.key)) continue;
        SetKeyByDataType(one.key, one.value);
        std::visit(
            [&one](const auto& what) { DebugHelper::LogErrorFormat("SaveDictionaryData {} : {}", one.key, what); },
            one.value);
    }
}

// A dataType other than INT or FLOAT is read as text.
Value SyncPayload::GetDataLocalDataByKey(std::string_view key, int dataType) {
    if (dataType == INT) return Preferences::GetInt(key);
    if (dataType == FLOAT) return Preferences::GetFloat(key);
    return Preferences::GetString(key);
}

// The type that the value holds picks the setter; the table isn't asked.
void SyncPayload::SetKeyByDataType(std::string_view key, const Value& data) {
    if (const int* whole = std::get_if<int>(&data)) Preferences::SetInt(key, *whole);
    else if (const float* real = std::get_if<float>(&data)) Preferences::SetFloat(key, *real);
    else Preferences::SetString(key, std::get<std::string>(data));
}
