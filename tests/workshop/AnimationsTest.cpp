/*
 * Checks how the text of .anim files becomes a JSON tree, and which complaint a wrong text brings.
 * Both tests put files on a Desk, run ReadAnimations over its source folder and look at the two
 * things it yields: the tree it returns and the complaints it collects on the side. The first test
 * compares the whole tree as text, the second gives a fresh Desk to each wrong text.
 */
#include "Animations.h"
#include "Desk.h"
#include "Sources.h"

TEST(Animations, TurnTheWayTheGameCounts) {
    const Desk desk;
    desk.Put("figures/people.anim",
             "# one greeting\n"
             "animation wave 1.6\n"
             "  arm-r  turn  out-back  0:0  0.3:108\n"
             "  body   y     0:-5.5   # up\n"
             "  plate  picture  0:parts/plate-l2\n"
             "\n"
             "animation greet loop\n"
             "  with wave blink\n");
    desk.Put("figures/faces.anim", "animation blink\n  eyes show 0:1 2.5:0\n");

    Complaints complaints;
    // Turns and heights change sign, so 0.3:108 becomes [0.3,-108] and 0:-5.5 becomes [0,5.5].
    // Without a length in its head, blink lasts until its last key at 2.5, and greet takes the
    // longer of wave (1.6) and blink (2.5). A track that names no ease gets "soft".
    EXPECT_EQ(ReadAnimations(Sources(desk.order.from), complaints).dump(),
              R"({"blink":{"length":2.5,"loop":false,"tracks":[)"
              R"({"joint":"eyes","property":"show","ease":"soft","keys":[[0,1],[2.5,0]]}]},)"
              R"("greet":{"length":2.5,"loop":true,"with":["wave","blink"],"tracks":[]},)"
              R"("wave":{"length":1.6,"loop":false,"tracks":[)"
              R"({"joint":"arm-r","property":"turn","ease":"out-back","keys":[[0,0],[0.3,-108]]},)"
              R"({"joint":"body","property":"y","ease":"soft","keys":[[0,5.5]]},)"
              R"({"joint":"plate","property":"picture","ease":"soft","keys":[[0,"parts/plate-l2"]]}]}})");
    EXPECT_TRUE(complaints.All().empty());
}

TEST(Animations, ComplainWithTheLine) {
    struct Case {
        const char* text;
        const char* complaint;
    };
    for (const auto& [text, complaint] : {
             Case{"animation a 1\n  arm turn 0:x\n", "line 2: \"x\" is no number"},
             Case{"animation a 1\n  arm spin 0:1\n", "line 2: arm has no \"spin\" to move"},
             Case{"animation a 1\n  arm turn 0.5:1 0.5:2\n", "line 2: 0.5:2 is not later than the key before it"},
             Case{"animation a 1\n\nanimation a 2\n", "line 3: a is already defined in figures/test.anim, line 1"},
             Case{"animation a\n  with b\n", "line 1: a plays b, which is missing"},
             Case{"animation a\n  with b\nanimation b\n  with a\n", "line 1: a plays itself"},
             Case{"animation a fast\n", "line 1: \"fast\" is neither a length nor \"loop\""},
         }) {
        const Desk desk;
        desk.Put("figures/test.anim", text);
        Complaints complaints;
        ReadAnimations(Sources(desk.order.from), complaints);
        ASSERT_FALSE(complaints.All().empty()) << text;
        // Only the first complaint is compared; second is the reason without its file.
        EXPECT_EQ(complaints.All().begin()->second, complaint);
    }
}
