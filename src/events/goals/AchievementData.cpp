/*
 * Builds the achievements from their database rows and the player's progress, and pays their
 * rewards. Read puts targets, rewards and paid tiers together, and Reread then fetches the score,
 * either worked out from the state of the game or taken from a stored counter. Claim pays one
 * tier, stores that and lets the counter go on for the next. Load fills the shared listAchi, in
 * which Find and ForStarsIn search; its entries are copies, so a score there can lag until it is
 * reread.
 */
#include "events/goals/AchievementData.h"

#include <fmt/format.h>

#include <algorithm>

#include "ads/RewardedVideos.h"
#include "core/rules/DecorationSpots.h"
#include "core/rules/Deeds.h"
#include "core/state/GameSetting.h"
#include "core/storage/GameDatabase.h"
#include "core/streets/Streets.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Purse.h"
#include "core/wallet/SupportEndless.h"
#include "engine/store/Preferences.h"
#include "events/goals/AchievementControl.h"
#include "events/goals/LevelResult.h"
#include "online/Purchases.h"
#include "ui/localisation/LocalizationText.h"

namespace {
// A type without a row gets a default Counted, which spares the callers a null check. CanBeWonNow
// asks Deeds itself because it has to tell the two apart.
Counted RowOf(AchievementType type) {
    const Counted* counted = Deeds::ForTrophy(static_cast<int>(type));
    return counted ? *counted : Counted{};
}

int HowMany(bool (*areSo)(const Restaurant&)) { return static_cast<int>(std::ranges::count_if(Restaurants, areSo)); }

// Tiers count from 0 and stars from 1: the first tier counts levels with at least 1 star, the
// third those with 3. The result can therefore fall when a tier is paid.
int LevelsAtItsTier(const AchievementObj& one) {
    return AchievementControl::OnCountLevelTier(RestaurantOf(RowOf(one.archivnetType).kitchen),
                                                static_cast<int>(one.Tier()) + 1);
}

// Stars, mastered levels and finished restaurants are counted afresh from the game's state, so for
// these deeds a stored counter has no effect on the score.
int Score(const AchievementObj& one) {
    const Counted row = RowOf(one.archivnetType);
    switch (row.deed) {
        case Deed::CollectStars: return row.kitchen ? LevelStars::Of(RestaurantOf(row.kitchen)) : LevelStars::All();
        case Deed::MasterLevels: return LevelsAtItsTier(one);
        case Deed::FinishKitchens: return HowMany(AchievementData::UpgradeComplete);
        case Deed::FinishDiningRooms: return AchievementData::OnGetTotalDecorateDone();
        default: return AchievementControl::GetScoreAchiment(one.archivnetType);
    }
}

// Some counters go on from another number once a tier is paid: for levels with one more star, or where a streak broke
// meanwhile. The wins of a day begin anew if a level was lost since a tier was paid last.
void OnCheckAndResetAchievementTier(AchievementObj& one) {
    const AchievementType type = one.archivnetType;
    const Deed deed = RowOf(type).deed;
    // Claim has already raised levelDone, so this counts by the stars of the next tier.
    if (deed == Deed::MasterLevels) AchievementControl::SetScoreAchiment(type, LevelsAtItsTier(one));
    if (deed == Deed::WinInADay && LevelResult::hasLost) {
        AchievementControl::OnCheckAndResetAchievement(type);
        LevelResult::hasLost.Forget();
    }
    // Comes after the check for a lost level, so that a break recorded just above is also carried
    // over to the shown count, unless another reward still waits.
    AchievementControl::GoOnAfterABreak(type);
    one.Reread();
}
}  // namespace

std::string AchievementObj::Name() const { return LocalizationText::GetText("AchiName" + Member()); }

std::string AchievementObj::Content() const {
    return LocalizationText::Format("AchiContent" + Member(), goal[Tier()], level[Tier()]);
}

// Once all three tiers are paid levelDone is 3, but the index stays at 2, so texts and rewards can
// still be looked up.
std::size_t AchievementObj::Tier() const { return static_cast<std::size_t>(std::clamp(levelDone, 0, kTiers - 1)); }

// Searches from the last tier down and returns the target itself, not its index: targets 5, 10 and
// 20 with a score of 12 give 10, and a score of 4 gives 0.
int AchievementObj::levelComplete() const {
    const auto reached =
        std::find_if(level.rbegin(), level.rend(), [this](int count) { return scoreCurrent >= count; });
    return reached == level.rend() ? 0 : *reached;
}

// The index of the reached tier, looking only at tiers not yet paid. With targets 5, 10 and 20,
// nothing paid and a score of 12 it is 1. With one tier paid and a score of 7 the reached target 5
// lies before the search, so levelDone comes back.
int AchievementObj::Won() const {
    const auto* won = std::find(level.begin() + Tier(), level.end(), levelComplete());
    return won == level.end() ? levelDone : static_cast<int>(won - level.begin());
}

