/*
 * Turns text files into tables of a database. Read cuts a file into blocks, and Add checks each
 * block and gathers its rows by the table's name. Mistakes in the text are collected with file and
 * line instead of stopping the work, so one run shows many of them; only a file that can't be read
 * throws. CreateIn then writes what was gathered, and DropUnshippedFrom comes last, once nothing
 * needs the tables and columns that are only for building.
 */
#include "TextTables.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>
#include <charconv>
#include <fstream>
#include <stdexcept>

#include "NewTable.h"

// A table as it stands in the file. One that is written sideways hasn't been turned yet.
struct TextTables::Block {
    std::string name;
    std::string place;
    bool shipped = true;
    bool sideways = false;
    std::vector<std::vector<Cell>> lines = {};
};

namespace {

using Cells = std::vector<TextTables::Cell>;

Cells CellsOf(const std::string& line, const std::string& place) {
    Cells cells;
    for (size_t start = 0; start < line.size();) {
        // One space belongs to the cell, two or more end it: "Level  New dish  3" has three cells.
        // Without a further gap, the cell reaches to the end of the line.
        const size_t end = std::min(line.find("  ", start), line.size());
        cells.push_back({line.substr(start, end - start), place});
        start = std::min(line.find_first_not_of(' ', end), line.size());
    }
    return cells;
}

// Needs lines of equal length, which IsEven has made sure of. The lines "A 1 2" and "B 3 4" become
// "A B", "1 3" and "2 4".
std::vector<Cells> Upright(const std::vector<Cells>& columns) {
    std::vector<Cells> rows(columns.front().size());
    for (const Cells& column : columns) {
        for (size_t row = 0; row < column.size(); ++row) rows[row].push_back(column[row]);
    }
    return rows;
}

bool IsNumber(const std::string& cell) {
    double number = 0;
    const char* end = cell.data() + cell.size();
    const auto [rest, error] = std::from_chars(cell.data(), end, number);
    // The number has to fill the cell: "12a" is read as 12, but leaves the a and is refused.
    return cell == "-" || (error == std::errc{} && rest == end);
}

std::string NamesOf(const std::vector<Column>& columns) {
    std::vector<std::string> names;
    for (const Column& column : columns) names.push_back(column.name);
    return fmt::format("{}", fmt::join(names, ", "));
}

// Queries compare numbers with texts of digits, so a column of numbers has to be declared as one.
const char* TypeOf(const Column& column, const std::vector<TextTables::Row>& rows) {
    if (column.isWords) return "TEXT";
    // Gaps are asked first, as no row has a cell for them and at() would throw. A single 2.5 makes
    // the whole column NUMERIC.
    const bool isWhole = column.isGap || std::ranges::none_of(rows, [&](const TextTables::Row& row) {
                             return row.at(column.name).text.find('.') != std::string::npos;
                         });
    return isWhole ? "INTEGER" : "NUMERIC";
}

}  // namespace

template <class... Parts>
void TextTables::Report(const std::string& place, fmt::format_string<Parts...> reason, Parts&&... parts) {
    faults_.push_back(place + ": " + fmt::format(reason, std::forward<Parts>(parts)...));
}

void TextTables::Read(const std::filesystem::path& folder, const std::string& file,
                      const std::pair<std::string, std::string>& firstColumn) {
    std::ifstream text(folder / file);
    if (!text) throw std::runtime_error(fmt::format("{}: cannot be read", (folder / file).string()));
    std::vector<Block> blocks;
    std::string line;
    for (int number = 1; std::getline(text, line); ++number) {
        const std::string place = fmt::format("{}:{}", file, number);
        line = line.substr(0, line.find('#'));
        // Takes away the \r of Windows files, too. In a blank line nothing is found, and npos + 1
        // is 0, so all of it goes.
        line.erase(line.find_last_not_of(" \r\t") + 1);
        if (line.empty()) continue;
        if (line.find('\t') != std::string::npos) {
            Report(place, "there is a tab; put two or more spaces between cells");
        } else if (line.front() == '[') {
            // "[Curves, not shipped, a column a line]" gives the name Curves and sets both marks.
            const std::string heading = line.substr(1, line.find(']') - 1);
            blocks.push_back({.name = heading.substr(0, heading.find(',')),
                              .place = place,
                              .shipped = heading.find("not shipped") == std::string::npos,
                              .sideways = heading.find("a column a line") != std::string::npos});
        } else if (blocks.empty()) {
            Report(place, "a row before the first [table]; put the table's name above it");
        } else {
            blocks.back().lines.push_back(CellsOf(line, place));
        }
    }
    // A block ends only where the next begins or the file does, so none is added before all lines
    // are read.
    for (const Block& block : blocks) Add(block, firstColumn);
}

