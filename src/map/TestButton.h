// The developers' panel that gives stars to a range of levels.
#pragma once

#include "engine/stage/Component.h"
#include "engine/touch/InputField.h"

class TestButton final : public Component {
public:
    TestButton();

    Ref<InputField> input1;  // first level
    Ref<InputField> input2;  // last level
    Ref<InputField> input3;  // stars

    void SetLine1();
};
