// For tests: an empty stage, and components that write down what happens to them.
#pragma once

#include <gtest/gtest.h>

#include <string>
#include <vector>

#include "engine/stage/Object.h"
#include "engine/stage/Stage.h"
#include "engine/time/Time.h"
#include "engine/touch/Touch.h"

using Events = std::vector<std::string>;

class StageTest : public testing::Test {
protected:
    ~StageTest() override { Reset(); }

    static Object& Reset() {
        Stage::Clear();
        Touches::LetGo();
        // These settings are static and would pass from one test to the next.
        Touches::multiTouch = false;
        Time::scale = 1;
        return Stage::Scene();
    }
    static void Run(float seconds, float step = 0.1f) {
        // Half a step of slack absorbs rounding: 0.8 in steps of 0.1 gives eight steps, though the
        // remainder may not land on exactly zero.
        for (float left = seconds; left > step / 2; left -= step) Stage::Step(step);
    }

    // Resets before the members of derived fixtures are made, which may already add objects to the
    // scene.
    Object& scene = Reset();
};

inline Events diary;
inline Events TakeDiary() { return std::exchange(diary, {}); }

// Writes "name step" for each step of its life.
class Diarist : public Component {
public:
    explicit Diarist(std::function<void(Diarist&, const std::string& step)> reaction = {})
        : react(std::move(reaction)) {}

    void OnCreate() override { Note("created"); }
    void OnEnable() override { Note("enabled"); }
    void OnStart() override { Note("started"); }
    void OnFrame() override { Note("frame"); }
    void OnDisable() override { Note("disabled"); }
    void OnDestroy() override { Note("destroyed"); }

    std::function<void(Diarist&, const std::string& step)> react;

private:
    void Note(const std::string& step) {
        // Written before the reaction runs, so whatever the reaction causes stands after its
        // cause.
        diary.push_back(object.name + " " + step);
        if (react) react(*this, step);
    }
};
