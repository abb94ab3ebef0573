// Plays sounds and music by name: "coin" is sounds/coin.wav, "music/boot" is music/boot.ogg.
//
// A sound that can't be heard, for want of a sound card or of a file, takes its time silently: code that waits for the
// end of a sound needs no loudspeaker.
#pragma once

#include <string>
#include <string_view>

namespace Sounds {
void Open();  // takes the sound card; until then, and in levels played without a window, all is silent
void Close();

// A single sound from beginning to end, after so many seconds. As loud as it can be at 1; more changes nothing.
void Play(std::string_view name, float volume = 1, float pitch = 1, float later = 0);
int Played();  // so many since the game started
bool Has(std::string_view name);
float HushFor(std::string_view name);  // how much softer the music gets for it
float Length(std::string_view name);   // in seconds; one that doesn't exist has 0, and is reported once

// Frequent sounds have several takes: "coin", "coin-2", "coin-3". Picks one at random, but never the same twice in a
// row.
std::string NextTake(std::string_view name);

void SetVolume(float volume);  // of everything together, 0 to 1
float Volume();
void SetMusicVolume(float volume);  // of all music, 0 to 1; silent music waits
float MusicVolume();

// Everything, while the window is in the background; then it goes on where it was.
void Pause(bool on);
}  // namespace Sounds
