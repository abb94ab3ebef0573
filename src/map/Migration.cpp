#include "map/Migration.h"

#include <algorithm>
#include <array>

#include "core/rules/KitchenItems.h"
#include "core/screen/GameSupportUI.h"
#include "core/screen/SceneHandle.h"
#include "core/state/GameSetting.h"
#include "core/storage/Deadline.h"
#include "core/storage/GameDatabase.h"
#include "core/storage/PlayerProgress.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Purse.h"
#include "engine/stage/Scenes.h"
#include "engine/store/Preferences.h"
#include "engine/text/Text.h"
#include "events/wheel/WheelDay.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/GoodsTray.h"

namespace {
constexpr int kFirst = 41;  // the first of the levels that move
constexpr int kBlock = 30;  // levels of one restaurant
constexpr int kLast = 160;

// The last level that was open, and the lesson that comes again if its restaurant is now the next to begin.
constexpr struct UnderWay {
    int cap;
    std::string_view firstDay;
} kUnderWay[] = {{70, RestaurantOf(GameSupport::MEXICAN).firstDay},
                 {100, RestaurantOf(GameSupport::DONUT).firstDay},
                 {130, RestaurantOf(GameSupport::DELI).firstDay},
                 {160, {}}};

void MoveStarsDown(int lastLevel) {
    for (int level = kFirst + kBlock; level <= lastLevel; ++level)
        LevelStars::Set(level - kBlock, LevelStars::Of(level));
}

void TurnAllFour() {
    std::array<int, kBlock> sushi{};
    for (int level = kFirst; int& stars : sushi) stars = LevelStars::Of(level++);
    MoveStarsDown(kLast);
    for (int level = kLast - kBlock + 1; const int stars : sushi) LevelStars::Set(level++, stars);
}

void GiveUpSushi(int cap, std::string_view firstDay) {
    const int firstOfLast = cap - kBlock + 1;
    MoveStarsDown(cap);
    for (int level = firstOfLast; level <= cap; ++level) LevelStars::Forget(level);
    const bool hadOnlySushi = firstOfLast == kFirst;
    GameConstan::SetLevelOpen(hadOnlySushi ? kFirst : std::max(GameConstan::GetLevelOpen() - kBlock, 1));
    if (!hadOnlySushi) GameConstan::SetlevelUnlock(cap - kBlock);
    if (!firstDay.empty() && GameConstan::GetLevelOpen() == firstOfLast) GameConstan::Forget(firstDay);
}

// Frees players who stand in a level that is won. Their saves come from when the harbour grill was the last restaurant,
// or from when a bought star of the game's last level opened nothing.
void LeadOnFromLastLevels() {
    for (const int last : {RestaurantOf(GameSupport::SEAFOOD).lastLevel, Restaurants.back().lastLevel})
        if (LevelStars::Of(last) >= 1 && GameConstan::GetLevelOpen() == last) GameConstan::SetLevelOpen(last + 1);
}

// No kitchen reads these times, but each copy of the progress has a place for them.
void NoteFirstCookingTimes() {
    for (int product = 1; const char* key : {"TimeBurger", "TimeHotdog"}) {
        const auto row =
            ConnectDB().Find("SELECT Value FROM UpgradeBurger WHERE IdProduct = ? AND Rank = 1", product++);
        if (row && Preferences::GetInt(key) == 0) Preferences::SetInt(key, row->Int("Value"));
    }
}
}  // namespace

void Migration::Mend() {
    LeadOnFromLastLevels();
    KitchenItem::RaiseToFirst();
    NoteFirstCookingTimes();
    if (WheelDay::HasSpun() && !WheelDay::next.Date()) WheelDay::saveTime();  // older saves have only the last spin
}

bool Migration::IsDue() { return !PlayerProgress::isInTodaysOrder; }

bool Migration::CheckLevelSushi() {
    PlayerProgress::isInTodaysOrder = true;
    const int cap = GameConstan::GetLevelUnlock();
    if (cap > kLast + 1) {
        TurnAllFour();
        Scenes::Enter(GameSupportUI::kMapScene);
        return true;
    }
    const auto* underWay = std::ranges::find(kUnderWay, cap, &UnderWay::cap);
    if (underWay == std::end(kUnderWay)) return false;
    GiveUpSushi(cap, underWay->firstDay);
    Purse::Give(GameSetting.rewardRestaurantsMoved, Why::StreetsMoved);
    SceneHandle::Open("Prefab/Map/ChangeRestaurant");
    return true;
}

UIRewardSushi::UIRewardSushi() {
    Tie(object["panelObject/btnOk"], [this] { ClickClaim(); });
}

void UIRewardSushi::OnCreate() {
    Popup::OnCreate();
    const ModelReward& gift = GameSetting.rewardRestaurantsMoved;
    txtContent->Show(LocalizationText::Format("restaurants-moved", "\n", gift.whisk, gift.coin));
    LayOutGoods(gift, (*panelObject)["Goods"]);
}

void UIRewardSushi::ClickClaim() {
    loadingBg->Show();
    RunningGame::LookAt(RestaurantOf(GameSetting.GetIdResOpened()));
    Scenes::Enter(GameSupportUI::kMapScene);
}
