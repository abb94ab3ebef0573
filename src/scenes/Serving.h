// What is seen when a dish is served.
#pragma once

void RegisterServing();
