#include "Sheet.h"

#include <set>

Sheet::Sheet(SQLite::Database& database, const std::string& table, const std::vector<int>& keys, int columns,
             Faults& faults)
    : table_(table), keys_(keys), faults_(faults) {
    if (!database.tableExists(table)) {
        faults.push_back(fmt::format("{}: the table is missing", table));
        return;
    }
    SQLite::Statement found(database, fmt::format("SELECT * FROM {} ORDER BY rowid", table));
    for (int i = 0; i < found.getColumnCount(); ++i) columns_.emplace_back(found.getColumnName(i));
    if (found.getColumnCount() < columns) {
        faults.push_back(fmt::format("{}: {} columns, where {} are read", table, found.getColumnCount(), columns));
        return;
    }
    const size_t faultsBefore = faults.size();
    std::set<std::string> names;
    while (found.executeStep()) {
        Row row;
        for (int key : keys) {
            row.name +=
                fmt::format("{}{} {}", row.name.empty() ? "" : " ", ColumnName(key), found.getColumn(key).getString());
        }
        for (int i = 0; i < found.getColumnCount(); ++i) {
            const SQLite::Column cell = found.getColumn(i);
            const bool wantsText = std::string(found.getColumnDeclaredType(i)) == "TEXT";
            if (cell.isNull()) {
                Report(row, "{} is empty", ColumnName(i));
            } else if (cell.isText() != wantsText) {
                Report(row, "{} holds {}, which is {} number", ColumnName(i), cell.getString(), wantsText ? "a" : "no");
            }
            row.numbers.push_back(cell.getDouble());
            row.texts.push_back(cell.getString());
        }
        if (!names.insert(row.name).second) Report(row, "the row is there twice");
        rows_.push_back(std::move(row));
    }
    isSound_ = faults.size() == faultsBefore;
    if (!isSound_) rows_.clear();
}

std::string Sheet::NameOf(int key, int second) const {
    std::string name = fmt::format("{} {}", ColumnName(keys_[0]), key);
    if (keys_.size() > 1) name += fmt::format(" {} {}", ColumnName(keys_[1]), second);
    return name;
}

const Sheet::Row* Sheet::Find(int key, int second) const {
    for (const Row& row : rows_) {
        if (row[keys_[0]] == key && (keys_.size() == 1 || row[keys_[1]] == second)) return &row;
    }
    return nullptr;
}

const Sheet::Row* Sheet::Need(int key, int second) {
    const Row* row = Find(key, second);
    if (!row && isSound_) faults_.push_back(fmt::format("{}, {}: the row is missing", table_, NameOf(key, second)));
    return row;
}

void Sheet::Expect(const Row& row, int column, double least, double most) {
    const double value = row.numbers.at(static_cast<size_t>(column));
    if (value < least) Report(row, "{} is {}, at least {} is needed", ColumnName(column), value, least);
    if (value > most) Report(row, "{} is {}, at most {} makes sense", ColumnName(column), value, most);
}
