// The screen between two scenes.
#pragma once

class Object;

void Loading(Object& screen);
