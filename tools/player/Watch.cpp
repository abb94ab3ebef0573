/*
 * Runs three checkers on the game around each frame and passes their complaints to one callback,
 * each kind of complaint once in the Watch's life, with the scene, level, time and last taps
 * added.
 */
#include "Watch.h"

#include <fmt/format.h>

#include "core/state/GameSetting.h"
#include "engine/stage/Scenes.h"
#include "engine/time/Time.h"

Watch::Watch(const Hand& hand, Tell tell)
    : hand_(hand), tell_(std::move(tell)), complain_([this](const std::string& what, const std::string& how) {
          // The set is keyed by what alone, so a repeat with another how is dropped.
          if (!told_.insert(what).second) return;
          const Scene* scene = Scenes::Find(Scenes::Current());
          tell_(what, fmt::format("{}{}{}, level {} - {}, {:.1f} s; last taps: {}", how, how.empty() ? "" : "; ",
                                  scene ? scene->name : "", GameSetting.Num_Levels, GameSetting.Num_Class, Time::real,
                                  hand_.LastTaps()));
      }) {}

void Watch::AfterTaps() { windows_.AfterTaps(complain_); }

void Watch::AfterFrame() {
    constexpr int kGlance = 5;  // frames
    windows_.AfterFrame(hand_, complain_);
    accounts_.AfterFrame(complain_);
    if (Time::frame % kGlance == 0) posture_.Look(complain_);
}
