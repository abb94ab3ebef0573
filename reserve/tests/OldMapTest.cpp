// What no scene places still does what it says.
#include <set>

#include "core/support/Links.h"
#include "core/wallet/Purse.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "map/DragSelectLevel.h"
#include "map/UIWhatNews.h"
#include "numbers/StarterPackDays.h"
#include "reserve/OldMap.h"
#include "reserve/OldMapButtons.h"
#include "reserve/OldMapLessons.h"
#include "reserve/SingleReads.h"
#include "tests/WholeGame.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/LoadingAnimation.h"

namespace {
// Most parts here are built by hand from empty objects, with just the fields that their code
// touches. Components are often held by Ref, which turns false once the object is destroyed.
class OldMapTest : public WholeGame {
protected:
    // A handler set by a test holds a reference to a string local to that test, so it must not
    // stay behind.
    ~OldMapTest() override { Links::opened = {}; }

    // A hidden popup, with what every popup has.
    template <class Kind>
    static Kind& Bare() {
        // The popup is hidden before the component is added, so a test can fill in the fields
        // first and let Show set it going.
        Object& popup = Stage::Scene().AddChild();
        popup.Hide();
        for (const char* part : {"imgBlack", "panelObject"}) popup.AddChild(part);
        return popup.Add<Kind>();
    }
    // Gives a text field a child of its own to write to.
    static Text& Words(Component& on) { return on.object.AddChild().Add<Text>(); }
};

TEST_F(OldMapTest, WhatIsNewHasTwoFormsAndOnlyItsCloseButtonCountsALook) {
    std::string link;
    Links::opened = [&link](const std::string& page) { link = page; };
    Preferences::SetString("Version", "2.1");
    // Each turn builds a new popup, while the stored keys carry over from the first turn to the
    // second.
    for (const bool isNewer : {true, false}) {
        UIWhatNews::isWhatNewShow = isNewer;
        auto& popup = Bare<WhatNew>();
        popup.news = popup.object.AddChild();
        popup.coming = popup.object.AddChild();
        popup.txtVersion = Words(popup);
        popup.URL_link = "https://a.example/soon";
        popup.object.Show();
        Run(1);
        EXPECT_EQ(popup.news->IsShown(), isNewer);
        EXPECT_EQ(popup.coming->IsShown(), !isNewer);
        EXPECT_EQ(popup.txtVersion->Shown(), "Version : 2.1");
        if (!isNewer) popup.ClickOK();
        // Two taps count as one look. Closing the newer form brings click_ComingSoon to 1; closing
        // the other form leaves it at 1 and writes click_what_new.
        for (int tap = 0; tap < 2; ++tap) popup.Close(1);
        Run(1);
        EXPECT_FALSE(popup.object.IsShown());
        EXPECT_EQ(Preferences::GetInt("click_ComingSoon"), 1);
        EXPECT_EQ(Preferences::HasKey("click_what_new"), !isNewer);
    }
    EXPECT_EQ(link, "https://a.example/soon");

    // Unlike the popup above, which is only hidden, this one is destroyed once its button is
    // clicked, so it is watched through a Ref.
    const Ref<CommingSoon> soon = Bare<CommingSoon>();
    soon->URL_link = "https://b.example/";
    soon->object.Show();
    soon->ClickOK_btn();
    Run(1);
    EXPECT_FALSE(soon);
    EXPECT_EQ(link, "https://b.example/");
}

TEST_F(OldMapTest, TheNoticeTellsADownloadFromALostNetworkAndTheBackdropChanges) {
    for (const bool isLoading : {false, true}) {
        const Ref<PopupNotIE> notice = Bare<PopupNotIE>();
        notice->txtContent = Words(*notice);
        notice->isLoadData = isLoading;
        notice->object.Show();
        // Only the beginning is compared, as the notice may add more after the translated words.
        EXPECT_TRUE(
            notice->txtContent->Shown().starts_with(LocalizationText::GetText(isLoading ? "ui_113" : "ui_111")));
        notice->OnPress({});
        Run(1);
        EXPECT_FALSE(notice);
    }

    auto& backdrop = Bare<RandomMainMenu>();
    backdrop.spr1 = "interface/icons/coin";
    backdrop.spr2 = "interface/icons/gem";
    backdrop.imgBg = backdrop.object.Add<Image>();
    std::set<std::string> seen;
    // The picture is picked at each showing. If both were equally likely, 20 showings would miss
    // one of them about once in 500,000 runs.
    for (int showing = 0; showing < 20; ++showing) {
        backdrop.object.Show();
        seen.insert(backdrop.imgBg->Shown()->name);
        backdrop.object.Hide();
    }
    // The set drops repeats, so a size of 2 means that both pictures came up and no third one did.
    EXPECT_EQ(seen.size(), 2);
}

TEST_F(OldMapTest, TheRoadGetsItsTwoLevelsAndTheButtonsTheirCaptions) {
    Object& road = Stage::Scene().AddChild();
    road.Hide();
    // Called by hand, so the levels are there without a frame having passed on the hidden road.
    road.Add<PositionLevel>().OnStart();
    ASSERT_EQ(road.ChildCount(), 2);
    // The positions count from 0 and the levels from 1, so level 2 takes entry 1.
    EXPECT_EQ(road["level2"].position.x, PositionLevel::positionLv[1].x);
    EXPECT_EQ(road["level2"].Get<DragSelectLevel>()->idLevel, 2);

    auto& captions = Bare<ResourceMapHandle>();
    for (Ref<Text>* text : {&captions.txtShop, &captions.txtSpin, &captions.txtStarterPack, &captions.timeoOffer})
        *text = Words(captions);
    captions.object.Show();
    Run(0.1f);
    EXPECT_EQ(captions.txtShop->Shown(), LocalizationText::GetText("shop"));
    // Without an offer the caption is empty, not left at some older text.
    EXPECT_EQ(captions.timeoOffer->Shown(), "");
    OfferOfToday->HasOffer = true;
    // 7 * 24 = 168 hours.
    OfferOfToday->FirstTimeOffer = 7 * 24;  // hours
    StarterPackOffer.Begin();
    // The captions are already on show, so they are refreshed by this call and not by a new
    // showing.
    captions.OnSetButton();
    EXPECT_EQ(captions.timeoOffer->Shown(), "Last chance!");
}

TEST_F(OldMapTest, TheGateCountsAndOnlyOneArrowStays) {
    auto& gate = Stage::Scene().AddChild().Add<UnlockLevel>();
    gate.idRestaurant = 3;
    // With levels open up to 40 and the player at 41, the gate refuses at 44 added stars and gives
    // way at 44 + 1 = 45.
    GameConstan::SetlevelUnlock(40);
    GameConstan::SetLevelOpen(41);
    Purse::Change({.stars = 44}, Why::Makers);
    EXPECT_FALSE(gate.EnoughToUnlock());
    Purse::Change({.stars = 1}, Why::Makers);
    EXPECT_TRUE(gate.EnoughToUnlock());

    const Ref<ArrowMap> first = Stage::Scene().AddChild().Add<ArrowMap>();
    Run(0.1f);
    Object& place = Stage::Scene().AddChild();
    // The Ref is taken before the arrow is added, because the second arrow destroys its own object
    // while the first one stays.
    const Ref<Object> second = place;
    place.Add<ArrowMap>();
    EXPECT_TRUE(first);
    EXPECT_FALSE(second);
}

TEST_F(OldMapTest, TheBonusLessonLightsItsLevelForOneStepAndIsRemembered) {
    auto& lesson = Stage::Scene().AddChild().Add<TutorialBonus>();
    for (Ref<Object>& panel : lesson.Tutorial) panel = lesson.object.AddChild();
    lesson.lvBonus = Stage::Scene().AddChild();
    // Step 1 shows the panel and the hand and lifts the level to draw order 6; step 2 must hide
    // both and put the level back to 1, or it would stay above its neighbours.
    for (int step = 1; step <= 2; ++step) {
        lesson.SetStep(step);
        EXPECT_EQ(lesson.Tutorial[1]->IsShown(), step == 1);
        EXPECT_EQ(lesson.handBonus->IsShown(), step == 1);
        EXPECT_EQ(lesson.lvBonus->drawOrder, step == 1 ? 6 : 1);
    }
    // The news arrives while the lesson is still running, and must give way to it.
    const Object& news = Template::Find("Prefab/Map/WhatNews")->Copy(Stage::Scene());
    Run(0.1f);
    EXPECT_FALSE(news.IsShown());
    // Finishing lowers the lesson's flag, so other things may show again, and stores the key that
    // remembers the lesson.
    lesson.FinishTutorialBonus();
    EXPECT_FALSE(LessonFlag::AnyRaised());
    EXPECT_TRUE(Preferences::HasKey("keyTutorialBonus"));
}

TEST_F(OldMapTest, AShortcutWaitsForItsGateAndOpensItsShopAtALevelOfItsOwn) {
    using Old = OldUpgradeEntries;
    // One shortcut with its gate and its goal: at level reached the tap works, and it leads to the
    // given scene with Num_Levels set to level.
    struct Case {
        void (*tap)();
        int reached;
        const char* lesson;  // opens the gate; none: that level does
        int scene, level;
    };
    Pen<ThisDevice>.deleteTutorialMap = true;
    // The scene follows from the restaurant as 2 * number + 2, so restaurant 3 opens scene 8 and
    // restaurant 7 scene 16. The level is the shop's own and may lie below the one reached:
    // restaurant 3 asks for 90 and opens at 70.
    for (const Case& one : {Case{[] { Old::UpgradeSceneRest(1); }, 9, "TutorialUpgrade", 4, 9},
                            {[] { Old::UpgradeSceneRest(2); }, 17, nullptr, 6, 17},
                            {[] { Old::UpgradeSceneRest(3); }, 90, "TutorialDay1Res3", 8, 70},
                            {[] { Old::UpgradeSceneRest(4); }, 90, "TutorialDay1Res4", 10, 90},
                            {[] { Old::UpgradeSceneRest(5); }, 200, "TutorialSeafoodDay1", 12, 130},
                            {[] { Old::UpgradeSceneRest(6); }, 222, nullptr, 14, 160},
                            {[] { Old::UpgradeSceneRest(7); }, 282, nullptr, 16, 190},
                            {Old::UpgradeSceneRestMexican, 50, "TutorialRes2Day1", 6, 40}}) {
        SCOPED_TRACE(one.scene);
        // Each case starts from the same scene and from level 1, so neither the scene nor the
        // level found later can be left over from the case before.
        Pen<LevelSetup>.Num_Levels = 1;
        ASSERT_TRUE(Scenes::Enter(2));
        Run(0.1f);
        // One level short, and with this case's lesson not yet learned, the tap must not even
        // start loading.
        GameConstan::SetLevelOpen(one.reached - 1);
        one.tap();
        ASSERT_FALSE(LoadingAnimation::loadingScene);
        GameConstan::SetLevelOpen(one.reached);
        if (one.lesson) GameConstan::Learn(std::string_view(one.lesson));
        one.tap();
        // Loading takes several frames, so the scene is waited for, up to 6 seconds.
        ASSERT_TRUE(RunUntil([&] { return Scenes::Current() == one.scene; }, 6));
        EXPECT_EQ(GameSetting.Num_Levels, one.level);
    }
    // With level 45 set beforehand, the two shortcuts lead to different scenes, 8 and 6.
    Pen<LevelSetup>.Num_Levels = 45;
    Old::ScreenUpgrade();
    EXPECT_TRUE(RunUntil([] { return Scenes::Current() == 8; }, 6));
    Old::ScreenUpgrade1();
    EXPECT_TRUE(RunUntil([] { return Scenes::Current() == 6; }, 6));
}

TEST_F(OldMapTest, TheStripShowsWhatIsOpenAndScrollsToTheNewestRestaurant) {
    auto& strip = Stage::Scene().AddChild().Add<OldStrip>();
    // Both rows are filled completely, since the strip goes through them by index.
    for (auto* row : {&strip.iconRestaurant, &strip.congtruongRes})
        for (Ref<Object>& one : *row) one = strip.object.AddChild();
    for (Ref<Object>* part : {&strip.GridMap, &strip.btnNewRes}) *part = strip.object.AddChild();
    GameConstan::SetlevelUnlock(40);
    strip.CheckShowIconRes();
    // Each place shows one of its two pictures: with levels up to 40 the first restaurant has its
    // icon and the second its other mark.
    EXPECT_TRUE(strip.iconRestaurant[0]->IsShown() && strip.congtruongRes[1]->IsShown());
    EXPECT_FALSE(strip.iconRestaurant[1]->IsShown() || strip.congtruongRes[0]->IsShown());
    // Icon 7 scrolls to 1405 and leaves the button for the new restaurant on show. Icon 6 scrolls
    // far to the other side, and only then is the new restaurant remembered as seen and its button
    // hidden.
    strip.clickIcon(7);
    Run(1);
    EXPECT_EQ(strip.GridMap->position.x, 1405);
    EXPECT_TRUE(strip.btnNewRes->IsShown());
    strip.clickIcon(6);
    Run(1);
    EXPECT_LT(strip.GridMap->position.x, -5900);
    EXPECT_TRUE(Preferences::HasKey("NewRestaurant221") && !strip.btnNewRes->IsShown());
}

TEST_F(OldMapTest, TheCardsLessonOpensACardOnlyBelowTheFirstOne) {
    // The order matters: 5 stores the key, which would still be there if 15 came after it. The
    // lesson closes in both cases.
    for (const int cap : {15, 5}) {
        GameConstan::SetlevelUnlock(cap);
        auto& lesson = Stage::Scene().AddChild().Add<TutorialUnlockLevel>();
        lesson.ClickButton();
        EXPECT_FALSE(lesson.object.IsShown());
        EXPECT_EQ(Preferences::HasKey("TutorialCard"), cap == 5);
    }
}
}  // namespace
