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
    Tiers goal{};    // second numbers for the achievement's text
    int scoreCurrent = 0;
    int levelDone = 0;  // how many tiers were paid

    std::string Member() const { return "Type" + std::to_string(static_cast<int>(archivnetType)); }
    std::string Name() const;  // what the achievement is called in the player's language
    std::string Content() const;

    std::size_t Tier() const;  // the tier that the player works for, from 0; it stays at the last one
    bool IsComplete() const { return levelDone >= kTiers; }
    bool IsClaimable() const { return !IsComplete() && scoreCurrent >= level[Tier()]; }
    int levelComplete() const;  // the highest count that is reached
    int Won() const;            // the highest tier that is reached, paid or not, from 0
    std::string AlertKey() const;

    // The key of a text that says why this build can't count the achievement. Empty: this build can.
    std::string_view WhyNot() const;

    bool CanBeWonNow() const;  // the player has the booster or the restaurant that the achievement asks for

    void Reread();  // reads the counts that can change while the map is open
    int Claim();    // pays the tier if it is reached, and returns how many gems that were
};

struct AchievementData {
    // How many rewards the player can claim.
    static inline Stored<int> toClaim{"numberClaimAchi", PreferenceKey::Stays};
    static inline std::vector<AchievementObj> listAchi;  // by their numbers, without those that the database lacks

    static std::optional<AchievementObj> Read(AchievementType type);  // with what the player has reached by now
    static void Load();
    static AchievementObj* Find(AchievementType type);

    // A restaurant's next gems for the stars that are won in it.
    struct StarPrize {
        int stars = 0;  // how many are missing for the next prize; 0: all prizes are paid
        int gems = 0;
    };
    static StarPrize ForStarsIn(const Restaurant& restaurant);

    static bool UpgradeComplete(const Restaurant& restaurant);  // everything that it sells is at its best
    static int OnGetTotalDecorateDone();
    static bool IsDecorated(const Restaurant& restaurant);  // the restaurant has the finest of everything
};
