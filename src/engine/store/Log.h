// Messages for the people who build or mend the game. Players never see them; tests read them back.
#pragma once

#include <fmt/format.h>

#include <functional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Log {
enum class Level : unsigned char { Info, Warning, Error };
using Sink = std::function<void(Level, std::string_view text)>;

// Where messages go from now on; without a sink, to the terminal. Texts already written once may come again.
void SendTo(Sink sink);

void Write(Level level, std::string_view text);
void WriteOnce(std::string_view text);

template <class... A>
void Info(fmt::format_string<A...> text, A&&... values) {
    Write(Level::Info, fmt::format(text, std::forward<A>(values)...));
}
template <class... A>
void Warn(fmt::format_string<A...> text, A&&... values) {
    Write(Level::Warning, fmt::format(text, std::forward<A>(values)...));
}
template <class... A>
void Error(fmt::format_string<A...> text, A&&... values) {
    Write(Level::Error, fmt::format(text, std::forward<A>(values)...));
}
// For a warning that would come again with every frame, such as a missing picture: each text is written a single time.
template <class... A>
void Once(fmt::format_string<A...> text, A&&... values) {
    WriteOnce(fmt::format(text, std::forward<A>(values)...));
}

// For tests: as long as a listener lives, all messages go to it alone.
class Listener {
public:
    Listener();
    ~Listener();
    Listener(const Listener&) = delete;
    Listener& operator=(const Listener&) = delete;

    std::vector<std::string> messages;
};
}  // namespace Log
