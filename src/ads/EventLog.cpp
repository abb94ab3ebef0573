/*
 * Appends each event as one line of JSON to a file and cuts the file down when it grows too long.
 * Until Open has named the file, and again after Close, Add does nothing.
 */
#include "ads/EventLog.h"

#include <fstream>
#include <nlohmann/json.hpp>

#include "engine/store/Files.h"
#include "engine/store/Log.h"
#include "engine/store/WallClock.h"

namespace {
std::filesystem::path diary;

std::string LineOf(std::string_view event, const EventLog::Details& details) {
    nlohmann::ordered_json line = {{"time", WallClock::Now().Text()}, {"event", event}};
    // Each value keeps its own type, so numbers are written without quotes.
    for (const auto& [name, value] : details)
        std::visit([&entry = line[name]](const auto& what) { entry = what; }, value);
    // Broken UTF-8 is replaced, because dump would otherwise throw.
    return line.dump(-1, ' ', false, nlohmann::json::error_handler_t::replace) + '\n';
}

void ForgetTheOlderHalf() {
    const std::string lines = Files::Read(diary).value_or("");
    // The cut falls at the first line end after the middle, so the oldest line kept is a whole
    // one. If there is none, everything goes.
    const std::size_t half = lines.find('\n', lines.size() / 2);
    Files::Write(diary, half == std::string::npos ? "" : std::string_view(lines).substr(half + 1));
}
}  // namespace

void EventLog::Open(std::filesystem::path file) { diary = std::move(file); }
void EventLog::Close() { diary.clear(); }

void EventLog::Add(std::string_view event, const Details& details) {
    if (diary.empty()) return;
    std::ofstream out(diary, std::ios::app | std::ios::binary);
    out << LineOf(event, details) << std::flush;
    if (!out) return Log::Once("{} can't be written: events are lost", diary.string());
    // After appending, the position is the file's length. The flush above matters too, since the
    // file is read again while it is still open here.
    if (out.tellp() > static_cast<std::streamoff>(kMost)) ForgetTheOlderHalf();
}
