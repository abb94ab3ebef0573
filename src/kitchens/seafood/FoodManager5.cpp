#include "kitchens/seafood/FoodManager5.h"

#include "events/goals/AchievementControl.h"
#include "events/goals/DailyTaskControl.h"
#include "kitchens/common/Kitchens.h"
#include "kitchens/seafood/TutorialRestaurant1.h"

namespace {
using enum FoodManager5::Products;
using enum RowName;
using enum TutorialRestaurant1::Step;
using Sound = SoundManager;

void CountLobster() {
    DailyTaskControl::DailyGoalServeShrimps();
    AchievementControl::AchievementServeLobster();
}

// clang-format off
struct DragButton5 {
    static constexpr TrayRow kTrays[] = {
        {"BtnFish",         Fish,         Round_Pan,       &Sound::Sound_Meat,   FishGrills},
        {"BtnFishSauce",    SauceFish,    ListDish_Bugger, &Sound::Sound_TapFood},
        {"BtnLemon",        Lemond,       ListDish_Bugger, &Sound::Sound_TapFood},
        {"BtnLobster",      Shrimp,       Square_Pan,      &Sound::Sound_TapFood},
        {"BtnLettuce",      Lettuces,     ListDish_Hotdog, &Sound::Sound_TapFood},
        {"BtnLobsterSauce", SauceLobster, ListDish_Hotdog, &Sound::Sound_TapFood},
        {"BtnSoup",         Soup,         Machine,         &Sound::Sound_TapFood},
    };
    static constexpr DishRule kFish[] = {{SauceFish | Lemond, Fish}};
    static constexpr DishRule kLobster[] = {{Lettuces | SauceLobster, Shrimp}};
};

struct TimeCooking5 {
    static constexpr Cooking kFish{.seconds = &GameSetting.TimeFish, .loop = "seafood_grill", .flips = true, .doneStep = FishIsDone};
    static constexpr Cooking kLobster{.seconds = &GameSetting.TimeShrimp, .loop = "seafood_boil", .boost = 0.25f};
    static constexpr Cooking kSoup{.seconds = &GameSetting.TimeSoup2, .loop = "seafood_boil"};
    static constexpr Cooking kCoke{.seconds = &GameSetting.TimeMachinCoke, .loop = "sound_pouring", .halvesExactly = true};
};

struct DragOrderFood5 {
    static constexpr PlaceRow kRows[] = {
        {.name = Round_Pan, .kind = PlaceRow::Pans, .object = "Pan", .product = PanFish, .count = &GameSetting.Round_Pan_Num,
         .cooking = TimeCooking5::kFish, .to = ListDish_Bugger, .step = ServeFish},
        {.name = ListDish_Bugger, .kind = PlaceRow::Plates, .object = "Dish", .product = FishPlate,
         .count = &GameSetting.Dish_Bugger_Num, .rules = DragButton5::kFish},
        {.name = Square_Pan, .kind = PlaceRow::Pans, .object = "PanB", .product = PanShrimp, .count = &GameSetting.Square_Pan_Num,
         .cooking = TimeCooking5::kLobster, .to = ListDish_Hotdog},
        {.name = ListDish_Hotdog, .kind = PlaceRow::Plates, .object = "DishB", .product = ShrimpPlate,
         .count = &GameSetting.Dish_Hotdog_Num, .rules = DragButton5::kLobster},
        {.name = Machine, .kind = PlaceRow::Machines, .object = "SideMachine", .product = SoupMachine,
         .cooking = TimeCooking5::kSoup, .to = Fried, .fillsAll = true},
        {.name = Fried, .kind = PlaceRow::Plates, .object = "Side", .product = Soup, .count = &GameSetting.SoupMachineUp,
         .bin = {.isAllowed = false}},
        {.name = Coke, .kind = PlaceRow::Glasses, .object = "Drinks", .product = SodaMachine, .makes = Soda,
         .cooking = TimeCooking5::kCoke},
    };
};

struct ShowOrderSeafood {
    static constexpr Course kCourses[] = {
        {.letter = 'F', .tint = {189, 240, 226}, .countServed = AchievementControl::AchievementServeFish, .takesTurns = true},
        {.letter = 'L', .tint = {198, 220, 255}, .countServed = CountLobster, .takesTurns = true},
        {.letter = 'P', .tint = {230, 212, 255}},
        {.letter = 'S', .tint = {255, 234, 184}, .clicks = true},
    };
    static constexpr DishLayer kLayers[] = {
        {"dish-lemon", Lemond},
        {"dish-fish", Fish},
        {"dish-fish-sauce", SauceFish},
        {"dish-lettuce", Lettuces},
        {"dish-lobster", Shrimp},
        {"dish-lobster-sauce", SauceLobster},
        {"dish-soup", Soup},
        {"dish-soda", Soda},
    };
    static constexpr WholeOrder kWholeOrders[] = {{6, Shrimp | SauceLobster, true}, {7, Shrimp | Lettuces, true}};
};

constexpr OwnSound kSounds[] = {
    {Lemond, ListDish_Bugger, "seafood_lemon"},
    {Shrimp, Square_Pan, "seafood_splash"},
};
// clang-format on
}  // namespace

const KitchenPlan FoodManager5::plan{
    .restaurant = GameSupport::SEAFOOD,
    .rows = DragOrderFood5::kRows,
    .trays = DragButton5::kTrays,
    .layers = ShowOrderSeafood::kLayers,
    .courses = ShowOrderSeafood::kCourses,
    .toppings = SauceFish | Lemond | Lettuces | SauceLobster,
    .wholeOrders = ShowOrderSeafood::kWholeOrders,
    .sounds = kSounds,
    .guests = {"barnaby", "isla"},
    .lessons = TaughtBy<TutorialRestaurant1>,
};
const OpenKitchen kOpen(FoodManager5::plan);
