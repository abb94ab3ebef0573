#include "scenes/Kitchens.h"

#include "core/state/SetData.h"
#include "core/support/Registration.h"
#include "engine/stage/Scenes.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/Kitchens.h"
#include "scenes/LevelScreens.h"
#include "scenes/Shift.h"

void KitchenScene(Object& canvas, const KitchenPlan& plan) {
    canvas.Add<SetData>();  // first: what the player has bought decides what stands in the kitchen
    canvas.Add<Kitchen>(plan);
    std::vector<std::string_view> guests(plan.guests.begin(), plan.guests.end());
    std::erase(guests, "");
    LevelScreens(canvas, Shift(canvas, guests));
}

const Registration kKitchens([] {
    for (const KitchenPlan* plan : KitchenPlans()) {
        const Restaurant& restaurant = RestaurantOf(plan->restaurant);
        const std::string place(restaurant.place);
        Scenes::Register(
            {restaurant.KitchenScene(),
             "kitchen/" + place,
             "screens/kitchen-" + place,
             [plan](Object& canvas) { KitchenScene(canvas, *plan); },
             {"parts/", place + "/", "interface/", "figures/", "fx/", "screens/top-bar", "screens/customer",
              "screens/cooking-clock", "screens/combo", "screens/lesson", "screens/level-"}});
    }
});
