/*
 * Turns the name of a sound into samples, which the caller takes with Next until it gets none.
 * Open looks among the short recordings in memory first, which share one loaded chunk per path.
 * Music and sounds with an .ogg file each get a decoder of their own and aren't kept. EnterAt
 * takes a tune that is already open, moves it to a quarter and, if there is a recording for it,
 * puts an opening in front.
 */
#include "engine/sound/Recording.h"

#define OV_EXCLUDE_STATIC_CALLBACKS
#include <SDL_mixer.h>
#include <vorbis/vorbisfile.h>

#include <array>
#include <map>
#include <utility>

#include "engine/store/Files.h"
#include "engine/store/Log.h"

namespace {
using Chunk = std::shared_ptr<Mix_Chunk>;
std::map<std::string, Chunk> shortOnes;  // null: the file can't be played

// Each restaurant rings in another key, so sounds that nobody hears any more give way to new ones.
void MakeRoom() {
    constexpr std::size_t kRoom = std::size_t{16} << 20;  // bytes
    std::size_t taken = 0;
    for (const auto& [path, chunk] : shortOnes) taken += chunk ? chunk->alen : 0;
    // A count of 1 means that only the map still holds the chunk. A missing file's entry counts 0,
    // so it stays and the file isn't looked for again.
    if (taken > kRoom) std::erase_if(shortOnes, [](const auto& one) { return one.second.use_count() == 1; });
}

SDL_RWops* OpenFile(const std::filesystem::path& file) {
    SDL_RWops* source = SDL_RWFromFile(file.c_str(), "rb");
    if (!source) Log::Once("{}: the sound is missing", file.string());
    return source;
}

class ShortRecording final : public Recording {
public:
    explicit ShortRecording(Chunk chunk) : chunk_(std::move(chunk)) {}

    static Chunk Load(const std::filesystem::path& file) {
        const std::unique_ptr<SDL_RWops, decltype(&SDL_RWclose)> source(OpenFile(file), SDL_RWclose);
        if (!source) return {};
        Chunk chunk(Mix_LoadWAV_RW(source.get(), 0), Mix_FreeChunk);
        if (!chunk) Log::Once("{}: the sound is damaged ({})", file.string(), Mix_GetError());
        return chunk;
    }

    std::span<const Sample> Next() override {
        // The mixer converts what it loads to the format it was opened with, so this cast needs
        // 16-bit stereo there.
        const std::span all(reinterpret_cast<const Sample*>(chunk_->abuf), Length());
        // All that is left goes out at once and the position moves to the end, so the next call
        // gives nothing until Seek.
        return all.subspan(std::exchange(position_, Length()));
    }
    std::size_t Length() override { return chunk_->alen / sizeof(Sample); }
    std::size_t Position() override { return position_; }
    void Seek(std::size_t position) override { position_ = position; }

private:
    Chunk chunk_;
    std::size_t position_ = 0;
};

class Music final : public Recording {
public:
    explicit Music(SDL_RWops* source) {
        const ov_callbacks reading{
            [](void* to, std::size_t size, std::size_t count, void* from) {
                return SDL_RWread(Source(from), to, size, count);
            },
            [](void* from, ogg_int64_t to, int whence) { return SDL_RWseek(Source(from), to, whence) < 0 ? -1 : 0; },
            [](void* from) { return SDL_RWclose(Source(from)); },
            [](void* from) { return static_cast<long>(SDL_RWtell(Source(from))); }};
        isOpen_ = ov_open_callbacks(source, &decoder_, nullptr, 0, reading) == 0;
        // A decoder that was opened closes its source in ov_clear; after a failure that is left to
        // us.
        if (!isOpen_) SDL_RWclose(source);
    }
    ~Music() override {
        if (isOpen_) ov_clear(&decoder_);
    }
    Music(const Music&) = delete;
    Music& operator=(const Music&) = delete;

    // Next lays the decoded bytes straight over Samples, so another rate or number of channels
    // would come out at the wrong speed or garbled.
    bool CanBePlayed() {
        const vorbis_info* info = isOpen_ ? ov_info(&decoder_, -1) : nullptr;
        return info && info->channels == 2 && info->rate == kRate;
    }

