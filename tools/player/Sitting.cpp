/*
 * Runs the game frame by frame with a simulated player at the controls until a goal is reached,
 * the time is up or nothing moves any more. Both loops call Step first, which advances scenes,
 * stage and clocks by a fixed time, and only then let the player or the monkey act on the new
 * frame. Play decides on the map what comes next and reports to the chronicler, while Romp does
 * without one. The caller's diary is updated along the way, so days, losses and seconds carry on
 * from what it already holds.
 */
#include "Sitting.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include "Aims.h"
#include "Album.h"
#include "Finger.h"
#include "Itinerary.h"
#include "Monkey.h"
#include "core/screen/GameSupportUI.h"
#include "core/state/GameSetting.h"
#include "core/state/LessonFlag.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/TimerHeart.h"
#include "engine/picture/Window.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Stage.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"
#include "engine/store/WallClock.h"
#include "engine/touch/Keys.h"
#include "engine/touch/Touch.h"
#include "events/happiness/UIDailyHappiness.h"
#include "kitchens/burger/TutorialController.h"
#include "scenes/Everything.h"
#include "scenes/Household.h"

namespace {
constexpr float kStep = 1.0f / 30;
constexpr double kPatience = 120;  // seconds without any progress: a player would give up
constexpr int kTries = 15;         // of one level
constexpr int kFirstGlance = 3;    // frames on the map until its bar can be read
constexpr int kLooksAround = 150;  // frames on the map at the end, to look around
constexpr int kDaysBetweenNights = 3;
constexpr std::size_t kRemembers = 10;  // taps

bool IsOnMap() { return Scenes::Current() == GameSupportUI::kMapScene; }

// The map alone isn't enough: a running lesson or anything that keeps btnSettings out of reach
// means that the way isn't free yet.
bool IsHome() {
    return IsOnMap() && !LessonFlag::AnyRaised() &&
           std::ranges::any_of(ButtonsInReach(), [](const Object* button) { return button->name == "btnSettings"; });
}
}  // namespace

Sitting::Sitting(const Trip& trip, Mood mood, Diary& diary)
    : trip_(trip),
      mood_(mood),
      diary_(diary),
      hand_(trip.isHasty),
      watch_(hand_,
             [](const std::string& what, const std::string& moment) {
                 // What the watch finds is only logged and printed; it doesn't end the sitting.
                 Log::Warn("{}", what);
                 fmt::print("            {}\n", moment);
             }),
      player_(*trip.skill, hand_) {
    // Level 0 means that nothing is left to play. At least 1 is set here, so that Play doesn't
    // take the player for done before MakeUpMind has asked again on the map.
    player_.level = std::max(NextLevel(trip.until, trip.stars, diary), 1);
    player_.curiosity = trip.curiosity;
    player_.shops = trip.shops;
    player_.isEager = trip.isEager;
    // The callback keeps this object's address, so a Sitting must stay where it was constructed.
    player_.beforeTap = [this](std::string_view what) { Remember(what); };
    OpenHouse();
    Scenes::Enter(kBootScene);
}

Sitting::End Sitting::Play() {
    // MakeUpMind and WaitForHeart use the chronicler without checking for it, so it must exist
    // before the loop starts.
    Chronicler& chronicler = chronicler_.emplace(diary_);
    player_.tapped = [&chronicler](const Object& button) { chronicler.Tapped(button); };
    Album album(trip_.lessons);
    for (;;) {
        Step();
        onMap_ = IsOnMap() ? onMap_ + 1 : 0;
        // The count starts again on leaving the map, and the test is for equality, so the decision
        // is made once per visit.
        if (onMap_ == kFirstGlance) MakeUpMind();
        if (!trip_.lessons.empty() && album.TakeDuePicture()) continue;
        const bool isDone = player_.level == 0;
        if (isDone && onMap_ > kLooksAround) return Arrived;
        const bool isContent = onMap_ >= kFirstGlance && !Aims::HasPrizeToFetch();
        // A killed game stops wherever it is. Otherwise the player first gets back to the map and
        // fetches any prize that waits there.
        if (!isDone && Time::real > mood_.length && (mood_.isKilled || isContent)) {
            diary_.deeds[Diary::Killed] += mood_.isKilled;
            chronicler.TellOfGoals();
            return PutAway;
        }
        // Time passes for the hand even when the player is done. A player who is done still acts
        // off the map, to find the way back.
        if (hand_.PassTime(kStep) && (!isDone || !IsOnMap())) player_.Play(kStep);
        chronicler.Watch(player_.level);
        if (player_.isOutOfHearts && !WaitForHeart()) return Stuck;
        if (!GetsOn()) return Stuck;
    }
}

// A sensible player takes over now and then, so that levels are won, too; and at the end has to find the map.
Sitting::End Sitting::Romp() {
    constexpr double kTurn = 45;
    Monkey monkey(hand_);
    monkey.beforeTap = player_.beforeTap;
    while (Time::real < mood_.length) {
        Step();
        player_.level = std::min(GameConstan::GetLevelOpen(), Restaurants.back().lastLevel);
        if (!hand_.PassTime(kStep)) continue;
        // Turns last 45 s and every third is the player's: the monkey has 0 to 45 s, the player 45
        // to 90 s, the monkey 90 to 180 s.
        if (static_cast<int>(Time::real / kTurn) % 3 == 1) player_.Play(kStep);
        else monkey.Play(kStep);
        if (const auto wrong = monkey.WhatIsWrong(); wrong && !Complain(*wrong)) return Stuck;
    }
    Touches::LetGo();
    hand_.isCalm = true;
    player_.level = 0;
    while (!IsHome()) {
        Step();
        if (hand_.PassTime(kStep)) player_.Play(kStep);
        if (!GetsOn()) return Stuck;  // a beginner may be led through several evenings first
    }
    return Arrived;
}

