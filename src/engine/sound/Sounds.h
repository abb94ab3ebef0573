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

// Plays a single sound from beginning to end, after so many seconds. At a volume of 1 it is as loud as it can be.
void Play(std::string_view name, float volume = 1, float pitch = 1, float later = 0);
int Played();  // how many sounds were played since the game started
bool Has(std::string_view name);
float HushFor(std::string_view name);  // how much softer the music gets for this sound
float Length(std::string_view name);   // seconds; 0 for a sound that doesn't exist, which is reported once

// Frequent sounds have several takes: "coin", "coin-2", "coin-3". Picks one at random, but never the same twice in a
// row.
std::string NextTake(std::string_view name);

void SetVolume(float volume);  // of everything together, 0 to 1
float Volume();
void SetMusicVolume(float volume);  // of all music, 0 to 1; at 0 the music stands still
float MusicVolume();

// Silences everything while the window is in the background. Afterwards all sounds go on where they were.
void Pause(bool on);
}  // namespace Sounds
