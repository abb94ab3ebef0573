/*
 * Shows a kitchen with its wares and works out where each product stands, where its price hangs
 * and how its portrait looks. Dress prepares the stations, and StandOf goes by which of them are
 * shown at that moment, so its answer may change after a purchase. Portraits are copies of a
 * station's shown pictures at a chosen rank, scaled by their visible paint and not by their
 * rectangles. Drinks go their own way, since the machine and its glasses share one place.
 */
#include "kitchens/common/KitchenShowroom.h"

#include <algorithm>
#include <optional>

#include "engine/picture/Image.h"
#include "kitchens/common/PictureAtRank.h"

namespace {
constexpr float kGap = 16;     // the most room between neighbours
constexpr float kLargest = 2;  // how many times a portrait enlarges its pictures at most
constexpr Vec2 kDish{120, 120};
constexpr float kFoot = 9;  // a tag hangs so low that the thing above it is seen

// Two opposite corners are enough as long as nothing is turned by odd angles. The absolute values
// keep the size positive when the placement mirrors the thing.
Rect Seen(const Rect& rect, const Placement& place) {
    const Vec2 one = place * Vec2{rect.left, rect.bottom};
    const Vec2 other = place * Vec2{rect.Right(), rect.Top()};
    return Rect::Around((one + other) * 0.5f, {std::abs(other.x - one.x), std::abs(other.y - one.y)});
}

Rect Both(const Rect& one, const Rect& other) {
    const Vec2 low{std::min(one.left, other.left), std::min(one.bottom, other.bottom)};
    return {low.x, low.y, std::max(one.Right(), other.Right()) - low.x, std::max(one.Top(), other.Top()) - low.y};
}

Vec2 TagOn(const Rect& box) { return {box.Middle().x, box.bottom + kFoot}; }

Rect BoxOf(Object& station) { return Seen(station["Tap"].rect, station["Tap"].PlaceOnCanvas()); }

// Two boxes of 100 by 80 side by side with 10 between them span 210, within 200 + 16, so they are
// in line. With 20 between them they span 220 and are not. The second size may exceed the smaller
// box by the gap at most, which rules out a diagonal.
bool AreInLine(const Rect& one, const Rect& other) {
    const Rect both = Both(one, other);
    const auto fits = [](float along, float sum, float across, float least) {
        return along <= sum + kGap && across <= least + kGap;
    };
    return fits(both.width, one.width + other.width, both.height, std::min(one.height, other.height)) ||
           fits(both.height, one.height + other.height, both.width, std::min(one.width, other.width));
}

// Copies the pictures of a thing as they look at a rank, and measures their paint.
void Copy(const Object& thing, const Placement& place, int rank, Object& into, std::optional<Rect>& painted) {
    if (const auto* image = thing.Get<Image>(); image && image->Shown()) {
        Object& copy = into.AddChild();
        copy.rect = Seen(thing.rect, place);
        const Picture& picture = *copy.Add<Image>(PictureAtRank(image->Shown()->name, rank)).Shown();
        const Vec2 unit{copy.rect.width / picture.size.x, copy.rect.height / picture.size.y};
        // The painted part is measured downwards from the picture's upper edge, but the stage
        // counts upwards. A picture 100 high, drawn 50 high with its top at 50 and painted from 20
        // to 80, has its paint from 10 to 40 on the stage.
        const Rect paint{copy.rect.left + picture.inside.left * unit.x, copy.rect.Top() - picture.inside.Top() * unit.y,
                         picture.inside.width * unit.x, picture.inside.height * unit.y};
        painted = painted ? Both(*painted, paint) : paint;
    }
    // Placements multiply on the way down, so all copies can lie side by side in one parent. A
    // hidden part leaves out everything below it.
    for (const auto& part : thing.Everything())
        if (part->IsShown()) Copy(*part, place * part->Place(), rank, into, painted);
}

Object& Anew(Object& parent, const char* name) {
    // The old child goes first, so repeated calls replace the pictures instead of piling them up.
    if (Object* old = parent.Child(name)) old->Destroy();
    return parent.AddChild(name);
}
}  // namespace

void KitchenShowroom::Dress(Foods sold) const {
    look_.Dress(sold);
    for (const PlaceRow& row : plan_.rows) {
        // Every drawn glass loses its empty picture, bought or not, whereas the bowls below are
        // filled only where the player owns them.
        if (row.kind == PlaceRow::Glasses)
            for (Object* glass : look_.Drawn(row)) (*glass)["Empty"].Hide();
        for (Object* bowl : look_.Owned(row)) {
            if (row.name == RowName::Side) Fill(*bowl, row.product);
            if (row.name != RowName::Store) continue;
            (*bowl)["Food"].Show();
            look_.Wear((*bowl)["Food"], row.product);
        }
    }
}

