// A line that the player can type in, once it was tapped.
#pragma once

#include <string>

#include "engine/stage/Component.h"

class InputField final : public Component {
public:
    std::string text;

    void OnClick(const Touch&) override;
    void OnFrame() override;
    void OnDisable() override;

private:
    void Show();
};
