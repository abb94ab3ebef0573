#include "core/storage/Deadline.h"

#include <fmt/format.h>

#include <charconv>

#include "engine/store/Preferences.h"

std::optional<DateTime> StoredDate(std::string_view key) {
    const std::string text = Preferences::GetString(key);
    const char* end = text.data() + text.size();
    double number = 0;
    const auto [rest, error] = std::from_chars(text.data(), end, number);
    return error == std::errc() && rest == end ? DateTime::FromOleNumber(number) : DateTime::Parse(text);
}

Deadline Deadline::Tonight(std::string_view key) { return {key, (WallClock::Now() + 1).EndOfDay()}; }

void Deadline::Begin(const DateTime& until) const {
    Preferences::SetString(key, form == Number ? fmt::format("{}", until.OleNumber()) : until.Text());
}

void Deadline::Forget() const { Preferences::DeleteKey(key); }

// Nobody tells the game that the clock was set right, so whoever asks for a date looks after it first.
void Deadline::BeginAnewIfTooLong() const {
    constexpr double kRounding = 1;
    if (const auto stored = StoredDate(key); stored && *stored - latest.value_or(end) >= kRounding) Begin();
}

std::optional<DateTime> Deadline::Date() const {
    BeginAnewIfTooLong();
    return StoredDate(key);
}

double Deadline::SecondsLeft() const {
    const auto date = Date();
    return date ? *date - WallClock::Now() : 0;
}

bool Deadline::BeginNextIfOver() const {
    const bool isOver = IsOver();
    if (isOver || !Date()) Begin();
    return isOver;
}
