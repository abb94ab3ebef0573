/*
 * Turns the looks that are built into percentages for the running game, and draws the gem that a
 * guest may leave. CheckPercentCoinGemAll goes through the spots, adds up their database rows and
 * hands the sums to Tonight. RandomGemDecorate later draws against the total kept in GameSetting.
 */
#include "decoration/DecorateBonus.h"

#include <fmt/format.h>

#include "core/state/GameSetting.h"
#include "core/storage/GameDatabase.h"
#include "engine/store/Chance.h"
#include "level/GameManage.h"
#include "level/PlayerController.h"
#include "level/StarEffect.h"
#include "level/Tonight.h"
#include "level/TopBar.h"

// Both tests are needed: a look that was never bought has no timer, and so has 0 seconds left as
// well.
int DecorateBonus::LooksBuilt(const DecorateData& data, Decorate_Type spot) {
    int built = 0;
    for (int look = 1; look <= DecorateData::kLooks; ++look)
        if (data.GetValues(spot, look) && SupportDecorate::CheckFinishTimeDecorate(data, spot, look)) ++built;
    return built;
}

DecorateBonus DecorateBonus::LoadPercentItem(const DecorateData& data, Decorate_Type spot) {
    const bool isCounter = spot == Decorate_Type::LeftCounter || spot == Decorate_Type::RightCounter;
    const auto row = ConnectDB().Find(fmt::format("SELECT * FROM {} WHERE IdItem = ? AND Rank = 1", data.TableData),
                                      isCounter ? 1 : 3);
    if (!row) return {};
    return {.PercentWisk = row->Int("GemChance"),
            .PercentCoinItem = row->Int("CoinPercent"),
            .PercentCoinAll = row->Int("FullCoinPercent")};
}

void DecorateBonus::CheckPercentCoinGemAll(const DecorateData& data) {
    if (!GameSetting.decorationPays) return Tonight::Decorated(0, 0);
    int coins = 0, gems = 0;
    for (const Decorate_Type spot : data.Spots()) {
        const int built = LooksBuilt(data, spot);
        if (built == 0) continue;
        const DecorateBonus bonus = LoadPercentItem(data, spot);
        gems += bonus.PercentWisk;
        coins += bonus.PercentCoinItem;
        // With 2 percent for the item and 5 for the full set, a spot with one or two looks built
        // adds 2, and one with all three adds 7.
        if (built == DecorateData::kLooks) coins += bonus.PercentCoinAll;
    }
    Tonight::Decorated(coins, gems);
}

// A gem that a guest leaves is paid with the win.
void DecorateBonus::RandomGemDecorate(const PlayerController& served) {
    if (GameSetting.PercentTotalWisk < 1 || GameSetting.IsDecided()) return;
    // A total of 5 lets the draws 1 to 5 through.
    if (Chance::Range(1, 101) > GameSetting.PercentTotalWisk) return;
    Tonight::LeaveGem();
    if (const Ref<TopBar>& bar = TopBar::instance)
        StarEffect::Send(bar->object, "parts/gem", Rect::Around({}, {80, 75}),
                         served.object.CanvasPosition() + Vec2{0, 90}, bar->iconCoins->object, 0.2f);
}
