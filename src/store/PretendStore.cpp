#include "store/PretendStore.h"

#include <fmt/format.h>

#include <algorithm>
#include <sstream>

#include "core/storage/Stored.h"
#include "store/StoreProduct.h"

namespace {
// These stay on the device, as a real store knows its buyer even when the game begins anew.
Stored<std::string> book{"PRETEND_STORE_SOLD", PreferenceKey::Device};  // all products ever, with blanks between them
Stored<int> settled{"PRETEND_STORE_SETTLED", PreferenceKey::Device};    // how many of the sold products were handed out

std::vector<std::string> Sold() {
    std::vector<std::string> sold;
    std::istringstream list(book.Get());
    for (std::string product; list >> product;) sold.push_back(product);
    return sold;
}
}  // namespace

void PretendStore::Buy(std::string_view product, Answer<bool> isBought) {
    if (refuses || !StoreProduct::Named(product)) return isBought(false);
    book = fmt::format("{} {}", book.Get(), product);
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
    for (auto i = static_cast<std::size_t>(settled.Get()); i < sold.size(); ++i)
        open.push_back({std::to_string(i + 1), sold[i]});
    return open;
}

void PretendStore::Settle(const Receipt& receipt) { settled = std::stoi(receipt.id); }

bool PretendStore::Owns(std::string_view product) const { return std::ranges::count(Sold(), product) > 0; }
