#include "map/FigureTalk.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <vector>

#include "core/streets/PlayersWay.h"
#include "core/streets/Streets.h"
#include "core/support/Cheapest.h"
#include "core/wallet/GameConstan.h"
#include "engine/stage/Canvas.h"
#include "engine/stage/Overlap.h"
#include "engine/text/Text.h"
#include "engine/touch/Touch.h"
#include "map/DragSelectLevel.h"
#include "map/GridMapControl.h"
#include "map/Mapcontenner.h"
#include "map/StreetTalk.h"
#include "ui/effects/Covers.h"
#include "ui/effects/Motions.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/StarsToGo.h"
#include "ui/popups/Parts.h"

namespace {
constexpr float kSaid = 7, kFades = 0.3f;  // seconds that the words stay, and in which they fade at the end
constexpr float kLetsOthersFinish = 1.2f;

// Buttons and bars, which lie over the street, and what is beyond the screen's edges: there words can't be read.
std::vector<Neighbour> Above(Object& canvas) {
    constexpr float kHidesWords = 30, kFar = 1000, kHigh = Canvas::kHeight;
    const float wide = Canvas::width;
    std::vector<Neighbour> things{{Covers(canvas["Switcher"]), kHidesWords}};
    for (const float side : {-1.0f, 1.0f}) {
        things.push_back({Rect::Around({side * (wide + kFar) / 2, 0}, {kFar, kHigh}), kHidesWords});
        things.push_back({Rect::Around({0, side * (kHigh + kFar) / 2}, {wide + 2 * kFar, kFar}), kHidesWords});
    }
    for (const char* group : {"TopBar", "Left", "Right"})
        for (const auto& thing : canvas[group].Everything())
            if (thing->IsShown()) things.push_back({Covers(*thing), kHidesWords});
    return things;
}

std::vector<FigureTalk::Tail> AroundCook() {
    std::vector<FigureTalk::Tail> tails;
    for (const float x : {0, 44, -44}) tails.push_back({{x, x == 0 ? 148.0f : 126.0f}, {0, 1}, 90});
    for (const float height : {64, 76, 52, 88, 40, 100, 28, 112, 124, 136})
        for (const float side : {1, -1}) tails.push_back({{54 * side, height}, {side, 0}, side > 0 ? 0.0f : 180.0f});
    return tails;
}
}  // namespace

std::vector<Neighbour> FigureTalk::InStreet() {
    const GridMapControl& street = *GridMapControl::instance;
    constexpr float kSign = 30, kLevel = 30, kHouse = 9, kSight = 5, kFlier = 0.25f;
    constexpr Vec2 kNumber{88, 80};  // a level's face; its stars may be hidden
    std::vector<Neighbour> things;
    const auto add = [&things](const Object& thing, float matters) {
        if (thing.IsShown()) things.push_back({Covers(thing), matters});
    };
    for (const Ref<DragSelectLevel>& level : street.dragLevel)
        things.push_back({Rect::Around(level->object.CanvasPosition(), kNumber), kLevel});
    for (const auto* signs : {&street.itemUnlockHandle, &street.secondStars})
        for (const auto& sign : *signs) add(*sign.ingredientItem, kSign);
    for (const Ref<Object>& onward : {street.gate, street.iconUnlockRes})
        if (onward) add(*onward, kHouse);
    Object& landscape = *street.object.Parent();
    for (const Object* layer : {&street.object["Street"], &landscape["Far"]})
        for (const auto& thing : layer->Everything()) {
            for (const char* name : {"House", "btnEnless", "btnCommingSoon", "carCupcake"})
                if (thing->name == name) add(*thing, kHouse);
            if (thing->name.starts_with("Sight")) add(*thing, kSight);
        }
    add(landscape["Air/Balloon"], kFlier);
    return things;
}

std::vector<Neighbour> FigureTalk::Neighbours() const {
    std::vector<Neighbour> neighbours = Above(object);
    std::ranges::move(InStreet(), std::back_inserter(neighbours));
    return neighbours;
}

float FigureTalk::Hides(const Rect& thing, const std::vector<Neighbour>& neighbours) {
    float hidden = 0;
    for (const Neighbour& other : neighbours) hidden += other.matters * Overlap(thing, other.place);
    return hidden;
}

// What the figure says at this level. Before a closed gate it first tells what the next evenings bring, and then how
// many stars are missing.
void FigureTalk::Invite(int level) {
    FallSilent();
    words_ = StreetTalk::Ahead(level).words;
    const std::string stars = PlayersWay::NextGate().LacksOnlyStars() ? StarsToGo("stars-to-go") : "";
    if (!stars.empty() && words_ != stars) words_ = words_.empty() ? stars : words_ + '\n' + stars;
    if (!words_.empty()) said_ = -kLetsOthersFinish;
}

