// The achievements as they stand when the map opens: what each tier asks for and pays, and how far the player is.
#pragma once

#include <array>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/rules/AchievementType.h"
#include "core/storage/Stored.h"

struct Restaurant;

struct AchievementObj {
    static constexpr int kTiers = 3;
    using Tiers = std::array<int, kTiers>;

    AchievementType archivnetType{};
    Tiers level{};   // the counts to reach
    Tiers reward{};  // gems
    Tiers goal{};    // a second number for its text
    int scoreCurrent = 0;
    int levelDone = 0;  // tiers that were paid

    std::string Member() const { return "Type" + std::to_string(static_cast<int>(archivnetType)); }
    std::string Name() const;  // in the player's language
    std::string Content() const;

    std::size_t Tier() const;  // the tier that the player works for, from 0; it stays at the last one
    bool IsComplete() const { return levelDone >= kTiers; }
    bool IsClaimable() const { return !IsComplete() && scoreCurrent >= level[Tier()]; }
    int levelComplete() const;  // the highest count that is reached
    int Won() const;            // the highest tier that is reached, paid or not, from 0
    std::string AlertKey() const;

    // The key of a text that says why this build can't count it. Empty: it can.
    std::string_view WhyNot() const;

    bool CanBeWonNow() const;  // the player has what it takes: that booster, or that restaurant

    void Reread();  // counts that can change while the map is open
    int Claim();    // pays the tier, if it is reached: so many gems
};

struct AchievementData {
    // How many rewards the player can claim.
    static inline Stored<int> toClaim{"numberClaimAchi", PreferenceKey::Stays};
    static inline std::vector<AchievementObj> listAchi;  // in their order; without those that the database lacks

    static std::optional<AchievementObj> Read(AchievementType type);  // with what the player has reached by now
    static void Load();
    static AchievementObj* Find(AchievementType type);

    // The next gems for stars that are won in a restaurant.
    struct StarPrize {
        int stars = 0;  // how many are missing for the next prize; 0: all prizes are paid
        int gems = 0;
    };
    static StarPrize ForStarsIn(const Restaurant& restaurant);

    static bool UpgradeComplete(const Restaurant& restaurant);  // all that it sells has come to level 3
    static int OnGetTotalDecorateDone();
    static bool IsDecorated(const Restaurant& restaurant);  // with the finest of everything
};
