/*
 * Gives the shared Pan and Plate a lesson step and tossed food for the sushi bar.
 */
#include "kitchens/sushi/SushiPlaces.h"

#include "kitchens/common/Toss.h"
#include "kitchens/sushi/TutorialRes4.h"

void CookRice::Press() {
    // Read before Pan::Press, which can change the state.
    const bool starts = Is() == State::Empty;
    Pan::Press();
    if (starts) kitchen.Teach(TutorialRes4::RiceCooks);
}

void RiceBowl::Received(Vec2 from) {
    kitchen.look.Wear(Food(), Holds());
    Food().Show();
    Toss(Food(), from);
}

void SushiPlate::OnCreate() {
    Plate::OnCreate();
    Emptied();
}

void SushiPlate::Received(Vec2 from) {
    Plate::Received(from);
    // Look is tossed only while the place holds nothing but row.product; when a roll or wasabi is
    // added, the plate lies there already.
    if (Holds() != row.product) return;
    object["Look"].alpha = 1;
    Toss(object["Look"], from);
}

void SushiPlate::Emptied() {
    Plate::Emptied();
    object["Look"].alpha = 0;
}
