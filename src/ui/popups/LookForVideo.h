// Looks a few seconds for a video that pays, with a sign that it does. Without a network or a video the player is told.
#pragma once

#include <functional>

class Component;
class Object;

void LookForVideo(Component& asker, Object& waitingSign, const std::function<void()>& whenReady);
