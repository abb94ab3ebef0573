// The answer of a service that takes its time, such as a store or a video.
#pragma once

#include <functional>
#include <memory>
#include <utility>

#include "engine/stage/Ref.h"
#include "engine/stage/Stage.h"

template <class What>
using Answer = std::function<void(What)>;

// The asker is called back exactly once, never inside the call that asked, and not after the asker is gone. The service
// may call back as it likes.
template <class What>
Answer<What> AnswerTo(Living& asker, Answer<What> hear) {
    return [who = Ref<Living>(asker), waiting = std::make_shared<Answer<What>>(std::move(hear))](What what) {
        Stage::WhenFrameEnds([who, waiting, what] {
            if (const Answer<What> tell = std::exchange(*waiting, {}); tell && who) tell(what);
        });
    };
}
