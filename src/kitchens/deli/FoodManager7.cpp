/*
 * Describes the deli as constant tables, which one plan gathers and hands over when the program
 * starts. A tray names the row its food goes to, and a row names in .to where its food is passed
 * on. So a bun goes through Pan to Dish, where ham and the rest join it straight from their trays;
 * a donut goes through PanB to DishB, and soup through SideMachine to Side.
 */
#include "kitchens/deli/FoodManager7.h"

#include "kitchens/common/Kitchens.h"
#include "kitchens/deli/TutorialRes7.h"

namespace {
using enum FoodManager7::Products;
using enum RowName;
using enum TutorialRes7::Step;
using Sound = SoundManager;

// clang-format off
constexpr TrayRow kTrays[] = {
    {"BtnBun",    Bun,    Pan,         &Sound::Sound_Meat, BreadToasts},
    {"BtnMeat",   Meat,   Dish,        &Sound::Sound_Dish, AddSalad},
    {"BtnSalad",  Salad,  Dish,        &Sound::Sound_Dish, ServeSandwich},
    {"BtnCheese", Cheese, Dish,        &Sound::Sound_Dish},
    {"BtnTomato", Tomato, Dish,        &Sound::Sound_Dish},
    {"BtnDonut",  Donut,  PanB,        &Sound::Sound_TapFood},
    {"BtnSoup",   Soup,   SideMachine, &Sound::Sound_TapFood},
};

// Ham is paired with the bun, and salad, cheese and tomato with ham, which is the order in which a
// sandwich is built.
constexpr DishRule kSandwich[] = {{Meat, Bun}, {Salad | Cheese | Tomato, Meat}};

constexpr Cooking kBread{.loop = "deli_oven", .burntSound = "meat_burn", .doneStep = BreadIsDone};
constexpr Cooking kDonut{.loop = "deli_frying", .boost = 0.25f, .flips = true, .burntSound = "hotdog_burn"};

// Rows without .to are those where a tap offers the food to a guest; the others pass it on. Drinks
// has no tray, as it names what it makes itself.
constexpr PlaceRow kRows[] = {
    {.name = Pan,         .product = BunPan,       .cooking = kBread, .to = Dish, .step = AddHam},
    {.name = Dish,        .product = SandwichDish, .rules = kSandwich},
    {.name = PanB,        .product = DonutPan,     .cooking = kDonut, .to = DishB},
    {.name = DishB,       .product = DonutDish},
    {.name = SideMachine, .product = SoupMachine,  .cooking = {.loop = "sound_brewing"}, .to = Side, .fillsAll = true},
    {.name = Side,        .product = Soup,         .mayBeBinned = false},
    {.name = Drinks,      .product = SodaMachine,  .makes = Soda, .cooking = {.loop = "sound_pouring"}},
};

constexpr Course kCourses[] = {
    {.letter = 'W', .tint = {198, 220, 255}},
    {.letter = 'D', .tint = {189, 240, 226}},
    {.letter = 'P', .tint = {226, 210, 255}},
    {.letter = 'S', .tint = {255, 234, 184}},
};

// Bread, salad and cheese are listed twice, so that one portion gives a picture on either side of
// the ham.
constexpr DishLayer kLayers[] = {
    {"dish-salad-back", Salad},
    {"dish-cheese-back", Cheese},
    {"dish-bread", Bun},
    {"dish-ham", Meat},
    {"dish-salad", Salad},
    {"dish-cheese", Cheese},
    {"dish-bread-top", Bun},
    {"dish-tomato", Tomato},
    {"dish-donut", Donut},
    {"dish-soup", Soup},
    {"dish-soda", Soda},
};

// A sound found here for the food and its row is heard instead of the tray's own. The bun has two,
// one for the pan and one for the plate.
constexpr OwnSound kSounds[] = {
    {Bun,           Dish, "deli_crust"},
    {Bun,           Pan,  "sound_tapbreak"},
    {Meat | Cheese, Dish, "sound_cheese"},
    {Salad,         Dish, "sound_salad"},
    {Tomato,        Dish, "sound_tomato"},
};

constexpr Regular kRegulars[] = {
    {"lola",  {"coat-apron"}},
    {"odile"},
    {"mateo", {"hat-flat", "coat-apron"}},
    {"ottavia"},
    {"isla",  {"hat-news", "neckwear"}},
    {"tariq"},
    {"ruby",  {"coat-apron"}},
    {"odette"},
    {"hugo",  {"hat-news-b"}},
};
// clang-format on
}  // namespace

constexpr KitchenPlan FoodManager7::plan{
    .restaurant = GameSupport::DELI,
    .rows = kRows,
    .trays = kTrays,
    .layers = kLayers,
    .courses = kCourses,
    .sounds = kSounds,
    .regulars = kRegulars,
    .lessons = TaughtBy<TutorialRes7>,
};
// The plan is a compile-time constant, so it is ready before this object is built, whatever the
// order in which globals start.
const OpenKitchen kOpen(FoodManager7::plan);
