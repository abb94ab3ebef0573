/*
 * Turns a row of a lesson's table into the panel that the cook shows. It settles the key of his
 * words first, then what stays lit, and the step's own hook comes last, so it can change all of
 * that.
 */
#include "lessons/LessonPanel.h"

#include <fmt/format.h>

#include "level/GameManage.h"
#include "level/LevelKitchen.h"
#include "level/PlayerController.h"

namespace {
LessonStep::Things Lit(const LessonStep& step, const Ref<Object>& thing) {
    if (step.lit) return step.lit();
    if (step.station.empty()) return thing ? LessonStep::Things{thing} : LessonStep::Things{};
    const PlayerController* guest = step.IsExplanation() ? nullptr : LessonStep::GuestWhoOrdered();
    Object& kitchen = GameManage::instance->object;
    LessonStep::Things things{kitchen[step.station], guest ? guest->_OrderBanner : nullptr};
    if (!step.beside.empty()) things.emplace_back(kitchen[step.beside]);
    return things;
}
}  // namespace

LessonPanel::LessonPanel(const LessonStep& shown, std::string_view lesson, const Ref<Object>& thing)
    : step(shown),
      words(step.words.empty() ? fmt::format("{}{:02}", lesson, step.number) : step.words),
      lit(Lit(step, thing)) {
    // The hand takes the first entry. A null in front moves the real things back by one, so they
    // stay lit without being pointed at.
    if (!step.hasRing) lit.insert(lit.begin(), nullptr);
    if (step.also) step.also(*this);
}

LessonStep::Things LessonStep::Soda() {
    GameManage& level = *GameManage::instance;
    return {level.object["Drinks"], level.door.Guests().back()->_OrderBanner};
}

PlayerController* LessonStep::GuestWhoOrdered() {
    for (const Ref<PlayerController>& guest : GameManage::instance->door.Guests())
        if (guest && guest->Waits()) return guest.Get();
    return nullptr;
}
