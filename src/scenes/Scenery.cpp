#include "scenes/Scenery.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "core/rules/Restaurants.h"
#include "core/state/GameSetting.h"
#include "core/streets/Streets.h"
#include "core/support/NameOf.h"
#include "decoration/DecorateData.h"
#include "engine/picture/Image.h"
#include "engine/picture/Pictures.h"
#include "engine/stage/Canvas.h"
#include "engine/stage/Object.h"
#include "map/StreetTalk.h"

namespace {
constexpr Colour kLamplight{255, 238, 216};
constexpr Colour kDusk{206, 194, 232};
constexpr Colour kNight{186, 170, 226};
constexpr Colour kLateStreet{168, 142, 206};  // the light in which the late rooms are painted
constexpr Colour kUnlit{130, 122, 176};       // lamps during a power cut

// Whether a thing is seen that is shown only at times, and named after these: "rush-2 tidy-1" are chapters of the
// story, "flower-2 flower-3" looks of a place.
bool IsSeenIn(const Object& thing, const std::string& time) {
    return (" " + thing.name + " ").find(" " + time + " ") != std::string::npos;
}

// How things in the room are called that belong to a decorated place: for "decor-machine-" they are "machine-1",
// "machine-2", …
std::string OnTheWalls(const std::string& place) { return place.substr(std::string_view("decor-").size()); }

// Shows another picture of the room. A wide room comes in pieces: "cakeshop/backdrop", and in it "cakeshop/backdrop~2".
void Repaint(Object& room, const std::string& picture) {
    auto& piece = room.GetOrAdd<Image>();
    const std::string shown = piece.Shown() ? piece.Shown()->name : "";
    piece.Show(picture + shown.substr(std::min(shown.find('~'), shown.size())));
    for (const auto& next : room.Everything()) Repaint(*next, picture);
}

struct Hour {
    std::string_view light;  // the picture of the light that lies over the room
    Colour onFurniture;      // the light on furniture, which stands in the shade behind the guests
    float dark = 0;          // how much of the night lies over the kitchen already
    bool isLate = false;     // the night has come, and the lamps are lit
};

// The hour at which tonight begins. One evening begins earlier than the last, another one later, so that they differ at
// a glance. A restaurant opens at its usual hour.
const Hour& HourNow() {
    static constexpr std::array<Hour, 4> kHours{{{"", {228, 222, 238}},
                                                 {"fx/hour", {250, 208, 184}, 0.2f},
                                                 {.isLate = true},
                                                 {"fx/hour-rose", {222, 186, 222}, 0.4f}}};
    const int level = GameSetting.Num_Levels;
    const auto since = static_cast<std::size_t>(level - RestaurantOfLevel(level).firstLevel);
    return kHours[GameSetting.hasMood ? since % kHours.size() : 0];
}

bool IsLate() {
    return GameSetting.isEndlessLv || (GameSetting.hasMood && GameSetting.mood == "latenight") || HourNow().isLate;
}

// The room's picture when it is painted anew for a dark evening; empty: as on any evening.
std::string LateRoom() {
    const std::string room = "late/" + std::string(GameSetting.ChosenRestaurant().place);
    if (std::string tonight = room + "-" + GameSetting.mood; GameSetting.hasMood && Pictures::Has(tonight))
        return tonight;
    return IsLate() && Pictures::Has(room) ? room : "";
}

bool IsDark() { return IsLate() || !LateRoom().empty(); }

float Darkness() { return IsDark() ? 1 : HourNow().dark; }

// The dark over a room, through which its lamps shine. A room that is painted late needs it only in a night shift.
std::string Night() {
    const std::string place(GameSetting.ChosenRestaurant().place);
    const bool isPainted = !LateRoom().empty() || Pictures::Has("late/" + place);
    return isPainted && !GameSetting.isEndlessLv ? "" : "night/dusk-" + place;
}

// Light that is half as strong, so that faces and what the player has bought still stand out.
Colour HalfOf(Colour light) {
    const auto half = [](std::uint8_t part) { return static_cast<std::uint8_t>((part + 255) / 2); };
    return {half(light.r), half(light.g), half(light.b)};
}

// Puts tonight's large thing into the room. It stands beside the counter, in the same shade as all furniture, since it
// can't be tapped. On a narrow screen it takes an end of the counter, if possible one that the player hasn't decorated,
// and is as small as the room between the screen's edge and the first guest.
void PutIntoTheRoom(Object& canvas, const std::string& picture) {
    constexpr float kCounter = 497, kGuests = 438;  // how far they reach from the middle, also a tall one who waves
    Object& thing = canvas["Backdrop/ThingOfTonight"];
    Image& image = thing.Add<Image>(picture);
    const Vec2 size = image.Shown()->size;
    thing.rect = {-size.x / 2, 0, size.x, size.y};
    image.colour = Scenery::LightOnFurniture();
    image.catchesTouch = false;
    // On a wide screen the thing keeps to the edge: nearer to the counter the restaurant has its door, its sign or its
    // oven.
    if (Object* usual = canvas.Child("Backdrop/Usually")) usual->Show(Canvas::Beyond() > size.x);
    const float edge = Canvas::width / 2;
    const Vec2 place = thing.CanvasPosition();
    if (edge - size.x >= kCounter) {
        const float whole = std::min(std::abs(place.x) + std::max(Canvas::Beyond(), 0.0f), edge - size.x / 2);
        return thing.SetCanvasPosition({std::copysign(whole, place.x), place.y});
    }
    const DecorateData& bought = DecorateData::Of(GameSetting.ChosenRestaurant());
    const auto pieceAt = [](bool left) { return left ? Decorate_Type::LeftCounter : Decorate_Type::RightCounter; };
    const auto isFree = [&](bool left) { return bought.GetImageUse(pieceAt(left)) == 0; };
    const bool isUsuallyLeft = place.x < 0;
    const bool isLeft = isFree(!isUsuallyLeft) && !isFree(isUsuallyLeft) ? !isUsuallyLeft : isUsuallyLeft;
    const float small = std::min((edge - kGuests) / size.x, 1.0f);
    thing.scale = {small, small};
    const float inside = edge - small * size.x / 2;
    thing.SetCanvasPosition({isLeft ? -inside : inside, place.y});
    if (!isFree(isLeft)) canvas[NameOf(pieceAt(isLeft))].alpha = 0;  // what was bought makes room tonight
}

// Haze in the decorated room. What the player has bought stands in it, and the guests stand before it.
Object& HazeBehindGuests(Object& canvas) {
    if (Object* hangs = canvas.Child("Haze")) return *hangs;
    Object& haze = canvas.AddChild("Haze");
    haze.SetIndex(canvas["Customers"].Index());
    haze.SetCanvasPosition({});
    haze.rect = {-1000, 0, 2000, Canvas::kHeight / 2};  // down to the counter
    const std::string place(GameSetting.ChosenRestaurant().place);
    haze.Add<Image>("decoration/haze-" + place).catchesTouch = false;
    return haze;
}

void Cast(const std::string& light, Object& over, const Rect& reach, float strength) {
    Object& cast = over.AddChild("Lamplight");
    cast.SetCanvasPosition({});
    cast.rect = reach;
    cast.alpha = strength;
    cast.Add<Image>(light).catchesTouch = false;
}

void CastOverRoom(Object& canvas, const std::string& light, float strength) {
    Cast(light, canvas["Backdrop/Dusk"], {-1000, -40, 2000, 440}, strength);
}

void CastOverTable(Object& table, const std::string& light, float strength) {
    Cast(light, table, {-1000, -384, 2000, 390}, strength);
}

// Casts light on the counter's front and the tiles, but not on the garland that the player has hung there.
void CastOverCounter(Object& canvas, const std::string& picture, float strength) {
    Object& counter = canvas["Counter"];
    CastOverTable(counter, picture, strength);
    counter["Decorated"].ToFront();
}

// Darkens the table as the room grows dark, and pans and plates a little, too. No sun falls on the tiles any more.
void LightTheTable(Object& canvas) {
    constexpr float kOnWhatOneCooksWith = 0.4f;
    const float dark = Darkness();
    if (dark == 0) return;
    if (Object* sunlit = canvas.Child("Counter/Sunlit"))
        Repaint(*sunlit, std::string(GameSetting.ChosenRestaurant().place) + "/counter-dusk");
    CastOverCounter(canvas, "night/table", dark);
    CastOverTable(canvas, "night/table", dark * kOnWhatOneCooksWith);
}

// Shows what a look adds to the room, or to the front of the counter. False: it adds nothing.
bool ShowLook(Object& decorated, const std::string& its, int look, Colour light) {
    const Colour lamps = GameSetting.hasMood && GameSetting.mood == "blackout" ? kUnlit : Colour{};
    for (const auto& thing : decorated.Everything()) {
        if (!thing->name.starts_with(its)) continue;
        const bool isSeen = IsSeenIn(*thing, its + std::to_string(look)) && !(IsDark() && IsSeenIn(*thing, "by-day"));
        thing->Show(isSeen);
        if (isSeen) Scenery::StandIn(IsSeenIn(*thing, "alight") ? lamps : light, *thing);
    }
    return std::ranges::any_of(decorated.Everything(), &Object::IsShown);
}

void LetNightFall(Object& canvas) {
    constexpr float kInTheEvening = 0.8f, kOverLateRoom = 0.5f;
    const std::string night = Night();
    if (night.empty() || Darkness() == 0) return;
    const float inNightShift = LateRoom().empty() ? 1 : kOverLateRoom;
    CastOverRoom(canvas, night, GameSetting.isEndlessLv ? inNightShift : kInTheEvening * Darkness());
}

void StopTheSnow(Object& life) {
    for (const auto& part : life.Everything())
        if (part->name.starts_with("snow") || part->name.starts_with("skater")) part->Hide();
}

void TellTheHour(Object& canvas) {
    const std::string light(HourNow().light);
    if (light.empty() || IsDark()) return;
    constexpr float kOverTheLamps = 0.75f, kBelowTheLamps = 0.28f;
    CastOverRoom(canvas, light, Night().empty() ? 1 : kOverTheLamps);
    CastOverCounter(canvas, light, kBelowTheLamps);
}
}  // namespace

