#include "scenes/Shift.h"

#include <algorithm>

#include "core/rules/Restaurants.h"
#include "core/state/GameSetting.h"
#include "engine/picture/Figure.h"
#include "engine/picture/Image.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Template.h"
#include "engine/text/Text.h"
#include "lessons/Hints.h"
#include "level/CoinsEffect.h"
#include "level/ComboController.h"
#include "level/CountTimeOrder.h"
#include "level/ExpressionsController.h"
#include "level/GameManage.h"
#include "level/ListOrder.h"
#include "level/Murmur.h"
#include "level/PlayerController.h"
#include "level/Voices.h"

namespace {
void Customer(Object& customer) {
    auto& person = customer.Add<PlayerController>();
    person.body = customer["Figure"];
    person.characterSound = customer.Add<AudioSource>();
    person._OrderBanner = customer["OrderBanner"];
    person.MenuOrder = customer["OrderBanner/MenuOrder"];
    customer["OrderBanner"].Add<CountTimeOrder>();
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

// All from the eyes on becomes one joint, which slides aside when the head turns.
void GatherFace(Object& head) {
    std::vector<Object*> features;
    for (const auto& part : head.Everything()) {
        if (part->name == "steam-l") break;
        if (part->name == "eyes-open" || !features.empty()) features.push_back(part.get());
    }
    Object& face = head.AddChild("face");
    for (Object* feature : features) feature->MoveTo(face);
    for (const char* above : {"steam-l", "steam-r", "tear"})
        if (Object* part = head.Child(above)) part->ToFront();
}

// A scarf in the snow, flowers at the beach: each place has its picture for the necks of the regulars.
void DressFor(std::string_view place, const Object& figure) {
    const std::string neckwear = std::string(place) + "/neckwear";
    Object* neck = figure.Child("body/neckwear");
    if (!neck || !Pictures::Has(neckwear)) return;
    neck->Get<Image>()->Show(neckwear);
    neck->Show();
}

std::vector<std::string_view> TakingTurns(const std::vector<std::string_view>& locals) {
    std::vector<std::string_view> guests;
    for (std::size_t i = 0; i < std::max(std::size(kRegulars), locals.size()); ++i) {
        if (i < std::size(kRegulars)) guests.push_back(kRegulars[i]);
        if (i < locals.size()) guests.push_back(locals[i]);
    }
    return guests;
}

void People(Object& floor, GameManage& level, std::string_view place, const std::vector<std::string_view>& locals) {
    std::vector<std::string_view> guests = TakingTurns(locals);

    // Each of them twice: one may still be on the way out.
    const std::vector<std::string_view> once = guests;
    guests.insert(guests.end(), once.begin(), once.end());
    if (GameSetting.isEndlessLv) guests.insert(guests.end(), {"festive", "vip", "vip", "vip"});

    const Template* customer = Template::Find("Prefab/Customer");
    for (std::size_t i = 0; customer && i < guests.size(); ++i) {
        Object& person = customer->CopyHidden(floor);
        const std::string guest(guests[i]);
        Object& figure = Template("Figures/" + guest, "figures/" + guest).Copy(person["Figure"]);
        if (Object* head = figure.Child("body/head")) GatherFace(*head);
        DressFor(place, figure);
        person.Get<PlayerController>()->animationSpine = figure.Add<Figure>();
        person.Get<PlayerController>()->characterSound->pitch = VoiceOf(guest);
        person.Get<PlayerController>()->isNoel = guest == "festive";
        person.Get<PlayerController>()->isVipEndless = guest == "vip";
        level.Player.emplace_back(person);
    }
}
}  // namespace

GameManage& Shift(Object& canvas, std::string_view place, const std::vector<std::string_view>& locals) {
    Drawing::Build("screens/counter", canvas);
    canvas.tag = "GameController";
    auto& level = canvas.Add<GameManage>();
    canvas.Add<Hints>();
    canvas.Add<Murmur>();
    level.closed = canvas["Closed"];
    Counter(canvas, level);
    People(canvas["Customers"], level, place, locals);
    return level;
}

void RegisterShift() {
    Template::Register({"Prefab/Customer", "screens/customer", Customer});
    Template::Register({"Prefab/Cloud", "figures/cloud", [](Object& cloud) { cloud.Add<Figure>("storm"); }});
    Template::Register({"Prefab/gamePlay/Combo", "screens/combo", Cheer});
    Template::Register({"Prefab/gamePlay/Expression", "screens/expression",
                        [](Object& bubble) { bubble.Add<ExpressionsController>(); }});
}
