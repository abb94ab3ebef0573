/*
 * Checks from two sides how a drawing is split into objects and painted pictures. The first test
 * makes scenes from short pieces of SVG and compares their objects as JSON text. The second builds
 * a whole folder, lets Composer draw the built scene, and compares that with the source drawing
 * rendered directly, at several sharpnesses. It needs the build to finish first, because Composer
 * works from the folder the build fills.
 */
#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cstdlib>

#include "Composer.h"
#include "Desk.h"
#include "Drawing.h"
#include "SceneWriter.h"
#include "Sources.h"

namespace {
// The objects that the game finds for some inside of a 200 x 100 screen.
std::string ObjectsOf(const Desk& desk, const std::string& inside) {
    // Each call overwrites the same screen, so one Desk with its shared pictures serves all cases.
    // The middle of the screen is (100, 50), and a point (x, y) of the drawing becomes (x - 100,
    // 50 - y).
    desk.Draw("screens/test.svg", 200, 100, inside);
    const Sources sources(desk.order.from);
    Complaints complaints;
    const Scene scene = MakeScene(sources, ListPictures(sources, complaints), complaints, "screens/test.svg");
    // A complaint fails the test but doesn't end it, so the objects are still compared and both
    // show up in the output.
    for (const auto& [file, reason] : complaints.All()) ADD_FAILURE() << file << ": " << reason;
    return scene.tree["objects"].dump();
}

// The smooth edges of turned and mirrored shapes may differ a little.
bool LookAlike(std::uint32_t a, std::uint32_t b) {
    // Compares the four bytes of a pixel one by one, each with a tolerance of 16. The casts to int
    // matter: an unsigned difference would wrap around instead of going below zero.
    return std::ranges::all_of(std::array{0, 8, 16, 24}, [&](int shift) {
        return std::abs(static_cast<int>(a >> shift & 255) - static_cast<int>(b >> shift & 255)) <= 16;
    });
}
}  // namespace

