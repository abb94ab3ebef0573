#include "scenes/Everything.h"

#include "core/screen/GameSupportUI.h"
#include "core/support/Registration.h"
#include "engine/stage/Announcement.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Template.h"
#include "scenes/Bookkeeping.h"
#include "scenes/Boot.h"
#include "scenes/Lessons.h"
#include "scenes/LevelScreens.h"
#include "scenes/Serving.h"
#include "scenes/Shift.h"
#include "ui/localisation/LocalizationText.h"

void RegisterEverything() {
    KeepBooks();
    LocalizationText::LabelDrawings();

    Registration::RunAll();
    RegisterLevelPopups();
    RegisterServing();
    RegisterShift();
    RegisterLessons();

    Scenes::Register({.number = kBootScene, .name = "boot", .drawing = "screens/boot", .behave = Boot});
}

void ForgetEverything() {
    Announcements::ForgetAll();
    Scenes::ForgetAll();
    Template::ForgetAll();
    Drawing::ForgetAll();
    Drawing::label = {};
}
