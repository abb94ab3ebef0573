// What a restaurant can be decorated with, and what the player has of it, which is read from the preferences and
// written there. Each spot has three looks, 1 to 3, which are bought, then built, and from then on can be put in place;
// look 0 is the spot as it was.
#pragma once

#include <array>
#include <optional>
#include <string>
#include <vector>

#include "core/rules/DecorationSpots.h"
#include "core/wallet/Payment.h"
#include "engine/stage/Component.h"

enum class Decorate_Type { LeftCounter, RightCounter, Flower, Table, Machine };

struct DecoratePrice {
    int PriceCoin = 0;
    int PriceGem = 0;
    int PriceTime = 0;   // gems that finish the building work at once
    float TimeWait = 0;  // hours that the building work takes

    static constexpr Payment::Rest kRest = Payment::Rest::IsAGift;
    Payment FromPurse() const { return Payment::For(PriceCoin, PriceGem, 0, kRest); }
};

struct LookForSale {
    Decorate_Type spot;
    int look;
    DecoratePrice price;
};

struct DecorateData {
    static constexpr int kLooks = kLooksOfASpot;
    using Prices = std::array<DecoratePrice, kLooks>;

    const Restaurant* restaurant = nullptr;  // null: a scene has a set of its own, see ListKeyDecorate
    int shop = 1;                            // as the shops are numbered
    // What the five places are called, in the order of Decorate_Type: in keys, and in the names of pictures.
    SpotNames names{};
    std::array<std::string, 5> nameImg{"decor-left-", "decor-right-", "decor-flower-", "decor-table-",
                                       "decor-machine-"};
    std::string Key_Buy_Decorate{}, Key_Use_Decorate{}, Key_Level_Decorate{};
    std::string KEY_TIME_WAIT{}, KEY_CLAIM{};
    std::string TableData{};
    int MAX_LEVEL_DECORATE = 0;

    static const DecorateData& Of(const Restaurant& one);
    bool IsBurger() const;
    std::vector<Decorate_Type> Spots() const;
    std::string PictureOf(Decorate_Type spot, int look) const;   // empty: this look has no picture
    std::optional<Prices> LoadPrices(Decorate_Type spot) const;  // missing rows are reported

    bool GetValues(Decorate_Type spot, int look) const;  // the player has bought this look
    void SetValues(Decorate_Type spot, int look) const;
    void Forget(Decorate_Type spot, int look) const;
    int GetImageUse(Decorate_Type spot) const;
    void SetImageUse(Decorate_Type spot, int look) const;
    std::vector<LookForSale> ForSale() const;  // without the spots where something is being built
    int GetLevelDecorate() const { return LooksBought(Key_Buy_Decorate, names); }  // how many looks are bought
    bool IsFull() const { return GetLevelDecorate() >= MAX_LEVEL_DECORATE; }

    // A timer stays after its time is up, until the player comes to look.
    std::string TimerKey(Decorate_Type spot, int look) const;
    void BeginBuilding(Decorate_Type spot, int look, float hours) const;
    int LookWithTimer(Decorate_Type spot) const;  // the look that has a timer on this spot; 0: none has
    void FinishBuilding(Decorate_Type spot, int look) const;
    bool HasFinishedBuilding() const;  // a new piece waits to be unwrapped
    static void FollowClock();         // no building work takes longer than usual

private:
    std::string UseKey(Decorate_Type spot) const;
};

// Stands on the canvas of a kitchen whose decoration has other keys, prices and pictures than its restaurant's.
class ListKeyDecorate final : public Component {
public:
    explicit ListKeyDecorate(DecorateData own) : data(std::move(own)) {}
    const DecorateData data;
};

struct SupportDecorate {
    static int SecondsLeft(const DecorateData& data, Decorate_Type spot, int look);  // 0: nothing is being built
    static bool CheckFinishTimeDecorate(const DecorateData& data, Decorate_Type spot, int look) {
        return SecondsLeft(data, spot, look) == 0;
    }
    // The prices of looks that are sold for coins alone: in one restaurant, and in all that are open.
    static std::vector<int> LooksForCoinsIn(const Restaurant& restaurant);
    static std::vector<int> LooksForCoins();
};
