#include "TextTables.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>
#include <charconv>
#include <fstream>
#include <stdexcept>

namespace {

using Cells = std::vector<std::string>;

struct Line {
    int number;
    Cells cells;
};

// A table as it stands in the file, before anybody turns it upright.
struct Block {
    std::string name;
    bool shipped = true;
    bool sideways = false;
    std::vector<Line> lines;
};

Cells CellsOf(const std::string& line) {
    Cells cells;
    for (size_t start = 0; start < line.size();) {
        const size_t end = std::min(line.find("  ", start), line.size());
        cells.push_back(line.substr(start, end - start));
        start = std::min(line.find_first_not_of(' ', end), line.size());
    }
    return cells;
}

Block Heading(const std::string& line) {
    const std::string inside = line.substr(1, line.find(']') - 1);
    return {.name = inside.substr(0, inside.find(',')),
            .shipped = inside.find("not shipped") == std::string::npos,
            .sideways = inside.find("a column a line") != std::string::npos,
            .lines = {}};
}

std::vector<Block> BlocksOf(const std::filesystem::path& file) {
    std::ifstream text(file);
    if (!text) throw std::runtime_error(fmt::format("{}: cannot be read", file.string()));
    std::vector<Block> blocks;
    std::string line;
    for (int number = 1; std::getline(text, line); ++number) {
        line = line.substr(0, line.find('#'));
        line.erase(line.find_last_not_of(' ') + 1);
        if (line.empty()) continue;
        if (line.front() == '[') {
            blocks.push_back(Heading(line));
        } else if (blocks.empty()) {
            throw std::runtime_error(fmt::format("{}:{}: a row before the first [table]", file.string(), number));
        } else {
            blocks.back().lines.push_back({number, CellsOf(line)});
        }
    }
    return blocks;
}

void CheckWidths(const Block& block, const std::filesystem::path& file) {
    if (block.lines.empty()) throw std::runtime_error(fmt::format("{}: [{}] is empty", file.string(), block.name));
    const size_t width = block.lines.front().cells.size();
    for (const auto& [number, cells] : block.lines) {
        if (cells.size() == width) continue;
        throw std::runtime_error(fmt::format("{}:{}: {} cells in [{}], where its first line has {}", file.string(),
                                             number, cells.size(), block.name, width));
    }
}

std::vector<Cells> Upright(const Block& block) {
    std::vector<Cells> rows;
    for (const Line& line : block.lines) rows.push_back(line.cells);
    if (!block.sideways) return rows;
    std::vector<Cells> turned(rows.front().size());
    for (const Cells& column : rows) {
        for (size_t row = 0; row < column.size(); ++row) turned[row].push_back(column[row]);
    }
    return turned;
}

bool IsNumber(const std::string& cell) {
    double number = 0;
    const char* end = cell.data() + cell.size();
    return cell == "-" || std::from_chars(cell.data(), end, number).ptr == end;
}

bool IsWhole(const std::string& cell) { return IsNumber(cell) && cell.find('.') == std::string::npos; }

// Queries compare numbers with texts of digits, so a column of numbers has to be declared as one.
std::string TypeOf(const std::vector<Cells>& rows, size_t column) {
    const auto all = [&](auto is) {
        return std::all_of(rows.begin(), rows.end(), [&](const Cells& row) { return is(row[column]); });
    };
    if (rows.empty()) return "TEXT";
    return all(IsWhole) ? "INTEGER" : all(IsNumber) ? "NUMERIC" : "TEXT";
}

}  // namespace

void TextTables::Read(const std::filesystem::path& file, const std::pair<std::string, std::string>& firstColumn) {
    for (const Block& block : BlocksOf(file)) {
        CheckWidths(block, file);
        std::vector<Cells> rows = Upright(block);
        if (!firstColumn.first.empty()) {
            for (Cells& row : rows) row.insert(row.begin(), firstColumn.second);
            rows.front().front() = firstColumn.first;
        }
        Table& table = tables_[block.name];
        if (table.columns.empty()) table.columns = rows.front();
        if (table.columns != rows.front()) {
            throw std::runtime_error(fmt::format("{}:{}: [{}] has other columns than before", file.string(),
                                                 block.lines.front().number, block.name));
        }
        table.shipped = block.shipped;
        table.rows.insert(table.rows.end(), rows.begin() + 1, rows.end());
    }
}

void TextTables::CreateIn(SQLite::Database& database) const {
    for (const auto& [name, table] : tables_) {
        Cells types, columns;
        for (size_t i = 0; i < table.columns.size(); ++i) {
            types.push_back(TypeOf(table.rows, i));
            columns.push_back(fmt::format("\"{}\" {}", table.columns[i], types[i]));
        }
        database.exec(fmt::format("CREATE TABLE {} ({})", name, fmt::join(columns, ", ")));
        SQLite::Statement insert(
            database, fmt::format("INSERT INTO {} VALUES ({})", name, fmt::join(Cells(columns.size(), "?"), ", ")));
        for (const Cells& row : table.rows) {
            for (size_t i = 0; i < row.size(); ++i) {
                const bool isEmpty = row[i] == "-";
                insert.bind(static_cast<int>(i) + 1, !isEmpty ? row[i] : types[i] == "TEXT" ? "" : "0");
            }
            insert.exec();
            insert.reset();
        }
    }
}

void TextTables::DropUnshippedFrom(SQLite::Database& database) const {
    for (const auto& [name, table] : tables_) {
        if (!table.shipped) database.exec("DROP TABLE " + name);
    }
}
