/*
 * Sends the lollipop to the longest waiting guest who still has patience. Without such a guest
 * Help returns false, and ClickUsed then spends nothing.
 */
#include "boosters/DragButtonCupcake.h"

#include "boosters/MoveFoodCupCake.h"
#include "core/sound/SoundManager.h"
#include "level/PlayerController.h"

bool DragButtonCupcake::Help() {
    PlayerController* hungriest =
        PlayerController::LongestWaiting([](const PlayerController& guest) { return guest.Patience() > 0; });
    if (!hungriest) return false;
    MoveFoodCupCake::Send(MoveFoodCupCake::food_candy, object, *hungriest);
    SoundManager::Play("boost_lollipop");
    return true;
}
