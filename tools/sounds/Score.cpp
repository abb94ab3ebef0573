#include "Score.h"

#include <unistd.h>

#include <atomic>
#include <cstdio>
#include <cstdlib>
#include <fstream>
#include <iterator>
#include <optional>

#include "Shorthand.h"

namespace {

using Path = std::filesystem::path;

// A file that is gone when the score has been read, whether or not it made sense.
struct ScratchFile {
    explicit ScratchFile(const std::string& name) : path(std::filesystem::temp_directory_path() / name) {}
    ~ScratchFile() { std::filesystem::remove(path); }
    ScratchFile(const ScratchFile&) = delete;
    ScratchFile& operator=(const ScratchFile&) = delete;
    Path path;
};

// abc2midi gets plain notation; lines keep their numbers. What it knows nothing of is put into the score.
void WriteOut(const Path& from, Arrangement arrangement, std::string_view withoutParts, const Path& to, Score& score) {
    std::ifstream in(from);
    if (!in) throw Mistake(0, "cannot be read");
    std::ofstream out(to);
    Shorthand shorthand;
    bool isForm = true;  // before the key, P: is the order of the parts, and later the name of one
    int number = 0;
    for (std::string line; std::getline(in, line);) {
        ++number;
        if (arrangement == Arrangement::Night && line.starts_with(kByNight)) line.erase(0, kByNight.size());
        isForm &= !line.starts_with("K:");
        if (isForm && line.starts_with("P:"))
            std::erase_if(line, [&](char part) { return withoutParts.find(part) != std::string_view::npos; });
        if (line.starts_with(kUpbeat)) score.upbeat = std::atof(line.c_str() + kUpbeat.size());
        try {
            out << shorthand.WriteOut(line) << '\n';
        } catch (const std::invalid_argument& unclear) {
            throw Mistake(number, unclear.what());
        }
    }
}

// abc2midi says what it dislikes as "Error in line-char 12-5 : reason".
void Translate(const Path& from, const Path& to, const Remark& remark) {
    const std::string command = "abc2midi '" + from.string() + "' -o '" + to.string() + "' 2>&1";
    FILE* const says = popen(command.c_str(), "r");
    if (!says) throw Mistake(0, "abc2midi cannot be started");

    std::optional<Mistake> mistake;
    for (char text[1000]; std::fgets(text, sizeof text, says);) {
        char kind[10];
        int line = 0, column = 0, read = 0;
        if (std::sscanf(text, "%9s in line-char %d-%d : %n", kind, &line, &column, &read) < 3) continue;
        std::string reason = text + read;
        reason.erase(reason.find_last_not_of(" \n") + 1);
        if (kind == std::string("Warning")) {
            remark(line, reason);
        } else if (!mistake) {
            mistake.emplace(line, reason);
        }
    }
    constexpr int kNoSuchProgram = 127;
    if (WEXITSTATUS(pclose(says)) == kNoSuchProgram)
        throw Mistake(0, "abc2midi is missing: install the package abcmidi");
    if (mistake) throw Mistake(*mistake);
}

}  // namespace

Score ReadScore(const Path& file, Arrangement arrangement, const Remark& remark, std::string_view withoutParts) {
    static std::atomic<int> scores = 0;  // several are read at the same time
    const std::string name = "score-" + std::to_string(getpid()) + "-" + std::to_string(++scores);
    const ScratchFile text(name + ".abc"), midi(name + ".mid");
    Score score;
    WriteOut(file, arrangement, withoutParts, text.path, score);
    Translate(text.path, midi.path, remark);

    std::ifstream in(midi.path, std::ios::binary);
    score.midi.assign(std::istreambuf_iterator<char>(in), {});
    if (score.midi.size() < 14) throw Mistake(0, "there is no tune in it");
    score.ticksPerBeat = static_cast<unsigned char>(score.midi[12]) * 256 + static_cast<unsigned char>(score.midi[13]);
    return score;
}
