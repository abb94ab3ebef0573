// Decoration stands in every kitchen. A kitchen that was opened for decorating gets a display and popups for that, in
// place of a level's.
#include "scenes/Decoration.h"

#include <array>

#include "core/screen/Layer.h"
#include "core/state/GameSetting.h"
#include "core/state/Remembered.h"
#include "core/storage/Deadline.h"
#include "core/streets/Streets.h"
#include "core/support/NameOf.h"
#include "core/support/Registration.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "decoration/BuyTimeDecorate.h"
#include "decoration/CountTimeDecorate.h"
#include "decoration/DecorateManager.h"
#include "decoration/DecorateNews.h"
#include "decoration/DiningRoom.h"
#include "decoration/InforDecorate.h"
#include "decoration/OpenDecorateDone.h"
#include "decoration/UIDecorateControl.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Template.h"
#include "engine/time/Tween.h"
#include "engine/touch/Button.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/KitchenPlan.h"
#include "kitchens/common/Kitchens.h"
#include "lessons/Teacher.h"
#include "lessons/TutorialDecorate.h"
#include "map/MapController.h"
#include "scenes/Hidden.h"
#include "scenes/Kitchens.h"
#include "scenes/Map.h"
#include "scenes/PurseBar.h"
#include "scenes/Regulars.h"
#include "scenes/Scenery.h"
#include "scenes/tryouts/TryOut.h"
#include "store/UIPopupNotEnough.h"
#include "ui/effects/Bursts.h"
#include "ui/effects/Motions.h"
#include "ui/effects/Tie.h"

