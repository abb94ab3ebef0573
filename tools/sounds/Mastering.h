// What a recording gets before it is packed: a room around it, clean edges, and the common loudness.
#pragma once

#include "Sound.h"

// How loud a sound seems, in decibels: its loudest third of a second, or the whole of a piece of music.
enum class Span { LoudestMoment, Whole };
double Loudness(const Sound& sound, Span span);

// Takes away all pitches below this one: a small loudspeaker can't play them, and a large one only wobbles.
void CutDepths(Sound& sound, double hertz);

// Makes the sound softer between 350 and 1600 hertz, where melodies live, so that one hears them through it.
void LeaveTuneAlone(Sound& sound);

void AddRoom(Sound& sound, double amount);
void CutSilence(Sound& sound);
void Amplify(Sound& sound, double decibels);

// Evens out the loudness of a tune, as slowly as its phrases follow each other. Soft and loud strains still differ, but
// only half as much as they were played. So the tune is heard through the kitchen wherever an evening begins.
void RideFader(Sound& loop);

// Rounds off peaks before they clip. A loop is treated as a ring, so that its seam stays smooth.
void SoftenPeaks(Sound& sound, bool loops);

// The last sounds of a piece ring on into its beginning: the loop is `length` samples long and has no seam.
void CloseLoop(Sound& sound, size_t length);

// Steady noises have no last note: what comes after `length` fades over into the beginning instead.
constexpr double kBlendSeconds = 0.3;
void BlendLoop(Sound& sound, size_t length);
