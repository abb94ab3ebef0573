#include "scenes/Regulars.h"

#include <algorithm>
#include <iterator>
#include <utility>
#include <vector>

#include "core/rules/Restaurants.h"
#include "core/state/Remembered.h"
#include "engine/picture/Figure.h"
#include "engine/stage/Drawing.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/Kitchens.h"
#include "level/Door.h"
#include "level/PlayerController.h"
#include "scenes/Wardrobe.h"

namespace {
constexpr float kTall = 250;   // a guest's height, from the hips to the top
constexpr float kHidden = 16;  // how much of the hips is hidden everywhere, behind a counter or below the window

std::vector<Object*> GuestsIn(const Object& screen) {
    std::vector<Object*> guests;
    for (const auto& child : screen.Everything()) {
        if (child->name.starts_with("Guest") && child->Get<Figure>()) guests.push_back(child.get());
        else std::ranges::copy(GuestsIn(*child), std::back_inserter(guests));
    }
    return guests;
}

// Puts a regular in the place of the drawn guest, in the same pose, and as high if possible: a child stands on tiptoe,
// and a tall guest bends down.
void TakePlace(const Regular& guest, std::string_view place, Object& where) {
    Figure& before = *where.Get<Figure>();
    const std::string does = before.Playing();
    const Clock clock = before.clock;
    const float height = where["body"].scale.y;
    where.Remove(before);
    while (where.ChildCount() > 0) where.Everything().front()->Destroy();
    Portray(guest, place, where);
    where.position.y += where.scale.y * std::min(kTall * (height - where["body"].scale.y), kHidden);
    where.Add<Figure>(does).clock = clock;
}

bool IsHungry(const Door& door, const Regular& regular) {
    return std::ranges::any_of(door.Player, [&regular](const Ref<Object>& person) {
        const auto& guest = *person->Get<PlayerController>();
        return guest.animationSpine->object.name == regular.figure && guest.leftUnserved;
    });
}
}  // namespace

void Portray(const Regular& guest, std::string_view place, Object& figure) {
    Drawing::Build("figures/" + std::string(guest.figure), figure);
    Dress(figure, guest.figure, place, guest.wears);
}

// Invites only guests who need none of the kitchen's clothes, as its pictures aren't at hand.
void InviteLocals(Object& screen, int level) {
    const Restaurant& restaurant = RestaurantOfLevel(level);
    const auto plan = std::ranges::find(KitchenPlans(), restaurant.id, &KitchenPlan::restaurant);
    if (plan == KitchenPlans().end()) return;
    std::vector<Regular> locals;
    std::ranges::copy_if((*plan)->regulars, std::back_inserter(locals),
                         [](const Regular& guest) { return guest.wears.front().empty(); });
    if (locals.empty()) return;
    static Remembered<std::size_t> next;
    for (Object* guest : GuestsIn(screen)) TakePlace(locals[next++ % locals.size()], restaurant.place, *guest);
}

// Lets the regulars take turns, from one panel and one evening to the next. A guest who has left hungry tonight stays
// away. When too few are left, the places at the back stay empty, so that nobody is seen twice side by side.
void InviteRegulars(Object& screen) {
    const auto* kitchen = screen.GetAbove<Kitchen>();
    if (!kitchen) return;
    const KitchenPlan& plan = kitchen->plan;
    std::vector<Regular> regulars;
    std::ranges::copy_if(
        plan.regulars, std::back_inserter(regulars),
        [door = screen.GetAbove<Door>()](const Regular& one) { return !door || !IsHungry(*door, one); });
    if (regulars.empty()) regulars.assign(plan.regulars.begin(), plan.regulars.end());
    if (regulars.empty()) return;
    const std::string_view place = RestaurantOf(plan.restaurant).place;
    static Remembered<std::size_t> next;
    int seat = 0;
    std::vector<const Object*> seated;  // the guests at the counter, the last one first
    std::vector<Object*> guests = GuestsIn(screen);
    for (auto here = guests.begin(); here != guests.end(); ++here) {
        Object* guest = *here;
        const auto inFront = std::count_if(here + 1, guests.end(),
                                           [guest](const Object* other) { return other->Parent() == guest->Parent(); });
        if (std::cmp_greater_equal(inFront, regulars.size())) {
            guest->Hide();
            continue;
        }
        TakePlace(regulars[next++ % regulars.size()], place, *guest);
        PutOnHatOfTonight(*guest, seat++ % 2 == 1, seated);
        seated.insert(seated.begin(), guest);
    }
}