namespace {
void Breathe(Object& thing) { Tween::Scale(thing, 1.12f, 0.7f).As(Ease::InOutSine).Forever(true); }

// Works on a copy, so the shared kSparkles keeps its own area and count for other users.
Effect SparklesOver(Vec2 area) {
    Effect sparkles = Bursts::kSparkles;
    sparkles.area = area;
    sparkles.count = 6;
    return sparkles;
}

// Turns a furnished spot into one the player can work on. The drawing has to be built first,
// because the handles below are looked up among its children. Decorating calls it for each spot
// before the popups exist, so a tap finds them through the display later.
void Workable(ClickDecorate& spot) {
    Object& place = spot.object;
    Drawing::Build("screens/decorate-spot", place);
    place["Chosen"].SetIndex(0);  // the mark lies behind the piece
    spot.button = place["btnSpot"];
    spot.empty = place["btnSpot/Empty"];
    spot.editMark = place["btnSpot/Edit"];
    spot.txtPrice = place["btnSpot/Empty/Price/txtPrice"].Get<Text>();
    spot.wish = place["Chosen/Wish"];
    // Look 1 is shown twice, in the empty place and as the wish beside the mark. Neither picture
    // catches touches, so a tap on the one inside btnSpot still reaches the button.
    for (Object* first : {&place["btnSpot/Empty/Piece"], spot.wish.Get()}) {
        auto& piece = first->Add<Image>();
        piece.catchesTouch = false;
        piece.ShowNative(spot.data.PictureOf(spot._type, 1));
    }
    Breathe(place["btnSpot/Empty/Next"]);
    Tie(*spot.button, [&spot] { spot.Tap(); });

    // Spot and building site know each other: the site is made with the spot, and the spot keeps
    // it as iconTime. The unwrap try-out opens the box through that handle.
    auto& site = place["iconTime"].Add<CountTimeDecorate>(spot);
    spot.iconTime = site;
    site.imgBox = place["imgBox"];
    Tie(*site.imgBox, [&site] { site.OpenBox(); });
    Tween::Turn(place["iconTime/Hammer"], 42, 0.28f).As(Ease::InQuad).Forever(true);
    Breathe(place["imgBox/Present"]);
    Scatter(*site.imgBox, SparklesOver({100, 150}));
}

// Makes a bar that explains itself when tapped. The component is returned because Display keeps it
// as the place for a percentage, while Shop needs nothing further from it.
InforDecorate& Bonus(Object& bar, const char* words) {
    Drawing::Build("screens/decorate-bonus", bar);
    auto& info = bar.Add<InforDecorate>();
    info.words = words;
    bar.Add<Button>([&info] { info.Explain(); });
    return info;
}

// A tap on the card does the same as btnChoose; paying needs btnPay. The look is captured by
// value, since the caller's loop counter moves on.
void Card(Object& card, DecorateManager& shop, int look) {
    Drawing::Build("screens/decorate-card", card);
    card.Add<Button>([&shop, look] { shop.ClickUseItem(look); });
    Tie(card["btnChoose"], [&shop, look] { shop.ClickUseItem(look); });
    Tie(card["btnPay"], [&shop, look] { shop.ClickBuyItem(look); });
    shop.cards.emplace_back(card);
}

DecorateManager& Shop(Object& popup) {
    auto& shop = popup.Add<DecorateManager>();
    Object& panel = popup["panelObject"];
    // Both ends count, so Card0 up to the card numbered kLooks must be in the drawing. The cards
    // are appended in this order, which puts look n at cards[n].
    for (int look = 0; look <= DecorateData::kLooks; ++look) Card(panel["Card" + std::to_string(look)], shop, look);
    for (const auto& [bar, words] :
         {std::pair{"BarCoin", "decoration-coins"}, {"BarWhisk", "decoration-gems"}, {"BarAll", "decor-all"}})
        Bonus(panel[bar], words);
    // The copy goes to the shop's parent, not into the shop, so it is a neighbour of the popup and
    // does not depend on the popup's own visibility.
    shop.PopupConvert = Template::Find("Prefab/PopupNotEnough")->CopyHidden(*popup.Parent()).Get<UIPopupNotEnough>();
    popup["imgBlack"].Add<Button>([&shop] { shop.Close(); });
    return shop;
}

BuyTimeDecorate& TimeSkip(Object& popup) {
    auto& skip = popup.Add<BuyTimeDecorate>();
    return skip;
}

// The points used here are not set in this function: OpenDecorateDone must have them ready once
// Add returns. upPoin carries two effects at once, stars and sparkles.
OpenDecorateDone& Unwrapping(Object& screen) {
    auto& reveal = screen.Add<OpenDecorateDone>();
    KeepTurning(*reveal.lightPoin, 18);
    Scatter(*reveal.confetti, Bursts::kConfetti);
    Scatter(*reveal.upPoin, Bursts::kStars);
    Scatter(*reveal.upPoin, SparklesOver({130, 200}));
    return reveal;
}

// Hands the parts of the screen to the display, which sits on the canvas and not on this screen.
// The bar starts at 0, so nothing is shown as done before the display has counted.
void Display(Object& screen, UIDecorateControl& display) {
    Object& board = screen["Board"];
    display.txtTitle = board["Title/txtTitle"].Get<Text>();
    display.txtPercent = board["objProcess/txtPercent"].Get<Text>();
    display.imgProcess = board["objProcess/imgProcess"].Get<Image>();
    display.imgProcess->fill = 0;
    display.txtPercentCoin = Bonus(board["BarCoin"], "decoration-coins-rule");
    display.txtPercentGem = Bonus(board["BarWhisk"], "decoration-gems");
    display.boxTopBar = board["boxTopBar"];
    display.boxIsReady = board["boxTopBar/Ready"];
    KeepTurning(board["boxTopBar/Ready/Rays"], 18);
    Breathe(board["boxTopBar/Ready/Note"]);
    Tie(*display.boxTopBar, [&display] { display.ClickBoxTopBar(); });
    display.btnMap = screen["btnMap"];
    Tie(*display.btnMap, [&display] { display.ClickBackMap(); });
    display.btnUpgrade = screen["btnUpgrade"];
    Tie(*display.btnUpgrade, [&display] { display.ClickBtnUpgrade(); });
    // The restaurant serves as a yes or no here: decoration data without one gets no way to the
    // upgrades.
    display.btnUpgrade->Show(display.data.restaurant);
}

// Two regulars stand before a piece of decoration and admire it. The piece and the guests change with each restaurant
// and visit.
void InviteAdmirers(Object& canvas, DiningRoom& room) {
    constexpr std::array kSights{Decorate_Type::Machine, Decorate_Type::Flower, Decorate_Type::Table};
    constexpr std::array kPoses{"admire+happy", "rub-hands+happy", "hips+happy", "dream+happy"};
    // The guests take the table's place in the order of children, and that order decides what is
    // drawn in front of them.
    canvas["Customers"].SetIndex(canvas[NameOf(Decorate_Type::Table)].Index());
    const KitchenPlan& plan = canvas.Get<Kitchen>()->plan;
    static Remembered<std::size_t> visits;
    // The counter is static, so it moves on from one call to the next. Restaurant 2 with 4 earlier
    // visits gives turn 6: 6 % 3 = 0 picks the machine. The next visit gives 7 and picks the
    // flower.
    const std::size_t turn = static_cast<std::size_t>(plan.restaurant) + visits++;
    const float sight = canvas[NameOf(kSights[turn % kSights.size()])].position.x;
    // Each visit uses up two regulars, hence the doubling. Turn 6 starts at 12; with five regulars
    // that is numbers 2 and 3, and turn 7 goes on with 4 and 0. The list must not be empty,
    // because its size is the divisor.
    std::size_t next = 2 * turn;
    float side = -1;
    for (Ref<Figure>& guest : room.guests) {
        Object& person = canvas["Customers"].AddChild("Admirer");
        Portray(plan.regulars[next % plan.regulars.size()], RestaurantOf(plan.restaurant).place, person);
        person.position = {sight + side * DiningRoom::kBeside, DiningRoom::kHips};
        // The first guest has side -1 and keeps the drawn direction; the second has side 1 and is
        // mirrored by the negative width. So they stand on either side of the piece and face each
        // other.
        person.scale = Vec2{-side, 1} * DiningRoom::kGuestSize;
        // The added turn / 2 shifts the poses against the guests, so a regular is not tied to one
        // pose. For turn 6 the indices are (12 + 3) % 4 = 3 and (13 + 3) % 4 = 0.
        guest = person.Add<Figure>(kPoses[(next + turn / 2) % kPoses.size()]);
        // The first figure is advanced by 0 and the second by 2, so that they do not move in step.
        guest->Advance(1 + side);
        side = 1;
        ++next;
    }
}

// Adds what a kitchen needs for decorating on top of its furnished spots. The room must have its
// spots and guests before the display gets hold of it, and the three popups are handed to the
// display as soon as they are wired.
void Decorating(Object& canvas, UIDecorateControl& display) {
    canvas["TopBar"].Hide();
    Object& panel = canvas["Panel"];
    for (const Ref<ClickDecorate>& spot : display.spots) Workable(*spot);

    Object& screen = Hidden(panel, "Decorate", "screens/decorate");
    Display(screen, display);
    screen.Show();
    auto& room = canvas.Add<DiningRoom>();
    room.spots = display.spots;
    InviteAdmirers(canvas, room);
    display.room = room;
    Object& purse = panel.AddChild("Purse");  // the purse stays in sight while something is bought
    purse.drawOrder = Layer::Purse;
    PurseBar(purse.AddChild("TopBar"));

    display.popupDecorate = Shop(Hidden(panel, "DecorateShop", "screens/decorate-shop", Layer::Raised));
    display.popupBuyTime = TimeSkip(Hidden(panel, "DecorateSkip", "screens/decorate-skip", Layer::Raised));
    display._effect_decorate = Unwrapping(Hidden(panel, "DecorateDone", "screens/decorate-done", Layer::OnItsWay));
    // Other kitchens end here. The lesson is built hidden and shown once both of its components
    // are in place.
    if (!display.data.IsBurger()) return;
    Object& lesson = Hidden(panel, "Tutorial", "screens/lesson");
    lesson.Add<Teacher>();
    lesson.Add<TutorialDecorate>();
    lesson.Show();
}

// Runs for each kitchen that is built. Data that the canvas brings along goes before the
// restaurant's own. The chosen pieces are put up in either case, since a level shows them too; the
// tools for changing them come with isDecorate.
void Decorate(Object& canvas, const Restaurant& restaurant) {
    const auto* own = canvas.Get<ListKeyDecorate>();
    auto& display = canvas.Add<UIDecorateControl>(own ? own->data : DecorateData::Of(restaurant));
    display.spots = Furnish(canvas, display.data);
    if (GameSetting.isDecorate) Decorating(canvas, display);
}

// Stores the look and sends the bought signal as well, so its listeners learn of pieces that a
// try-out hands out.
void Own(const DecorateData& data, Decorate_Type spot, int look) {
    data.SetValues(spot, look);
    DecorateNews::bought(false);
}

// Tries the decoration out: so many looks of each spot are built already, and the last of them is in place.
void TryOutIn(const KitchenPlan& plan, const std::string& name, std::function<void(UIDecorateControl&)> open,
              int built = 0) {
    const Restaurant& restaurant = RestaurantOf(plan.restaurant);
    // The plan and the restaurant are captured by reference and must live as long as the try-out
    // can be opened. built is copied.
    const auto kitchen = [&plan, &restaurant, built](Object& canvas) {
        const DecorateData& data = DecorateData::Of(restaurant);
        for (const Decorate_Type spot : data.Spots()) {
            // With built = 2, looks 1 and 2 are owned and look 2 ends up in use, as the last call
            // wins. With 0 the loop does nothing and the spot stays empty.
            for (int look = 1; look <= built; ++look) {
                Own(data, spot, look);
                data.SetImageUse(spot, look);
            }
        }
        GameConstan::Learn(Feature::FirstPiece);
        // Stored looks and the preparation come before KitchenScene, because Decorate reads them
        // while the kitchen is being built.
        MapController::PrepareDecorating(restaurant);
        KitchenScene(canvas, plan);
    };
    TryOut::Over("screens/kitchen-" + std::string(restaurant.place), kitchen, "decorate/" + name,
                 [opens = std::move(open)] { opens(*UIDecorateControl::instace); });
}

void TryOutPopups(const KitchenPlan& plan) {
    constexpr Decorate_Type kSpot = Decorate_Type::Flower;
    TryOutIn(plan, "shop", [](auto& display) { display.SpotOf(kSpot)->Tap(); });
    TryOutIn(
        plan, "shop-owned", [](UIDecorateControl& display) { display.SpotOf(Decorate_Type::LeftCounter)->Tap(); }, 2);
    TryOutIn(
        plan, "at-work",
        [](UIDecorateControl& display) {
            // Look 1 stands everywhere, and look 2 is begun at two spots with different values, 0
            // and 2. The data changes behind spots that are already on screen, so each must be
            // refreshed by hand.
            for (const Decorate_Type spot : {Decorate_Type::LeftCounter, kSpot}) {
                Own(display.data, spot, 2);
                display.data.BeginBuilding(spot, 2, spot == kSpot ? 0 : 2);
                display.SpotOf(spot)->RefeshItem();
            }
            display.After(0.1f, [&display] { display.txtPercentGem->Explain(); });
        },
        1);
    TryOutIn(
        plan, "finished", [](auto&) {}, DecorateData::kLooks);
    TryOutIn(plan, "skip", [](auto& display) {
        Own(display.data, kSpot, 2);
        display.data.BeginBuilding(kSpot, 2, 1);
        display.SpotOf(kSpot)->Tap();
    });
    // Goes past the waiting: the look is owned and finished in the data, and the box is then
    // opened directly. iconTime is set by Workable, so this needs a kitchen opened for decorating.
    TryOutIn(plan, "unwrap", [](auto& display) {
        Own(display.data, kSpot, 3);
        display.data.FinishBuilding(kSpot, 3);
        display.SpotOf(kSpot)->iconTime->OpenBox();
    });
}

const Registration kDecoration([] {
    KitchenIsBuilt.Listen(Decorate);
    Deadline::clockIsFollowed.Listen(DecorateData::FollowClock);
    // ShownRestaurant() is asked at each click and each check, not once when the map is built, so
    // the button follows the street that is shown.
    MapIsBuilt.Listen([](Object&, LoadData&) {
        MapButton(
            "iconDecorate", [] { MapController::LoadDecorate(ShownRestaurant()); },
            [] { return MapController::MayDecorate(ShownRestaurant()); });
    });
    for (const KitchenPlan* plan : KitchenPlans()) {
        TryOutIn(*plan, std::string(RestaurantOf(plan->restaurant).place), [](UIDecorateControl&) {
            Purse::Change({.coin = 3500, .whisk = 200}, Why::Makers);  // so that price tags of all colours are seen
        });
        // One kitchen is enough to try the popups.
        if (plan->restaurant == GameSupport::MEXICAN) TryOutPopups(*plan);
    }
});
}  // namespace

