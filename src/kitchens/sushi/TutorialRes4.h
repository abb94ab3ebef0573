// The sushi bar's lessons. On the first evening comes the first roll; on the second, how the mat is cleared, wasabi,
// and where the recipes are; then what is new on the menu.
#pragma once

#include "kitchens/common/KitchenLesson.h"

class TutorialRes4 final : public KitchenLesson<TutorialRes4> {
public:
    static constexpr std::string_view kSecondDay = "TutorialDay2Res4";

    // The steps in the order in which they come. A step's number also names its words.
    enum Step {
        TakePlate = 0,
        StartRice = 1,
        RiceCooks = 2,
        FillBowls = 18,
        SpreadRice = 3,
        AddTuna = 5,
        Roll = 6,
        Rolling = 4,
        PlateRoll = 7,
        ServeRoll = 8,
        ClearMat = 9,
        MatIsClear = 10,
        AboutWasabi = 13,
        ReadBoard = 11,
        AboutSalmon = 12,
        AboutAvocado = 14,
        AboutSeaweed = 15,
        AboutSoup = 16,
        AboutOnion = 17,
    };

    TutorialRes4();

    bool HoldsGuestsBack(int guests) const override { return guests == 1 || CurrentStep > ServeRoll; }
    int OrderKind(int guests, int drawn) override;
    bool Excuses(LevelRun::TypeError what) const override {
        return what == LevelRun::NoTrash && CurrentStep == ClearMat;
    }

private:
    void Enter(int step) override;
};
