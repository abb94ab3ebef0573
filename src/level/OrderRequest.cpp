// What a customer asks for on arriving. Lessons have a say in it.
#include "core/state/GameSetting.h"
#include "engine/store/Chance.h"
#include "engine/store/Preferences.h"
#include "kitchens/burger/TutorialController.h"
#include "kitchens/common/OrderComposer.h"
#include "lessons/TutorialBoostGamePlay.h"
#include "level/GameManage.h"
#include "level/PlayerController.h"

void PlayerController::ShowOrder() {
    if (!OrderComposer::running) return;
    OrderComposer& kitchen = *OrderComposer::running;
    Food_ID = TaughtKind(kitchen.RandomKind());
    objInitFood = kitchen.CreateOrder(Food_ID, *MenuOrder, idFood);
}

int PlayerController::TaughtKind(int drawn) const {
    enum Kind { Burger = 1, Drink = 2, TwoBurgersAndDrink = 6 };
    const int guest = GameManage::instance->CountCus;
    const int level = GameSetting.Num_Levels;
    if (TutorialController::isTutorial) {
        if (guest == 1 && level == 1) return Burger;
        if (guest == 1 && level == 3) return TwoBurgersAndDrink;
        if (guest == 2) {
            constexpr int kDrinks = 7;
            TutorialController::instance->SetStep(kDrinks);
            return Drink;
        }
    }
    if (TutorialBoostGamePlay::isTutorial && guest == 1 && level == 8) return Burger;
    return guest == 1 && Preferences::GetInt("Levels") == 5 ? Burger : drawn;
}

int PlayerController::generateRandomNumber(int min, int max) {
    static int lastRandomNumber = 0;
    int drawn = Chance::Range(min, max);
    // One of the others, each as likely as the next.
    if (drawn == lastRandomNumber && max - min > 1) {
        drawn = Chance::Range(min, max - 1);
        if (drawn >= lastRandomNumber) ++drawn;
    }
    return lastRandomNumber = drawn;
}
