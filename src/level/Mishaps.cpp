/*
 * Reports of burnt food, binned dishes and lost guests arrive here and are passed on as level
 * news. They then go to Judge, though burnt food that is binned gets there only under conditions.
 * Judge asks EndsTheEvening, and either announces the mishap or has the level's verdict record the
 * broken rule.
 */
#include "level/Mishaps.h"

#include "core/state/GameSetting.h"
#include "level/GameManage.h"
#include "level/LessonRules.h"
#include "level/LevelNews.h"
#include "level/LevelState.h"
#include "level/PlayerController.h"
#include "level/Tonight.h"

namespace {
bool IsForbidden(LevelRun::TypeError what) {
    switch (what) {
        case LevelRun::NoBurn: return GameSetting.LevelNoBurn();
        case LevelRun::NoTrash: return GameSetting.LevelNoTrash();
        case LevelRun::NoCusLeave: return GameSetting.LevelNoCusMove();
        case LevelRun::NoEnoughGoal: break;
    }
    // A missed goal has no setting that forbids it, so it ends here as false.
    return false;
}
}  // namespace

void Mishaps::FoodBurnt(Object& pan) {
    Tonight::Count(&LevelRun::item_fire);
    LevelNews::FoodBurnt(pan);
    Judge(LevelRun::NoBurn);
}

void Mishaps::BurntFoodBinned(Object& pan, bool isPaidFor) {
    Tonight::Count(&LevelRun::item_trash);
    if (!isPaidFor && !GameSetting.endsWithMishap) Judge(LevelRun::NoTrash);  // at night the burning was the mishap
    LevelNews::BurntFoodBinned(pan);                                          // the lesson that excused the mishap ends
}

void Mishaps::DishBinned() {
    if (GameSetting.countsDishes) Tonight::Count(&LevelRun::item_trash);
    LevelNews::DishBinned();
    Judge(LevelRun::NoTrash);
}

void Mishaps::GuestLeftHungry(PlayerController& guest) {
    // Set before Judge, so that whatever a lost evening sets off already finds this guest here.
    whoLeft = guest;
    Judge(LevelRun::NoCusLeave);
    LevelNews::GuestLeftHungry(guest);
}

bool Mishaps::EndsTheEvening(LevelRun::TypeError what) {
    // With endsWithMishap any mishap counts, otherwise only one that the level forbids. A lesson
    // can excuse both.
    return (GameSetting.endsWithMishap || IsForbidden(what)) && !LessonRules::Any(&LessonRules::Excuses, what);
}

void Mishaps::Judge(LevelRun::TypeError what) {
    const Ref<GameManage>& level = GameManage::instance;
    if (!level || !EndsTheEvening(what)) return;
    if (GameSetting.state != LevelState::Playing) return;  // the first mishap stays the reason for a lost evening
    if (GameSetting.endsWithMishap) LevelNews::Mishap(what);
    else level->verdict.BreakRule(what);
}
