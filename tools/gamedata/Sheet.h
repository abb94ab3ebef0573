// A table of the finished game database, read to be checked.
#pragma once

#include <SQLiteCpp/SQLiteCpp.h>
#include <fmt/format.h>

#include <string>
#include <vector>

// What is wrong, one line each: table, row, reason.
using Faults = std::vector<std::string>;

class Sheet {
public:
    struct Row {
        std::string name;  // its keys: "Level 12 Class 2"
        std::vector<double> numbers;
        std::vector<std::string> texts;

        int operator[](int column) const { return static_cast<int>(numbers.at(static_cast<size_t>(column))); }
    };

    // Reports a missing table, too few columns, cells that are empty or of the wrong kind, and keys that come twice.
    // Such a sheet has no rows: there is no use in looking further.
    Sheet(SQLite::Database& database, const std::string& table, const std::vector<int>& keys, int columns,
          Faults& faults);

    const Row* Find(int key, int second = 0) const;
    // Like Find, but a missing row is a fault.
    const Row* Need(int key, int second = 0);

    template <class... Parts>
    void Report(const Row& row, fmt::format_string<Parts...> reason, Parts&&... parts) {
        faults_.push_back(
            fmt::format("{}, {}: {}", table_, row.name, fmt::format(reason, std::forward<Parts>(parts)...)));
    }
    // A number of the row that has to lie between two others.
    void Expect(const Row& row, int column, double least, double most);

    const std::vector<Row>& Rows() const { return rows_; }
    const std::string& ColumnName(int column) const { return columns_[static_cast<size_t>(column)]; }
    bool IsSound() const { return isSound_; }

private:
    std::string NameOf(int key, int second) const;

    std::string table_;
    std::vector<int> keys_;
    std::vector<std::string> columns_;
    std::vector<Row> rows_;
    bool isSound_ = false;
    Faults& faults_;
};
