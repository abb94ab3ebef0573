// A few words and an OK, or a question with yes and no, over the running scene.
#pragma once

#include <functional>
#include <string>

class Object;

Object& ShowNotice(std::string words, std::function<void()> whenRead = {});
void AskFirst(std::string question, std::function<void()> whenYes);
