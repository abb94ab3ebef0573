/*
 * Describes the donut shop as tables, which plan gathers and kOpen takes over. A tray puts its
 * food on a place, a pan passes it on to the plate, and the plate's rules say what may be added
 * there. The steps named in the trays, the cooking and the rows lead TutorialRes3 through the
 * first donut. Foods are masks that can be joined with |, so one row can stand for several of
 * them.
 */
#include "kitchens/donut/FoodManage2.h"

#include "kitchens/common/Kitchens.h"
#include "kitchens/donut/TutorialRes3.h"

namespace {
using enum FoodManage2::Products;
using enum RowName;
using enum TutorialRes3::Step;
using Sound = SoundManager;

// clang-format off
constexpr TrayRow kTrays[] = {
    {"BtnVanilla",        Vanilla,        Pan,  &Sound::Sound_Meat, DonutFries},
    {"BtnChocolate",      Chocolate,      PanB, &Sound::Sound_Meat},
    {"BtnSugar",          Sugar,          Dish, &Sound::Sound_TapFood},
    {"BtnJelly",          Jelly,          Dish, &Sound::Sound_TapFood},
    {"BtnChocolateIcing", ChocolateIcing, Dish, &Sound::Sound_TapFood},
    {"BtnSwirl",          Swirl,          Dish, &Sound::Sound_TapFood},
};

// Each pair is a food and what it goes on. Vanilla takes sugar and then jelly, chocolate takes
// icing and then the swirl. Both donuts share the Dish row, and these pairs are what keeps sugar
// off a chocolate one.
constexpr DishRule kDonut[] = {
    {Sugar, Vanilla},
    {Jelly, Sugar},
    {ChocolateIcing, Chocolate},
    {Swirl, ChocolateIcing},
};

// Differs from kChocolate only in doneStep: the first lesson fries a vanilla donut, so only its
// pan announces DonutIsDone.
constexpr Cooking kVanilla{.loop = "donut_frying", .flips = true, .doneStep = DonutIsDone};
constexpr Cooking kChocolate{.loop = "donut_frying", .flips = true};

// The first lesson runs through these rows: BtnVanilla leads to DonutFries, the end of kVanilla to
// DonutIsDone, and the move from Pan to Dish to ServeDonut. PanB names no step, so chocolate
// donuts don't disturb it.
constexpr PlaceRow kRows[] = {
    {.name = Pan,         .product = PanDonut,     .cooking = kVanilla,   .to = Dish, .step = ServeDonut},
    {.name = PanB,        .product = PanDonut,     .cooking = kChocolate, .to = Dish},
    {.name = Dish,        .product = DishDonut,    .rules = kDonut},
    // Unlike other machines, this one waits for a tap, and its food burns.
    {.name = SideMachine, .kind = PlaceRow::Pans,  .product = HoleMachine, .makes = Hole,
     .cooking = {.loop = "donut_frying"}, .to = Side, .fillsAll = true},
    {.name = Side,        .product = Hole,         .mayBeBinned = false},
    {.name = Drinks,      .product = CoffeMachine, .makes = Coffe, .cooking = {.loop = "sound_pouring"}},
};

constexpr Course kCourses[] = {
    {.letter = 'V', .tint = {189, 240, 226}},
    {.letter = 'C', .tint = {189, 240, 226}},
    {.letter = 'H', .tint = {255, 214, 228}},
    {.letter = 'F', .tint = {255, 234, 184}},
};

constexpr DishLayer kLayers[] = {
    {"dish-vanilla", Vanilla},
    {"dish-chocolate", Chocolate},
    {"dish-sugar", Sugar},
    {"dish-jam", Jelly},
    {"dish-icing", ChocolateIcing},
    {"dish-swirl", Swirl},
    {"dish-holes", Hole},
    {"dish-coffee", Coffe},
};

// A sound belongs to a food and a place together: Vanilla has one in Pan and another on Dish.
constexpr OwnSound kSounds[] = {
    {Vanilla,   Pan,         "donut_plop"},
    {Chocolate, PanB,        "donut_plop"},
    {Hole,      SideMachine, "donut_plop"},
    {Vanilla | Chocolate,            Dish, "sound_dish"},
    {Sugar,     Dish,        "donut_sugar"},
    {Jelly | ChocolateIcing | Swirl, Dish, "donut_squeeze"},
};

constexpr Regular kRegulars[] = {
    {"amara",   {"hat-hood", "cape-rain"}},
    {"cyrus"},
    {"hugo",    {"hat-taxi"}},
    {"tilda"},
    {"florian", {"hat-hood-b", "cape-rain-b"}},
    {"dex"},
    {"otto",    {"neckwear"}},
    {"buddy"},
    {"kenji",   {"hat-taxi-b", "neckwear"}},
};
// clang-format on
}  // namespace

constexpr KitchenPlan FoodManage2::plan{
    .restaurant = GameSupport::DONUT,
    .rows = kRows,
    .trays = kTrays,
    .layers = kLayers,
    .courses = kCourses,
    .sounds = kSounds,
    .regulars = kRegulars,
    .lessons = TaughtBy<TutorialRes3>,
};
// A const object at namespace scope is private to its source file, so each kitchen can have its
// own kOpen. The plan is a compile-time constant and is therefore ready before this object is
// built.
const OpenKitchen kOpen(FoodManage2::plan);
