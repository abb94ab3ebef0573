#include "kitchens/pizza/FoodManager6.h"

#include "events/goals/AchievementControl.h"
#include "kitchens/common/Kitchens.h"
#include "kitchens/common/MenuBoard.h"
#include "kitchens/pizza/TablePizza.h"
#include "kitchens/pizza/TutorialRes6.h"

namespace {
using enum FoodManager6::Products;
using enum RowName;
using enum TutorialRes6::Step;
using Sound = SoundManager;

constexpr Foods kToppings = Sauce | Mozarella | Peppers | Mushrooms | Pepperoni;

// clang-format off
struct DragButton6 {
    static constexpr TrayRow kTrays[] = {
        {"BtnDough",      BunPizza,  Bench,   &Sound::Sound_TapBreak, SpreadSauce},
        {"BtnSauce",      Sauce,     Bench,   &Sound::Sound_Tomato,   IntoTheOven},
        {"BtnMozzarella", Mozarella, Bench,   &Sound::Sound_Tomato},
        {"BtnPeppers",    Peppers,   Bench,   &Sound::Sound_Tomato},
        {"BtnMushrooms",  Mushrooms, Bench,   &Sound::Sound_Tomato},
        {"BtnPepperoni",  Pepperoni, Bench,   &Sound::Sound_Tomato},
        {"BtnChicken",    Chicken,   Machine, &Sound::Sound_TapFood},
    };
    static constexpr DishRule kPizza[] = {{kToppings, BunPizza}};
};

struct TimeCooking6 {
    static constexpr Cooking kOven{.seconds = &GameSetting.TimePizzaMachine, .loop = "pizza_oven", .boost = 0.25f,
                                   .burntClip = "hotdog_burn", .doneStep = ServePizza};
    static constexpr Cooking kMachine{.seconds = &GameSetting.TimeChicken, .loop = "pizza_fryer"};
    static constexpr Cooking kCoke{.seconds = &GameSetting.TimeSodaPizza, .loop = "sound_pouring", .halvesExactly = true};
};

struct DragOrderFood6 {
    static constexpr PlaceRow kRows[] = {
        {.name = Bench, .kind = PlaceRow::Plates, .object = "PizzaTable", .rules = DragButton6::kPizza, .to = Square_Pan,
         .sound = &Sound::Sound_Meat, .step = Baking, .bin = {.isExplained = false}, .own = Own<TablePizza>},
        {.name = Square_Pan, .kind = PlaceRow::Pans, .object = "Pan", .product = OvenPizza, .count = &GameSetting.Square_Pan_Num,
         .cooking = TimeCooking6::kOven, .to = ListDish_Hotdog, .isServedFrom = true},
        {.name = ListDish_Hotdog, .kind = PlaceRow::Plates, .object = "Dish", .product = DishPizza, .count = &GameSetting.Dish_Hotdog_Num},
        {.name = Machine, .kind = PlaceRow::Machines, .object = "SideMachine", .product = ChickenMachine,
         .cooking = TimeCooking6::kMachine, .to = Fried, .fillsAll = true},
        {.name = Fried, .kind = PlaceRow::Plates, .object = "Side", .product = Chicken, .count = &GameSetting.ChickenMachineUp,
         .bin = {.isAllowed = false}},
        {.name = Coke, .kind = PlaceRow::Glasses, .object = "Drinks", .product = SodaMachine, .makes = SodaPizza,
         .cooking = TimeCooking6::kCoke},
    };
};

struct ShowOrderPizza {
    static constexpr Course kCourses[] = {
        {.letter = 'Z', .tint = {200, 216, 255}, .countServed = AchievementControl::AchievementServePizza},
        {.letter = 'C', .tint = {190, 232, 208}},
        {.letter = 'S', .tint = {255, 232, 180}, .clicks = true},
    };
    static constexpr DishLayer kLayers[] = {
        {"dish-dough", BunPizza},
        {"dish-sauce", Sauce},
        {"dish-mozzarella", Mozarella},
        {"dish-peppers", Peppers},
        {"dish-mushrooms", Mushrooms},
        {"dish-pepperoni", Pepperoni},
        {"dish-chicken", Chicken},
        {"dish-soda", SodaPizza},
    };
    static constexpr WholeOrder kWholeOrders[] = {
        {1, BunPizza | Sauce, false},
        {5, BunPizza | Mozarella | Peppers, true},
        {9, BunPizza | Sauce | Mozarella | Pepperoni, false},
    };
};

constexpr OwnSound kSounds[] = {
    {BunPizza, Bench, "pizza_dough"},
    {BunPizza, Square_Pan, "pizza_peel"},
};
// clang-format on

void MenuPizza(Kitchen& kitchen) {
    static constexpr int kListPizza[] = {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12};
    kitchen.object["MenuBoard"].Add<MenuBoard>(kitchen, kListPizza, MenuBoard::Hidden);
}
}  // namespace

const KitchenPlan FoodManager6::plan{
    .restaurant = GameSupport::PIZZA,
    .rows = DragOrderFood6::kRows,
    .trays = DragButton6::kTrays,
    .layers = ShowOrderPizza::kLayers,
    .courses = ShowOrderPizza::kCourses,
    .toppings = kToppings,
    .wholeOrders = ShowOrderPizza::kWholeOrders,
    .sounds = kSounds,
    .guests = {"enzo", "ottavia"},
    .lessons = TaughtBy<TutorialRes6>,
    .furnish = MenuPizza,
};
const OpenKitchen kOpen(FoodManager6::plan);
