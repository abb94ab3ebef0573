#include "kitchens/burger/ShowOrderBurger.h"

#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "kitchens/burger/TutorialController.h"
#include "lessons/TutorialBoostGamePlay.h"
#include "level/GameManage.h"

namespace {
bool IsFirstGuest() { return GameManage::instance && GameManage::instance->CountCus == 1; }
bool IsComboGuest() {
    return TutorialController::isTutorial && GameSetting.Num_Levels == 3 && GameSetting.FoodID1 == 2 && IsFirstGuest();
}

// The first burger after the cook has spoken of it.
constexpr int kWithLettuce = 3;
bool IsLettuceAwaited() { return GameConstan::GetLevelOpen() == 3 && IndexFood.ShareOf(kWithLettuce).ordered == 0; }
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
    switch (GameSetting.FoodID1) {
        case 1: return TutorialController::isTutorial && GameSetting.Num_Levels == 1 ? 2 : drawn;
        case 2:
            if (IsComboGuest()) return place == 0 ? 1 : 2;
            return IsLettuceAwaited() ? kWithLettuce : drawn;
        case 3:
            if (!IsFirstGuest()) return drawn;
            if (GameConstan::GetLevelOpen() == 5) return 4;
            return TutorialBoostGamePlay::isTutorial && GameSetting.Num_Levels == 8 ? 1 : drawn;
        default: return drawn;
    }
}

bool ShowOrderBurger::IsBesideShares(char letter) const { return letter == 'B' && IsComboGuest(); }
