#include "core/state/SetData.h"

#include "core/rules/Restaurants.h"
#include "core/storage/Learnt.h"

void SetData::OnCreate() {
    if (!IsNew(RestaurantOf(GameSupport::BURGER).firstDay)) opensCalendar = true;
}
