#include "kitchens/burger/ShowOrderBurger.h"

#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "kitchens/burger/TutorialController.h"
#include "kitchens/common/Kitchen.h"
#include "lessons/TutorialBoostGamePlay.h"
#include "level/GameManage.h"

namespace {
enum Burgers { kAny, kPlain, kWithCheese, kWithLettuce, kWithBacon };  // by their codes

bool IsFirstGuest() { return GameManage::instance && GameManage::instance->CountCus == 1; }
bool IsTaught(int level) { return TutorialController::isTutorial && GameSetting.Num_Levels == level; }
bool IsComboGuest() { return IsTaught(3) && IsFirstGuest(); }

// Whether the first burger with lettuce, of which the cook has just spoken, is still to be ordered.
bool IsLettuceAwaited() { return GameConstan::GetLevelOpen() == 3 && IndexFood.ShareOf(kWithLettuce).ordered == 0; }

Burgers TaughtBurger(int place) {
    if (IsTaught(1)) return kWithCheese;
    if (IsComboGuest()) return place == 0 ? kPlain : kWithCheese;
    if (IsLettuceAwaited()) return kWithLettuce;
    if (IsFirstGuest() && GameConstan::GetLevelOpen() == 5) return kWithBacon;
    if (IsFirstGuest() && TutorialBoostGamePlay::isTutorial && GameSetting.Num_Levels == 8) return kPlain;
    return kAny;
}
}  // namespace

// Whoever is about to learn what the happy hour is good for gets three easy guests first.
int ShowOrderBurger::TaughtPlaceInDeck(int drawn) {
    const bool isPending = GameSetting.Num_Levels == 10 &&
                           TutorialBoostGamePlay::HasTutorial("TutorialBoostHappyHour") && LevelStars::Of(10) == 0;
    if (!isPending) return drawn;
    const int guest = TutorialBoostGamePlay::countCus++;
    return guest < 3 ? guest + 2 : drawn;
}

int ShowOrderBurger::TaughtDish(char letter, int place, int drawn) {
    if (letter != 'B') return drawn;
    const Dish* taught = Kitchen::instance->menu.Find(TaughtBurger(place));
    return taught && taught->IsOpen() ? taught->code : drawn;
}

bool ShowOrderBurger::IsBesideShares(char letter) const { return letter == 'B' && IsComboGuest(); }
