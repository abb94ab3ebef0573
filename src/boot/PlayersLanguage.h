// From its first word the game speaks the language that the player has chosen, or else that of the device.
#pragma once

void SpeakPlayersLanguage();
