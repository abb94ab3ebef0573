/*
 * Hands messages to the sink, or prints them to stderr with a mark for their level when there is
 * none.
 */
#include "engine/store/Log.h"

#include <cstdio>
#include <unordered_set>

namespace {
Log::Sink sink;
std::unordered_set<std::string> writtenOnce;
}  // namespace

void Log::SendTo(Sink newSink) {
    sink = std::move(newSink);
    writtenOnce.clear();
}

void Log::Write(Level level, std::string_view text) {
    if (sink) return sink(level, text);
    constexpr std::string_view kMarks[] = {"", "Warning: ", "Error: "};
    fmt::print(stderr, "{}{}\n", kMarks[static_cast<int>(level)], text);
}

void Log::WriteOnce(std::string_view text) {
    if (writtenOnce.emplace(text).second) Write(Level::Warning, text);
}

Log::Listener::Listener() {
    // The sink keeps this object's address, so the destructor has to take it away before messages
    // is gone.
    SendTo([this](Level, std::string_view text) { messages.emplace_back(text); });
}

Log::Listener::~Listener() { SendTo(nullptr); }
