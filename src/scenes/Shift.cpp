#include "scenes/Shift.h"

#include <array>

#include "core/rules/Restaurants.h"
#include "core/state/SetData.h"
#include "engine/picture/Figure.h"
#include "engine/stage/Template.h"
#include "engine/text/Text.h"
#include "lessons/Hints.h"
#include "level/CoinsEffect.h"
#include "level/ComboController.h"
#include "level/CountTimeOrder.h"
#include "level/ExpressionsController.h"
#include "level/GameManage.h"
#include "level/ListOrder.h"
#include "level/PlayerController.h"

namespace {
// In this order they take turns.
constexpr std::array kGuests = {"milo", "amara", "gus", "lola", "dex", "rosa", "hugo"};
constexpr int kPeople = 14;

void Customer(Object& customer) {
    auto& person = customer.Add<PlayerController>();
    person.body = customer["Figure"];
    person.characterSound = customer.Add<AudioSource>();
    person._OrderBanner = customer["OrderBanner"];
    person.MenuOrder = customer["OrderBanner/MenuOrder"];
    person._countTimeOrder = customer["OrderBanner"].Add<CountTimeOrder>();
    customer["OrderBanner"].Hide();
}

void Cheer(Object& cheer) {
    auto& combo = cheer.Add<ComboController>();
    combo.conbo = cheer["conbo"];
    combo.textCombo = cheer["conbo/textCombo"].Get<Text>();
    combo.textCoin = cheer["textCoin"].Get<Text>();
    combo.audio = cheer.Add<AudioSource>();
}

void Counter(Object& canvas, GameManage& level) {
    for (const auto& [i, slot] : canvas.Numbered("Slot")) {
        Object& place = slot;
        Object& coins = place["Coins"];
        coins.Add<CoinsEffect>(i);
        place.Add<ListOrder>().Coins = coins;
        level.ListOrders.emplace_back(place);
        level.coins.emplace_back(coins);
    }
}

void People(Object& floor, GameManage& level) {
    const Template* customer = Template::Find("Prefab/Customer");
    for (int i = 0; customer && i < kPeople; ++i) {
        Object& person = customer->CopyHidden(floor);
        const std::string guest = kGuests[static_cast<std::size_t>(i) % kGuests.size()];
        Object& figure = Template("Figures/" + guest, "figures/" + guest).Copy(person["Figure"]);
        person.Get<PlayerController>()->animationSpine = figure.Add<Figure>();
        level.Player.emplace_back(person);
    }
}
}  // namespace

GameManage& Shift(Object& canvas) {
    canvas.tag = "GameController";
    canvas.Add<SetData>();  // first: what the player has bought decides what stands in the kitchen
    auto& level = canvas.Add<GameManage>();
    canvas.Add<Hints>();
    level.closed = canvas["Closed"];
    Counter(canvas, level);
    People(canvas["Customers"], level);
    return level;
}

void RegisterShift() {
    Template::Register({"Prefab/Customer", "screens/customer", Customer});
    Template::Register({"Prefab/gamePlay/Combo", "screens/combo", Cheer});
    Template::Register({"Prefab/gamePlay/Expression", "screens/expression",
                        [](Object& bubble) { bubble.Add<ExpressionsController>(); }});
}
