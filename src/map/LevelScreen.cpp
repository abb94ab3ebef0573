/*
 * Fills the window that opens before a level from GameSetting and leads on to the kitchen, the
 * shop or decorating. OnEnable clears what the last opening left, paints title, marks, story and
 * goal, and lets a guest recommend something. The order counts: SetGoalData compares its words
 * with those that ShowMood has written, and the advice reads the marks that ShowBadges has set.
 * advised_ holds the button that is recommended now; delayed steps compare their own copy with it
 * and give up if it has changed. All ways to another scene pass through GiveWay.
 */
#include "map/LevelScreen.h"

#include <fmt/format.h>

#include <algorithm>

#include "ads/QuenorAnalyticsManager.h"
#include "boosters/ScaleButton.h"
#include "core/screen/GameSupportUI.h"
#include "core/screen/Lacks.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/state/UpgradeLesson.h"
#include "core/streets/PlayersWay.h"
#include "core/streets/Streets.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/TimerHeart.h"
#include "decoration/RecomentDecorate.h"
#include "engine/picture/Figure.h"
#include "engine/time/Tween.h"
#include "level/AfterEvening.h"
#include "level/EveningName.h"
#include "map/MapNews.h"
#include "map/StreetTalk.h"
#include "numbers/LevelReader.h"
#include "ui/effects/Motions.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/StarsToGo.h"
#include "ui/localisation/TranslatedText.h"
#include "ui/popups/Dusk.h"
#include "ui/popups/PopupMotion.h"
#include "upgrades/Affordable.h"
#include "upgrades/UpgradeNews.h"

namespace {
constexpr Vec2 kDoor{-380, -200};  // where the guest comes from, and where she stops
constexpr Vec2 kPlace{50, -200};

// Where the explanation begins: beside no rule, beside one, or beside two.
constexpr std::array kWordsBegin{-84.0f, -20.0f, 42.0f};
// The right end stays fixed, so each rule icon takes room from the words: 346 units wide without a
// rule, 282 beside one, 220 beside two.
constexpr float kWordsEnd = 262;

// Joins two pictures to one text key, first rule first. Both rules must be there, though the
// caller asks for the second alone: a goal with a second rule must have a first one.
std::string BothRules(const GoalType& goal) {
    return fmt::format("{}-{}", goal.firstRule->picture, goal.secondRule->picture);
}
}  // namespace

LevelScreen::LevelScreen() {
    Tie(object["panelObject/btnPlay"], [this] { Play(); });
    Tie(object["panelObject/btnClose"], [this] { Closed(); });
    Tie(*btnUpgrade, [this] { UpgradeScene(); });
    Tie(*btnDecorate, [this] { LoadDecorateScene(); });
}

// Coins are doubled where they are the goal; where guests are served against the clock, everything should cook faster.
Booster LevelScreen::BestFor(const GoalType& goal) {
    if (goal.target == GameSupport::COIN) return Booster::DoubleCoins;
    // The coin goal is dealt with above and wins even over a rule. A rule counts here when the
    // number of guests is the limit; a timed level with a rule still gets FastCooking.
    return goal.firstRule && goal.limit == GameSupport::CUSTOMER_LIMIT ? Booster::NoBurning : Booster::FastCooking;
}

void LevelScreen::OnEnable() {
    instance = *this;
    HideRecomentBoost();
    HideBubbles();
    ShowTitle();
    ShowBadges();
    // The map's LoadData listens to this and forgets the level that it was to open by itself, so
    // that it doesn't open one again later.
    MapNews::levelScreenOpens();
    ShowMood();
    SetGoalData();
    AdviseBooster();
    ShowRecomentDecorate();

    Popup::OnEnable();
    PopupMotion::OpenPanelAfter(Side(), PopupMotion::timeStart / 2);
}

void LevelScreen::ShowTitle() {
    const bool isHard = GameSetting.hardLevel == 1;
    imgPanel->Show(isHard ? "interface/parts/panel-hard" : "interface/parts/panel");
    imgTitle->Show(isHard ? "interface/parts/ribbon-hard" : "interface/parts/ribbon");
    Hot->Show(isHard);
    txtLevel->object.Show(!isHard);
    txtLevelHard->object.Show(isHard);
    EveningName::Show(isHard ? *txtLevelHard : *txtLevel, *Star, isHard);
}

