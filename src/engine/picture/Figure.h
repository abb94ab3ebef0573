// Moves a jointed drawing: a guest who waves, a patty that sizzles. It sits on the object that holds the joints, and
// is added after them.
//
//     guest.Play("happy+lean", Figure::Once);  // both at the same time
//     guest.Then("idle");
//
// Only joints that the running animation moves are touched; the others are free for tweens.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/picture/Animations.h"
#include "engine/stage/Component.h"

class Figure final : public Component {
public:
    enum Times : unsigned char { AsWritten, Once, Forever };

    float speed = 1;
    bool isFrozen = false;
    Clock clock = Clock::Game;

    explicit Figure(std::string_view names = {}) { Play(names); }

    // Plays animations from their beginning, even if they are running already. No name: back to the pose as drawn.
    // Parts that stay keep their place: from "walk+happy" to "walk+angry", the legs don't break step. An unknown name
    // changes nothing.
    void Play(std::string_view names, Times times = AsWritten);
    void Then(std::string_view names, Times times = AsWritten);  // plays these when what was asked for before has ended

    const std::string& Playing() const { return playing_; }  // also once it has ended, and rests in its last pose
    bool HasEnded() const { return !loops_ && time_ >= length_; }

    // Time moves it by itself. Call this to skip ahead, so that a crowd doesn't breathe in step.
    void Advance(float seconds);

    void OnEnable() override;
    void OnFrame() override;

private:
    struct Next {
        std::string names;
        Times times;
    };
    struct Part {
        const Animation* animation;
        float round;       // seconds after which it begins anew; 0: never
        double ahead = 0;  // seconds for which this part was running before the others began
        float now = 0;
    };
    // One property of one joint, known from the first time that an animation moved it.
    struct Move {
        Ref<Object> joint;
        Animation::Property property{};
        float drawn = 0;  // the property's value before any animation moved the joint
        std::string drawnPicture;
        float from = 0;        // the property's value at the last change of animation
        bool wasSeen = false;  // a part that has just appeared, such as a tear, is in its new pose at once
        const std::string* shown = nullptr;
        const Animation::Track* track = nullptr;  // null: the joint goes back to the pose as drawn
        std::size_t part = 0;
        bool isFree = false;
    };

    void Begin(const Next& next, double late);
    void AddPart(const Animation& animation, float round);
    void TakeJoints();
    Move* FindMove(const Animation::Track& track);
    void Pose();
    void ShowPicture(Move& move) const;

    std::string playing_;
    std::vector<Next> queue_;
    std::vector<Part> parts_;
    std::vector<Move> moves_;
    double length_ = 0;
    bool loops_ = false;
    bool rests_ = true;
    double time_ = 0;
    float blend_ = 1;       // how much of the way from the old pose to the new one is done, 0 to 1
    long shownSince_ = -1;  // the frame since which the figure is shown
};
