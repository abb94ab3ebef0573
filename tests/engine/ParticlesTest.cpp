/*
 * Checks when an effect counts as over, and that the number of flying pieces doesn't change the
 * game's random numbers. Time passes only through Run, and a shown object starts its effect by
 * itself unless it was made with WhenAsked.
 */
#include "engine/picture/Particles.h"
#include "engine/store/Chance.h"
#include "tests/engine/Scrapbook.h"

namespace {
class ParticlesTest : public StageTest {};

TEST_F(ParticlesTest, ABurstBeginsWhenItIsShownAndIsOverWhenItsLastPieceIsGone) {
    Object& chest = scene.AddChild("chest");
    chest.Hide();
    Particles& stars = chest.Add<Particles>(Effect{.count = 30, .seconds = 0.5f, .life = {0.4f, 0.4f}});
    EXPECT_TRUE(stars.IsOver());
    for (int i = 0; i < 2; ++i) {
        // The last piece is born by 0.5 and lives 0.4, so it flies at 0.8 and is gone at 1.0.
        chest.Show();
        Run(0.8f);
        EXPECT_FALSE(stars.IsOver());
        Run(0.2f);
        EXPECT_TRUE(stars.IsOver());
        chest.Hide();
    }
}

TEST_F(ParticlesTest, AStreamRunsUntilItIsStoppedAndThenFinishesItsWay) {
    Particles& steam = scene.AddChild("pan").Add<Particles>(
        Effect{.count = 5, .seconds = 1, .repeats = true, .life = {2, 2}}, Particles::WhenAsked);
    Run(1);
    EXPECT_TRUE(steam.IsOver());
    steam.Play();
    Run(20);
    EXPECT_FALSE(steam.IsOver());
    steam.Stop();
    // Pieces live 2 seconds: some born just before Stop still fly after 1.5, none after 2.5.
    Run(1.5f);
    EXPECT_FALSE(steam.IsOver());
    Run(1);
    EXPECT_TRUE(steam.IsOver());
    steam.Play();
    steam.Clear();
    EXPECT_TRUE(steam.IsOver());
}

TEST_F(ParticlesTest, HoweverManyFlyTheGameKeepsItsLuck) {
    const auto nextLuck = [this](int count) {
        Chance::Seed(7);
        scene.AddChild("confetti").Add<Particles>(Effect{.count = count});
        Run(0.5f);
        return Chance::Range(0, 1'000'000);
    };
    // Equal draws show that 200 pieces take no more from Chance than one does.
    EXPECT_EQ(nextLuck(1), nextLuck(200));

    Particles& smoke = scene.AddChild("pan").Add<Particles>(Effect{.repeats = true});
    Chance::Seed(7);
    const int luck = Chance::Range(0, 1'000'000);
    Chance::Seed(7);
    for (int frame = 0; frame < 3; ++frame) smoke.Play();
    EXPECT_EQ(Chance::Range(0, 1'000'000), luck) << "one that plays already doesn't begin anew";
}
}  // namespace
