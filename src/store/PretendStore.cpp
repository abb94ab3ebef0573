#include "store/PretendStore.h"

#include <fmt/format.h>

#include <algorithm>
#include <sstream>

#include "engine/store/Preferences.h"
#include "store/StoreProduct.h"

namespace {
constexpr const char* kSold = "PRETEND_STORE_SOLD";        // all products ever, with blanks between them
constexpr const char* kSettled = "PRETEND_STORE_SETTLED";  // how many of the sold products were handed out

std::vector<std::string> Sold() {
    std::vector<std::string> sold;
    std::istringstream book(Preferences::GetString(kSold));
    for (std::string product; book >> product;) sold.push_back(product);
    return sold;
}
}  // namespace

void PretendStore::Buy(std::string_view product, Answer<bool> isBought) {
    if (refuses || !StoreProduct::Named(product)) return isBought(false);
    Preferences::SetString(kSold, fmt::format("{} {}", Preferences::GetString(kSold), product));
    Preferences::Save();
    isBought(true);
}

std::string PretendStore::PriceOf(std::string_view product) const {
    const auto known = StoreProduct::Named(product);
    return known ? fmt::format("${:.2f}", known->money) : "";
}

std::vector<Purchases::Receipt> PretendStore::Unsettled() const {
    const std::vector<std::string> sold = Sold();
    std::vector<Receipt> open;
    for (auto i = static_cast<std::size_t>(Preferences::GetInt(kSettled)); i < sold.size(); ++i)
        open.push_back({std::to_string(i + 1), sold[i]});
    return open;
}

void PretendStore::Settle(const Receipt& receipt) { Preferences::SetInt(kSettled, std::stoi(receipt.id)); }

bool PretendStore::Owns(std::string_view product) const { return std::ranges::count(Sold(), product) > 0; }
