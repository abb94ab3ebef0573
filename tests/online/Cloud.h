// The place for copies of the progress at the maker of a device, kept in memory.
#pragma once

#include "online/GPGS_CloudSave.h"

class Cloud final : public GPGS_CloudSave {
public:
    std::string kept;
    bool isFull = false;

    bool IsSignedIn() const override { return true; }
    void SignIn(Answer<bool> isSignedIn) override { isSignedIn(true); }
    std::string Read(std::string_view) override { return kept; }
    bool Write(std::string_view, const std::string& text) override {
        if (!isFull) kept = text;
        return !isFull;
    }
};
