#include "kitchens/mexican/FoodManage1.h"

#include "core/state/KitchenStores.h"
#include "events/goals/AchievementControl.h"
#include "kitchens/common/Kitchens.h"
#include "kitchens/mexican/TutorialRes2.h"

namespace {
using enum FoodManage1::Products;
using enum RowName;
using enum TutorialRes2::Step;
using Sound = SoundManager;

// clang-format off
struct DragButton1 {
    static constexpr TrayRow kTrays[] = {
        {"BtnTortilla", Burrito,     ListDish_Bugger, &Sound::Sound_Tomato, FrySteak},
        {"BtnSteak",    MeatBurrito, Round_Pan,       &Sound::Sound_Meat,   FillTortilla},
        {"BtnRice",     Rice,        ListDish_Bugger, &Sound::Sound_Tomato},
        {"BtnShell",    Taco,        ListDish_Hotdog, &Sound::Sound_Tomato},
        {"BtnMince",    MeatTaco,    Square_Pan,      &Sound::Sound_TapFood},
        {"BtnSalad",    Salad,       ListDish_Hotdog, &Sound::Sound_Tomato},
        {"BtnTomato",   Tomato,      ListDish_Hotdog, &Sound::Sound_Tomato},
        {"BtnCheese",   Cheese,      ListDish_Hotdog, &Sound::Sound_Tomato},
    };
    static constexpr DishRule kBurrito[] = {{MeatBurrito, Burrito}, {Rice, MeatBurrito}};
    static constexpr DishRule kTaco[] = {{MeatTaco, Taco}, {Salad | Tomato | Cheese, MeatTaco}};
};

struct TimeCooking1 {
    static constexpr Cooking kBurrito{.seconds = &MexicanData.TimeBurrito, .loop = "mexican_griddle", .boost = 0.25f, .flips = true};
    static constexpr Cooking kTaco{.seconds = &MexicanData.TimeTaco, .loop = "mexican_griddle"};
    static constexpr Cooking kGuacamol{.seconds = &MexicanData.TimeMachineGuacamol, .loop = "mexican_mortar"};
    static constexpr Cooking kCoke{.seconds = &MexicanData.TimeSoda, .loop = "sound_pouring", .halvesExactly = true};
};

struct DragOderFood1 {
    static constexpr PlaceRow kRows[] = {
        {.name = Round_Pan, .kind = PlaceRow::Pans, .object = "Pan", .product = PanBurrito, .count = &GameSetting.Round_Pan_Num,
         .cooking = TimeCooking1::kBurrito, .to = ListDish_Bugger, .step = ServeBurrito},
        {.name = ListDish_Bugger, .kind = PlaceRow::Plates, .object = "Dish", .product = DishBurrito,
         .count = &GameSetting.Dish_Bugger_Num, .rules = DragButton1::kBurrito},
        {.name = Square_Pan, .kind = PlaceRow::Pans, .object = "PanB", .product = PanTaco, .count = &GameSetting.Square_Pan_Num,
         .cooking = TimeCooking1::kTaco, .to = ListDish_Hotdog},
        {.name = ListDish_Hotdog, .kind = PlaceRow::Plates, .object = "DishB", .product = DishTaco,
         .count = &GameSetting.Dish_Hotdog_Num, .rules = DragButton1::kTaco},
        {.name = Machine, .kind = PlaceRow::Machines, .object = "SideMachine", .product = MachineGuacamol, .makes = Guacamol,
         .cooking = TimeCooking1::kGuacamol, .to = Fried, .fillsAll = true},
        {.name = Fried, .kind = PlaceRow::Plates, .object = "Side", .product = Guacamol,
         .count = &MexicanData.GuacamolMachineUp, .bin = {.isAllowed = false}},
        {.name = Coke, .kind = PlaceRow::Glasses, .object = "Drinks", .product = SodaMachine, .makes = Soda,
         .cooking = TimeCooking1::kCoke},
    };
};

struct ShowOrderMexican {
    static constexpr Course kCourses[] = {
        {.letter = 'B', .tint = {170, 232, 216}, .countServed = AchievementControl::AchievementServeQuesadillas},
        {.letter = 'T', .tint = {196, 212, 255}, .countServed = AchievementControl::AchievementServeTaco, .takesTurns = true},
        {.letter = 'G', .tint = {255, 208, 226}},
        {.letter = 'S', .tint = {255, 232, 180}, .clicks = true},
    };
    static constexpr DishLayer kLayers[] = {
        {"dish-tortilla-flat", Burrito, 0, MeatBurrito},
        {"dish-tortilla", Burrito, MeatBurrito},
        {"dish-steak", MeatBurrito},
        {"dish-rice", Rice},
        {"dish-shell-back", Taco},
        {"dish-mince", MeatTaco},
        {"dish-salad", Salad},
        {"dish-cheese-back", Cheese},
        {"dish-tomato", Tomato},
        {"dish-shell-front", Taco},
        {"dish-cheese-front", Cheese},
        {"dish-guacamole", Guacamol},
        {"dish-soda", Soda},
    };
    static constexpr WholeOrder kWholeOrders[] = {{4, Taco | MeatTaco | Salad, false}};
};

constexpr OwnSound kSounds[] = {
    {Taco, ListDish_Hotdog, "mexican_shell"},
};
// clang-format on
}  // namespace

const KitchenPlan FoodManage1::plan{
    .restaurant = GameSupport::MEXICAN,
    .rows = DragOderFood1::kRows,
    .trays = DragButton1::kTrays,
    .layers = ShowOrderMexican::kLayers,
    .courses = ShowOrderMexican::kCourses,
    .toppings = Rice | Salad | Tomato | Cheese,
    .wholeOrders = ShowOrderMexican::kWholeOrders,
    .sounds = kSounds,
    .guests = {"ximena", "mateo"},
    .lessons = TaughtBy<TutorialRes2>,
};
const OpenKitchen kOpen(FoodManage1::plan);
