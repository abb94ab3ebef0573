/*
 * Registers a scene for each kitchen plan and fills its canvas when it is built. The pictures to
 * load come in two lists: one is put together from the plan at registration, the other by
 * PicturesOfTonight from the settings of the evening. KitchenScene sets up the parts in an order
 * in which later ones can rely on earlier ones, and ends by announcing the kitchen so that
 * features can join it.
 */
#include "scenes/Kitchens.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "core/state/SetData.h"
#include "core/streets/Streets.h"
#include "core/support/Registration.h"
#include "core/wallet/LevelStars.h"
#include "engine/stage/Scenes.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/Kitchens.h"
#include "level/GameManage.h"
#include "scenes/CounterWithGuests.h"
#include "scenes/LevelScreens.h"
#include "scenes/Scenery.h"

namespace {
std::string PicturesOf(std::string_view figure) { return "figures/" + std::string(figure) + "/"; }

std::vector<std::string> PicturesOf(const KitchenPlan& plan, const std::string& place) {
    std::vector<std::string> pictures{"parts/",        place + "/",       "interface/",       "covers/",
                                      "fx/",           "screens/top-bar", "screens/customer", "screens/cooking-clock",
                                      "screens/combo", "screens/lesson",  "screens/level-"};
    for (const Regular& guest : plan.regulars) pictures.push_back(PicturesOf(guest.figure));
    pictures.push_back(PicturesOf("chef"));
    return pictures;
}

// The pictures of the lucky box and of other things that a win shows. They are loaded with the kitchen, as loading them
// during the win would make it stutter.
std::vector<std::string> PicturesOfTheWin() {
    // An evening without guests adds nothing for the win.
    if (!GameSetting.hasGuests) return {};
    std::vector<std::string> pictures;
    if (GameSetting.Num_Class == LevelStars::kMost)
        pictures = {"events/lucky-", "screens/lucky-box", "large/interface/"};
    const Restaurant& restaurant = GameSetting.ChosenRestaurant();
    // The two conditions are independent. The last level with Num_Class at kMost needs the
    // pictures of the lucky box and of the feast, an earlier level with a lower Num_Class needs
    // neither, and the list stays empty.
    if (GameSetting.Num_Levels != restaurant.lastLevel) return pictures;
    pictures.emplace_back("feast/");
    // Addresses are compared, so this relies on ChosenRestaurant returning a reference into
    // Restaurants and not a copy. The last restaurant has no next one, and asks for the houses by
    // the common beginning of their names instead of for its own street's house.
    pictures.push_back(&restaurant == &Restaurants.back() ? "map/parts/house-" : Street::Of(restaurant).House());
    return pictures;
}

// Starts from the pictures of the win and appends to them, so an empty result there is no obstacle
// to the mood, the night visitors or the dark.
std::vector<std::string> PicturesOfTonight() {
    std::vector<std::string> pictures = PicturesOfTheWin();
    if (GameSetting.hasMood) pictures.push_back(Scenery::Props());
    if (GameSetting.isEndlessLv)
        for (const std::string_view visitor : kNightVisitors) pictures.push_back(PicturesOf(visitor));
    std::ranges::move(Scenery::PicturesOfTheDark(), std::back_inserter(pictures));
    return pictures;
}
}  // namespace

void KitchenScene(Object& canvas, const KitchenPlan& plan) {
    canvas.Add<SetData>();  // comes first: what the player has bought decides what stands in the kitchen
    canvas.Add<Kitchen>(plan);
    const Restaurant& restaurant = RestaurantOf(plan.restaurant);
    Scenery::Set(canvas);
    CounterWithGuests(canvas, restaurant.place, plan.regulars);
    LevelScreens(canvas);
    canvas.Add<GameManage>();  // comes last: it finds the counter, the guests and the windows by their names
    KitchenIsBuilt(canvas, restaurant);
}

const Registration kKitchens([] {
    for (const KitchenPlan* plan : KitchenPlans()) {
        const Restaurant& restaurant = RestaurantOf(plan->restaurant);
        const std::string place(restaurant.place);
        // The lambda keeps only the pointer, so the plan must outlive the registration. PicturesOf
        // is called at once, while PicturesOfTonight is handed over uncalled, because the settings
        // it reads belong to a particular evening.
        Scenes::Register({restaurant.KitchenScene(), "kitchen/" + place, "screens/kitchen-" + place,
                          [plan](Object& canvas) { KitchenScene(canvas, *plan); }, PicturesOf(*plan, place),
                          PicturesOfTonight});
    }
});
