#include "core/sound/Question.h"

#include "core/sound/Key.h"
#include "core/sound/SoundManager.h"
#include "core/sound/SteadySound.h"

void Question::OnCreate() { waiting_ = object.Add<SteadySound>(); }

// The question waits a moment, so that the player first hears what has led to it: the bell that ends the evening, a
// door or a burnt pan.
void Question::Ask() {
    constexpr float kLater = 0.9f;
    Cancel(&Question::Ring);
    After(kLater, &Question::Ring, Clock::Real);
}

void Question::Ring() {
    if (!object.IsActive()) return;  // answered already
    SoundManager::Play("last_chance");
    waiting_->Play(InKeyOfMusic("answer_awaited"));
}
