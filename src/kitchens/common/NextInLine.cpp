#include "kitchens/common/NextInLine.h"

#include <algorithm>

#include "kitchens/common/Kitchen.h"
#include "kitchens/common/Place.h"
#include "kitchens/common/Serving.h"
#include "level/Door.h"
#include "level/MenuOrder.h"
#include "level/PlayerController.h"

void NextInLine::OnStart() {
    constexpr float kEach = 0.1f;  // seconds from one look to the next
    Every(kEach, kEach, &NextInLine::Look);
}

// A dish on its way to the guest keeps its frame until it is ticked off.
void NextInLine::Look() {
    for (const Ref<PlayerController>& guest : object.Get<Door>()->Guests()) {
        if (!guest || !guest->Waits() || !guest->objInitFood) continue;
        const auto& wishes = guest->idFood;
        for (auto wish = wishes.begin(); wish != wishes.end(); ++wish)
            if (*wish != 0)
                guest->objInitFood->Get<MenuOrder>()->ShowNext(
                    static_cast<int>(wish - wishes.begin()),
                    std::ranges::find(wishes, *wish) == wish && IsNext(*guest, *wish));
    }
}

bool NextInLine::IsNext(const PlayerController& guest, int code) const {
    if (Serving::WhoWants(code) != &guest) return false;
    const auto isRival = [&guest, code](const Ref<PlayerController>& other) {
        return other && other != &guest && other->Waits() && other->Wants(code);
    };
    return std::ranges::any_of(object.Get<Door>()->Guests(), isRival) &&
           std::ranges::any_of(kitchen_.AllPlaces(), [code](const Place* place) { return place->idFood() == code; });
}
