// A present may bring a booster before its lesson: this tells what it is called, and from which level on it is of use.
#pragma once

#include <string>

#include "core/rules/ModelReward.h"

class Object;

// Below the gift's picture. Coins and gems need no name.
void NameGift(Object& picture, const Good& gift, int amount);

// What it is good for. Coins and gems need no words.
std::string UseOf(const Good& gift);
