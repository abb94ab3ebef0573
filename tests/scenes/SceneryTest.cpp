// What the street tells of an evening is seen in the room behind the guests.
#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <sstream>

#include "core/state/GameSetting.h"
#include "core/support/NameOf.h"
#include "decoration/DecorateData.h"
#include "engine/picture/Image.h"
#include "engine/stage/Canvas.h"
#include "scenes/Scenery.h"
#include "tests/level/Evening.h"
#include "ui/localisation/LocalizationText.h"

namespace {
// RoomOn begins an evening and hands out its backdrop, while Decoration and Walls read what is
// shown there. Decoration looks into whichever level was begun last, so a test checks one room
// before it asks for the next.
class SceneryTest : public Evening {
protected:
    Object& RoomOn(int number, int stars, const char* mood, bool isDecorate = false) {
        // The settings are written in the callback that Begin takes, because the level has to find
        // them when it builds its room.
        Begin(number, [&] {
            if (isDecorate) Pen<EveningKind> = EveningKind::Decorating;
            Pen<LevelSetup>.Num_Class = stars;
            Pen<LevelSetup>.mood = mood;
        });
        return level->object["Backdrop"];
    }
    Colour Decoration() { return level->object["Flower/Picture"].Get<Image>()->colour; }
    static std::string Walls(Object& room) { return room["Room"].Get<Image>()->Shown()->name; }
};

// Two things tell the hour here: the name of the wall picture, which changes to one under "late/",
// and the tint on what was bought. They are checked apart, since on level 27 the walls still have
// their day picture while the flower is tinted already.
TEST_F(SceneryTest, TheCatGetsUpForABirthdayAndAnEveningThatIsLateIsDark) {
    Object& party = RoomOn(27, 2, "birthday");
    EXPECT_FALSE(party["Story/Usually"].IsShown());
    // The name of such an object is a list of chapters with spaces between them, and one that fits
    // the evening is enough to show it. "Usually" gives way to it.
    EXPECT_TRUE(party["Story/birthday-1 finale-2"].IsShown());
    EXPECT_EQ(Walls(party), "cakeshop/backdrop");
    EXPECT_EQ(Decoration(), Scenery::Light()) << "it is as late as for the guests";

    Object& late = RoomOn(28, 1, "latenight");
    EXPECT_TRUE(late["Story/Usually"].IsShown()) << "the cat sleeps";
    EXPECT_EQ(Walls(late), "late/cakeshop");
    // The wall picture is cut in two, and the right half is the first child of the left one. Both
    // have to change together, or the room would be dark on one side and bright on the other.
    EXPECT_EQ(late["Room"].Everything().front()->Get<Image>()->Shown()->name, "late/cakeshop~2") << "its right half";

    // The mood is an ordinary one here, so it is the number of the level that makes it late.
    EXPECT_EQ(Walls(RoomOn(22, 1, "steady")), "late/cakeshop") << "the hour at which the lamps are lit";
    EXPECT_EQ(Walls(RoomOn(28, 1, "latenight", true)), "cakeshop/backdrop") << "one decorates by daylight";
    // Colour{} is the colour of a picture without a tint. RoomOn has just begun the decorating
    // evening, so this is the flower of that one.
    EXPECT_EQ(Decoration(), Colour{}) << "gold is gold";
}

// By day the object for the dark isn't there at all, which is why the first check uses Child,
// whose answer may be null. A night shift on the same level must bring it, with the picture that
// bears the name of the place.
TEST_F(SceneryTest, TheLampsOfEachRoomShineThroughTheDarkOfANightShift) {
    for (const Restaurant& restaurant : Restaurants) {
        SCOPED_TRACE(restaurant.place);
        EXPECT_FALSE(RoomOn(restaurant.firstLevel + 4, 1, "steady").Child("Dusk/Lamplight")) << "it is day";
        // RoomOn can set no kind of evening but decorating, so the night shift is begun directly.
        Begin(restaurant.firstLevel + 4, [] { Pen<EveningKind> = EveningKind::Night; });
        const Picture* dark = level->object["Backdrop/Dusk/Lamplight"].Get<Image>()->Shown();
        ASSERT_TRUE(dark);
        EXPECT_EQ(dark->name, "night/dusk-" + std::string(restaurant.place));
    }
}

// The first look is taken before a guest comes, the second a second after. Neither tint nor size
// may differ, so what sets a guest off from the room has to be done by the haze between them and
// not by changing the piece.
TEST_F(SceneryTest, WhatWasBoughtKeepsItsSizeAndColoursBesideAGuest) {
    Begin(13);
    const Object& piece = level->object["Flower"];
    const float before = piece.scale.x;
    EXPECT_EQ(Decoration(), Colour{});
    Guest(0);
    Run(1);
    EXPECT_EQ(Decoration(), Colour{});
    EXPECT_EQ(piece.scale.x, before);
    // These are places among siblings. The order has to be flower, haze, customers; with the haze
    // behind the flower, the piece would stand out as much as a guest.
    const int haze = level->object["Haze"].Index();
    EXPECT_LT(piece.Index(), haze) << "guests stand out";
    EXPECT_LT(haze, level->object["Customers"].Index());
}

TEST_F(SceneryTest, GuestsStandInTheLightOfTheHour) {
    const auto lightOnGuest = [this](int number) {
        Begin(number);
        return Guest(0).animationSpine->object["body"].GetBelow<Image>()->colour;
    };
    EXPECT_EQ(lightOnGuest(5), Colour{}) << "by day";
    EXPECT_LT(lightOnGuest(7).g, 240) << "late";
    // A grey tint would pass the first check and fail the second: red has to stay above blue, so
    // that the light is warm.
    for (const int number : {71, 73}) {
        const Colour lamplight = lightOnGuest(number);
        EXPECT_LT(lamplight.b, 240) << "where it is always night";
        EXPECT_GT(lamplight.r, lamplight.b) << "nobody looks ill";
    }
}

// Level and stars are the same in both rounds, so that whatever differs comes from the heat alone.
TEST_F(SceneryTest, InTheHeatNoSnowFallsAndNobodyWearsAScarf) {
    for (const bool isHot : {false, true}) {
        Object& fair = RoomOn(231, 2, isHot ? "heatwave" : "rush");
        EXPECT_TRUE(fair["ThingOfTonight"].Get<Image>());
        EXPECT_EQ(fair["Life/snow-0"].IsShown(), !isHot);
        // Warm clothes are known by their pictures, which lie under "icecream/". One such piece on
        // one guest is enough in the cool round, but in the heat a single one fails the test.
        int warm = 0;
        for (const Ref<Object>& guest : level->door.Player)
            for (const auto& thing : guest->Get<PlayerController>()->animationSpine->object["body"].Everything())
                if (const Image* image = thing->Get<Image>(); image && image->Shown())
                    warm += image->Shown()->name.starts_with("icecream/") ? 1 : 0;
        EXPECT_EQ(warm > 0, !isHot);
    }
}

TEST_F(SceneryTest, WhatTellsOfTonightStandsFreeOnEveryScreen) {
    for (const float width : {Canvas::kNarrowest, Canvas::kDrawnWidth, Canvas::kWidest}) {
        // The width is set before the evening begins, since the room is laid out for the canvas it
        // finds then.
        Canvas::width = width;
        for (const Restaurant& restaurant : Restaurants) {
            SCOPED_TRACE(fmt::format("{}, {} wide", restaurant.place, width));
            const Object& thing = RoomOn(restaurant.firstLevel + 5, 2, "honour")["ThingOfTonight"];
            // Positions count from the middle of the canvas, so the outer edge of the thing lies
            // at its distance from there plus half its scaled width.
            const float half = thing.Get<Image>()->Shown()->size.x / 2 * thing.scale.x, x = thing.CanvasPosition().x;
            EXPECT_LE(std::abs(x) + half, width / 2) << "cut by the screen's edge";
            // The middle of the thing may be at most 100 from the screen's edge. Together with the
            // check above, this leaves room for a picture up to 200 wide, scale included.
            EXPECT_GE(std::abs(x) + 100, width / 2) << "before the room's own door or sign";
        }
    }
}

// The left end is preferred while it is free, and the right one is taken once a left counter is
// bought. With both bought, the thing returns to the left and that counter fades out, so nothing
// bought is hidden as long as one end is free.
TEST_F(SceneryTest, OnATabletTheThingOfTonightTakesAnEndOfTheCounterThatIsFreeIfThereIsOne) {
    using enum Decorate_Type;
    const Restaurant& bakery = RestaurantOf(GameSupport::CAKE_SHOP);
    const DecorateData& bought = DecorateData::Of(bakery);
    Canvas::width = Canvas::kNarrowest;
    // A new evening is begun on each call, so that the room is laid out again with what has been
    // bought by then.
    const auto standsAt = [&] {
        const Object& thing = RoomOn(bakery.firstLevel + 5, 2, "honour")["ThingOfTonight"];
        return thing.CanvasPosition().x < 0 ? "left" : "right";
    };
    EXPECT_STREQ(standsAt(), "left");
    bought.SetImageUse(LeftCounter, 1);
    EXPECT_STREQ(standsAt(), "right");
    EXPECT_EQ(level->object["LeftCounter"].alpha, 1);
    bought.SetImageUse(RightCounter, 1);
    EXPECT_STREQ(standsAt(), "left");
    EXPECT_EQ(level->object["LeftCounter"].alpha, 0) << "it makes room";
    EXPECT_EQ(level->object["RightCounter"].alpha, 1);
}

// A piece may have a companion whose name ends in "by-day", such as light falling through a
// window. The companion goes in the dark, but the piece itself has to stay.
TEST_F(SceneryTest, DecorationBringsNoDaylightIntoADarkRoom) {
    const Restaurant& bakery = RestaurantOf(GameSupport::CAKE_SHOP);
    const DecorateData& bought = DecorateData::Of(bakery);
    bought.SetValues(Decorate_Type::Machine, 3);
    bought.SetImageUse(Decorate_Type::Machine, 3);
    for (const bool isDark : {false, true}) {
        Object& room = RoomOn(bakery.firstLevel + 5, 2, isDark ? "latenight" : "rush");
        EXPECT_EQ(room["Decorated/machine-3 by-day"].IsShown(), !isDark);
        EXPECT_TRUE(room["Decorated/machine-3"].IsShown());
    }
}

TEST_F(SceneryTest, OneLightLiesOverWhatIsDecoratedAndLampsKeepTheirOwn) {
    const Restaurant& bakery = RestaurantOf(GameSupport::CAKE_SHOP);
    const DecorateData& bought = DecorateData::Of(bakery);
    bought.SetValues(Decorate_Type::Machine, 1);
    bought.SetImageUse(Decorate_Type::Machine, 1);
    const auto colourOf = [this](const char* thing) {
        Object& group = level->object["Backdrop/Decorated"][thing];
        // A picture may sit on the object itself or, where it is made of parts, on its children;
        // the first child then speaks for the group.
        return (group.Get<Image>() ? group : *group.Everything().front()).Get<Image>()->colour;
    };
    // Both moods give a dark room, since this level is late by its number. Two levels earlier the
    // same "rush" is still day, as the last check shows.
    for (const char* mood : {"latenight", "rush"}) {
        RoomOn(bakery.firstLevel + 6, 2, mood);
        EXPECT_EQ(colourOf("machine-1 alight"), Colour{});
        EXPECT_LT(colourOf("machine-1").r, 255);
    }
    RoomOn(bakery.firstLevel + 4, 2, "rush");
    EXPECT_EQ(colourOf("machine-1"), Colour{}) << "it is still day, as on the walls beside it";
}

// The last child is drawn on top. The dark therefore has to come just before the decoration: one
// place earlier, some tile would lie above it and stay bright.
TEST_F(SceneryTest, AGarlandHangsBeforeTheDarkThatLiesOverTheCounter) {
    for (const Restaurant& restaurant : Restaurants) {
        RoomOn(restaurant.firstLevel + 6, 2, "latenight");
        const auto& counter = level->object["Counter"].Everything();
        EXPECT_EQ(counter.back()->name, "Decorated") << restaurant.place;
        EXPECT_EQ((*std::prev(counter.end(), 2))->name, "Lamplight") << restaurant.place << ": all tiles are dark";
    }
}

// With every spot at look 2 the lamp is off and each piece takes the tint of the late hour. At
// look 3 the lamp is on, and exactly one piece, the one that shines, has no tint.
TEST_F(SceneryTest, OnePieceOfEachRoomIsItsLampOnceItIsTheFinest) {
    for (const Restaurant& restaurant : Restaurants) {
        const DecorateData& bought = DecorateData::Of(restaurant);
        for (const int look : {2, 3}) {
            SCOPED_TRACE(fmt::format("{}, look {}", restaurant.place, look));
            for (const Decorate_Type spot : bought.Spots()) {
                bought.SetValues(spot, look);
                bought.SetImageUse(spot, look);
            }
            Begin(restaurant.firstLevel + 5);
            const auto& lights = level->object["Lamp"].Everything();
            // This stops the test before lights[0] is read from an empty list.
            ASSERT_EQ(std::size(lights), 1U);
            EXPECT_EQ(lights[0]->IsShown(), look == 3);
            const auto stands = bought.Spots();
            const auto shines = std::ranges::count_if(stands, [this](Decorate_Type spot) {
                return level->object[NameOf(spot)]["Picture"].Get<Image>()->colour == Colour{};
            });
            EXPECT_EQ(shines, look == 3 ? 1 : 0) << "the light of a late hour falls on the others";
        }
    }
}

TEST_F(SceneryTest, ASignMakesRoomForWhatTellsOfTonight) {
    EXPECT_TRUE(RoomOn(95, 1, "steady")["Usually"].IsShown());
    EXPECT_FALSE(RoomOn(96, 1, "rush")["Usually"].IsShown());
}

TEST_F(SceneryTest, WhateverIsSeenOnlySometimesIsToldOfThen) {
    int told = 0;
    for (const Restaurant& restaurant : Restaurants) {
        Begin(restaurant.firstLevel);
        const Object* story = level->object.Child("Backdrop/Story");
        for (int i = 0; story && i < story->ChildCount(); ++i) {
            // "Usually" is what is seen when no chapter fits, so no talk has to mention it.
            if (story->Child(i)->name == "Usually") continue;
            std::istringstream chapters(story->Child(i)->name);
            // A name such as "birthday-1 finale-2" is read as two chapters, and each needs its own
            // key, made of "talk-", the place and the chapter.
            for (std::string chapter; chapters >> chapter; ++told) {
                EXPECT_TRUE(
                    LocalizationText::GetContent().contains(fmt::format("talk-{}-{}", restaurant.place, chapter)))
                    << restaurant.place << ": " << chapter;
            }
        }
    }
    // Rooms without a story are passed over, so without this count the test would also succeed if
    // no story were found anywhere.
    EXPECT_GT(told, 0);
}
}  // namespace
