/*
 * Drives the settings popup: language, restoring purchases, the mail link and the two volume rows.
 * The fixture builds the popup hidden, so that a test can arrange the state that Show will read.
 * Much of that state is static, such as the language, the seller and the link hook, and the
 * destructor resets it. VolumeTest adds a slider row by hand and moves its knob with touches in
 * canvas coordinates, comparing the slider with the sound engine and the saved preferences.
 */
#include "core/sound/BackgroudMusic.h"
#include "core/support/Links.h"
#include "core/support/NameOf.h"
#include "core/support/SkeletonIRVExample.h"
#include "engine/sound/Sounds.h"
#include "engine/store/Files.h"
#include "engine/store/Log.h"
#include "online/Purchases.h"
#include "settings/SettingControler.h"
#include "settings/SettingSoundMusic.h"
#include "store/IAPControler.h"
#include "tests/BuiltAssets.h"
#include "tests/core/NewPlayer.h"
#include "tests/engine/Scrapbook.h"
#include "ui/localisation/Languages.h"
#include "ui/localisation/LocalizationText.h"

namespace {
class SettingsTest : public NewPlayer {
protected:
    SettingsTest() {
        Files::SetAssets(kBuiltAssets);
        popup.Hide();
    }
    ~SettingsTest() override {
        // The hook in Links refers to a local variable of its test and must not survive it.
        Links::opened = {};
        Purchases::service = nullptr;
        LocalizationText::Language("EN");
        Files::SetAssets({});
        Stage::Clear();
    }

    Object& popup = Stage::Scene().AddChild("Settings");
    SettingControler& settings = popup.Add<SettingControler>();
};

TEST_F(SettingsTest, OnlyALanguageThatThereIsCanBeChosen) {
    popup.Show();
    EXPECT_EQ(GameSupport::playersLanguage.Get(), "EN") << "who never chose speaks English";
    constexpr int kLast = GameSupport::kLanguages - 1;
    const std::string last(NameOf(static_cast<GameSupport::LANGUAGE>(kLast)));
    // The valid id comes first. The two ids just outside the range must then leave language,
    // preference and flag as that one set them.
    for (const int id : {kLast, kLast + 1, -1}) {
        settings.ChooseLanguage(id);
        EXPECT_EQ(LocalizationText::GetLanguage(), last);
        EXPECT_EQ(GameSupport::playersLanguage.Get(), last);
        EXPECT_EQ(LanguageFlags::idCountry.Get(), kLast);
    }
    EXPECT_EQ(SettingControler::OnGetLanguageID("XX"), -1);
    EXPECT_EQ(SettingControler::OnGetFlagSelected("JA"), "interface/flags/japanese-chosen");
    EXPECT_EQ(SettingControler::OnGetFlagDeSelected(""), "");
}

TEST_F(SettingsTest, WhoRestoredPurchasesIsNotAskedAgain) {
    Object& restore = popup.AddChild("btnRestore");
    settings.btnRestore = restore;
    popup.Show();
    EXPECT_FALSE(restore.IsShown()) << "nobody sells anything";
    popup.Hide();
    // Purchases needs an implementation of Buy before it can be created. That a service exists at
    // all is what brings up the button.
    struct Seller : Purchases {
        void Buy(std::string_view, Answer<bool>) override {}
    };
    Purchases::service = std::make_shared<Seller>();
    popup.Show();
    EXPECT_TRUE(restore.IsShown());
    // The button is decided upon when the popup is shown, so every change of state is followed by
    // Hide and Show.
    popup.Hide();
    IAPControler::hasRestored = true;
    popup.Show();
    EXPECT_FALSE(restore.IsShown());
}

TEST_F(SettingsTest, TheMailToTheMakersIsAProperLink) {
    std::string link;
    Links::opened = [&](const std::string& opened) { link = opened; };
    settings.SendEmail();
    EXPECT_TRUE(link.starts_with("mailto:")) << link;
    // In a link a space is written %20, a line break %0A and a colon %3A. A plus sign would reach
    // many mail programs as a plus, so it must not stand for a space.
    EXPECT_NE(link.find("?subject=Feedback%20Tavolin&body=%0A%20%0A"), std::string::npos) << link;
    EXPECT_NE(link.find("Highest%20level%3A1%20"), std::string::npos) << link;
    EXPECT_EQ(link.find_first_of("+ \n"), std::string::npos) << link;

    const Log::Listener log;
    for (const char* dangerous : {"file:///etc/passwd", "javascript:alert(1)", "/bin/sh", ""})
        EXPECT_FALSE(Links::Open(dangerous));
}

// A row as it is drawn, with a way 200 long around the middle of the canvas.
class VolumeTest : public SettingsTest {
protected:
    SettingSoundMusic& Row(const char* name) {
        Object& volume = Stage::Scene().AddChild(name).AddChild("Volume");
        // The row stays hidden while its parts are added. It is shown when bar, way, knob and
        // icons are all there to be found by name.
        volume.Hide();
        const bool isSound = name == std::string_view("SliderSound");
        Object& bar = volume.AddChild(isSound ? "sliderSound" : "sliderMusic");
        // The way runs from -100 to 100, so a position x stands for the volume (x + 100) / 200.
        bar.AddChild("Way").rect = Rect::Around({}, {200, 80});
        bar["Way"].Add<Area>();
        bar.AddChild("Knob");
        for (const char* icon : {"_icon0", "_icon1"}) volume.AddChild(icon);
        auto& row = volume.Add<SettingSoundMusic>();
        volume.Show();
        Stage::Step(0.1f);
        return row;
    }