TEST(Scene, NamedGroupsAreObjectsAndTheRestIsPaint) {
    const Desk desk;
    // The cases reach these files by ../pictures and ../figures. The variant l2 is what makes the
    // name coin-l2 exist beside coin.
    desk.Draw("pictures/coin.svg", 20, 20, "<circle cx='10' cy='10' r='9'/>", "data-variants='l2'");
    desk.Draw("pictures/bar.svg", 30, 10, "<rect width='30' height='10'/>", "data-stretch='10 20'");
    desk.Draw("figures/milo.svg", 10, 10, "");
    struct Case {
        const char* what;
        std::string inside;
        const char* objects;
    };
    // In the first case translate(150 20) gives x = 150 - 100 and y = 50 - 20, and rotate(30),
    // clockwise in SVG, gives -30. A rect is left, bottom, width and height, seen from its object
    // with y up, so 8 x 6 paint that hangs down from the origin is [0,-6,8,6]. An area is placed
    // by its middle: 90 + 40 / 2 - 100 = 10, and its rect starts half a size before that.
    for (const auto& [what, inside, objects] : {
             Case{"places count from the middle, up and counter-clockwise",
                  "<g id='A' transform='translate(150 20) rotate(30) scale(2)' opacity='.5' display='none'/>",
                  R"([{"name":"A","x":50,"y":30,"turn":-30,"scale":[2,2],"alpha":0.5,"hidden":true}])"},
             Case{"a mirrored object isn't turned", "<g id='A' transform='translate(100 50) scale(-1 1)'/>",
                  R"([{"name":"A","x":0,"y":0,"scale":[-1,1]}])"},
             Case{"paint around children keeps its order",
                  fmt::format("<g id='A' transform='translate(100 50)'>{0}<g id='B'/>{0}</g>",
                              "<rect width='8' height='6'/>"),
                  R"([{"name":"A","x":0,"y":0,"picture":"screens/test/A","rect":[0,-6,8,6],"children":[)"
                  R"({"name":"B","x":0,"y":0},{"x":0,"y":0,"picture":"screens/test/A~2","rect":[0,-6,8,6]}]}])"},
             Case{"a group without a name only moves what is in it",
                  "<g transform='translate(100 50)'><g transform='translate(4 0)'><g id='A'/></g></g>",
                  R"([{"name":"A","x":4,"y":0}])"},
             Case{"shared pictures, their variants, and room to stretch",
                  "<g id='A'><image href='../pictures/coin.svg' x='-10' y='-10' data-picture='coin-l2'/></g>"
                  "<g id='B'><image href='../pictures/bar.svg' width='60' height='10' preserveAspectRatio='none'/></g>",
                  R"([{"name":"A","x":-100,"y":50,"picture":"coin-l2","rect":[-10,-10,20,20]},)"
                  R"({"name":"B","x":-100,"y":50,"picture":"bar","stretch":true,"rect":[0,-10,60,10]}])"},
             Case{"areas", "<rect id='Tap' x='90' y='40' width='40' height='20' fill='none'/>",
                  R"([{"name":"Tap","x":10,"y":0,"area":true,"rect":[-20,-10,40,20]}])"},
             Case{"the only text of a group is the group's own",
                  "<style>.big{font-size:40px} text{font-family:'Cherry Bomb';fill:#fff}</style>"
                  "<g id='A' transform='translate(100 50)' class='big'>"
                  "<text data-key='play' data-width='90' text-anchor='middle' stroke='#4a0f2c' "
                  "stroke-width='7'>Play</text></g>",
                  R"([{"name":"A","x":0,"y":0,"text":{"key":"play","sample":"Play","font":"Cherry Bomb","size":40,)"
                  R"("colour":"#ffffff","outline":7,"outlineColour":"#4a0f2c","align":"center","width":90},)"
                  R"("rect":[-45,-4.8,90,40]}])"},
             Case{"ornaments let taps through",
                  "<g id='A' pointer-events='none'><image href='../pictures/coin.svg'/><g id='B'/>"
                  "<image href='../pictures/coin.svg' pointer-events='auto'/></g>",
                  R"([{"name":"A","x":-100,"y":50,"picture":"coin","through":true,"rect":[0,-20,20,20],"children":[)"
                  R"({"name":"B","x":0,"y":0},{"x":0,"y":0,"picture":"coin","rect":[0,-20,20,20]}]}])"},
             Case{"figures stand where a sample was drawn",
                  "<g id='A' data-figure='milo' data-animation='wave'><image href='../figures/milo.svg'/></g>",
                  R"([{"name":"A","x":-100,"y":50,"figure":"milo","animation":"wave"}])"},
             Case{"a figure that only decorates lets taps through",
                  "<g pointer-events='none'><g id='A' data-figure='milo'/></g>",
                  R"([{"name":"A","x":-100,"y":50,"figure":"milo","through":true}])"},
         }) {
        // The texts must match exactly, including the order of members. In the cases with
        // pointer-events, "through" passes from an unnamed group to the figure in it, while in the
        // ornaments case neither the named child B nor the image set to auto carries it.
        EXPECT_EQ(ObjectsOf(desk, inside), objects) << what;
    }
}

