/*
 * Builds one row for an achievement and keeps it in step with the data. The row stores only the
 * type and looks the achievement up through Shown each time. UpgradeStateItem paints the whole
 * row; a claim goes through ClickBtnClaim, plays for a second, and ends in Refesh. Meanwhile
 * isClaim holds off both a repaint and a second claim.
 */
#include "events/cabinet/AchievementItem.h"

#include <fmt/format.h>

#include "core/sound/SoundManager.h"
#include "engine/picture/Image.h"
#include "engine/stage/Drawing.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "engine/touch/Button.h"
#include "events/Payout.h"
#include "events/cabinet/Emblems.h"
#include "ui/effects/AnimationButton.h"
#include "ui/localisation/LocalizationText.h"

// The new row is not filled in yet: the caller has to run UpgradeStateItem once.
AchievementItem& AchievementItem::ArchivmentCreat(const AchievementObj& archivmentObj, Object& gridView) {
    Object& row = gridView.AddChild(archivmentObj.Member());
    Drawing::Build("screens/goals-trophy", row);
    row["txtContent"].GetOrAdd<Text>().isParagraph = true;  // as large as other rows' words, even if in two lines
    auto& item = row.Add<AchievementItem>(archivmentObj.archivnetType);
    row["btnClaim"].Add<AnimationButtonScale>();
    row["btnClaim"].Add<Button>([&item] { item.ClickBtnClaim(); });
    return item;
}

void AchievementItem::UpgradeStateItem() {
    // A repaint now would bring back the parts that the claim has just hidden, and disturb the
    // spinning cup.
    if (isClaim) return;
    const AchievementObj& one = Shown();
    const std::string_view whyNot = one.WhyNot();
    // Open means neither complete nor ruled out by WhyNot. An open row shows its reward, and its
    // bar too until the button takes the bar's place.
    const bool isOpen = !one.IsComplete() && whyNot.empty();
    ShowTier();
    object["Cup"].alpha = one.levelDone > 0 || one.IsClaimable() ? 1 : 0.5f;  // a pale cup is still to be won
    object["Card"].GetOrAdd<Image>().Show(one.IsClaimable() ? "events/card-lit" : "events/card");
    object["txtName"].GetOrAdd<Text>().Show(one.Name());
    object["txtContent"].GetOrAdd<Text>().Show(whyNot.empty() ? one.Content() : LocalizationText::GetText(whyNot));
    object["Reward"].Show(isOpen);
    object["Reward/txtReward"].GetOrAdd<Text>().Show(fmt::format("x{}", one.reward[one.Tier()]));
    Payout::ShowCount(object["barProcess"], one.scoreCurrent, one.level[one.Tier()]);
    object["barProcess"].Show(isOpen && !one.IsClaimable());
    object["btnClaim"].Show(one.IsClaimable());
    object["Stamp"].Show(one.IsComplete());
}

void AchievementItem::ShowTier() {
    const int levelDone = Shown().levelDone;
    ShowCup(object["Cup"], archivnetType, levelDone);
    for (const auto& [i, star] : object.Numbered("star"))
        star.get().GetOrAdd<Image>().Show(i < levelDone ? "interface/parts/prize-star"
                                                        : "interface/parts/prize-star-empty");
}

void AchievementItem::ClickBtnClaim() {
    if (isClaim || !Shown().IsClaimable()) return;
    // Set before Claim, so that a repaint asked for during it already finds the row busy.
    isClaim = true;
    const int gems = Shown().Claim();
    SoundManager::SoundButtonClick();
    Object& reward = object["Reward"];
    Payout::Float(reward, Payout::Money::Gems, gems, 150);
    Payout::FlyToPurse(reward, Payout::Money::Gems, gems);
    reward.Hide();
    object["btnClaim"].Hide();

    // The cup spins once, and comes round in its new metal.
    Object& cup = object["Cup"];
    // After 0.3 seconds the cup has no width, and in that moment its picture is changed unseen.
    Tween::Scales(cup, {{{1.15f, 0.85f}, 0.12f}, {{0, 1.1f}, 0.18f, Ease::InQuad}}, Clock::Real, [this, &cup] {
        ShowTier();
        Tween::Scale(cup, 1, 0.65f).As(Ease::OutElastic).Real();
        // Stars count from 0: with levelDone at 2, the one just won is star1.
        Object& star = object["star" + std::to_string(Shown().levelDone - 1)];
        star.scale = {2.4f, 2.4f};
        Tween::Scale(star, 1, 0.4f).As(Ease::OutBack).Real();
        Payout::Stars(cup["Icon"]);
        SoundManager::Play("upgrade_star");
    });
    // The cup comes to rest after 0.3 + 0.65 = 0.95 seconds, so the repaint at 1 doesn't cut it
    // short.
    After(1, &AchievementItem::Refesh, Clock::Real);
    // Told at once, so the number of waiting rewards doesn't lag behind the show.
    claimed();
}

void AchievementItem::Refesh() {
    // Has to be cleared first, or UpgradeStateItem would return without painting.
    isClaim = false;
    UpgradeStateItem();
    if (Shown().IsComplete() && object.IsActive()) Payout::Stamp(object["Stamp"]);
}
