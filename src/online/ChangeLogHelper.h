// The book of the player's gems: why each of them came and went. It answers questions to the support, and the oldest
// entries make room for new ones.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/rules/Reasons.h"

struct BasicData;

struct ChangeLogHelper {
    struct Entry {
        int event = 0;  // EVENT_NAME
        int delta = 0;
        int gems = 0;  // the player's gems afterwards
        int level = 0;
        std::string desc;
        std::string detail;
        std::string time;
    };

    static constexpr std::size_t kMost = 100;

    // Call these after the purse has changed. A change of 0 isn't noted.
    static void AddChangeLog(EVENT_NAME eventName, int delta, std::string_view desc,
                             std::optional<BUY_LOCATION> where = {});
    static void AddCopyChoice(const BasicData& here, const BasicData& there, bool hasTakenOther);

    // All entries, the oldest first, without damaged ones.
    static std::vector<Entry> Entries();
    static void Upload();  // sends the whole book to the account
};
