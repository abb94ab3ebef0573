/*
 * Shows a burger as a stack of pictures. Become finds the look by its name in kLooks, turns its
 * parts into layers through kPieces, and hands them to the FoodStack that OnCreate made. OnEnable
 * empties that stack, so a plate that appears again starts bare and without its glint.
 */
#include "kitchens/burger/Burger.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "engine/stage/Object.h"
#include "kitchens/burger/FoodManage.h"
#include "kitchens/common/CookingSmoke.h"

namespace {
enum Part : unsigned char { Bun, Patty, Cheese, Lettuce, Tomato, Bacon, Top, End };

struct Piece {
    std::string_view picture;
    float thickness;
    // A reference, so Become reads the level of the moment and not the one at program start.
    const int& level;
};

// Indexed by Part, so the two must keep the same order. End has no entry here.
const Piece kPieces[] = {
    {"parts/bun-bottom", 15, GameSetting.BurgerUp}, {"parts/patty", 14, GameSetting.MeatUp},
    {"parts/cheese", 5, GameSetting.CheeseUp},      {"parts/lettuce", 9, GameSetting.LettuceUp},
    {"parts/tomato", 9, GameSetting.TomatoUp},      {"parts/bacon", 9, GameSetting.BaconUp},
    {"parts/bun-top", 0, GameSetting.BurgerUp},
};

struct Look {
    std::string_view name;
    // Room for five parts and the closing End, without which Become wouldn't stop. "_5" fills all
    // six places.
    Part parts[6];
};

constexpr Look kLooks[] = {
    {"_7", {Bun, End}},
    {"_1", {Bun, Patty, Top, End}},
    {"_2", {Bun, Patty, Bacon, Top, End}},
    {"_3", {Bun, Patty, Lettuce, Top, End}},
    {"_4", {Bun, Patty, Cheese, Top, End}},
    {"_5", {Bun, Patty, Cheese, Bacon, Top, End}},
    {"_6", {Bun, Patty, Lettuce, Tomato, Top, End}},
    {"_8", {Bun, Patty, Tomato, Top, End}},
};
}  // namespace

void Burger::OnCreate() {
    layers_ = object.AddChild("Food").Add<FoodStack>(16);
    glint_ = object.AddChild("Glint");
    glint_->position = {0, 50};
    glint_->Hide();
    glint_->Add<Particles>(Smokes::kGlint);
}

// The plate was empty until now.
void Burger::OnEnable() {
    layers_->Clear();
    glint_->Hide();
}

void Burger::Become(std::string_view look, Vec2 from) {
    const auto found = std::ranges::find(kLooks, look, &Look::name);
    // An unknown look leaves the burger as it was.
    if (found == std::end(kLooks)) return;
    std::vector<FoodStack::Layer> layers;
    for (const Part* part = found->parts; *part != End; ++part) {
        const Piece& piece = kPieces[*part];
        layers.push_back({FoodManage::LoadImage(piece.picture, piece.level), piece.thickness});
    }
    layers_->Show(layers, from);
}

void Burger::Become(std::string_view look) { Become(look, object.CanvasPosition() + Vec2{0, 120}); }

void Burger::Glint(bool on) { glint_->Show(on); }
