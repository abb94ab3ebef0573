/*
 * Runs whole builds on small folders of drawings and inspects what they write. The results are
 * read back through Art and ReadSheet, or compared as plain files with their times and bytes.
 * Every test has a Desk of its own, so nothing carries over between tests, but within a test
 * several builds share one output folder on purpose: this shows what a build keeps from the one
 * before.
 */
#include "Art.h"
#include "Desk.h"
#include "Workshop.h"

namespace fs = std::filesystem;

TEST(Workshop, TellsWhatIsWrongAndBuildsTheRest) {
    const Desk desk;
    desk.Draw("pictures/good.svg", 10, 10, "<rect width='10' height='10'/>");
    desk.Put("pictures/broken.svg", "<svg width='10' height='10'>\n<rect></svg>");
    desk.Draw("pictures/lonely.svg", 10, 10, "<xi:include href='nobody.svg'/>");
    desk.Draw("pictures/round-1.svg", 10, 10, "<xi:include href='round-2.svg'/>");
    desk.Draw("pictures/round-2.svg", 10, 10, "<xi:include href='round-1.svg'/>");
    desk.Draw("pictures/empty.svg", 10, 10, "<g/>");
    desk.Draw("pictures/good-l2.svg", 10, 10, "<rect width='5' height='5'/>");
    // Replaces the good.svg from above. Its variant l2 now claims the name good-l2, which the file
    // drawn just before already has.
    desk.Draw("pictures/good.svg", 10, 10, "<rect width='10' height='10'/>", "data-variants='l2'");
    desk.Draw("screens/a.svg", 10, 10,
              "<g id='A'><image href='../pictures/gone.svg'/></g><g id='B' data-figure='ghost'/>");
    desk.Draw("screens/b.svg", 10, 10, "<g id='A'><text font-family='No Such Font'>Hi</text></g>");
    desk.Draw("screens/c.svg", 10, 10, "<g id='A' transform='skewX(20)'><rect width='5' height='5'/></g>");
    // The lines are ordered by file. Both drawings of the circle are reported, each as including
    // itself, and screens/a.svg gets one line for the figure and one for the picture.
    const std::string complaints =
        "pictures/broken.svg: pictures/broken.svg, line 2: Start-end tags mismatch\n"
        "pictures/empty.svg: empty shows nothing\n"
        "pictures/good.svg: good-l2 is already drawn by pictures/good-l2.svg\n"
        "pictures/lonely.svg: pictures/nobody.svg is missing\n"
        "pictures/round-1.svg: pictures/round-1.svg includes itself\n"
        "pictures/round-2.svg: pictures/round-2.svg includes itself\n"
        "screens/a.svg: B shows the figure ghost, which is missing\n"
        "screens/a.svg: shows the picture gone, which is missing\n"
        "screens/b.svg: the font \"No Such Font\" is not installed\n"
        "screens/c.svg: the object A is slanted or has no size\n";
    EXPECT_EQ(desk.Build(), complaints);
    // The second build finds the output of the first. If it passed over unchanged files silently,
    // their complaints would vanish here.
    EXPECT_EQ(desk.Build(), complaints) << "they are still true the next time";

    // Neither the picture with the clashing variant nor the screen with missing parts is held back
    // by its complaints.
    const auto folders = Art(desk.order.to, 1).ReadList();
    EXPECT_TRUE(folders.at("pictures").pictures.contains("good"));
    EXPECT_TRUE(fs::exists(desk.order.to / "screens/a.json"));
}

