// A table of the finished game database, read to be checked.
#pragma once

#include <SQLiteCpp/SQLiteCpp.h>
#include <fmt/format.h>

#include <map>
#include <memory>
#include <string>
#include <vector>

// What is wrong, and where: the row by its keys ("Level 12 Class 2"), the column if it is one.
struct Fault {
    std::string table, row = {}, column = {}, reason = {};

    std::string Text() const { return table + (row.empty() ? "" : ", " + row) + ": " + reason; }
    bool operator==(const Fault&) const = default;
};
using Faults = std::vector<Fault>;

class Sheet {
public:
    class Row {
    public:
        std::string name;  // its keys: "Level 12 Class 2"

        // Throws when there is no such column.
        double Number(const std::string& column) const { return cells_.at(Place(column)).number; }
        const std::string& Text(const std::string& column) const { return cells_.at(Place(column)).text; }
        int operator[](const std::string& column) const { return static_cast<int>(Number(column)); }

    private:
        friend class Sheet;
        struct Cell {
            double number;
            std::string text;
        };
        struct Columns {
            std::string table;
            std::map<std::string, size_t> places;
        };
        size_t Place(const std::string& column) const;

        std::shared_ptr<const Columns> columns_;
        std::vector<Cell> cells_;
    };

    // Reports a missing table, cells that are empty or of the wrong kind, and keys that come twice. Such a sheet has no
    // rows: there is no use in looking further.
    Sheet(SQLite::Database& database, const std::string& table, std::vector<std::string> keys, Faults& faults);

    const Row* Find(int key, int second = 0) const;
    // Like Find, but a missing row is a fault.
    const Row* Need(int key, int second = 0);

    template <class... Parts>
    void Report(const Row& row, fmt::format_string<Parts...> reason, Parts&&... parts) {
        ReportIn("", row, reason, std::forward<Parts>(parts)...);
    }
    template <class... Parts>
    void ReportIn(const std::string& column, const Row& row, fmt::format_string<Parts...> reason, Parts&&... parts) {
        faults_.push_back({table_, row.name, column, fmt::format(reason, std::forward<Parts>(parts)...)});
    }
    // A number of the row that has to lie between two others.
    void Expect(const Row& row, const std::string& column, double least, double most);

    const std::vector<Row>& Rows() const { return rows_; }
    bool IsSound() const { return isSound_; }

private:
    std::string NameOf(int key, int second) const;

    std::string table_;
    std::vector<std::string> keys_;
    std::vector<Row> rows_;
    bool isSound_ = false;
    Faults& faults_;
};
