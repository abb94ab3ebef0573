#include "engine/store/Preferences.h"

#include <SQLiteCpp/SQLiteCpp.h>
#include <sqlite3.h>

#include <algorithm>
#include <chrono>
#include <memory>
#include <optional>
#include <set>
#include <unordered_map>

#include "engine/store/Log.h"
#include "engine/store/Trouble.h"
#include "engine/store/WallClock.h"

namespace {
using std::chrono::steady_clock;
using std::filesystem::path;

struct KeyHash {
    using is_transparent = void;
    std::size_t operator()(std::string_view key) const { return std::hash<std::string_view>()(key); }
};

// The open file, ready to take a frame's changes.
struct Disk {
    SQLite::Database file;
    SQLite::Statement put{file, "REPLACE INTO entries VALUES (?, ?)"};
    SQLite::Statement remove{file, "DELETE FROM entries WHERE key = ?"};
};

std::unordered_map<std::string, Value, KeyHash, std::equal_to<>> entries;
std::set<std::string, std::less<>> changed;  // keys whose entry, or absence, the disk doesn't know yet
path place;                                  // nowhere: everything stays in memory
std::unique_ptr<Disk> disk;
bool isCopyOld = false;
std::optional<steady_clock::time_point> nextTry;  // set while the disk refuses to write

constexpr auto kPause = std::chrono::seconds(5);
constexpr int kPatience = 2000;  // ms; an earlier run of the game may still be closing the file

// A frame's changes go to the end of a log, in one piece with a checksum: from then on they survive a crash of the
// game. With NORMAL a power cut may cost the last seconds, but leaves neither half a frame nor a broken file. Small
// pages keep the log short, and a damaged disk sector takes few entries with it.
SQLite::Database OpenFile(const char* locking) {
    SQLite::Database file(place, SQLite::OPEN_READWRITE | SQLite::OPEN_CREATE, kPatience);
    file.exec(fmt::format("PRAGMA locking_mode = {}", locking));
    file.exec("PRAGMA synchronous = NORMAL");
    file.exec("PRAGMA page_size = 512");
    file.exec("PRAGMA journal_mode = WAL");
    file.exec("PRAGMA wal_autocheckpoint = 4000");
    file.exec("CREATE TABLE IF NOT EXISTS entries (key TEXT PRIMARY KEY, value) WITHOUT ROWID");
    return file;
}

bool IsDamage(const SQLite::Exception& trouble) {
    return trouble.getErrorCode() == SQLITE_CORRUPT || trouble.getErrorCode() == SQLITE_NOTADB;
}

void OpenDisk() {
    try {
        disk.reset(new Disk{OpenFile("NORMAL")});
    } catch (const SQLite::Exception& trouble) {
        if (IsDamage(trouble)) throw;
        // A full disk has no room for what several processes need to share the file, but one alone can still read it.
        disk.reset(new Disk{OpenFile("EXCLUSIVE")});
    }
}

using Kind = Preferences::Kind;

bool IsRefused(std::string_view key, Kind kind) { return Preferences::Accepts && !Preferences::Accepts(key, kind); }

const Value* Find(std::string_view key, Kind kind) {
    if (IsRefused(key, kind)) return nullptr;
    const auto entry = entries.find(key);
    return entry == entries.end() ? nullptr : &entry->second;
}

void Set(std::string_view key, Value value) {
    const auto entry = entries.find(key);
    if (entry != entries.end() && entry->second == value) return;
    changed.emplace(key);
    if (entry == entries.end()) {
        entries.emplace(key, std::move(value));
    } else {
        entry->second = std::move(value);
    }
}

void Write(std::string_view key, Kind kind, Value value) {
    if (IsRefused(key, kind)) return;
    if (Preferences::Announces) Preferences::Announces(key, &value);
    Set(key, std::move(value));
}

bool Remove(std::string_view key) {
    const auto entry = entries.find(key);
    if (entry == entries.end()) return false;
    changed.insert(entry->first);
    entries.erase(entry);
    return true;
}

void ReadEntries(SQLite::Database& file, const char* order) {
    SQLite::Statement row(file, fmt::format("SELECT key, value FROM entries ORDER BY key {}", order));
    while (row.executeStep()) {
        if (auto value = ValueOf(row.getColumn(1))) entries.try_emplace(row.getColumn(0), *std::move(value));
    }
}

path Copy() { return place.string() + ".good"; }

// Fills gaps only: an entry that the file itself still holds is newer, and stays.
void FillFromCopy() {
    try {
        SQLite::Database file(Copy(), SQLite::OPEN_READONLY);
        ReadEntries(file, "ASC");
    } catch (const SQLite::Exception&) {
        return;  // there is no copy yet
    }
}

void ReadAll() {
    std::error_code none;
    if (std::filesystem::file_size(place, none) == 0 && std::filesystem::exists(Copy(), none))
        throw SQLite::Exception("it is empty", SQLITE_CORRUPT);
    OpenDisk();
    const std::string state = disk->file.execAndGet("PRAGMA quick_check(1)");
    if (state != "ok") throw SQLite::Exception("its pages don't fit together", SQLITE_CORRUPT);
    ReadEntries(disk->file, "ASC");
}

// The damaged file keeps its content under a name with the date, so that it can be mended by hand. An empty path: it
// can't be moved.
path SetAside() {
    disk.reset();
    std::string date = WallClock::Now().Text();
    for (char& c : date) {
        if (c == ' ' || c == ':') c = '-';
    }
    const std::string aside = place.string() + ".damaged-" + date;
    std::error_code trouble;
    for (const char* part : {"-shm", "-wal", ""}) std::filesystem::rename(place.string() + part, aside + part, trouble);
    return trouble ? "" : aside;
}

// Saves the entries of a damaged file, by reading up to the damage from both sides.
void Rescue(const path& damaged) {
    for (const char* order : {"ASC", "DESC"}) {
        try {
            SQLite::Database file(damaged, SQLite::OPEN_READWRITE);
            file.exec("PRAGMA writable_schema = ON");  // also reads a file that is shorter than it should be
            ReadEntries(file, order);
        } catch (const SQLite::Exception&) {
            continue;
        }
    }
    FillFromCopy();
    for (const auto& [key, value] : entries) changed.insert(key);
}

void WriteChanges() {
    if (!disk) OpenDisk();
    SQLite::Transaction frame(disk->file);
    for (const std::string& key : changed) {
        const auto entry = entries.find(key);
        SQLite::Statement& statement = entry == entries.end() ? disk->remove : disk->put;
        statement.tryReset();
        statement.bind(1, key);
        if (entry != entries.end()) std::visit([&](const auto& value) { statement.bind(2, value); }, entry->second);
        statement.exec();
    }
    frame.commit();
    changed.clear();
    isCopyOld = true;
}
}  // namespace

