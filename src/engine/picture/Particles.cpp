/*
 * Sends out pieces on a timetable and draws each from its age. Play resets the timetable, Advance
 * moves time, makes the pieces that are due through BirthOf and MakePiece, and drops those that
 * have outlived their life. All chance is used up in MakePiece; from then on only the age changes,
 * and PlaceOf and Draw work out the rest from it.
 */
#include "engine/picture/Particles.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/picture/Painter.h"
#include "engine/picture/Pictures.h"

namespace {
constexpr float kRound = 2 * std::numbers::pi_v<float>;
constexpr float kSwings = 0.45f;  // to and fro in a second

// Keys must be sorted by x. Before the first key and after the last the value stays level; between
// two it runs straight: from (0, 0) to (0.2, 1), a part of 0.1 gives 0.5. No keys give 1, which
// changes nothing when multiplied.
float ValueAt(const Effect::Curve& curve, float part) {
    if (curve.empty()) return 1;
    const auto next = std::ranges::find_if(curve, [part](Vec2 key) { return key.x > part; });
    if (next == curve.begin()) return next->y;
    if (next == curve.end()) return curve.back().y;
    const Vec2 before = next[-1];
    return before.y + (next->y - before.y) * (part - before.x) / (next->x - before.x);
}

Colour Mix(Colour a, Colour b, float light) {
    const auto mix = [light](int x, int y) {
        return static_cast<std::uint8_t>(static_cast<float>(x * y) / 255 * light);
    };
    return {mix(a.r, b.r), mix(a.g, b.g), mix(a.b, b.b), static_cast<std::uint8_t>(a.a * b.a / 255)};
}
}  // namespace

Particles::Particles(Effect effect, Begins begins) : effect_(std::move(effect)), begins_(begins) {
    catchesTouch = false;
    // A name that isn't found leaves a null that still takes its share of the pieces; Draw skips
    // them.
    for (const std::string& name : effect_.pictures) pictures_.push_back(Pictures::Find(name));
}

void Particles::Play() {
    if (plays_) return;
    static unsigned plays = 0;
    dice_.seed(++plays);  // particles have a luck of their own, or they would change that of the game
    scatter_ = Luck({0, 1});
    plays_ = true;
    time_ = 0;
    next_ = 0;
    // Makes the pieces due at time 0 right away, so IsOver isn't true just after Play.
    Advance(0);
}

void Particles::Clear() {
    Stop();
    pieces_.clear();
}

void Particles::Advance(float seconds) {
    // Ages grow before new pieces are made, since those get their exact age at birth: with one due
    // every 0.05 seconds, a step of 0.1 makes pieces aged 0.05 and 0.
    for (Piece& piece : pieces_) piece.age += seconds;
    time_ += seconds;
    for (; plays_ && BirthOf(next_) <= time_; ++next_) {
        pieces_.push_back(MakePiece(static_cast<float>(time_ - BirthOf(next_))));
        if (next_ + 1 == effect_.count && !effect_.repeats) plays_ = false;
    }
    // Comes after the births, so a long step also drops pieces whose whole life fell within it.
    std::erase_if(pieces_, [](const Piece& piece) { return piece.age >= piece.life; });
}

// The count must be at least 1. When all set out at once, the next round waits for the longest
// life: with 20 pieces living 1 to 2 seconds, piece 20 is born at 2. A repeating effect of that
// kind needs a life above 0, or the loop in Advance wouldn't end.
double Particles::BirthOf(int number) const {
    const int rounds = number / effect_.count;
    if (effect_.seconds <= 0) return rounds * static_cast<double>(effect_.life.to);
    return effect_.seconds * static_cast<double>(number) / effect_.count;
}

float Particles::Luck(Effect::Span span) {
    const float part = static_cast<float>(dice_()) / static_cast<float>(std::minstd_rand::max());
    return span.from + (span.to - span.from) * part;
}

