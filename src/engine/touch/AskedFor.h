// While one of these lives, the player has asked for whatever happens: a finger has just told something to do it. What
// comes later has come by itself, unless somebody remembers the tap and makes another one.
#pragma once

class AskedFor {
public:
    AskedFor() { ++number_; }
    ~AskedFor() { --number_; }
    AskedFor(const AskedFor&) = delete;
    AskedFor& operator=(const AskedFor&) = delete;

    static bool IsThis() { return number_ > 0; }

private:
    static inline int number_ = 0;
};
