/*
 * Answers from the stored progress what the player has and may do, and limits the hearts to the
 * room there is for them.
 */
#include "core/wallet/GameConstan.h"

#include <algorithm>

#include "core/storage/PlayerProgress.h"

namespace {
constexpr int kMostHearts = 5;
constexpr int kFewerHearts = 3;
}  // namespace

int GameConstan::GetCoin() { return PlayerProgress::coins; }
int GameConstan::GetGem() { return PlayerProgress::gems; }
int GameConstan::GetStar() { return PlayerProgress::stars; }
int GameConstan::GetBooster(Booster booster) { return PreferenceKeys::Number(About(booster).stock); }

int GameConstan::GetHeart() { return std::clamp(PlayerProgress::hearts.Get(), 0, maxHeart()); }
// Three only if isBoostHeart is set and the room for five isn't bought. GetHeart then shows 3 even
// if 5 are stored.
int GameConstan::maxHeart() { return hasRoomForFive || !isBoostHeart ? kMostHearts : kFewerHearts; }

int GameConstan::GetLevelOpen() { return PlayerProgress::level; }
void GameConstan::SetLevelOpen(int level) { PlayerProgress::level = level; }
int GameConstan::GetLevelUnlock() { return PlayerProgress::lastOpenLevel; }
void GameConstan::SetlevelUnlock(int level) { PlayerProgress::lastOpenLevel = level; }

bool GameConstan::Has(const Opening& what) {
    // Has and Knows call each other, but never in a circle: Has asks Knows only when there is a
    // lesson, Knows asks Has only when there is none. A learnt lesson thus counts even below its
    // level.
    return GetLevelOpen() >= what.level || (!what.lesson.empty() && Knows(what));
}
bool GameConstan::Knows(const Opening& what) {
    return what.lesson.empty() ? Has(what) : PlayerProgress::HasLearnt(what.lesson);
}
void GameConstan::Learn(const Opening& what) { Preferences::SetInt(what.lesson, 1); }
void GameConstan::Forget(const Opening& what) { Preferences::DeleteKey(what.lesson); }
