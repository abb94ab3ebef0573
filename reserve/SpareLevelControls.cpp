/*
 * A collection of separate level controls: holders that pause, ways to lose a level, and effects
 * around a customer or the win window. They keep little of their own and act on the level's live
 * objects, such as GameManage and GameWin. Delayed steps look again whether their target still
 * exists.
 */
#include "reserve/SpareLevelControls.h"

#include "ads/QuenorAnalyticsManager.h"
#include "core/sound/BackgroudMusic.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/state/Pause.h"
#include "engine/picture/Image.h"
#include "engine/time/Tween.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/Pan.h"
#include "level/ExpressionsController.h"
#include "level/GameManage.h"
#include "level/GameWin.h"
#include "level/LevelState.h"
#include "level/PlayerController.h"
#include "level/PlusCoin.h"
#include "level/Tonight.h"
#include "level/TopBar.h"
#include "store/StarterPackControler.h"

void SpareLevelControls::OnCreate() {
    const auto holder = [this](Pause::Stops stops) -> Object& {
        Object& hold = object.AddChild("Hold");
        // Hidden before Pause is added, so the component starts out on a hidden object. The child
        // object itself is returned, for OnCreate to keep.
        hold.Hide();
        return hold.Add<Pause>(stops).object;
    };
    holdsTime_ = holder(Pause::Time);
    holdsPlay_ = holder(Pause::Play);
}

void SpareLevelControls::toggleMusic() {
    if (BackgroudMusic::Intance) BackgroudMusic::Intance->ClickSound();
}

void SpareLevelControls::GameOver() {
    // Only a level that is being played can be lost; in any other state nothing is judged or
    // reported.
    if (!GameManage::instance || GameSetting.state != LevelState::Playing) return;
    GameManage::instance->verdict.Lose(LevelRun::NoEnoughGoal);
    QuenorAnalyticsManager::Fail_screen_triggered(GameSetting.Num_Levels);
}

void SpareLevelControls::SPPopupShow() { StarterPackControler::ShowSPScale(); }

void SpareLevelControls::ShowGameLost() {
    GameOver();
    // The window is moved whenever there is a GameManage, even if GameOver returned early.
    if (GameManage::instance) GameManage::instance->verdict._gameLose->position.y = -25;
}

bool SpareLevelControls::LevelHard() {
    const GoalType* goal = GoalTypes::Of(GameSetting.isFinish);
    // A goal type that isn't found counts as not hard.
    return goal && goal->secondRule;
}

void SpareLevelControls::DoneCookRice(Pan& cooker) {
    // An empty or burnt cooker is left alone. Otherwise its content is passed on, and in the sushi
    // restaurant's first level the kitchen's lesson for this cooker's step follows.
    if (cooker.Is() == Pan::State::Empty || cooker.IsBurnt()) return;
    cooker.PassOn();
    if (GameSetting.Num_Levels == RestaurantOf(GameSupport::SUSHI).firstLevel) cooker.kitchen.Teach(cooker.row.step);
}

void SpareLevelControls::cupcakeEat(PlayerController& customer) {
    customer.SetPatience(1);
    SoundManager::Play("sound_Happy");
}

void SpareLevelControls::EffectEatCupcake(const PlayerController& customer) {
    constexpr float kPops = 0.2f, kRides = 0.4f;
    Object& bar = (*customer._OrderBanner)["Patience/Bar"];
    // One lollipop at a time: while the first is still on the bar, a further call adds none.
    if (bar.Child("iconCupcake")) return;
    Object& lollipop = bar.AddChild("iconCupcake");
    lollipop.Add<Image>().Show("interface/icons/lollipop");
    lollipop.rect = Rect::Around({}, {30, 30});
    // Starts where the patience ends. With a bar from -50 to 50 and a patience of 0.4, that is x =
    // -10, and the ride goes on to 50.
    lollipop.position.x = bar.rect.left + bar.rect.width * customer.Patience();
    const float end = bar.rect.left + bar.rect.width;
    // Three pops of 0.2 seconds and a ride of 0.4 make one second, after which the lollipop is
    // destroyed and the bar is free for another.
    Tween::Scales(lollipop, {{{1.2f, 1.2f}, kPops}, {{0.9f, 0.9f}, kPops}, {{1, 1}, kPops}}, Clock::Game,
                  [&lollipop, end] { Tween::MoveX(lollipop, end, kRides).Then([&lollipop] { lollipop.Destroy(); }); });
}

void SpareLevelControls::AddCoin(PlayerController& customer, int numCoin) {
    // The customer may be gone after 0.65 seconds, so the delayed step holds a Ref and checks it
    // instead of keeping the plain reference.
    After(0.65f, [guest = Ref(customer), numCoin] {
        if (guest) PlusCoin::Rise(numCoin, guest->object);
    });
}

void SpareLevelControls::HideOrderBanner(PlayerController& customer) {
    customer._OrderBanner->Hide();
    // Not each customer has these hearts, hence the check.
    if (Object* hearts = customer.object.Child("spineHappyhour")) hearts->Hide();
}

void SpareLevelControls::CaculatorCoins(int expressions) { Tonight::Earn(expressions); }

void SpareLevelControls::disableExpressions(ExpressionsController& bubble) { bubble.object["ExpressImage"].Hide(); }

void SpareLevelControls::FixPositionButton() {
    if (GameWin::intance) GameWin::intance->btnGreat->position = {0, -300};
}

void SpareLevelControls::ActiveBtnGreat() {
    // The class is read now, but the win window is looked up only when the wait of 3.2 or 2.7
    // seconds is over.
    After(GameSetting.Num_Class == 3 ? 3.2f : 2.7f, [] {
        if (GameWin::intance) GameWin::intance->btnGreat->Show();
    });
}
