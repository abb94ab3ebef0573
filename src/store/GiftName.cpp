#include "store/GiftName.h"

#include <algorithm>

#include "core/wallet/GameConstan.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "store/BoosterPacks.h"
#include "ui/localisation/LocalizationText.h"

void NameGift(Object& gift) {
    const Picture* drawn = gift["Icon"].GetOrAdd<Image>().Shown();
    const std::string_view icon = drawn ? std::string_view(drawn->name) : "";
    const auto packs = BoosterPack::All();
    const auto pack = std::ranges::find(packs, icon, &BoosterPack::icon);
    const bool isBooster = pack != packs.end();
    const bool isTicket = icon == "interface/icons/ticket";
    gift["txtName"].Show(isBooster || isTicket);
    gift["txtName"].GetOrAdd<Text>().Show(LocalizationText::GetText(isBooster ? pack->title : "tickets"));

    Object* opens = gift.Child("txtOpens");
    if (!opens) return;
    const bool isEarly = isBooster && !pack->IsUnlocked() && GameConstan::GetLevelOpen() < pack->level;
    opens->Show(isEarly);
    if (isEarly) opens->GetOrAdd<Text>().Show(LocalizationText::Format("ui_42", pack->level));
}