TEST(Workshop, DrawsOnlyWhatChangedAndEndsUpTheSame) {
    Desk desk;
    desk.order.sharpness = {1, 2};
    const auto dot = [](int radius) {
        return "<circle cx='20' cy='20' r='" + std::to_string(radius) + "' fill='#e83'/>";
    };
    desk.Draw("pictures/parts/dot.svg", 40, 40, dot(10));
    desk.Draw("pictures/parts/ring.svg", 40, 40, "<circle cx='20' cy='20' r='15' stroke='#09c' fill='none'/>");
    // Contains the other two, so a change to dot.svg has to reach this picture as well.
    desk.Draw("pictures/parts/both.svg", 40, 40, "<xi:include href='ring.svg'/><xi:include href='dot.svg'/>");
    desk.Draw("pictures/signs/plus.svg", 40, 40, "<path d='M0 20H40M20 0V40' stroke='#fff' stroke-width='6'/>");
    desk.Draw("screens/one.svg", 100, 100, "<g id='A'>" + dot(9) + "</g>");
    desk.Draw("screens/two.svg", 100, 100, "<g id='B'>" + dot(5) + "</g>");
    ASSERT_EQ(desk.Build(), "");
    const auto first = desk.Built();
    // The time of last writing tells whether a build touched a file; equal content alone wouldn't
    // show a needless rewrite.
    const auto written = [&](const char* file) { return fs::last_write_time(desk.order.to / file); };
    const auto signs = written("art-2/signs-0.sheet");
    const auto one = written("art-2/screens/one-0.sheet");
    const auto list = written("art-1/pictures.json");

    desk.Build();
    EXPECT_EQ(written("art-1/pictures.json"), list) << "nothing changed, nothing is written";

    desk.Draw("pictures/parts/dot.svg", 40, 40, dot(14));
    desk.Draw("screens/two.svg", 100, 100, "<g id='B'>" + dot(6) + "</g>");
    // The include has to go together with the file, or the next build would complain that ring.svg
    // is missing.
    fs::remove(desk.order.from / "pictures/parts/ring.svg");
    desk.Draw("pictures/parts/both.svg", 40, 40, "<xi:include href='dot.svg'/>");
    ASSERT_EQ(desk.Build(), "");
    // Neither the signs nor screen one use anything that changed, so their sheets must keep their
    // times while the parts are drawn again.
    EXPECT_EQ(written("art-2/signs-0.sheet"), signs);
    EXPECT_EQ(written("art-2/screens/one-0.sheet"), one);

    const auto changed = desk.Built();
    EXPECT_NE(changed.at("art-2/parts-0.sheet"), first.at("art-2/parts-0.sheet"));
    // Building into an emptied folder gives the yardstick. The comparison covers names and bytes
    // of all files, so anything the removed ring left behind would show too.
    fs::remove_all(desk.order.to);
    ASSERT_EQ(desk.Build(), "");
    EXPECT_TRUE(desk.Built() == changed) << "as if everything had been drawn anew";
}

TEST(Workshop, GivesDishesAWhiteRimThatIsWiderThanTheFood) {
    const Desk desk;
    desk.Draw("pictures/bar/dish-pea.svg", 40, 40, "<circle cx='20' cy='20' r='10' fill='#4a2'/>");
    desk.Draw("pictures/bar/pea.svg", 40, 40, "<circle cx='20' cy='20' r='10' fill='#4a2'/>");
    ASSERT_EQ(desk.Build(), "");
    // Copied rather than referenced, so that it doesn't depend on how long the list lives.
    const auto pictures = Art(desk.order.to, 1).ReadList().at("bar").pictures;
    EXPECT_FALSE(pictures.contains("bar/pea-rim"));
    // Both dishes hold the same circle; only the name beginning with dish- brings a rim. Six
    // pixels more are three on either side if the rim is even.
    EXPECT_GE(pictures.at("bar/dish-pea-rim").width, pictures.at("bar/dish-pea").width + 6);
}

