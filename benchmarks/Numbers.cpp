// How long it takes to read the game's numbers: all prices and presents when the game starts (at most 20 ms), a level
// when the player chooses it (at most 5 ms).
#include <benchmark/benchmark.h>

#include "core/state/GameSetting.h"
#include "core/storage/GameDatabase.h"
#include "engine/store/Files.h"
#include "numbers/EconomyReader.h"
#include "numbers/LevelReader.h"

namespace {
// Naming the folder in another way makes the game open its file anew.
void Reopen(const std::filesystem::path& assets) {
    static bool isPlain = false;
    isPlain = !isPlain;
    Files::SetAssets(isPlain ? assets : assets / ".");
}

void StartOfTheGame(benchmark::State& state) {
    const auto assets = Files::Assets();
    for (auto _ : state) {
        Reopen(assets);
        EconomyReader::LoadAll();
    }
    Files::SetAssets(assets);
}
BENCHMARK(StartOfTheGame)->Unit(benchmark::kMillisecond);

void FirstLevelEver(benchmark::State& state) {
    const auto assets = Files::Assets();
    for (auto _ : state) {
        Reopen(assets);
        LevelReader::LoadInfoGameplay(1, 1);
    }
    Files::SetAssets(assets);
}
BENCHMARK(FirstLevelEver)->Unit(benchmark::kMillisecond);

void AnyLevel(benchmark::State& state) {
    int level = 0;
    for (auto _ : state) LevelReader::LoadInfoGameplay(1 + (level += 31) % 250, 1);
}
BENCHMARK(AnyLevel)->Unit(benchmark::kMillisecond);
}  // namespace

int main(int count, char** words) {
    benchmark::Initialize(&count, words);
    if (count > 1) Files::SetAssets(words[1]);
    benchmark::RunSpecifiedBenchmarks();
    return 0;
}