void TextTables::Add(const Block& block, const std::pair<std::string, std::string>& firstColumn) {
    const TableForm* form = FormOf(block.name);
    if (!form) return Report(block.place, "nobody reads a table [{}]; is it misspelt?", block.name);
    if (block.lines.empty()) return Report(block.place, "[{}] is empty; give it a line with its columns", block.name);
    if (!IsEven(block)) return;

    const std::vector<Column> known = form->Filled();
    std::vector<Cells> lines = block.sideways ? Upright(block.lines) : block.lines;
    // Writes the value into every line and then the column's name over it in the first, which is
    // the heading. The new cell takes the place of its neighbour, so that a fault in it can still
    // be found in the text.
    const auto putFirst = [&lines](const std::string& column, const std::string& value) {
        for (Cells& cells : lines) cells.insert(cells.begin(), {value, cells.front().place});
        lines.front().front().text = column;
    };
    if (!firstColumn.first.empty()) putFirst(firstColumn.first, firstColumn.second);
    // Single values are all of one row, which needs no number in the text.
    if (block.sideways && known.front().name == "Level") putFirst("Level", "1");
    // From here on each known column has its cell in every row, so looking one up by name below
    // never makes a new one.
    if (!HasColumns(lines.front(), known, block)) return;

    // Blocks of the same name, from one file or several, add their rows to one table.
    Table& table = tables_[block.name];
    table.shipped = block.shipped;
    for (size_t line = 1; line < lines.size(); ++line) {
        Row& row = table.rows.emplace_back();
        for (size_t i = 0; i < lines[line].size(); ++i) row[lines.front()[i].text] = lines[line][i];
        for (const Column& column : known) {
            Cell& cell = row[column.name];
            // Has to come before "-" is replaced. A wrong cell is reported, but stays in its row.
            if (!column.isWords && !IsNumber(cell.text)) {
                Report(cell.place, "{} in [{}] is \"{}\", but has to be a number", column.name, block.name, cell.text);
            }
            if (cell.text == "-") cell.text = column.isWords ? "" : "0";
        }
    }
}

bool TextTables::IsEven(const Block& block) {
    const size_t width = block.lines.front().size();
    for (const Cells& cells : block.lines) {
        if (cells.size() == width) continue;
        Report(cells.front().place,
               "{} cells in [{}], where its first line has {}; cells stand two or more spaces apart, - is an empty one",
               cells.size(), block.name, width);
        return false;
    }
    return true;
}

bool TextTables::HasColumns(const std::vector<Cell>& columns, const std::vector<Column>& known, const Block& block) {
    for (const Cell& column : columns) {
        // Unknown names are looked for before missing ones, so a misspelt column is reported by
        // the name that stands in the text.
        if (std::ranges::find(known, column.text, &Column::name) != known.end()) continue;
        Report(column.place, "nobody reads a column {} of [{}]; there are {}", column.text, block.name, NamesOf(known));
        return false;
    }
    for (const Column& column : known) {
        if (std::ranges::find(columns, column.name, &Cell::text) != columns.end()) continue;
        Report(block.place, "[{}] lacks its column {}", block.name, column.name);
        return false;
    }
    return true;
}

const std::vector<TextTables::Row>& TextTables::Rows(const std::string& table) const {
    // Outlives the call, so that a table nobody has written can be returned by reference as well.
    static const std::vector<Row> none;
    const auto found = tables_.find(table);
    return found == tables_.end() ? none : found->second.rows;
}

void TextTables::CreateIn(SQLite::Database& database) const {
    for (const auto& [name, table] : tables_) {
        // Never null: Add lets no table in without a form.
        const TableForm& form = *FormOf(name);
        std::vector<Column> columns = form.columns;
        for (const Column& column : form.Filled()) {
            // What only the second row names gets a column of its own behind the fixed ones, so
            // the first row holds every value.
            if (std::ranges::find(columns, column.name, &Column::name) == columns.end()) columns.push_back(column);
        }
        std::vector<std::string> titles;
        for (const Column& column : columns) {
            titles.push_back(fmt::format("\"{}\" {}", column.name, TypeOf(column, table.rows)));
        }
        NewTable written(database, name, titles);
        // Writes a row with its values at the given places. In the second row of SingleParams,
        // ComingSoonTaps is at place 5, so its value lands in the column VideoLimit; the places
        // around it and those beyond the end of the list are filled with 0.
        const auto add = [&](const std::vector<Column>& places, const Row& row) {
            std::vector<std::string> cells;
            for (size_t i = 0; i < columns.size(); ++i) {
                const bool isGap = i >= places.size() || places[i].isGap;
                cells.push_back(!isGap ? row.at(places[i].name).text : columns[i].isWords ? "" : "0");
            }
            written.Add(cells);
        };
        for (const Row& row : table.rows) {
            add(columns, row);
            if (form.secondRow.empty()) continue;
            // A copy, as the row itself has to keep its own Level.
            Row second = row;
            second["Level"].text = "2";
            add(form.secondRow, second);
        }
    }
}

void TextTables::DropUnshippedFrom(SQLite::Database& database) const {
    for (const auto& [name, table] : tables_) {
        // CreateIn must have run on this database, since dropping a table that isn't there fails.
        // Single columns are dropped only from tables that stay.
        if (!table.shipped) database.exec("DROP TABLE " + name);
        for (const Column& column : FormOf(name)->columns)
            if (table.shipped && !column.isShipped)
                database.exec(fmt::format("ALTER TABLE {} DROP COLUMN {}", name, column.name));
    }
}