// The key that remembers that a tier was announced. Several tiers may count to the same number, and each has a key of
// its own. Without the dash, 25 of the fifth trophy would read like 5 of the fifty-second.
std::string AchievementObj::AlertKey() const {
    const int reached = levelComplete();
    // Counts the earlier tiers with the same target. For targets 1, 1 and 3 with one tier paid and
    // a score of 1 this is 1, and the key ends in "1-1" instead of "1".
    const auto before = std::count(level.begin(), level.begin() + static_cast<std::ptrdiff_t>(Tier()), reached);
    return fmt::format("AchievementAlert{}{}{}{}", Member(), archivnetType < AchievementType::Type10 ? "-" : "",
                       reached, before > 0 ? fmt::format("-{}", before) : "");
}

std::string_view AchievementObj::WhyNot() const {
    // A reached tier can be claimed without videos or purchases, so it needs no reason.
    if (IsComplete() || IsClaimable()) return {};
    const Deed deed = RowOf(archivnetType).deed;
    if (deed == Deed::WatchVideo && !RewardedVideos::service) return "trophy-no-videos";
    if ((deed == Deed::BuyForMoney || deed == Deed::EmptyJar) && !Purchases::service) return "trophy-no-purchases";
    return {};
}

bool AchievementObj::CanBeWonNow() const {
    const Counted* counted = Deeds::ForTrophy(static_cast<int>(archivnetType));
    if (!counted) return false;
    // For a booster's trophy knowing the booster decides alone; kitchen and night aren't looked
    // at.
    if (counted->booster) return GameConstan::Knows(*counted->booster);
    // A trophy that belongs to no kitchen is judged by the first restaurant.
    const Restaurant& place = counted->kitchen ? RestaurantOf(counted->kitchen) : Restaurants.front();
    return counted->where == Counted::AtNight ? SupportEndless::GetLevelRestaurant(place.Endless())
                                              : Street::IsOpen(place);
}

void AchievementObj::Reread() { scoreCurrent = Score(*this); }

int AchievementObj::Claim() {
    if (!IsClaimable()) return 0;
    // Read before levelDone rises, since Tier() moves with it: the first claim pays reward[0] and
    // leaves levelDone at 1.
    const int gems = reward[Tier()];
    AchievementControl::SetLevelDoneAchiment(archivnetType, ++levelDone);
    Purse::Give({.whisk = gems}, {Why::Trophy, Member()});
    OnCheckAndResetAchievementTier(*this);
    return gems;
}

std::optional<AchievementObj> AchievementData::Read(AchievementType type) {
    const auto row = FindRow("Achivement", "TypeAchievement", static_cast<int>(type));
    if (!row) return {};
    const auto tiers = [&row](const char* first, const char* second, const char* third) {
        return AchievementObj::Tiers{row->Int(first), row->Int(second), row->Int(third)};
    };
    AchievementObj one{type, tiers("Target1", "Target2", "Target3"), tiers("Gems1", "Gems2", "Gems3"),
                       tiers("Shown1", "Shown2", "Shown3")};
    one.levelDone = AchievementControl::GetLevelDoneAchiment(type);
    // Needs type, targets and levelDone in place, because the score of mastered levels depends on
    // the tier.
    one.Reread();
    return one;
}

void AchievementData::Load() {
    if (!toClaim.IsThere()) toClaim = 0;
    // Pointers that Find returned earlier are invalid from here on.
    listAchi.clear();
    // Types without a row are left out, so a position in the list doesn't tell the type; Find
    // compares types instead.
    for (int number = 1; number <= kAchievements; ++number)
        if (const auto one = Read(static_cast<AchievementType>(number))) listAchi.push_back(*one);
}

AchievementObj* AchievementData::Find(AchievementType type) {
    const auto found = std::ranges::find(listAchi, type, &AchievementObj::archivnetType);
    return found == listAchi.end() ? nullptr : &*found;
}

AchievementData::StarPrize AchievementData::ForStarsIn(const Restaurant& restaurant) {
    for (AchievementObj& one : listAchi) {
        const Counted row = RowOf(one.archivnetType);
        if (row.deed != Deed::CollectStars || row.kitchen != restaurant.id) continue;
        // Stars may have been won since the list was loaded.
        one.Reread();
        // Starts at levelDone instead of Tier(), so a fully paid achievement yields nothing. Tiers
        // reached but unclaimed are passed over: targets 10, 20 and 30 with 12 stars give 8
        // missing stars and the second reward.
        for (auto tier = static_cast<std::size_t>(one.levelDone); tier < one.level.size(); ++tier)
            if (one.level[tier] > one.scoreCurrent) return {one.level[tier] - one.scoreCurrent, one.reward[tier]};
    }
    return {};
}

bool AchievementData::UpgradeComplete(const Restaurant& restaurant) {
    return GameSetting.isFullUpgradeInRestaurant(restaurant);
}

int AchievementData::OnGetTotalDecorateDone() { return HowMany(IsDecorated); }

bool AchievementData::IsDecorated(const Restaurant& restaurant) {
    return LooksBought(restaurant) >= LooksOf(restaurant);
}
