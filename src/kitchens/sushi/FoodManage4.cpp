#include "kitchens/sushi/FoodManage4.h"

#include "events/goals/AchievementControl.h"
#include "kitchens/common/Kitchens.h"
#include "kitchens/common/MenuBoard.h"
#include "kitchens/sushi/AnimationNewMaterial4.h"
#include "kitchens/sushi/ItemFood.h"
#include "kitchens/sushi/SushiPlaces.h"
#include "kitchens/sushi/TutorialRes4.h"

namespace {
using enum FoodManage4::Products;
using enum RowName;
using enum TutorialRes4::Step;
using Sound = SoundManager;

// clang-format off
struct DragButton4 {
    static constexpr TrayRow kTrays[] = {
        {"BtnPlate",   DishSushi, ListDish_Bugger, &Sound::Sound_Dish, StartRice},
        {"BtnSeaweed", Seaweed,   Bench,           nullptr},
        {"BtnTuna",    Tuna,      Bench,           nullptr,            Roll},
        {"BtnSalmon",  Salmon,    Bench,           nullptr},
        {"BtnAvocado", Avocado,   Bench,           nullptr},
        {"BtnWasabi",  Wasabi,    ListDish_Bugger, &Sound::Sound_Dish},
        {"BtnGinger",  Ginger,    ListDish_Bugger, &Sound::Sound_Dish},
        {"BtnOnion",   Onion,     Fried,           nullptr},
    };
    static constexpr DishRule kPlate[] = {{Rice | Wasabi | Ginger, DishSushi}};  // every roll has rice
    static constexpr DishRule kSoup[] = {{Onion, Soup}};
};

struct TimeCooking4 {
    static constexpr Cooking kSushi{.seconds = &GameSetting.TimeRice, .loop = "sushi_steam",
                                    .doneSound = &Sound::Sound_Meat_Done,
                                    .burntSound = &Sound::Sound_Meat_Burn, .doneStep = FillBowls};
    static constexpr Cooking kSoup{.seconds = &GameSetting.TimeSoup};
    static constexpr Cooking kTea{.seconds = &GameSetting.TimeTea, .loop = "sound_pouring", .halvesExactly = true};
};

struct DragOderFood4 {
    static constexpr PlaceRow kRows[] = {
        {.name = Round_Pan, .kind = PlaceRow::Pans, .object = "Pan", .product = PanSushi, .makes = Rice, .cooking = TimeCooking4::kSushi,
         .to = Store, .fillsAll = true, .step = SpreadRice, .own = Own<CookRice>},
        {.name = Store, .kind = PlaceRow::Plates, .object = "Rice", .product = Rice, .count = &GameSetting.PanSushiUp,
         .to = Bench, .sound = nullptr, .step = AddTuna, .own = Own<RiceBowl>},
        {.name = Bench, .kind = PlaceRow::Plates, .object = "Mat", .to = ListDish_Bugger, .step = ServeRoll,
         .bin = {.isExplained = false}, .own = Own<ItemFood>},
        {.name = ListDish_Bugger, .kind = PlaceRow::Plates, .object = "Dish", .product = DishSushi,
         .count = &GameSetting.Dish_Bugger_Num, .rules = DragButton4::kPlate, .own = Own<SushiPlate>},
        {.name = Machine, .kind = PlaceRow::Machines, .object = "SideMachine", .product = PanSoup, .makes = Soup,
         .cooking = TimeCooking4::kSoup, .to = Fried, .fillsAll = true},
        {.name = Fried, .kind = PlaceRow::Plates, .object = "Side", .product = Soup, .count = &GameSetting.PanSoupUp,
         .rules = DragButton4::kSoup, .bin = {.isExplained = false}},
        {.name = Coke, .kind = PlaceRow::Glasses, .object = "Drinks", .product = TeaMachine, .makes = Tea, .cooking = TimeCooking4::kTea},
    };
};

struct ShowOrderSushi {
    static constexpr Course kCourses[] = {
        {.letter = 'R', .tint = {207, 220, 255}, .countServed = AchievementControl::AchievementServeRolls, .takesTurns = true},
        {.letter = 'P', .tint = {255, 217, 230}, .takesTurns = true},
        {.letter = 'T', .tint = {255, 240, 196}, .clicks = true},
    };
    static constexpr DishLayer kLayers[] = {
        {"dish-rice", Rice},
        {"dish-seaweed", Seaweed},
        {"dish-avocado", Avocado},
        {"dish-tuna", Tuna},
        {"dish-salmon", Salmon},
        {"dish-ginger", Ginger},
        {"dish-wasabi", Wasabi},
        {"dish-soup", Soup},
        {"dish-onion", Onion},
        {"dish-tea", Tea},
    };
};
// clang-format on

// Whoever has found the board needs no lesson about it, unless he has only just learnt to roll.
class TapMenu final : public MenuBoard {
public:
    explicit TapMenu(Kitchen& kitchen) : MenuBoard(kitchen, kMenuSushi, Dimmed) {}

private:
    static constexpr int kMenuSushi[] = {1, 9, 3, 5, 7, 2, 4, 6, 8, 34};

    bool MayOpen() const override { return MenuBoard::MayOpen() || TutorialRes4::CurrentStep == ReadBoard; }
    void Opened() override {
        const Ref<TutorialRes4>& lesson = TutorialRes4::instance;
        if (lesson && !lesson->HasTaughtTonight()) lesson->FinishTutorial(TutorialRes4::kSecondDay);
    }
};

void Furnish(Kitchen& kitchen) {
    kitchen.object["MenuBoard"].Add<TapMenu>(kitchen);
    kitchen.object["BtnRoll"].Add<TableSushi>(kitchen);
    AnimationNewMaterial4::AddTo(kitchen.object);
}
}  // namespace

const KitchenPlan FoodManage4::plan{
    .restaurant = GameSupport::SUSHI,
    .rows = DragOderFood4::kRows,
    .trays = DragButton4::kTrays,
    .layers = ShowOrderSushi::kLayers,
    .courses = ShowOrderSushi::kCourses,
    .toppings = Wasabi | Onion,
    .guests = {"yumi", "kenji"},
    .lessons = TaughtBy<TutorialRes4>,
    .furnish = Furnish,
};
const OpenKitchen kOpen(FoodManage4::plan);
