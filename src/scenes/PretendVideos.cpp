/*
 * Shows a pretend film over the canvas and reports whether it ran to its end. Show builds the
 * screen and gives the answer to a Film component, which fills the bar. The end of the bar and the
 * cross both destroy the screen, and the answer is sent from there.
 */
#include "scenes/PretendVideos.h"

#include "core/screen/CoversScene.h"
#include "core/screen/Layer.h"
#include "engine/picture/Image.h"
#include "engine/stage/Drawing.h"
#include "engine/time/Tween.h"
#include "ui/effects/Motions.h"
#include "ui/effects/Tie.h"

namespace {
// A film that tells the game whether it was watched, also if the player leaves before its end.
class Film final : public Component {
public:
    explicit Film(Answer<bool> isWatched) : isWatched_(std::move(isWatched)) {}

    void OnStart() override {
        KeepTurning(object["Rays"]);
        const auto show = [this](float part) { object["Fill"].GetOrAdd<Image>().fill = part; };
        Tween::Value(*this, 0, 1, 3, show).As(Ease::Linear).Real().Then([this] {
            // Must be set before Destroy, since OnDestroy reports it. The cross skips this line,
            // so the answer stays false.
            isOver_ = true;
            object.Destroy();
        });
    }
    void OnDestroy() override { isWatched_(isOver_); }

private:
    Answer<bool> isWatched_;
    bool isOver_ = false;
};
}  // namespace

void PretendVideos::Show(Answer<bool> isWatched) {
    Object* canvas = Stage::Find("Canvas");
    // Without a canvas the caller still gets an answer, at once.
    if (!canvas) return isWatched(false);
    Object& screen = canvas->AddChild("PretendVideo");
    screen_ = screen;
    screen.drawOrder = Layer::Video;
    Drawing::Build("screens/pretend-video", screen);
    screen.Add<Film>(std::move(isWatched));
    Tie(screen["btnClose"], [&screen] { screen.Destroy(); });
    screen.Add<CoversScene>([&screen] { return screen["btnClose"].Get<Button>(); });
}
