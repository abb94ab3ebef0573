#include "kitchens/burger/ShowOrderBurger.h"

#include "core/rules/Boosters.h"
#include "core/state/GameSetting.h"
#include "core/wallet/LevelStars.h"
#include "kitchens/burger/FoodManage.h"
#include "kitchens/burger/TutorialController.h"
#include "kitchens/common/Kitchen.h"
#include "lessons/TutorialBoostGamePlay.h"

namespace {
enum Burgers { kAny, kPlain, kWithCheese, kWithLettuce, kWithBacon };  // by their codes

bool IsFirstGuest() { return GameSetting.total_cus == 1; }
bool IsTaught(int level) { return TutorialController::isTutorial && GameSetting.Num_Levels == level; }
bool IsOf(Booster booster) { return GameSetting.Num_Levels == About(booster).level; }
bool IsComboGuest() { return IsTaught(TutorialController::kCombo) && IsFirstGuest(); }

// Whether the first burger with lettuce, of which the cook has just spoken, is still to be ordered.
bool IsLettuceAwaited() {
    return IndexFood.ShareOf(kWithLettuce).ordered == 0 && TutorialController::IsNew(FoodManage::Lectuce);
}

Burgers TaughtBurger(int place) {
    if (IsTaught(TutorialController::kFirstBurger)) return kWithCheese;
    if (IsComboGuest()) return place == 0 ? kPlain : kWithCheese;
    if (IsLettuceAwaited()) return kWithLettuce;
    if (IsFirstGuest() && TutorialController::IsNew(FoodManage::Bacon)) return kWithBacon;
    if (IsFirstGuest() && TutorialBoostGamePlay::isTutorial && IsOf(Booster::Lollipop)) return kPlain;
    return kAny;
}
}  // namespace

// Before the lesson about the happy hour three guests come with easy orders.
int ShowOrderBurger::TaughtPlaceInDeck(int drawn) {
    const bool isPending = IsOf(Booster::HappyHour) && LevelStars::Of(GameSetting.Num_Levels) == 0 &&
                           TutorialBoostGamePlay::HasTutorial(About(Booster::HappyHour).practice);
    if (!isPending) return drawn;
    const int guest = guests_++;
    return guest < 3 ? guest + 2 : drawn;
}

int ShowOrderBurger::TaughtDish(char letter, int place, int drawn) {
    if (letter != 'B') return drawn;
    const Dish* taught = Kitchen::instance->menu.Find(TaughtBurger(place));
    return taught && taught->IsOpen() ? taught->code : drawn;
}

bool ShowOrderBurger::IsBesideShares(char letter) const { return letter == 'B' && IsComboGuest(); }
