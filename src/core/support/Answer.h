// What somebody hears from a service that takes its time, such as a store or a video.
#pragma once

#include <functional>
#include <memory>
#include <utility>

#include "engine/stage/Ref.h"
#include "engine/stage/Stage.h"

template <class What>
using Answer = std::function<void(What)>;

// However the service calls back: the asker hears it once, never inside the call that asked, and not after its own end.
template <class What>
Answer<What> AnswerTo(Living& asker, Answer<What> hear) {
    return [who = Ref<Living>(asker), waiting = std::make_shared<Answer<What>>(std::move(hear))](What what) {
        Stage::WhenFrameEnds([who, waiting, what] {
            if (const Answer<What> tell = std::exchange(*waiting, {}); tell && who) tell(what);
        });
    };
}
