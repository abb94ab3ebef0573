// The loops that run on every processor, and the choice between them and the wide ones.
#include "engine/picture/BristleLoops.h"

constinit const Bristles Bristles::kNarrow = kLoops;
const Bristles* Bristles::inUse = HasWide() ? &kWide : &kNarrow;

bool Bristles::HasWide() {
#ifdef __x86_64__
    __builtin_cpu_init();
    return __builtin_cpu_supports("avx2");
#else
    return false;
#endif
}
