/*
 * Describes the sushi bar in tables for the shared kitchen code, and adds the few parts that are
 * its own. Rice goes from the Pan into the Store bowls and on to the mat in the Bench row, where
 * the fillings arrive straight from their trays; the roll then goes to a Dish. Soup has its own
 * way, from SideMachine to Side. Trays, rows and kRice name lesson steps, which tie the cook's
 * moves to TutorialRes4. The plan gathers the tables, and Furnish adds the board, the roll button
 * and the pulses.
 */
#include "kitchens/sushi/FoodManage4.h"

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
constexpr TrayRow kTrays[] = {
    {"BtnPlate",   DishSushi, Dish,  &Sound::Sound_Dish, StartRice},
    {"BtnSeaweed", Seaweed,   Bench, nullptr},
    {"BtnTuna",    Tuna,      Bench, nullptr,            Roll},
    {"BtnSalmon",  Salmon,    Bench, nullptr},
    {"BtnAvocado", Avocado,   Bench, nullptr},
    {"BtnWasabi",  Wasabi,    Dish,  &Sound::Sound_Dish},
    {"BtnGinger",  Ginger,    Dish,  &Sound::Sound_Dish},
    {"BtnOnion",   Onion,     Side,  nullptr},
};

constexpr DishRule kPlate[] = {{Rice | Wasabi | Ginger, DishSushi}};  // every roll has rice
constexpr DishRule kSoup[] = {{Onion, Soup}};

constexpr Cooking kRice{.loop = "sushi_steam", .doneSound = &Sound::Sound_Meat_Done, .doneStep = FillBowls};

// A row's step is taught when its food has moved on: ItemFood hands row.step to Teach after PassOn
// succeeds, so a roll that reaches a plate leads to ServeRoll.
constexpr PlaceRow kRows[] = {
    {.name = Pan,         .product = PanSushi,   .makes = Rice, .cooking = kRice, .to = Store, .fillsAll = true,
     .step = SpreadRice, .own = Own<CookRice>},
    {.name = Store,       .object = "Rice",      .product = Rice, .to = Bench, .sound = nullptr, .step = AddTuna,
     .own = Own<RiceBowl>},
    {.name = Bench,       .object = "Mat",       .to = Dish, .step = ServeRoll, .own = Own<ItemFood>},
    {.name = Dish,        .product = DishSushi,  .rules = kPlate, .own = Own<SushiPlate>},
    {.name = SideMachine, .product = PanSoup,    .makes = Soup, .cooking = {.loop = "sound_brewing"}, .to = Side,
     .fillsAll = true},
    {.name = Side,        .product = Soup,       .rules = kSoup},
    {.name = Drinks,      .product = TeaMachine, .makes = Tea, .cooking = {.loop = "sound_pouring"}},
};

constexpr Course kCourses[] = {
    {.letter = 'R', .tint = {207, 220, 255}, .givesWay = true},
    {.letter = 'P', .tint = {255, 217, 230}, .givesWay = true},
    {.letter = 'T', .tint = {255, 240, 196}},
};

constexpr DishLayer kLayers[] = {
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

// Rice gets to a Dish only by way of the mat, so a sound tied to Rice there is the sound of a
// whole roll.
constexpr OwnSound kSounds[] = {{Rice, Dish, "sushi_lands"}};

constexpr Regular kRegulars[] = {
    {"dex",     {"band-work", "cape-happi"}},
    {"yumi"},
    {"barnaby", {"hat-kasa"}},
    {"odile"},
    {"amara",   {"band-work-b", "cape-happi-b"}},
    {"kenji"},
    {"ingrid",  {"hat-kabuto"}},
    {"enzo",    {"neckwear"}},
    {"tilda",   {"hat-kasa-b"}},
};
// clang-format on

// A player who opens the board needs no lesson about it any more, except during the lesson about rolling.
class TapMenu final : public MenuBoard {
public:
    explicit TapMenu(Kitchen& kitchen) : MenuBoard(kitchen, kMenuSushi, Dimmed) {}

private:
    static constexpr int kMenuSushi[] = {1, 9, 3, 5, 7, 2, 4, 6, 8, 34};  // codes, as the card shows the dishes

    // ReadBoard is let through here because that step asks for this very tap, even if the base
    // class says no.
    bool MayOpen() const override { return MenuBoard::MayOpen() || TutorialRes4::CurrentStep == ReadBoard; }
    void Opened() override {
        const Ref<TutorialRes4>& lesson = TutorialRes4::instance;
        // There may be no lesson at all. One that has already taught something tonight is left as
        // it is; otherwise opening the board counts as finishing kSecondDay.
        if (lesson && !lesson->HasTaughtTonight()) lesson->FinishTutorial(TutorialRes4::kSecondDay);
    }
};

void Furnish(Kitchen& kitchen) {
    kitchen.object["MenuBoard"].Add<TapMenu>(kitchen);
    kitchen.object["BtnRoll"].Add<TableSushi>(kitchen);
    AnimationNewMaterial4::AddTo(kitchen);
}
}  // namespace

// Being constexpr, the plan is complete before any start-up constructor, such as that of kOpen,
// can take it. The fields have to stand in the order in which KitchenPlan declares them.
constexpr KitchenPlan FoodManage4::plan{
    .restaurant = GameSupport::SUSHI,
    .rows = kRows,
    .trays = kTrays,
    .layers = kLayers,
    .courses = kCourses,
    .sounds = kSounds,
    .regulars = kRegulars,
    .lessons = TaughtBy<TutorialRes4>,
    .furnish = Furnish,
};
const OpenKitchen kOpen(FoodManage4::plan);
