// The names under which the popup factory keeps the popups that all screens share.
#pragma once

#include <string_view>

struct UIConstant {
    static constexpr std::string_view UI_Message_Box = "UI_Message_Box";
    static constexpr std::string_view UI_Effect_Handle = "UI_Effect_Handle";
    static constexpr std::string_view UI_Load_Indicator = "UI_Load_Indicator";
    static constexpr std::string_view UI_Login = "UI_Login";
    static constexpr std::string_view UI_Email = "UI_Email";
};
