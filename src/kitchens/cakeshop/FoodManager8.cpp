/*
 * Describes a whole kitchen as constant tables and hands them over as one plan. Food goes from a
 * tray to a pan or dish, moves along a row's .to, and finds its pictures and sounds by its food
 * flags. Trays and rows also name tutorial steps, so the lesson in TutorialRes8 advances as the
 * player cooks.
 */
#include "kitchens/cakeshop/FoodManager8.h"

#include "kitchens/cakeshop/TutorialRes8.h"
#include "kitchens/common/Kitchens.h"

namespace {
using enum FoodManager8::Products;
using enum RowName;
using enum TutorialRes8::Step;
using Sound = SoundManager;

// clang-format off
constexpr TrayRow kTrays[] = {
    {"BtnBatter",     Vanilla,        Pan,  &Sound::Sound_Meat,   TakeOutSponge},
    {"BtnChocolate",  ChocolateIcing, Dish, &Sound::Sound_Tomato, ServeCake},
    {"BtnPink",       PinkIcing,      Dish, &Sound::Sound_Tomato},
    {"BtnWhite",      WhiteIcing,     Dish, &Sound::Sound_Tomato},
    {"BtnStrawberry", Strawberry,     Dish, &Sound::Sound_Tomato},
    {"BtnFlake",      ChocolateFlake, Dish, &Sound::Sound_Tomato},
    {"BtnBlueberry",  BlueBurry,      Dish, &Sound::Sound_Tomato},
    {"BtnDough",      Canolli,        PanB, &Sound::Sound_Meat,   TakeOutCanolli},
};

// A sponge gets one icing, and then only the topping that belongs on it.
constexpr Foods kIcings = ChocolateIcing | PinkIcing | WhiteIcing;
// The third field bars a second icing. A sponge with PinkIcing thus takes ChocolateFlake, but
// neither Strawberry, which needs ChocolateIcing, nor WhiteIcing.
constexpr DishRule kCake[] = {
    {kIcings, Vanilla, kIcings},
    {Strawberry, ChocolateIcing},
    {ChocolateFlake, PinkIcing},
    {BlueBurry, WhiteIcing},
};

constexpr Cooking kSponge{.loop = "cakeshop_oven"};
constexpr Cooking kCanolli{.loop = "cakeshop_frying", .boost = 0.25f, .flips = true};

// Sponges go from Pan to Dish, cannoli from PanB to DishB; rows without .to pass nothing on.
// Drinks makes Cream itself, so no tray lists it. AllLearnt on PanB is what ends the first day's
// lesson.
constexpr PlaceRow kRows[] = {
    {.name = Pan,    .product = PanCake,      .cooking = kSponge,  .to = Dish,  .step = IceCake},
    {.name = Dish,   .product = DishCake,     .rules = kCake},
    {.name = PanB,   .product = PanCanolli,   .cooking = kCanolli, .to = DishB, .step = AllLearnt},
    {.name = DishB,  .product = DishCanolli},
    {.name = Drinks, .product = CreamMachine, .makes = Cream, .cooking = {.loop = "cakeshop_piping"}},
};

constexpr Course kCourses[] = {
    {.letter = 'K', .tint = {196, 242, 232}},
    {.letter = 'N', .tint = {224, 210, 252}},
    {.letter = 'R', .tint = {255, 214, 228}},
};

// One flag per picture covers the combinations: Vanilla with PinkIcing and ChocolateFlake matches
// dish-sponge, dish-pink and dish-flake.
constexpr DishLayer kLayers[] = {
    {"dish-sponge", Vanilla},
    {"dish-chocolate", ChocolateIcing},
    {"dish-pink", PinkIcing},
    {"dish-white", WhiteIcing},
    {"dish-strawberry", Strawberry},
    {"dish-flake", ChocolateFlake},
    {"dish-blueberry", BlueBurry},
    {"dish-cannoli", Canolli},
    {"dish-cream", Cream},
};

// Food and row together pick a sound, so Vanilla has one in Pan and another in Dish.
constexpr OwnSound kSounds[] = {
    {Vanilla,                                 Pan,  "batter_pours"},
    {ChocolateIcing | PinkIcing | WhiteIcing, Dish, "donut_squeeze"},
    {ChocolateFlake,                          Dish, "icecream_sprinkles"},
    {Vanilla,                                 Dish, "sound_dish"},
    {Canolli,                                 PanB, "donut_plop"},
    {Canolli,                                 DishB, "deli_crust"},
};

constexpr Regular kRegulars[] = {
    {"gus",   {"hat-top", "neckwear"}},
    {"odette"},
    {"florian"},
    {"tariq", {"hat-crown", "neckwear"}},
    {"yumi"},
    {"otto"},
    {"ottavia"},
    {"peggy", {"neckwear"}},
    {"amara", {"coat-frills"}},
};
// clang-format on
}  // namespace

// Being constexpr, the plan is complete before any constructor runs at start-up, so kOpen can take
// it.
constexpr KitchenPlan FoodManager8::plan{
    .restaurant = GameSupport::CAKE_SHOP,
    .rows = kRows,
    .trays = kTrays,
    .layers = kLayers,
    .courses = kCourses,
    .sounds = kSounds,
    .regulars = kRegulars,
    .lessons = TaughtBy<TutorialRes8>,
};
const OpenKitchen kOpen(FoodManager8::plan);
