#include "level/GameLost.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/screen/GameSupportUI.h"
#include "core/screen/Lacks.h"
#include "core/sound/BackgroudMusic.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/state/UpgradeLesson.h"
#include "core/streets/Streets.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Purse.h"
#include "core/wallet/TimerHeart.h"
#include "engine/time/Tween.h"
#include "level/AfterEvening.h"
#include "level/BrokenRule.h"
#include "level/Congratualation.h"
#include "level/EveningName.h"
#include "level/GameManage.h"
#include "level/Reach.h"
#include "level/TopBar.h"
#include "level/WonLevel.h"
#include "store/AskIfDear.h"
#include "store/IAPControler.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/TranslatedText.h"
#include "ui/popups/PopupMotion.h"
#include "ui/popups/PriceTag.h"

namespace {
// Marks levels with a star that was bought. Only the account reads it.
StoredFamily boughtStars{"numberStar{Level}", PreferenceKey::Travels, 0, {0, LevelStars::kMost}};

// The key of the words for a goal that was missed by far, though no rule was broken.
const char* ReasonForLoss() {
    if (GameSetting.LevelTimer()) return "out-of-time";
    const bool hasServedFew = GameSetting.Current_Cus < 3 * GameSetting.cus_out_hungry;
    return GameSetting.MayLeave() || hasServedFew ? "too-many-hungry" : "out-of-guests";
}
}  // namespace

bool GameLost::IsComfortDue() {
    return GameConstan::GetLevelOpen() > Opening(Feature::Upgrades).level && !Street::IsOpen(Restaurants[1]) &&
           !GameConstan::Knows(Feature::Consolation);
}

GameLost::GameLost() {
    guests = {object["Guest"]};
    late = {panel["btnAgain"], object["Side"]};
    const Ref<Text> skipPrice = Words(panel["btnSkip/skip5Gem/txtPrice"]);
    skipPrice->Show(GameSetting.gemSkipGame);
    PriceTag::Put(*skipPrice, GameSetting.gemSkipGame);

    Tie(btnSkip->object, [this] { ButtonSkip(); });
    Tie(panel["btnAgain"], [this] { Replay(); });
    Tie(object["Side/btnBackMap"], [this] { BackMap(); });
    Tie(*btnBoostShop, [this] { ShowBoostShop(); });
    Tie(*bubbleRecoment, [this] { TakeAdvice(); });
    Purse::isShown.Listen(*this, [this] { ShowStock(); });  // the player may have been in the shop
}

void GameLost::OnEnable() {
    intance = *this;
    UpgradeLesson::hasTutorialLost = IsComfortDue();
    btnSkip->interactable = true;
    btnSkip->object.Show(IsStarMissing() && IAPControler::CanHave(GameSetting.gemSkipGame));  // sells the missing star
    // The panel ends behind its last button.
    constexpr float kHalfButton = 28;
    const Object& last = btnSkip->object.IsShown() ? btnSkip->object : panel["btnAgain"];
    Rect& paper = panel["Paper"].rect;
    const float edge = last.position.y - kHalfButton;
    paper = {paper.left, edge, paper.width, paper.bottom + paper.height - edge};
    if (BackgroudMusic::Intance) BackgroudMusic::Intance->Sound_GameLose();
    LevelPopup::OnEnable();
    ShowProgress();
    heartLost->Show(TimerHeart::isHeartAnimation);
    btnBoostShop->Show(GameConstan::Knows(Booster::DoubleCoins));

    bubbleRecoment->Hide();
    FindAdvice();
    After(0.3f, &GameLost::Recommend);
}

// Chooses the cook's advice: the booster that would have won the evening, or else a better kitchen. A better kitchen
// keeps no food from burning or from the bin, so it is no advice after these mishaps. A player who has missed a first
// star by far is advised to buy for the kitchen rather than to double the coins.
void GameLost::FindAdvice() {
    const bool isMishap = GameSetting.typeError == LevelRun::NoBurn || GameSetting.typeError == LevelRun::NoTrash;
    const std::string kitchen = isMishap || !GameConstan::Has(Feature::Upgrades) ? "" : betterKitchen();
    lacked_ = Reach::Lacked();
    const bool isFar = GameSetting.Num_Class == 1 && !GameSetting.IsNearMiss();
    if (lacked_ == Booster::DoubleCoins && isFar && !kitchen.empty()) lacked_.reset();
    advice_ = lacked_ ? LocalizationText::GetText(About(*lacked_).missed) : kitchen;
}

bool GameLost::IsStarMissing() { return LevelStars::Of(GameSetting.Num_Levels) < GameSetting.Num_Class; }

