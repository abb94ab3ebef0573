/*
 * Finds the two folders on first use and remembers them, and reads and writes files in one piece.
 * Write goes through a second file that is renamed over the old one, so a failure halfway leaves
 * the old content in place. ClaimPlayer keeps a second running game away from the player's folder
 * with a file lock.
 */
#include "engine/store/Files.h"

#include <SDL.h>
#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>
#include <cstdlib>
#include <cstring>
#include <memory>

#include "engine/store/Log.h"

namespace {
using std::filesystem::path;

path assets;
path player;

path TakeText(char* text) {
    // SDL allocated the text, so SDL has to free it, once the path has its own copy.
    const std::unique_ptr<char, decltype(&SDL_free)> owned(text, SDL_free);
    return text ? path(text) : path();
}

bool WriteThrough(const path& file, std::string_view content) {
    std::FILE* out = std::fopen(file.c_str(), "wb");
    if (!out) return false;
    // fflush hands the bytes to the system and fsync sends them to the disk. Both come before the
    // rename in Write, or a power cut could leave the new name on an incomplete file.
    const bool written = std::fwrite(content.data(), 1, content.size(), out) == content.size() &&
                         std::fflush(out) == 0 && fsync(fileno(out)) == 0;
    // fclose stands first so that the file is closed even when writing failed.
    return std::fclose(out) == 0 && written;
}
}  // namespace

path Files::Assets() {
    // Inside a phone's package there is no program folder, and names start at the package's own assets.
    if (assets.empty()) {
        const path program = TakeText(SDL_GetBasePath());
        if (!program.empty()) assets = program / "assets";
    }
    return assets;
}

void Files::SetAssets(const path& folder) { assets = folder; }

path Files::Player() {
    if (player.empty()) {
        const char* home = std::getenv("TAVOLIN_HOME");
        SetPlayer(home ? path(home) : TakeText(SDL_GetPrefPath("Tavolin", "Tavolin")));
    }
    return player;
}

void Files::SetPlayer(const path& folder) {
    player = folder;
    std::error_code trouble;
    std::filesystem::create_directories(player, trouble);
    if (trouble) Log::Error("{}: the player's folder can't be made ({})", player.string(), trouble.message());
}

bool Files::ClaimPlayer() {
    constexpr int kTries = 20;  // the last run of the game may still be closing
    // Stays open on purpose: the lock belongs to this descriptor, and the system drops it when the
    // process ends. A second call closes it first and claims the folder that is current then.
    static int claimed = -1;
    if (claimed >= 0) close(claimed);
    claimed = open(Player().c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    // 20 tries with 25 ms between them wait for about half a second.
    for (int tried = 0; tried < kTries; ++tried) {
        // If the folder can't be opened or locked at all, no other game holds it either.
        if (flock(claimed, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK) return true;
        SDL_Delay(25);
    }
    return false;
}

std::optional<std::string> Files::Read(const path& file) {
    const std::unique_ptr<SDL_RWops, decltype(&SDL_RWclose)> source(SDL_RWFromFile(file.c_str(), "rb"), SDL_RWclose);
    std::error_code inPackage;
    // With an error_code, a path that the file system can't look up counts as no folder and
    // doesn't throw.
    if (!source || std::filesystem::is_directory(file, inPackage)) return std::nullopt;
    const Sint64 size = SDL_RWsize(source.get());
    if (size < 0) return std::nullopt;
    std::string content(static_cast<std::size_t>(size), '\0');
    if (SDL_RWread(source.get(), content.data(), 1, content.size()) != content.size()) return std::nullopt;
    // An empty file gives an empty string, not nothing.
    return content;
}

bool Files::Write(const path& file, std::string_view content) {
    // "save" is drafted as "save.new" in the same folder, since a rename can replace a file in one
    // step only within one file system.
    path draft = file;
    draft += ".new";
    if (WriteThrough(draft, content) && std::rename(draft.c_str(), file.c_str()) == 0) return true;
    // Logged before the draft is removed, as remove may change errno.
    Log::Error("{} can't be written ({}) and stays as it was", file.string(), std::strerror(errno));
    std::remove(draft.c_str());
    return false;
}
