/*
 * Makes a panel from a step and picks what it lights: the step's own list if it has one, else its
 * station together with the order of a waiting guest.
 */
#include "lessons/LessonStep.h"

#include <fmt/format.h>

#include "level/GameManage.h"
#include "level/PlayerController.h"
#include "level/ShiftKitchen.h"

LessonPanel LessonStep::Panel(std::string_view lesson) const {
    // The number gets at least two digits: "Tutorial12" and step 3 give "Tutorial1203".
    LessonPanel panel{.words = words.empty() ? fmt::format("{}{:02}", lesson, number) : std::string(words),
                      .lit = Lit(),
                      .hasHand = hasHand,
                      .tapsTwice = tapsTwice,
                      .isDark = isDark,
                      .where = where,
                      .isSad = isSad};
    if (also) also(panel);
    return panel;
}

LessonStep::Things LessonStep::Lit() const {
    if (lit) return lit();
    if (station.empty()) return {};
    const PlayerController* guest = IsExplanation() ? nullptr : GuestWhoOrdered();
    Object& kitchen = ShiftKitchen::running->object;
    Things things{kitchen[station], guest ? guest->_OrderBanner : nullptr};
    if (!beside.empty()) things.emplace_back(kitchen[beside]);
    return things;
}

LessonStep::Things LessonStep::Soda() {
    // At least one guest must be at the door, as the last one is taken without a check.
    return {ShiftKitchen::running->object["Drinks"], GameManage::instance->door.Guests().back()->_OrderBanner};
}

PlayerController* LessonStep::GuestWhoOrdered() {
    for (const Ref<PlayerController>& guest : GameManage::instance->door.Guests())
        if (guest && guest->Waits()) return guest.Get();
    return nullptr;
}
