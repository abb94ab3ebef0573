// A restaurant's scene: its kitchen, the shift that is played in it, and the popups of a level.
#pragma once

class Object;
struct KitchenPlan;

void KitchenScene(Object& canvas, const KitchenPlan& plan);
