/*
 * Fills the program-wide registries at the start and empties them again. Bookkeeping and drawing
 * labels are set up before the Registration blocks run, and the boot scene is added last.
 */
#include "scenes/Everything.h"

#include "core/screen/GameSupportUI.h"
#include "core/support/Registration.h"
#include "engine/stage/Announcement.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Template.h"
#include "scenes/Bookkeeping.h"
#include "scenes/Boot.h"
#include "ui/localisation/LocalizationText.h"

void RegisterEverything() {
    KeepBooks();  // the books come first: whoever else hears of a change finds it counted
    LocalizationText::LabelDrawings();

    Registration::RunAll();

    Scenes::Register({.number = kBootScene, .name = "boot", .drawing = "screens/boot", .behave = Boot});
}

void ForgetEverything() {
    Announcements::ForgetAll();
    Scenes::ForgetAll();
    Template::ForgetAll();
    Drawing::ForgetAll();
    // The label hook is separate from the stored drawings and is reset on its own.
    Drawing::label = {};
}
