// Connects a drawn button with what a tap does, and lets it give way under the finger.
#pragma once

#include <functional>

class Button;
class Object;

Button& Tie(Object& button, std::function<void()> action = {});
