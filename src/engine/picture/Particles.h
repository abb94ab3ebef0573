// Many small pictures that fly: confetti, stars, steam. A plain description says how.
#pragma once

#include <random>
#include <string>
#include <vector>

#include "engine/stage/Graphic.h"

struct Picture;

struct Effect {
    struct Span {  // each piece takes a value from this range
        float from = 0;
        float to = 0;
    };
    using Curve = std::vector<Vec2>;  // over a piece's life: the part that has passed, 0 to 1, and the value then

    std::vector<std::string> pictures{};  // each piece shows one of these pictures
    std::vector<Colour> colours{};        // each piece has one of these colours; none: as drawn

    int count = 20;
    float seconds = 0;     // seconds in which all pieces set out; 0: at once
    bool repeats = false;  // new pieces follow all the time
    Vec2 area{};           // pieces set out anywhere in a field of this size around the object

    Span life{1, 1};
    Span speed{};          // canvas units a second
    float direction = 90;  // degrees; 90 is up
    float spread = 0;      // degrees in all around the direction; 360: everywhere
    Vec2 gravity{};        // canvas units a second that a piece gains each second
    float air = 0;         // how much of its speed is lost in a second: 1 for coins, 3 for paper
    float sway = 0;        // canvas units that a piece swings to each side, as smoke and snow do

    Span turn{};      // degrees
    Span spin{};      // degrees a second
    Span flips{};     // how often in a second a piece turns over, as paper and coins do
    Span size{1, 1};  // times the picture's own size

    Curve sizes{};
    Curve alphas{};
};

class Particles final : public Graphic {
public:
    enum Begins : unsigned char { WhenShown, WhenAsked };

    Clock clock = Clock::Game;

    explicit Particles(Effect effect, Begins begins = WhenShown);

    void Play();                     // may be called in each frame: particles that fly already go on
    void Stop() { plays_ = false; }  // sends out no new pieces; those in the air finish their way
    void Clear();                    // all pieces are gone at once
    bool IsOver() const { return !plays_ && pieces_.empty(); }

    // Time moves it by itself. Call this to begin in the middle, as with a sky already full of snow.
    void Advance(float seconds);

    void OnEnable() override;
    void OnFrame() override;
    void Draw(Painter& painter, const Placement& place, float alpha) override;

private:
    struct Piece {
        const Picture* picture;
        Colour colour;
        float age;
        float life;
        Vec2 from;
        Vec2 speed;
        float turn;
        float spin;
        float flips;
        float size;
        float phase;  // shifts a piece's swaying and flipping, so that no two pieces move alike
    };

    double BirthOf(int number) const;
    Piece MakePiece(float age);
    Placement PlaceOf(const Piece& piece) const;
    float Luck(Effect::Span span);

    Effect effect_;
    Begins begins_;
    std::vector<const Picture*> pictures_;
    std::vector<Piece> pieces_;
    std::minstd_rand dice_;
    bool plays_ = false;
    double time_ = 0;
    int next_ = 0;
    double scatter_ = 0;
};
