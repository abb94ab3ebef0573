#include "kitchens/deli/FoodManager7.h"

#include "events/goals/AchievementControl.h"
#include "kitchens/common/Kitchens.h"
#include "kitchens/deli/TutorialRes7.h"

namespace {
using enum FoodManager7::Products;
using enum RowName;
using enum TutorialRes7::Step;
using Sound = SoundManager;

// clang-format off
struct DragButton7 {
    static constexpr TrayRow kTrays[] = {
        {"BtnBun",    Bun,    Round_Pan,       &Sound::Sound_Meat,   BreadToasts},
        {"BtnMeat",   Meat,   ListDish_Bugger, &Sound::Sound_Dish,   AddSalad},
        {"BtnSalad",  Salad,  ListDish_Bugger, &Sound::Sound_Dish,   ServeSandwich},
        {"BtnCheese", Cheese, ListDish_Bugger, &Sound::Sound_Dish},
        {"BtnTomato", Tomato, ListDish_Bugger, &Sound::Sound_Dish},
        {"BtnDonut",  Donut,  Square_Pan,      &Sound::Sound_TapFood},
        {"BtnSoup",   Soup,   Machine,         &Sound::Sound_TapFood},
    };
    static constexpr DishRule kSandwich[] = {{Meat, Bun}, {Salad | Cheese | Tomato, Meat}};
};

struct TimeCooking7 {
    static constexpr Cooking kBun{.seconds = &GameSetting.TimeBun7, .loop = "deli_oven",
                                  .burntClip = "meat_burn", .doneStep = BreadIsDone};
    static constexpr Cooking kDonut{.seconds = &GameSetting.TimeDonut7, .loop = "deli_frying", .boost = 0.25f, .flips = true, .burntClip = "hotdog_burn"};
    static constexpr Cooking kSoup{.seconds = &GameSetting.TimeSoup7, .loop = "sound_brewing"};
    static constexpr Cooking kCoke{.seconds = &GameSetting.TimeSoda7, .loop = "sound_pouring", .halvesExactly = true};
};

struct DragOrderFood7 {
    static constexpr PlaceRow kRows[] = {
        // One oven and one board more than the player has bought.
        {.name = Round_Pan, .kind = PlaceRow::Pans, .object = "Pan", .product = BunPan, .count = &GameSetting.Round_Pan_Num, .more = 1,
         .cooking = TimeCooking7::kBun, .to = ListDish_Bugger, .step = AddHam},
        {.name = ListDish_Bugger, .kind = PlaceRow::Plates, .object = "Dish", .product = SandwichDish,
         .count = &GameSetting.Dish_Bugger_Num, .more = 1, .rules = DragButton7::kSandwich},
        {.name = Square_Pan, .kind = PlaceRow::Pans, .object = "PanB", .product = DonutPan, .count = &GameSetting.Square_Pan_Num,
         .cooking = TimeCooking7::kDonut, .to = ListDish_Hotdog},
        {.name = ListDish_Hotdog, .kind = PlaceRow::Plates, .object = "DishB", .product = DonutDish,
         .count = &GameSetting.Dish_Hotdog_Num},
        {.name = Machine, .kind = PlaceRow::Machines, .object = "SideMachine", .product = SoupMachine,
         .cooking = TimeCooking7::kSoup, .to = Fried, .fillsAll = true},
        {.name = Fried, .kind = PlaceRow::Plates, .object = "Side", .product = Soup, .count = &GameSetting.MachineSoup7Up,
         .bin = {.isAllowed = false}},
        {.name = Coke, .kind = PlaceRow::Glasses, .object = "Drinks", .product = SodaMachine, .makes = Soda,
         .cooking = TimeCooking7::kCoke},
    };
};

struct ShowOrderSubway {
    static constexpr Course kCourses[] = {
        {.letter = 'W', .tint = {198, 220, 255}, .countServed = AchievementControl::AchievementServeSandwich},
        {.letter = 'D', .tint = {189, 240, 226}},
        {.letter = 'P', .tint = {226, 210, 255}},
        {.letter = 'S', .tint = {255, 234, 184}, .clicks = true},
    };
    static constexpr DishLayer kLayers[] = {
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
    static constexpr WholeOrder kWholeOrders[] = {{2, Bun | Meat | Salad, false}};
};

constexpr OwnSound kSounds[] = {
    {Bun, ListDish_Bugger, "deli_crust"},
};
// clang-format on
}  // namespace

const KitchenPlan FoodManager7::plan{
    .restaurant = GameSupport::DELI,
    .rows = DragOrderFood7::kRows,
    .trays = DragButton7::kTrays,
    .layers = ShowOrderSubway::kLayers,
    .courses = ShowOrderSubway::kCourses,
    .toppings = Salad | Cheese | Tomato,
    .wholeOrders = ShowOrderSubway::kWholeOrders,
    .sounds = kSounds,
    .guests = {"odile", "tariq"},
    .lessons = TaughtBy<TutorialRes7>,
};
const OpenKitchen kOpen(FoodManager7::plan);
