// What stands above every kitchen in play: the head-up display, the evening's goal, and the popups that a level may
// need.
#pragma once

#include <string_view>

class Object;

void LevelScreens(Object& canvas);
void ExplainOnTap(Object& sign, std::string_view words);  // a tap on the sign explains it in its "Info"
