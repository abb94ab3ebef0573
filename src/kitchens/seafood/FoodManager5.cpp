/*
 * Lays out the seafood kitchen: fish goes from the grill in Pan to Dish, lobster from the pot in
 * PanB to DishB, and each plate takes its own two extras. Soup passes through SideMachine to Side,
 * and soda comes from Drinks. Only the fish's tray, grill and pan name steps, so the first lesson
 * follows the fish and nothing else moves it. plan ties the tables together for kOpen.
 */
#include "kitchens/seafood/FoodManager5.h"

#include "kitchens/common/Kitchens.h"
#include "kitchens/seafood/TutorialRestaurant1.h"

namespace {
using enum FoodManager5::Products;
using enum RowName;
using enum TutorialRestaurant1::Step;
using Sound = SoundManager;

// clang-format off
constexpr TrayRow kTrays[] = {
    {"BtnFish",         Fish,         Pan,         &Sound::Sound_Meat,   FishGrills},
    {"BtnFishSauce",    SauceFish,    Dish,        &Sound::Sound_TapFood},
    {"BtnLemon",        Lemond,       Dish,        &Sound::Sound_TapFood},
    {"BtnLobster",      Shrimp,       PanB,        &Sound::Sound_TapFood},
    {"BtnLettuce",      Lettuces,     DishB,       &Sound::Sound_TapFood},
    {"BtnLobsterSauce", SauceLobster, DishB,       &Sound::Sound_TapFood},
    {"BtnSoup",         Soup,         SideMachine, &Sound::Sound_TapFood},
};

// Sauce and lemon each ask only for the fish, so they may come in either order, or one without the
// other.
constexpr DishRule kFish[] = {{SauceFish | Lemond, Fish}};
// Lettuce needs the lobster on the plate first, even though it is listed before it in kLayers.
constexpr DishRule kLobster[] = {{Lettuces | SauceLobster, Shrimp}};

// In the lesson BtnFish leads to FishGrills, the end of grilling to FishIsDone, and the move from
// Pan to Dish to ServeFish. The pot below has no doneStep, as the lesson leaves lobster alone.
constexpr Cooking kGrill{.loop = "seafood_grill", .flips = true, .doneStep = FishIsDone};
constexpr Cooking kPot{.loop = "seafood_boil", .boost = 0.25f};

// SideMachine has no .makes because BtnSoup loads it; Drinks has no tray and so names its soda
// here. Soup standing on Side can't be binned.
constexpr PlaceRow kRows[] = {
    {.name = Pan,         .product = PanFish,     .cooking = kGrill, .to = Dish, .step = ServeFish},
    {.name = Dish,        .product = FishPlate,   .rules = kFish},
    {.name = PanB,        .product = PanShrimp,   .cooking = kPot, .to = DishB},
    {.name = DishB,       .product = ShrimpPlate, .rules = kLobster},
    {.name = SideMachine, .product = SoupMachine, .cooking = {.loop = "seafood_boil"}, .to = Side, .fillsAll = true},
    {.name = Side,        .product = Soup,        .mayBeBinned = false},
    {.name = Drinks,      .product = SodaMachine, .makes = Soda, .cooking = {.loop = "sound_pouring"}},
};

constexpr Course kCourses[] = {
    {.letter = 'F', .tint = {189, 240, 226}, .givesWay = true},
    {.letter = 'L', .tint = {198, 220, 255}, .givesWay = true},
    {.letter = 'P', .tint = {230, 212, 255}},
    {.letter = 'S', .tint = {255, 234, 184}},
};

// The order here is not the order of serving: lemon comes before the fish and lettuce before the
// lobster, though the rules add both afterwards.
constexpr DishLayer kLayers[] = {
    {"dish-lemon", Lemond},
    {"dish-fish", Fish},
    {"dish-fish-sauce", SauceFish},
    {"dish-lettuce", Lettuces},
    {"dish-lobster", Shrimp},
    {"dish-lobster-sauce", SauceLobster},
    {"dish-soup", Soup},
    {"dish-soda", Soda},
};

// Fish sounds here only when it reaches Dish, while the lobster has its sound in PanB and none for
// DishB.
constexpr OwnSound kSounds[] = {
    {Fish,         Dish,  "sound_dish"},
    {SauceFish,    Dish,  "sound_tapKetchup"},
    {Lemond,       Dish,  "seafood_lemon"},
    {Shrimp,       PanB,  "seafood_splash"},
    {Lettuces,     DishB, "sound_salad"},
    {SauceLobster, DishB, "sound_tapKetchup"},
};

constexpr Regular kRegulars[] = {
    {"pip",    {"hat-sailor", "coat-life"}},
    {"barnaby"},
    {"cyrus",  {"hat-scarf"}},
    {"tilda"},
    {"kenji",  {"hat-sailor-b", "coat-life"}},
    {"isla"},
    {"peggy",  {"hat-scarf-b"}},
    {"odette", {"neckwear"}},
    {"rosa",   {"neckwear"}},
};
// clang-format on
}  // namespace

// Being constexpr, the plan is complete before any code runs at start-up, so it can't be read
// half-built.
constexpr KitchenPlan FoodManager5::plan{
    .restaurant = GameSupport::SEAFOOD,
    .rows = kRows,
    .trays = kTrays,
    .layers = kLayers,
    .courses = kCourses,
    .sounds = kSounds,
    .regulars = kRegulars,
    .lessons = TaughtBy<TutorialRestaurant1>,
};
const OpenKitchen kOpen(FoodManager5::plan);
