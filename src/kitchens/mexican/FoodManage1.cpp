/*
 * Lays out the cantina, where the wrapping reaches the plate before its meat: a tortilla on Dish
 * and then steak from Pan, a shell on DishB and then mince from PanB. Guacamole and soda come from
 * machines that need no tray. The burrito's trays and pan name the steps that move TutorialRes2
 * along. As elsewhere, plan collects the tables and kOpen is built from it.
 */
#include "kitchens/mexican/FoodManage1.h"

#include "kitchens/common/Kitchens.h"
#include "kitchens/mexican/TutorialRes2.h"

namespace {
using enum FoodManage1::Products;
using enum RowName;
using enum TutorialRes2::Step;
using Sound = SoundManager;

// clang-format off
constexpr TrayRow kTrays[] = {
    {"BtnTortilla", Burrito,     Dish,  &Sound::Sound_Tomato, FrySteak},
    {"BtnSteak",    MeatBurrito, Pan,   &Sound::Sound_Meat,   FillTortilla},
    {"BtnRice",     Rice,        Dish,  &Sound::Sound_Tomato},
    {"BtnShell",    Taco,        DishB, &Sound::Sound_Tomato},
    {"BtnMince",    MeatTaco,    PanB,  &Sound::Sound_TapFood},
    {"BtnSalad",    Salad,       DishB, &Sound::Sound_Tomato},
    {"BtnTomato",   Tomato,      DishB, &Sound::Sound_Tomato},
    {"BtnCheese",   Cheese,      DishB, &Sound::Sound_Tomato},
};

// Steak needs a tortilla under it, and rice needs the steak: the plate goes from Burrito to
// MeatBurrito to Rice, and no step can be skipped.
constexpr DishRule kBurrito[] = {{MeatBurrito, Burrito}, {Rice, MeatBurrito}};
// Once the mince is in the shell, salad, tomato and cheese may follow in any order.
constexpr DishRule kTaco[] = {{MeatTaco, Taco}, {Salad | Tomato | Cheese, MeatTaco}};

constexpr Cooking kSteak{.loop = "mexican_griddle", .boost = 0.25f, .flips = true};
constexpr Cooking kMince{.loop = "mexican_griddle"};

// Pan teaches ServeBurrito when the steak moves to Dish, which is the last move of the first
// lesson. SideMachine names what it makes because no tray loads it, and its guacamole goes on to
// Side, where it can't be binned.
constexpr PlaceRow kRows[] = {
    {.name = Pan,         .product = PanBurrito,      .cooking = kSteak, .to = Dish, .step = ServeBurrito},
    {.name = Dish,        .product = DishBurrito,     .rules = kBurrito},
    {.name = PanB,        .product = PanTaco,         .cooking = kMince, .to = DishB},
    {.name = DishB,       .product = DishTaco,        .rules = kTaco},
    {.name = SideMachine, .product = MachineGuacamol, .makes = Guacamol, .cooking = {.loop = "mexican_mortar"},
     .to = Side, .fillsAll = true},
    {.name = Side,        .product = Guacamol,        .mayBeBinned = false},
    {.name = Drinks,      .product = SodaMachine,     .makes = Soda, .cooking = {.loop = "sound_pouring"}},
};

constexpr Course kCourses[] = {
    {.letter = 'B', .tint = {170, 232, 216}},
    {.letter = 'T', .tint = {196, 212, 255}, .givesWay = true},
    {.letter = 'G', .tint = {255, 208, 226}},
    {.letter = 'S', .tint = {255, 232, 180}},
};

// The third field asks for a food and the fourth rules one out. A tortilla alone is drawn flat;
// once MeatBurrito joins it, the first row drops out and the second takes over. The order of rows
// matters too: Taco and Cheese each have a back and a front picture, with other fillings between
// them.
constexpr DishLayer kLayers[] = {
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

// Burrito and MeatBurrito both sound on Dish, but the mince sounds in PanB and has no row of its
// own for DishB.
constexpr OwnSound kSounds[] = {
    {Burrito,     Dish,  "sound_cheese"},
    {MeatBurrito, Dish,  "sound_dish"},
    {Rice,        Dish,  "icecream_sprinkles"},
    {MeatTaco,    PanB,  "sound_meat"},
    {Taco,        DishB, "mexican_shell"},
    {Salad,       DishB, "sound_salad"},
    {Cheese,      DishB, "sound_cheese"},
};

constexpr Regular kRegulars[] = {
    {"hugo",  {"hat-sombrero", "cape-poncho"}},
    {"ximena"},
    {"dex",   {"neckwear"}},
    {"ruby"},
    {"pip",   {"hat-sombrero-b", "cape-poncho"}},
    {"mateo"},
    {"odile", {"neckwear"}},
    {"rosa"},
    {"milo",  {"cape-poncho-b"}},
};
// clang-format on
}  // namespace

constexpr KitchenPlan FoodManage1::plan{
    .restaurant = GameSupport::MEXICAN,
    .rows = kRows,
    .trays = kTrays,
    .layers = kLayers,
    .courses = kCourses,
    .sounds = kSounds,
    .regulars = kRegulars,
    .lessons = TaughtBy<TutorialRes2>,
};
// Stands below plan and takes it whole, so a table left out of plan never reaches the kitchen.
const OpenKitchen kOpen(FoodManage1::plan);
