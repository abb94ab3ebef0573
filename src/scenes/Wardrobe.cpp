#include "scenes/Wardrobe.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <vector>

#include "core/state/GameSetting.h"
#include "engine/picture/Image.h"
#include "engine/picture/Pictures.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "scenes/Scenery.h"

namespace {
constexpr Vec2 kCrown{0, 196};   // where the picture of a hat begins, over the neck
constexpr Vec2 kCollar{0, 166};  // where the picture of a coat begins, over the hips
constexpr std::array<const char*, 4> kPieces{"", "-b", "-c", "-d"};  // of four shapes
constexpr std::string_view kRunner = "crown-thirsty";                // has a number
constexpr std::string_view kSunglasses = "nose-heatwave";            // nobody wears a scarf with them

Object& HangFrom(Vec2 top, Object& thing, std::string_view picture) {
    thing.position = top;
    const Picture* drawn = thing.Add<Image>(picture).Shown();
    if (drawn) thing.rect = {-drawn->size.x / 2, -drawn->size.y, drawn->size.x, drawn->size.y};
    return thing;
}

bool IsForEverybody(std::string_view thing) { return thing.starts_with("crown") || thing.starts_with("wreath"); }
bool IsHat(std::string_view thing) { return thing.starts_with("hat") || IsForEverybody(thing); }
bool IsOnHair(std::string_view thing) { return IsHat(thing) || thing.starts_with("band"); }

// Clothes of a guest's own that stay at home tonight. With sunglasses guests wear nothing else; a crown or a wreath
// takes the place of what is on the hair, and tonight's scarf that of another one.
bool StaysAtHome(std::string_view thing, std::string_view tonight) {
    if (tonight == kSunglasses) return true;
    if (IsForEverybody(tonight)) return IsOnHair(thing);
    return tonight.starts_with("neckwear") && thing.starts_with("neckwear");
}

bool IsInTheWay(std::string_view thing, std::string_view tonight) {
    if (IsHat(tonight)) return !IsForEverybody(tonight) && thing.starts_with("band");
    return tonight.starts_with("neckwear") && thing.starts_with("cape");
}

void WearOwnHat(Object& head, bool on) {
    if (Object* ofThePlace = head.Child("HatOfThePlace")) return ofThePlace->Show(on);
    head["top"].Show(on);
}

// Hangs a thing from the head, so that it stays on the hair when the face turns, and lies below the steam of anger.
Object& AddTo(Object& head, std::string name) {
    Object& thing = head.AddChild(std::move(name));
    thing.SetIndex(head["steam-l"].Index());
    return thing;
}

Object& PutOn(Object& figure, std::string_view thing, std::string_view picture) {
    Object& body = figure["body"];
    Object& head = body["head"];
    if (IsHat(thing)) WearOwnHat(head, false);
    if (IsOnHair(thing)) return HangFrom(kCrown, AddTo(head, IsHat(thing) ? "HatOfThePlace" : "Worn"), picture);
    if (thing.starts_with("nose")) return HangFrom(kCrown, head["face"].AddChild(), picture);

    Object& garment = HangFrom(kCollar, body.AddChild(), picture);
    head.ToFront();
    if (!thing.starts_with("cape"))
        for (const char* arm : {"arm-l", "arm-r"}) body[arm].ToFront();
    return garment;
}

// A runner's number. It follows from the name, so it is the same in every evening, and differs from guest to guest.
int NumberOf(std::string_view who) {
    int number = 0;
    for (const char letter : who) number = (11 * number + letter) % 90;
    return number;
}

void WriteNumber(Object& band, std::string_view who) {
    Object& digits = band.AddChild("Number");
    digits.position = {0, -73};
    if (digits.PlaceOnCanvas().xx < 0) digits.scale.x = -1;  // it isn't turned round with who wears it
    digits.Add<Text>(TextStyle{.size = 25}, std::to_string(10 + NumberOf(who))).colour = {0x3a, 0x20, 0x50};
}

Object* PieceOfTonight(const Object& figure) {
    for (const char* place : {"body/head/", "body/head/face/", "body/"})
        if (Object* piece = figure.Child(place + std::string("OfTonight"))) return piece;
    return nullptr;
}

// The picture of what this figure wears tonight. Empty: it isn't seen on this figure.
std::string SeenTonightOn(const Object& figure) {
    const Object* piece = PieceOfTonight(figure);
    const Picture* worn = piece && piece->IsShown() ? piece->Get<Image>()->Shown() : nullptr;
    return worn ? worn->name : "";
}

// The hat is chosen only once it is known beside whom the guest sits.
Object& Bring(Object& figure, std::string_view hat) {
    Object& carried = HangFrom(kCrown, AddTo(figure["body/head"], {}), Scenery::Props() + std::string(hat));
    carried.Hide();
    return carried;
}
}  // namespace

std::string WornTonight() {
    if (!GameSetting.hasMood) return {};
    for (const char* kind : {"crown", "wreath", "hat", "band", "nose", "neckwear"}) {
        std::string thing = fmt::format("{}-{}", kind, GameSetting.mood);
        if (Pictures::Has(Scenery::Props() + thing)) return thing;
    }
    return {};
}

void Dress(Object& figure, std::string_view who, std::string_view place, std::span<const std::string_view> things) {
    const std::string tonight = WornTonight();
    for (const std::string_view thing : things)
        if (!thing.empty() && !StaysAtHome(thing, tonight)) PutOn(figure, thing, fmt::format("{}/{}", place, thing));
    if (tonight.empty()) return;
    if (std::ranges::any_of(things, [&tonight](std::string_view thing) { return IsInTheWay(thing, tonight); })) return;
    Object& worn = IsHat(tonight) ? Bring(figure, tonight) : PutOn(figure, tonight, Scenery::Props() + tonight);
    worn.name = "OfTonight";
    if (tonight == kRunner) WriteNumber(worn, who);
}

void PutOnHatOfTonight(Object& figure, bool isTheirTurn, std::span<const Object* const> others) {
    Object* piece = PieceOfTonight(figure);
    if (!piece) return;
    const std::string tonight = WornTonight();
    std::vector<std::string> free;
    free.reserve(std::size(kPieces));
    for (const char* kind : kPieces) free.push_back(Scenery::Props() + tonight + kind);
    for (const Object* other : others)
        if (free.size() > 1) std::erase(free, SeenTonightOn(*other));
    const int taste = NumberOf(figure.name) + GameSetting.Num_Levels;
    piece->Get<Image>()->Show(free[static_cast<std::size_t>(taste) % free.size()]);
    if (!IsHat(tonight)) return;
    const bool wears = IsForEverybody(tonight) || isTheirTurn;
    WearOwnHat(figure["body/head"], !wears);
    piece->Show(wears);
}

bool WearsHatOfTonight(const Object& figure) { return !SeenTonightOn(figure).empty(); }
