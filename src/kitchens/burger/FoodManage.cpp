#include "kitchens/burger/FoodManage.h"

#include "core/wallet/GameConstan.h"
#include "events/goals/AchievementControl.h"
#include "kitchens/burger/ShowOrderBurger.h"
#include "kitchens/burger/TutorialController.h"
#include "kitchens/common/Kitchens.h"

namespace {
using enum FoodManage::Products;
using enum RowName;
using enum TutorialController::Step;
using Sound = SoundManager;

// clang-format off
struct DragButton {
    static constexpr TrayRow kTrays[] = {
        {"BtnBun",     Bun1,    ListDish_Bugger, &Sound::Sound_Salad,  FryPatty},
        {"BtnPatty",   Meat,    Round_Pan,       &Sound::Sound_Meat,   PattyFries},
        {"BtnCheese",  Chesse,  ListDish_Bugger, &Sound::Sound_Tomato, AboutTheBin},
        {"BtnLettuce", Lectuce, ListDish_Bugger, &Sound::Sound_Salad},
        {"BtnBacon",   Bacon,   ListDish_Bugger, &Sound::Sound_Tomato},
        {"BtnTomato",  Tomato,  ListDish_Bugger, &Sound::Sound_Tomato},
    };
    // A burger is hearty or fresh, never both.
    static constexpr DishRule kBurger[] = {
        {Meat, Bun1},
        {Chesse | Bacon, Meat, Lectuce | Tomato},
        {Lectuce | Tomato, Meat, Chesse | Bacon},
    };
};

struct TimeCooking {
    static constexpr Cooking kMeat{
        .seconds = &GameSetting.TimeMeat, .loop = "burger_grill", .burnsAfter = &GameConstan.TimeBurnItemBurger, .halvesExactly = true,
        .flips = true,
        .doneSound = &Sound::Sound_Meat_Done, .burntSound = &Sound::Sound_Meat_Burn, .doneStep = PattyIsDone};
    static constexpr Cooking kCoke{.seconds = &GameSetting.TimeSoda, .loop = "sound_pouring", .halvesExactly = true};
};

struct DragOderFood {
    static constexpr PlaceRow kRows[] = {
        {.name = Round_Pan, .kind = PlaceRow::Pans, .object = "Pan", .product = PanMeat, .count = &GameSetting.Round_Pan_Num,
         .cooking = TimeCooking::kMeat, .to = ListDish_Bugger, .step = NextMayCome},
        {.name = ListDish_Bugger, .kind = PlaceRow::Plates, .object = "Dish", .product = Disk,
         .count = &GameSetting.Dish_Bugger_Num, .rules = DragButton::kBurger},
        {.name = Coke, .kind = PlaceRow::Glasses, .object = "Drinks", .product = SodaMachine, .makes = Soda,
         .cooking = TimeCooking::kCoke},
    };
};

constexpr Course kCourses[] = {
    {.letter = 'B', .tint = {170, 232, 216}, .countServed = AchievementControl::AchievementServeBurgers},
    {.letter = 'S', .tint = {255, 232, 180}, .clicks = true},
};

constexpr DishLayer kLayers[] = {
    {"dish-bun-bottom", Bun1},
    {"dish-patty", Meat},
    {"dish-cheese", Chesse},
    {"dish-lettuce", Lectuce},
    {"dish-bacon", Bacon},
    {"dish-tomato", Tomato},
    {"dish-bun-top", Bun1, Meat},
    {"dish-tomato-top", Tomato},
    {"dish-soda", Soda},
};

constexpr OwnSound kSounds[] = {
    {Bun1, ListDish_Bugger, "burger_bun"},
    {Soda, Coke, "burger_fizz"},
};
// clang-format on
}  // namespace

const KitchenPlan FoodManage::plan{
    .restaurant = GameSupport::BURGER,
    .rows = DragOderFood::kRows,
    .trays = DragButton::kTrays,
    .layers = kLayers,
    .courses = kCourses,
    .toppings = Chesse | Lectuce | Bacon | Tomato,
    .sounds = kSounds,
    .guests = {"peggy", "buddy"},
    .lessons = TaughtBy<TutorialController>,
    .furnish = [](Kitchen& kitchen) { kitchen.composer = kitchen.object.Add<ShowOrderBurger>(kitchen); },
};
const OpenKitchen kOpen(FoodManage::plan);
