/*
 * Dresses a kitchen's drawing in the pictures of the ranks that the player has bought, and works
 * out which stations are open and which are covered. Dress clothes trays and rows first, then
 * shows the open stations and lays the covers; Cover repeats only that last step. Ranks come from
 * the KitchenItem of a food, through ItemOf and RankOf, and Upgraded turns them into picture
 * names. Objects are found by name, so the plan and the canvas must agree on the names.
 */
#include "kitchens/common/KitchenLook.h"

#include <fmt/format.h>

#include <algorithm>
#include <map>

#include "core/rules/KitchenItems.h"
#include "engine/picture/Image.h"
#include "engine/stage/Canvas.h"
#include "engine/stage/Object.h"
#include "kitchens/common/PictureAtRank.h"
#include "numbers/KnownFoods.h"

namespace {
constexpr int kRanks = 3;
// Stands for no limit, since Owned cuts it down to the places that are drawn.
constexpr std::size_t kAllThatAreDrawn = 100;

// Only a station's "Tap" box feels a finger, so that tall food never takes a neighbour's tap.
void LetThrough(const Object& part) {
    if (Graphic* seen = part.Picture(); seen && part.name != "Tap") seen->catchesTouch = false;
    for (const auto& inner : part.Everything()) LetThrough(*inner);
}

// Images that show nothing are passed over, because the callers read the name of the shown
// picture.
void ForEachImage(Object& part, const auto& see) {
    if (auto* image = part.Get<Image>(); image && image->Shown()) see(*image);
    for (const auto& inner : part.Everything()) ForEachImage(*inner, see);
}
}  // namespace

void KitchenLook::Dress(Foods used) const {
    constexpr float kRoomForEnds = 60;  // the screen must be so much wider on each side to show them whole
    canvas_["Counter/Ends"].Show(Canvas::Beyond() > kRoomForEnds);
    for (const TrayRow& tray : plan_.trays) Wear(canvas_[tray.object], tray.food);
    for (const PlaceRow& row : plan_.rows) {
        if (row.kind == PlaceRow::Glasses) DressDrinks(row);
        else DressRow(row);
    }
    for (const Station& station : Stations(used)) {
        station.object->Show(station.IsOpen());
        LetThrough(*station.object);
    }
    Cover(used);
}

void KitchenLook::Cover(Foods used) const { LayCovers(canvas_["Covers"], Stations(used)); }

// Glasses get no station, and so no cover of their own.
std::vector<Station> KitchenLook::Stations(Foods used) const {
    const Foods known = KnownFoods::In(RestaurantOf(plan_.restaurant)).value_or(0);
    const auto stateOf = [used, known](Foods needed) {
        // One shared food is enough, and tonight's foods are asked first. With needed 6, used 2
        // gives Open; used 1 with known 4 gives NotTonight; used 1 with known 1 gives NotYet.
        return used & needed ? Station::Open : known & needed ? Station::NotTonight : Station::NotYet;
    };
    std::vector<Station> stations;
    for (const TrayRow& tray : plan_.trays) {
        const Foods needed = plan_.Needing(tray);
        stations.push_back({&canvas_[tray.object], stateOf(needed), needed});
    }
    for (const PlaceRow& row : plan_.rows) {
        if (row.kind == PlaceRow::Glasses) continue;
        const Foods needed = plan_.Reaching(row.name);
        const bool isOnStove = row.kind != PlaceRow::Plates;
        const std::size_t owned = Owned(row).size();
        std::size_t number = 0;
        for (Object* place : Drawn(row)) {
            // Places are owned in the order of Drawn: with two owned of four, numbers 0 and 1
            // follow their food, while 2 and 3 are NotBought.
            const bool isOwned = number++ < owned;
            stations.push_back(
                {place, isOwned ? stateOf(needed) : Station::NotBought, isOwned ? needed : 0, isOnStove});
        }
    }
    return stations;
}

void KitchenLook::DressRow(const PlaceRow& row) const {
    for (Object* place : Drawn(row)) {
        for (const char* part : {"Look", "Busy"})
            if (Object* worn = place->Child(part)) Wear(*worn, row.product);
        if (Object* food = place->Child("Food")) food->Hide();
    }
}

// The machine is drawn with one, two and three glasses.
void KitchenLook::DressDrinks(const PlaceRow& row) const {
    Object& machine = canvas_[row.object];
    Wear(machine["Look"], row.product);
    for (int rank = 1; rank <= kRanks; ++rank) {
        Object& glasses = machine[fmt::format("Level{}", rank)];
        glasses.Show(rank == RankOf(row.product));
        // The hidden groups are dressed too; only the one of the bought rank is shown.
        Wear(glasses, row.makes);
        for (const auto& glass : glasses.Everything())
            if (Object* spout = glass->Child("Spout")) Wear(*spout, row.product);
    }
    // Stations leaves the glasses out, so the loop in Dress doesn't reach this machine.
    LetThrough(machine);
}

