/*
 * Keeps the player's whole progress in step between the device's preferences, a PlayerGameData
 * record and its JSON text. One table, kFields, drives each direction: FromStore and
 * SetGameData(record) walk it with Fill and Restore, ToJson and FromJson with In and Read, and
 * std::visit picks the overload by the kind of the row. LoadSave turns a stored text into a record
 * and leaves it in DataCloudController::cloud_playerGameData. CompareProgress compares its levels
 * with the device's, and SetGameData() takes the held copy over, unless an account is signed in
 * and OtherProgress has to decide.
 */
#include "online/PlayerGameData.h"

#include <algorithm>
#include <variant>

#include "core/rules/DecorationSpots.h"
#include "core/rules/KitchenItems.h"
#include "core/screen/SceneHandle.h"
#include "core/storage/KeyUpgrade.h"
#include "core/storage/PlayerProgress.h"
#include "core/storage/PreferenceKeys.h"
#include "core/storage/SaveLimits.h"
#include "core/support/SkeletonIRVExample.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/LevelStars.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"
#include "online/AccountSync.h"
#include "online/BasicData.h"
#include "online/DataCloudController.h"
#include "online/DataLoginUtils.h"
#include "online/DataSyncUtils.h"
#include "online/GPGS_CloudSave.h"
#include "online/ModelConfigSync.h"
#include "online/OtherProgress.h"
#include "online/ServerCopy.h"
#include "online/SyncPayload.h"

struct PlayerGameData::Keys {
    static constexpr auto& ofStars = LevelStars::Keys;
    template <class Owner>
    static std::string_view Of(const KeptBy<Owner>& number) {
        return number.key;
    }
};

