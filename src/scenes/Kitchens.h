// A restaurant's scene: its kitchen, the evening that is played in it, and the popups of a level.
#pragma once

#include "engine/stage/Announcement.h"

class Object;
struct Restaurant;
struct KitchenPlan;

void KitchenScene(Object& canvas, const KitchenPlan& plan);

// Features join a kitchen here, before any of it is alive.
inline Announcement<Object&, const Restaurant&> KitchenIsBuilt;