void LevelScreen::ShowBadges() {
    constexpr const char* kClasses[] = {"interface/start/class", "interface/start/class-two",
                                        "interface/start/class-three"};
    // Num_Class counts from 1, the pictures from 0: class 2 takes kClasses[1]. A class outside the
    // range leaves the picture as it was. kMost must not exceed the number of pictures.
    if (GameSetting.Num_Class >= 1 && GameSetting.Num_Class <= LevelStars::kMost)
        imgStar->Show(kClasses[GameSetting.Num_Class - 1]);
    const bool isFirst = LevelStars::OnlyFirst(GameSetting.Num_Levels);
    imgLock1->Show(isFirst);
    imgLock2->Show(isFirst);
    txtStars->Show(LocalizationText::Format("stars-open-after", Restaurants.front().lastLevel));
    imgGift->Show(!isFirst);
    imgGift->alpha = GameSetting.Num_Class == LevelStars::kMost ? 1.0f : 0.45f;  // the gift comes with the third star

    btnUpgrade->Show(GameConstan::Has(Feature::Upgrades));
    const Restaurant& restaurant = GameSetting.ChosenRestaurant();
    imgAlert->Show(restaurant.Has(AfterEvening::last->lost));
    Calls->Show(IsAnyAffordable(restaurant));
    const UpgradeNews::Wares news = UpgradeNews::TakeStock(restaurant);
    // Needs imgAlert to be set already: the mark for a lost evening goes before the mark for news,
    // so the button never bears both.
    New->Show(!imgAlert->IsShown() && !news.empty());
    btnDecorate->Show(GameConstan::Has(Feature::Decoration));
}

// The mark needs both a player who is far enough, or knows FirstPiece, and a level worth reminding
// of. Inside it, exactly one of the two pictures is switched on, even while the mark itself is
// hidden.
void LevelScreen::ShowRecomentDecorate() {
    const int level = GameSetting.Num_Levels;
    const bool mayRemind =
        GameConstan::GetLevelOpen() > Opening(Feature::Decoration).level || GameConstan::Knows(Feature::FirstPiece);
    recomentDecorate->Show(mayRemind && RecomentDecorate::CheckRecomentDecorate(level));
    const bool calls = RecomentDecorate::HasWork(level);
    (*recomentDecorate)["CallsToDecorate"].Show(calls);
    (*recomentDecorate)["Looks"].Show(!calls);
}

// Says one thing about the evening: that its star opens the next street, tonight's story, the next novelty in this
// street, or what another star is good for.
void LevelScreen::ShowMood() {
    const std::string mood = fmt::format("mood-{}", GameSetting.mood);
    // The mood's name serves as text key and picture name alike. A mood without a text gets the
    // street's emblem instead, and its bubble repeats the line in txtTonight, which must therefore
    // be written first.
    const bool isPlain = !LocalizationText::GetContent().contains(mood);
    imgMood->Show(isPlain ? Street::Of(GameSetting.ChosenRestaurant()).Emblem()
                          : fmt::format("interface/moods/{}", GameSetting.mood));
    const bool opensStreet = PlayersWay::NextGate().OpensWith(GameSetting.Num_Class);
    std::string words = opensStreet ? StarsToGo("star-opens") : StreetTalk::Tonight();
    // A later source is asked only if those before it had nothing to say, and "goal" is the last
    // resort. Players who come for their first star hear nothing about the worth of another.
    if (words.empty()) words = StreetTalk::Ahead(GameSetting.Num_Levels).words;
    if (words.empty() && GameSetting.Num_Class > 1) words = StreetTalk::WorthOfStar();
    txtTonight->Show(words.empty() ? LocalizationText::GetText("goal") : words);
    txtMood->Show(isPlain ? txtTonight->Shown() : LocalizationText::GetText(mood));  // the story alone explains nothing
}

