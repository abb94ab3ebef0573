// What a recording gets before it is packed: a room around it, clean edges, and the common loudness.
#pragma once

#include "Sound.h"

// How loud a sound seems, in decibels: its loudest third of a second, or the whole of a piece of music.
enum class Span { LoudestMoment, Whole };
double Loudness(const Sound& sound, Span span);

// Takes away what lies below: a small loudspeaker can't play it, and a large one only wobbles.
void CutDepths(Sound& sound, double hertz);

// Melodies live between 350 and 1600 hertz: there it gets softer, so that one hears them through it.
void LeaveTuneAlone(Sound& sound);

void AddRoom(Sound& sound, double amount);
void CutSilence(Sound& sound);
void Amplify(Sound& sound, double decibels);

// A hand on the fader, as slow as a phrase: an air stays softer than its neighbours, and a feast louder, but half as
// much as it was played. So the tune is heard through the kitchen wherever an evening begins.
void RideFader(Sound& loop);

// Rounds off peaks before they clip. A loop is treated as a ring, so that its seam stays smooth.
void SoftenPeaks(Sound& sound, bool loops);

// The last sounds of a piece ring on into its beginning: the loop is `length` samples long and has no seam.
void CloseLoop(Sound& sound, size_t length);

// Steady noises have no last note: what comes after `length` fades over into the beginning instead.
constexpr double kBlendSeconds = 0.3;
void BlendLoop(Sound& sound, size_t length);
