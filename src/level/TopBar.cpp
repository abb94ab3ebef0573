#include "level/TopBar.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/screen/Layer.h"
#include "core/sound/BackgroudMusic.h"
#include "core/sound/Pulse.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "engine/picture/Particles.h"
#include "engine/time/Tween.h"
#include "level/BrokenRule.h"
#include "level/FlyingCoins.h"
#include "level/GameManage.h"
#include "level/GoaldInfo.h"
#include "level/LevelNews.h"
#include "level/LevelState.h"
#include "level/Reach.h"
#include "level/SecondChance.h"
#include "ui/effects/Bursts.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/TranslatedText.h"
#include "ui/popups/Dusk.h"

namespace {
constexpr Colour kHurried{255, 140, 120};
constexpr float kShrunk = 0.75f;

void Beat(Object& thing, float size) {
    Tween::Scales(thing, {{{size, size}, 0.1f}, {{1, 1}, 0.3f, Ease::OutBack}}, Clock::Game);
}

// How full the bar of the goal is: from 0 to 1.
float PartOfGoal(int reached) {
    const int goal = GameSetting.STAR1;
    return goal > 0 ? std::clamp(static_cast<float>(reached) / static_cast<float>(goal), 0.0f, 1.0f) : 1;
}

// Seconds in which the ribbon unrolls, hangs and rolls up.
constexpr float kUnrolls = 0.35f, kHangs = 1.5f, kRollsUp = 0.25f;
constexpr float kRibbonTakes = kUnrolls + kHangs + kRollsUp;

// What the sign of the hungry guests explains, and what stands below the goal, when so many may still leave. The player
// who has lost too many can begin anew, or go on with help.
struct LeavingWords {
    std::string sign, plaque;
    bool isMissed = false;
};
LeavingWords WordsOf(int mayLeave, int gemsToWin) {
    constexpr auto text = LocalizationText::GetText;
    if (mayLeave > 0) return {text("may-leave"), ""};
    if (mayLeave == 0) return {text("no-leaving-till-closing"), text("no-leaving-till-closing")};
    if (gemsToWin == 0) return {text("free-guests-come"), text("free-guests-come")};
    return {LocalizationText::Format("too-many-left", gemsToWin), text("too-many-hungry"), true};
}

// The ribbon hangs over the number that it is about: there it hides no tip, no order and no pan.
void Unroll(Object& ribbon, Vec2 size) {
    ribbon.scale = {};
    ribbon.Show();
    Tween::Scales(ribbon, {{size, kUnrolls, Ease::OutBack}, {size, kHangs}, {{}, kRollsUp, Ease::InBack}}, Clock::Real,
                  [&ribbon, size] {
                      ribbon.Hide();
                      ribbon.scale = size;
                  });
}

// The words below the goal come when the ribbon has gone.
void ComeAfterRibbon(Object& words) {
    words.scale = {};
    Tween::Scales(words, {{{}, kRibbonTakes}, {{1, 1}, kUnrolls, Ease::OutBack}}, Clock::Real);
}
}  // namespace

void TopBar::OnCreate() {
    LevelNews::Earned.Listen(*this, [this] { updateProgressCoin(); });
    FlyingCoins::Landed.Listen(*this, [this] { updateProgressCoin(); });
    LevelNews::Won.Listen(*this, [this] { ShowReached(); });
}

void TopBar::OnStart() {
    txtCoins->Show(fmt::format("0/{}", GameSetting.STAR1));
    imgCoin->fill = 0;
    barCombo->Show(GameSetting.LevelCoin());
    barLeaving->Show(GameSetting.MayLeave().has_value());
    for (const Ref<Object>& arrow : combo) arrow->Hide();
    ShowRules();
}

void TopBar::ShowRules() {
    const GoalType* goal = GameSetting.Goal();
    if (!goal) return;
    IconCus->Show(goal->limit == GameSupport::CUSTOMER_LIMIT);
    IconTimer->Show(goal->limit == GameSupport::TIME_LIMIT);
    iconCoins->Show(GameSetting.GoalIcon());
    const auto show = [](Object& badge, Image& icon, const LevelRule* rule) {
        badge.Show(rule);
        if (rule) icon.Show(rule->Icon());
    };
    show(*bg_iconFinish, *iconFinish, goal->firstRule);
    show(*bg_iconFinish2, *iconFinish2, goal->secondRule);
}

void TopBar::OnFrame() {
    if (GameSetting.LevelCoin()) ActiveImageCombo();
    if (GameSetting.LevelTimer()) WatchClock();
    else WatchDoor();
    if (GameSetting.MayLeave() && !GameSetting.IsDecided()) WatchLeaving();
    if (!isReached_ || reached->IsShown() || !Verdict::IsSafe()) return;
    const bool isSaved = GameSetting.isBuyNM || !Reach::IsEverybodyServed();  // by a second chance, or a booster
    Celebrate(isSaved ? "star-saved" : "goal-reached");
}

