// What stands above every kitchen in play: the head-up display, the evening's goal, and the popups that a level may
// need.
#pragma once

class GameManage;
class Object;

void LevelScreens(Object& canvas, GameManage& level);  // the last thing that a kitchen gets
void RegisterLevelPopups();                            // those that are made when somebody asks for them
