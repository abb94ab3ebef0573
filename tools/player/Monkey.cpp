/*
 * Counts down to the next act, rolls a number for its kind, and turns it into touches, a key or a
 * leap of the clock. Touches go to a random listening object within reach, or to a random point if
 * none is found. Apart from that, WhatIsWrong compares what the game holds in memory with its
 * purse and its database, and remembers the evening it has looked at so that each is compared
 * once.
 */
#include "Monkey.h"

#include <fmt/format.h>

#include "Finger.h"
#include "Hand.h"
#include "core/state/GameSetting.h"
#include "core/storage/GameDatabase.h"
#include "core/wallet/GameConstan.h"
#include "engine/picture/Window.h"
#include "engine/stage/Stage.h"
#include "engine/store/Chance.h"
#include "engine/store/WallClock.h"
#include "engine/touch/Keys.h"
#include "engine/touch/Touch.h"
#include "level/GameManage.h"

namespace {
constexpr int kThumb = 2, kOtherThumb = 3;
constexpr double kLeaps[] = {-86400, -600, 70, 1300, 4 * 3600, 86400, 9 * 86400};  // of the clock, in seconds

// An inactive object ends its branch, children and all. One that listens is taken, and its
// children are still searched.
void Gather(const Object& top, std::vector<const Object*>& listeners) {
    if (!top.IsActive()) return;
    if (Touches::Listens(top)) listeners.push_back(&top);
    for (const auto& child : top.Everything()) Gather(*child, listeners);
}

void Tap(int finger, Vec2 at) {
    Touches::Press(finger, at);
    Touches::Release(finger, at);
}
}  // namespace

// At most one act a call. The new wait replaces the old one, so time that ran over is dropped.
void Monkey::Play(float seconds) {
    wait_ -= seconds;
    if (wait_ > 0) return;
    // Mostly in a hurry; now and then it stares, and lets things run out.
    wait_ = Chance::OneIn(40) ? Chance::Range(3.0f, 25.0f) : Chance::Range(0.0f, 0.6f);
    Mischief();
}

// Draws up to 25 times, and the same thing may come again. Empty if nothing listens or no draw was
// in reach.
std::optional<Vec2> Monkey::Somewhere() const {
    constexpr int kLooks = 25;
    std::vector<const Object*> listeners;
    for (const Object* top : {&Stage::Scene(), &Stage::Kept()}) Gather(*top, listeners);
    for (int look = 0; look < kLooks && !listeners.empty(); ++look) {
        const Object& thing = *Chance::Pick(listeners);
        if (!IsInReach(thing)) continue;
        Tell(thing.name);
        return MiddleOf(*TouchablePartOf(thing));
    }
    return {};
}

// One roll decides: below 4 back, 4 to 6 the clock, 7 to 13 a drag, 14 to 25 two thumbs, 26 to 39
// a double tap, from 40 on a single one.
void Monkey::Mischief() {
    const int mood = Chance::Range(0, 100);
    if (mood < 4) {
        Tell("the way back");
        Keys::down.push_back(Keys::kBack);
        return;
    }
    if (mood < 7) {
        Tell("away, and the clock moves");
        const bool isSeen = mood == 4;  // else it happens while the window stays open
        if (isSeen) Window::GoAway(true);
        WallClock::Advance(Chance::Pick(kLeaps));
        if (isSeen) Window::GoAway(false);
        return;
    }
    // Serves twice: as the place if Somewhere finds none, and as the way of a drag. With (200,
    // -100) the thumb passes (60, -30) and (120, -60) from its start.
    const Vec2 anywhere{Chance::Range(-500.0f, 500.0f), Chance::Range(-380.0f, 380.0f)};
    const Vec2 at = hand_.Aim(Somewhere().value_or(anywhere));
    if (mood < 14) {
        Touches::Press(kThumb, at);
        for (const float part : {0.3f, 0.6f, 1.0f}) Touches::Move(kThumb, at + anywhere * part);
        Touches::Release(kThumb, at + anywhere);
    } else if (mood < 26) {
        const Vec2 other = Somewhere().value_or(anywhere);
        Touches::Press(kThumb, at);
        Touches::Press(kOtherThumb, other);
        Touches::Release(kThumb, at);
        Touches::Release(kOtherThumb, other);
    } else {
        Tap(kThumb, at);
        if (mood < 40) Tap(kThumb, at);
    }
}

void Monkey::Tell(std::string_view what) const {
    if (beforeTap) beforeTap(what);
}

std::optional<std::string> Monkey::WhatIsWrong() {
    if (GameConstan::GetCoin() < 0 || GameConstan::GetGem() < 0 || GameConstan::GetHeart() < 0)
        return "The purse is less than empty";
    if (!GameManage::instance || checked_ == GameManage::instance) return {};
    // Noted before the mood is looked at, so an evening without one isn't asked about again.
    checked_ = GameManage::instance;
    if (!GameSetting.hasMood) return {};
    // A table's name can't be bound in SQL, so it is formatted in; the level and the class are
    // bound.
    const std::string evenings = fmt::format("SELECT Goal, Mood FROM GamePlay{} WHERE Level = ? AND Class = ?",
                                             GameSetting.ChosenRestaurant().levels);
    const std::optional<Row> own = ConnectDB().Find(evenings, GameSetting.Num_Levels, GameSetting.Num_Class);
    // While the street grows, an evening of a later lesson is a steady one.
    const bool waits = GameSetting.mood == "steady" && own && own->Text(1) == "lesson";
    // No row at all counts as wrong, too.
    if (own && own->Int(0) == GameSetting.isFinish && (waits || own->Text(1) == GameSetting.mood)) return {};
    return fmt::format("Level {} - {} is played with another's goal", GameSetting.Num_Levels, GameSetting.Num_Class);
}
