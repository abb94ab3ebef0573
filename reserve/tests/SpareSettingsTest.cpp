/*
 * Tries the spare controls of the settings: stepping through the languages, hiding and showing a
 * notice, and moving the volume by buttons. They act through shared state, namely the player's
 * language, the flag's number, the loudness and the stored preferences, so the tests read the
 * result there and not from the controls. Each test works on its own copy of the settings popup.
 */
#include "reserve/SpareSettings.h"
#include "settings/LanguageFlags.h"
#include "settings/SettingControler.h"
#include "settings/SettingSoundMusic.h"
#include "tests/WholeGame.h"
#include "ui/localisation/Languages.h"
#include "ui/localisation/LocalizationText.h"

namespace {
class SpareSettingsTest : public WholeGame {
protected:
    // The language outlives the test, so English is put back for whatever runs next.
    ~SpareSettingsTest() override { LocalizationText::Language("EN"); }

    Object& popup = Template::Find("Prefab/Settings")->Copy(Stage::Scene());
};

TEST_F(SpareSettingsTest, TenLanguagesStandInARing) {
    const struct {
        void (*press)();
        const char* language;
        int id;
    } presses[] = {
        {SpareSettings::OnClickPreviousButton, "RU", 9}, {SpareSettings::OnClickPreviousButton, "PT", 8},
        {SpareSettings::OnClickNextButton, "RU", 9},     {SpareSettings::OnClickNextButton, "EN", 0},
        {SpareSettings::OnClickLanguageButton, "EN", 0}, {SpareSettings::OnClickNextButton, "DE", 1},
        {SpareSettings::OnClickPreviousButton, "EN", 0},
    };
    for (const auto& [press, language, id] : presses) {
        press();
        EXPECT_EQ(GameSupport::playersLanguage.Get(), language);
        EXPECT_EQ(LanguageFlags::idCountry.Get(), id);
        EXPECT_EQ(LocalizationText::GetLanguage(), language);
    }
}

TEST_F(SpareSettingsTest, WhatIsComingSoonGoesAndComesBackAtItsFullSize) {
    Object& news = popup.AddChild();
    SpareSettings::hideComingSoon(news);
    Run(0.4f);
    EXPECT_FALSE(news.IsShown());
    SpareSettings::showComingSoon(news);
    // Hiding takes up to 0.4 seconds, but showing must restore the full size at once, with no time
    // run before the check.
    EXPECT_TRUE(news.IsShown() && news.scale.x == 1);
}

TEST_F(SpareSettingsTest, ButtonsForTheVolumeStayWithinItsRange) {
    std::vector<SettingSoundMusic*> rows;
    // It calls itself for every child, so it needs a named std::function that it can capture by
    // reference.
    const std::function<void(Object&)> look = [&](Object& part) {
        if (auto* row = part.Get<SettingSoundMusic>()) rows.push_back(row);
        for (const auto& child : part.Everything()) look(*child);
    };
    look(popup);
    ASSERT_EQ(rows.size(), 2u);
    // The two rows may be found in either order; the one that has a sound slider is the sound row.
    SettingSoundMusic& sound = *rows[rows[0]->sliderSound ? 0 : 1];
    SettingSoundMusic& music = *rows[rows[0]->sliderSound ? 1 : 0];
    sound.sliderSound->value(0.95f);
    // Steps are 0.1 wide: 0.95 is held at 1 and stays there on the next press, then 1 - 0.1 = 0.9.
    for (const auto& [button, volume] : {std::pair{1, 1.0f}, {1, 1.0f}, {0, 0.9f}}) {
        SpareSettings::PressBtnSound(sound, button);
        EXPECT_FLOAT_EQ(Loudness::volumSound, volume);
    }
    music.sliderMusic->value(0.5f);
    SpareSettings::PressBtnMusic(music, 0);
    EXPECT_FLOAT_EQ(Preferences::GetFloat("MusicSetting", 1), 0.4f);
}
}  // namespace
