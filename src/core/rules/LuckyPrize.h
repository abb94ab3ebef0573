// What the surprise box for a third star may hold. Its amounts and its chances stand in this order.
#pragma once

namespace LuckyPrize {
enum Kind : unsigned char { FewGems, ManyGems, Coins, ForEvening, Lollipops, HappyHours, Groceries };
}
