/*
 * Changes properties of objects over time. The makers of Tween fill in a Motion and hand it to
 * Add; As, Delay, Then and the others find it again by its number. StepAll moves the tweens once
 * per call: Advance waits out the delay, Begin reads the starting value and takes the property
 * from the tween that held it, and Write sets the mixed value. Ended tweens are only marked and
 * are erased after the round. Their callbacks run last, when the lists may change freely.
 */
#include "engine/time/Tween.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <memory>

#include "engine/stage/Graphic.h"
#include "engine/stage/Object.h"

namespace {
using Four = std::array<float, 4>;

// What a tween can change, each with the part of an object that it belongs to.
enum class What : unsigned char {
    Place,
    PlaceBy,
    OnCanvas,
    Curve,
    Shake,
    Scale,
    Turn,
    ShakeTurn,
    Fade,
    FadeAll,
    Tint,
    Fill,
    Value
};

struct Motion {
    long number = 0;
    Ref<Living> owner;
    // Null for a Value. Otherwise it is the owner itself, so it may be used only while the owner
    // still lives.
    Object* object = nullptr;
    What what = What::Value;
    unsigned char property = 0;
    unsigned char axes = 3;  // which parts of a place or a size it moves. 1: x, 2: y, 3: both
    Ease ease = Ease::OutQuad;
    Clock clock = Clock::Game;
    bool begun = false;
    bool ended = false;
    bool forever = false;
    bool backAndForth = false;
    double start = 0;  // in seconds of the tween's own clock
    float wait = 0;
    float seconds = 0;
    Four from{};
    Four to{};
    Four rest{};  // for a shake: where it leaves the thing
    std::function<void(float)> tell;
    std::function<void()> then;
    std::shared_ptr<const std::vector<Vec2>> curve;
};

struct Told {
    Ref<Living> owner;  // weak, since the end of one tween may end the owner of another
    std::function<void()> then;
    float late;  // seconds that passed since the end: a tween that follows begins this much earlier
};

std::vector<Motion> tweens;
std::vector<Motion> fresh;  // tweens that began during a step: they join the others after it
long lastNumber = 0;
bool stepping = false;
float late = 0;

// Goes by number because the lists move their tweens; the pointer holds only until one is added or
// erased. An ended tween, or one without its owner, isn't found, so calls on its handle do
// nothing.
Motion* FindMotion(long number) {
    for (auto* list : {&fresh, &tweens})
        for (Motion& tween : *list)
            if (tween.number == number && !tween.ended && tween.owner) return &tween;
    return nullptr;
}

Graphic* GraphicOf(const Motion& tween) { return tween.object->Picture(); }

Four Read(const Motion& tween) {
    const Object& object = *tween.object;
    const Graphic* graphic = object.Picture();
    switch (tween.what) {
        case What::Place:
        case What::PlaceBy:
        case What::OnCanvas:
        case What::Shake:
        case What::Curve: return {object.position.x, object.position.y};
        case What::Scale: return {object.scale.x, object.scale.y};
        case What::Turn:
        case What::ShakeTurn: return {object.turn};
        case What::FadeAll: return {object.alpha};
        case What::Fade: return {graphic ? static_cast<float>(graphic->colour.a) / 255 : 0};
        case What::Fill: return {graphic ? graphic->fill : 0};
        case What::Tint:
            if (!graphic) return {};
            return {static_cast<float>(graphic->colour.r), static_cast<float>(graphic->colour.g),
                    static_cast<float>(graphic->colour.b), static_cast<float>(graphic->colour.a)};
        case What::Value: break;
    }
    return tween.from;
}

// A smooth curve through all points: each stretch looks at its neighbours as well.
Vec2 OnCurve(const std::vector<Vec2>& points, float t) {
    const auto last = static_cast<int>(points.size()) - 1;
    const float way = t * static_cast<float>(last);
    // Held below the last point, so that t = 1 ends the last stretch with u = 1. Three points at t
    // = 0.75 give way = 1.5, so i = 1 and u = 0.5: the middle of the second stretch. At least two
    // points are needed.
    const int i = std::clamp(static_cast<int>(way), 0, last - 1);
    const float u = way - static_cast<float>(i);
    const auto at = [&](int k) { return points[static_cast<std::size_t>(std::clamp(k, 0, last))]; };
    const Vec2 a = at(i - 1), b = at(i), c = at(i + 1), d = at(i + 2);
    return (b * 2 + (c - a) * u + (a * 2 - b * 5 + c * 4 - d) * (u * u) + (b * 3 - a - c * 3 + d) * (u * u * u)) * 0.5f;
}

void SetPlace(const Motion& tween, Vec2 to) {
    if (tween.axes & 1) tween.object->position.x = to.x;
    if (tween.axes & 2) tween.object->position.y = to.y;
}

bool IsShake(const Motion& tween) { return tween.what == What::Shake || tween.what == What::ShakeTurn; }

// A shake's `to` is its strength and its number of swings. It dies away.
void WriteShake(const Motion& tween, float part) {
    // With strength 10 and 4 swings, part 0.0625 is a quarter of the first swing: the sine is 1
    // and the swing 10 * 0.9375 = 9.375. At part 1 nothing of it is left.
    const float swing = std::sin(part * tween.to[1] * 2 * std::numbers::pi_v<float>) * tween.to[0] * (1 - part);
    // Usually from and rest are the same. They differ when this shake took over from another in
    // mid-swing, and then the middle glides back to the resting place.
    const Vec2 middle{std::lerp(tween.from[0], tween.rest[0], part), std::lerp(tween.from[1], tween.rest[1], part)};
    if (tween.what == What::Shake) SetPlace(tween, middle + Vec2{swing, swing * 0.4f * std::cos(part * 19)});
    else tween.object->turn = middle.x + swing;
}

float Mixed(const Motion& tween, std::size_t i, float part) {
    return tween.from[i] + (tween.to[i] - tween.from[i]) * part;
}

void WritePaint(const Motion& tween, float part) {
    Graphic* graphic = GraphicOf(tween);
    if (!graphic) return;
    // An overshooting ease goes past the goal: from 200 to 250 at part 1.2 is 260, which would
    // wrap round to 4 in a byte without the clamp.
    const auto tone = [&](std::size_t i) {
        return static_cast<std::uint8_t>(std::lround(std::clamp(Mixed(tween, i, part), 0.0f, 255.0f)));
    };
    if (tween.what == What::Fill) graphic->fill = Mixed(tween, 0, part);
    if (tween.what == What::Fade) graphic->colour.a = Colour{}.Faded(Mixed(tween, 0, part)).a;
    if (tween.what == What::Tint) graphic->colour = {tone(0), tone(1), tone(2), tone(3)};
}

void Write(const Motion& tween, float part) {
    const auto mix = [&](std::size_t i) { return Mixed(tween, i, part); };
    Object* object = tween.object;
    switch (tween.what) {
        case What::Place:
        case What::PlaceBy:
        case What::OnCanvas: return SetPlace(tween, {mix(0), mix(1)});
        case What::Curve: return object->SetCanvasPosition(OnCurve(*tween.curve, part));
        case What::Shake:
        case What::ShakeTurn: return WriteShake(tween, part);
        case What::Scale:
            if (tween.axes & 1) object->scale.x = mix(0);
            if (tween.axes & 2) object->scale.y = mix(1);
            return;
        case What::Turn: object->turn = mix(0); return;
        case What::FadeAll: object->alpha = mix(0); return;
        case What::Value:
            if (tween.tell) {
                const std::function<void(float)> tell = tween.tell;  // this call may stop the very tween that makes it
                tell(mix(0));
            }
            return;
        case What::Fade:
        case What::Fill:
        case What::Tint: return WritePaint(tween, part);
    }
}

// From now on this tween moves the property; the one that moved it before lets go. A shake that takes over from another
// ends where that one would have ended.
void TakeOver(Motion& newcomer) {
    newcomer.rest = newcomer.from;
    const auto letGo = [&](Motion& other) {
        if (other.object != newcomer.object || other.number == newcomer.number || !other.begun || other.ended) return;
        if (other.property != newcomer.property) return;
        // Paint covers fading, tint and filling, which can run side by side; there only the same
        // kind is replaced.
        const bool sameKind = other.property != Tween::Paint || other.what == newcomer.what;
        if (!sameKind) return;
        if (IsShake(other)) newcomer.rest = other.rest;
        // A MoveX that begins during a Move takes x: 3 & ~1 leaves 2, and the old tween goes on
        // with y. A tween with no axis left ends without its `then`.
        other.axes &= static_cast<unsigned char>(~newcomer.axes);
        if (!other.axes) other.ended = true;
    };
    std::ranges::for_each(tweens, letGo);
    std::ranges::for_each(fresh, letGo);
}

void Begin(Motion& tween) {
    tween.begun = true;
    if (tween.what == What::Value) return;
    // Read now and not when the tween was made, so after a delay it starts from where the thing
    // has got to.
    tween.from = Read(tween);
    TakeOver(tween);
    const Object* parent = tween.object->Parent();
    // Counted from rest rather than from the present place: if a shake round x = 100 has swung to
    // 106, a way of 20 leads to 120, not 126.
    if (tween.what == What::PlaceBy) {
        tween.to[0] += tween.rest[0];
        tween.to[1] += tween.rest[1];
    }
    if (tween.what == What::OnCanvas && parent) {
        // Converted once; if the parent moves later, the goal moves with it.
        const Vec2 local = parent->PlaceOnCanvas().Inverse({tween.to[0], tween.to[1]});
        tween.to = {local.x, local.y};
    }
    if (tween.what == What::Curve) {
        // The points are shared and const, so the present place is put before them in a copy. A
        // path of B and C from A runs through A, B, C.
        auto points = std::make_shared<std::vector<Vec2>>(*tween.curve);
        points->insert(points->begin(), tween.object->CanvasPosition());
        tween.curve = std::move(points);
    }
}

void Advance(Motion& tween, std::vector<Told>& told) {
    const auto since = static_cast<float>(Now(tween.clock) - tween.start) - tween.wait;
    if (since < 0) return;
    // While the game clock stands still, a begun tween writes nothing and makes no calls; one that
    // is just due still begins and shows its first value.
    if (tween.begun && tween.clock == Clock::Game && Time::delta == 0) return;
    if (!tween.begun) Begin(tween);

    if (tween.forever && tween.seconds > 0) {
        // 2.5 seconds into rounds of 2 seconds are 1.25 rounds, so part is 0.25; back and forth,
        // the second round runs backwards and gives 0.75. Such a tween never comes to its `then`
        // by itself.
        const float rounds = since / tween.seconds;
        float part = rounds - std::floor(rounds);
        if (tween.backAndForth && static_cast<long>(rounds) % 2 == 1) part = 1 - part;
        return Write(tween, Eased(tween.ease, part));
    }
    if (since < tween.seconds) return Write(tween, Eased(tween.ease, since / tween.seconds));

    // Marked before the last Write, so that a `tell` which stops or finishes this tween finds
    // nothing to do.
    tween.ended = true;
    Write(tween, 1);
    // The call waits until StepAll is through, since it may add or end tweens. A tween of 0.30
    // seconds seen at 0.32 passes on 0.02, so chained tweens don't fall behind the clock.
    if (tween.then) told.push_back({tween.owner, std::move(tween.then), since - tween.seconds});
}

long Add(Motion tween) {
    tween.number = ++lastNumber;
    tween.start = Now(tween.clock) - late;
    // For an owner that is gone nothing is kept, and 0 matches no tween, as numbers begin at 1.
    // During a step new tweens go to `fresh`, or the list could move under StepAll's loop.
    if (!tween.owner) return 0;
    (stepping ? fresh : tweens).push_back(std::move(tween));
    return lastNumber;
}

Motion On(Object& object, What what, Tween::Property property, float seconds, Four to, unsigned char axes = 3) {
    Motion tween;
    tween.owner = Ref<Living>(object);
    tween.object = &object;
    tween.what = what;
    tween.property = property;
    tween.axes = axes;
    tween.seconds = seconds;
    tween.to = to;
    return tween;
}

// After a shake the object stands as it stood before.
void End(Motion& tween) {
    // Other tweens leave the value where it is. A shake that hasn't begun has no resting place to
    // go back to yet.
    if (!tween.ended && tween.begun && tween.owner && IsShake(tween)) Write(tween, 1);
    tween.ended = true;
}

template <class Wanted>
void StopWhere(Wanted wanted) {
    for (auto* list : {&fresh, &tweens})
        for (Motion& tween : *list)
            if (wanted(tween)) End(tween);
}

// Each step's tween starts the next one from its `then`, so stopping or replacing one breaks the
// chain, and the last call isn't made. Repeating forever needs at least one step.
void NextScale(const Ref<Object>& object, const std::shared_ptr<const std::vector<Tween::Step>>& steps,
               std::size_t next, Clock clock, bool forever, const std::function<void()>& then) {
    if (!object) return;
    if (next == steps->size()) {
        if (!forever) return then ? then() : void();
        next = 0;
    }
    const Tween::Step& step = (*steps)[next];
    Tween tween = Tween::Scale(*object, step.scale, step.seconds);
    if (clock == Clock::Real) tween.Real();
    tween.As(step.ease).Then([=] { NextScale(object, steps, next + 1, clock, forever, then); });
}
}  // namespace