// Finds each spot's object by the name of its type, gives it a ClickDecorate and an empty picture,
// and leaves the rest to tellTheRoom. The result keeps the order of data.Spots().
std::vector<Ref<ClickDecorate>> Furnish(Object& canvas, const DecorateData& data) {
    std::vector<Ref<ClickDecorate>> spots;
    for (const Decorate_Type type : data.Spots()) {
        Object& place = canvas[NameOf(type)];
        auto& spot = place.Add<ClickDecorate>(data, type);
        spot.picture = place.AddChild("Picture").Add<Image>();
        spot.picture->catchesTouch = false;
        // A reference into data, which the callback below keeps. The canvas and data must
        // therefore outlive the spots; a temporary DecorateData would leave the callback with a
        // dangling name.
        const std::string& looks = data.nameImg[static_cast<std::size_t>(type)];
        // Tells the room of a new look and then tints the piece: it keeps its plain colour where
        // Shine says yes, and otherwise takes on the light of the room.
        spot.tellTheRoom = [&canvas, &looks, &spot](int look) {
            Scenery::Decorate(canvas, looks, look);
            spot.picture->colour = Scenery::Shine(canvas, looks, look) ? Colour{} : Scenery::Light();
        };
        spots.emplace_back(spot);
    }
    // A kitchen may have no lamp. Where there is one, each object that Everything() lists pulses
    // on its own.
    if (Object* lamp = canvas.Child("Lamp"))
        for (const auto& light : lamp->Everything())
            Tween::Scale(*light, 1.12f, 1.8f).As(Ease::InOutSine).Forever(true);
    return spots;
}