// The cook stands in another street: his words hang on the arrow that leads there.
void FigureTalk::CallOver() {
    FallSilent();
    const Restaurant& shown = ShownRestaurant();
    const int level = PlayersWay::Here();
    if (level == 0 || !Street::IsOpen(shown)) return;
    const Restaurant& there = RestaurantOfLevel(level);
    words_ = LocalizationText::Format("level", level) + "\n" + LocalizationText::GetText(there.name);
    Object& call = object["Switcher/Call"];
    call.position.x = std::copysign(call.position.x, static_cast<float>(there.id - shown.id));
    said_ = -kLetsOthersFinish;
}

void FigureTalk::FallSilent() {
    if (Talk) Talk->Hide();
    said_.reset();
}

// The words fade after a while, as they cover the neighbours' buttons, but not before the player could read them.
void FigureTalk::OnFrame() {
    if (!said_) return;
    const bool isAlone = IsAlone();
    if (isAlone) *said_ += Time::realDelta;
    else if (*said_ < 0) said_ = -kLetsOthersFinish;
    if (*said_ < 0) return;
    if (!Talk || !Talk->IsShown()) Say();
    Talk->alpha = std::min((kSaid - *said_) / kFades, 1.0f);
    if (*said_ >= kSaid) FallSilent();
}

// True if no window lies over the map, and neither the store nor a trophy shows words.
bool FigureTalk::IsAlone() const {
    for (const char* words : {"Left/btnShop/imgSlideNote", "GoalAlert(Clone)"})
        if (const Object* note = object.Child(words); note && note->IsActive()) return false;
    const Object& place = avatar->IsShown() ? *avatar->Parent() : Mapcontenner::intane->object;
    const Object* seen = Touches::Topmost(place.CanvasPosition());
    return seen && (seen->GetAbove<GridMapControl>() || seen->GetAbove<Mapcontenner>());
}

void FigureTalk::Say() {
    Talk = avatar->IsShown() ? (*avatar)["Talk"] : object["Switcher/Call"];
    Text& words = *Words((*Talk)["txtTalk"]);
    words.bestFit = false;  // letters keep their size in a slim column, too
    words.Show(words_);
    constexpr float kBearable = 15000;
    if (LieWhereItHidesLeast() > kBearable && avatar->IsShown()) {  // the last line alone hides less
        words.Show(words_.substr(words_.rfind('\n') + 1));
        LieWhereItHidesLeast();
    }
    PopUp(*Talk);
}

// All places that the words could have. They may also stand in a slim column or in one long line, and the paper may
// reach farther to one side of its tail than to the other.
std::vector<FigureTalk::Paper> FigureTalk::Papers() const {
    constexpr Vec2 kRim{50, 36};
    constexpr float kCorner = 34, kColumn = 240, kTailIn = 8;
    Object& words = (*Talk)["txtTalk"];
    const float tailIn = kTailIn * (*Talk)["Paper"].scale.x;
    const std::vector<Tail> tails = avatar->IsShown() ? AroundCook() : std::vector{Tail{Talk->position, {0, 1}, 90}};
    std::vector<Paper> papers;
    for (const float column : {kColumn, 200.0f, 340.0f}) {
        words.rect = Rect::Around({}, {column, 0});
        const Vec2 size = Words(words)->Size() + kRim, half = size * 0.5f;
        for (const Tail& tail : tails)
            for (float aside = -1; aside <= 1; aside += 0.125f) {
                const Vec2 along{tail.away.y * (half.x - kCorner) * aside, tail.away.x * (half.y - kCorner) * aside};
                papers.push_back({tail, column, size, tail.away * (half - Vec2{tailIn, tailIn}) + along,
                                  std::abs(aside) + (column == kColumn ? 0 : 2)});
            }
    }
    return papers;
}

float FigureTalk::LieWhereItHidesLeast() {
    const std::vector<Paper> papers = Papers();
    const auto [best, hidden] = Cheapest(papers, [this, neighbours = Neighbours()](const Paper& paper) {
        const Vec2 middle = Talk->Parent()->PlaceOnCanvas() * (paper.tail.end + paper.middle);
        return paper.oddness + Hides(Rect::Around(middle, paper.size), neighbours);
    });
    Object &paper = (*Talk)["Paper"], &words = (*Talk)["txtTalk"];
    Talk->position = best->tail.end;
    (*Talk)["Tail"].turn = best->tail.turn;
    paper.rect = Rect::Around({}, best->size * (1 / paper.scale.x));
    paper.position = words.position = best->middle;
    words.rect = Rect::Around({}, {best->column, 0});
    return hidden;
}
