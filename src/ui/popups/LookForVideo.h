// Looks for a rewarded video for a few seconds, and shows that it is looking. Without a network or a video, the player
// gets a message.
#pragma once

#include <functional>

class Component;
class Object;

void LookForVideo(Component& asker, Object& waitingSign, const std::function<void()>& whenReady);
