// A sound file on its way to the ear: short ones lie in memory, ready for the next finger; music and other long ones
// are decoded bit by bit.
#pragma once

#include <cstddef>
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <string_view>

struct Sample {
    std::int16_t left;
    std::int16_t right;
};

class Recording {
public:
    static constexpr int kRate = 44100;

    // Where a sound's file lies: "coin" at "sounds/coin", "music/boot" at its own name.
    static std::string PathOf(std::string_view name);

    // Null, with a message: the file is missing or damaged. The sound card must be open.
    static std::unique_ptr<Recording> Open(std::string_view name);

    // A tune may begin at each of its quarters. Each quarter has an opening, a recording of its own, which goes on
    // into the tune for so many samples. Music without openings is handed back as it is.
    static constexpr std::size_t kOpeningGoesOn = kRate;
    static std::string OpeningOf(std::string_view tune, std::size_t quarter) {
        return std::string(tune) + "-opens-" + std::to_string(quarter);
    }
    static std::unique_ptr<Recording> EnterAt(std::size_t quarter, std::string_view name,
                                              std::unique_ptr<Recording> tune);
    static void ForgetAll();

    virtual ~Recording() = default;
    virtual std::span<const Sample> Next() = 0;  // the next samples; none: the recording has ended

    // Both are counted in samples.
    virtual std::size_t Length() = 0;
    virtual std::size_t Position() = 0;  // the sample at which Next begins
    virtual void Seek(std::size_t position) = 0;
};
