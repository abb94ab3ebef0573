/*
 * Fills the second chance popup each time it opens, and passes the player's purchase on to the
 * verdict. The opening first settles whether guests or time are included, then names the mishap,
 * then says what is at stake, and last draws the guest who left. The order matters, since the
 * later text may replace the question that the mishap has set.
 */
#include "boosters/BoostFixError.h"

#include "core/state/GameSetting.h"
#include "engine/picture/Figure.h"
#include "level/BrokenRule.h"
#include "level/GameManage.h"
#include "level/Mishaps.h"
#include "level/PlayerController.h"
#include "ui/localisation/LocalizationText.h"

BoostFixError::BoostFixError()
    : SecondChance({GameSetting.priceBuyNSC, Why::SecondChance, "Need Second Chance",
                    &LevelRun::need_more_second_chance, true}) {}

void BoostFixError::OnEnable() {
    intance = *this;
    SecondChance::OnEnable();
    // Settled once per opening, so that GoOn gives just what the texts have offered.
    bringsMore_ = GameSetting.TimesToHelp() != 0;
    ShowWhatHappened();
    SayWhatIsAtStake();
    ShowWhoLeft();
}

void BoostFixError::ShowWhatHappened() {
    const struct {
        LevelRun::TypeError error;
        const char* question;
        Ref<Object> emblem;
    } mishaps[] = {{LevelRun::NoBurn, "burnt-play-on", Burnt},
                   {LevelRun::NoTrash, "binned-play-on", Binned},
                   {LevelRun::NoCusLeave, "left-play-on", Left}};
    for (const auto& mishap : mishaps) {
        const bool isIt = GameSetting.typeError == mishap.error;
        mishap.emblem->Show(isIt);
        if (!isIt) continue;
        // The line break is handed in as the text's argument. What stands before it becomes the
        // title and the rest the question; a text without a break is all title, and the question
        // stays empty.
        const std::string words = LocalizationText::Format(mishap.question, "\n");
        const std::size_t lineEnd = words.find('\n');
        txtTitle->Show(words.substr(0, lineEnd));
        txtQuestion->Show(lineEnd == std::string::npos ? "" : words.substr(lineEnd + 1));
    }
}

// A player whose bar is full believes to have won already. So the popup says that the star is at stake, and that paying
// keeps it until closing.
void BoostFixError::SayWhatIsAtStake() {
    // May be null: then the rule's line is hidden and the question from ShowWhatHappened stays.
    const LevelRule* rule = BrokenRule::Find();
    txtRule->object.Show(rule);
    if (!rule) return;
    const bool isReached = GameSetting.IsPassLevel();
    if (isReached) panel["btnBuy/Next"].Hide();  // a saved star needs no second purchase
    if (bringsMore_) txtQuestion->Show(AskForMore());
    else if (isReached) txtQuestion->Show(LocalizationText::GetText("save-star"));
    // The first case that fits wins: what the extra help must achieve, then too few guests, then
    // closing time, and last the rule itself.
    if (const std::string words = WhatItTakes(); bringsMore_ && !words.empty()) return txtRule->Show(words);
    if (bringsMore_ && GameSetting.MayLeave()) return txtRule->Show(LocalizationText::GetText("too-few-guests"));
    // The text gets what is still lacking for the first star: with STAR1 at 100 and 80 reached, it
    // says 20.
    if (!isReached && GameSetting.IsClosing())
        return txtRule->Show(LocalizationText::Format("closing-soon", GameSetting.STAR1 - GameSetting.Reached()));
    txtRule->Show(LocalizationText::GetText(isReached ? "saved-for-good" : std::string(rule->text)));
}

void BoostFixError::ShowWhoLeft() {
    // With nobody noted, the emblem's old "Who" is left as it is; otherwise it is destroyed first,
    // so guests don't pile up over several openings.
    if (!Mishaps::whoLeft) return;
    (*Left)["Who"].Destroy();
    Object& guest = Left->AddChild("Who");
    Mishaps::whoLeft->portray(guest);
    // Real time keeps the fuming alive even if the game's own clock stands still.
    guest.Add<Figure>("fume+angry").clock = Clock::Real;
}

void BoostFixError::GoOn(Verdict& verdict) {
    if (bringsMore_) verdict.GoOnWithMore();
    else verdict.GoOn();
}
