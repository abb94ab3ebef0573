#include "store/GiftName.h"

#include <algorithm>

#include "core/wallet/GameConstan.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "ui/localisation/LocalizationText.h"

std::string UseOf(const Good& gift) {
    if (gift == &ModelReward::tickets) return LocalizationText::GetText("ticket-is-for");
    return gift.booster ? LocalizationText::Format(About(*gift.booster).text, GameSetting.timeStopBoost) : "";
}

void NameGift(Object& gift) {
    const Picture* drawn = gift["Icon"].GetOrAdd<Image>().Shown();
    const std::string_view icon = drawn ? std::string_view(drawn->name) : "";
    const auto* booster = std::ranges::find(Boosters, icon, &BoosterRow::Icon);
    const bool isBooster = booster != std::end(Boosters);
    const bool isTicket = icon == "interface/icons/ticket";
    gift["txtName"].Show(isBooster || isTicket);
    const std::string& amount = gift.GetBelow<Text>()->Shown();
    const char* tickets = amount == "1" || amount == "x1" ? "ticket" : "tickets";
    gift["txtName"].GetOrAdd<Text>().Show(LocalizationText::GetText(isBooster ? booster->name : tickets));

    Object* opens = gift.Child("txtOpens");
    if (!opens) return;
    const bool isEarly = isBooster && !GameConstan::Has(booster->id);
    const bool isPuzzling = isTicket && !GameConstan::Knows(Feature::NightShift);
    opens->Show(isEarly || isPuzzling);
    if (isPuzzling) opens->GetOrAdd<Text>().Show(LocalizationText::GetText("ticket-needed"));
    if (isEarly) opens->GetOrAdd<Text>().Show(LocalizationText::Format("saved-for-level", booster->level));
}
