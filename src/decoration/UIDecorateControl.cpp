/*
 * Runs the bar above a restaurant that is being decorated, and in an evening with guests only the
 * bonuses that the decoration brings. OnStart chooses between the two. While decorating, a
 * purchase refreshes the progress, and a piece that is built or skipped refreshes the percentages.
 * The click methods hand out the gift for a full room or leave for another scene.
 */
#include "decoration/UIDecorateControl.h"

#include <fmt/format.h>

#include <algorithm>

#include "ads/MyFirebaseTracking.h"
#include "core/screen/GameSupportUI.h"
#include "core/screen/Layer.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/storage/GameDatabase.h"
#include "core/wallet/GameConstan.h"
#include "decoration/ClickDecorate.h"
#include "decoration/DecorateBonus.h"
#include "decoration/DecorateNews.h"
#include "decoration/InforDecorate.h"
#include "decoration/OpenDecorateDone.h"
#include "decoration/RecomentDecorate.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"
#include "engine/time/Tween.h"
#include "level/LevelNews.h"
#include "ui/effects/Motions.h"
#include "ui/localisation/TranslatedText.h"
#include "ui/popups/UIManager.h"

void UIDecorateControl::OnStart() {
    // With guests in the room the bar isn't there, so this branch must return before any of its
    // texts and boxes is touched.
    if (GameSetting.hasGuests) {
        DecorateBonus::CheckPercentCoinGemAll(data);
        LevelNews::GuestServed.Listen(*this, DecorateBonus::RandomGemDecorate);
        return;
    }
    if (GameConstan::Knows(Feature::FirstPiece)) RecomentDecorate::SetKeyNewDay(data.restaurant);
    // KEY_CLAIM is 0 until ClickBoxTopBar writes 1, so a gift that was taken doesn't come back on
    // a later visit.
    boxTopBar->Show(Preferences::GetInt(data.KEY_CLAIM) == 0);
    UpdateStatusProcess();
    UpdatePercent();
    DecorateNews::bought.Listen(*this, [this](bool) { UpdateStatusProcess(); });
    // Buying alone doesn't refresh the percentages; they wait for the end of the building time,
    // whether it has run out or was skipped.
    for (auto* done : {&DecorateNews::built, &DecorateNews::skipped}) done->Listen(*this, [this] { UpdatePercent(); });
}

ClickDecorate* UIDecorateControl::SpotOf(Decorate_Type type) const {
    const auto spot = std::ranges::find(spots, type, [](const auto& one) { return one->_type; });
    // Null if the room has no spot of that type, so callers have to check.
    return spot == spots.end() ? nullptr : spot->Get();
}

void UIDecorateControl::UpdateStatusProcess() {
    // At least 1, since it divides below. The clamp keeps the bar between empty and full even if
    // the stored level exceeds the maximum.
    const int most = std::max(data.MAX_LEVEL_DECORATE, 1);
    const int level = std::clamp(data.GetLevelDecorate(), 0, most);
    // Whole numbers, rounded down: 7 of 30 gives 700 / 30 = 23%, and 29 of 30 gives 96%, so 100%
    // appears only at the last level.
    txtPercent->Show(fmt::format("{}%", 100 * level / most));
    Tween::Fill(imgProcess->object, static_cast<float>(level) / static_cast<float>(most), 0.5f);
    boxIsReady->Show(data.IsFull());
    Translate::SetTextItem(txtTitle.Get(), data.IsFull() ? "decor-done" : GameSetting.ChosenRestaurant().name);
}

void UIDecorateControl::UpdatePercent() {
    // Worked out anew before the two lines below, which read the totals from GameSetting.
    DecorateBonus::CheckPercentCoinGemAll(data);
    txtPercentCoin->Show(GameSetting.PercentTotalCoin);
    txtPercentGem->Show(GameSetting.PercentTotalWisk);
}

void UIDecorateControl::RunEffectDecorateDone(ClickDecorate& spot) { _effect_decorate->Reveal(spot); }

std::optional<ModelReward> UIDecorateControl::LoadGiftBox() const {
    const auto row = FindRow("GiftBoxDecorate", "IdRestaurant", data.shop);
    ModelReward gift;
    if (row) {
        Fill(gift, *row);
        // Hours in the table, seconds in the reward: 2 hours become 7200.
        gift.infiniteHeart = 60 * 60 * row->Int("HeartHours");
    }
    // A row that is lacking and a row without any goods end alike: the gift still equals an empty
    // one, and the caller gets nothing to hand out.
    if (gift == ModelReward{}) {
        Log::Error("the game database, GiftBoxDecorate: IdRestaurant {} has no gift", data.shop);
        return {};
    }
    return gift;
}

void UIDecorateControl::ClickBoxTopBar() {
    // The table is read only for a full room. An unfinished room and a gift that can't be loaded
    // are both refused, and neither uses up the claim.
    const std::optional<ModelReward> gift = data.IsFull() ? LoadGiftBox() : std::nullopt;
    if (!gift) return Refuse(*boxTopBar);
    boxTopBar->Hide();
    Preferences::SetInt(data.KEY_CLAIM, 1);
    UIManager::Instance().CreateGiftBoxAutoDestroy(*SceneHandle::live->canvasParent, *gift, Why::FullRoom,
                                                   Layer::OnItsWay);
    MyFirebaseTracking::BoostEarn(BOOST_CHANCE_LOCATION::Decorate);
}

void UIDecorateControl::ClickBackMap() {
    // During the tutorial the ways out do nothing, so the player can't leave in the middle of the
    // lesson.
    if (DecorateNews::isTutorial) return;
    SoundManager::SoundButtonClick();
    GameSupportUI::OnLoadNextScene(GameSupportUI::kMapScene);
}

void UIDecorateControl::ClickBtnUpgrade() {
    if (DecorateNews::isTutorial) return;
    SoundManager::SoundButtonClick();
    if (data.restaurant) GameSupportUI::OnLoadNextScene(data.restaurant->UpgradeScene());
}
