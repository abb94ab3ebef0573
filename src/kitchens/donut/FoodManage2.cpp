#include "kitchens/donut/FoodManage2.h"

#include "core/state/KitchenStores.h"
#include "events/goals/AchievementControl.h"
#include "kitchens/common/Kitchens.h"
#include "kitchens/donut/TutorialRes3.h"

namespace {
using enum FoodManage2::Products;
using enum RowName;
using enum TutorialRes3::Step;
using Sound = SoundManager;

// clang-format off
struct DragButton2 {
    static constexpr TrayRow kTrays[] = {
        {"BtnVanilla",        Vanilla,        Round_Pan,       &Sound::Sound_Meat,   DonutFries},
        {"BtnChocolate",      Chocolate,      Square_Pan,      &Sound::Sound_Meat},
        {"BtnSugar",          Sugar,          ListDish_Bugger, &Sound::Sound_TapFood},
        {"BtnJelly",          Jelly,          ListDish_Bugger, &Sound::Sound_TapFood},
        {"BtnChocolateIcing", ChocolateIcing, ListDish_Bugger, &Sound::Sound_TapFood},
        {"BtnSwirl",          Swirl,          ListDish_Bugger, &Sound::Sound_TapFood},
    };
    static constexpr DishRule kDonut[] = {{Sugar, Vanilla}, {Jelly, Sugar}, {ChocolateIcing, Chocolate}, {Swirl, ChocolateIcing}};
};

struct TimeCooking2 {
    static constexpr Cooking kVanilla{.seconds = &DonutData.TimeDonutPan, .loop = "donut_frying", .flips = true, .doneStep = DonutIsDone};
    static constexpr Cooking kChocolate{.seconds = &DonutData.TimeDonutPan, .loop = "donut_frying", .flips = true};
    static constexpr Cooking kHoles{.seconds = &DonutData.TimeHole, .loop = "donut_frying"};
    static constexpr Cooking kCoffe{.seconds = &DonutData.TimeCoffe, .loop = "sound_pouring", .halvesExactly = true};
};

struct DragOderFood2 {
    static constexpr PlaceRow kRows[] = {
        {.name = Round_Pan, .kind = PlaceRow::Pans, .object = "Pan", .product = PanDonut, .count = &GameSetting.Round_Pan_Num,
         .cooking = TimeCooking2::kVanilla, .to = ListDish_Bugger, .step = ServeDonut},
        {.name = Square_Pan, .kind = PlaceRow::Pans, .object = "PanB", .product = PanDonut, .count = &GameSetting.Square_Pan_Num,
         .cooking = TimeCooking2::kChocolate, .to = ListDish_Bugger},
        {.name = ListDish_Bugger, .kind = PlaceRow::Plates, .object = "Dish", .product = DishDonut,
         .count = &GameSetting.Dish_Bugger_Num, .rules = DragButton2::kDonut},
        // Unlike other machines it waits for a tap, and burns.
        {.name = Machine, .kind = PlaceRow::Pans, .object = "SideMachine", .product = HoleMachine, .makes = Hole,
         .cooking = TimeCooking2::kHoles, .to = Fried, .fillsAll = true},
        {.name = Fried, .kind = PlaceRow::Plates, .object = "Side", .product = Hole, .count = &DonutData.HoleMachineUp,
         .bin = {.isAllowed = false}},
        {.name = Coke, .kind = PlaceRow::Glasses, .object = "Drinks", .product = CoffeMachine, .makes = Coffe,
         .cooking = TimeCooking2::kCoffe},
    };
};

struct ShowOrderDonut {
    static constexpr Course kCourses[] = {
        {.letter = 'V', .tint = {189, 240, 226}, .countServed = AchievementControl::AchievementServeDonut},
        {.letter = 'C', .tint = {189, 240, 226}, .countServed = AchievementControl::AchievementServeDonut},
        {.letter = 'H', .tint = {255, 214, 228}},
        {.letter = 'F', .tint = {255, 234, 184}},
    };
    static constexpr DishLayer kLayers[] = {
        {"dish-vanilla", Vanilla},
        {"dish-chocolate", Chocolate},
        {"dish-sugar", Sugar},
        {"dish-jam", Jelly},
        {"dish-icing", ChocolateIcing},
        {"dish-swirl", Swirl},
        {"dish-holes", Hole},
        {"dish-coffee", Coffe},
    };
};

constexpr OwnSound kSounds[] = {
    {Vanilla, Round_Pan, "donut_plop"},
    {Chocolate, Square_Pan, "donut_plop"},
    {Hole, Machine, "donut_plop"},
    {Sugar, ListDish_Bugger, "donut_sugar"},
    {Jelly | ChocolateIcing | Swirl, ListDish_Bugger, "donut_squeeze"},
};
// clang-format on
}  // namespace

const KitchenPlan FoodManage2::plan{
    .restaurant = GameSupport::DONUT,
    .rows = DragOderFood2::kRows,
    .trays = DragButton2::kTrays,
    .layers = ShowOrderDonut::kLayers,
    .courses = ShowOrderDonut::kCourses,
    .toppings = Sugar | Jelly | ChocolateIcing | Swirl,
    .sounds = kSounds,
    .guests = {"cyrus", "tilda"},
    .lessons = TaughtBy<TutorialRes3>,
};
const OpenKitchen kOpen(FoodManage2::plan);
