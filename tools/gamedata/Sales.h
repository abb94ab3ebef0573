// How often an ingredient is sold in an evening, and so how much a dearer one brings.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "Kitchen.h"

class Sales {
public:
    explicit Sales(const Kitchen& kitchen) : kitchen_(kitchen) {}

    // An evening's dishes, by their codes.
    void Add(int level, int stars, const std::map<int, int>& dishes);

    // Coins more in an evening, on average of all that are ahead when the step is sold.
    double Brings(const Product& product, int step) const;
    int EveningsAhead(int level) const;

private:
    struct Evening {
        int level = 0, stars = 0;
        std::map<std::string, int> sold;

        bool IsAhead(int from) const { return stars > 1 || level >= from; }
    };

    const Kitchen& kitchen_;
    std::vector<Evening> evenings_;
};
