// A few words and an OK, over whatever scene is running.
#pragma once

#include <functional>
#include <string>

class Object;

Object& ShowNotice(std::string words, std::function<void()> whenRead = {});