void Preferences::Open(const path& file) {
    Close();
    if (file == ":memory:") return;
    place = file;
    std::error_code unreadable;
    const bool isNew = !std::filesystem::exists(place, unreadable) && !unreadable;
    // A player who removed the save wants to begin anew. The old game can still be had back by hand.
    if (isNew) std::filesystem::rename(Copy(), place.string() + ".before", unreadable);
    try {
        ReadAll();
        isCopyOld = !entries.empty();
    } catch (const SQLite::Exception& trouble) {
        if (const path aside = IsDamage(trouble) ? SetAside() : path(); !aside.empty()) {
            Rescue(aside);
            Log::Error("{} is damaged ({}). It is kept as {}, and {} entries of it live on in a new file",
                       place.string(), trouble.what(), aside.string(), entries.size());
            Trouble::Report(Trouble::SaveMended, place);
            Save();
        } else if (!isNew) {
            // The player's progress is in there, so this session must not write over it.
            Log::Error("{} can't be read ({}). It stays as it is, and this session isn't kept", place.string(),
                       trouble.what());
            Trouble::Report(Trouble::Unsaved, place);
            disk.reset();
            FillFromCopy();
            place.clear();
        }
    }
}

void Preferences::KeepCopy() {
    if (!disk || !std::exchange(isCopyOld, false)) return;
    const path draft = Copy().string() + ".new";
    std::error_code ignored;
    std::filesystem::remove(draft, ignored);
    try {
        SQLite::Statement copy(disk->file, "VACUUM INTO ?");
        copy.bind(1, draft.string());
        copy.exec();
        std::filesystem::rename(draft, Copy(), ignored);
    } catch (const SQLite::Exception&) {
        std::filesystem::remove(draft, ignored);  // the older copy stays; saving reports a full disk
    }
}

void Preferences::Close() {
    Save();
    KeepCopy();
    disk.reset();
    place.clear();
    entries.clear();
    nextTry.reset();
}

int Preferences::GetInt(std::string_view key, int fallback) {
    return WholeIn(Find(key, Kind::Whole)).value_or(fallback);
}

float Preferences::GetFloat(std::string_view key, float fallback) {
    return RealIn(Find(key, Kind::Real)).value_or(fallback);
}

std::string Preferences::GetString(std::string_view key, std::string_view fallback) {
    return TextIn(Find(key, Kind::Text)).value_or(std::string(fallback));
}

bool Preferences::HasKey(std::string_view key) { return Find(key, Kind::Any) != nullptr; }

void Preferences::SetInt(std::string_view key, int value) { Write(key, Kind::Whole, value); }

void Preferences::SetFloat(std::string_view key, float value) { Write(key, Kind::Real, value); }

void Preferences::SetString(std::string_view key, std::string_view value) {
    Write(key, Kind::Text, std::string(value));
}

void Preferences::DeleteKey(std::string_view key) {
    if (Remove(key) && Announces) Announces(key, nullptr);
}

void Preferences::DeleteAll() { Replace({}); }

Preferences::Entries Preferences::All() { return {entries.begin(), entries.end()}; }

void Preferences::Replace(const Entries& wanted) {
    for (const auto& [key, value] : All()) {
        if (!wanted.contains(key)) Remove(key);
    }
    for (const auto& [key, value] : wanted) Set(key, value);
}

void Preferences::Commit() {
    if (changed.empty()) return;
    if (!nextTry || steady_clock::now() >= *nextTry) Save();
}

void Preferences::Save() {
    if (place.empty()) changed.clear();
    if (changed.empty()) return;
    try {
        WriteChanges();
        if (nextTry) Log::Info("{} can be written again, and nothing is missing", place.string());
        nextTry.reset();
    } catch (const SQLite::Exception& trouble) {
        if (!nextTry) {
            Log::Error("{} can't be written ({}). The game goes on and tries again", place.string(), trouble.what());
            Trouble::Report(Trouble::Unsaved, place);
        }
        nextTry = steady_clock::now() + kPause;
    }
}
