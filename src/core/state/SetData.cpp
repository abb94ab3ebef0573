/*
 * Sets opensCalendar once the first day of the BURGER restaurant is learnt; nothing here takes it
 * back.
 */
#include "core/state/SetData.h"

#include "core/rules/Restaurants.h"
#include "core/storage/PlayerProgress.h"

void SetData::OnCreate() {
    if (PlayerProgress::HasLearnt(RestaurantOf(GameSupport::BURGER).firstDay)) opensCalendar = true;
}
