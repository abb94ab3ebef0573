/*
 * Loads a whole SQLite file into memory, checks it, and answers queries with rows that own copies
 * of their cells. Select has each query text prepared once and reuses the statement; rows share
 * its Origin, which holds the column names and what a message needs. SQLite's exceptions end here:
 * a file that can't be used leaves file_ null, and a failing query gives a message and no rows.
 */
#include "engine/store/Database.h"

#include <SQLiteCpp/SQLiteCpp.h>
#include <sqlite3.h>

#include <algorithm>
#include <cmath>
#include <map>

#include "engine/store/Files.h"
#include "engine/store/Log.h"

std::optional<int> WholeIn(const Value* value) {
    if (const int* whole = std::get_if<int>(value)) return *whole;
    const float* real = std::get_if<float>(value);
    // The bound is 2 to the power of 31, because converting a float beyond the range of int is
    // undefined. NaN fails the comparison too and gives nothing. 3.9 becomes 3, and -3.9 becomes
    // -3.
    return real && std::abs(*real) < 0x1p31f ? std::optional(static_cast<int>(*real)) : std::nullopt;
}

std::optional<float> RealIn(const Value* value) {
    if (const float* real = std::get_if<float>(value)) return *real;
    const int* whole = std::get_if<int>(value);
    // A float holds whole numbers exactly up to 16777216; 16777217 comes out as 16777216.
    return whole ? std::optional(static_cast<float>(*whole)) : std::nullopt;
}

std::optional<std::string> TextIn(const Value* value) {
    const std::string* text = std::get_if<std::string>(value);
    return text ? std::optional(*text) : std::nullopt;
}

std::optional<Value> ValueOf(const SQLite::Column& cell) {
    if (cell.isInteger()) return cell.getInt();
    if (cell.isFloat()) return static_cast<float>(cell.getDouble());
    if (cell.isText()) return cell.getString();
    // NULL and binary cells end here, so Row treats them like missing ones.
    return std::nullopt;
}

const Value* Row::Find(Column column) const {
    const int* given = std::get_if<int>(&column);
    const auto& names = origin_->columns;
    // An unknown name gives the number of columns, which is one past the last cell, so the range
    // check below turns it into null. Names must match exactly, including upper and lower case.
    const auto place = given ? *given : std::ranges::find(names, std::get<const char*>(column)) - names.begin();
    return place >= 0 && place < Count() && cells_[place] ? &*cells_[place] : nullptr;
}

bool Row::Has(std::string_view column) const { return std::ranges::count(origin_->columns, column) > 0; }

void Row::Complain(Column column) const {
    std::string cells;
    for (const std::optional<Value>& cell : cells_) {
        if (!cells.empty()) cells += ", ";
        if (cell) std::visit([&](const auto& value) { cells += fmt::format("{}", value); }, *cell);
    }
    const std::string name = std::visit([](auto given) { return fmt::format("{}", given); }, column);
    Log::Once("{}: column {} is missing or of the wrong kind in the row ({}) of {}", origin_->file, name, cells,
              origin_->query);
}

// The file's content is kept in memory, so that it can come out of a phone's package, and reading never waits.
struct Database::File {
    struct Query {
        SQLite::Statement statement;
        // Shared with the rows, so they can still name their file and columns after the database
        // is gone.
        std::shared_ptr<Row::Origin> origin;
    };

    std::string name;
    // Declared before tables, and tables before queries: members are destroyed in reverse, so the
    // statements go first, then the connection, and last the bytes that it reads from.
    std::string content;
    SQLite::Database tables{":memory:", SQLite::OPEN_READWRITE};
    std::map<std::string, Query, std::less<>> queries;

    File(std::string fileName, std::string fileContent) : name(std::move(fileName)), content(std::move(fileContent)) {
        const auto size = static_cast<sqlite3_int64>(content.size());
        // SQLite works directly on content and doesn't take ownership, so the string must not
        // change or move while the connection is open. The size is given twice: as that of the
        // database and as that of the buffer.
        sqlite3_deserialize(tables.getHandle(), "main", reinterpret_cast<unsigned char*>(content.data()), size, size,
                            SQLITE_DESERIALIZE_READONLY);
        // Fails on what is no database, or only half of one.
        if (tables.execAndGet("PRAGMA quick_check(1)").getString() != "ok") throw SQLite::Exception("it is damaged");
    }

    Query& Prepare(std::string_view text) {
        const auto known = queries.find(text);
        if (known != queries.end()) return known->second;
        // Throws when the SQL is wrong or the table is missing; nothing has been stored by then,
        // so the next call tries again.
        Query query{{tables, std::string(text)}, std::make_shared<Row::Origin>()};
        query.origin->file = name;
        query.origin->query = text;
        for (int i = 0; i < query.statement.getColumnCount(); ++i) {
            query.origin->columns.emplace_back(query.statement.getColumnName(i));
        }
        return queries.emplace(text, std::move(query)).first->second;
    }
};

Database::Database(const std::filesystem::path& file) {
    try {
        std::optional<std::string> content = Files::Read(file);
        if (!content) throw SQLite::Exception("no such file");
        if (content->empty()) throw SQLite::Exception("the file is empty");
        file_ = std::make_unique<File>(file.string(), *std::move(content));
    } catch (const SQLite::Exception& trouble) {
        Log::Error("{}: the game's numbers can't be read ({})", file.string(), trouble.what());
    }
}

Database::~Database() = default;

std::vector<Row> Database::Select(std::string_view query, std::initializer_list<Value> values) {
    if (!file_) return {};
    try {
        File::Query& prepared = file_->Prepare(query);
        SQLite::Statement& statement = prepared.statement;
        // The statement may still stand at the end of its last run or at an error, and values can
        // be bound only after a reset.
        statement.tryReset();
        int place = 0;
        for (const Value& value : values) {
            // SQLite counts the places of its values from 1. A value too many throws, and the call
            // gives no rows.
            ++place;
            std::visit([&](const auto& bound) { statement.bind(place, bound); }, value);
        }
        std::vector<Row> rows;
        // All rows are read before returning, so the caller may run the same query again while
        // going through them.
        while (statement.executeStep()) {
            Row& row = rows.emplace_back();
            row.origin_ = prepared.origin;
            row.cells_.reserve(statement.getColumnCount());
            for (int i = 0; i < statement.getColumnCount(); ++i) row.cells_.push_back(ValueOf(statement.getColumn(i)));
        }
        return rows;
    } catch (const SQLite::Exception& trouble) {
        Log::Once("{}: {} ({})", file_->name, trouble.what(), query);
        return {};
    }
}
