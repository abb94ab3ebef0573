// Everything that may come up when the player arrives on the map, in its order: the first that is due has the stage.
#pragma once

enum class Arrival : unsigned char {
    AllLevelsWon,
    Migration,
    FirstVisit,
    ParkedGoods,
    Promotion,
    NightShiftAgain,
    LessonsSwitchedOff,
    Calendar,
    EndlessLesson,
    InterruptedRun,
    SomethingNew,
    WeekendQuest,
    LoginOffer,
    Truck,
    Lesson,
    Wheel,
    LoginReward,
    DailyGoalAlert,
    AchievementAlert,
    StoreLesson,
    StarterPack,
};
