#include "scenes/Scenery.h"

#include <algorithm>

#include "core/rules/Restaurants.h"
#include "core/state/GameSetting.h"
#include "engine/picture/Image.h"
#include "engine/picture/Pictures.h"
#include "engine/stage/Object.h"
#include "map/StreetTalk.h"

namespace {
// A thing that belongs to the story is named after the chapters in which it is seen: "rush-2 tidy-1".
bool IsSeenIn(const Object& thing, const std::string& chapter) {
    return (" " + thing.name + " ").find(" " + chapter + " ") != std::string::npos;
}

// A wide room comes in pieces: "cakeshop/backdrop", and in it "cakeshop/backdrop~2".
void Repaint(Object& room, const std::string& picture) {
    auto& piece = room.GetOrAdd<Image>();
    const std::string shown = piece.Shown() ? piece.Shown()->name : "";
    piece.Show(picture + shown.substr(std::min(shown.find('~'), shown.size())));
    for (const auto& next : room.Everything()) Repaint(*next, picture);
}
}  // namespace

bool Scenery::IsTold() { return !GameSetting.isDecorate && !GameSetting.isEndlessLv; }

std::string Scenery::LateRoom() {
    if (!IsTold()) return {};
    std::string room = "late/" + std::string(RestaurantOfLevel(GameSetting.Num_Levels).place);
    if (GameSetting.mood != "latenight") room += "-" + GameSetting.mood;
    return Pictures::Has(room) ? room : "";
}

void Scenery::LightTheTable(Object& canvas) {
    const int counter = canvas["Counter"].Index();
    Object& light = canvas.AddChild("Lamplight");
    light.SetIndex(counter + 1);
    light.rect = {-1000, -384, 2000, 390};
    light.Add<Image>("night/table").catchesTouch = false;
}

void Scenery::Set(Object& canvas) {
    if (const std::string room = LateRoom(); !room.empty()) {
        Repaint(canvas["Backdrop/Room"], room);
        LightTheTable(canvas);
    }
    Object* story = canvas.Child("Backdrop/Story");
    if (!story || !IsTold()) return;
    const std::string chapter = StreetTalk::Chapter();
    for (const auto& thing : story->Everything()) {
        if (!IsSeenIn(*thing, chapter)) continue;
        if (Object* usual = story->Child("Usually")) usual->Hide();
        thing->Show();
    }
}
