#include "Menu.h"

#include <algorithm>
#include <cmath>

namespace {

// Splits a number of things by weight, without losing one to rounding. Earlier entries win ties.
std::vector<int> Split(int things, const std::vector<double>& weights) {
    double sum = 0;
    for (double weight : weights) sum += weight;
    std::vector<int> shares;
    std::vector<std::pair<long, size_t>> missing;  // in millionths, so that equal weights are equal
    int left = things;
    for (size_t i = 0; i < weights.size(); ++i) {
        const double exact = things * weights[i] / sum;
        shares.push_back(static_cast<int>(exact));
        missing.emplace_back(std::lround((shares.back() - exact) * 1e6), i);
        left -= shares.back();
    }
    std::sort(missing.begin(), missing.end());
    for (int i = 0; i < left; ++i) ++shares[missing[static_cast<size_t>(i)].second];
    return shares;
}

// The dish that was kept back longest, or else the last one.
size_t NewestOf(const std::vector<const Dish*>& dishes) {
    size_t newest = 0;
    for (size_t i = 1; i < dishes.size(); ++i)
        if (dishes[i]->from.back() >= dishes[newest]->from.back()) newest = i;
    return newest;
}

}  // namespace

int Menu::Customers() const {
    int customers = 0;
    for (const auto& [kind, copies] : kinds) customers += copies;
    return customers;
}

bool MenuWriter::HasDrink(int kind) const {
    return std::ranges::any_of(kitchen_.kinds.at(kind), [&](char one) { return kitchen_.CourseOf(one).taps == 0; });
}

bool MenuWriter::HasFood(int kind) const {
    return std::ranges::any_of(kitchen_.kinds.at(kind), [&](char one) { return kitchen_.CourseOf(one).taps > 0; });
}

// The order kinds of this size. Those that the restaurant is known for come first, then those that haven't been seen
// for longest.
std::vector<int> MenuWriter::KindsOfSize(const Evening& evening, size_t size) const {
    constexpr double known = 2;
    std::vector<int> found;
    for (const auto& [kind, order] : kitchen_.kinds) {
        const bool isThirstQuenched = evening.guests != "thirsty" || HasDrink(kind);
        if (order.size() == size && kitchen_.CanServe(order, evening.menu) && isThirstQuenched) found.push_back(kind);
    }
    // Of several that have waited equally long, another one begins every evening.
    if (found.empty()) return found;
    std::rotate(found.begin(), found.begin() + evenings_ % static_cast<int>(found.size()), found.end());
    const auto seen = [&](int kind) { return lastSeen_.contains(kind) ? lastSeen_.at(kind) : 0; };
    std::stable_sort(found.begin(), found.end(), [&](int one, int other) { return seen(one) < seen(other); });
    if (evening.guests != "regulars") {
        std::stable_partition(found.begin(), found.end(), [&](int kind) { return HabitOf(kind) >= known; });
    }
    return found;
}

std::map<int, double> MenuWriter::Choose(const Evening& evening) {
    ++evenings_;
    const double more = std::clamp((evening.dishes - 1) / 2, 0.0, 1.0);
    const std::array<double, 3> sizes = {(1 - more) * (1 - more), 2 * more * (1 - more), more * more};
    // Regulars have the usual.
    const std::array<size_t, 3> choice =
        evening.guests == "regulars" ? std::array<size_t, 3>{1, 1, 1} : std::array<size_t, 3>{3, 4, 3};

    // Every evening has a course that people fancy most.
    std::vector<char> served;
    for (const Course& course : kitchen_.courses) {
        if (!kitchen_.DishesOf(course.letter, evening.menu).empty()) served.push_back(course.letter);
    }
    const char fancied = served[evenings_ % served.size()];

    std::map<int, double> shares;
    for (size_t size = 1; size <= 3; ++size) {
        std::vector<int> kinds = KindsOfSize(evening, size);
        const bool takeAll = evening.isLesson && size == 1;
        if (!takeAll && kinds.size() > choice[size - 1]) kinds.resize(choice[size - 1]);
        for (int kind : kinds) {
            // People come to eat: an order of nothing but drinks is rarer.
            const bool isFancied = kitchen_.kinds.at(kind).find(fancied) != std::string::npos;
            shares[kind] = sizes[size - 1] / static_cast<double>(kinds.size()) * (HasFood(kind) ? 1.0 : 0.5) *
                           (isFancied ? 1.4 : 1.0) * HabitOf(kind);
        }
    }
    // The house's main dish is always in demand.
    const char main = kitchen_.courses.front().letter;
    for (const auto& [kind, order] : kitchen_.kinds) {
        if (order == std::string(1, main)) shares[kind] = std::max(shares[kind], sizes[0] / 3);
    }
    if (evening.order != 0) shares[evening.order] = std::max(shares[evening.order], 0.15);
    return shares;
}