namespace {
using Data = PlayerGameData;
using ServerCopy::Json;

// How Restore treats a number. OnlyWhenSet writes a 1 and skips the rest, so a copy with rating 0
// can't clear a 1 that this device already stored. Never still lets the number travel in the JSON,
// but leaves the stored one alone.
enum Restored : unsigned char { Always, OnlyWhenSet, Never };

// The key is only a view, so its characters must live as long as the table does.
struct Number {
    int Data::*field;
    std::string_view key;
    Restored restored = Always;
};
// With a null key the words exist in the record and its JSON only, as savedDate and fileName do;
// Fill and Restore pass over them.
struct Words {
    std::string Data::*field;
    const char* key = nullptr;
};
// The keys come from a function, so they are asked for when a record is filled or restored and not
// while kFields is being built. A key with nothing stored counts as whenMissing: 1 for an upgrade,
// 7 for a TimeClock entry.
struct List {
    std::vector<int> Data::*field;
    const KeyUpgrade::Keys& (*keys)();
    int whenMissing = 0;
};
struct Stock {
    Booster booster;
};
struct Field {
    const char* name;
    std::variant<Number, Words, List, Stock> what;
};

// The result is const when the record is, so ToJson can use the same accessor for reading that
// FromJson uses for writing.
template <class What>
auto& In(auto& data, const What& what) {
    return data.*what.field;
}
auto& In(auto& data, const Stock& stock) { return data.boosters[stock.booster]; }

// Puts the boosters' fields behind the one with the stars. Boosters for a whole evening come first.
std::vector<Field> WithBoosters(std::vector<Field> fields) {
    const auto isStars = [](const Field& field) { return field.name == std::string_view("completeStarLevels"); };
    // The row of the stars must be in the list, for the place after end() doesn't exist.
    auto place = std::ranges::find_if(fields, isStars) + 1;
    // Two passes over Boosters sort them by use but keep their own order within each use. insert
    // may move the whole vector, so place is renewed from its result; the + 1 puts the next
    // booster behind this one.
    for (const auto use : {BoosterRow::ForEvening, BoosterRow::InPlay})
        for (const BoosterRow& row : Boosters)
            if (row.use == use) place = fields.insert(place, {row.account, Stock{row.id}}) + 1;
    return fields;
}

// clang-format off
const std::vector<Field> kFields = WithBoosters({
    {"savedDate",              Words {&Data::savedDate}},
    {"fileName",               Words {&Data::fileName}},
    {"totalPlayerCoins",       Number{&Data::totalPlayerCoins, Data::Keys::Of(PlayerProgress::coins)}},
    {"totalPlayerGems",        Number{&Data::totalPlayerGems, Data::Keys::Of(PlayerProgress::gems)}},
    {"numberLive",             Number{&Data::numberLive, Data::Keys::Of(PlayerProgress::hearts)}},
    {"numberStar",             Number{&Data::numberStar, Data::Keys::Of(PlayerProgress::stars)}},
    {"completedLevels",        Number{&Data::completedLevels, Data::Keys::Of(PlayerProgress::level)}},
    {"levelUnlock",            Number{&Data::levelUnlock, Data::Keys::Of(PlayerProgress::lastOpenLevel)}},
    {"completeStarLevels",     List  {&Data::completeStarLevels, Data::Keys::ofStars}},
    {"rewardChangeRestaurant", Number{&Data::rewardChangeRestaurant, PlayerProgress::isInTodaysOrder.key}},
    {"UpgradeLevelItem",       List  {&Data::UpgradeLevelItem, KeyUpgrade::ListAllKeyUprade, 1}},
    {"TimeClock",              List  {&Data::TimeClock, KeyUpgrade::ListKeyTime, 7}},
    {"ahievementLevel",        List  {&Data::ahievementLevel, KeyUpgrade::ListKeyAchievement}},
    {"ahievementScore",        List  {&Data::ahievementScore, KeyUpgrade::ListKeyAchievementScore}},
    {"decorate",               List  {&Data::decorate, KeyUpgrade::ListKeyDecorate}},
    {"endless",                List  {&Data::endless, KeyUpgrade::ListKeyEndless}},
    {"iapVip1",                Words {&Data::iapVip1, "DayBuyVip1"}},
    {"iapVip2",                Words {&Data::iapVip2, "DayBuyVip2"}},
    {"iapVip3",                Words {&Data::iapVip3, "DayBuyVip3"}},
    {"numberRewardipaVip1",    Number{&Data::numberRewardipaVip1, "com.brennic.tavolin.vip1new"}},
    {"numberRewardipaVip2",    Number{&Data::numberRewardipaVip2, "com.brennic.tavolin.vip2"}},
    {"numberRewardipaVip3",    Number{&Data::numberRewardipaVip3, "com.brennic.tavolin.vip3new"}},
    {"starterPack",            Number{&Data::starterPack, "is_buy_starter_pack", OnlyWhenSet}},
    {"rating",                 Number{&Data::rating, "isAlreadyRateGame", OnlyWhenSet}},
    {"loginFB",                Number{&Data::loginFB, "isReward5GemFB", OnlyWhenSet}},
    {"liKeFb",                 Number{&Data::liKeFb, "LikeFB", OnlyWhenSet}},
    {"followPinter",           Number{&Data::followPinter, "Pinterest", OnlyWhenSet}},
    {"followIntar",            Number{&Data::followIntar, "Twitter", OnlyWhenSet}},
    {"isMergedDataCloud",      Number{&Data::isMergedDataCloud, BasicData::isMerged.key, Never}},
    {"LevelUpCupcake",         Number{&Data::LevelUpCupcake, PlayerProgress::truck.key}},
});
// clang-format on

void Fill(Data& data, const Number& number) { data.*number.field = PreferenceKeys::Number(number.key); }
// Words without a key keep the record's default, so fileName stays "Vindaro_Data".
void Fill(Data& data, const Words& words) {
    if (words.key) data.*words.field = Preferences::GetString(words.key);
}
// This appends, so the record's list must be empty beforehand. Value i belongs to key i, and
// Restore relies on the same order.
void Fill(Data& data, const List& list) {
    for (const std::string& key : list.keys()) (data.*list.field).push_back(Preferences::GetInt(key, list.whenMissing));
}

void Fill(Data& data, const Stock& stock) { data.boosters[stock.booster] = GameConstan::GetBooster(stock.booster); }

// An OnlyWhenSet number is written for exactly 1; other values, 0 among them, leave the store as
// it is.
void Restore(const Data& data, const Number& number) {
    const int value = data.*number.field;
    if (number.restored == Always || (number.restored == OnlyWhenSet && value == 1))
        Preferences::SetInt(number.key, value);
}
void Restore(const Data& data, const Words& words) {
    if (words.key) Preferences::SetString(words.key, data.*words.field);
}
// Only the length that both lists share is written. A copy with 3 values for 5 keys sets the first
// 3 and leaves the other 2 as they are; surplus values are dropped, and an empty list changes
// nothing.
void Restore(const Data& data, const List& list) {
    const std::vector<int>& values = data.*list.field;
    for (std::size_t i = 0; i < std::min(values.size(), list.keys().size()); ++i)
        Preferences::SetInt(list.keys()[i], values[i]);
}

void Restore(const Data& data, const Stock& stock) {
    Preferences::SetInt(About(stock.booster).stock, data.boosters[stock.booster]);
}

// Going through ValueAs accepts 12, 12.0 and "12" alike, and throws for null or a number that
// doesn't fit an int. FromJson catches that.
void Read(const Json& node, int& number) { number = std::get<int>(ServerCopy::ValueAs(node, INT)); }
void Read(const Json& node, std::string& words) { words = node.get<std::string>(); }
// get_ref throws if the node isn't an array, so a single number in place of a list counts as
// damage.
void Read(const Json& node, std::vector<int>& list) {
    for (const Json& one : node.get_ref<const Json::array_t&>()) Read(one, list.emplace_back());
}

// Tells whether a record lies within the game's bounds. If the last restaurant ended at level 100,
// completedLevels could be 1 to 101 and levelUnlock could run from the first restaurant's last
// level to 100. A list that is empty passes, so an older copy that lacks one is still accepted,
// while completedLevels 0 is refused.
bool CanBeReached(const Data& data) {
    const auto isWithin = [](int least, int most) {
        return [least, most](int number) { return number >= least && number <= most; };
    };
    const int last = Restaurants.back().lastLevel;
    return isWithin(1, last + 1)(data.completedLevels) &&
           isWithin(Restaurants.front().lastLevel, last)(data.levelUnlock) &&
           std::ranges::all_of(data.completeStarLevels, isWithin(0, 3)) &&
           std::ranges::all_of(data.UpgradeLevelItem, isWithin(0, 4));
}
}  // namespace

