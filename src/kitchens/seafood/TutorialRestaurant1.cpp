/*
 * Teaches the grill's first day as two threads that overlap: a fish goes from button to pan to
 * plate, and a soda is asked for in between. OrderKind starts the soda thread when guests is 2,
 * and GuestsGoOn ends it. Until then isSodaDue_ makes Enter turn away the steps that would finish
 * the fish, and shown_ keeps the step to fall back to. Afterwards StepOfFish reads pan and plate
 * to find where the fish goes on. Foods that come later have a single step each.
 */
#include "kitchens/seafood/TutorialRestaurant1.h"

#include "kitchens/common/Place.h"
#include "kitchens/seafood/FoodManager5.h"
#include "level/Door.h"

namespace {
using enum TutorialRestaurant1::Step;

constexpr LessonOpening kOpenings[] = {
    FirstDayIn(GameSupport::SEAFOOD, GrillFish),
    {.food = FoodManager5::Shrimp, .style = "TutorialShrimp", .step = AboutLobsters},
    {.food = FoodManager5::SauceFish, .style = "TutorialMazine", .step = AboutFishSauce},
    {.food = FoodManager5::SauceLobster, .style = "TutorialLettuce", .step = AboutButter},
    {.food = FoodManager5::Soup, .style = "TutorialSoup", .step = AboutSoup},
    {.food = FoodManager5::Lettuces, .style = "TutorialSalad", .step = AboutLettuce},
    {.food = FoodManager5::Lemond, .style = "TutorialLemon", .step = AboutLemons},
};
const Curriculum<kOpenings> kCurriculum;

// A step's learnt key is the same text as the style of its opening above, such as TutorialShrimp,
// so the two have to change together.
constexpr LessonStep kSteps[] = {
    {.number = GrillFish, .station = "BtnFish"},
    {.number = FishGrills, .station = "Pan0", .hasRing = false},
    {.number = FishIsDone, .station = "Pan0"},
    {.number = ServeFish, .station = "Dish0"},
    {.number = ServeSoda, .lit = LessonStep::Soda},
    {.number = SodaIsServed, .station = "Drinks", .hasHand = false, .next = GuestsGoOn},
    {.number = GuestsGoOn, .station = "BtnFish"},
    {.number = FishIsBinned, .station = "Bin", .hasHand = false, .next = GrillFish},

    {.number = AboutLobsters, .station = "BtnLobster", .learnt = "TutorialShrimp"},
    {.number = AboutFishSauce, .station = "BtnFishSauce", .learnt = "TutorialMazine"},
    {.number = AboutButter, .station = "BtnLobsterSauce", .learnt = "TutorialLettuce"},
    {.number = AboutSoup, .station = "BtnSoup", .learnt = "TutorialSoup"},
    {.number = AboutLettuce, .station = "BtnLettuce", .learnt = "TutorialSalad"},
    {.number = AboutLemons, .station = "BtnLemon", .learnt = "TutorialLemon"},
};

bool IsForFish(const Place& place) { return place.row.name == RowName::Dish; }

// The step of the lesson that fits how far the first fish is.
int StepOfFish(Kitchen& kitchen) {
    const Place& pan = *kitchen.Places(RowName::Pan).front();
    // The plate is asked first: once the fish has left the pan, the pan is empty, and the next
    // line alone would answer GrillFish with a fish ready to serve.
    if (kitchen.Places(RowName::Dish).front()->Holds() != 0) return ServeFish;
    if (pan.Holds() == 0) return GrillFish;
    return pan.IsBusy() ? FishGrills : FishIsDone;
}
}  // namespace

TutorialRestaurant1::TutorialRestaurant1() : KitchenLesson("Tutorial5", {kOpenings, kSteps}) {}

void TutorialRestaurant1::Enter(int step) {
    if (isSodaDue_ && (step == FishIsDone || step == ServeFish)) {
        CurrentStep = shown_;  // the fish keeps until the soda is served
        return;
    }
    if (step == GuestsGoOn) {
        // Cleared before SetStep, which comes back into Enter: with the flag still up, FishIsDone
        // or ServeFish would be turned away above.
        isSodaDue_ = false;
        if (const int fish = StepOfFish(kitchen); fish != GrillFish) return SetStep(fish);
    }
    shown_ = step;
    // With one guest so far, HoldsGuestsBack lets go in FishGrills, so the door is asked for the
    // second one right here.
    if (step == FishGrills && !HoldsGuestsBack(GameSetting.total_cus)) object.GetAbove<Door>()->CallNext(0);
    KitchenLesson::Enter(step);
}

// The second guest comes while the first fish grills, and the third when the second has got a soda.
bool TutorialRestaurant1::HoldsGuestsBack(int guests) const {
    return (guests == 1 && CurrentStep != FishGrills) || (guests == 2 && CurrentStep != GuestsGoOn);
}

int TutorialRestaurant1::OrderKind(int guests, int drawn) {
    constexpr int kOneSoda = 2;
    if (guests != 2) return KitchenLesson::OrderKind(guests, drawn);
    isSodaDue_ = IsFirstDay();
    if (isSodaDue_)
        After(0.8f, [this] {
            // The lesson may have ended during the 0.8 seconds.
            if (IsTeaching()) SetStep(ServeSoda);
        });
    return kOneSoda;
}

void TutorialRestaurant1::OnServed(const Place& from) {
    // What is served from anywhere but a Dish counts as the soda, unless the step is ServeFish.
    if (IsForFish(from) || CurrentStep == ServeFish) KitchenLesson::OnServed(from);
    else if (IsFirstDay()) SetStep(SodaIsServed);
}

void TutorialRestaurant1::OnBinned(const Place& plate) {
    if (IsFirstDay() && IsForFish(plate)) SetStep(FishIsBinned);
}
