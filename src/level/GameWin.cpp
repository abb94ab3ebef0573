/*
 * Runs the win window from its opening to the change of scene. OnEnable sets it up and starts
 * Present, a coroutine that shows the total, the stars and the shares in turn, with a Beat between
 * the steps. A tap sets isHurried_, which shortens those pauses but leaves out no step. At the end
 * ShowWayOn brings the buttons, and both lead through GoOnTo, which keeps the chosen scene in
 * wanted_ for GoOn.
 */
#include "level/GameWin.h"

#include <fmt/format.h>

#include "core/screen/GameSupportUI.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/streets/GateSign.h"
#include "core/streets/PlayersWay.h"
#include "core/streets/Streets.h"
#include "core/wallet/LevelStars.h"
#include "engine/picture/Figure.h"
#include "engine/picture/Particles.h"
#include "engine/time/Tween.h"
#include "engine/touch/Touch.h"
#include "level/AfterEvening.h"
#include "level/AnimationWin.h"
#include "level/Congratualation.h"
#include "level/EveningName.h"
#include "level/StarEffect.h"
#include "level/WonLevel.h"
#include "ui/bar/Counter.h"
#include "ui/effects/Bursts.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/PopupMotion.h"

namespace {
constexpr float kBetweenShares = 122;
constexpr Vec2 kCook{320, -430};
constexpr float kClocheLifts = 0.3f;  // seconds in which the cloche uncovers the stars

void Pulse(Object& thing) { Tween::Scales(thing, {{{1.2f, 1.2f}, 0.2f}, {{1, 1}, 0.2f}}, Clock::Game); }

// The cook lifts the sign up from the edge of the screen where he stands.
void Raise(Object& sign) {
    // Starts 190 lower and moves up by the same 190, so the sign ends where it stood at the call.
    constexpr float kBelow = 190;
    sign.Show();
    sign.position.y -= kBelow;
    Tween::MoveBy(sign, {0, kBelow}, 0.4f).As(Ease::OutBack);
}

void Throw(Object& from, const Effect& effect) {
    Object& place = from.AddChild();
    place.Add<Particles>(effect);
}
}  // namespace

GameWin::GameWin() {
    // LevelPopup::OnCreate copies the guests' places from this list, so it has to be filled before
    // that runs.
    guests = {object["Guest"]};
    Tie(*btnGreat, [this] { Great(); });
    Tie(*News, [this] { SeeUpgrades(); });
}

void GameWin::OnEnable() {
    intance = *this;
    LevelPopup::OnEnable();
    const bool isHot = GameSetting.hardLevel == 1;
    Hot->Show(isHot);
    EveningName::Show(*Level, panel["LevelStar"], isHot);
    txtTotalCoin->Show("");
    // The window may open again, and a tap from the last time would cut this showing short.
    isHurried_ = false;
    const int gems = GameSetting.WiskEarnDecorate;
    gemBonus->Show(gems > 0);
    txtGemDecorate->Show(fmt::format("+{}", gems));
    smallLuckyBox->Show(GameSetting.Num_Class == LevelStars::kMost && LuckyBox->ChildCount() > 0);
    btnGreat->Hide();
    Gate->Hide();
    _character->Hide();
    After(0.3f, &GameWin::ShowCharacter);
    Present();
}

// A tap skips the counting, but not the tap that has skipped the cheers before.
void GameWin::OnFrame() {
    if (!btnGreat->IsShown() && Touches::WentDown()) isHurried_ = true;
}

// The end is fixed at the call. Once isHurried_ is set, this pause and the later ones of the same
// showing no longer wait for their time.
Waiting GameWin::Beat(float seconds) {
    return Until([this, due = Time::now + seconds] { return isHurried_ || Time::now >= due; });
}

