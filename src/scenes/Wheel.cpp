// The Lucky Plate: its panel, its button on the map, and the one time a day that it opens by itself, for a free spin.
#include <algorithm>
#include <cmath>

#include "core/screen/CoversScene.h"
#include "core/storage/TimeUtils.h"
#include "core/support/Registration.h"
#include "core/wallet/GameConstan.h"
#include "engine/picture/Figure.h"
#include "engine/stage/Template.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "engine/touch/Button.h"
#include "events/wheel/WheelDay.h"
#include "events/wheel/WheelScene.h"
#include "events/wheel/WheelSlots.h"
#include "lessons/TutorialMap.h"
#include "level/AfterEvening.h"
#include "level/GoaldInfo.h"
#include "map/LoadData.h"
#include "map/MapController.h"
#include "scenes/Map.h"
#include "scenes/tryouts/TryOut.h"
#include "store/GiftName.h"
#include "ui/effects/Bursts.h"
#include "ui/effects/Motions.h"
#include "ui/effects/Tie.h"
#include "ui/effects/TryButtonAnimation.h"

namespace {
// The bulbs around the plate. Every other one is lit, and they race while the plate turns.
class Lights final : public Component {
public:
    explicit Lights(SpinWheel& wheel) : wheel_(wheel) {}
    void OnFrame() override {
        beats_ += Time::realDelta * (wheel_.IsBusy() ? 6 : 1.5f);
        object.turn = std::fmod(beats_, 2.0f) < 1 ? 0 : 15;
    }

private:
    SpinWheel& wheel_;
    float beats_ = 0;
};

// The note on the map's button: there is a free spin, or how long it takes until the next.
class FreeSpinNote final : public Component {
public:
    void OnStart() override {
        plate_.Background = object["Plate"];
        Every(0, 0.5f, &FreeSpinNote::Refresh, Clock::Real);
    }

private:
    void Refresh() {
        const bool isDue = WheelDay::IsDue();
        plate_.Enable(isDue);
        object["wheelNote"].Show(isDue);
        object["Label"].Show(!isDue);
        if (isDue) return;
        object["Label/txtTimeWheel"].GetOrAdd<Text>().Show(TimeUtils::Countdown(WheelDay::next.SecondsLeft()));
    }

