// While one of these lives, the player has asked for what happens, by a tap. What happens later has come by itself,
// unless the code that remembers the tap makes another one.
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
