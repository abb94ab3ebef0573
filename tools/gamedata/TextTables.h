// Reads tables written as plain text into an SQLite database, one SQL table for each.
//
//     # A comment.
//     [Cupcake]
//     Level  Batch  Gems     cells stand two or more spaces apart; - is an empty cell: no text, or 0
//     1      3      5
//
// "[Name, a column a line]" is written sideways: each line holds a column's name and its cells.
// "[Name, not shipped]" is there while the game data is built and dropped before it ships.
// A table may go on in another file; a file may give all its rows a first column.
#pragma once

#include <SQLiteCpp/SQLiteCpp.h>

#include <filesystem>
#include <map>
#include <string>
#include <vector>

class TextTables {
public:
    // The first column, if given, is put before every row of the file: {"Restaurant", "burger"}.
    void Read(const std::filesystem::path& file, const std::pair<std::string, std::string>& firstColumn = {});

    void CreateIn(SQLite::Database& database) const;
    void DropUnshippedFrom(SQLite::Database& database) const;

private:
    struct Table {
        std::vector<std::string> columns;
        std::vector<std::vector<std::string>> rows;
        bool shipped = true;
    };
    std::map<std::string, Table> tables_;
};