// The folder with the pictures for this evening's mood. Some moods, such as a feast, look different in each street.
std::string Scenery::Props() {
    const std::string mood = "moods/" + GameSetting.mood;
    const std::string ofThePlace = mood + "-" + std::string(GameSetting.ChosenRestaurant().place) + "/";
    return Pictures::Has(ofThePlace + "room") ? ofThePlace : mood + "/";
}

std::vector<std::string> Scenery::PicturesOfTheDark() {
    if (Darkness() == 0) return {};
    std::vector<std::string> pictures{"night/table"};
    for (const std::string& room : {LateRoom(), Night()})
        if (!room.empty()) pictures.push_back(room);
    return pictures;
}

Colour Scenery::Light() {
    const bool isAlwaysNight = Street::Of(GameSetting.ChosenRestaurant()).light != Colour{};
    if (isAlwaysNight || IsDark()) return kLamplight;
    return HourNow().light.empty() ? Colour{} : HalfOf(HourNow().onFurniture);
}

Colour Scenery::LightOnFurniture() {
    if (GameSetting.isEndlessLv) return kNight;
    return IsDark() ? kDusk : HourNow().onFurniture;
}

std::string Scenery::ThingOfTonight() {
    const std::string thing = Props() + "room";
    return GameSetting.hasMood && Pictures::Has(thing) ? thing : "";
}

