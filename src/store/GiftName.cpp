/*
 * Puts words to a gift: its name, its use, and a note if the player can't use it yet. Boosters and
 * tickets get words, while other goods have their name hidden and an empty use.
 */
#include "store/GiftName.h"

#include "core/wallet/GameConstan.h"
#include "engine/text/Text.h"
#include "ui/localisation/LocalizationText.h"

std::string UseOf(const Good& gift) {
    if (gift == &ModelReward::tickets) return LocalizationText::GetText("ticket-is-for");
    return gift.booster ? LocalizationText::Format(About(*gift.booster).text, GameSetting.timeStopBoost) : "";
}

void NameGift(Object& picture, const Good& gift, int amount) {
    const bool isTicket = gift == &ModelReward::tickets;
    picture["txtName"].Show(gift.booster || isTicket);
    // Coins and gems fall through to a ticket word here, which does no harm because their text was
    // hidden above.
    const char* name = gift.booster ? About(*gift.booster).name : amount == 1 ? "ticket" : "tickets";
    picture["txtName"].GetOrAdd<Text>().Show(LocalizationText::GetText(name));

    Object* opens = picture.Child("txtOpens");
    // A picture without this child simply gets no note.
    if (!opens) return;
    const bool isEarly = gift.booster && !GameConstan::Has(*gift.booster);
    const bool isPuzzling = isTicket && !GameConstan::Knows(Feature::NightShift);
    opens->Show(isEarly || isPuzzling);
    if (isPuzzling) opens->GetOrAdd<Text>().Show(LocalizationText::GetText("ticket-needed"));
    if (isEarly) opens->GetOrAdd<Text>().Show(LocalizationText::Format("saved-for-level", About(*gift.booster).level));
}
