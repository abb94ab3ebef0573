#include "kitchens/cakeshop/FoodManager8.h"

#include "core/state/KitchenStores.h"
#include "events/goals/AchievementControl.h"
#include "kitchens/cakeshop/TutorialRes8.h"
#include "kitchens/common/Kitchens.h"

namespace {
using enum FoodManager8::Products;
using enum RowName;
using enum TutorialRes8::Step;
using Sound = SoundManager;

// clang-format off
struct DragButton8 {
    static constexpr TrayRow kTrays[] = {
        {"BtnBatter",     Vanilla,        Round_Pan,       &Sound::Sound_Meat,   TakeOutSponge},
        {"BtnChocolate",  ChocolateIcing, ListDish_Bugger, &Sound::Sound_Tomato, ServeCake},
        {"BtnPink",       PinkIcing,      ListDish_Bugger, &Sound::Sound_Tomato},
        {"BtnWhite",      WhiteIcing,     ListDish_Bugger, &Sound::Sound_Tomato},
        {"BtnStrawberry", Strawberry,     ListDish_Bugger, &Sound::Sound_Tomato},
        {"BtnFlake",      ChocolateFlake, ListDish_Bugger, &Sound::Sound_Tomato},
        {"BtnBlueberry",  BlueBurry,      ListDish_Bugger, &Sound::Sound_Tomato},
        {"BtnDough",      Canolli,        Square_Pan,      &Sound::Sound_Meat,   TakeOutCanolli},
    };
    static constexpr Foods kIcings = ChocolateIcing | PinkIcing | WhiteIcing;
    static constexpr DishRule kCake[] = {
        {kIcings, Vanilla, kIcings}, {Strawberry, ChocolateIcing}, {ChocolateFlake, PinkIcing}, {BlueBurry, WhiteIcing}};
};

struct TimeCooking8 {
    static constexpr Cooking kSponge{.seconds = &CakeShopData.TimeVanilla, .loop = "cakeshop_oven"};
    static constexpr Cooking kCanolli{.seconds = &CakeShopData.TimeCanolli, .loop = "cakeshop_frying", .boost = 0.25f, .flips = true};
    static constexpr Cooking kCream{.seconds = &CakeShopData.TimeCream, .loop = "cakeshop_piping", .halvesExactly = true};
};

struct DragOrderFood8 {
    static constexpr PlaceRow kRows[] = {
        {.name = Round_Pan, .kind = PlaceRow::Pans, .object = "Pan", .product = PanCake, .count = &GameSetting.Round_Pan_Num,
         .cooking = TimeCooking8::kSponge, .to = ListDish_Bugger, .step = IceCake},
        {.name = ListDish_Bugger, .kind = PlaceRow::Plates, .object = "Dish", .product = DishCake,
         .count = &GameSetting.Dish_Bugger_Num, .rules = DragButton8::kCake},
        {.name = Square_Pan, .kind = PlaceRow::Pans, .object = "PanB", .product = PanCanolli, .count = &GameSetting.Square_Pan_Num,
         .cooking = TimeCooking8::kCanolli, .to = ListDish_Hotdog, .step = AllLearnt},
        {.name = ListDish_Hotdog, .kind = PlaceRow::Plates, .object = "DishB", .product = DishCanolli,
         .count = &GameSetting.Dish_Hotdog_Num},
        {.name = Coke, .kind = PlaceRow::Glasses, .object = "Drinks", .product = CreamMachine, .makes = Cream,
         .cooking = TimeCooking8::kCream},
    };
};

struct ShowOrderCake {
    static constexpr Course kCourses[] = {
        {.letter = 'K', .tint = {196, 242, 232}, .countServed = AchievementControl::AchievementServeCakes},
        {.letter = 'N', .tint = {224, 210, 252}, .clicks = true},
        {.letter = 'R', .tint = {255, 214, 228}},
    };
    static constexpr DishLayer kLayers[] = {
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
    static constexpr WholeOrder kWholeOrders[] = {{4, Vanilla | ChocolateIcing | Strawberry, true}};
};
// clang-format on
}  // namespace

const KitchenPlan FoodManager8::plan{
    .restaurant = GameSupport::CAKE_SHOP,
    .rows = DragOrderFood8::kRows,
    .trays = DragButton8::kTrays,
    .layers = ShowOrderCake::kLayers,
    .courses = ShowOrderCake::kCourses,
    .toppings = Strawberry | ChocolateFlake | BlueBurry,
    .wholeOrders = ShowOrderCake::kWholeOrders,
    .guests = {"odette", "florian"},
    .lessons = TaughtBy<TutorialRes8>,
};
const OpenKitchen kOpen(FoodManager8::plan);