Tween Tween::Scale(Object& object, Vec2 to, float seconds) {
    return Tween(Add(On(object, What::Scale, Size, seconds, {to.x, to.y})));
}
Tween Tween::Move(Object& object, Vec2 to, float seconds) {
    return Tween(Add(On(object, What::Place, Position, seconds, {to.x, to.y})));
}
Tween Tween::MoveX(Object& object, float to, float seconds) {
    return Tween(Add(On(object, What::Place, Position, seconds, {to, 0}, 1)));
}
Tween Tween::MoveY(Object& object, float to, float seconds) {
    return Tween(Add(On(object, What::Place, Position, seconds, {0, to}, 2)));
}
Tween Tween::MoveBy(Object& object, Vec2 way, float seconds) {
    return Tween(Add(On(object, What::PlaceBy, Position, seconds, {way.x, way.y})));
}
Tween Tween::MoveOnCanvas(Object& object, Vec2 canvasPoint, float seconds) {
    return Tween(Add(On(object, What::OnCanvas, Position, seconds, {canvasPoint.x, canvasPoint.y})));
}
Tween Tween::Path(Object& object, std::vector<Vec2> canvasPoints, float seconds) {
    Motion tween = On(object, What::Curve, Position, seconds, {});
    tween.curve = std::make_shared<std::vector<Vec2>>(std::move(canvasPoints));
    return Tween(Add(std::move(tween)));
}
Tween Tween::Turn(Object& object, float degrees, float seconds) {
    return Tween(Add(On(object, What::Turn, Angle, seconds, {degrees})));
}
Tween Tween::ShakePlace(Object& object, float strength, int times, float seconds) {
    // The part must run evenly, since it drives the sine; the default ease would crowd the swings
    // together at the start.
    return Tween(Add(On(object, What::Shake, Position, seconds, {strength, static_cast<float>(times)})))
        .As(Ease::Linear);
}
Tween Tween::ShakeTurn(Object& object, float degrees, int times, float seconds) {
    return Tween(Add(On(object, What::ShakeTurn, Angle, seconds, {degrees, static_cast<float>(times)})))
        .As(Ease::Linear);
}
Tween Tween::Fade(Object& object, float alpha, float seconds) {
    return Tween(Add(On(object, What::Fade, Paint, seconds, {alpha})));
}
Tween Tween::FadeAll(Object& object, float alpha, float seconds) {
    return Tween(Add(On(object, What::FadeAll, Paint, seconds, {alpha})));
}
Tween Tween::Tint(Object& object, Colour to, float seconds) {
    return Tween(Add(
        On(object, What::Tint, Paint, seconds,
           {static_cast<float>(to.r), static_cast<float>(to.g), static_cast<float>(to.b), static_cast<float>(to.a)})));
}
Tween Tween::Fill(Object& object, float to, float seconds) {
    return Tween(Add(On(object, What::Fill, Paint, seconds, {to})));
}
Tween Tween::Value(Living& owner, float from, float to, float seconds, std::function<void(float)> tell) {
    Motion tween;
    // There is no object, so Stop and IsRunning by object don't see this tween; it is stopped by
    // its handle or ends with its owner.
    tween.owner = Ref<Living>(owner);
    tween.seconds = seconds;
    tween.from = {from};
    tween.to = {to};
    tween.tell = std::move(tell);
    return Tween(Add(std::move(tween)));
}
Tween Tween::Count(Living& owner, int from, int to, float seconds, std::function<void(int)> tell) {
    return Value(owner, static_cast<float>(from), static_cast<float>(to), seconds,
                 [from, to, tell = std::move(tell)](float value) {
                     // A float can't hold every number of a rich player's purse; its ends must be exact.
                     if (value == static_cast<float>(from)) return tell(from);
                     // 16777217 as a float is 16777216, so the goal is told from the whole number
                     // kept here and not from the float.
                     if (value == static_cast<float>(to)) return tell(to);
                     tell(static_cast<int>(std::lround(value)));
                 });
}
Tween Tween::Wait(Living& owner, float seconds) { return Value(owner, 0, 1, seconds, {}); }