void TopBar::updateProgressCoin() {
    if (!GameSetting.hasGoal) return;  // a night shift shows its goals itself
    const int earned = GameSetting.LevelCoin() ? FlyingCoins::Seen() : GameSetting.Current_Cus;
    if (earned > std::exchange(earnedShown_, earned)) Beat(txtCoins->object, 1.15f);
    ShowProgress(earned);
    if (earned >= GameSetting.STAR1 && !std::exchange(isReached_, true))
        return Celebrate(IsSafe() ? "goal-reached" : "nearly-won");
    TellOfTheRest();
}

void TopBar::ShowProgress(int earned) {
    txtCoins->Show(fmt::format("{}/{}", earned, GameSetting.STAR1));
    Tween::Fill(imgCoin->object, PartOfGoal(earned), 0.3f);
}

// Nothing can take the goal away any more.
bool TopBar::IsSafe() const { return Verdict::IsSafe() || GameSetting.state == LevelState::Won; }

// Where a rule can still lose the evening, the bar turns green only at its end, and a sign says what may not happen
// until then.
void TopBar::ShowReached() {
    const bool isSafe = IsSafe();
    if (isSafe && GameSetting.isBuyNM)  // a second chance pardons all mishaps to come
        for (const Ref<Object>& badge : {bg_iconFinish, bg_iconFinish2}) badge->Hide();
    reached->Show(isSafe);
    if (isSafe) imgCoin->Show("interface/parts/bar-fill-green");
    TellOfTheRest();
}

// The words below the goal. Before it is reached they warn that nobody may leave any more, or that too many have left.
// Then they name the rule that could still lose the evening, or the upgrade that the last coins will pay for.
void TopBar::TellOfTheRest() {
    std::string words;
    if (const auto mayLeave = GameSetting.MayLeave()) {
        const auto& verdict = *object.GetAbove<Verdict>();
        const auto gems = verdict.PriceToWin(*verdict._CusBuy->Get<SecondChance>());
        const LeavingWords leaving = WordsOf(*mayLeave, gems.value_or(0));
        Words((*barLeaving)["Info/Words"])->Show(leaving.sign);
        txtLeaving->object.Show(!leaving.isMissed);
        (*barLeaving)["Missed"].Show(leaving.isMissed);
        btnAnew->Show(*mayLeave < 0);
        words = leaving.plaque;
    }
    if (isReached_ && !IsSafe()) words = BrokenRule::TillClosing(*GameSetting.Goal());
    else if (isReached_) words = toWinShown_ = stillToWin ? stillToWin(toWinShown_) : "";
    Shrink(!words.empty());
    if (!words.empty() && !tillClosing->IsShown() && ribbon->IsShown()) ComeAfterRibbon(*tillClosing);
    tillClosing->Show(!words.empty());
    Words((*tillClosing)["txtTillClosing"])->Show(words);
}

// Goal and rules draw back into their corner, so that there is room for words below them.
void TopBar::Shrink(bool on) {
    if (std::exchange(isShrunk_, on) == on) return;
    constexpr Vec2 kCorner{-243, 388};  // over the coin, at the upper edge
    const float size = on ? kShrunk : 1 / kShrunk;
    for (const Ref<Object>& thing : {Ref<Object>(object["barGoal"]), bg_iconFinish, bg_iconFinish2}) {
        thing->position = kCorner + (thing->position - kCorner) * size;
        thing->scale = on ? Vec2{kShrunk, kShrunk} : Vec2{1, 1};
    }
}

void TopBar::Celebrate(const char* words) {
    const bool isSafe = IsSafe();
    ShowReached();
    Translate::SetTextItem((*ribbon)["txtReached"].Get<Text>(), words);
    Beat(iconCoins->object, 1.5f);
    if (isSafe) Beat(*reached, 2);
    for (Object* from : {&iconCoins->object, ribbon.Get()}) from->AddChild().Add<Particles>(Bursts::kStars);
    SoundManager::PlayOnBeat(isSafe ? "goal_reached" : "nearly_won");
    Unroll(*ribbon, ribbonsSize_);
    if (!tillClosing->IsShown()) return;
    constexpr Vec2 kSmall{kShrunk, kShrunk};
    for (const Ref<Object>& badge : {bg_iconFinish, bg_iconFinish2})
        Tween::Scales(*badge, {{kSmall, kRibbonTakes}, {{1, 1}, kUnrolls, Ease::OutBack}, {kSmall, kRollsUp}},
                      Clock::Real);
    ComeAfterRibbon(*tillClosing);
}

void TopBar::FillUp(Image& bar) {
    const float part = PartOfGoal(GameSetting.Reached());
    constexpr float kNearly = 0.95f;  // a player who is one coin short must see a gap
    bar.fill = 0;
    Tween::Fill(bar.object, part < 1 ? std::min(part, kNearly) : 1, 0.8f).Delay(0.5f).As(Ease::OutCubic).Real();
}

