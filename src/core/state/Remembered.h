// What the running game knows of its player, beyond what is stored. It ends with the player: when another progress goes
// on here, everything Remembered gets its first value again.
//
//     static inline Remembered<Wares> seen;
//
//     seen->insert(ware);
//
// What must outlast the game is a Stored. What several rooms read may lie in GameSetting: PlayersGame ends here, too.
#pragma once

#include <utility>

class PlayersMemory {
public:
    PlayersMemory(const PlayersMemory&) = delete;
    PlayersMemory& operator=(const PlayersMemory&) = delete;

    static void Forget();  // another player begins

protected:
    PlayersMemory() = default;
    ~PlayersMemory() = default;

private:
    virtual void Renew() = 0;

    // All Remembered values form a chain, as the stored keys do. So each lives as long as the game: it is static.
    static inline PlayersMemory* last_ = nullptr;
    PlayersMemory* const before_ = std::exchange(last_, this);
};

template <class T>
class Remembered final : public PlayersMemory {
public:
    Remembered() = default;
    explicit Remembered(T first) : first_(std::move(first)), now_(first_) {}

    T& operator=(T value) { return now_ = std::move(value); }

    operator T&() { return now_; }
    operator const T&() const { return now_; }
    T& operator*() { return now_; }
    T* operator->() { return &now_; }

private:
    void Renew() override { now_ = first_; }

    const T first_{};
    T now_{};
};
