// Chooses a customer's order, which a lesson may prescribe.
#include "core/state/GameSetting.h"
#include "core/state/Remembered.h"
#include "engine/store/Chance.h"
#include "level/PlayerController.h"
#include "level/ShiftKitchen.h"
#include "level/ShiftLesson.h"
#include "level/Tonight.h"

// A Food_ID of 0 means that no order is set yet, so one is drawn. Each running lesson then gets
// the kind left by the one before, and the last has the final say.
void PlayerController::ShowOrder() {
    if (!ShiftKitchen::running) return;
    ShiftKitchen& kitchen = *ShiftKitchen::running;
    if (Food_ID == 0) Food_ID = kitchen.RandomKind();
    for (ShiftLesson* lesson : ShiftLesson::Running()) Food_ID = lesson->OrderKind(GameSetting.total_cus, Food_ID);
    objInitFood = kitchen.CreateOrder(Food_ID, *MenuOrder, idFood);
    for (const int dish : idFood) Tonight::CountIdFoodByType(ID_FOOD_TYPE::Order, dish);
}

int PlayerController::generateRandomNumber(int min, int max) {
    static Remembered<int> lastRandomNumber;
    int drawn = Chance::Range(min, max);
    // One of the other numbers, each as likely as the next.
    if (drawn == lastRandomNumber && max - min > 1) {
        // Drawing from one number fewer and stepping over the last one leaves no gap. From 1 to 3
        // after a 2, it draws 1 or 2, and the 2 becomes 3.
        drawn = Chance::Range(min, max - 1);
        if (drawn >= lastRandomNumber) ++drawn;
    }
    return lastRandomNumber = drawn;
}
