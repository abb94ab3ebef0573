// A piece of sound as the ear gets it, two channels, and the files it is kept in.
#pragma once

#include <cmath>
#include <filesystem>
#include <vector>

constexpr int kRate = 44100;

struct Stereo {
    float left = 0;
    float right = 0;
};

using Sound = std::vector<Stereo>;

inline size_t Samples(double seconds) { return static_cast<size_t>(std::lround(seconds * kRate)); }
inline double Seconds(const Sound& sound) { return static_cast<double>(sound.size()) / kRate; }
inline double FromDecibels(double decibels) { return std::pow(10.0, decibels / 20); }

// Effects are kept as WAV (ready the moment a finger lands), music as Ogg Vorbis; the file's ending decides.
void Write(const Sound& sound, const std::filesystem::path& file);