// Without a goal, all of this keeps what it showed before. STAR1 is the amount to reach, in coins
// or in guests; TIME_LEVEL or CUS_NUM is what ends the evening.
void LevelScreen::SetGoalData() {
    const GoalType* goal = GameSetting.Goal();
    if (!goal) return;
    const bool isTimed = goal->limit == GameSupport::TIME_LIMIT;
    const bool countsCoins = goal->target == GameSupport::COIN;
    missonText->hasSmallSigns = true;
    missonText->Show(countsCoins ? fmt::format("x{}", GameSetting.STAR1)
                                 : LocalizationText::Format("serve-so-many", GameSetting.STAR1));
    txtTarget->Show(isTimed ? LocalizationText::Format("seconds-short", GameSetting.paceAtOpening.TIME_LEVEL)
                            : std::to_string(GameSetting.paceAtOpening.CUS_NUM));
    imgLevelType->Show(GameSetting.LimitIcon());
    iconIsFinish->Show(GameSetting.GoalIcon());
    Translate::SetTextItem(missonInfoText.Get(), countsCoins ? "earn-coins" : "serve-guests");
    ShowRule(0, goal->firstRule);
    ShowRule(1, goal->secondRule);
    // With one rule, begin is -20: the words get a width of 282 around x = 121. With two rules it
    // is 42, so 220 around 152.
    const float begin = kWordsBegin.at(goal->secondRule ? 2 : goal->firstRule ? 1 : 0);
    Object& words = txtRule->object;
    words.position.x = (begin + kWordsEnd) / 2;
    words.rect = Rect::Around(words.rect.Middle(), {kWordsEnd - begin, words.rect.height});
    Translate::SetTextItem(txtRule.Get(), goal->secondRule  ? BothRules(*goal)
                                          : goal->firstRule ? std::string(goal->firstRule->text)
                                          : isTimed         ? "seconds-to-go"
                                                            : "guests-tonight");
    // If there is no rule to show, players who come for a further star read what it is good for.
    const std::string worth = GameSetting.Num_Class > 1 && !goal->firstRule ? StreetTalk::WorthOfStar() : "";
    // ShowMood may have used the same sentence already, and it shouldn't stand in the window
    // twice.
    const bool saysWorth = !worth.empty() && worth != txtTonight->Shown();
    if (saysWorth) txtRule->Show(worth);
    Line->Show(goal->firstRule || saysWorth);
    // The words stand beside what they explain, not in the middle of the room that is left.
    constexpr float kAir = 8;
    // Has to follow the last change of the text, because it measures it. Without a rule, words 100
    // wide move from x = 89 to -84 + 8 + 50 = -26. Words 340 wide would come to 94, so they stay
    // at 89.
    words.position.x = std::min(words.position.x, begin + kAir + txtRule->Size().x / 2);
}

void LevelScreen::AdviseBooster() {
    const GoalType* goal = GameSetting.Goal();
    if (!goal) return;
    // Players who have just lost this level hear what would have saved it here, too.
    const AfterEvening::Result& last = AfterEvening::last;
    // What was lacking counts only for the level that was lost, and only if it is a booster of the
    // row for the evening. Otherwise the goal decides.
    const auto lacked = last.lost == GameSetting.Num_Levels ? last.lacked : std::nullopt;
    OnSetPosHand(lacked && About(*lacked).use == BoosterRow::ForEvening ? *lacked : BestFor(*goal));
}

void LevelScreen::ShowRule(std::size_t place, const LevelRule* rule) {
    iconType.at(place)->object.Show(rule);
    if (!rule) return;
    iconType.at(place)->Show(rule->Icon());
    Translate::SetTextItem(infoLvText.at(place).Get(), rule->text);
}

void LevelScreen::OnSetPosHand(Booster booster) {
    // A restaurant's opening evening needs no booster. If the player can buy something for the new kitchen, the guest
    // advises that.
    if (GameSetting.mood == "opening" && !GameSetting.isTutorial() && HasUpgradeMark()) {
        // boost_recoment stays empty here, since the advice is no booster.
        Recommend(*btnUpgrade, "new-kitchen");
        return;
    }
    // True if a booster belongs to this very level and the player doesn't know it yet. Then the
    // guest recommends nothing.
    const bool hearsOfOne = std::ranges::any_of(boosters, [](const auto& one) {
        return one->kind.level == GameSetting.Num_Levels && !GameConstan::Knows(one->kind.id);
    });
    if (GameSetting.isTutorial() || hearsOfOne || !GameConstan::Knows(booster)) return;
    boost_recoment = booster;
    Recommend(TileOf(booster).object, About(booster).advice);
}

// The booster must have a tile in boosters; the result of the search is used without a check.
PreLevelBoost& LevelScreen::TileOf(Booster booster) const {
    return **std::ranges::find(boosters, booster, [](const auto& tile) { return tile->kind.id; });
}

Task LevelScreen::Recommend(Object& button, const char* advice) {
    advised_ = button;
    const Ref<Object> advised = advised_;
    co_await RealSeconds(0.3f);
    // During the wait the player may have asked for an explanation, or the window may have been
    // cleared. The same question comes again after the walk, about 1.1 seconds after the start.
    if (advised_ != advised) co_return;
    GuestComesIn().Then([this, advised, advice] {
        if (advised_ != advised) return;
        Say(advice);
        // The thumb moves to the button's own "Thumb", so whatever can be recommended needs a
        // child of that name, btnUpgrade included.
        recoment->MoveTo((*advised)["Thumb"]);
        PopUp(*recoment);
        ScaleButton(*advised);
    });
}