    const Log::Listener silence;  // there is no sound card, and no sound
};

TEST_F(VolumeTest, AKnobIsHeardWhileItMoves) {
    const SettingSoundMusic& row = Row("SliderMusic");

    // The knob stands at 100 and is gripped 5 beside its middle. By position alone 95 would give
    // 0.975, but the grip is remembered: moving to -5 puts the knob at 0, which is 0.5.
    Touches::Press(1, {95, 0});
    EXPECT_FLOAT_EQ(row.sliderMusic->value(), 1) << "a finger on the knob holds it as it is";
    Touches::Move(1, {-5, 0});
    EXPECT_FLOAT_EQ(Sounds::MusicVolume(), 0.5f);
    EXPECT_FLOAT_EQ(Preferences::GetFloat("MusicSetting"), 0.5f);
    // Far beyond the end the value stops at 0, and the finger keeps the knob although it has left
    // the way. At 0 the second icon takes the place of the first.
    Touches::Move(1, {-500, 300});
    EXPECT_FLOAT_EQ(Sounds::MusicVolume(), 0);
    EXPECT_FALSE(row._icon[0]->IsShown());
    EXPECT_TRUE(row._icon[1]->IsShown());
    Touches::Release(1, {-500, 300});

    // The knob is at the far left now, so this touch is not on it and the knob jumps: (60 + 100) /
    // 200 is 0.8.
    Touches::Press(1, {60, 0});
    Touches::Release(1, {60, 0});
    EXPECT_FLOAT_EQ(Sounds::MusicVolume(), 0.8f) << "a tap calls the knob";
}

TEST_F(VolumeTest, SwitchedOnAgainSoundsAreAtFullVolume) {
    SettingSoundMusic& row = Row("SliderSound");
    row.sliderSound->value(0.9f);
    // 1 switches the sound off and 0 switches it on. The default of 1 in the next line makes a
    // missing preference fail the test, too.
    row.On_Off_Sound(1);
    EXPECT_FLOAT_EQ(Preferences::GetFloat("SoundSetting", 1), 0);
    row.On_Off_Sound(0);
    EXPECT_FLOAT_EQ(Loudness::volumSound, 1) << "not as loud as before";
}
}  // namespace
