// Where the game finds its own files and keeps the player's, and how it reads and writes them whole.
#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

namespace Files {
// The folder of what ships with the game: "assets" beside the program, or the package itself on a phone.
std::filesystem::path Assets();
void SetAssets(const std::filesystem::path& folder);

// The folder of what belongs to the player. It exists when this returns; $TAVOLIN_HOME names another one.
std::filesystem::path Player();
void SetPlayer(const std::filesystem::path& folder);

// Claims the player's folder until the program ends, also by a crash. False: another running game has it.
bool ClaimPlayer();

// Nothing when the file is missing or can't be read to its end; the caller knows whether that deserves a message.
std::optional<std::string> Read(const std::filesystem::path& file);

// Afterwards the file holds either all of the new content or, with a message and false, what it held before.
bool Write(const std::filesystem::path& file, std::string_view content);
}  // namespace Files
