#include "boosters/InPlayBoost.h"

#include "ads/QuenorAnalyticsManager.h"
#include "boosters/MoveFoodCupCake.h"
#include "boosters/ScaleButton.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "events/goals/CountDeeds.h"
#include "level/Door.h"
#include "level/LessonRules.h"
#include "level/LevelState.h"
#include "level/PlayerController.h"
#include "level/Tonight.h"
#include "ui/effects/Motions.h"

namespace {
constexpr float kOneByOne = 0.09f;  // seconds from guest to guest: four cheers at once would be one loud noise

void Treat(PlayerController& guest, MoveFoodCupCake::Treat treat, Object& button, float later = 0) {
    const int price = guest.CompleteOder(later);
    MoveFoodCupCake::Send(treat, price, button, guest.object);
    Tonight::Earn(price);
}
}  // namespace

int InPlayBoost::Stock() const { return GameConstan::GetBooster(kind.id); }

void InPlayBoost::OnCreate() {
    Purse::isShown.Listen(*this, [this] {
        if (txtNumber->Shown() == std::to_string(Stock())) return;
        Refresh();
        ScaleButton(object);
    });
}

void InPlayBoost::Refresh() {
    const int stock = Stock();
    txtNumber->Show(stock);
    btnNumber->Show(stock > 0);
    btnPlus->Show(stock < 1);
    object.Show(GameConstan::Has(kind.id));
}

void InPlayBoost::ClickUsed() {
    if (!LevelState::IsInPlay()) return;
    if (!calm_.HasCome()) return calm_.TapGoesOn();
    if (Stock() < 1 && !GameSetting.isTutorial()) return ClickButtonAdd();
    if (Stock() < 1 || !MayBeUsed() || !Help()) return Refuse(object);
    calm_.Await(Calm::kRush);
    Purse::Use(kind.id);
    Report();
    used(kind.id);
}

void InPlayBoost::ClickButtonAdd() {
    if (LevelState::IsInPlay()) popupBuyBoost->Show();
}

void InPlayBoost::Report() const {
    Deeds::Count(Deed::UseBooster, 1, kind.id);
    QuenorAnalyticsManager::boost_playscreen_clicked(kind.id);
    if (GameSetting.isEndlessLv) QuenorAnalyticsManager::Endless_boost_used(kind.id);
}

bool DragButtonCupcake::Help() {
    PlayerController* hungriest =
        PlayerController::LongestWaiting([](const PlayerController& guest) { return guest.Patience() > 0; });
    if (!hungriest) return false;
    Treat(*hungriest, MoveFoodCupCake::food_candy, object);
    SoundManager::Play("boost_lollipop");
    return true;
}

bool BoostServeFast::MayBeUsed() const {
    return !GameSetting.isTutorial() || LessonRules::Any(&LessonRules::TeachesBoosters);
}

bool BoostServeFast::Help() {
    int fed = 0;
    for (PlayerController* guest : object.GetAbove<Door>()->GetPlayer()) {
        if (guest->WantsNothing()) continue;
        Treat(*guest, MoveFoodCupCake::food_cupcake, object, kOneByOne * static_cast<float>(fed++));
    }
    if (fed > 0) SoundManager::Play("boost_groceries");
    return fed > 0;
}
