/*
 * Turns a mail's gift text into GiftData, using a table of names for the plain fields and the
 * booster rows for the rest. Names that are absent leave their field unset, and names that aren't
 * known here are ignored.
 */
#include "online/EmailData.h"

#include "engine/store/Log.h"
#include "online/ModelConfigSync.h"
#include "online/ServerCopy.h"

namespace {
constexpr struct {
    const char* name;
    std::optional<int> GiftData::*field;
} kFields[] = {
    {"gem", &GiftData::gem},
    {"coin", &GiftData::coin},
    {"infinite_heart", &GiftData::infinite_heart},
    {"ticket", &GiftData::ticket},
    {"set_levels", &GiftData::set_levels},
    {"set_stars", &GiftData::set_stars},
    {"set_tier", &GiftData::set_tier},
};
}  // namespace

void EmailData::ParseGiftData() {
    giftData = {};
    if (gift.empty()) return;
    try {
        const ServerCopy::Json values = ServerCopy::ValuesIn(gift);
        const auto number = [&values](const char* name) {
            return std::get<int>(ServerCopy::ValueAs(values[name], INT));
        };
        // Values gather in a local gift that is handed over only at the end, so a fault halfway
        // leaves giftData as empty as it was made above.
        GiftData read;
        for (const auto& [name, field] : kFields)
            if (values.contains(name)) read.*field = number(name);
        for (const BoosterRow& row : Boosters)
            if (values.contains(row.mail)) read.boosters[row.id] = number(row.mail);
        giftData = read;
    } catch (const std::exception& trouble) {
        Log::Warn("The gift of mail {} can't be read: {}", id, trouble.what());
    }
}
