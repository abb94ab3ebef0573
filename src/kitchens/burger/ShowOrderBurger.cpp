#include "kitchens/burger/ShowOrderBurger.h"

#include <algorithm>

#include "core/rules/Openings.h"
#include "core/state/GameSetting.h"
#include "core/wallet/LevelStars.h"
#include "kitchens/burger/FoodManage.h"
#include "kitchens/burger/TutorialController.h"
#include "kitchens/common/Kitchen.h"
#include "lessons/TutorialBoostGamePlay.h"
#include "level/GameManage.h"
#include "level/PlayerController.h"

namespace {
enum Burgers { kAny, kPlain, kWithCheese, kWithLettuce, kWithBacon };  // the burgers, by the codes of their dishes
constexpr int kSoda = 8;

bool IsFirstGuest() { return GameSetting.total_cus == 1; }
bool IsTaught(int level) { return TutorialController::isTutorial && GameSetting.Num_Levels == level; }
bool IsOf(Booster booster) { return GameSetting.Num_Levels == About(booster).level; }
bool IsComboGuest() { return IsTaught(TutorialController::kCombo) && IsFirstGuest(); }

// Whether the first burger with lettuce, of which the cook has just spoken, is still to be ordered.
bool IsLettuceAwaited() {
    return IndexFood->ShareOf(kWithLettuce).ordered == 0 && TutorialController::IsNew(FoodManage::Lectuce);
}

Burgers TaughtBurger(int place) {
    if (IsTaught(TutorialController::kFirstBurger)) return kWithCheese;
    if (IsComboGuest()) return place == 0 ? kPlain : kWithCheese;
    if (IsLettuceAwaited()) return kWithLettuce;
    if (IsFirstGuest() && TutorialController::IsNew(FoodManage::Bacon)) return kWithBacon;
    if (IsFirstGuest() && TutorialBoostGamePlay::isTutorial && IsOf(Booster::Lollipop)) return kPlain;
    return kAny;
}

int SodasIn(int kind) {
    return kind > 0 ? static_cast<int>(std::ranges::count(Kitchen::instance->menu.kinds[kind - 1], 'S')) : 0;
}
bool IsOnlySoda(int kind) {
    return SodasIn(kind) > 0 && Kitchen::instance->menu.kinds[kind - 1].find('B') == std::string::npos;
}

int SodasAwaited() {
    std::ptrdiff_t sodas = 0;
    for (const Ref<PlayerController>& guest : GameManage::instance->door.Guests())
        if (guest) sodas += std::ranges::count(guest->idFood, kSoda);
    return static_cast<int>(sodas);
}

// Until a second glass can be bought, guests who want nothing but soda don't come one after the other, so there is
// always something to do while a soda is poured. If many of them are left, one comes now, or else they would all come
// at the end.
int PlaceForOneGlass(int drawn, int last) {
    constexpr int kMostSodas = 2;  // sodas that guests wait for at once
    const std::vector<int>& deck = IndexFood->listOrderFood;
    const auto count = std::ssize(deck);
    const bool isSodaDue = 2 * std::ranges::count_if(deck, IsOnlySoda) > count;
    const auto trouble = [&, awaited = SodasAwaited()](int place) {
        const int kind = deck[place];
        const bool isWrong = IsOnlySoda(last) ? IsOnlySoda(kind) : isSodaDue && !IsOnlySoda(kind);
        return 2 * isWrong + (awaited + SodasIn(kind) > kMostSodas);
    };
    int best = drawn;
    for (int place = 0; place < count; ++place)
        if (trouble(place) < trouble(best)) best = place;
    return best;
}
}  // namespace

// Before the lesson about the happy hour three guests come with easy orders.
int ShowOrderBurger::TaughtPlaceInDeck(int drawn) {
    const bool hasOneGlass = GameSetting.Num_Levels < Opening(Feature::Upgrades).level;
    if (hasOneGlass) return PlaceForOneGlass(drawn, lastKind);
    const bool isPending = IsOf(Booster::HappyHour) && LevelStars::Of(GameSetting.Num_Levels) == 0 &&
                           TutorialBoostGamePlay::HasTutorial(About(Booster::HappyHour).practice);
    if (!isPending) return drawn;
    const int guest = guests_++;
    return guest < 3 ? guest + 2 : drawn;
}

int ShowOrderBurger::TaughtDish(char letter, int place, int drawn) {
    if (letter != 'B') return drawn;
    const Dish* taught = kitchen.menu.Find(TaughtBurger(place));
    return taught && taught->IsOpen() ? taught->code : drawn;
}

bool ShowOrderBurger::IsBesideShares(char letter) const { return letter == 'B' && IsComboGuest(); }
