// From text to sound: what a mistake is answered with, what is made anew, and that what comes out is fit to be heard.
#include <fmt/format.h>
#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <complex>
#include <fstream>
#include <map>
#include <nlohmann/json.hpp>
#include <numbers>
#include <numeric>
#include <regex>
#include <set>
#include <sndfile.hh>
#include <span>

#include "Band.h"
#include "Mastering.h"
#include "Recipe.h"
#include "Refrain.h"
#include "Score.h"
#include "Shorthand.h"
#include "Synth.h"
#include "Workshop.h"
#include "core/rules/Restaurants.h"
#include "core/sound/Recorded.h"
#include "engine/sound/Recording.h"

namespace fs = std::filesystem;

namespace {

// Each test writes recipes or scores below assets, lets the workshop fill output, and reads back
// the sounds and the list of their lengths. The folder is emptied before and after, so that no
// test finds sounds another has left.
class SoundWorkshop : public testing::Test {
protected:
    SoundWorkshop() {
        fs::remove_all(folder);
        fs::create_directories(assets / "sounds");
        fs::create_directories(assets / "music");
    }
    ~SoundWorkshop() override { fs::remove_all(folder); }

    // The stream is a temporary, so the file is closed by the end of the statement and whole when
    // the workshop reads it.
    void Write(const std::string& name, const std::string& text) const { std::ofstream(assets / name) << text; }
    // Four entries of the list are no lengths. Without them each entry is the name of a sound and
    // its seconds, and size() counts sounds.
    nlohmann::json Lengths() const {
        auto list = nlohmann::json::parse(std::ifstream(output / "sounds.json"));
        for (const char* marked : {"warnings", "jingles", "hands", "dishes"}) list.erase(marked);
        return list;
    }

