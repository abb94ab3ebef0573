/*
 * Reads a whole table into memory and checks each cell on the way, so that later checks can ask
 * for numbers without meeting gaps. Faults go into a list that the caller owns and that several
 * sheets may share. One fault found while reading empties the sheet, so whoever walks through its
 * rows sees a complete table or nothing.
 */
#include "Sheet.h"

#include <set>
#include <stdexcept>

#include "TableForms.h"

size_t Sheet::Row::Place(const std::string& column) const {
    const auto found = columns_->places.find(column);
    if (found != columns_->places.end()) return found->second;
    throw std::runtime_error(fmt::format("{}: there is no column {}", columns_->table, column));
}

Sheet::Sheet(SQLite::Database& database, const std::string& table, std::vector<std::string> keys, Faults& faults)
    : table_(table), keys_(std::move(keys)), faults_(faults) {
    if (!database.tableExists(table)) {
        faults.push_back({.table = table, .reason = "the table is missing"});
        return;
    }
    SQLite::Statement found(database, fmt::format("SELECT * FROM {} ORDER BY rowid", table));
    // All rows share this list of columns and own it together, so a copied row can still look up
    // its cells when the sheet is gone.
    auto columns = std::make_shared<Row::Columns>(Row::Columns{.table = table, .places = {}});
    for (int i = 0; i < found.getColumnCount(); ++i) columns->places[found.getColumnName(i)] = static_cast<size_t>(i);

    // The list may already hold faults of other tables; only those added from here on make this
    // sheet unsound.
    const size_t faultsBefore = faults.size();
    for (const std::string& column : FormOf(table) ? FormOf(table)->Names() : std::vector<std::string>()) {
        if (!columns->places.contains(column)) {
            faults.push_back({.table = table, .column = column, .reason = "there is no column " + column});
        }
    }
    std::set<std::string> names;
    while (found.executeStep()) {
        Row row;
        row.columns_ = columns;
        // The name has to be complete before the cells are looked at, as Report writes it into the
        // fault.
        for (const std::string& key : keys_) {
            row.name +=
                fmt::format("{}{} {}", row.name.empty() ? "" : " ", key, found.getColumn(key.c_str()).getString());
        }
        for (int i = 0; i < found.getColumnCount(); ++i) {
            const SQLite::Column cell = found.getColumn(i);
            const bool wantsText = std::string(found.getColumnDeclaredType(i)) == "TEXT";
            if (cell.isNull()) {
                Report(row, "{} is empty", found.getColumnName(i));
            } else if (cell.isText() != wantsText) {
                Report(row, "{} holds {}, which is {} number", found.getColumnName(i), cell.getString(),
                       wantsText ? "a" : "no");
            }
            row.cells_.push_back({cell.getDouble(), cell.getString()});
        }
        if (!names.insert(row.name).second) Report(row, "the row is there twice");
        rows_.push_back(std::move(row));
    }
    isSound_ = faults.size() == faultsBefore;
    if (!isSound_) rows_.clear();
}

std::string Sheet::NameOf(int key, int second) const {
    std::string name = fmt::format("{} {}", keys_[0], key);
    if (keys_.size() > 1) name += fmt::format(" {} {}", keys_[1], second);
    return name;
}

// With a single key, second is ignored.
const Sheet::Row* Sheet::Find(int key, int second) const {
    for (const Row& row : rows_) {
        if (row[keys_[0]] == key && (keys_.size() == 1 || row[keys_[1]] == second)) return &row;
    }
    return nullptr;
}

// An unsound sheet has no rows, so its missing ones aren't reported: the real fault is in the list
// already.
const Sheet::Row* Sheet::Need(int key, int second) {
    const Row* row = Find(key, second);
    if (!row && isSound_)
        faults_.push_back({.table = table_, .row = NameOf(key, second), .reason = "the row is missing"});
    return row;
}

void Sheet::Expect(const Row& row, const std::string& column, double least, double most) {
    const double value = row.Number(column);
    if (value < least) ReportIn(column, row, "{} is {}, at least {} is needed", column, value, least);
    if (value > most) ReportIn(column, row, "{} is {}, at most {} makes sense", column, value, most);
}
