// A service that fetches kitchens, newer numbers and pictures while the game runs. This build has none: everything
// ships with the game.
#pragma once

#include <functional>
#include <memory>
#include <span>
#include <string>

#include "core/rules/Restaurants.h"
#include "core/storage/Stored.h"
#include "core/support/Answer.h"

class Downloads {
public:
    static inline std::shared_ptr<Downloads> service;
    // The version of the game numbers that were fetched last.
    static inline Stored<int> numbers{"Database_Id_1", PreferenceKey::Device};

    virtual ~Downloads() = default;

    // The kitchens that don't ship with the game, in the order in which they are fetched.
    virtual std::span<const GameSupport::RESTAURANT_NAME> Kitchens() const = 0;
    virtual int NewestNumbers() const = 0;  // the version of the newest numbers

    // Fetches a kitchen by its place ("mexican"), "numbers", "promotion" or "settings", or a picture by its address.
    // Calls hasCome with the part that is there, and at the end found with the file's name on the device, or with none
    // if the download failed.
    virtual void Fetch(const std::string& what, std::function<void(float part)> hasCome, Answer<std::string> found) = 0;

    // Unpacks a kitchen that was fetched. False: it is damaged.
    virtual void Read(const Restaurant& kitchen, Answer<bool> isRead) = 0;
};