    // The folder has to be declared before the two paths below, which are built from it in this
    // order.
    const fs::path folder = fs::temp_directory_path() / ("sound-workshop-test-" + std::to_string(getpid()));
    const fs::path assets = folder / "assets", output = folder / "output";
};

// Reads the whole file at once into the samples, as if they were one row of floats. This needs a
// file with two channels, at least one frame, and a Stereo that is just its left and right float.
Sound Hear(const fs::path& file) {
    SndfileHandle in(file.string());
    Sound sound(static_cast<size_t>(in.frames()));
    in.readf(&sound[0].left, in.frames());
    return sound;
}

float Peak(const Sound& sound) {
    float peak = 0;
    for (const auto& sample : sound) peak = std::max({peak, std::abs(sample.left), std::abs(sample.right)});
    return peak;
}

TEST_F(SoundWorkshop, AMistakeIsNamedWithItsLine) {
    const struct {
        const char* recipe;
        int line;
        const char* reason;
    } mistakes[] = {
        {"bell pitch C5\n\ngong pitch C5\n", 3, "gong"}, {"bell pitch H5\n", 1, "H5"},
        {"bell pitch C5 lowd 3\n", 1, "lowd"},           {"bell pitch C5 loud\n", 1, "loud"},
        {"bell pitch C5 for nan\n", 1, "nan"},           {"bell pitch C5 for 900\n", 1, "for"},
        {"bell times 1000000 pitch C5\n", 1, "times"},   {"voice vowel x\n", 1, "vowel"},
        {"# nothing but a remark\n", 1, "silent"},
    };
    for (const auto& mistake : mistakes) {
        Write("sounds/test.sound", mistake.recipe);
        try {
            ReadRecipe(assets / "sounds/test.sound");
            // Reached only if the recipe was accepted, which is a failure here.
            ADD_FAILURE() << "understood: " << mistake.recipe;
        } catch (const Mistake& found) {
            EXPECT_EQ(found.line, mistake.line) << mistake.recipe;
            EXPECT_NE(std::string(found.what()).find(mistake.reason), std::string::npos) << found.what();
        }
    }
}

TEST_F(SoundWorkshop, MakesOnlyWhatChangedAndKeepsTheLastGoodSound) {
    Write("sounds/ding.sound", "bell pitch C6 for 0.4\n");
    Write("sounds/step.sound", "variants 0,2,4\nwood pitch C5 for 0.2\n");
    Outcome outcome = MakeSounds(assets, output);
    EXPECT_EQ(std::tuple(outcome.made, outcome.kept, outcome.broken), std::tuple(2, 0, 0));
    // One length belongs to the bell and three to the step, whose variants 0, 2 and 4 become a
    // file each.
    EXPECT_EQ(Lengths().size(), 4U);
    EXPECT_NEAR(Lengths()["sounds/ding"], Seconds(Hear(output / "sounds/ding.wav")), 1e-6);

    outcome = MakeSounds(assets, output);
    EXPECT_EQ(std::tuple(outcome.made, outcome.kept, outcome.broken), std::tuple(0, 2, 0));

    // The number after "for" is gone, which breaks this recipe, while the other one merely loses a
    // variant. So one is made anew, one is broken and none is kept.
    Write("sounds/ding.sound", "bell pitch C6 for\n");
    Write("sounds/step.sound", "variants 0,2\nwood pitch C5 for 0.2\n");
    outcome = MakeSounds(assets, output);
    EXPECT_EQ(std::tuple(outcome.made, outcome.kept, outcome.broken), std::tuple(1, 0, 1));
    EXPECT_TRUE(fs::exists(output / "sounds/ding.wav")) << "the last good one should stay";
    EXPECT_FALSE(fs::exists(output / "sounds/step-3.wav")) << "nothing makes it any more";
    // Nothing has changed since the last run, and yet a broken recipe mustn't count as kept, or
    // its mistake would be named once and then forgotten.
    EXPECT_EQ(MakeSounds(assets, output).broken, 1) << "a mistake is named until it is mended";

    // Without its recipe a sound has to go, both the file and its entry in the list. This is
    // unlike a broken recipe, whose last sound stays.
    fs::remove(assets / "sounds/ding.sound");
    MakeSounds(assets, output);
    EXPECT_FALSE(fs::exists(output / "sounds/ding.wav"));
    EXPECT_FALSE(Lengths().contains("sounds/ding"));
}

// The same score is made twice: below music it becomes a loop, below sounds a jingle. At 120 beats
// a minute its sixteen beats last 8 seconds, and its only note begins at 7.5.
TEST_F(SoundWorkshop, ALoopIsAsLongAsItsBarsAndItsEndRingsIntoItsBeginning) {
    // Four bars of which only the very last beat sounds.
    const std::string score = "X:1\nM:4/4\nL:1/4\nQ:1/4=120\nK:C\nV:1\n%%MIDI program 11\nz4 | z4 | z4 | z3 c |\n";
    Write("music/loop.abc", score);
    Write("sounds/once.abc", score);
    EXPECT_EQ(MakeSounds(assets, output).made, 2);

    const Sound loop = Hear(output / "music/loop.ogg");
    // The tail of the last note reaches beyond 8 seconds. It may not lengthen the file, or the
    // loop would lose its beat each time it comes round.
    EXPECT_EQ(loop.size(), Samples(8));
    // The score is silent here, so what is heard in this first quarter of a second can only be the
    // tail, laid over the beginning.
    EXPECT_GT(Peak({loop.begin(), loop.begin() + kRate / 4}), 0.05 * Peak(loop)) << "the last note breaks off";

    const Sound once = Hear(output / "sounds/once.wav");
    // In a jingle the 7.5 seconds of rest before the note are cut away, so the note must be there
    // within a tenth of a second.
    EXPECT_GT(Peak({once.begin(), once.begin() + kRate / 10}), 0.3 * Peak(once)) << "a jingle should begin at once";
}

// One half has twice the amplitude of the other, which is 6 decibels. Afterwards 3 of them should
// be left between the middles of the halves.
TEST(Mastering, WhereATuneIsSoftItComesHalfWayToItsNeighbours) {
    Sound tune(Samples(24));
    for (size_t i = 0; i < tune.size(); ++i) {
        const float loud = i < tune.size() / 2 ? 0.2f : 0.1f;  // six decibels
        // A hundred steps of 0.0628 make one full turn, so the wave goes on without a jump when
        // the count starts again.
        tune[i].left = tune[i].right = loud * std::sin(static_cast<float>(i % 100) * 0.0628f);
    }
    RideFader(tune);
    const auto at = [&](double second) {
        return Loudness({tune.begin() + Samples(second), tune.begin() + Samples(second + 1)}, Span::Whole);
    };
    EXPECT_NEAR(at(6) - at(18), 3, 0.2);
    // The seconds 23 and 0 meet when the tune is repeated. The fader has to stand equally high in
    // both, so nearly the whole 6 decibels must remain between them.
    EXPECT_NEAR(at(0) - at(23), 6, 1.2) << "the fader leaps at the seam";
    // The loud half peaks at 0.2 and may hardly rise, so the halves come closer by lifting the
    // soft one.
    EXPECT_LT(Peak(tune), 0.21f);
}

// How many decibels of a note lie where an ear looks for it: at its own pitch, or an octave above.
double Sung(std::span<const Stereo> note, int key) {
    double loudest = 0;
    for (const double octave : {1, 2}) {
        // Key 69 is the A of 440 hertz and twelve keys double the pitch. Key 60 gives 440 times 2
        // to the power of -9/12, about 261.6 hertz. The result is the angle that this pitch turns
        // in one sample.
        const double turn = 2 * std::numbers::pi * 440 * octave * std::exp2((key - 69) / 12.0) / kRate;
        std::complex<double> sum;
        for (size_t i = 0; i < note.size(); ++i) {
            // The note fades in and out over the stretch measured. With hard edges, neighbouring
            // pitches would spill into this one.
            const double fades = 1 - std::cos(2 * std::numbers::pi * static_cast<double>(i) / note.size());
            sum += std::polar(fades * (note[i].left + note[i].right), turn * static_cast<double>(i));
        }
        loudest = std::max(loudest, std::abs(sum));
    }
    // Divided by the number of samples, so that stretches of different length can be compared. The
    // note mustn't be empty.
    return 20 * std::log10(loudest / note.size());
}

// Plays the same 24 keys on many instruments. A key may not differ from the one before it by much
// more than it does on the evenly recorded bass, and its own pitch may not fade away from one key
// to the next.
TEST_F(SoundWorkshop, NoNoteLeapsOutOrVanishesBecauseOfItsRecording) {
    constexpr int kLowest = 60;
    std::vector<double> sung;
    // Writes, plays and measures one scale: six bars of four quarters, half a second each. The
    // loudness of the notes is returned, while their pitch goes into sung, which is shared and
    // holds the scale played last.
    const auto scale = [&](int program, int strength = 80) {
        Write("music/scale.abc", fmt::format("X:1\nM:4/4\nL:1/4\nQ:1/4=120\nK:C\nV:1\n%%MIDI program {0}\n"
                                             "%%MIDI beat {1} {1} {1} 1\n"
                                             "C ^C D ^D | E F ^F G | ^G A ^A B | c ^c d ^d | e f ^f g | ^g a ^a b |\n",
                                             program, strength));
        const Sound sound = Play(ReadScore(assets / "music/scale.abc", Arrangement::Day, {}), true);
        std::vector<double> notes;
        sung.clear();
        for (size_t from = 0; from < sound.size(); from += kRate / 2) {
            // The first twentieth of a second is left out, as the stroke has no clear pitch yet,
            // and a quarter of a second is measured. The size of sung, taken before the value is
            // added, tells the key: 60 for the first note, 83 for the last.
            sung.push_back(Sung(std::span(sound).subspan(from + kRate / 20, kRate / 4), kLowest + sung.size()));
            notes.push_back(Loudness({sound.begin() + from, sound.begin() + from + kRate / 2}, Span::LoudestMoment));
        }
        return notes;
    };
    // The electric bass is recorded evenly: what varies in its scale is how hard the musicians strike.
    constexpr int kElectricBass = 33;
    const std::vector<double> struck = scale(kElectricBass);
    // The loop below reads struck at the same places as notes, so it has to hold all 24 keys.
    ASSERT_EQ(struck.size(), 24u);
    for (const int program : {3, 6, 9, 10, 11, 13, 15, 21, 22, 24, 25, 26, 40, 46, 48, 64, 65, 66, 71}) {
        const std::vector<double> notes = scale(program);
        for (size_t i = 1; i < notes.size(); ++i) {
            // If a note is 4 decibels louder than the last one and the bass rises by 2 at the same
            // place, 2 are the recording's own and pass.
            const double leap = notes[i] - notes[i - 1] - (struck[i] - struck[i - 1]);
            EXPECT_LT(std::abs(leap), 3) << "program " << program << ", key " << kLowest + i;
            // This looks one way only: a pitch may come out more clearly than the one before, but
            // not 20 decibels more weakly.
            EXPECT_LT(sung[i - 1] - sung[i], 20) << "program " << program << " has lost the pitch of " << kLowest + i;
        }
    }
    constexpr int kClarinet = 71;  // the only one whose sound is changed
    // The scales differ only in how hard the notes are struck, 80 against 50, and that may cost a
    // key less than 12 decibels.
    const std::vector<double> loud = scale(kClarinet), soft = scale(kClarinet, 50);
    for (size_t i = 0; i < loud.size(); ++i) EXPECT_LT(loud[i] - soft[i], 12) << "a soft key " << 60 + i << " vanishes";
}

TEST_F(SoundWorkshop, ALineForTheNightMakesASecondArrangement) {
    Write("music/song.abc", "X:1\nM:4/4\nL:1/4\nQ:1/4=120\n%night Q:1/4=60\nK:C\nV:1\nc d e f | g4 |\n");
    Write("music/plain.abc", "X:1\nM:4/4\nL:1/4\nQ:1/4=120\nK:C\nV:1\nc d e f | g4 |\n");
    // The song is made for the day and for the night, the plain tune just once. Eight beats last 4
    // seconds at 120 a minute and 8 seconds at 60, which is how the two files are told apart
    // below.
    EXPECT_EQ(MakeSounds(assets, output).made, 3);
    EXPECT_EQ(Hear(output / "music/song.ogg").size(), Samples(4));
    EXPECT_EQ(Hear(output / "music/night/song.ogg").size(), Samples(8));
    EXPECT_TRUE(Lengths().contains("music/night/song"));
}

// In the order VAWBXCYD the parts V, W, X and Y each lead into the part after them. They are left
// out of the tune, which keeps A to D with 2 seconds each, and become four recordings of their
// own.
TEST_F(SoundWorkshop, HowABandStrikesUpIsRecordedApartAndLeadsIntoItsTune) {
    Write("music/song.abc",
          "X:1\nP:VAWBXCYD\nM:4/4\nL:1/4\nQ:1/4=120\nK:C\nV:harp % lead\n%%MIDI program 46\n"
          "P:V\n[V:harp] C4 |\nP:W\n[V:harp] D4 |\nP:X\n[V:harp] E4 |\nP:Y\n[V:harp] F4 |\n"
          "P:A\n[V:harp] c e g e |\nP:B\n[V:harp] d f a f |\nP:C\n[V:harp] e g c' g |\nP:D\n[V:harp] f a c' a |\n");
    MakeSounds(assets, output);
    const Sound tune = Hear(output / "music/song.ogg");
    // The test has to stop here if the tune is too short, as the positions read below reach into
    // its last bar.
    ASSERT_EQ(tune.size(), Samples(8)) << "four bars of tune";
    for (size_t quarter = 0; quarter < 4; ++quarter) {
        const Sound opening = Hear(output / (Recording::OpeningOf("music/song", quarter) + ".ogg"));
        // An opening is its bar of 2 seconds and then the first kOpeningGoesOn samples of the part
        // it leads into.
        ASSERT_EQ(opening.size(), Samples(2) + Recording::kOpeningGoesOn);
        // The sample of the tune that follows the opening's last one. For the third opening,
        // quarter is 2, so it lies 4 seconds and kOpeningGoesOn samples into the tune.
        const Stereo next = tune.at(quarter * Samples(2) + Recording::kOpeningGoesOn);
        EXPECT_NEAR(opening.back().left, next.left, 0.03f) << "a click where the tune takes over";
    }
}

TEST_F(SoundWorkshop, AScoreThatCannotBePlayedNamesItsLine) {
    Write("music/test.abc", "X:1\nM:4/4\nL:1/4\nK:C\nc d e f |\n$Dm |\n");
    try {
        ReadScore(assets / "music/test.abc", Arrangement::Day, [](int, const std::string&) {});
        ADD_FAILURE() << "understood";
    } catch (const Mistake& found) {
        EXPECT_EQ(found.line, 6);
    }
    // The alto saxophone was recorded up to a key below this one.
    Write("music/test.abc", "X:1\nM:4/4\nL:1/4\nK:C\nV:1\n%%MIDI program 65\nc d' c c |\n");
    // This score can be written down but not played, so Play is called as well; the mistake may
    // come from either.
    EXPECT_THROW(Play(ReadScore(assets / "music/test.abc", Arrangement::Day, {}), true), Mistake);
}

// An octave higher, or on another instrument, it is still the same bar. Two notes alone make no tune.
TEST_F(SoundWorkshop, TheMostFrequentBarOfATuneIsCounted) {
    // Part A has the bar c e g twice, in the flute and an octave lower in the horn, and A is
    // played twice: four. In part B both play it in the same bar, which counts once: five. The
    // harp's chords are in all nine bars and aren't counted.
    Write("music/test.abc",
          "X:1\nP:ABA\nM:3/4\nL:1/4\nK:C\nV:flute % lead\nV:horn % second\nV:harp % strum\n"
          "P:A\n[V:flute] c e g | c c2 | c c2 |\n[V:horn] z3 | c c2 | C E G |\n[V:harp] CEG | CEG | CEG |\n"
          "P:B\n[V:flute] c e f | c e g | c e/2f/2 g |\n[V:horn] z3 | c e g | z3 |\n[V:harp] CEG | CEG | CEG |\n");
    MakeSounds(assets, output);
    EXPECT_EQ(nlohmann::json::parse(std::ifstream(output / "refrains.json")), nlohmann::json({{"music/test", 5}}));
}

TEST(Shorthand, WritesAnAccompanimentOut) {
    Shorthand shorthand;
    for (const char* line :
         {"m: $F = [FAc]", "m: $F7 = [FA_e]", "m: $strum = z *2 *", "m: $tap = C,, z", "m: $end = $F74"})
        EXPECT_EQ(shorthand.WriteOut(line), "%");
    // The longest name wins: $F72 is $F7 with the length 2, not $F with 72. A pattern with stars
    // is written once for each chord in brackets, one without stars as often as the number says.
    // The bracket of a triplet, as in (3abc, is left alone.
    const struct {
        const char *brief, *full;
    } lines[] = {
        {"$F2 $F72 |", "[FAc]2 [FA_e]2 |"},
        {"$strum($F $F7) |", "z [FAc]2 [FAc] | z [FA_e]2 [FA_e] |"},
        {"$tap(3) |", "C,, z | C,, z | C,, z |"},
        {"$end |", "[FA_e]4 |"},
        {"(3abc d |", "(3abc d |"},
    };
    for (const auto& line : lines) EXPECT_EQ(shorthand.WriteOut(line.brief), line.full);
    EXPECT_THROW(shorthand.WriteOut("$G |"), std::invalid_argument);
    // The pattern $tap has no star that a chord could take the place of, so it accepts a number
    // only.
    EXPECT_THROW(shorthand.WriteOut("$tap($F) |"), std::invalid_argument);
}

// The restaurants' tunes: those that have drums for the last seconds.
std::vector<fs::path> TunesOfRestaurants() {
    const std::string ending = "-hurry.abc";
    std::vector<fs::path> tunes;
    for (const auto& file : fs::directory_iterator(fs::path(SOUND_SOURCES) / "music")) {
        const std::string path = file.path();
        // The ending is replaced, so the list names the tunes and not their drums.
        if (path.ends_with(ending)) tunes.emplace_back(path.substr(0, path.size() - ending.size()) + ".abc");
    }
    return tunes;
}

// Collects the lines that decide the tempo, in their order and letter by letter. Two scores agree
// only if these lines are written alike, even where a different spelling would mean the same.
std::string Tempo(const fs::path& score) {
    std::ifstream in(score);
    std::string tempo;
    for (std::string line; std::getline(in, line);)
        if (line.starts_with("M:") || line.starts_with("%night Q:") || line.starts_with("Q:") ||
            line.starts_with("%%MIDI ratio") || line.starts_with(kUpbeat))
            tempo += line + '\n';
    return tempo;
}

struct Form {
    std::string order;  // of the parts, by their letters
    std::map<std::string, int> bars;
};

// Counts the bars of each part in the first voice line after its heading; the other voices are
// taken to be as long. By day a line for the night stays a remark and is passed over, by night its
// marker is removed and it counts like the rest.
Form ReadForm(const fs::path& score, Arrangement arrangement) {
    std::ifstream in(score);
    Shorthand shorthand;
    Form form;
    std::string part;
    for (std::string line; std::getline(in, line);) {
        if (arrangement == Arrangement::Night && line.starts_with(kByNight)) line.erase(0, kByNight.size());
        // Abbreviations are written out first, since a pattern may hold bar lines that have to be
        // counted.
        line = shorthand.WriteOut(line);
        // The first P: line is the order of the parts, and the later ones are headings. Everything
        // after the colon becomes the name, so a heading must be the bare letter.
        if (line.starts_with("P:")) (form.order.empty() ? form.order : part) = line.substr(2);
        if (!line.starts_with("[V:") || form.bars.contains(part)) continue;
        int& bars = form.bars[part];
        bars = static_cast<int>(std::ranges::count(line, '|'));
        // Z4 is four bars of rest with a single bar line after it, so three are added. "Z4 | c4 |"
        // gives 2 + 3 = 5.
        const std::regex silence("Z([0-9]+)");  // so many bars at once
        for (std::sregex_iterator found(line.begin(), line.end(), silence), end; found != end; ++found)
            bars += std::stoi((*found)[1]) - 1;
    }
    return form;
}

// A tune and its drums are played at once, and in two minutes the smallest difference in tempo adds up.
TEST(Music, TheDrumsOfTheLastSecondsKeepTheTempoOfTheirPiece) {
    const auto tunes = TunesOfRestaurants();
    // A count that is off means that a tune came or went, and it keeps an empty list from passing.
    EXPECT_EQ(tunes.size(), 9);
    for (const fs::path& tune : tunes) {
        fs::path drums = tune;
        drums.replace_filename(tune.stem().string() + "-hurry.abc");
        EXPECT_EQ(Tempo(drums), Tempo(tune)) << tune.stem();
        EXPECT_TRUE(Tempo(tune).find(kByNight) != std::string::npos) << tune.stem() << " is silent by night";
    }
}

// The jingle for the reached goal rings over the band, which doesn't wait for it.
TEST(Music, AKitchensJinglesKeepThePaceAndThePulseOfItsTune) {
    // What the code knows of each band, its beat, key and paces, is compared with the score
    // itself. A change to one of them has to be made in both.
    for (const Restaurant& restaurant : Restaurants) {
        const auto leader = std::ranges::find(kLeaders, restaurant.place, &Leader::place);
        // The leader is read below, so the test must not go on without one.
        ASSERT_NE(leader, kLeaders.end()) << restaurant.place;
        std::ifstream score(fs::path(SOUND_SOURCES) / (std::string(restaurant.music) + ".abc"));
        std::vector<int> paces;
        int beat = 2, transposed = 0;
        char key = 0, flat = 0;
        for (std::string line; std::getline(score, line);) {
            int notes = 0, kind = 0, pace = 0;
            // Without "Q:" the search starts at the end of the line, where sscanf finds nothing.
            // Lines for the night contain "Q:" too, so their pace follows that of the day. Paces
            // are kept in quarters: 3/8=60 gives 60 * 3 * 4 / 8 = 90.
            if (std::sscanf(line.c_str() + std::min(line.find("Q:"), line.size()), "Q:%d/%d=%d", &notes, &kind,
                            &pace) == 3)
                paces.push_back(pace * notes * 4 / kind);
            if (line == "M:6/8") beat = 3;
            // In "K:Bb" the second letter is the flat. On lines that don't match, both keep what
            // they had, so the last key in the score counts.
            std::sscanf(line.c_str(), "K:%c%c", &key, &flat);
            // In a format two percent signs stand for one, so four of them match the two in the
            // score.
            std::sscanf(line.c_str(), "%%%%MIDI transpose %d", &transposed);
        }
        EXPECT_EQ(leader->beat, beat) << restaurant.place;
        constexpr int kAboveF[] = {4, 6, 7, 9, 11, 0, 2};  // from A to G
        // The keynote in semitones above F: for Bb that is 6 - 1 = 5, plus what the score is
        // transposed by. The score needs a K: line with a letter from A to G, as the letter is the
        // place in the table.
        const int home = kAboveF[key - 'A'] - (flat == 'b' ? 1 : 0) + transposed;
        // Octaves don't matter, so 5 and -7 are the same key.
        EXPECT_EQ((leader->home - home) % 12, 0) << restaurant.place << " is won in another key";
        // Comparing whole lists also demands that there are exactly two paces, the day's first.
        EXPECT_EQ(paces, (std::vector{leader->byDay, leader->byNight})) << restaurant.place;
    }
}

// A voice turned up between two parts turns up the last note's tail as well: a swell that nobody plays.
TEST(Music, NobodyTurnsAKnobWhileANoteRingsOut) {
    for (const auto& score : fs::directory_iterator(fs::path(SOUND_SOURCES) / "music")) {
        std::ifstream in(score.path());
        for (std::string line; std::getline(in, line);)
            EXPECT_FALSE(line.find("[I:MIDI control 7 ") != std::string::npos)
                << score.path().filename() << ": " << line.substr(0, 60);
    }
}

// What loops may begin at any quarter of the piece, in the kitchens, on the map and after a win: never in mid-sentence,
// and never without a pulse or for the bass alone, by day or by night.
TEST(Music, ATuneMayBeginAtEachOfItsQuarters) {
    for (const auto& file : fs::directory_iterator(fs::path(SOUND_SOURCES) / "music")) {
        const std::string tune = file.path().stem();
        // Drums for the last seconds and the wheel's music aren't held to this rule.
        if (file.path().extension() != ".abc" || tune.ends_with("-hurry") || tune == "wheelMusic") continue;
        for (const Arrangement arrangement : {Arrangement::Day, Arrangement::Night}) {
            const Form form = ReadForm(file.path(), arrangement);
            // The bar at which each part begins, counted from 0. For four parts of 8 bars that is
            // 0, 8, 16 and 24, which are also the quarters of 32 bars.
            std::map<int, char> beginnings;
            int all = 0;
            for (const char part : form.order) {
                beginnings[all] = part;
                // The braces make a text of the single letter. A part that is in the order but has
                // no bars in the score makes at() throw.
                all += form.bars.at({part});
            }
            EXPECT_EQ(all % 4, 0) << tune;
            std::set<char> different;
            for (int quarter = 0; quarter < 4; ++quarter) {
                EXPECT_TRUE(beginnings.contains(quarter * all / 4)) << tune << ", bar " << quarter * all / 4 + 1;
                // Reading a missing bar would add it to the map, so whether it is there is asked
                // first, on the line above.
                different.insert(beginnings[quarter * all / 4]);
            }
            EXPECT_EQ(different.size(), 4) << tune << " strikes up twice in the same way";
            // Remarks that the reader makes are dropped here; a mistake would still end the test.
            const Score score = ReadScore(file.path(), arrangement, [](int, const std::string&) {});
            const char* when = arrangement == Arrangement::Night ? " by night" : "";
            EXPECT_GE(SlowestBeginning(score), 1.7) << tune << when;
            EXPECT_LT(LatestOnPhone(score), 0.7) << tune << when << ": a phone stays silent, since it has no bass";
        }
    }
}

// How strong a sound is on a phone, from moment to moment, in each third of an octave; what is 35 decibels below its
// loudest moment counts as silent.
std::vector<double> Heard(const Sound& sound) {
    // Fifty moments of a hundredth of a second make half a second, which is enough to tell what a
    // sound is. The windows are longer than a moment and overlap.
    constexpr size_t kWindow = 1024, kMoment = kRate / 100, kMoments = 50;
    std::vector<double> strengths;
    for (size_t at = 0; at < kMoment * kMoments; at += kMoment) {
        // From 400 hertz in thirds of an octave this gives twelve pitches, the last near 5080, and
        // so 600 numbers for each sound.
        for (double hertz = 400; hertz < 6000; hertz *= std::exp2(1 / 3.0)) {
            std::complex<double> sum;
            // Past the end of a short sound there is silence, so all lists are equally long and
            // can be compared place by place.
            for (size_t i = 0; i < kWindow && at + i < sound.size(); ++i) {
                const double fades = 1 - std::cos(2 * std::numbers::pi * static_cast<double>(i) / kWindow);
                const Stereo& now = sound[at + i];
                sum += std::polar(fades * (now.left + now.right),
                                  2 * std::numbers::pi * hertz * static_cast<double>(i) / kRate);
            }
            // The tiny addend keeps the logarithm finite where there is no sound.
            strengths.push_back(20 * std::log10(std::abs(sum) + 1e-9));
        }
    }
    const double loudest = std::ranges::max(strengths);
    // The loudest moment becomes 35, what is 20 decibels softer 15, and what is 40 softer 0.
    for (double& strength : strengths) strength = std::max(0.0, strength - loudest + 35);
    return strengths;
}

// The cosine between two lists: 1 if they have the same shape, 0 if they are never strong at the
// same place. Both must be equally long. Neither may be all zero, and lists from Heard aren't,
// since their loudest place is 35.
double Alike(const std::vector<double>& one, const std::vector<double>& other) {
    const auto both = [](const auto& a, const auto& b) {
        return std::inner_product(a.begin(), a.end(), b.begin(), 0.0);
    };
    return both(one, other) / std::sqrt(both(one, one) * both(other, other));
}

// An order, finished food and a refusal each ask for another answer, and a cook often listens without looking.
TEST(Effects, WhatAsksForAnotherAnswerIsntMistaken) {
    const std::map<std::string, std::vector<std::string>> calls{
        {"order", {"sound_showOrder", "sound_showOrder-2", "sound_showOrder-3", "sound_showOrder-4"}},
        {"ready", {"sound_done", "sound_done-2"}},
        {"no", {"refused", "refused-2"}}};
    std::vector<std::pair<std::string, std::vector<double>>> heard;
    for (const auto& [call, takes] : calls)
        for (const std::string& take : takes)
            heard.emplace_back(call,
                               Heard(Cook(ReadRecipe(fs::path(SOUND_SOURCES) / "sounds" / (take + ".sound")), 0)));
    // Comparing the names takes each pair of different calls once and leaves out takes of the same
    // call, which may well be alike. Of these eight takes, 20 pairs remain.
    for (const auto& [call, one] : heard)
        for (const auto& [answer, other] : heard)
            if (call < answer) {
                EXPECT_LT(Alike(one, other), 0.5) << call << ", " << answer;
            }
}

// The game's own effects, as a player hears them.
TEST_F(SoundWorkshop, EveryEffectIsClean) {
    fs::copy(fs::path(SOUND_SOURCES) / "sounds", assets / "sounds", fs::copy_options::recursive);
    EXPECT_EQ(MakeSounds(assets, output).broken, 0);
    const auto lengths = Lengths();
    // With an empty list the loop over the sounds would check nothing.
    ASSERT_FALSE(lengths.empty());
    for (const char* night : {"", "night/"})
        for (const Leader& leader : kLeaders)
            for (const char* jingle : {"goal_reached", "nearly_won"})
                EXPECT_LT(lengths.at(fmt::format("sounds/{}{}/{}", night, leader.place, jingle)), 2)
                    << leader.place << ": the band would stop for it in the middle of the evening";
    for (const Restaurant& restaurant : Restaurants)
        EXPECT_LT(lengths.at(fmt::format("sounds/doorstep-{}", static_cast<int>(restaurant.id))), 2)
            << restaurant.place << ": the band, which strikes up soon after, would stop for it";
    // A longer file is the sign that the night's jingle was really played more slowly, and isn't a
    // copy of the day's.
    for (const Leader& leader : kLeaders)
        EXPECT_GT(lengths.at(fmt::format("sounds/night/{}/sound_gamelose", leader.place)),
                  lengths.at(fmt::format("sounds/{}/sound_gamelose", leader.place)))
            << leader.place << ": the night's band is slower, and so is its jingle";
    std::map<std::string, double> loudness;
    for (const auto& [name, length] : lengths.items()) {
        const fs::path file = output / name;
        // The list gives names without an ending, so the ending is found by looking for the file.
        const Sound sound = Hear(fs::exists(file.string() + ".wav") ? file.string() + ".wav" : file.string() + ".ogg");
        EXPECT_LT(Peak(sound), 0.89) << name << " clips";
        EXPECT_GT(Loudness(sound, Span::LoudestMoment), -32) << name << " is too soft to be heard";
        // CutDepths changes the sound it is given, so it works on a copy; the whole sound is
        // needed again below.
        Sound onPhone = sound;
        CutDepths(onPhone, 400);
        EXPECT_GT(Loudness(onPhone, Span::LoudestMoment), Loudness(sound, Span::LoudestMoment) - 6)
            << name << " is little more than a thud, which no phone plays";
        // Only the last part of the name is used, so later takes and what lies in deeper folders
        // find no recipe here and skip the check for hands.
        const fs::path recipe = assets / "sounds" / (file.filename().string() + ".sound");
        if (fs::exists(recipe) && ReadRecipe(recipe).rank == Rank::Hand) {
            Sound aboveTune = sound;
            // What is left above 1600 may be at most 4 decibels softer than what a phone plays, so
            // such a sound lies mostly above the melody.
            CutDepths(aboveTune, 1600);
            EXPECT_GT(Loudness(aboveTune, Span::LoudestMoment), Loudness(onPhone, Span::LoudestMoment) - 4)
                << name << " covers the tune";
        }
        // Within the first twentieth of a second a fiftieth of the peak must be reached, or the
        // answer would lag behind the finger.
        EXPECT_GT(Peak({sound.begin(), sound.begin() + kRate / 20}), 0.02 * Peak(sound)) << name << " comes late";
        EXPECT_LT(std::abs(sound.back().left - sound.front().left), 0.05) << name << " ends with a click";
        loudness[name] = Loudness(onPhone, Span::LoudestMoment);
        // For "sound_done-2" this gives "sound_done", which the sorted list has brought already. A
        // name without a dash is compared with itself and passes, and one whose beginning is no
        // sound isn't compared.
        const std::string firstTake = name.substr(0, name.rfind('-'));  // which comes before the others
        if (loudness.contains(firstTake)) {
            EXPECT_NEAR(loudness[name], loudness[firstTake], 2.5) << name << " leaps out from among its takes";
        }
    }
    // Of all that sounds at once in a busy kitchen, warnings are heard first, then the reached goal, a run of
    // dishes or a cheer, a guest's thanks, a single dish, what calls the cook and coins, and hands.
    const std::vector<std::string> kRanks[] = {{"about_to_burn", "burns_now", "sound_angry", "guest_leaves"},
                                               {"burger/goal_reached"},
                                               {"comboX5", "comboX4", "comboX3", "sound_Happy"},
                                               {"guest_served"},
                                               {"order_complete"},
                                               {"sound_done", "sound_doneDrink", "sound_showOrder", "pan_knocks",
                                                "glass_drips", "order_pops", "sound_cash", "coin_drop"},
                                               {"sound_dish", "sound_tap_food", "sound_meat"}};
    // The first number is never read, as the comparison starts with the second rank.
    constexpr double kSteps[] = {0, 0.8, 1.2, 1.5, 1.5, 2, 2};  // decibels below the rank before
    // Neighbouring ranks are enough. Whatever is louder than the whole next rank is also louder
    // than those after it, by the sum of the steps.
    for (size_t rank = 1; rank < std::size(kRanks); ++rank)
        for (const std::string& louder : kRanks[rank - 1])
            for (const std::string& later : kRanks[rank])
                EXPECT_GT(loudness.at("sounds/" + louder), loudness.at("sounds/" + later) + kSteps[rank])
                    << louder << ", " << later;
    // A longer run of dishes has to sound stronger: each cheer is at least half a decibel above
    // the one before.
    std::string softer = "comboX3";
    for (const char* further : {"comboX4", "comboX5"}) {
        EXPECT_GT(loudness.at(fmt::format("sounds/{}", further)), loudness.at("sounds/" + softer) + 0.5) << softer;
        softer = further;
    }
}

}  // namespace
