#include "level/Mishaps.h"

#include "core/state/GameSetting.h"
#include "level/GameManage.h"
#include "level/LevelState.h"
#include "level/PlayerController.h"
#include "level/ShiftLesson.h"
#include "level/ShiftNews.h"
#include "level/Tonight.h"

namespace {
bool IsForbidden(LevelRun::TypeError what) {
    switch (what) {
        case LevelRun::NoBurn: return GameSetting.LevelNoBurn();
        case LevelRun::NoTrash: return GameSetting.LevelNoTrash();
        case LevelRun::NoCusLeave: return GameSetting.LevelNoCusMove();
        case LevelRun::NoEnoughGoal: break;
    }
    return false;
}
}  // namespace

void Mishaps::FoodBurnt(Object& pan) {
    Tonight::Count(&LevelRun::item_fire);
    ShiftNews::FoodBurnt(pan);
    Judge(LevelRun::NoBurn);
}

void Mishaps::BurntFoodBinned(Object& pan, bool isPaidFor) {
    Tonight::Count(&LevelRun::item_trash);
    if (!isPaidFor && !GameSetting.endsWithMishap) Judge(LevelRun::NoTrash);  // at night the burning was the mishap
    ShiftNews::BurntFoodBinned(pan);                                          // the lesson that excused the mishap ends
}

void Mishaps::DishBinned() {
    if (GameSetting.countsDishes) Tonight::Count(&LevelRun::item_trash);
    ShiftNews::DishBinned();
    Judge(LevelRun::NoTrash);
}

void Mishaps::GuestLeftHungry(PlayerController& guest) {
    whoLeft = guest;
    Judge(LevelRun::NoCusLeave);
    ShiftNews::GuestLeftHungry(guest);
}

bool Mishaps::EndsTheEvening(LevelRun::TypeError what) {
    return (GameSetting.endsWithMishap || IsForbidden(what)) && !ShiftLesson::Any(&ShiftLesson::Excuses, what);
}

void Mishaps::Judge(LevelRun::TypeError what) {
    const Ref<GameManage>& level = GameManage::instance;
    if (!level || !EndsTheEvening(what)) return;
    if (GameSetting.state != LevelState::Playing) return;  // the first mishap stays the reason for a lost evening
    if (GameSetting.endsWithMishap) ShiftNews::Mishap(what);
    else level->verdict.BreakRule(what);
}
