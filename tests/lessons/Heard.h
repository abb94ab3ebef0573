// A player who has heard the map's lessons: on arrival none comes in between. Those of a level's screen still do.
#pragma once

#include "core/wallet/GameConstan.h"
#include "lessons/MapLesson.h"

inline void HearMapLessons() {
    for (const MapLesson& lesson : MapLesson::All())
        if (lesson.begins.place != MapLesson::Moment::ItsLevel) GameConstan::Learn(lesson.of);
}
