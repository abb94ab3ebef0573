// The screen between two scenes.
#include "core/screen/GameSupportUI.h"
#include "core/state/GameSetting.h"
#include "core/support/Registration.h"
#include "engine/stage/Template.h"
#include "engine/text/Text.h"
#include "scenes/Regulars.h"
#include "ui/popups/LoadingAnimation.h"

namespace {
// Fills the fixed places of the animation by the numbers in the drawing. at() checks the range, so
// a drawing with more dishes, walls or guests than there are places fails at once instead of
// writing past the end.
void Loading(Object& screen) {
    auto& loading = screen.Add<LoadingAnimation>();
    for (const auto& [i, food] : screen["Dish"].Numbered("ListFood")) {
        loading.ListFood.at(i) = food.get();
        loading.listSpineFood.at(i) = food.get().Add<Figure>();
    }

    for (const auto& [i, wall] : screen["Wall"].Numbered("Wall")) loading.walls.at(i) = wall.get();

    InviteLocals(screen, GameSetting.Num_Levels);

    // The player may have come from a pause, in which the game's own time stands still.
    for (const auto& [i, guest] : screen.Numbered("Guest")) {
        loading.guests.at(i) = guest.get().Get<Figure>();
        // A guest's place may have no figure, and is then passed over.
        if (loading.guests[i]) loading.guests[i]->clock = Clock::Real;
    }
    // Places that the drawing did not fill are still empty here, hence the test.
    for (const Ref<Figure>& food : loading.listSpineFood)
        if (food) food->clock = Clock::Real;
}
}  // namespace

// Leaving a scene is what opens this screen; the number of the scene to come is only passed on.
const Registration kLoading([] {
    Template::Register({"Prefab/loading", "screens/loading", Loading});
    GameSupportUI::sceneIsLeft.Listen([](int sceneId) { LoadingAnimation::Open(sceneId); });
});
