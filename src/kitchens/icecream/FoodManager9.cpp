#include "kitchens/icecream/FoodManager9.h"

#include "core/state/KitchenStores.h"
#include "events/goals/AchievementControl.h"
#include "kitchens/common/Kitchens.h"
#include "kitchens/icecream/TutorialRes9.h"

namespace {
using enum FoodManager9::Products;
using enum RowName;
using enum TutorialRes9::Step;
using Sound = SoundManager;

// clang-format off
struct DragButton9 {
    static constexpr TrayRow kTrays[] = {
        {"BtnBatter",     Waffle,      Round_Pan,       &Sound::Sound_Meat,   TakeOutWaffle},
        {"BtnVanilla",    CreamWaffle, ListDish_Bugger, &Sound::Sound_Tomato, ServeWaffle},
        {"BtnSauce",      Sauce,       ListDish_Bugger, &Sound::Sound_Tomato},
        {"BtnCherry",     Cherry,      ListDish_Bugger, &Sound::Sound_Tomato},
        {"BtnDough",      CookieDough, Square_Pan,      &Sound::Sound_Meat},
        {"BtnStrawberry", CreamCookie, ListDish_Hotdog, &Sound::Sound_Tomato},
        {"BtnChocolate",  Chocolate,   ListDish_Hotdog, &Sound::Sound_Tomato},
        {"BtnSprinkles",  Sprinkes,    ListDish_Hotdog, &Sound::Sound_Tomato},
    };
    static constexpr DishRule kWaffle[] = {{CreamWaffle, Waffle}, {Sauce | Cherry, CreamWaffle}};
    static constexpr DishRule kCookie[] = {{CreamCookie, CookieDough}, {Chocolate | Sprinkes, CreamCookie, Chocolate | Sprinkes}};
};

struct TimeCooking9 {
    static constexpr Cooking kWaffle{.seconds = &CreamData.TimeWaffle, .loop = "icecream_iron"};
    static constexpr Cooking kCookie{.seconds = &CreamData.TimeCookie, .loop = "icecream_oven", .boost = 0.25f};
    static constexpr Cooking kBeer{.seconds = &CreamData.TimeBeer, .loop = "sound_pouring", .halvesExactly = true};
};

struct DragOrderFood9 {
    static constexpr PlaceRow kRows[] = {
        {.name = Round_Pan, .kind = PlaceRow::Pans, .object = "Pan", .product = PanWaffle, .count = &GameSetting.Round_Pan_Num,
         .cooking = TimeCooking9::kWaffle, .to = ListDish_Bugger, .step = AddScoop},
        {.name = ListDish_Bugger, .kind = PlaceRow::Plates, .object = "Dish", .product = DishWaffle,
         .count = &GameSetting.Dish_Bugger_Num, .rules = DragButton9::kWaffle},
        {.name = Square_Pan, .kind = PlaceRow::Pans, .object = "PanB", .product = PanCookie, .count = &GameSetting.Square_Pan_Num,
         .cooking = TimeCooking9::kCookie, .to = ListDish_Hotdog},
        {.name = ListDish_Hotdog, .kind = PlaceRow::Plates, .object = "DishB", .product = DishCookie,
         .count = &GameSetting.Dish_Hotdog_Num, .rules = DragButton9::kCookie},
        {.name = Coke, .kind = PlaceRow::Glasses, .object = "Drinks", .product = BeerMachine, .makes = Beer,
         .cooking = TimeCooking9::kBeer},
    };
};

struct ShowOrderCream {
    static constexpr Course kCourses[] = {
        {.letter = 'W', .tint = {189, 240, 226}, .countServed = AchievementControl::AchievementServeSudaes},
        {.letter = 'C', .tint = {198, 220, 255}},
        {.letter = 'D', .tint = {255, 234, 184}, .countServed = AchievementControl::AchievementServeFloats},
    };
    static constexpr DishLayer kLayers[] = {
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
};

constexpr OwnSound kSounds[] = {
    {CreamWaffle, ListDish_Bugger, "icecream_scoop"},
    {CreamCookie, ListDish_Hotdog, "icecream_scoop"},
    {Sprinkes, ListDish_Hotdog, "icecream_sprinkles"},
};
// clang-format on
}  // namespace

const KitchenPlan FoodManager9::plan{
    .restaurant = GameSupport::ICE_CREAM,
    .rows = DragOrderFood9::kRows,
    .trays = DragButton9::kTrays,
    .layers = ShowOrderCream::kLayers,
    .courses = ShowOrderCream::kCourses,
    .toppings = Sauce | Cherry | Chocolate | Sprinkes,
    .sounds = kSounds,
    .guests = {"ingrid", "bruno"},
    .lessons = TaughtBy<TutorialRes9>,
};
const OpenKitchen kOpen(FoodManager9::plan);
