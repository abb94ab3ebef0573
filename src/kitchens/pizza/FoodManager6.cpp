/*
 * Sets up the pizzeria, whose pizzas take one stop more than other dishes: they are topped on
 * Bench, baked in Pan and only then served. TablePizza runs the bench, since a tap there can mean
 * either baking or throwing away. Chicken goes from its tray through SideMachine to Side, apart
 * from the pizzas. Besides the tables, plan carries MenuPizza, which adds the menu board to the
 * kitchen.
 */
#include "kitchens/pizza/FoodManager6.h"

#include "kitchens/common/Kitchens.h"
#include "kitchens/common/MenuBoard.h"
#include "kitchens/pizza/TablePizza.h"
#include "kitchens/pizza/TutorialRes6.h"

namespace {
using enum FoodManager6::Products;
using enum RowName;
using enum TutorialRes6::Step;
using Sound = SoundManager;

// Chicken is left out because it never goes on a pizza.
constexpr Foods kToppings = Sauce | Mozarella | Peppers | Mushrooms | Pepperoni;

// clang-format off
constexpr TrayRow kTrays[] = {
    {"BtnDough",      BunPizza,  Bench,       &Sound::Sound_TapBreak, SpreadSauce},
    {"BtnSauce",      Sauce,     Bench,       &Sound::Sound_Tomato,   IntoTheOven},
    {"BtnMozzarella", Mozarella, Bench,       &Sound::Sound_Tomato},
    {"BtnPeppers",    Peppers,   Bench,       &Sound::Sound_Tomato},
    {"BtnMushrooms",  Mushrooms, Bench,       &Sound::Sound_Tomato},
    {"BtnPepperoni",  Pepperoni, Bench,       &Sound::Sound_Tomato},
    {"BtnChicken",    Chicken,   SideMachine, &Sound::Sound_TapFood},
};

// Sauce counts as a topping like the others, so the rule lets mozzarella go straight on bare
// dough. Only the dough has to be there first.
constexpr DishRule kPizza[] = {{kToppings, BunPizza}};

// The end of baking moves the lesson from Baking to ServePizza.
constexpr Cooking kOven{.loop = "pizza_oven", .boost = 0.25f, .burntSound = "hotdog_burn", .doneStep = ServePizza};

// In the lesson BtnDough leads to SpreadSauce, BtnSauce to IntoTheOven, and the move from Bench to
// Pan to Baking. Pan is served from directly, which is why the ServePizza step points at Pan0 and
// not at a dish. SideMachine has no .makes, as BtnChicken brings its food.
constexpr PlaceRow kRows[] = {
    {.name = Bench,       .object = "PizzaTable",    .rules = kPizza, .to = Pan, .sound = &Sound::Sound_Meat, .step = Baking,
     .own = Own<TablePizza>},
    {.name = Pan,         .product = OvenPizza,      .cooking = kOven, .to = Dish, .isServedFrom = true},
    {.name = Dish,        .product = DishPizza},
    {.name = SideMachine, .product = ChickenMachine, .cooking = {.loop = "pizza_fryer"}, .to = Side, .fillsAll = true},
    {.name = Side,        .product = Chicken,        .mayBeBinned = false},
    {.name = Drinks,      .product = SodaMachine,    .makes = SodaPizza, .cooking = {.loop = "sound_pouring"}},
};

constexpr Course kCourses[] = {
    {.letter = 'Z', .tint = {200, 216, 255}},
    {.letter = 'C', .tint = {190, 232, 208}},
    {.letter = 'S', .tint = {255, 232, 180}},
};

// TablePizza asks for these same layers with "-raw" added, so a new topping has to be thought of
// in both its raw and its baked look.
constexpr DishLayer kLayers[] = {
    {"dish-dough", BunPizza},
    {"dish-sauce", Sauce},
    {"dish-mozzarella", Mozarella},
    {"dish-peppers", Peppers},
    {"dish-mushrooms", Mushrooms},
    {"dish-pepperoni", Pepperoni},
    {"dish-chicken", Chicken},
    {"dish-soda", SodaPizza},
};

constexpr OwnSound kSounds[] = {
    {BunPizza,  Bench, "pizza_dough"},
    {Sauce,     Bench, "sound_tapKetchup"},
    {Mozarella, Bench, "sound_cheese"},
    {BunPizza,  Pan,   "pizza_peel"},
};

constexpr Regular kRegulars[] = {
    {"milo",    {"hat-scooter"}},
    {"enzo"},
    {"isla",    {"hat-boat", "neckwear"}},
    {"ottavia"},
    {"florian", {"hat-scooter-b"}},
    {"otto",    {"neckwear"}},
    {"peggy"},
    {"gus",     {"hat-boat-b", "neckwear"}},
    {"ximena",  {"neckwear"}},
};
// clang-format on

void MenuPizza(Kitchen& kitchen) {
    // Static, so that the list outlives this call and a board that keeps referring to it still
    // finds it.
    static constexpr int kListPizza[] = {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12};
    kitchen.object["MenuBoard"].Add<MenuBoard>(kitchen, kListPizza, MenuBoard::Hidden);
}
}  // namespace

constexpr KitchenPlan FoodManager6::plan{
    .restaurant = GameSupport::PIZZA,
    .rows = kRows,
    .trays = kTrays,
    .layers = kLayers,
    .courses = kCourses,
    .sounds = kSounds,
    .regulars = kRegulars,
    .lessons = TaughtBy<TutorialRes6>,
    .furnish = MenuPizza,
};
const OpenKitchen kOpen(FoodManager6::plan);
