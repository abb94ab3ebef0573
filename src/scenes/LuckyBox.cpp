// The surprise for a level's third star lies ready in the popup of the win.
#include "events/gifts/LuckyBox.h"

#include "core/screen/Layer.h"
#include "core/state/GameSetting.h"
#include "core/support/Registration.h"
#include "engine/stage/Drawing.h"
#include "engine/touch/Button.h"
#include "level/GameManage.h"
#include "level/GameWin.h"
#include "level/LevelNews.h"
#include "scenes/tryouts/TryOut.h"
#include "ui/effects/Bursts.h"
#include "ui/effects/Motions.h"

namespace {
LuckyBox& Box(Object& place) {
    place.Hide();
    Drawing::Build("screens/lucky-box", place);
    auto& box = place.Add<LuckyBox>();
    box.iconLuckyBox->Add<Button>([&box] { box.Tap(); });
    place.Add<Button>([&box] { box.ClosePopup(); });

    KeepTurning(place["Rays"]);
    Sway(*box.Tutorial, {12, -22}, 0.45f);
    Scatter(place["Sparkles"], Bursts::kSparkles);
    box.Confetti->Hide();
    for (const Effect& effect : {Bursts::kConfetti, Bursts::kStars}) Scatter(*box.Confetti, effect);
    return box;
}

// The box pays with the win itself, so nothing is lost if the game ends before it is seen.
void HideBox(GameManage& level) {
    if (GameSetting.Num_Class != 3) return;
    LuckyBox& box = Box(*level.verdict._gameWin->GetBelow<GameWin>()->LuckyBox);
    LevelNews::Won.Listen(box, [&box] { box.randomLuckyBox(); });
}

LuckyBox& TryBox(GameManage& level) {
    LuckyBox& box = Box(level.canvasParent->AddChild("LuckyBox"));
    box.object.drawOrder = Layer::Anywhere;
    box.object.Show();
    return box;
}
}  // namespace

const Registration kLuckyBox([] {
    LevelNews::Began.Listen(HideBox);
    TryOut::OverKitchen("level/lucky-box", TryBox);
    TryOut::OverKitchen("level/lucky-box-opens",
                        [](GameManage& level) { TryBox(level).After(1.2f, &LuckyBox::ShowReward, Clock::Real); });
});
