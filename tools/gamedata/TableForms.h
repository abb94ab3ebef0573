// All tables that the text files may hold, with their columns as the finished file keeps them. Games that are already
// out find a column by its place, so it never moves: a new one comes behind the others, and one that went leaves a gap.
#pragma once

#include <string>
#include <vector>

struct Column {
    std::string name;
    bool isWords = false;
    bool isGap = false;
    bool isShipped = true;  // else it is there only while the game data is built
};

struct TableForm {
    std::vector<Column> columns;
    std::vector<Column> secondRow;  // where older games look for the rest of what is a single row today

    std::vector<Column> Filled() const;      // those that a text file fills
    std::vector<std::string> Names() const;  // of all columns, gaps included
};

const TableForm* FormOf(const std::string& table);
