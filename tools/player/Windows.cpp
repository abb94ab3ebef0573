/*
 * Keeps a list of the open windows from frame to frame, each with its opening time and whether it
 * was expected. AfterTaps compares the purse, the loading flag and the list with what AfterFrame
 * stored the frame before, so whatever changed in between is put down to the taps. Both end by
 * bringing the list up to date through Note.
 */
#include "Windows.h"

#include <fmt/format.h>

#include <algorithm>

#include "Hand.h"
#include "core/wallet/GameConstan.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Stage.h"
#include "engine/time/Time.h"
#include "level/GameManage.h"
#include "level/GameWin.h"
#include "level/PauseGameControll.h"
#include "map/LevelScreen.h"
#include "ui/popups/LoadingAnimation.h"
#include "ui/popups/Popup.h"

namespace {
constexpr int kDeepest = 4;  // popups hang near the top of a scene

// All windows have these two parts in their drawing.
bool IsWindow(const Object& thing) {
    bool hasShade = false, hasPanel = false;
    for (const auto& part : thing.Everything()) {
        hasShade |= part->name == "imgBlack";
        hasPanel |= part->name == "panelObject";
    }
    return hasShade && hasPanel;
}

// A level's card, its pause and its win: they say what the player expects, and nothing is lost with them.
bool IsWellKnown(const Object& window) {
    return window.Get<LevelScreen>() || window.Get<PauseGameControll>() || window.Get<GameWin>();
}

// A popup that is closing counts as closed although it is still active; a window without a Popup
// is open as long as it is active.
bool IsOpen(const Object* window) {
    if (!window || !window->IsActive()) return false;
    const auto* popup = window->Get<Popup>();
    return !popup || !popup->IsClosing();
}

template <class Each>
void ForAllWindows(const Object& top, int depth, const Each& each) {
    for (const auto& child : top.Everything()) {
        if (!child->IsActive()) continue;
        // The search stops at a window, so one inside another is not found. With depth starting at
        // 1, four levels below the scene are looked at.
        if (IsWindow(*child)) each(*child);
        else if (depth < kDeepest) ForAllWindows(*child, depth + 1, each);
    }
}
}  // namespace

bool Windows::Open::IsUnread() const {
    constexpr double kReadsAtLeast = 0.8;
    return !isAsked && Time::real - since < kReadsAtLeast;
}

void Windows::AfterTaps(const Complain& complain) {
    const Purse now = InPurse();
    // True only when loading has begun since the last AfterFrame.
    const bool isLeft = GameManage::instance && LoadingAnimation::loadingScene && !wasLoading_;
    for (const Open& one : open_) {
        if (!one.IsUnread()) continue;
        const std::string when = fmt::format("{:.2f} s after it had opened", Time::real - one.since);
        if (now.gems < purse_.gems || now.coins < purse_.coins) complain(one.name + " was paid unread", when);
        else if (isLeft) complain(one.name + " was left unread", when);
        else if (!IsOpen(one.window.Get())) complain(one.name + " was closed unread", when);
    }
    // This must follow the loop, because Note drops the closed windows that the loop still has to
    // find.
    Note(true, complain);
}

void Windows::AfterFrame(const Hand& hand, const Complain& complain) {
    Note(hand.HasJustAsked(), complain);
    purse_ = InPurse();
    wasLoading_ = LoadingAnimation::loadingScene;
}

void Windows::Note(bool isAsked, const Complain& complain) {
    std::erase_if(open_, [](const Open& one) { return !IsOpen(one.window.Get()); });
    ForAllWindows(Stage::Scene(), 1, [&](const Object& window) {
        if (!IsOpen(&window) ||
            std::ranges::count(open_, &window, [](const Open& one) { return one.window.Get(); }) > 0)
            return;
        // Two windows that appear in the same pass are caught as well, since the first is already
        // in open_ when the second is met.
        if (!isAsked && !open_.empty()) complain(fmt::format("{} opens over {}", window.name, open_.back().name), "");
        open_.push_back({window, window.name, Time::real, isAsked || IsWellKnown(window)});
    });
}

Windows::Purse Windows::InPurse() { return {GameConstan::GetCoin(), GameConstan::GetGem(), GameConstan::GetHeart()}; }
