// The burger restaurant in play.
#pragma once

class Object;

void KitchenBurger(Object& canvas);