// Starts at the door each time, even if the guest is already there. The caller gets the walk and
// can let her speak at its end; without a Figure she glides in unanimated.
Tween LevelScreen::GuestComesIn() {
    groupRecoment->Show();
    charRecoment->Show();
    charRecoment->position = kDoor;
    if (auto* guest = charRecoment->GetBelow<Figure>()) {
        guest->Play("walk-right+happy", Figure::Once);
        guest->Then("hips+happy+blink");
    }
    return Tween::Move(*charRecoment, kPlace, 0.8f).Real();
}

void LevelScreen::Say(std::string_view key) {
    PopUp(*bubbleRecoment);
    Translate::SetTextItem(txtRecomentBoost.Get(), key);
}

void LevelScreen::HideRecomentBoost() {
    boost_recoment.reset();
    advised_ = {};
    bubbleRecoment->Hide();
    charRecoment->Hide();
    groupRecoment->Hide();
    recoment->Hide();
}

// The guest beside the window explains the booster, so that the goal stays in sight.
void LevelScreen::OnShowBoostDescription(Booster booster) {
    // Emptying advised_ stops a recommendation that is still on its way; otherwise its advice
    // would replace this explanation.
    boost_recoment.reset();
    advised_ = {};
    recoment->Hide();
    HideBubbles();
    if (!charRecoment->IsShown()) GuestComesIn();
    const PreLevelBoost& tile = TileOf(booster);
    Say(tile.kind.text);
    if (!tile.IsLocked()) return;  // nobody has told the player yet what it is
    // Puts the name in colour above the text that Say has just written, and so has to come after
    // it.
    txtRecomentBoost->Show(fmt::format("<color=#b3203f>{}</color>\n{}", LocalizationText::GetText(tile.kind.name),
                                       txtRecomentBoost->Shown()));
}

void LevelScreen::OnHideBoostDescription() { bubbleRecoment->Hide(); }

void LevelScreen::Explain(const Object& icon, Object& bubble) {
    HideBubbles();
    // The bubble's x counts from the panel, the icon's from the canvas: an icon at 120 and a panel
    // at 20 give 100.
    bubble.position.x = icon.CanvasPosition().x - panelObject->CanvasPosition().x;
    PopUp(bubble);
}

void LevelScreen::HideBubbles() {
    for (const Ref<Object>& bubble : bubbles) bubble->Hide();
}

// Closes the screen for the loading screen. The map behind stays dark until that has come.
void LevelScreen::GiveWay() {
    WhenClosing();
    Dusk::Fall(*imgBlack);
    // The object is hidden when the panel's motion ends, not before, or the motion couldn't be
    // seen. Callers don't wait for that and start loading at once.
    PopupMotion::ClosePanel(*panelObject, [this] { object.Hide(); });
}

// Leads to a shop, and from there back to this screen.
void LevelScreen::LeaveForShop(int scene) {
    GiveWay();
    // Back on the map, LoadData reads both values and opens this level again, if it is unlocked.
    GameSupportUI::OnLoadNextScene(scene, {.levelScroll = GameSetting.Num_Levels, .fromUgrade = true});
}

void LevelScreen::Play() {
    if (IsClosing() || UpgradeLesson::isTutorial) return;
    // Asked before GiveWay, so that the window is still there when a player without hearts is told
    // so. No heart is taken here.
    if (!TimerHeart::HasHeart()) return PlayerLacks(Lacks::Hearts);  // the hour of free hearts may be over
    const Restaurant& restaurant = GameSetting.ChosenRestaurant();
    SoundManager::Sound_ButtonPlay();
    GiveWay();
    GameSupportUI::OnLoadNextScene(restaurant.KitchenScene());
    QuenorAnalyticsManager::restaurant_played(restaurant);
}

void LevelScreen::UpgradeScene() {
    if (IsClosing()) return;
    SoundManager::SoundButtonClick();
    LeaveForShop(GameSetting.ChosenRestaurant().UpgradeScene());
}

void LevelScreen::LoadDecorateScene() {
    if (IsClosing()) return;
    SoundManager::SoundButtonClick();
    // Decorating uses the same scene as Play, so the level has to be loaded for decorating before
    // that scene is.
    LevelReader::LoadDecorating(GameSetting.Num_Levels);
    LeaveForShop(GameSetting.ChosenRestaurant().KitchenScene());
}

void LevelScreen::Closed() {
    if (!GameSetting.isTutorial()) Close();
}

void LevelScreen::WhenClosing() {
    PopupMotion::ClosePanel(Side());
    // GuestComesIn doesn't set the group's scale, so it is put back to full size here once the
    // closing motion is over.
    PopupMotion::ClosePanel(*groupRecoment, [this] {
        HideRecomentBoost();
        groupRecoment->scale = {1, 1};
    });
}
