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

// Null: the sound gets no voice of its own. It was joined to one like it; or all sounds are paused, and short ones
// would pile up.
std::shared_ptr<Voice> Begin(std::string_view name, const Manner& manner);

// Where this music begins when it is played next: at that quarter of the tune, counted from 0, instead of where it
// stopped. After the last quarter comes the first.
void OpenAt(std::string_view music, int quarter);

// Mixes what is heard next: music and effects separately, or both together, as the sound card gets them.
void AddUp(std::span<Heard> music, std::span<Heard> effects);
Sample Together(Heard music, Heard effects);
std::vector<std::shared_ptr<Voice>> Voices();

void SetVolume(float volume);
void SetMusicVolume(float volume);
void Pause(bool on);
}  // namespace Loudspeaker
