// A table being written: its columns once, then row after row.
#pragma once

#include <SQLiteCpp/SQLiteCpp.h>
#include <fmt/format.h>
#include <fmt/ranges.h>

#include <string>
#include <vector>

// Creates a table and keeps one prepared INSERT, which each Add fills, runs and resets. A row
// needs as many cells as there are columns, in their order: a reset keeps the old values, so a
// short row would repeat cells of the row before.
class NewTable {
public:
    // Columns as SQL writes them: "Level INTEGER".
    NewTable(SQLite::Database& database, const std::string& name, const std::vector<std::string>& columns)
        : insert_(Create(database, name, columns)) {}

    template <class... Cells>
    void Add(const Cells&... cells) {
        int place = 0;
        (insert_.bind(++place, cells), ...);
        Finish();
    }
    template <class Cell>
    void Add(const std::vector<Cell>& cells) {
        int place = 0;
        for (const Cell& cell : cells) insert_.bind(++place, cell);
        Finish();
    }

private:
    static SQLite::Statement Create(SQLite::Database& database, const std::string& name,
                                    const std::vector<std::string>& columns) {
        // The table must exist before the INSERT is prepared, because SQLite checks the names
        // then.
        database.exec(fmt::format("CREATE TABLE {} ({})", name, fmt::join(columns, ", ")));
        const std::vector<std::string> marks(columns.size(), "?");
        return {database, fmt::format("INSERT INTO {} VALUES ({})", name, fmt::join(marks, ", "))};
    }
    void Finish() {
        insert_.exec();
        // Without the reset, the next row's values could not be bound.
        insert_.reset();
    }

    SQLite::Statement insert_;
};
