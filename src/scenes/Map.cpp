/*
 * Builds the map: a window onto one street at a time, the picker of restaurants, and the bars and
 * popups around them. Each restaurant's street is registered as a template, and StreetOf brings
 * its drawing to life by putting it on a scrolling road, tying its levels and signs, and hanging a
 * landscape that follows the road at several speeds. Map runs the parts in a fixed order, because
 * the scroll view needs the street that Switcher has shown. MapIsBuilt is announced near the end,
 * so that features find a finished map.
 */
#include "scenes/Map.h"

#include <algorithm>
#include <cmath>
#include <iterator>

#include "core/screen/GameSupportUI.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/BackgroudMusic.h"
#include "core/streets/Streets.h"
#include "core/support/Registration.h"
#include "core/wallet/GameConstan.h"
#include "engine/picture/Image.h"
#include "engine/stage/Canvas.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Template.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "engine/touch/Button.h"
#include "engine/touch/ScrollView.h"
#include "kitchens/common/StationTag.h"
#include "kitchens/common/Toss.h"
#include "map/DragSelectLevel.h"
#include "map/FigureTalk.h"
#include "map/GridMapControl.h"
#include "map/LoadData.h"
#include "map/MapController.h"
#include "map/Mapcontenner.h"
#include "map/NewRestaurant.h"
#include "map/PopupNotJob.h"
#include "map/RestaurantId.h"
#include "map/ScrollNavication.h"
#include "map/StreetTalk.h"
#include "map/UIMapHandle.h"
#include "map/UnlockRestaurant.h"
#include "numbers/StarterPackDays.h"
#include "scenes/MapScreens.h"
#include "scenes/PurseBar.h"
#include "scenes/Scenery.h"
#include "ui/effects/Motions.h"
#include "ui/effects/Tie.h"

namespace {
// Keeps the window onto the streets as wide as the screen, also when that changes.
class WholeScreen final : public Component {
public:
    // Called once by hand, so that the window has its size before the first frame.
    void OnCreate() override { OnFrame(); }
    void OnFrame() override { object.rect = Rect::Around({}, {Canvas::width, Canvas::kHeight}); }
};

// Parallax: the farther away a layer is, the slower it follows the street. A nearer one is faster than the street.
class Horizon final : public Component {
public:
    // A nearness of 0 keeps the layer still and 1 moves it with the street. A layer drawn at 100
    // with nearness 0.25 stands at 100 + (-300 - 100) * 0.25 = 0 when the street is at -300; with
    // 1.3 it would be at -420.
    Horizon(Object& street, float nearness) : street_(street), nearness_(nearness) {}