    std::span<const Sample> Next() override {
        constexpr int kLittleEndian = 0;
        constexpr int kBytes = 2;
        constexpr int kSigned = 1;
        char* to = reinterpret_cast<char*>(decoded_.data());
        long bytes = OV_HOLE;
        while (bytes == OV_HOLE) {  // a damaged stretch is skipped
            bytes = ov_read(&decoder_, to, sizeof decoded_, kLittleEndian, kBytes, kSigned, nullptr);
        }
        // 4096 bytes make 1024 samples. 0 is the end, and an error other than a hole ends the
        // recording too. The samples lie in decoded_, where the next call overwrites them.
        return std::span(decoded_).first(bytes > 0 ? static_cast<std::size_t>(bytes) / sizeof(Sample) : 0);
    }
    std::size_t Length() override { return static_cast<std::size_t>(ov_pcm_total(&decoder_, -1)); }
    std::size_t Position() override { return static_cast<std::size_t>(ov_pcm_tell(&decoder_)); }
    void Seek(std::size_t position) override { ov_pcm_seek(&decoder_, static_cast<ogg_int64_t>(position)); }

private:
    static SDL_RWops* Source(void* from) { return static_cast<SDL_RWops*>(from); }

    OggVorbis_File decoder_{};
    bool isOpen_ = false;
    std::array<Sample, 1024> decoded_{};
};

// A tune with its opening: the band strikes up, and the tune takes over.
class WithOpening final : public Recording {
public:
    WithOpening(std::unique_ptr<Recording> opening, std::unique_ptr<Recording> tune)
        : opening_(std::move(opening)), tune_(std::move(tune)) {}

    std::span<const Sample> Next() override {
        const std::span<const Sample> next = opening_ ? opening_->Next() : std::span<const Sample>();
        if (!next.empty()) return next;
        // The tune answers in the same call, as an empty span would mean the end of the whole
        // recording.
        opening_.reset();
        return tune_->Next();
    }
    std::size_t Length() override { return tune_->Length(); }
    // Counts as if the opening were the part of the tune before the place where the tune takes over, so the beat goes
    // on.
    std::size_t Position() override {
        if (!opening_) return tune_->Position();
        // The tune already waits where it will take over. If it has 400000 samples and waits at
        // 144100, an opening of 132300 begins at 400000 + 144100 - 132300 = 411800 and ends at
        // 544100. The added length keeps the unsigned result from falling below 0 when the opening
        // is longer than the part before that place.
        return Length() + tune_->Position() + opening_->Position() - opening_->Length();
    }
    void Seek(std::size_t position) override {
        // A voice that loops seeks to 0, so the opening is heard only the first time.
        opening_.reset();
        tune_->Seek(position);
    }

private:
    std::unique_ptr<Recording> opening_;  // null: the opening has been played
    std::unique_ptr<Recording> tune_;
};

std::unique_ptr<Recording> OpenMusic(const std::filesystem::path& file) {
    SDL_RWops* source = OpenFile(file);
    if (!source) return nullptr;
    auto music = std::make_unique<Music>(source);
    if (music->CanBePlayed()) return music;
    Log::Once("{}: the music is damaged, or not in stereo at {} Hz", file.string(), Recording::kRate);
    return nullptr;
}
}  // namespace

std::string Recording::PathOf(std::string_view name) {
    return name.find('/') == std::string_view::npos ? "sounds/" + std::string(name) : std::string(name);
}

std::unique_ptr<Recording> Recording::Open(std::string_view name) {
    const std::string path = PathOf(name);
    const std::filesystem::path file = Files::Assets() / path;
    auto known = shortOnes.find(path);
    if (known == shortOnes.end()) {
        const std::string longOne = file.string() + ".ogg";
        if (path.starts_with("music/") || std::filesystem::exists(longOne)) return OpenMusic(longOne);
        // Comes before the new one goes in: held by the map alone, that one could be thrown out at
        // once.
        MakeRoom();
        known = shortOnes.emplace(path, ShortRecording::Load(file.string() + ".wav")).first;
    }
    return known->second ? std::make_unique<ShortRecording>(known->second) : nullptr;
}

std::unique_ptr<Recording> Recording::EnterAt(std::size_t quarter, std::string_view name,
                                              std::unique_ptr<Recording> tune) {
    constexpr std::size_t kQuarters = 4;
    // Quarter 5 counts as 1: in a tune of 400000 samples it begins at 100000, and behind an
    // opening the tune waits at 144100.
    const std::size_t from = quarter % kQuarters * tune->Length() / kQuarters;
    const std::filesystem::path file = Files::Assets() / (OpeningOf(PathOf(name), quarter % kQuarters) + ".ogg");
    // Asked first, because music may have no openings, and OpenFile would report a missing one.
    auto opening = std::filesystem::exists(file) ? OpenMusic(file) : nullptr;
    tune->Seek(opening ? from + kOpeningGoesOn : from);
    if (!opening) return tune;
    return std::make_unique<WithOpening>(std::move(opening), std::move(tune));
}

void Recording::ForgetAll() { shortOnes.clear(); }
