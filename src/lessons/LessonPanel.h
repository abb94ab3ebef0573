// What the cook says and shows at once. Each time he speaks it is a fresh one, so nothing is left of what he said last.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/stage/Object.h"

struct LessonPanel {
    // Something else that may be tapped while the cook speaks, and what it does.
    struct Byway {
        Ref<Object> thing;
        std::function<void()> go;
    };
    // Where the cook stands. AbovePanel: it fills the screen, and he makes himself small. InColumn: to the right of
    // something large, with his words below him in short lines.
    enum Where : unsigned char { Anywhere, AbovePanel, InColumn };

    std::string words;                  // the key of a text
    std::vector<Ref<Object>> lit = {};  // left in the light; the hand points at the first, if that is something
    Byway byway = {};                   // lit, too
    std::function<void()> onward = {};  // a tap does this, with an OK anywhere; none: what is lit answers itself
    bool hasHand = true;                // a hand points at what is lit: it is to be tapped, or soon will be
    bool tapsTwice = false;             // … and one tap isn't enough
    bool isDark = true;                 // false: only the kitchen is dark, so that the guests can be watched
    bool hasSkip = false;
    bool hasOk = true;                       // the bubble has an OK, if a tap leads onward
    Ref<Object> answers = {};                // a part of the bubble, in the place of its button
    std::string said = {};                   // the words, where they are more than the text of their key
    std::vector<Ref<Object>> inTheWay = {};  // hidden meanwhile: it would peep out behind the cook or his words
    Where where = Anywhere;
    Ref<Object> bystander = {};  // a person in the dark whom the cook must not hide
    bool isFramed = false;       // ringed by a long frame: a circle would cut its corners off
    bool isSad = false;          // the cook looks sad: it is bad news
};
