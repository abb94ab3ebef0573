// Reads the game's numbers: levels, menus, prices. The file is opened once and never written.
//
//     if (auto row = database.Find("SELECT * FROM GamePlayBurger WHERE LEVEL = ? AND Class = ?", level, stars)) {
//         levelSeconds = row->Int(4);
//     }
//     for (const Row& gift : database.All("SELECT * FROM LuckyBoxNew")) coins.push_back(gift.Int("Coins"));
#pragma once

#include <filesystem>
#include <initializer_list>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <variant>
#include <vector>

namespace SQLite {
class Column;
}

// A cell of a table, or an entry of the preferences. A whole number can be read as a real one, and a real one as a
// whole one without its fraction. A text is no number. What is missing or can't be read this way gives nothing.
using Value = std::variant<int, float, std::string>;
std::optional<int> WholeIn(const Value* value);
std::optional<float> RealIn(const Value* value);
std::optional<std::string> TextIn(const Value* value);
std::optional<Value> ValueOf(const SQLite::Column& cell);

class Row {
public:
    // A column by its place, from 0, or by its name.
    using Column = std::variant<int, const char*>;

    // A cell that is missing or of another kind gives the fallback, with a message that names it.
    int Int(Column column, int fallback = 0) const { return Read(column, WholeIn, fallback); }
    float Real(Column column, float fallback = 0) const { return Read(column, RealIn, fallback); }
    std::string Text(Column column, std::string fallback = {}) const {
        return Read(column, TextIn, std::move(fallback));
    }
    int Count() const { return static_cast<int>(cells_.size()); }
    bool Has(std::string_view column) const;  // whether the row's table has this column

private:
    friend class Database;
    struct Origin {
        std::string file;
        std::string query;
        std::vector<std::string> columns;
    };

    const Value* Find(Column column) const;
    void Complain(Column column) const;
    template <class T>
    T Read(Column column, std::optional<T> (*in)(const Value*), T fallback) const {
        if (std::optional<T> found = in(Find(column))) return *std::move(found);
        Complain(column);
        return fallback;
    }

    std::shared_ptr<const Origin> origin_;
    std::vector<std::optional<Value>> cells_;
};

class Database {
public:
    explicit Database(const std::filesystem::path& file);
    ~Database();

    bool IsOpen() const { return file_ != nullptr; }

    // Each ? of the query stands for one of the values. A missing table is reported once and has no rows.
    template <class... Values>
    std::vector<Row> All(std::string_view query, const Values&... values) {
        return Select(query, {Value(values)...});
    }
    // The last one of the rows that are found.
    template <class... Values>
    std::optional<Row> Find(std::string_view query, const Values&... values) {
        std::vector<Row> rows = All(query, values...);
        return rows.empty() ? std::nullopt : std::optional(std::move(rows.back()));
    }

private:
    struct File;

    std::vector<Row> Select(std::string_view query, std::initializer_list<Value> values);

    std::unique_ptr<File> file_;
};