    // The drawn place must be noted before the first frame changes it, since OnFrame computes from
    // it afresh and so gathers no rounding errors.
    void OnCreate() override { drawn_ = object.position.x; }
    void OnFrame() override {
        // If the street is gone, the layer just stays where it was.
        if (street_) object.position.x = drawn_ + (street_->position.x - drawn_) * nearness_;
    }

private:
    Ref<Object> street_;
    float nearness_;
    float drawn_ = 0;
};

// Lets the foreground rise into the picture last.
void ComeUp(Object& edge) {
    constexpr float kBelow = 90, kWaits = 0.25f, kComes = 0.6f;
    // The resting height is read before the edge is lowered. It starts 90 below, waits 0.25
    // seconds and arrives after another 0.6, rising slightly too far on the way because of
    // OutBack.
    const float rests = edge.position.y;
    edge.position.y = rests - kBelow;
    Tween::MoveY(edge, rests, kComes).As(Ease::OutBack).Delay(kWaits).Real();
}

void Level(Object& place, int level, GridMapControl& street) {
    street.dragLevel.push_back(DragSelectLevel::DrawOn(place, level));
}

// The level below a bubble, which announces what that level brings.
int LevelBelow(const Object& bubble, Object& levels) {
    const auto places = levels.Numbered("Level");
    if (places.empty()) return 0;  // a damaged drawing has no levels
    // Picks the level with the shortest distance to the bubble and returns its number within the
    // street, counted as in the drawing. If two are equally near, the first one wins.
    return std::ranges::min_element(
               places, {}, [&](const auto& level) { return (level.second.get().position - bubble.position).Length(); })
        ->first;
}

void TellsWhatItIs(Object& bubble, int level, Object& street) {
    Object& room = bubble.AddChild("Room");
    room.rect = {-46, 0, 92, 140};  // with the tag's point, so that nothing in the bubble is hidden
    // The news is asked for at the tap, not when the street is built. When there is none, the
    // bubble is only squashed and no tag opens.
    bubble.Add<Button>([&bubble, &room, level, &street] {
        const StreetTalk::Promise news = StreetTalk::OfSign(level);
        if (!news.words.empty()) StationTag::Show(street, room, news.picture, news.words);
        Squash(bubble);
    });
}

void LeadTo(Object& thing, int restaurant) {
    auto& way = thing.Add<RestaurantId>(restaurant);
    Tie(thing, [&way] { way.ClickButton(); });
}

// Puts the drawn street on a road, which scrolls. The road is as long as the "Room" in the drawing.
Object& RoadUnder(Object& street) {
    // The road takes over the street's position, and the street is then set to zero within it, so
    // nothing moves on the screen. The order matters: zeroing the street first would lose its
    // place.
    Object& road = street.Parent()->AddChild("Road");
    const Object& room = street["Room"];
    road.position = street.position;
    road.rect = room.rect;
    // The "Room" has its own offset in the street, which its rect does not contain. With a left
    // edge of -10 and the room at 50, the road begins at 40.
    road.rect.left += room.position.x;
    street.MoveTo(road);
    street.position = {};
    return road;
}

void Announce(Object& street, GridMapControl& grid) {
    // Turns the number within the street into the number in the whole game. With firstLevel 11, a
    // bubble nearest to the level numbered 2 announces level 13.
    const auto level = [&](Object& bubble) {
        return LevelBelow(bubble, street["Levels"]) + grid.restaurant.firstLevel;
    };
    for (const auto& [i, bubble] : street.Numbered("Teaser"))
        grid.itemUnlockHandle.push_back({level(bubble), bubble.get()});
    for (const auto& [i, bubble] : street.Numbered("SecondStar"))
        grid.secondStars.push_back({level(bubble), bubble.get()});
    // Runs after both lists are filled, and treats teasers and second stars alike.
    for (const auto* bubbles : {&grid.itemUnlockHandle, &grid.secondStars})
        for (const auto& [below, bubble] : *bubbles) TellsWhatItIs(*bubble, below, street);
}

// The landscape around the street, from the clouds to the things that pass by in the foreground.
void HangLandscape(Object& place, Object& road) {
    // The factor falls with distance: 0.5 for the far houses, 0.25 for the clouds and 0.03 for the
    // air, while the foreground at 1.3 outruns the street.
    place["Far"].Add<Horizon>(road, 0.5f);
    Object& air = place["Air"];
    air.Add<Horizon>(road, 0.03f);  // on its whole way the air stays beside the cook, who stands in the middle
    Sway(air["Balloon"], {26, 22}, 7);
    Object& edge = place["Near"];
    edge.ToFront();
    edge.Add<Horizon>(road, 1.3f);
    // Goes together with the Horizon on the same object, because ComeUp changes only y and Horizon
    // only x.
    ComeUp(edge);
    Object& clouds = place["Clouds"];
    clouds.Add<Horizon>(road, 0.25f);
    // Even clouds set off to the right and odd ones to the left, and the last value grows from 17
    // to 20 to 23, so that neighbours do not drift in step.
    for (const auto& [i, cloud] : clouds.Numbered("Cloud"))
        Sway(cloud, {i % 2 ? -34.0f : 34.0f, 0}, 17 + 3.0f * static_cast<float>(i));
}

void StreetOf(const Restaurant& restaurant, Object& place) {
    place.Add<WholeScreen>();
    place.clips = true;  // while two streets are on their way, neither hangs over into the other
    Object& street = place["Street"];
    // Must come before the rest, as the grid and the landscape are attached to the road and not to
    // the drawn street.
    Object& road = RoadUnder(street);
    auto& grid = road.Add<GridMapControl>(restaurant);
    for (const auto& [i, spot] : street["Levels"].Numbered("Level")) Level(spot, restaurant.firstLevel + i, grid);
    // The house of a restaurant that is already open gets no such tie here. The gate and the
    // unlock icon lead to the next restaurant, hence the id plus one, and may be missing from a
    // street.
    if (!Street::IsOpen(restaurant)) LeadTo(*grid.house, restaurant.id);
    for (const Ref<Object>& way : {grid.gate, grid.iconUnlockRes})
        if (way) LeadTo(*way, restaurant.id + 1);
    if (Object* site = street.Child("btnCommingSoon")) Tie(*site, [] { SceneHandle::Open("Prefab/Map/ComingSoon"); });
    Announce(street, grid);
    for (const char* shared : {"Gate", "iconUnlockRes", "btnCommingSoon", "btnEnless"})
        if (Object* thing = street.Child(shared)) Scenery::StandIn(Street::Of(restaurant).light, *thing);
    StreetIsBuilt(street);
    HangLandscape(place, road);
}

void Switcher(Object& bar, Object& window) {
    auto& switcher = bar.Add<Mapcontenner>();
    switcher.GridMap = window;
    switcher.street = Mapcontenner::ShowStreet(window, ShownRestaurant());
    Object& navi = bar["btnNavi"];
    // The picker does not exist yet when the bar is built, so it is looked up only at the tap.
    Tie(navi, [] { ScrollNavication::intance->ClickButton(); });
    Tie(*switcher.Call, [&switcher] { switcher.Follow(); });
}

void Picker(Object& place) {
    Drawing::Build("screens/map-restaurants", place);
    auto& picker = place.Add<ScrollNavication>();
    for (const auto& [i, entry] : picker.viewGridNavi->Numbered("Item")) {
        // The entries count from 0 and the restaurants from 1, so "Item" number 0 stands for
        // restaurant 1.
        auto& item = entry.get().Add<ItemNavication>(i + 1);
        Button& tile = Tie(entry, [&item] { item.ClickItem(); });
        // Only some entries carry a "New" sign. Its handler is appended to the tile's, so one tap
        // first chooses the restaurant and then tells the badge.
        if (Object* sign = entry.get().Child("New"))
            tile.onClick.push_back([&badge = sign->Add<NewRestaurant>()] { badge.ClickButton(); });
    }
    Tie(place["panelNavi/btnClose"], [&picker] { picker.ClickButton(); });
    place["bgBlue"].Add<Button>([&picker] { picker.ClickButton(); });  // a Tie would let the dark shrink under a finger
    Tie((*picker.viewGridNavi)["btnCommingSoon"], [&picker] { picker.btnCommingSoon(); });
}

void LevelDone(Object& popup) {
    popup.Add<PopupNotJob>();
    KeepTurning(popup["Rays"]);
}

void Unlock(Object& popup) {
    popup.Add<UnlockRestaurant>();
    KeepTurning(popup["Rays"]);
    Sway(popup["panelObject/House"], {0, 8}, 0.9f);
}
}  // namespace

