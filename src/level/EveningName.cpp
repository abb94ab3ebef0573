/*
 * Writes the level and star number into a text, then sets the star right behind the words.
 */
#include "level/EveningName.h"

#include <fmt/format.h>

#include "core/state/GameSetting.h"
#include "ui/localisation/LocalizationText.h"

void EveningName::Show(Text& text, Object& star, bool isHot) {
    text.hasSmallSigns = true;  // the star's number is smaller than the level's
    text.Show(fmt::format("{} - {}", LocalizationText::Format(isHot ? "hot-level" : "level", GameSetting.Num_Levels),
                          GameSetting.Num_Class));
    const Rect& room = text.object.rect;
    const float width = text.Size().x;
    // Centred words 200 wide around 0 end at 100; at size 30 the star stands 18 further.
    const float ends = text.align == Align::Left ? room.left + width : room.Middle().x + width / 2;
    star.position.x = text.object.position.x + ends + 0.6f * text.size;
}
