// The cook who explains things: in the first evenings, and when something happens for the first time.
#include "core/support/Registration.h"
#include "core/wallet/GameConstan.h"
#include "kitchens/burger/FoodManage.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/Place.h"
#include "lessons/Hints.h"
#include "lessons/TutorialBoostGamePlay.h"
#include "level/GameManage.h"
#include "level/LevelNews.h"
#include "level/Mishaps.h"
#include "level/PlayerController.h"
#include "level/Tonight.h"
#include "scenes/tryouts/TryOut.h"

namespace {
// Tries a hint out. The mishap takes a while to come: --after 20
void TryHint(const char* name, void (*mishap)()) {
    TryOut::OverKitchen(name, [mishap](GameManage& level) {
        GameConstan::Learn(TutorialBoostGamePlay::kAngryKey);
        level.After(5, mishap);
    });
}

const Registration kLessons([] {
    TutorialBurn::Register();
    TutorialCustomer::Register();
    TutorialTrash::Register();

    TryHint("lesson/burnt", [] {
        Tonight::TakePace(GameSetting.TIME_CUS, GameSetting.ListTimeCusRandom[0], 1);
        Kitchen::instance->Places(RowName::Pan).front()->Put(FoodManage::Meat, {});
    });
    TryHint("lesson/hungry", [] {
        const auto guests = GameManage::instance->door.GetPlayer();
        if (!guests.empty()) guests.front()->SetPatience(0);
    });
    TryHint("lesson/bin", Mishaps::DishBinned);
});
}  // namespace