Particles::Piece Particles::MakePiece(float age) {
    const auto one = [this](std::size_t count) {
        // Luck can return the upper end itself, which would be one past the last index.
        return std::min(static_cast<std::size_t>(Luck({0, static_cast<float>(count)})), count - 1);
    };
    // Places and directions are spread evenly: chance alone leaves heaps and holes.
    const auto even = [this](double step) {
        // Gives -0.5 to 0.5 from next_, so Advance may count next_ up only after the piece is
        // made. scatter_ shifts the whole pattern for each Play.
        return static_cast<float>(std::fmod(scatter_ + next_ * step, 1.0)) - 0.5f;
    };
    const float angle = (effect_.direction + effect_.spread * even(0.8191725)) / 360 * kRound;
    Piece piece{};
    piece.picture = pictures_.empty() ? nullptr : pictures_[one(pictures_.size())];
    if (!effect_.colours.empty()) piece.colour = effect_.colours[one(effect_.colours.size())];
    piece.age = age;
    piece.life = Luck(effect_.life);
    piece.from = effect_.area * Vec2{even(0.6710436), even(0.5497005)};
    piece.speed = Vec2{std::cos(angle), std::sin(angle)} * Luck(effect_.speed);
    piece.turn = Luck(effect_.turn);
    piece.spin = Luck(effect_.spin);
    piece.flips = Luck(effect_.flips);
    piece.size = Luck(effect_.size);
    piece.phase = Luck({0, kRound});
    return piece;
}

// Where a piece is follows from its age alone, so a slow machine shows the same flight as a fast one.
Placement Particles::PlaceOf(const Piece& piece) const {
    const float age = piece.age;
    const float air = effect_.air;
    // With air, speed fades exponentially and way approaches speed / air. At age 1 and air 1, way
    // is 0.63 and fall 0.37, against 1 and 0.5 without air.
    const float way = air > 0 ? (1 - std::exp(-air * age)) / air : age;
    const float fall = air > 0 ? (age - way) / air : age * age / 2;
    Vec2 at = piece.from + piece.speed * way + effect_.gravity * fall;
    if (effect_.sway > 0)
        at.x += effect_.sway * (std::sin(piece.phase + kSwings * kRound * age) - std::sin(piece.phase));
    const float size = piece.size * ValueAt(effect_.sizes, age / piece.life);
    const float side = piece.flips != 0 ? std::cos(piece.phase + piece.flips * kRound * age) : 1;
    return Placement::Of(at, piece.turn + piece.spin * age, {size * side, size});
}

void Particles::Draw(Painter& painter, const Placement& place, float alpha) {
    for (const Piece& piece : pieces_) {
        if (!piece.picture) continue;
        const Bitmap* texture = Pictures::Texture(*piece.picture);
        if (!texture) continue;
        const Picture& picture = *piece.picture;
        const Placement flight = place * PlaceOf(piece);
        // Corners count from the middle of the whole picture, not of its painted part, so a piece
        // turns around the true middle. Here y points up, while inside.bottom counts down from the
        // picture's top.
        const float left = picture.inside.left - picture.size.x / 2;
        const float top = picture.size.y / 2 - picture.inside.bottom;
        const float right = left + picture.inside.width;
        const float bottom = top - picture.inside.height;
        const SDL_FRect& on = picture.on;
        // Uses the same angle as the narrowing in PlaceOf: a piece seen edge on is darkest, at
        // 0.7. The two must stay in step.
        const float light =
            piece.flips == 0 ? 1 : 0.7f + 0.3f * std::abs(std::cos(piece.phase + piece.flips * kRound * piece.age));
        painter.Quad(texture,
                     {{{flight * Vec2{left, top}, {on.x, on.y}},
                       {flight * Vec2{right, top}, {on.x + on.w, on.y}},
                       {flight * Vec2{right, bottom}, {on.x + on.w, on.y + on.h}},
                       {flight * Vec2{left, bottom}, {on.x, on.y + on.h}}}},
                     Mix(colour, piece.colour, light).Faded(alpha * ValueAt(effect_.alphas, piece.age / piece.life)));
    }
}

void Particles::OnEnable() {
    if (begins_ == WhenAsked) return;
    // Clear also stops the effect; without that, Play would return at once while an earlier run
    // still goes on.
    Clear();
    Play();
}

void Particles::OnFrame() { Advance(clock == Clock::Game ? Time::delta : Time::realDelta); }
