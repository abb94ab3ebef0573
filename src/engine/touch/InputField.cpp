#include "engine/touch/InputField.h"

#include <SDL.h>

#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "engine/touch/Keys.h"

namespace {
Ref<InputField> typedInto;  // the keyboard writes into one field at a time

void DropLastLetter(std::string& text) {
    while (!text.empty() && (text.back() & 0xC0) == 0x80) text.pop_back();  // all bytes of a letter but its first
    if (!text.empty()) text.pop_back();
}
}  // namespace

void InputField::OnClick(const Touch&) {
    typedInto = *this;
    SDL_StartTextInput();
}

void InputField::OnFrame() {
    if (typedInto != this || (Keys::typed.empty() && !Keys::WentDown(SDLK_BACKSPACE))) return;
    text += Keys::typed;
    if (Keys::WentDown(SDLK_BACKSPACE)) DropLastLetter(text);
    Show();
}

void InputField::OnDisable() {
    if (typedInto != this) return;
    typedInto = nullptr;
    SDL_StopTextInput();
}

void InputField::Show() {
    if (Text* shown = object.GetBelow<Text>()) shown->Show(text);
}
