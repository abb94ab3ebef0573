// A present may bring a booster before its lesson: this tells what it is called, and from which level on it is of use.
#pragma once

#include <string>

#include "core/rules/ModelReward.h"

class Object;

// Writes the gift's name below its picture. Coins and gems need no name.
void NameGift(Object& picture, const Good& gift, int amount);

// What the gift is good for. Coins and gems need no words.
std::string UseOf(const Good& gift);
