#include "Sound.h"

#include <algorithm>
#include <sndfile.hh>
#include <stdexcept>

void Write(const Sound& sound, const std::filesystem::path& file) {
    const bool wav = file.extension() == ".wav";
    // Only a finished file gets its name: a build that is stopped half way leaves no torn sound behind.
    const std::filesystem::path draft = file.string() + ".part";
    SndfileHandle out(draft.string(), SFM_WRITE,
                      wav ? SF_FORMAT_WAV | SF_FORMAT_PCM_16 : SF_FORMAT_OGG | SF_FORMAT_VORBIS, 2, kRate);
    if (!out) throw std::runtime_error("cannot write " + file.string() + ": " + out.strError());
    double quality = 0.3;  // of 1; a phone has no room for what only a studio hears
    out.command(SFC_SET_VBR_ENCODING_QUALITY, &quality, sizeof quality);

    // The Vorbis encoder keeps what it is given on its stack, so it gets small bites.
    constexpr size_t kBite = 4096;
    for (size_t at = 0; at < sound.size(); at += kBite) {
        const auto bite = static_cast<sf_count_t>(std::min(kBite, sound.size() - at));
        if (out.writef(&sound[at].left, bite) != bite)
            throw std::runtime_error("cannot write " + file.string() + ": " + out.strError());
    }
    out = {};
    std::filesystem::rename(draft, file);
}