// The table fills the record first and the lines below correct it. The hearts must come after the
// loop, which would otherwise put the plainly stored number over what GetHeart counts.
Data Data::FromStore() {
    Data data;
    for (const auto& field : kFields) std::visit([&data](const auto& what) { Fill(data, what); }, field.what);
    data.savedDate = "NO_SAVE";
    data.numberLive = GameConstan::GetHeart();
    if (!PlayerProgress::level.IsThere()) data.completedLevels = 0;  // the player has won nothing here yet
    if (!PlayerProgress::isInTodaysOrder.IsThere()) data.rewardChangeRestaurant = 1;  // a newcomer begins in that order
    return data;
}

// The JSON type keeps the order of insertion, so the text lists its fields in the order of
// kFields.
std::string Data::ToJson() const {
    Json node;
    for (const auto& field : kFields)
        std::visit([&](const auto& what) { node[field.name] = In(*this, what); }, field.what);
    // The -1 keeps the text on one line. With replace, bytes that aren't valid UTF-8 become a
    // substitute character; the default handler would throw.
    return node.dump(-1, ' ', false, Json::error_handler_t::replace);
}

// Reads a copy. A field that an older copy lacks stays empty.
std::optional<Data> Data::FromJson(std::string_view text) {
    // Names what is being read, for the log: the whole text until it has been parsed, then the
    // current field. After a failure the half-filled record is dropped and the caller gets none.
    const char* at = "its text";
    try {
        const Json node = ServerCopy::ValuesIn(std::string(text));
        Data data;
        for (const auto& field : kFields) {
            at = field.name;
            if (node.contains(at)) std::visit([&](const auto& what) { Read(node[at], In(data, what)); }, field.what);
        }
        return data;
    } catch (const std::exception& trouble) {
        Log::Error("The cloud's copy of the progress is damaged in {}: {}", at, trouble.what());
        return {};
    }
}