std::vector<Object*> KitchenLook::Drawn(const PlaceRow& row) const {
    const bool isDrink = row.kind == PlaceRow::Glasses;
    Object& holder = isDrink ? canvas_[fmt::format("{}/Level{}", row.object, RankOf(row.product))] : canvas_;
    std::vector<Object*> places;
    for (const auto& [number, place] : holder.Numbered(isDrink ? "Glass" : row.object)) places.push_back(&place.get());
    // A row without numbered objects is drawn once, under its plain name, so the list always has a
    // place.
    if (places.empty()) places.push_back(&holder[row.object]);
    return places;
}

std::vector<Object*> KitchenLook::Owned(const PlaceRow& row) const {
    std::vector<Object*> places = Drawn(row);
    // Without the minimum, resize would fill the list up with null pointers: three drawn places
    // and a limit of 100 must stay three.
    places.resize(std::min(places.size(), Bought(row)));
    return places;
}

// There are as many bowls as their machine can fill.
std::size_t KitchenLook::Bought(const PlaceRow& row) const {
    const auto fills = [&row](const PlaceRow& other) { return other.fillsAll && other.to == row.name; };
    const auto machine = std::ranges::find_if(plan_.rows, fills);
    const KitchenItem* item = ItemOf(machine == plan_.rows.end() ? row.product : machine->product);
    // Ranks count from 1 and the table from 0, so rank 2 reads places.at(1). Bought() must be at
    // least 1 here. A product without an item has no limit.
    return item ? item->places.at(item->Bought() - 1) : kAllThatAreDrawn;
}

std::vector<Object*> KitchenLook::StationsOf(Foods product) const {
    std::vector<Object*> stations;
    for (const TrayRow& tray : plan_.trays)
        if (tray.food == product) stations.push_back(&canvas_[tray.object]);
    for (const PlaceRow& row : plan_.rows) {
        const bool isDrink = row.kind == PlaceRow::Glasses;
        // The machine itself stands for what it pours from, its glasses for what it makes.
        if (isDrink && row.product == product) stations.push_back(&canvas_[row.object]);
        else if (product == (isDrink ? row.makes : row.product))
            std::ranges::copy(Drawn(row), std::back_inserter(stations));
    }
    return stations;
}

const KitchenItem* KitchenLook::ItemOf(Foods product) const {
    const std::span items = KitchenItems(RestaurantOf(plan_.restaurant));
    // One shared food is enough, and the first match wins, so the order of the items matters for a
    // product of several foods.
    const auto found =
        std::ranges::find_if(items, [product](const KitchenItem& item) { return product & Product(item.product); });
    return found == items.end() ? nullptr : &*found;
}

int KitchenLook::RankOf(Foods product) const {
    const KitchenItem* item = ItemOf(product);
    // Food that has no item stays at the plainest rank.
    return item ? item->Bought() : 1;
}

std::string KitchenLook::Upgraded(std::string picture, Foods product) const {
    return PictureAtRank(std::move(picture), RankOf(product));
}

void KitchenLook::Wear(Object& part, Foods product) const {
    ForEachImage(part, [this, product](Image& image) { image.Show(Upgraded(image.Shown()->name, product)); });
}

void KitchenLook::WearAsHere(Object& recipe) const {
    std::map<std::string, std::string> here;  // the pictures that this kitchen shows, by their plainest form
    const auto note = [&here](const Image& image) {
        // If two shown pictures share a plain form, the one noted later replaces the earlier.
        here[PictureAtRank(image.Shown()->name, 1)] = image.Shown()->name;
    };
    for (const TrayRow& tray : plan_.trays) ForEachImage(canvas_[tray.object], note);
    for (const PlaceRow& row : plan_.rows)
        for (Object* place : Drawn(row)) ForEachImage(*place, note);
    for (const DishLayer& layer : plan_.layers) {
        const std::string picture = fmt::format("{}/{}", RestaurantOf(plan_.restaurant).place, layer.picture);
        here[picture] = Upgraded(picture, layer.food);
    }
    // A recipe's picture is swapped only if its name is a plain form noted above; the others stay
    // as drawn.
    ForEachImage(recipe, [&here](Image& image) {
        if (const auto same = here.find(image.Shown()->name); same != here.end()) image.Show(same->second);
    });
}

std::vector<std::string> KitchenLook::LayersOf(Foods foods, std::string_view ending) const {
    std::vector<std::string> pictures;
    for (const DishLayer& layer : plan_.layers) {
        // With food 1, with 2 and without 4, the foods 3 show the layer; 1 lacks a part, and 7
        // holds the forbidden one.
        if (!HasAll(foods, layer.food | layer.with) || (foods & layer.without)) continue;
        std::string picture = fmt::format("{}/{}", RestaurantOf(plan_.restaurant).place, layer.picture);
        // The ending is tried on the plain name, before the rank is applied; a layer that has no
        // such picture keeps its usual one.
        if (Pictures::Has(picture + std::string(ending))) picture += ending;
        pictures.push_back(Upgraded(std::move(picture), layer.food));
    }
    return pictures;
}