// Splits the evening's coins into where they came from. Coins that nothing else accounts for were paid for dishes.
GameWin::Shares GameWin::CountShares() const {
    // The tip is listed even at 0, and the dishes join below, so LayOut gets at least two shares.
    Shares shares{{tip, GameSetting.numTip}};
    if (!GameSetting.LevelCoin()) shares.emplace_back(served, LevelRun::kThanks * GameSetting.Current_Cus);
    if (GameSetting.numCombo > 0) shares.emplace_back(combo, GameSetting.numCombo);
    if (GameSetting.PercentTotalCoin > 0) shares.emplace_back(decorate, GameSetting.coin_by_decorate);
    // The dishes get the remainder, so the shares add up to Current_Coins: of 500 coins with 40 in
    // tips, 60 for combos and nothing else, 400 are left.
    int forDishes = GameSetting.Current_Coins;
    for (const auto& [share, coins] : shares) forDishes -= coins;
    shares.insert(shares.begin(), {dishes, forDishes});
    return shares;
}

void GameWin::LayOut(const Shares& shares) {
    (*dishes.icon)["Twice"].Show(GameSetting.atWork[Booster::DoubleCoins]);
    for (const Share& share : {dishes, tip, served, combo, decorate})
        for (Object* part : {share.icon.Get(), &share.number->object}) part->Hide();
    // Centres the row on 0: three shares stand at -122, 0 and 122, two at -61 and 61.
    float x = -kBetweenShares * static_cast<float>(shares.size() - 1) / 2;
    for (const auto& [share, coins] : shares) {
        share.icon->position.x = share.number->object.position.x = x;
        share.number->Show(fmt::format("+{}", coins));
        for (Object* part : {share.icon.Get(), &share.number->object}) part->Show();
        x += kBetweenShares;
    }
}

// Shows coins and stars, then where the coins came from, and the way on.
Task GameWin::Present() {
    const Shares shares = CountShares();
    LayOut(shares);
    const int stars = LevelStars::Of(GameSetting.Num_Levels);
    const bool isAlone = LevelStars::OnlyFirst(GameSetting.Num_Levels);
    for (const Ref<Object>& group : GroupStar) group->Hide();
    OnlyStar->Hide();
    EmptyStars->Show(!isAlone);
    co_await Beat(PopupMotion::timeStart / 2);
    Tween counting = Counter::OnPlayCountEffect(0, GameSetting.Current_Coins, 0.5f, *txtTotalCoin, "+");
    SoundManager::Sound_cash();
    co_await Beat(PopupMotion::timeStart / 2 + kClocheLifts);
    // A tap may have ended the pause while the number still ran up, so the count is brought to its
    // end before the stars come.
    counting.Finish();
    // Two stars take GroupStar[1]. Without a star the index would be -1, so the step is left out.
    if (stars >= 1) co_await ShowStars(isAlone ? *OnlyStar : *GroupStar[static_cast<std::size_t>(stars - 1)]);

    if (smallLuckyBox->IsShown()) Tween::FadeAll(*Rays, 0, 0.3f).Delay(0.2f);  // the lucky box brings rays of its own
    co_await Beat(0.2f);
    LuckyBox->Show(smallLuckyBox->IsShown());
    for (const auto& [share, coins] : shares) {
        Pulse(*share.icon);
        Pulse(share.number->object);
        SoundManager::Sound_ClickCoin();
        co_await Beat(0.2f);
    }
    ShowWayOn();
    // Without a lucky box this holds at once; with one, the rays stay away until the box is
    // hidden.
    co_await Until([this] { return !LuckyBox->IsShown(); });
    Tween::FadeAll(*Rays, 1, 0.3f);
}

void GameWin::ShowWayOn() {
    btnGreat->Show();
    PopupMotion::OpenPanel(*btnGreat);
    News->Show(!news.empty());
    if (news.empty()) return;
    Words((*News)["txtNews"])->Show(news);
    PopupMotion::OpenPanel(*News);
}

