// Types a text out letter by letter. Then a picture pops up beside it, and the way on appears.
#pragma once

#include <string>

#include "engine/stage/Object.h"
#include "engine/time/Task.h"

class TextEffect final : public Component {
public:
    Ref<Object> icon, btnOK;  // either may be missing

    Task PlayText(std::string story);
};