void Tween::Scales(Object& object, std::vector<Step> steps, Clock clock, const std::function<void()>& then) {
    NextScale(object, std::make_shared<const std::vector<Step>>(std::move(steps)), 0, clock, false, then);
}
void Tween::ScalesForever(Object& object, std::vector<Step> steps, Clock clock) {
    NextScale(object, std::make_shared<const std::vector<Step>>(std::move(steps)), 0, clock, true, {});
}

Tween& Tween::As(Ease ease) {
    if (Motion* tween = FindMotion(number_)) tween->ease = ease;
    return *this;
}
Tween& Tween::Delay(float seconds) {
    if (Motion* tween = FindMotion(number_)) tween->wait = seconds;
    return *this;
}
Tween& Tween::Real() {
    if (Motion* tween = FindMotion(number_)) {
        tween->clock = Clock::Real;
        // The two clocks read differently: a start of 10 by game time, seen at 25 real seconds,
        // would look 15 seconds old.
        tween->start = Time::real - late;
    }
    return *this;
}
Tween& Tween::Forever(bool backAndForth) {
    if (Motion* tween = FindMotion(number_)) {
        tween->forever = true;
        tween->backAndForth = backAndForth;
    }
    return *this;
}
Tween& Tween::Then(std::function<void()> then) {
    if (Motion* tween = FindMotion(number_)) tween->then = std::move(then);
    return *this;
}

