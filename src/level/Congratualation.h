// The feast after a restaurant's last level, once for each restaurant. After the game's last level all nine houses
// celebrate.
#pragma once

#include "core/rules/Restaurants.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "level/LevelPopup.h"
#include "level/TextEffect.h"
#include "ui/popups/Parts.h"

class Congratualation final : public LevelPopup {
public:
    Ref<Image> House = Drawn(object["House"]);
    Ref<Text> txtRestaurant = Words(object["panelObject/Title/txtRestaurant"]);
    Ref<Text> txtStars = Words(object["panelObject/Stars/txtStars"]);  // stars won here, of all there are
    Ref<TextEffect> praise = object["panelObject/txtPraise"].GetOrAdd<TextEffect>();
    Ref<Object> Town = object["Town"];  // all nine houses
    Ref<Object> Sky = object["Sky"];    // for the fireworks
    Ref<Object> Confetti = object["Confetti"];

    Congratualation();

    // Opens the feast over a level's last screen, if that level ends a restaurant which wasn't celebrated yet.
    // Afterwards it leads on to where the player was going.
    static bool Open(Object& screen);

    void btn_great() { Close(); }

    void OnEnable() override;

private:
    Calm::Wait ListensAfter() const override { return Calm::kMoney; }  // it comes by itself, and only once
    void CheerFor(const Restaurant& restaurant);
    void CheerForTown();
    void ShowStars(int collected, int levels);
    void Raise(Object& house, float wait);
    void WhenClosed() override;
};
