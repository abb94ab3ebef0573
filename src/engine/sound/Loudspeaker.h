// The sound card. Adds up all voices, so that nothing crackles however many there are.
#pragma once

#include <memory>
#include <span>
#include <string_view>
#include <vector>

#include "engine/sound/Voice.h"

namespace Loudspeaker {
void Open();             // without a sound card: a message, and silence
void OpenForListener();  // who takes the samples with AddUp, at a pace of his own
void Close();

// Null when it can't be heard for itself: it joins one like it, or all is paused, and short sounds would pile up.
std::shared_ptr<Voice> Begin(std::string_view name, const Manner& manner);

// A piece of music begins there when it is played next, and not where it went on last: at one of its quarters, from 0
// on; after the last one comes the first.
void OpenAt(std::string_view music, int quarter);

// What is heard next, music and effects each for itself; and the two together, as the card gets them.
void AddUp(std::span<Heard> music, std::span<Heard> effects);
Sample Together(Heard music, Heard effects);
std::vector<std::shared_ptr<Voice>> Voices();

void SetVolume(float volume);
void SetMusicVolume(float volume);
void Pause(bool on);
}  // namespace Loudspeaker
