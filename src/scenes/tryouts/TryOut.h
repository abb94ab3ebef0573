// Popups that can't be met on a short walk through the game, each a scene of its own: tavolin --scene popup/chest
#pragma once

#include <functional>
#include <string>

#include "core/rules/ModelReward.h"

class GameManage;
class Object;

// In all of these, `open` is called a moment after the scene began, as in the game.
namespace TryOut {
constexpr int kFirst = 1000;  // their numbers lie far from those of the game's own scenes

void OverMap(std::string name, std::function<void()> open);
void OverKitchen(std::string name, std::function<void(GameManage& level)> open);  // over level 11, with guests
void Over(std::string drawing, std::function<void(Object&)> behave, std::string name, std::function<void()> open);

}  // namespace TryOut