// The check stands before the first write, so a refused record leaves the store as it was. The
// clean-up comes after the table's values are in place and works on what the old progress left
// behind.
bool Data::SetGameData(const Data& playerGameData) {
    Log::Info("SetGameData playerGameData");
    if (!CanBeReached(playerGameData)) {
        Log::Error("The cloud's copy of the progress has levels, stars or upgrades that don't exist: it isn't taken");
        return false;
    }
    // An optional, so that the guard can end at reset() and not at the end of the method. The
    // restored values, the deletions and the truck are written while it lives; the tutorial is set
    // after it has gone.
    std::optional<DataSyncUtils::Restoring> restoring(std::in_place);
    for (const auto& field : kFields) std::visit([&](const auto& what) { Restore(playerGameData, what); }, field.what);
    PlayerProgress::street.Forget();  // the street of the old progress means nothing in the new one
    // Counts towards the next tiers of trophies belong to the old progress.
    if (!playerGameData.ahievementScore.empty())
        for (const char* counted : {"ScoreLevel{3}Type{Trophy}", "RESET_SCORE_ACHIEVEMENTType{Trophy}"})
            for (const std::string& key : PreferenceKeys::Family(counted)) Preferences::DeleteKey(key);
    // Decorations that were being built belong to the old progress, too.
    for (const Restaurant& restaurant : Restaurants)
        for (const auto& [key, about] : PreferenceKeys::All())
            if (key.starts_with(BuildingKey(restaurant))) Preferences::DeleteKey(key);
    KitchenItem::RaiseToFirst();
    // A copy that lacks LevelUpCupcake reads as 0, and the loop above has just stored that 0. The
    // truck starts at 1.
    if (playerGameData.LevelUpCupcake == 0) PlayerProgress::truck = 1;
    restoring.reset();
    Log::Info("save cloudsyn vip cucess");

    Log::Info("levelComplete={}", playerGameData.completedLevels);
    GameUtils::SetTutorialByLevel(playerGameData.completedLevels);
    Log::Info("tutorial upgrade={}", GameConstan::Knows(Feature::Upgrades));
    return true;
}

// Without a service, a text or a readable copy, an empty record is held. Its completedLevels is 0,
// which SetGameData() wouldn't take either, so the device's progress stays. isDataOnCloud is set
// only for a copy that could be read.
void Data::LoadSave(std::string_view name) {
    const std::string text = GPGS_CloudSave::service ? GPGS_CloudSave::service->Read(name) : "";
    Log::Info("LoadSave {}: {}", name, text);
    const std::optional<Data> copy = text.empty() ? std::nullopt : FromJson(text);
    if (copy) DataCloudController::isDataOnCloud = 1;
    // emplace returns the record now held, so the one compared here is the same one that
    // SetGameData() picks up.
    CompareProgress(DataCloudController::cloud_playerGameData.emplace(copy.value_or(Data())));
}

// Only a copy that is further on replaces the device's progress: 13 against 12 does, 12 against 12
// doesn't. SetGameData() takes the held copy and not this argument, so both must be the same
// record.
void Data::CompareProgress(const Data& playerGameDataFromCloud) {
    if (playerGameDataFromCloud.completedLevels > FromStore().completedLevels) SetGameData();
}

void Data::SetGameData() {
    Log::Info("SetGameData");
    const auto& held = DataCloudController::cloud_playerGameData;
    if (!held) return;
    Log::Info("SetGameData isMergedDataCloud : {}", held->isMergedDataCloud);
    Log::Info("SetGameData completedLevels : {}", held->completedLevels);
    // A copy marked as merged isn't taken a second time, and one without a completed level has
    // nothing to give.
    if (held->isMergedDataCloud == 1 || held->completedLevels == 0) return;
    Log::Info("SetGameDataLevel  : {}", held->completedLevels);
    // With an account signed in nothing is replaced here; the held copy goes to OtherProgress.
    if (DataLoginUtils::SyncUserId() != 0) return OtherProgress::DoChooseCloudSyncDataAction(*held);

    Log::Info("Set CloudSync Data");
    // Must be gathered before SetGameData(*held) overwrites the device's memberships, and is
    // written back after it. If the copy's iapVip2 is empty while the device has a date, the
    // restore stores the empty text and SaveDictionaryData puts the date back. Where both have a
    // value, the copy's wins.
    const SyncPayload::Values paidFor = SyncPayload::GetAllMergedData({}, false, true);
    if (!SetGameData(*held)) return;
    SyncPayload::SaveDictionaryData(paidFor);
    MendImpossibleNumbers();
    // Restore skips the copy's own flag, so it has to be set here, and before the upload starts.
    BasicData::isMerged = true;
    AccountSync::replacesAll = true;  // an account that signs in later gets all of this progress
    UpDataToCloudForce();
    if (SceneHandle::live) OtherProgress::BeginWithOtherProgress();
}

// Without a service or a connection this returns at once and plans no later attempt.
void Data::UpDataToCloudForce() {
    Log::Info("Start UpDataToCloud");
    if (!GPGS_CloudSave::service || !SkeletonIRVExample::HasInternet()) return;
    // Captures nothing, so it can still be called when the sign-in answers after this method has
    // returned. A sign-in that fails uploads nothing.
    const auto save = [](bool isSignedIn) {
        if (isSignedIn) GPGS_CloudSave::SaveToCloud();
    };
    if (GPGS_CloudSave::Authenticated()) save(true);
    else GPGS_CloudSave::service->SignIn(save);
}
