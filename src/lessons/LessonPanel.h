// A step as the cook shows it now. Each time he speaks it is a fresh one, so nothing is left of what he said last.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "lessons/LessonStep.h"

struct LessonPanel {
    // Something else that may be tapped while the cook speaks, and what it does.
    struct Byway {
        Ref<Object> thing;
        std::function<void()> go;
    };

    LessonStep step;
    std::string words;                  // the key of the cook's words
    std::vector<Ref<Object>> lit = {};  // left in the light; the hand points at the first one, unless it is null
    Byway byway = {};                   // left in the light, too
    std::function<void()> onward = {};  // what a tap does, anywhere or on OK; none: the lit thing answers taps itself
    bool hasSkip = false;
    bool hasOk = true;                       // the bubble has an OK, if a tap leads onward
    Ref<Object> answers = {};                // buttons in the bubble, in the place of its OK
    std::string said = {};                   // the cook's words, where they are more than the text of their key
    std::vector<Ref<Object>> inTheWay = {};  // hidden meanwhile, or it would peep out behind the cook or his words
    Ref<Object> bystander = {};              // a person in the dark whom the cook must not hide
    bool isFramed = false;                   // the thing has a long frame around it: a circle would cut its corners off

    LessonPanel() = default;
    // lesson: how the keys of the lesson's words begin. thing: what the lesson is about.
    LessonPanel(const LessonStep& shown, std::string_view lesson, const Ref<Object>& thing = {});
};