// The stars fall into their places one after the other; the last one brings the confetti.
Task GameWin::ShowStars(Object& group) {
    group.Show();
    std::vector<Object*> stars;
    for (const char* name : {"Star0", "Star1", "Star2"})
        if (Object* star = group.Child(name)) stars.push_back(star);
    for (Object* star : stars) star->Hide();
    int lit = 0;
    for (Object* star : stars) {
        star->Show();
        star->scale = {1.8f, 1.8f};
        star->alpha = 0;
        Tween::FadeAll(*star, 1, 0.15f);
        Tween::Scale(*star, 1, 0.25f).As(Ease::InCubic);
        // As long as the star shrinks from 1.8 to 1, so that sound and sparks come when it lands.
        co_await Beat(0.25f);
        SoundManager::PlaySound(object, fmt::format("star-{}", ++lit));
        Throw(*star, Bursts::kStars);
        Tween::Scales(*star, {{{1.18f, 0.88f}, 0.08f}, {{1, 1}, 0.25f, Ease::OutBack}}, Clock::Game);
        co_await Beat(0.12f);
    }
    Throw(*Confetti, Bursts::kConfetti);
    // Not awaited: the flight to the gate runs beside the rest of Present, and the buttons need
    // not wait for it.
    if (!stars.empty()) CountAtGate(*stars.back());
}

// The new star flies to the sign that counts the stars for the next restaurant.
Task GameWin::CountAtGate(Object& star) {
    constexpr Rect kStar = Rect::Around({}, {74, 74});
    const Restaurant* next = PlayersWay::NextGate().restaurant;
    if (!next) co_return;
    // The text made with the extra 1 stands while the star flies; the plain one replaces it on
    // arrival.
    ShowSign(GateSign::Of(*next, 1));
    (*Sign)["Emblem"].GetOrAdd<Image>().Show(Street::Of(*next).Emblem());
    Raise(*Gate);
    _character->Get<Figure>()->Play("carry");
    StarEffect& flight =
        *StarEffect::Send(object, "interface/icons/star", kStar, star.CanvasPosition(), (*Sign)["txtGate"], 0.3f)
             .Get<StarEffect>();
    // Seconds instead of Beat, as a tap does not shorten the flight, and the sign must not change
    // before the star is there.
    co_await Seconds(flight.delay + flight.time);
    ShowSign(GateSign::Of(*next));
}

void GameWin::ShowSign(const GateSign& sign) {
    (*Sign)["Board"].GetOrAdd<Image>().Show(sign.board);
    Words((*Sign)["txtGate"])->Show(sign.words);
}

void GameWin::Keep(Object& cook) {
    // ShowCharacter may still be waiting for its 0.3 seconds, and would then drop in the cook who
    // is already on stage.
    Cancel(&GameWin::ShowCharacter);
    // The old figure must name its parent before it is destroyed. CountAtGate uses _character
    // later, so it has to point to the new cook.
    cook.MoveTo(*_character->Parent(), true);
    _character->Destroy();
    _character = cook;
    Tween::Move(cook, kCook, 0.4f).Real();
}

void GameWin::ShowCharacter() {
    _character->position.x = kCook.x;
    DropIn(*_character, {-800, -462, -460, kCook.y});
}

void GameWin::SeeUpgrades() { GoOnTo(GameSetting.ChosenRestaurant().UpgradeScene()); }

void GameWin::GoOnTo(int scene) {
    SoundManager::SoundButtonClick();
    Tween::FadeAll(*Confetti, 0, PopupMotion::timeFade).Real();  // the confetti must not fall over the next screen
    // Stored before the two checks below, since either may end this method early.
    wanted_ = scene;
    if (Congratualation::Open(object)) return;
    if (AfterEvening::showRateStand()) return;
    GoOn();
}

void GameWin::GoOn() { GameSupportUI::OnLoadNextScene(wanted_, WonLevel::WayOn()); }
