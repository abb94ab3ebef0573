// Ratings: the request for one in the store, its button on the map, and the thanks.
#include "events/gifts/Rating.h"

#include <fmt/format.h>

#include "core/screen/Lacks.h"
#include "core/screen/Layer.h"
#include "core/screen/SceneHandle.h"
#include "core/state/GameSetting.h"
#include "core/support/Registration.h"
#include "core/support/SkeletonIRVExample.h"
#include "core/wallet/GameConstan.h"
#include "engine/picture/Image.h"
#include "engine/stage/Template.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "engine/touch/Button.h"
#include "level/AfterEvening.h"
#include "level/GameManage.h"
#include "level/GameWin.h"
#include "numbers/LevelReader.h"
#include "scenes/Map.h"
#include "scenes/PretendServices.h"
#include "scenes/tryouts/TryOut.h"
#include "ui/effects/Bursts.h"
#include "ui/effects/Motions.h"

namespace {
// Builds the request with its stars and a send button that starts hidden.
void Request(Object& popup) {
    popup.Add<RatingManager>();
    popup.drawOrder = Layer::OverEvening;
    Object& panel = popup["panelObject"];

    auto& overStars = panel["ButtonRate"].Add<ButtonRate>();
    overStars.object.Add<Button>([&overStars] { overStars.SendRate(); });
    overStars.object.Hide();
    // A copy is widened, so that other users of kSparkles keep their own area.
    Effect twinkle = Bursts::kSparkles;
    twinkle.area = {520, 110};
    Scatter(overStars.object, twinkle);
    for (const auto& [i, star] : panel["Stars"].Numbered("Star")) {
        // Stars start at size zero and pop up one after another, 0.13 seconds apart. Star number 2
        // waits 0.4 + 0.26 = 0.66 seconds and is full size at 1.06.
        star.get().scale = {};
        Tween::Scale(star, 1, 0.4f).As(Ease::OutBack).Delay(0.4f + 0.13f * static_cast<float>(i)).Real();
    }
}

void Thanks(Object& popup) {
    popup.Add<RatingPopup>();
    Object& panel = popup["panelObject"];
    // The amount comes from the popup's own constant: were kGems 5, the text would read "+5".
    panel["txtAmount"].GetOrAdd<Text>().Show(fmt::format("+{}", RatingPopup::kGems));
    KeepTurning(popup["Rays"]);
    Scatter(popup["Confetti"], Bursts::kConfetti);
}

// Without internet the player is told so, and the request does not open.
void SendRate() {
    if (!SkeletonIRVExample::HasInternet()) return PlayerLacks(Lacks::Network);
    SceneHandle::Open("Prefab/Rating");
}

void ButtonOnMap(Object&, LoadData&) {
    // MayAsk is asked once, while the map is built, and its answer is kept. The other two
    // conditions are checked each time, so the button can go once the player has rated.
    MapButton("btnRate", SendRate, [mayAsk = Rating::MayAsk()] {
        return mayAsk && GameConstan::Knows(Feature::RatingGift) && !Rating::HasRated();
    });
}

// A request opened from the map has no won level behind it; then there is nothing to leave.
void LeaveWonLevel() {
    if (GameWin::intance) GameWin::intance->GoOn();
}
}  // namespace

// The end of a rating is heard here, not in the popup, so the request need not know where it was
// opened.
const Registration kRating([] {
    Template::Register({"Prefab/Rating", "screens/rating", Request});
    Template::Register({"Prefab/Map/PopupRating", "screens/rating-thanks", Thanks});
    MapIsBuilt.Listen(ButtonOnMap);
    Rating::isOver.Listen(LeaveWonLevel);
});

const Registration kTryOuts([] {
    TryOut::OverMap("popup/rating", [] { SceneHandle::Open("Prefab/Rating"); });
    TryOut::OverKitchen("level/won-rating", [](GameManage& level) {
        PlugInForThisScene();                                      // a pretend store, in which the game has a page
        // The level's numbers are loaded before the win.
        LevelReader::LoadInfoGameplay(GameSetting.Num_Levels, 1);  // without a lucky box in front of the request
        level.verdict.Win();
        level.After(6.5f, [] {
            // The request is marked as due before Great, and only after 6.5 seconds, by which time
            // GameWin::intance must exist, as it is used without a check.
            AfterEvening::due->hasRate = true;
            GameWin::intance->Great();
        });
    });
    TryOut::OverMap("popup/rating-gems", [] { SceneHandle::Open("Prefab/Map/PopupRating"); });
});
