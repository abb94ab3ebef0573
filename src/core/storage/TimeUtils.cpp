/*
 * Keeps four deadlines under stored keys, and turns spans of seconds into text. The achievement
 * deadline is begun when it is asked for without a date; the other three are handed out as they
 * stand. Countdown only picks a format, and GetTimeString fills it in.
 */
#include "core/storage/TimeUtils.h"

#include <fmt/format.h>

#include <string_view>

namespace {
constexpr double kHour = 60 * 60;

const Deadline achievementDay{"TIME_ACHIEVEMENT", PreferenceKey::Travels, Deadline::Tonight};
const Deadline nextStoreGift{"TIME_DAILY_REWARD_IAP_BOX", PreferenceKey::Travels, Deadline::Tonight};
const Deadline nextSale{"TIME_ROTATIONAL_SALE_IAP", PreferenceKey::Travels,
                        [] { return WallClock::Now() + 6 * kHour; }};
const Deadline questIsOver{"TIME_QUEST_WEEKEND", PreferenceKey::Travels, [] { return WallClock::Now() + 24 * kHour; }};

void Replace(std::string& text, std::string_view token, const std::string& value) {
    // The search goes on behind the inserted value, so a value that contains the token isn't
    // replaced again.
    for (std::size_t at = text.find(token); at != std::string::npos; at = text.find(token, at + value.size()))
        text.replace(at, token.size(), value);
}
}  // namespace

DateTime TimeUtils::GetNextWeekday(const DateTime& start, int day) {
    // The 7 keeps the remainder from going negative: from Friday (5) to Monday (1) it is (1 - 5 +
    // 7) % 7 = 3 days.
    return start.PlusDays((day - start.Weekday() + 7) % 7);
}

const Deadline& TimeUtils::OnGetTimeAchievement() {
    if (!achievementDay.Date()) achievementDay.Begin();
    return achievementDay;
}

const Deadline& TimeUtils::OnGetTimeDailyRewardIAP() { return nextStoreGift; }
const Deadline& TimeUtils::OnGetTimeRotationalSaleIAP() { return nextSale; }
const Deadline& TimeUtils::OnGetTimeQuestWeekend() { return questIsOver; }

std::string TimeUtils::GetTimeString(std::string format, int seconds) {
    struct Unit {
        std::string_view padded, plain;
        int seconds;
    };
    constexpr Unit kUnits[] = {
        {"%dd", "%d", 24 * 60 * 60}, {"%hh", "%h", 60 * 60}, {"%mm", "%m", 60}, {"%ss", "%s", 1}};

    constexpr std::string_view kMilliseconds = "\x01";  // put aside, or %m would take them for minutes
    Replace(format, "%ms", std::string(kMilliseconds));

    // Each unit takes its share of the seconds, and leaves the rest to the smaller ones.
    int left = seconds;
    for (const Unit& unit : kUnits) {
        const bool isPadded = format.find(unit.padded) != std::string::npos;
        // A unit that the format lacks leaves its time to the smaller ones: "%mm:%ss" of 3725
        // becomes "62:05".
        if (!isPadded && format.find(unit.plain) == std::string::npos) continue;
        const int value = left / unit.seconds;
        // The padded token has to go first where it occurs, as "%h" is also found inside "%hh".
        Replace(format, isPadded ? unit.padded : unit.plain, fmt::format("{:0{}}", value, isPadded ? 2 : 1));
        left %= unit.seconds;
    }
    Replace(format, kMilliseconds, std::to_string(left * 1000L));
    return format;
}

std::string TimeUtils::Countdown(double seconds, From from) {
    const int left = static_cast<int>(seconds);
    if (from == From::Hours) return GetTimeString("%hh:%mm:%ss", left);
    return GetTimeString(from == From::Minutes || left < kHour ? "%mm:%ss" : "%h:%mm:%ss", left);
}
