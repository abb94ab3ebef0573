// Movements over time: a panel that pops open, a coin that flies, a number that counts up.
//
//     Tween::Scale(panel, 1.02f, 0.5f).As(Ease::OutBack).Real().Then([&] { Tween::Scale(panel, 1, 0.2f).Real(); });
//
// A tween starts from the value that it finds when it begins. A later tween of the same property takes over from an
// earlier one. It goes on while its object is hidden, and dies quietly with it.
#pragma once

#include <functional>
#include <initializer_list>
#include <vector>

#include "engine/stage/Geometry.h"
#include "engine/time/Ease.h"
#include "engine/time/Time.h"

class Living;
class Object;

class Tween {
public:
    enum Property : unsigned char { Position = 1, Size = 2, Angle = 4, Paint = 8 };
    static constexpr unsigned char kPlace = Position | Size | Angle;
    static constexpr unsigned char kEverything = kPlace | Paint;

    struct Step {
        Vec2 scale;
        float seconds;
        Ease ease = Ease::OutQuad;
    };

    Tween() = default;

    static Tween Scale(Object& object, Vec2 to, float seconds);
    static Tween Scale(Object& object, float to, float seconds) { return Scale(object, {to, to}, seconds); }
    static Tween Move(Object& object, Vec2 to, float seconds);
    static Tween MoveX(Object& object, float to, float seconds);
    static Tween MoveY(Object& object, float to, float seconds);
    static Tween MoveBy(Object& object, Vec2 way, float seconds);
    static Tween MoveOnCanvas(Object& object, Vec2 canvasPoint, float seconds);
    static Tween Path(Object& object, std::vector<Vec2> canvasPoints,
                      float seconds);  // along a smooth curve through all points
    static Tween Turn(Object& object, float degrees, float seconds);
    static Tween ShakePlace(Object& object, float strength, int times, float seconds);  // ends where the shake began
    static Tween ShakeTurn(Object& object, float degrees, int times, float seconds);
    static Tween Fade(Object& object, float alpha, float seconds);     // of the object's own picture or text
    static Tween FadeAll(Object& object, float alpha, float seconds);  // of the object and all it holds
    static Tween Tint(Object& object, Colour to, float seconds);
    static Tween Fill(Object& object, float to, float seconds);
    static Tween Value(Living& owner, float from, float to, float seconds, std::function<void(float)> tell);
    static Tween Count(Living& owner, int from, int to, float seconds, std::function<void(int)> tell);
    // Only waits: for a delayed call that must outlive a hidden object, or follow real time.
    static Tween Wait(Living& owner, float seconds);
    // One scale after the other, without a gap between them; the steps can repeat forever.
    static void Scales(Object& object, std::vector<Step> steps, Clock clock, const std::function<void()>& then = {});
    static void ScalesForever(Object& object, std::vector<Step> steps, Clock clock);

    Tween& As(Ease ease);  // OutQuad unless said otherwise
    Tween& Delay(float seconds);
    Tween& Real();  // follows real time, so it runs in a pause
    Tween& Forever(bool backAndForth = false);
    Tween& Then(std::function<void()> then);

    void Stop();    // the object stays as it is, and Then is never called
    void Finish();  // the object jumps to the tween's end, and Then is called
    bool IsRunning() const;

    static void Stop(const Object& object, unsigned char properties = kEverything);
    static bool IsRunning(const Object& object, unsigned char properties = kEverything);

    static void StepAll();
    static void Clear();

private:
    explicit Tween(long number) : number_(number) {}
    long number_ = 0;
};
