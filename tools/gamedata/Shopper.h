// Works out what any player can own by a level: this shopper wins each evening once, and buys the cheapest ware as soon
// as there is money for it. The game's own tools use this file, too, so it includes nothing else of the workshop.
#pragma once

#include <map>
#include <vector>

class Shopper {
public:
    struct Ware {
        int product = 0;
        int step = 1;   // 2 or 3
        int opens = 1;  // the level from which it is sold
        int coins = 0;
        int advice = 0;  // the lowest is pointed out first; 1: the cook's lesson sells it
    };

    // Another restaurant's shop, which opens with this level. A player who comes from elsewhere can pay for the first
    // things; no level counts on more savings.
    void Enter(std::vector<Ware> wares, int level);

    // After an evening in which a practised player earns so much. False: nothing could be bought.
    bool Shop(int nextLevel, int earns);

    const Ware* Cheapest(int nextLevel) const;  // of what is sold and still to be had; none: null
    int StepOf(int product) const { return steps_.contains(product) ? steps_.at(product) : 1; }
    int Purse() const { return coins_; }

private:
    std::vector<Ware> wares_;  // as they are bought
    std::map<int, int> steps_;
    int coins_ = 0;
};