void TopBar::ActiveImageCombo() {
    const int count = GameSetting.coutCombo;
    imgTimeCombo->fill = count > 0 ? 1 - GameSetting.coutTimeCombo / GameSetting.timeCoutCombo : 0;
    if (count == arrowsShown_) return;
    int place = 0;
    for (const Ref<Object>& arrow : combo) {
        arrow->Show(place < count);
        if (place >= arrowsShown_ && place < count) Beat(*arrow, 1.5f);
        ++place;
    }
    txtCombo->Show(fmt::format("x{}", count));
    txtCombo->object.alpha = count > 0 ? 1 : 0.55f;
    if (count > 0) Beat(*txtCombo->object.Parent(), 1.25f);
    arrowsShown_ = count;
}

void TopBar::WatchDoor() {
    const int toCome = GameSetting.GuestsToCome();
    if (std::exchange(numberCus, toCome) == toCome) return;
    txtCUS_NUM->Show(toCome);
    if (BackgroudMusic::Intance) BackgroudMusic::Intance->Hurry(GameSetting.IsClosing());
}

void TopBar::WatchClock() {
    const int left = GameSetting.TIME_LEVEL;
    const bool isHurry = left > 0 && GameSetting.IsClosing();
    if (isHurry && !GameSetting.IsHappyHour()) Tick();
    if (std::exchange(secondsShown_, left) == left) return;
    txtTimer->Show(left);
    txtTimer->colour = isHurry ? kHurried : Colour{};
    if (BackgroudMusic::Intance) BackgroudMusic::Intance->Hurry(isHurry);
    if (left == 0 && !GameSetting.IsDecided()) SoundManager::Play("closing_bell");
    if (isHurry) Beat(*IconTimer, 1.15f);
}

// The clock ticks on every second beat of the drums, or once a second where no band plays. If each second were heard on
// the beat that follows it, the ticks would come unevenly.
void TopBar::Tick() {
    constexpr float kAhead = 0.1f;
    if (Time::now < ticksAgain_) return;
    const float later = Pulse::Await(&Pulse::UntilTick);
    if (later > kAhead) return;
    ticksAgain_ = Time::now + (later > 0 ? 0.5 : 1);
    SoundManager::Tick(GameSetting.TIME_LEVEL > 3 ? 1 : 3, later);
}

// How many guests may still leave hungry. Nobody shall lose by one too many without having seen it come.
void TopBar::WatchLeaving() {
    const int left = GameSetting.MayLeave().value_or(0);
    const int before = std::exchange(leavingShown_, left);
    if (before == left) return;
    txtLeaving->Show(std::max(left, 0));
    txtLeaving->colour = left <= 0 ? kHurried : Colour{};
    Beat(*barLeaving, 1.25f);
    const Text& told = *Words((*tillClosing)["txtTillClosing"]);
    const std::string old = told.Shown();
    TellOfTheRest();
    if (told.Shown() == old || before < left || isReached_) return;
    constexpr Vec2 kLarge{1.4f, 1.4f};
    Tween::Scales(*tillClosing, {{kLarge, kUnrolls, Ease::OutBack}, {kLarge, kHangs}, {{1, 1}, kRollsUp}}, Clock::Real);
    SoundManager::Play("run_lost");
}

void TopBar::ActiveTutorialCombo() {
    barCombo->drawOrder = Layer::OverLesson;
    round_tutorial->Show();
}

void TopBar::RemoveTutorialCombo() {
    barCombo->drawOrder.reset();
    round_tutorial->Hide();
}

// The evening is over, and only the badge of the broken rule still moves. What comes next doesn't wait for the end of
// that movement, which another one may replace.
void TopBar::ShowBrokenRule(std::function<void()> then) {
    constexpr float kShakes = 1, kGrows = 0.35f;
    const bool isSecond = TypeErrorFinish() == 2;
    Object& badge = isSecond ? *bg_iconFinish2 : *bg_iconFinish;
    Object& mark = isSecond ? *iconError2 : *iconError;
    if (const Ref<BackgroudMusic>& band = BackgroudMusic::Intance) {
        band->Hurry(false);
        band->audioSouce->FadeTo(0, kShakes + 2 * kGrows);  // silent when the tune of a lost evening begins
    }
    imgBlack->drawOrder = Layer::Evening;
    badge.drawOrder = Layer::OverEvening;
    Dusk::Spread(*imgBlack);
    SoundManager::PlaySound(badge, "playError");
    Tween::ShakeTurn(badge, 15, 6, kShakes);
    After(kShakes, [&badge] { Tween::Scale(badge, 1.3f, kGrows); });
    After(kShakes + kGrows, [&badge, &mark] {
        mark.Show();
        Tween::Scale(badge, 1, kGrows);
    });
    After(kShakes + 2 * kGrows, [this, &badge, goOn = std::move(then)] {
        Dusk::Fall(*imgBlack);
        badge.drawOrder.reset();
        goOn();
    });
}

int TopBar::TypeErrorFinish() {
    const GoalType* goal = GameSetting.Goal();
    return goal && goal->secondRule && goal->secondRule->broken == GameSetting.typeError ? 2 : 1;
}
