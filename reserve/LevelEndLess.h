// Introduces the older endless level.
#pragma once

#include <array>
#include <string_view>

#include "engine/stage/Object.h"

class LevelEndLess final : public Component {
public:
    static inline Ref<LevelEndLess> instance;

    Ref<Object> blue, panel;
    Ref<Object> _FBFunctions;  // its buttons, once it has slid in
    std::array<Ref<Object>, 3> infor;

    void showInfo(std::string_view name);  // "1" to "3": opens that one, or closes it
    void Closed();
    static void SetData();  // the run takes place in a diner with every upgrade

    void OnEnable() override;
};
