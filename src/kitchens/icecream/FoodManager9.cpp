/*
 * Sets up the ice-cream parlour as two lines that don't mix: waffles go from Pan to Dish, cookies
 * from PanB to DishB, and each plate has its own rules. What was baked comes first, then the
 * scoop, then what goes on top. Only the waffle's line names lesson steps, which drive
 * TutorialRes9. Products, row names and steps are all brought into one scope, so no two of them
 * may share a name.
 */
#include "kitchens/icecream/FoodManager9.h"

#include "kitchens/common/Kitchens.h"
#include "kitchens/icecream/TutorialRes9.h"

namespace {
using enum FoodManager9::Products;
using enum RowName;
using enum TutorialRes9::Step;
using Sound = SoundManager;

// clang-format off
constexpr TrayRow kTrays[] = {
    {"BtnBatter",     Waffle,      Pan,   &Sound::Sound_Meat,   TakeOutWaffle},
    {"BtnVanilla",    CreamWaffle, Dish,  &Sound::Sound_Tomato, ServeWaffle},
    {"BtnSauce",      Sauce,       Dish,  &Sound::Sound_Tomato},
    {"BtnCherry",     Cherry,      Dish,  &Sound::Sound_Tomato},
    {"BtnDough",      CookieDough, PanB,  &Sound::Sound_Meat},
    {"BtnStrawberry", CreamCookie, DishB, &Sound::Sound_Tomato},
    {"BtnChocolate",  Chocolate,   DishB, &Sound::Sound_Tomato},
    {"BtnSprinkles",  Sprinkes,    DishB, &Sound::Sound_Tomato},
};

// The toppings ask for the scoop and the scoop asks for the waffle, so sauce has no place on a
// bare waffle. Sauce and cherry don't ask for each other and may come in either order.
constexpr DishRule kWaffle[] = {{CreamWaffle, Waffle}, {Sauce | Cherry, CreamWaffle}};
constexpr DishRule kCookie[] = {{CreamCookie, CookieDough}, {Chocolate | Sprinkes, CreamCookie, Chocolate | Sprinkes}};

// There is no doneStep, because TakeOutWaffle already begins when the batter is poured and itself
// waits for the food.
constexpr Cooking kIron{.loop = "icecream_iron"};
constexpr Cooking kOven{.loop = "icecream_oven", .boost = 0.25f};

// In the lesson BtnBatter leads to TakeOutWaffle, the move from Pan to Dish to AddScoop, and
// BtnVanilla to ServeWaffle.
constexpr PlaceRow kRows[] = {
    {.name = Pan,    .product = PanWaffle,   .cooking = kIron, .to = Dish, .step = AddScoop},
    {.name = Dish,   .product = DishWaffle,  .rules = kWaffle},
    {.name = PanB,   .product = PanCookie,   .cooking = kOven, .to = DishB},
    {.name = DishB,  .product = DishCookie,  .rules = kCookie},
    {.name = Drinks, .product = BeerMachine, .makes = Beer, .cooking = {.loop = "sound_pouring"}},
};

constexpr Course kCourses[] = {
    {.letter = 'W', .tint = {189, 240, 226}},
    {.letter = 'C', .tint = {198, 220, 255}},
    {.letter = 'D', .tint = {255, 234, 184}},
};

// One list serves both plates. That works because the two scoops, CreamWaffle and CreamCookie, are
// separate products with a picture each.
constexpr DishLayer kLayers[] = {
    {"dish-waffle", Waffle},
    {"dish-vanilla", CreamWaffle},
    {"dish-sauce", Sauce},
    {"dish-cherry", Cherry},
    {"dish-cookie", CookieDough},
    {"dish-strawberry", CreamCookie},
    {"dish-chocolate", Chocolate},
    {"dish-sprinkles", Sprinkes},
    {"dish-soda", Beer},
};

// Waffle and CookieDough have two rows each, one for the place where they are baked and one for
// the plate they move to.
constexpr OwnSound kSounds[] = {
    {Waffle,      Pan,   "batter_pours"},
    {Waffle,      Dish,  "deli_crust"},
    {CreamWaffle, Dish,  "icecream_scoop"},
    {Sauce,       Dish,  "sound_tapKetchup"},
    {CookieDough, PanB,  "sound_tapbreak"},
    {CookieDough, DishB, "deli_crust"},
    {CreamCookie, DishB, "icecream_scoop"},
    {Chocolate,   DishB, "sound_tapKetchup"},
    {Sprinkes,    DishB, "icecream_sprinkles"},
};

constexpr Regular kRegulars[] = {
    {"milo",   {"hat-bobble-b", "coat-puffer"}},
    {"ingrid"},
    {"gus",    {"hat-chullo", "coat-puffer-b"}},
    {"odette", {"neckwear"}},
    {"pip"},
    {"bruno"},
    {"rosa",   {"hat-bobble", "neckwear"}},
    {"yumi",   {"neckwear"}},
    {"mateo",  {"hat-chullo-b", "neckwear"}},
};
// clang-format on
}  // namespace

// Designated fields have to keep the order in which KitchenPlan declares them, or this won't
// compile.
constexpr KitchenPlan FoodManager9::plan{
    .restaurant = GameSupport::ICE_CREAM,
    .rows = kRows,
    .trays = kTrays,
    .layers = kLayers,
    .courses = kCourses,
    .sounds = kSounds,
    .regulars = kRegulars,
    .lessons = TaughtBy<TutorialRes9>,
};
const OpenKitchen kOpen(FoodManager9::plan);
