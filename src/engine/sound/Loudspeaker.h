// The sound card. Adds up all voices, so that nothing crackles however many there are.
#pragma once

#include <memory>
#include <span>
#include <string_view>
#include <vector>

#include "engine/sound/Voice.h"

namespace Loudspeaker {
void Open();             // without a sound card: a message, and silence
void OpenForListener();  // without a card: the caller takes the samples with AddUp, at its own pace
void Close();

// Null: the sound can't be heard by itself. It joins one like it, or all is paused, and short sounds would pile up.
std::shared_ptr<Voice> Begin(std::string_view name, const Manner& manner);

// The next time that this music is played, it begins at that quarter, counted from 0, and not where it went on last.
// After the last quarter comes the first.
void OpenAt(std::string_view music, int quarter);

// Mixes what is heard next: music and effects each for itself, or both together, as the card gets them.
void AddUp(std::span<Heard> music, std::span<Heard> effects);
Sample Together(Heard music, Heard effects);
std::vector<std::shared_ptr<Voice>> Voices();

void SetVolume(float volume);
void SetMusicVolume(float volume);
void Pause(bool on);
}  // namespace Loudspeaker
