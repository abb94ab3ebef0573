// What is drawn over what, from the lowest layer to the highest, wherever an object stands in the tree; within a layer,
// the later object is on top. Windows need no layer to lie over each other: CoversScene sees to that.
//
//     lesson.drawOrder = Layer::LessonWords;
#pragma once

struct Layer {
    enum : int {      // an object without a layer lies below all of these
        Raised = 1,   // above its neighbours: a ware that was just bought, the windows of a room that is decorated
        Purse,        // stays in sight while something is bought
        Counter,      // coins that guests have brought; the explanation of a sign above the kitchen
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
