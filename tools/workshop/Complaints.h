// What is wrong with the sources. Each complaint names the drawing and the reason; the rest is still built.
#pragma once

#include <mutex>
#include <set>
#include <stdexcept>
#include <string>
#include <utility>

// Stops the drawing at hand. The text says what is wrong; the file is known to the one who asked for the drawing.
struct Fault : std::runtime_error {
    using std::runtime_error::runtime_error;
};

class Complaints {
public:
    void Add(const std::string& file, const std::string& reason) {
        const std::lock_guard lock(mutex_);
        all_.emplace(file, reason);
    }
    bool About(const std::string& file) const {
        const std::lock_guard lock(mutex_);
        const auto first = all_.lower_bound({file, {}});
        return first != all_.end() && first->first == file;
    }
    const std::set<std::pair<std::string, std::string>>& All() const { return all_; }

private:
    mutable std::mutex mutex_;
    std::set<std::pair<std::string, std::string>> all_;
};
