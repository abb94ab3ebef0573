// Ties a drawn button to what it is for: it gives way under the finger, springs back, and does that.
#pragma once

#include <functional>

class Button;
class Object;

Button& Tie(Object& button, std::function<void()> action = {});
