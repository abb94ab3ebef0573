#include "kitchens/common/MenuBoard.h"

#include <algorithm>

#include "core/screen/Layer.h"
#include "core/state/GameSetting.h"
#include "core/state/Pause.h"
#include "engine/stage/Drawing.h"
#include "engine/store/Log.h"
#include "engine/time/Tween.h"
#include "engine/touch/Button.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/OrderComposer.h"
#include "kitchens/common/Place.h"
#include "level/GameManage.h"
#include "level/LevelState.h"

namespace {
constexpr float kDim = 0.39f;
constexpr double kTap = 0.4;  // seconds: a player whose finger stays longer only wants a look
}  // namespace

MenuBoard::MenuBoard(Kitchen& kitchen, std::span<const int> entries, Missing missing)
    : kitchen_(kitchen), entries_(entries), missing_(missing), panelMenu(kitchen.object.AddChild("Recipes")) {
    panelMenu->Hide();
    panelMenu->drawOrder = Layer::OverEvening;
    panelMenu->Add<Pause>(Pause::Time);
    panelMenu->Add<Button>([this] { Close(); });
    Drawing::Build("screens/board-" + std::string(RestaurantOf(kitchen.plan.restaurant).place), *panelMenu);
    cardScale_ = (*panelMenu)["Board"].scale.x;
}

// The menu is complete before the first guest comes. Toppings that are added on the plate have no entry of their own.
void MenuBoard::OnStart() {
    const Foods addedLater = ~kitchen_.plan.Reaching(RowName::Bench);
    NameMissing(~addedLater);
    for (std::size_t i = 0; i < entries_.size(); ++i) {
        const Dish* dish = kitchen_.menu.Find(entries_[i]);
        Object& entry = (*panelMenu)["Board/Entry" + std::to_string(i)];
        if (dish && kitchen_.composer->IsWanted(dish->madeOf, addedLater)) continue;
        entry.Show(missing_ == Dimmed);
        entry.alpha = kDim;
        entry["Recipe"].Hide();
    }
}

void MenuBoard::NameMissing(Foods preparedHere) const {
    for (const Dish& dish : kitchen_.menu.dishes) {
        const Foods recipe = dish.madeOf & preparedHere;
        const auto shows = [&](int code) {
            const Dish* shown = kitchen_.menu.Find(code);
            return shown && (shown->madeOf & preparedHere) == recipe;
        };
        if (recipe && dish.IsEverServed() && std::ranges::none_of(entries_, shows))
            Log::Once("screens/board-{} has no recipe for dish {}, or its plan's list lacks the code",
                      RestaurantOf(kitchen_.plan.restaurant).place, dish.code);
    }
}

bool MenuBoard::MayOpen() const { return !kitchen_.Lesson(); }

void MenuBoard::OnPress(const Touch&) {
    if (!LevelState::IsInPlay() || !MayOpen()) return;
    PressFeedback(object);
    SoundManager::SoundButtonClick();
    pressed_ = Time::real;
    panelMenu->Show();
    Object& card = (*panelMenu)["Board"];
    kitchen_.look.WearAsHere(card);
    card.scale = {0.85f * cardScale_, 0.85f * cardScale_};
    Tween::Scale(card, cardScale_, 0.16f).As(Ease::OutBack).Real();
    Opened();
}

void MenuBoard::OnRelease(const Touch&) {
    if (Time::real - pressed_ > kTap) Close();
}

// The card closes for the pause. The level must be told once more that the player is away, as it didn't listen while
// the card held the evening.
void MenuBoard::OnAway(bool away) {
    Close();
    if (auto* const evening = object.GetAbove<GameManage>()) evening->OnAway(away);
}

void MenuBoard::Close() const {
    if (panelMenu) panelMenu->Hide();
}
