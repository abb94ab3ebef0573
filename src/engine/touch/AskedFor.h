// As long as an AskedFor exists, what happens counts as asked for by a tap. What happens later counts as come by
// itself, unless the code that remembers the tap makes another AskedFor.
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
