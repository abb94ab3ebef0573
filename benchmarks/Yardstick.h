// A scene to compare engines by: 500 objects, 300 of them pictures, with 60 running tweens and 40 timers.
#pragma once

void BuildYardstick(int walkers);  // … and so many walking figures