TEST(Workshop, LeavesNoDarkRimsAroundPictures) {
    const Desk desk;
    // The odd radius gives the moon a soft, half transparent edge, while the wall is solid right
    // up to its border.
    desk.Draw("pictures/parts/moon.svg", 40, 40, "<circle cx='20' cy='20' r='12.3' fill='#fff'/>");
    desk.Draw("pictures/parts/wall.svg", 16, 16, "<rect width='16' height='16' fill='#fff'/>");
    ASSERT_EQ(desk.Build(), "");

    const Art art(desk.order.to, 1);
    const ArtFolder folder = art.ReadList().at("parts");
    const Sheet sheet = ReadSheet(art.SheetFile("parts", 0));
    for (const auto& [name, place] : folder.pictures) {
        // The moon reaches from 7.7 to 32.3 and so touches columns 7 to 32, which are 26.
        EXPECT_LE(place.width, 26) << "cut to what is visible";
        for (int y = place.y; y < place.y + place.height; ++y) {
            for (int x = place.x; x < place.x + place.width; ++x) {
                // Filtering mixes a visible pixel with its neighbours; each of them must be as white as it is.
                const auto at = [&](int column, int row) { return sheet.pixels.at(row * sheet.width + column); };
                // Alpha is the top byte. Pixels with less than 4 of 255 are too faint to count as
                // visible.
                if (at(x, y) >> 24 < 4) continue;
                for (const auto& [dx, dy] : {std::pair{-1, 0}, {1, 0}, {0, -1}, {0, 1}}) {
                    // The mask drops the neighbour's alpha: even a fully transparent pixel must be
                    // stored as white. For the wall this means white pixels beyond its own place
                    // on the sheet.
                    ASSERT_EQ(at(x + dx, y + dy) & 0xffffff, 0xffffffU) << name << " " << x + dx << " " << y + dy;
                }
            }
        }
    }
}

TEST(Workshop, DrawsWhatIsShownLargerFinerInTheSamePlace) {
    Desk desk;
    // Draws the same figure anew with other attributes, builds, and returns how many pixels wide
    // the hat is at sharpness 1.
    const auto build = [&](const std::string& attributes) {
        desk.Draw("figures/chef.svg", 40, 40, "<g id='Hat'><rect width='10' height='8'/></g>", attributes);
        EXPECT_EQ(desk.Build(), "");
        return Art(desk.order.to, 1).ReadList().at("figures/chef").pictures.at("figures/chef/Hat").width;
    };
    EXPECT_EQ(build(""), 10);
    // Has to be read before the next build writes over the file.
    const std::string tree = desk.Built().at("figures/chef.json");
    EXPECT_EQ(build("data-detail='1.5'"), 15);
    // More detail changes only the pixels, 10 * 1.5 = 15; the tree with places and sizes stays the
    // same to the byte.
    EXPECT_EQ(desk.Built().at("figures/chef.json"), tree);
}

TEST(Workshop, CutsWhatIsTooLargeForASheetIntoTiles) {
    Desk desk;
    desk.order.sharpness = {3};
    // At sharpness 3 this is 1800 * 3 = 5400 pixels wide, more than the 4096 a sheet may have.
    desk.Draw("pictures/street.svg", 1800, 60, "<rect width='1800' height='60' fill='#876'/>");
    desk.Draw("screens/map.svg", 1365, 768, "<g id='Street'><image href='../pictures/street.svg' x='-200'/></g>");
    ASSERT_EQ(desk.Build(), "");
    const ArtFolder folder = Art(desk.order.to, 3).ReadList().at("pictures");
    for (const PackSize& sheet : folder.sheets) EXPECT_LE(std::max(sheet.width, sheet.height), 4096);
    // The widths add up exactly, so the tiles neither overlap nor leave a gap.
    EXPECT_EQ(folder.pictures.at("street").width + folder.pictures.at("street~2").width, 1800 * 3);
    // The rect counts in units of the drawing, not in pixels. The street starts at -200 and its
    // first tile is 900 wide, so the second begins at 700.
    EXPECT_NE(desk.Built().at("screens/map.json").find(R"("picture":"street~2","rect":[700,-60,900,60])"),
              std::string::npos);
}
