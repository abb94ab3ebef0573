// Saved games at the maker of the device. This build has no such service; a test or a later build puts one here.
#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "core/support/Answer.h"

class GPGS_CloudSave {
public:
    static inline std::shared_ptr<GPGS_CloudSave> service;

    static bool Authenticated() { return service && service->IsSignedIn(); }
    // Each of these returns a line that tells what became of it.
    static std::string SaveToCloud();
    static std::string LoadFromCloud();

    virtual ~GPGS_CloudSave() = default;
    virtual bool IsSignedIn() const = 0;
    virtual void SignIn(Answer<bool> isSignedIn) = 0;
    virtual std::string Read(std::string_view name) = 0;  // empty: there is nothing of that name
    virtual bool Write(std::string_view name, const std::string& text) = 0;
    virtual void showUI() {}  // shows the service's own list of saved games, if there is one
};
