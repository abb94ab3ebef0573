// The diner with every upgrade, for the older endless level. What the player has bought there stays as it is.
#pragma once

#include <map>
#include <optional>
#include <string_view>

#include "engine/stage/Object.h"

class FullKitchen final : public Component {
public:
    using Upgrades = std::map<std::string_view, std::optional<int>>;  // by their preferences; none: never bought

    explicit FullKitchen(Upgrades own) : own_(std::move(own)) {}

    static void Build(Object& canvas);

    void OnCreate() override;  // the kitchen stands: the player's own upgrades come back in the same frame

private:
    Upgrades own_;
};