void KitchenShowroom::Fill(Object& bowl, Foods food) const {
    Object& served = Anew(bowl, "Served");
    // The dish takes the place and scale of the bowl's own food, and its layers are centred on
    // that point.
    served.position = bowl["Food"].position;
    served.scale = bowl["Food"].scale;
    for (const std::string& picture : look_.LayersOf(food)) {
        Object& layer = served.AddChild();
        layer.rect = Rect::Around({}, kDish);
        layer.Add<Image>(picture).catchesTouch = false;
    }
}

const PlaceRow* KitchenShowroom::DrinksOf(Foods product) const {
    const auto row = std::ranges::find(plan_.rows, PlaceRow::Glasses, &PlaceRow::kind);
    // Both upgrades lead to this row: that of the machine and that of the drink it pours.
    return row != plan_.rows.end() && (product & (row->product | row->makes)) ? &*row : nullptr;
}

KitchenShowroom::Stand KitchenShowroom::StandOf(Foods product) const {
    if (const PlaceRow* row = DrinksOf(product)) return StandAtDrinks(*row, product);
    Stand stand;
    for (Object* station : look_.StationsOf(product)) {
        const Rect box = BoxOf(*station);
        if (stand.stations.empty()) stand.box = box;
        else if (AreInLine(stand.box, box)) stand.box = Both(stand.box, box);
        stand.stations.emplace_back(station);
    }
    // The first station that isn't shown is the next to come, and the tag hangs there. When all
    // are shown, it hangs on the whole box.
    const auto next = std::ranges::find_if(stand.stations, [](const auto& station) { return !station->IsShown(); });
    stand.tag = TagOn(next == stand.stations.end() ? stand.box : BoxOf(**next));
    return stand;
}

// The upgrade of a machine is tapped above its glasses, and the upgrade of the drink on them.
KitchenShowroom::Stand KitchenShowroom::StandAtDrinks(const PlaceRow& row, Foods product) const {
    constexpr float kAside = 16;  // how far the places of the two prices lie apart
    Object& machine = object[row.object];
    const Object& drawn = machine["Level1/Glass0/Full"];
    const Rect box = BoxOf(machine), glass = Seen(drawn.rect, drawn.PlaceOnCanvas());
    // For a glass from 100 to 160 the rim is at 168, where the machine's area begins. The drink's
    // area runs from 84 to 144, so the two don't overlap.
    const float rim = glass.Top() + kAside / 2;
    const Rect above{box.left, rim, box.width, box.Top() - rim};
    if (product == row.product) return {{machine}, above, TagOn(above), true};
    const Rect glasses{box.left, glass.bottom - kAside, box.width, glass.height};
    return {{machine["Level1"], machine["Level2"], machine["Level3"]}, glasses, TagOn(glasses), true};
}

void KitchenShowroom::Portray(Foods product, int rank, Object& frame) const {
    const std::vector<Object*> stations = look_.StationsOf(product);
    // A product without stations leaves the frame as it was, including an earlier portrait.
    if (!stations.empty()) Portray(*stations.front(), rank, frame);
}

// Shows the place of which an upgrade brings more: a pan for pans, a glass for their machine, a bowl for the pot that
// fills them.
void KitchenShowroom::PortrayPlace(Foods product, Object& frame) const {
    for (const PlaceRow& row : plan_.rows) {
        if (row.product != product) continue;
        if (row.kind == PlaceRow::Glasses) return Portray(row.makes, 1, frame);
        // The row that gets filled must be in the plan and have at least one place in the drawing,
        // since its first place is taken unasked.
        if (row.fillsAll) return Portray(*look_.Drawn(*plan_.Find(row.to)).front(), 1, frame);
    }
    Portray(product, 1, frame);
}

void KitchenShowroom::Portray(const Object& station, int rank, Object& frame) const {
    Object& portrait = Anew(frame, "Portrait");
    std::optional<Rect> painted;
    // The names run from the back to the front, and the copies are added in that order.
    for (const char* name : {"Look", "Food", "Served", "Full"})
        if (const Object* part = station.Child(name); part && part->IsShown())
            Copy(*part, part->Place(), rank, portrait, painted);
    // Without any paint there is no size to divide by.
    if (!painted) return;
    // Paint of 100 by 50 in a frame of 150 by 200 grows 1.5 times, as the width is the tighter
    // side. Paint of 40 by 40 would fit 3.75 times, but stops at 2.
    const float size = std::min({frame.rect.width / painted->width, frame.rect.height / painted->height, kLargest});
    portrait.scale = {size, size};
    // Scaling also moves the middle of the paint, so the scaled middle is subtracted to centre it
    // in the frame.
    portrait.position = frame.rect.Middle() - painted->Middle() * size;
}
