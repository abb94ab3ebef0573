// A drawn button gives way under the finger, springs back, and does what it is for.
#pragma once

#include <functional>

class Button;
class Object;

Button& Press(Object& button, std::function<void()> action = {});
