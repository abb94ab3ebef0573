#include "level/Murmur.h"

#include <algorithm>

#include "engine/stage/Object.h"
#include "level/Door.h"
#include "level/LevelState.h"

void Murmur::OnStart() {
    sound_ = object.Add<SteadySound>();
    sound_->Play("room_murmur", 0);
}

void Murmur::OnFrame() {
    constexpr float kFull = 4;  // at so many guests the murmur is as loud as it gets
    constexpr float kBehindAll = 0.45f;
    const auto guests = static_cast<float>(object.Get<Door>()->Guests().size());
    sound_->GoOn(LevelState::IsInPlay());
    sound_->loud = kBehindAll * std::min(guests / kFull, 1.0f);
}
