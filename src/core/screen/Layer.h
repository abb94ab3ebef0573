// What is drawn over what, from the lowest to the highest, wherever it stands in the tree. Objects without a layer lie
// below them, and within one the later thing is on top. A window needs none to lie over other windows:
// core/screen/CoversScene.h.
//
//     lesson.drawOrder = Layer::LessonWords;
#pragma once

struct Layer {
    enum : int {
        Raised = 1,   // above its neighbours: a ware that was just bought, the windows of a room that is decorated
        Purse,        // stays in sight while something is bought
        Counter,      // coins that guests have brought; and what a sign means
        LessonDark,   // spread by a lesson
        OnItsWay,     // a dish to its guest, and what is paid for it; a new look out of its wrapping
        LessonLight,  // what a lesson shows
        LessonWords,  // the cook who speaks, and his hand
        OverLesson,   // what must be seen and tapped all the same; coins on their way to the purse
        OverPopup,    // what a popup opens: a chest, a question
        Evening,      // the windows of a level
        OverEvening,  // windows that the windows of a level open
        Anywhere,     // what may be opened from any window, such as the store
        Loading,
        Video,
        Notice,
    };
};