void Sitting::Step() {
    // The loops tap after Step, so the taps of the last frame are looked at here, before the next
    // frame changes the screen.
    if (trip_.isHasty) watch_.AfterTaps();
    Scenes::Step();
    Stage::Step(kStep);
    Preferences::Commit();
    // Keys count for one frame: cleared any earlier, scenes and stage would miss them.
    Keys::down.clear();
    WallClock::Advance(kStep);
    diary_.seconds += kStep;
    if (trip_.isHasty) watch_.AfterFrame();
}

void Sitting::MakeUpMind() {
    player_.level = NextLevel(trip_.until, trip_.stars, diary_);
    if (trip_.shops) player_.level = Aims::LevelBesideShop(player_.level);
    const bool isTired = mood_.isTired && player_.level != 0 && !TimerHeart::CanInfiniteHeart();
    const int forFun = isTired ? LevelForFun(forFun_++) : 0;
    if (forFun != 0) player_.level = forFun;
    player_.isTired = chronicler_->isForFun = forFun != 0;
    // Read only now, because the shop or a level for fun may have replaced the level above.
    player_.losses = diary_.losses[static_cast<std::size_t>(player_.level)];
    hand_.isCalm = player_.losses > 2;
    // After a night on day 10 the next is due on day 13, or on day 11 if one can be spared.
    // Aims::Night doesn't wait for this.
    const bool isNightDue = diary_.day >= diary_.lastNight + (CanSpareANight() ? 1 : kDaysBetweenNights);
    player_.night = trip_.shops && !isTired ? Aims::Night() : nullptr;
    if (!player_.night && trip_.shops && !isTired && isNightDue) player_.night = NightWithinMeans();
    player_.stroll = trip_.shops && !isTired ? Aims::OlderStreet(player_.level) : nullptr;
}

// The game is left open, and looked at again when the bar has promised a heart.
bool Sitting::WaitForHeart() {
    const float promised = TimerHeart::timeLeft;
    chronicler_->Tell(fmt::format("no heart left: {:.0f} minutes' wait", promised / 60));
    Window::GoAway(true);
    WallClock::Advance(promised + 1);
    Window::GoAway(false);
    ++diary_.deeds[Diary::WaitForHeart];
    player_.isOutOfHearts = mood_.isTired = false;
    // At 500 s, a length of 900 s shrinks to 620 s, while one of 550 s stays.
    mood_.length = std::min(mood_.length, Time::real + kPatience);  // time for one more level, and no longer
    // Makes the map count as newly entered, so that MakeUpMind chooses again without the tired
    // mood.
    onMap_ = 0;
    return GameConstan::GetHeart() == 1 || Complain("The wait has not brought one heart");
}

bool Sitting::GetsOn() {
    const Standing now{Scenes::Current(),          GameSetting.Current_Coins,       GameSetting.total_cus,
                       GameSetting.cus_out_hungry, TutorialController::CurrentStep, GameConstan::GetStar(),
                       ItemHappiness::CountDone()};
    // Any change, even a loss of coins, restarts the 120 seconds of patience.
    if (now != standing_) {
        standing_ = now;
        since_ = Time::real;
    }
    if (player_.losses >= kTries) return Complain(fmt::format("Level {} was lost {} times", player_.level, kTries));
    return Time::real - since_ < kPatience || Complain(fmt::format("Nothing has happened for {:.0f} s", kPatience));
}

bool Sitting::Complain(const std::string& what) const {
    std::vector<std::string> buttons;
    for (const Object* button : ButtonsInReach()) buttons.push_back(button->name);
    const Scene* scene = Scenes::Find(Scenes::Current());
    fmt::print("\n{}: scene \"{}\", level {}, {}time scale {}.\n  Last taps: {}\n  In reach: {}\n", what,
               scene ? scene->name : "", GameSetting.Num_Levels, LessonFlag::AnyRaised() ? "a lesson runs, " : "",
               Time::scale, fmt::join(taps_, ", "), fmt::join(buttons, ", "));
    // A run without a window has no renderer, so a hidden one is opened for the picture.
    if (!Window::Renderer()) Window::Open({.isSeen = false});
    Photograph("journey-stuck.png");
    return false;
}

void Sitting::Remember(std::string_view what) {
    // Called before the tap, so the picture shows the screen as the player saw it. At 12 s on
    // level 3, a tap on "x" gives 00012-level-3-x.png, and the padding keeps the files in order of
    // time.
    taps_.push_back(fmt::format("{} ({:.0f} s)", what, diary_.seconds));
    if (taps_.size() > kRemembers) taps_.pop_front();
    if (!trip_.pictures.empty())
        Photograph(trip_.pictures / fmt::format("{:05.0f}-level-{}-{}.png", diary_.seconds, player_.level, what));
}
