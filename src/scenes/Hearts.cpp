#include "scenes/Hearts.h"

void MapHearts(Object&) {}
void RegisterHearts() {}
