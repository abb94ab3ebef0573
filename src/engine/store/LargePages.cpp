/*
 * Hands out blocks from one large reserved stretch of addresses, using the first gap that is big
 * enough. The map of blocks, sorted by address, is the only record: gaps are what lies between its
 * entries. What doesn't fit comes from malloc, and GiveBack tells the two apart by looking in the
 * map. Nothing here locks.
 */
#include "engine/store/LargePages.h"

#include <sys/mman.h>
#include <unistd.h>

#include <cstdint>
#include <cstdlib>
#include <iterator>
#include <map>

#if __has_include(<malloc.h>)
#include <malloc.h>
#endif

namespace {
constexpr std::size_t kPage = std::size_t{2} << 20;
constexpr std::size_t kLine = 64;
constexpr std::size_t kAddresses = 512 * kPage;  // reserved: they cost nothing until something is written there

// 65 rounded up to 64 gives (65 + 63) / 64 * 64 = 128, while 64 stays 64.
std::size_t RoundedUp(std::size_t size, std::size_t to) { return (size + to - 1) / to * to; }

char* FirstPageIn(void* memory) {
    const auto address = reinterpret_cast<std::uintptr_t>(memory);
    return static_cast<char*>(memory) + (RoundedUp(address, kPage) - address);
}

void AskForLargePages([[maybe_unused]] char* from, [[maybe_unused]] std::size_t bytes) {
#ifdef MADV_HUGEPAGE
    madvise(from, bytes, MADV_HUGEPAGE);
#endif
}

// One stretch of addresses in which the blocks lie close together, so that small ones share a page.
struct Stretch {
    char* begin = nullptr;
    std::map<char*, char*> blocks;  // begin and end

    Stretch() {
        // One page more than is used, because begin moves up to the next 2 MiB boundary and
        // kAddresses must still fit behind it.
        void* all = mmap(nullptr, kAddresses + kPage, PROT_READ | PROT_WRITE,
                         MAP_PRIVATE | MAP_ANONYMOUS | MAP_NORESERVE, -1, 0);
        // begin stays null, and Take then uses malloc for everything.
        if (all == MAP_FAILED) return;
        begin = FirstPageIn(all);
        AskForLargePages(begin, kAddresses);
    }
};

// Never torn down: pictures may outlive other static things.
Stretch& TheStretch() {
    static Stretch& stretch = *new Stretch;
    return stretch;
}
}  // namespace

void* LargePages::Take(std::size_t bytes) {
    Stretch& stretch = TheStretch();
    // The extra byte gives even a request for 0 bytes a block of 64, so no two blocks begin at the
    // same address.
    const std::size_t size = RoundedUp(bytes + 1, kLine);
    char* gap = stretch.begin;
    // With blocks at 0 to 128 and 256 to 320, a request for 100 bytes needs 128 and goes to 128.
    // If no gap fits, gap ends up behind the last block.
    for (const auto& [begin, end] : stretch.blocks) {
        if (static_cast<std::size_t>(begin - gap) >= size) break;
        gap = end;
    }
    if (!gap || static_cast<std::size_t>(gap - stretch.begin) + size > kAddresses) return std::malloc(size);
    stretch.blocks.emplace(gap, gap + size);
    return gap;
}

void LargePages::GiveBack(void* memory) {
    Stretch& stretch = TheStretch();
    const auto block = stretch.blocks.find(static_cast<char*>(memory));
    if (block == stretch.blocks.end()) return std::free(memory);
    const auto next = stretch.blocks.erase(block);
    // The whole gap around the freed block counts, not just the block: a page it shared with an
    // earlier freed neighbour may be empty only now. For a gap from 1 to 5 MiB, the page from 2 to
    // 4 MiB goes back.
    char* from = FirstPageIn(next == stretch.blocks.begin() ? stretch.begin : std::prev(next)->second);
    const char* to = next == stretch.blocks.end() ? stretch.begin + kAddresses : next->first;
    // In a small gap the rounded start can lie beyond its end, and the unsigned size would then be
    // huge.
    if (to > from) madvise(from, static_cast<std::size_t>(to - from) / kPage * kPage, MADV_DONTNEED);
}

void LargePages::Trim() {
    const Stretch& stretch = TheStretch();
    const auto small = static_cast<std::size_t>(sysconf(_SC_PAGESIZE));
    std::size_t from = 0;
    for (const auto& [begin, end] : stretch.blocks) {
        // The end of a gap is rounded down and its start up, so no page that holds part of a block
        // is dropped. With pages of 4096, a gap from 5000 to 20000 gives back 8192 to 16384. The
        // space behind the last block isn't touched here.
        const std::size_t to = static_cast<std::size_t>(begin - stretch.begin) / small * small;
        if (to > from) madvise(stretch.begin + from, to - from, MADV_DONTNEED);
        from = RoundedUp(static_cast<std::size_t>(end - stretch.begin), small);
    }
}

void LargePages::UseForHeap() {
#ifdef M_MMAP_THRESHOLD
    // The heap grows by this much at once, and doesn't shrink again when the block is freed.
    constexpr std::size_t kHeap = 15 * kPage;
    // Both limits are 32 MiB, above the 30 MiB block: malloc then takes it from the heap and not
    // from a mapping of its own, and free keeps it there.
    mallopt(M_MMAP_THRESHOLD, static_cast<int>(kHeap + kPage));
    mallopt(M_TRIM_THRESHOLD, static_cast<int>(kHeap + kPage));
    char* block = static_cast<char*>(std::malloc(kHeap));
    if (!block) return;
    char* from = FirstPageIn(block);
    // One page less, since from may lie almost a page behind the start of the block.
    AskForLargePages(from, kHeap - kPage);
    std::free(block);
#endif
}
