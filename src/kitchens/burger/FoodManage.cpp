/*
 * Describes the burger kitchen as data: trays, rows of places, rules for building a dish,
 * pictures, sounds and guests. The tables are tied together by product and row names, so a topping
 * such as bacon appears in the trays, rules, layers and sounds alike. plan gathers the tables, and
 * kOpen passes it on while the program starts.
 */
#include "kitchens/burger/FoodManage.h"

#include "core/state/GameSetting.h"
#include "kitchens/burger/ShowOrderBurger.h"
#include "kitchens/burger/TutorialController.h"
#include "kitchens/common/Kitchens.h"

namespace {
using enum FoodManage::Products;
using enum RowName;
using enum TutorialController::Step;
using Sound = SoundManager;

// clang-format off
constexpr TrayRow kTrays[] = {
    {"BtnBun",     Bun1,    Dish, &Sound::Sound_Salad,  FryPatty},
    {"BtnPatty",   Meat,    Pan,  &Sound::Sound_Meat,   PattyFries},
    {"BtnCheese",  Chesse,  Dish, &Sound::Sound_Tomato, ServeBurger},
    {"BtnLettuce", Lectuce, Dish, &Sound::Sound_Salad},
    {"BtnBacon",   Bacon,   Dish, &Sound::Sound_Tomato},
    {"BtnTomato",  Tomato,  Dish, &Sound::Sound_Tomato},
};

// A burger is hearty or fresh, never both.
constexpr DishRule kBurger[] = {
    {Meat, Bun1},
    {Chesse | Bacon, Meat, Lectuce | Tomato},
    {Lectuce | Tomato, Meat, Chesse | Bacon},
};

// burnsAfter holds the address of the setting and not its value, so the time can still change
// after this table is built.
constexpr Cooking kPatty{.loop = "burger_grill", .burnsAfter = &GameSetting.TimeBurnItemBurger, .halvesExactly = true,
                         .flips = true, .doneSound = &Sound::Sound_Meat_Done, .doneStep = PattyIsDone};

// A patty moves on from a pan to a dish. The drink's cooking names no time to burn, only its
// sound.
constexpr PlaceRow kRows[] = {
    {.name = Pan,    .product = PanMeat,     .cooking = kPatty, .to = Dish, .step = AddCheese},
    {.name = Dish,   .product = Disk,        .rules = kBurger},
    {.name = Drinks, .product = SodaMachine, .makes = Soda, .cooking = {.loop = "sound_pouring"}},
};

// ShowOrderBurger looks for these letters in the kinds of orders to tell burgers from sodas, so a
// letter changed here must change there too.
constexpr Course kCourses[] = {
    {.letter = 'B', .tint = {170, 232, 216}},
    {.letter = 'S', .tint = {255, 232, 180}},
};

// Listed from the bottom up. The bun appears twice: its lower half needs the bun alone, its top
// needs the meat as well.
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
    {Bun1,           Dish,   "burger_bun"},
    {Meat,           Dish,   "sound_dish"},
    {Chesse | Bacon, Dish,   "sound_cheese"},
    {Soda,           Drinks, "burger_fizz"},
};

constexpr Regular kRegulars[] = {
    {"milo"},
    {"peggy"},
    {"gus",  {"hat-soda"}},
    {"dex"},
    {"lola"},
    {"ruby"},
    {"hugo", {"hat-cap"}},
    {"buddy"},
    {"amara"},
};
// clang-format on
}  // namespace

// furnish makes ShowOrderBurger the kitchen's composer, which is how the lessons get orders of
// their own.
constexpr KitchenPlan FoodManage::plan{
    .restaurant = GameSupport::BURGER,
    .rows = kRows,
    .trays = kTrays,
    .layers = kLayers,
    .courses = kCourses,
    .sounds = kSounds,
    .regulars = kRegulars,
    .lessons = TaughtBy<TutorialController>,
    .furnish = [](Kitchen& kitchen) { kitchen.composer = kitchen.object.Add<ShowOrderBurger>(kitchen); },
};
// Constructed at program start; plan is a compile-time constant, so it is complete by then.
const OpenKitchen kOpen(FoodManage::plan);
