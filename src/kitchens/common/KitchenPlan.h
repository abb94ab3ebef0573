// A restaurant's kitchen, written down: its rows of pans and plates, its trays, how its dishes look and what they count
// for. Kitchen wires a plan to its drawing, the upgrade scene finds its tiles by it, and the robot learns to cook from
// it. docs/kitchens.md tells how to write one.
#pragma once

#include <span>
#include <string_view>

#include "core/rules/KitchenItems.h"
#include "core/rules/Restaurants.h"
#include "core/sound/SoundManager.h"
#include "engine/stage/Geometry.h"
#include "numbers/Menu.h"

class Kitchen;
class Place;
struct PlaceRow;

using KitchenSound = void (*)();
inline constexpr int kNoStep = -1;

// A product by the key of its upgrades. Only plans ask, while they are compiled.
consteval Foods Product(std::string_view key) { return Product(ItemCalled(key).product); }

// The rows of places that a kitchen may have, named as in its drawing.
enum class RowName : unsigned char {
    None,
    Pan,
    Dish,
    PanB,  // the stove for a second dish
    DishB,
    SideMachine,  // the machine that makes the side dish
    Side,         // the bowls that SideMachine fills
    Drinks,       // glasses under the drink machine
    Bench,        // a place where a dish is put together before it goes on
    Store,        // food that was cooked ahead for the bench
};

// What a food may be put on. A food without a rule goes only into an empty place.
struct DishRule {
    Foods food;
    Foods needs;      // the food goes only on top of all of these
    Foods shuns = 0;  // the food goes on top of none of these
};

// What happens in a pan, a machine or a glass.
struct Cooking {
    std::string_view loop = "sound_cooking";
    const float* burnsAfter = nullptr;  // seconds that done food may stay; null: GameSetting.TimeBurnItem
    bool halvesExactly = false;         // fast cooking takes exactly half the time; else rounded down to whole seconds
    float boost = 0.5f;                 // the part of the time that is left when fast cooking is switched on meanwhile
    bool flips = false;                 // the food jumps and turns over when it is done
    KitchenSound doneSound = nullptr;
    std::string_view burntSound = "sound_meat_burn";
    int doneStep = kNoStep;
};

struct PlaceRow {
    enum Kind : unsigned char {
        Plates,    // a tap serves what lies there, or passes it on; two quick taps throw it away
        Pans,      // food cooks, waits for a tap that passes it on, and burns
        Machines,  // fill the next row by themselves when their time is up
        Glasses,   // are full at first, and poured again after each guest
    };

    RowName name;
    Kind kind = Usual(name);
    std::string_view object = Drawn(name);  // in the drawing: "Pan" for Pan0, Pan1, …, or the name of the only one
    Foods product = 0;  // its upgrade: how the places look, how many and how fast they are. 0: as many as drawn
    std::span<const DishRule> rules = {};

    Foods makes = 0;  // the food that a tap puts into an empty place, or that a glass is poured with
    Cooking cooking = {};

    RowName to = RowName::None;  // the row to which a tap passes the food on
    bool fillsAll = false;       // food goes into every empty place of the next row, not only into the first
    bool isServedFrom = false;   // a guest who wants what is done in this pan gets it without a plate
    KitchenSound sound = &SoundManager::Sound_TapFood;
    int step = kNoStep;  // the step that the lesson is told of once the food was passed on

    bool mayBeBinned = true;                                      // two quick taps throw away what lies here
    Place& (*own)(Object&, Kitchen&, const PlaceRow&) = nullptr;  // Own<T>: the places have code of their own

    static constexpr Kind Usual(RowName name);
    static constexpr std::string_view Drawn(RowName name);
};

constexpr PlaceRow::Kind PlaceRow::Usual(RowName name) {
    switch (name) {
        case RowName::Pan:
        case RowName::PanB: return Pans;
        case RowName::SideMachine: return Machines;
        case RowName::Drinks: return Glasses;
        default: return Plates;
    }
}

constexpr std::string_view PlaceRow::Drawn(RowName name) {
    switch (name) {
        case RowName::Pan: return "Pan";
        case RowName::Dish: return "Dish";
        case RowName::PanB: return "PanB";
        case RowName::DishB: return "DishB";
        case RowName::SideMachine: return "SideMachine";
        case RowName::Side: return "Side";
        case RowName::Drinks: return "Drinks";
        default: return {};  // the plan itself names the object
    }
}

// A tray gives its food to the first place of a row that takes it. The tray stands in the kitchen when tonight's menu
// needs it.
struct TrayRow {
    std::string_view object;
    Foods food;
    RowName to;
    KitchenSound sound;
    int step = kNoStep;  // the step that the lesson is told of, also after a tap in vain
};

// A dish is the layers that its foods call for, from the back to the front: the same on the plate, in flight and in the
// bubble.
struct DishLayer {
    std::string_view picture;  // in the restaurant's folder; the picture follows the upgrades of its food
    Foods food;
    Foods with = 0;     // the layer is seen only together with all of these
    Foods without = 0;  // the layer is seen with none of these
};

struct Course {
    char letter;
    Colour tint;  // of the patch behind it in a bubble
    // For a course of two dishes: once the first was ordered as often as the evening plans, all other guests order the
    // second. In other courses the evening's orders are dealt anew when every dish has had its share.
    bool givesWay = false;
};

// A sound of this restaurant alone, for when one of these foods lands in that row.
struct OwnSound {
    Foods foods;
    RowName in;
    std::string_view clip;
};

// One of the restaurant's guests. A guest from elsewhere dresses for the place, in pictures of its folder that are
// named after where they are worn.
struct Regular {
    std::string_view figure;
    std::array<std::string_view, 2> wears = {};
};

struct KitchenPlan {
    GameSupport::RESTAURANT_NAME restaurant;
    std::span<const PlaceRow> rows;
    std::span<const TrayRow> trays;
    std::span<const DishLayer> layers;
    std::span<const Course> courses;
    std::span<const OwnSound> sounds = {};

    std::span<const Regular> regulars = {};    // the guests, who take turns in this order
    void (*lessons)(Object& drawn) = nullptr;  // TaughtBy<T>: adds the restaurant's lessons
    void (*furnish)(Kitchen&) = nullptr;       // adds what no row can say, after everything else stands

    const PlaceRow* Find(RowName name) const;
    const Course& CourseOf(char letter) const;
    Foods Reaching(RowName name) const;        // every food that may ever get into a row
    Foods Needing(const TrayRow& tray) const;  // the tray stands in the kitchen when any of these is used
    Foods Lacks(Foods dish) const;  // the foods of a dish that this kitchen can't add; 0: it can make the dish
};
