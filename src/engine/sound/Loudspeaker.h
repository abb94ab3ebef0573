// The sound card. Adds up all voices, so that nothing crackles however many there are.
#pragma once

#include <memory>
#include <string_view>

#include "engine/sound/Voice.h"

namespace Loudspeaker {
void Open();  // without a sound card: a message, and silence
void Close();

// Null when it can't be heard: nor are short sounds while all is paused, or they would pile up until it goes on.
std::shared_ptr<Voice> Begin(std::string_view name, float volume, bool loops);

void SetVolume(float volume);
void Pause(bool on);
}  // namespace Loudspeaker
