// Plain numbers that a process shares with those that it starts: what they write outlives them, however they end.
#pragma once

#include <sys/mman.h>

#include <algorithm>
#include <memory>
#include <new>
#include <span>
#include <type_traits>

template <class T>
class Shared {
    static_assert(std::is_trivially_destructible_v<T>);

public:
    explicit Shared(std::size_t count = 1) {
        void* room = mmap(nullptr, Bytes(count), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
        if (room == MAP_FAILED) throw std::bad_alloc();
        all = {static_cast<T*>(room), count};
        std::uninitialized_value_construct(all.begin(), all.end());
    }
    ~Shared() { munmap(all.data(), Bytes(all.size())); }
    Shared(const Shared&) = delete;
    Shared& operator=(const Shared&) = delete;

    T& operator*() const { return all.front(); }
    T* operator->() const { return all.data(); }

    std::span<T> all;

private:
    static std::size_t Bytes(std::size_t count) { return std::max<std::size_t>(count, 1) * sizeof(T); }
};
