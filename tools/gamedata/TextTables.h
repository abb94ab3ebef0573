// Reads tables written as plain text into an SQLite database, one SQL table for each.
//
//     # A comment.
//     [Cupcake]
//     Level  Batch  Gems     cells stand two or more spaces apart; - is an empty cell: no text, or 0
//     1      3      5
//
// "[Name, a column a line]" is written sideways: each line holds a column's name and its cells.
// "[Name, not shipped]" is there while the game data is built and dropped before it ships.
// A table may go on in another file; a file may give all its rows a first column. TableForms knows all tables.
#pragma once

#include <SQLiteCpp/SQLiteCpp.h>
#include <fmt/format.h>

#include <filesystem>
#include <map>
#include <string>
#include <vector>

#include "TableForms.h"

class TextTables {
public:
    struct Cell {
        std::string text;
        std::string place;  // "kitchens/burger.txt:53"
    };
    using Row = std::map<std::string, Cell>;  // by column

    // The first column, if given, is put before every row of the file: {"Restaurant", "burger"}.
    void Read(const std::filesystem::path& folder, const std::string& file,
              const std::pair<std::string, std::string>& firstColumn = {});

    const std::vector<Row>& Rows(const std::string& table) const;
    // What could not be read, one line each: file, line, and what to do.
    const std::vector<std::string>& Faults() const { return faults_; }

    void CreateIn(SQLite::Database& database) const;
    void DropUnshippedFrom(SQLite::Database& database) const;

private:
    struct Table {
        bool shipped = true;
        std::vector<Row> rows;
    };
    struct Block;

    void Add(const Block& block, const std::pair<std::string, std::string>& firstColumn);
    bool IsEven(const Block& block);
    bool HasColumns(const std::vector<Cell>& columns, const std::vector<Column>& known, const Block& block);
    template <class... Parts>
    void Report(const std::string& place, fmt::format_string<Parts...> reason, Parts&&... parts);

    std::map<std::string, Table> tables_;
    std::vector<std::string> faults_;
};