// Every eighth of those who wanted such a course takes another order.
void MenuWriter::PreferOthers(std::map<int, double>& shares, char course) const {
    for (auto& [kind, share] : shares)
        if (kitchen_.kinds.at(kind).find(course) != std::string::npos) share *= 7.0 / 8;
}

// Gourmets want everything on a dish that there is, and at a feast nobody saves on toppings.
double MenuWriter::Liking(const Dish& dish, bool isFavourite, const std::string& guests) const {
    const auto parts = static_cast<double>(dish.madeOf.size());
    if (guests == "gourmets") return parts * parts;
    if (guests == "feasters") return parts;
    return !isFavourite ? 1 : guests == "regulars" ? 6 : 2;
}

Menu MenuWriter::Write(const Evening& evening, const std::map<int, double>& shares, int customers) {
    Menu menu;
    std::vector<double> weights;
    weights.reserve(shares.size());
    for (const auto& [kind, share] : shares) weights.push_back(share);
    const std::vector<int> copies = Split(customers, weights);
    size_t i = 0;
    for (const auto& [kind, share] : shares) {
        const int count = copies[i++];
        if (count == 0) continue;
        menu.kinds[kind] = count;
        lastSeen_[kind] = evenings_;
        for (char course : kitchen_.kinds.at(kind))
            if (!kitchen_.DishesOf(course, evening.menu).empty()) menu.wanted[course] += count;
    }
    for (const auto& [course, wanted] : menu.wanted) {
        std::vector<const Dish*> dishes = kitchen_.DishesOf(course, evening.menu);
        // The newest dish is tonight's favourite in a lesson, else the dishes take turns.
        const size_t favourite = evening.isLesson ? NewestOf(dishes) : evenings_ % dishes.size();
        std::rotate(dishes.begin(), dishes.begin() + static_cast<long>(favourite), dishes.end());
        std::vector<double> liking;
        liking.reserve(dishes.size());
        for (const Dish* dish : dishes) liking.push_back(Liking(*dish, dish == dishes.front(), evening.guests));
        const std::vector<int> counts = Split(wanted, liking);
        for (size_t dish = 0; dish < dishes.size(); ++dish) menu.quotas[dishes[dish]->code] = counts[dish];
    }
    return menu;
}

bool ServeOnlyTheFullest(const Kitchen& kitchen, const MenuNumbers& numbers, Menu& menu) {
    constexpr int kLaborious = 5;  // taps for one dish
    const auto parts = [](const Dish* dish) { return dish->madeOf.size(); };
    bool isChoice = false;
    for (const auto& [course, wanted] : menu.wanted) {
        const std::vector<const Dish*> dishes = kitchen.DishesOf(course, numbers);
        const size_t most = parts(*std::ranges::max_element(dishes, {}, parts));
        std::vector<double> liking;
        liking.reserve(dishes.size());
        // Nobody wants to make the same laborious dish all evening. If only one dish has the most parts, those with one
        // part less count as full, too.
        const bool isMonotonous =
            kitchen.CourseOf(course).taps >= kLaborious && std::ranges::count(dishes, most, parts) == 1;
        for (const Dish* dish : dishes) liking.push_back(parts(dish) + isMonotonous >= most ? 1 : 0);
        isChoice = isChoice || std::ranges::count(liking, 0) > 0;
        const std::vector<int> counts = Split(wanted, liking);
        for (size_t dish = 0; dish < dishes.size(); ++dish) menu.quotas[dishes[dish]->code] = counts[dish];
    }
    return isChoice;
}
