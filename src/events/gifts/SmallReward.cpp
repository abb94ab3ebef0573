/*
 * Fills in the popup's icon and its count, which reads "x 5" for a number of 5.
 */
#include "events/gifts/SmallReward.h"

#include "engine/picture/Image.h"
#include "engine/text/Text.h"

void SmallReward::Show(std::string_view icon, int number) {
    object["panelObject/Icon"].GetOrAdd<Image>().Show(std::string("interface/icons/").append(icon));
    object["panelObject/textNumber"].GetOrAdd<Text>().Show("x " + std::to_string(number));
}