// Words keep their colour, so that they can be read at night.
void Scenery::StandIn(Colour light, Object& thing) {
    if (auto* image = thing.Get<Image>()) image->colour = light;
    for (const auto& part : thing.Everything()) StandIn(light, *part);
}

bool Scenery::Shine(Object& canvas, const std::string& place, int look) {
    Object* lamp = canvas.Child("Lamp/" + OnTheWalls(place) + std::to_string(DecorateData::kLooks));
    if (lamp) lamp->Show(look == DecorateData::kLooks);
    return lamp && lamp->IsShown();
}

void Scenery::Decorate(Object& canvas, const std::string& place, int look) {
    Object* room = canvas.Child("Backdrop/Decorated");
    if (!room) return;
    const std::string its = OnTheWalls(place);
    const Colour inTheDark = IsDark() ? LightOnFurniture() : Colour{};
    const bool isRoomDecorated = ShowLook(*room, its, look, HourNow().light.empty() ? inTheDark : LightOnFurniture());
    Object* front = canvas.Child("Counter/Decorated");
    const bool isFrontDecorated = front && ShowLook(*front, its, look, Light());
    if (IsDark() || GameSetting.isDecorate) return;  // haze would make a dark room pale, and hide what is chosen
    Object& haze = HazeBehindGuests(canvas);
    haze.Show(isRoomDecorated || isFrontDecorated);
    haze.alpha = 1 - HourNow().dark;
}

void Scenery::Set(Object& canvas) {
    if (const std::string room = LateRoom(); !room.empty()) {
        Repaint(canvas["Backdrop/Room"], room);
        if (Object* street = canvas.Child("Backdrop/Street")) StandIn(kLateStreet, *street);
        if (Object* life = canvas.Child("Backdrop/Life"))
            for (const auto& part : life->Everything())
                if (part->name.starts_with("pony")) StandIn(kLateStreet, *part);
    }
    LightTheTable(canvas);
    TellTheHour(canvas);
    LetNightFall(canvas);
    if (const std::string thing = ThingOfTonight(); !thing.empty()) PutIntoTheRoom(canvas, thing);
    if (GameSetting.mood == "heatwave" && GameSetting.hasMood) StopTheSnow(canvas["Backdrop/Life"]);
    Object* story = canvas.Child("Backdrop/Story");
    if (!story || !GameSetting.hasMood) return;
    const std::string chapter = StreetTalk::Chapter();
    for (const auto& thing : story->Everything()) {
        if (!IsSeenIn(*thing, chapter)) continue;
        if (Object* usual = story->Child("Usually")) usual->Hide();
        thing->Show();
    }
}