void GameLost::ShowProgress() {
    EveningName::Show(*txtLevel, panel["LevelStar"], false);
    txtBarCoins->Show(GameSetting.Reached());
    txtTarget->Show(fmt::format("/{}", GameSetting.STAR1));
    iconTypeLv->Show(GameSetting.GoalIcon());
    TopBar::FillUp(*LoadBar);
    SayWhy();
    panel["txtUnpaid"].Show(GameSetting.Current_Coins > 0);

    // Where only one star can be won it stands in the middle. Stars of earlier evenings are ticked and don't shine:
    // none was won tonight.
    const int stars = LevelStars::Of(GameSetting.Num_Levels);
    const bool isAlone = LevelStars::OnlyFirst(GameSetting.Num_Levels);
    for (int i = 0; i < LevelStars::kMost; ++i) {
        Image& star = *imgStar[static_cast<std::size_t>(i)];
        star.Show((isAlone ? 0 : i) < stars ? "interface/parts/prize-star-kept" : "interface/parts/prize-star-empty");
        star.object.Show(i == 1 || !isAlone);
    }
}

void GameLost::SayWhy() {
    Translate::SetTextItem(txtTitle.Get(), GameSetting.IsNearMiss() ? "so-close" : "not-this-time");
    if (const LevelRule* rule = BrokenRule::Find()) {
        return txtReason->Show(GameSetting.IsPassLevel() ? BrokenRule::TillClosing(*rule)
                                                         : LocalizationText::GetText(std::string(rule->text)));
    }
    if (GameSetting.IsNearMiss()) {
        return txtReason->Show(LocalizationText::Format("short-of-goal", GameSetting.STAR1 - GameSetting.Reached()));
    }
    txtReason->Show(LocalizationText::GetText(ReasonForLoss()));
}

void GameLost::Recommend() {
    if (advice_.empty()) return;
    iconBoost->Show(lacked_ ? About(*lacked_).Icon() : "interface/icons/upgrade");
    txtRecoment->Show(advice_);
    ShowStock();
    bubbleRecoment->Show();
    PopupMotion::OpenPanel(*bubbleRecoment);
}

void GameLost::ShowStock() {
    const int atHand = lacked_ ? GameConstan::GetBooster(*lacked_) : 0;
    txtAtHand->Show(atHand);
    txtAtHand->object.Parent()->Show(atHand > 0);
}

// Leads to the map, which opens with this level's screen. Only the cook's words about the first lost heart come before
// it. Once, the way there leads through the shop of upgrades, where a present comforts the player.
void GameLost::Replay() {
    SoundManager::SoundButtonClick();
    GameSupportUI::OnLoadNextScene(
        IsComfortDue() ? Restaurants.front().UpgradeScene() : GameSupportUI::kMapScene,
        {.levelScroll = GameSetting.Num_Levels, .fromUgrade = true, .isAnotherTry = !TimerHeart::LosesFirst()});
}

void GameLost::BackMap() {
    if (AfterEvening::showStarterPack()) return;  // when the starter pack closes, this is called again
    GameSupportUI::OnLoadNextScene(GameSupportUI::kMapScene, {.levelScroll = GameSetting.Num_Levels});
}

void GameLost::ShowBoostShop() {
    SoundManager::SoundButtonClick();
    OnShowShop(IAP_TAB::TAB_BOOST);
}

// Leads to another try if the booster is at hand, or else to where it is sold; or to the upgrades, and from there back
// to this level.
void GameLost::TakeAdvice() {
    if (lacked_) return GameConstan::GetBooster(*lacked_) > 0 ? Replay() : ShowBoostShop();
    SoundManager::SoundButtonClick();
    GameSupportUI::OnLoadNextScene(GameSetting.ChosenRestaurant().UpgradeScene(),
                                   {.levelScroll = GameSetting.Num_Levels, .fromUgrade = true});
}

void GameLost::ButtonSkip() {
    const std::string what = fmt::format("{} · {}", LocalizationText::GetText("buy-star"),
                                         LocalizationText::Format("level", GameSetting.Num_Levels));
    AskIfDear(GameSetting.gemSkipGame, what, [this] { BuyStar(); });
}

void GameLost::BuyStar() {
    if (!IsStarMissing()) return;
    const Price price{.whisk = GameSetting.gemSkipGame, .asksForNetwork = true};
    if (!Purse::Pay(price, {Why::Star, "Skip_Level"})) return Shake(*skip5Gem);
    btnSkip->interactable = false;

    const int level = GameSetting.Num_Levels;
    boughtStars.Of(level) = 1;
    WonLevel::KeepStar();  // without it the game's last level, and its street's night shift, would stay shut
    SoundManager::Sound_cash();

    skip5Gem->drawOrder = object.drawOrder.value_or(0) + 1;
    Tween::MoveY(*skip5Gem, 150, 0.6f).Real().Then([this] { skip5Gem->Hide(); });
    if (Congratualation::Open(object)) return;
    const bool knowsUpgrades = GameConstan::Knows(Feature::Upgrades);
    GameSupportUI::OnLoadNextScene(knowsUpgrades ? RestaurantOfLevel(level).UpgradeScene() : GameSupportUI::kMapScene,
                                   WonLevel::WayOn());
}
