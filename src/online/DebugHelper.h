// Messages about accounts and saved games, written on our own devices only.
#pragma once

#include "core/state/GameSetting.h"
#include "engine/store/Log.h"

struct DebugHelper {
    template <class T>
    static void Log(const T& msg) {
        if (GameSetting.isTester) Log::Info("{}", msg);
    }
    template <class T>
    static void LogError(const T& msg) {
        LogErrorFormat("{}", msg);
    }
    template <class... A>
    static void LogErrorFormat(fmt::format_string<A...> format, A&&... msg) {
        if (GameSetting.isTester) Log::Error(format, std::forward<A>(msg)...);
    }
};