    TryButtonAnimation& plate_ = object.Add<TryButtonAnimation>();
};

// Hides the cook on the wheel's panel while he teaches, so that he isn't seen twice.
class LeavesToTeach final : public Component {
public:
    void OnFrame() override {
        object.alpha =
            std::clamp(object.alpha + Time::realDelta * (TutorialMap::isTutorialMap ? -8.0f : 4.0f), 0.0f, 1.0f);
    }
};

void ChefJoinsIn(Object& chef, SpinWheel& wheel) {
    chef.Add<LeavesToTeach>();
    auto& figure = chef.GetOrAdd<Figure>();
    figure.clock = Clock::Real;
    wheel.started.Listen(figure, [&figure] { figure.Play("hail"); });
    wheel.slows.Listen(figure, [&figure] { figure.Play("hold-breath"); });
    wheel.stopped.Listen(figure, [&figure](const WheelSlot*) {
        figure.Play("cheer+happy", Figure::Once);
        figure.Then("idle+happy");
    });
}

// Tells the player that the wheel can be stopped. The button is only a picture: a tap anywhere does it.
void OfferStop(Object& button, SpinWheel& wheel) {
    wheel.started.Listen(button, [&button] {
        button.Show();
        button.scale = {};
        Tween::Scale(button, 1, 0.3f).As(Ease::OutBack).Delay(SpinWheel::kSetsOff).Real();
    });
    wheel.hurried.Listen(button, [&button] { Tween::Scale(button, 0, 0.2f).As(Ease::InBack).Real(); });
    wheel.stopped.Listen(button, [&button](const WheelSlot*) { button.Hide(); });
}

// Lets a tap on a prize that lies still tell what the prize is good for. Coins and gems need no words.
void ExplainPrizes(Object& info, SpinWheel& wheel) {
    info.Add<animationInforGoal>();
    wheel.started.Listen(info, [&info] { info.Hide(); });
    for (const WheelSlot& slot : kWheelSlots) {
        if (UseOf(slot.good).empty()) continue;
        wheel.object[slot.name].Add<Button>([&info, &wheel, &slot] {
            if (wheel.IsBusy()) return;
            info["Words"].Get<Text>()->Show(UseOf(slot.good));
            info.Hide();
            info.Show();
        });
    }
}

SpinResult& Result(Object& popup, WheelScene& panel) {
    auto& result = popup.Add<SpinResult>();
    Tie(*result.btnClaim, [&panel] { panel.Claim(); });
    KeepTurning(popup["PrizeRays"]);
    Sway(result.Icon->object, {0, 12}, 1);
    result.isServed.Listen(result, NameGift);
    for (const Effect& effect : {Bursts::kConfetti, Bursts::kStars}) Scatter(popup["Confetti"], effect);
    return result;
}

void Wheel(Object& popup) {
    Object& all = popup["wheelObjects"];
    auto& wheel = all["spinWheel"].Add<SpinWheel>();
    wheel.Fork = all["Fork"];
    wheel.wheelMusic = wheel.object.Add<AudioSource>("music/wheelMusic");
    all["Lights"].Add<Lights>(wheel);
    ChefJoinsIn(all["Chef"], wheel);
    OfferStop(all["Stop"], wheel);
    ExplainPrizes(all["Info"], wheel);
    KeepTurning(all["Rays"], 60);
    KeepTurning(popup["loadingAds/imgSpin"], 1.5f);

    auto& panel = popup.Add<WheelScene>();
    WheelScene::instance = panel;
    panel.spinWheel = wheel;
    panel.congratsPopUp = Result(popup["congratsPopUp"], panel);
    Tie(*panel.spinButton, [&wheel] { wheel.Spin(); });
    if (const auto* map = popup.GetAbove<MapController>()) panel.audioMap = map->audioMap;
}

bool ShowWheelIfDue() {
    const bool hasWon = GameConstan::Has(Feature::Wheel) && AfterEvening::last->won;
    if (!hasWon || !WheelDay::IsDue() || !WheelScene::OnCheckTimeOpen()) return false;
    WheelScene::OnShowSpinWheel();
    if (!GameConstan::Knows(Feature::Wheel)) {
        GameConstan::Learn(Feature::Wheel);
        // A player who has found the wheel alone needs no lesson.
        if (!WheelDay::HasSpun()) TutorialMap::instance->SetStep(MapStep::Wheel);
    }
    return true;
}

void OpenWheel() { WheelScene::instance->OpenWheel(); }

bool IsWheelKnown() { return GameConstan::Has(Feature::Wheel); }

void WheelOnMap(Object& canvas, LoadData& arrival) {
    WheelSlot::PayPromised();  // the game may have ended before the prize was claimed
    Object& panel = Template::Find("Prefab/Map/Wheel")->CopyHidden(canvas);
    panel.Add<CoversScene>([] { return WheelScene::instance->closeButton->Get<Button>(); });
    MapButton("wheelButton", OpenWheel, IsWheelKnown).Add<FreeSpinNote>();
    arrival.Add(Arrival::Wheel, ShowWheelIfDue);
}
}  // namespace

const Registration kWheel([] {
    Template::Register({"Prefab/Map/Wheel", "screens/wheel", Wheel});
    MapIsBuilt.Listen(WheelOnMap);
    TryOut::OverMap("popup/wheel", OpenWheel);
    TryOut::OverMap("popup/wheel-spins", [] {
        OpenWheel();
        SpinWheel::Instance->Spin();
    });
    TryOut::OverMap("popup/wheel-prize", [] {
        OpenWheel();
        SpinWheel::Instance->object["instant"].Get<Button>()->Click();
    });
    TryOut::OverMap("popup/wheel-again", [] {
        WheelDay::saveTime();
        SpinWheel::nextSpin = 1;
        OpenWheel();
    });
});
