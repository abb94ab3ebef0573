#include "lessons/TutorialTrash.h"

#include "engine/touch/Button.h"
#include "level/GameManage.h"

namespace {
using Things = LessonStep::Things;

Things Bin() { return {GameManage::instance ? GameManage::instance->object.Child("Bin") : nullptr}; }

enum AboutBin { Binned, MayBeForbidden, TryOut };
constexpr LessonStep kBin[] = {
    {.number = Binned, .words = "Tutorial1420", .lit = Bin, .hasHand = false, .next = MayBeForbidden},
    {.number = TryOut,
     .words = "Tutorial1422",
     .tapsTwice = true,
     .also = [](LessonPanel& panel) { panel.hasSkip = true; }},
    {.number = MayBeForbidden, .words = "Tutorial1421", .lit = Bin, .hasHand = false, .learnt = TutorialTrash::kKey},
};
}  // namespace

TutorialTrash::TutorialTrash() : Hint({}, kBin) {}

// The player has just tapped the bin, and tries it out at once.
void TutorialTrash::LetThrowAway(Object& dish) {
    thing = dish;
    SetStep(TryOut);
    object["Bubble/btnSkip"].Add<Button>([this] { Finish(); });
    LevelNews::DishBinned.Listen(*this, [this] { SetStep(MayBeForbidden); });
    LevelNews::Earned.Listen(*this, [this] {  // a guest wanted the dish after all, so the hint comes another time
        if (IsAt(TryOut)) Leave();
    });
}
