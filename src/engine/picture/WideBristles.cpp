// The build compiles this file alone with the instructions for eight pixels at once.
#include "engine/picture/BristleLoops.h"

constinit const Bristles Bristles::kWide = kLoops;
