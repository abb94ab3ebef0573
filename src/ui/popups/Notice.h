// A few words and an OK, or a question with yes and no, over the running scene.
#pragma once

#include <functional>
#include <string>

class Object;

Object& ShowNotice(std::string words, std::function<void()> whenRead = {});
void AskFirst(std::string question, std::function<void()> whenYes);

// Asks whether to end what runs now. The red button with this name ends it; the green one goes on, as in all windows by
// which one can leave. Meanwhile the game stands still.
void AskToGiveUp(std::string question, std::string_view button, std::function<void()> giveUp);
