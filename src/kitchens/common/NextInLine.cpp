#include "kitchens/common/NextInLine.h"

#include <algorithm>
#include <utility>

#include "core/state/GameSetting.h"
#include "core/storage/Stored.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/Place.h"
#include "kitchens/common/Serving.h"
#include "kitchens/common/StationTag.h"
#include "level/Door.h"
#include "level/MenuOrder.h"
#include "level/PlayerController.h"
#include "ui/localisation/LocalizationText.h"

namespace {
Stored<int> explained{"NextInLineTold", PreferenceKey::Stays};  // on how many evenings the frame was explained
}

void NextInLine::OnStart() {
    constexpr float kLooksEvery = 0.1f;  // seconds from one look to the next
    Every(kLooksEvery, kLooksEvery, &NextInLine::Look);
}

// A dish on its way to the guest keeps its frame until it is ticked off.
void NextInLine::Look() {
    for (const Ref<PlayerController>& guest : object.Get<Door>()->Guests()) {
        if (!guest || !guest->Waits() || !guest->objInitFood) continue;
        const auto& wishes = guest->idFood;
        for (auto wish = wishes.begin(); wish != wishes.end(); ++wish) {
            if (*wish == 0) continue;
            const Place* ready = std::ranges::find(wishes, *wish) == wish ? ReadyFor(*guest, *wish) : nullptr;
            guest->objInitFood->Get<MenuOrder>()->ShowNext(static_cast<int>(wish - wishes.begin()), ready);
            if (ready) Explain(*ready);
        }
    }
}

const Place* NextInLine::ReadyFor(const PlayerController& guest, int code) const {
    if (Serving::WhoWants(code) != &guest) return nullptr;
    const auto isRival = [&guest, code](const Ref<PlayerController>& other) {
        return other && other != &guest && other->Waits() && other->Wants(code);
    };
    if (std::ranges::none_of(object.Get<Door>()->Guests(), isRival)) return nullptr;
    const std::vector<Place*> places = kitchen_.AllPlaces();
    const auto ready = std::ranges::find(places, code, &Place::idFood);
    return ready == places.end() ? nullptr : *ready;
}

// On the first evenings that have such a frame, a word over the dish says what it is. It comes unasked, so it hangs at
// the counter's front, where it hides no food.
void NextInLine::Explain(const Place& dish) {
    constexpr int kEvenings = 3;
    constexpr float kCounterFront = -24;
    if (explained >= kEvenings || GameSetting.isTutorial() || std::exchange(isExplained_, true)) return;
    const Object* box = nullptr;  // glasses have no box of their own, and share that of their machine
    for (const Object* part = &dish.object; part && !box; part = part->Parent()) box = part->Child("Tap");
    if (!box) return;  // the drawing is damaged, and has no box
    explained += 1;
    StationTag::Show(*box, "interface/icons/next", LocalizationText::GetText("next-in-line"));
    if (Object* tag = kitchen_.object.Child("StationTag"))
        tag->SetCanvasPosition({tag->CanvasPosition().x, kCounterFront});
}
