#include "level/Mishaps.h"

#include "core/state/GameSetting.h"
#include "level/GameManage.h"
#include "level/ShiftLesson.h"
#include "level/ShiftNews.h"
#include "level/TopBar.h"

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
    ShiftNews::FoodBurnt(pan);
    Judge(LevelRun::NoBurn);
}

void Mishaps::BurntFoodBinned(Object& pan) {
    ShiftNews::BurntFoodBinned(pan);
    // Whoever goes on with an endless run has paid for it already, and needs the pan back.
    if (!GameSetting.isEndlessLv) Judge(LevelRun::NoTrash);
}

void Mishaps::DishBinned() {
    ShiftNews::DishBinned();
    Judge(LevelRun::NoTrash);
}

void Mishaps::GuestLeftHungry(PlayerController& guest) {
    Judge(LevelRun::NoCusLeave);
    ShiftNews::GuestLeftHungry(guest);
}

void Mishaps::Judge(LevelRun::TypeError what) {
    const Ref<GameManage>& level = GameManage::instance;
    if (!level || !TopBar::instance || ShiftLesson::Any(&ShiftLesson::Excuses, what)) return;
    // The first reason stays the reason.
    if (level->popupBuyError->IsShown() || TopBar::instance->isCallGameLost) return;
    ShiftNews::Mishap(what);
    if (IsForbidden(what)) TopBar::instance->CallGameLost();
}