void Map(Object& canvas) {
    CheckOfferStarterPack();  // at each visit: the game may stay open from one day to the next
    Object& window = canvas["Map/Window"];
    window.Add<WholeScreen>();
    auto& map = canvas.Add<MapController>();
    map.audioMap = PlayOwnMusic(canvas, "music/map_music");
    map.talk = canvas.Add<FigureTalk>();
    auto& arrival = canvas.Add<LoadData>();
    Switcher(canvas["Switcher"], window);
    // Finds the road by its GridMapControl, so Switcher must already have put a street into the
    // window.
    arrival.scrollrectMap = window.Add<ScrollView>(window.GetBelow<GridMapControl>()->object, ScrollView::Sideways);
    Picker(canvas.AddChild("Restaurants"));
    map.popupNotJob = Template::Find("Prefab/Map/LevelDone")->CopyHidden(canvas);
    MapScreens(canvas);
    PurseBar(canvas["TopBar"]);
    MapIsBuilt(canvas, arrival);
    // Comes after the listeners of MapIsBuilt, so that this object lies in front of whatever they
    // have added to the canvas.
    canvas["buleBg"].ToFront();
}

// A way for features to put their own button on the map. It needs UIMapHandle::Instance, and
// isThere is passed on as a function so that the answer can change while the map is open.
Object& MapButton(std::string_view name, std::function<void()> onTap, std::function<bool()> isThere) {
    Object& button = UIMapHandle::Instance->Offer(name, std::move(isThere));
    Tie(button, std::move(onTap));
    return button;
}

const Registration kMap([] {
    for (const Restaurant& restaurant : Restaurants) {
        const Street& street = Street::Of(restaurant);
        // The lambda refers to the element in Restaurants and not to the loop's variable, so it
        // stays valid for as long as that list does.
        Template::Register({"Prefab/Map/" + std::string(street.name), street.Screen(),
                            [&restaurant](Object& place) { StreetOf(restaurant, place); }});
    }
    Template::Register({"Prefab/Map/LevelDone", "screens/map-level-done", LevelDone});
    Template::Register({"Prefab/Map/UnlockRestaurant", "screens/map-unlock", Unlock});
    Scenes::Register({.number = GameSupportUI::kMapScene,
                      .name = "map",
                      .drawing = "screens/map",
                      .behave = Map,
                      .pictures = {"map/parts/", "interface/", "fx/", "screens/purse-bar", "screens/station-tag"},
                      .picturesThisTime = [] {
                          // Asked anew for a visit, because the street that will be shown depends
                          // on where the player is. Only this street's pictures are named, along
                          // with those of the popup that starts a level.
                          std::vector<std::string> pictures =
                              Drawing::PicturesOf(Street::Of(ShownRestaurant()).Screen());
                          std::ranges::move(Drawing::PicturesOf("screens/level-start"), std::back_inserter(pictures));
                          return pictures;
                      }});
});