void Tween::Stop() {
    if (Motion* tween = FindMotion(number_)) End(*tween);
}
void Tween::Finish() {
    Motion* tween = FindMotion(number_);
    if (!tween) return;
    // Begin works out the goal of a PlaceBy or OnCanvas and takes the property over, so even a
    // delayed tween must pass through it.
    if (!tween->begun) Begin(*tween);
    tween->ended = true;
    // Taken out before Write, whose `tell` may add tweens and so leave this pointer behind.
    const std::function<void()> then = std::move(tween->then);
    Write(*tween, 1);
    if (then) then();
}
bool Tween::IsRunning() const { return FindMotion(number_) != nullptr; }

void Tween::Stop(const Object& object, unsigned char properties) {
    StopWhere([&](const Motion& tween) { return tween.object == &object && (tween.property & properties); });
}
bool Tween::IsRunning(const Object& object, unsigned char properties) {
    const auto moves = [&](const Motion& tween) {
        return tween.object == &object && !tween.ended && (tween.property & properties);
    };
    return std::ranges::any_of(tweens, moves) || std::ranges::any_of(fresh, moves);
}

void Tween::StepAll() {
    std::vector<Told> told;
    stepping = true;
    for (Motion& tween : tweens) {
        if (!tween.ended && tween.owner) Advance(tween, told);
        else tween.ended = true;
    }
    stepping = false;
    std::erase_if(tweens, [](const Motion& tween) { return tween.ended; });
    std::ranges::move(std::exchange(fresh, {}), std::back_inserter(tweens));

    for (const Told& one : told) {
        late = one.late;
        if (one.owner) one.then();
    }
    // Tweens made outside these calls must start at the present time.
    late = 0;
}

// Drops everything at once: no last values, no callbacks, and shakes are not put back.
void Tween::Clear() {
    tweens.clear();
    fresh.clear();
}