// What the game puts together from objects and sheets must look like the drawing, pixel by pixel.
TEST(Scene, ComesBackTogetherAsDrawn) {
    Desk desk;
    // At 1.5 an odd coordinate falls on half a pixel, so this also tries edges that don't meet the
    // pixel grid.
    desk.order.sharpness = {1, 1.5, 3};
    desk.Draw("pictures/parts/leaf.svg", 30, 20, "<path d='M0 10Q15-10 30 10Q15 30 0 10Z' fill='#3a5'/>");
    // The ellipse is #456 in the plain picture and #d24 inside .l2. The kitchen asks for the
    // variant through data-picture while its href names the plain file, so both ways of drawing
    // must agree on which one is meant.
    desk.Draw("pictures/parts/pan.svg", 60, 40,
              "<style>.l2 .wall{fill:#d24}</style><ellipse class='wall' cx='30' cy='20' rx='28.5' ry='18' fill='#456'/>"
              "<g transform='translate(15 10)'><xi:include href='leaf.svg'/></g>",
              "data-variants='l2'");
    // Holds what is easily lost when a drawing is taken apart: a background from -1000 to 1400 on
    // a screen 400 wide, a blur that paints beyond its circle, opacity .5 within .5 (.25 in all),
    // a mirrored and a turned object, and a white line that must cover the children drawn before
    // it.
    desk.Draw("screens/kitchen.svg", 400, 200, R"(
        <defs><filter id='soft'><feGaussianBlur stdDeviation='3'/></filter>
          <linearGradient id='sky' x2='0' y2='1'><stop stop-color='#6cf'/><stop offset='1' stop-color='#fff'/></linearGradient>
          <filter id='pale' color-interpolation-filters='sRGB'><feComponentTransfer><feFuncR type='linear' slope='.5' intercept='.4'/></feComponentTransfer></filter></defs>
        <rect x='-1000' width='2400' height='100%' fill='url(#sky)'/>
        <g id='Sun' transform='translate(60 50)'><circle r='20' fill='#fa0' filter='url(#soft)'/></g>
        <g id='Back' transform='translate(120 100)' opacity='.5'><g opacity='.5'><path d='M-60-30H20V30Z' fill='#804'/></g></g>
        <g id='Stove' transform='translate(200 100)'>
          <rect x='-50' y='-20' width='100' height='60' rx='8' fill='#ccd' stroke='#334' stroke-width='3'/>
          <g id='Pan0' transform='translate(-20 4)'><image href='../pictures/parts/pan.svg' data-picture='parts/pan-l2' x='-30' y='-20'/></g>
          <g id='Pan1' transform='translate(30 4) scale(-1 1)'><path d='M0 0L20 10L4 24Z' fill='#f0c'/></g>
          <g id='Lid' transform='translate(40 -40) rotate(90)'><path d='M0 0L20 10L4 24Z' fill='#0c8'/></g>
          <path d='M-50 20H50' stroke='#fff' stroke-width='4'/>
        </g>
        <g filter='url(#pale)'><image href='../pictures/parts/leaf.svg' x='300' y='40'/></g>)");
    // Stops here on any complaint, since the comparison below would only show its consequences.
    ASSERT_EQ(desk.Build(), "");

    const Sources sources(desk.order.from);
    Drawing drawing = ReadDrawing(sources, "screens/kitchen.svg");
    // Must come before Text() is taken, as the text has to contain what this changes. This side of
    // the comparison uses the sources alone, nothing that was built.
    DrawAllInPlace(sources, drawing, drawing.Root());
    const OpenDrawing whole(drawing.Text(), "");
    for (const double sharpness : desk.order.sharpness) {
        const Piece wanted = DrawPicture(whole, 400, 200, {{0, 0, 400, 200}, {}}, sharpness);
        const Surface together = NewSurface(wanted.width, wanted.height);
        cairo_t* cairo = cairo_create(together.get());
        // Scaling comes before moving, so that the move counts in units of the drawing. The
        // scene's origin then lands in the middle: at sharpness 3 on pixel (600, 300).
        cairo_scale(cairo, sharpness, sharpness);
        cairo_translate(cairo, 200, 100);
        Composer(desk.order.to, sharpness).DrawScene(cairo, "screens/kitchen");
        cairo_destroy(cairo);

        const Piece got = Cut(together.get(), {0, 0, wanted.width, wanted.height});
        int different = 0;
        for (int y = 1; y <= wanted.height; ++y) {
            for (int x = 1; x <= wanted.width; ++x) {
                // A piece has a border of one pixel on all sides, so its rows are width + 2 long
                // and the picture starts at (1, 1). With a width of 400 that is index 1 * 402 + 1
                // = 403. The loops leave the border out.
                const std::size_t at = static_cast<std::size_t>(y) * (wanted.width + 2) + x;
                if (!LookAlike(wanted.pixels[at], got.pixels[at])) ++different;
            }
        }
        EXPECT_EQ(different, 0) << "at " << sharpness;
    }
}
