#include "level/NeedBuyCus.h"

#include "ads/QuenorAnalyticsManager.h"
#include "ads/SupportTracking.h"
#include "core/state/GameSetting.h"
#include "engine/picture/Figure.h"
#include "level/GameManage.h"
#include "level/Reach.h"
#include "ui/localisation/TranslatedText.h"

namespace {
std::string_view Title() {
    if (Reach::AreTooFewLeft()) return "too-few-guests";
    return Reach::IsClose() ? "so-close" : "not-this-time";
}
}  // namespace

bool NeedBuyCus::IsWorthIt() {
    const bool isFree = GameSetting.PriceOfHelp(GameSetting.priceBuyNMC, 1) == 0;
    return Reach::IsClose() || (isFree && !intance && !Reach::IsHopeless());
}

NeedBuyCus::NeedBuyCus(Help help)
    : SecondChance(help == Help::Time ? Terms{GameSetting.priceBuyNMC, EVENT_NAME::BUY_NMT, "Need More Time",
                                              SupportTracking.need_more_time_count}
                                      : Terms{GameSetting.priceBuyNMC, EVENT_NAME::BUY_NMC, "Need More Customer",
                                              SupportTracking.need_more_cus_count}),
      help_(help) {
    const bool isTime = help == Help::Time;
    panel["MoreGuests"].Show(!isTime);
    panel["MoreTime"].Show(isTime);
    Translate::SetTextItem(txtQuestion.Get(), isTime ? "more-time" : "more-guests");
}

void NeedBuyCus::OnEnable() {
    intance = *this;
    SecondChance::OnEnable();
    Translate::SetTextItem(txtTitle.Get(), Title());
    if (auto* cook = object["Cook"].Get<Figure>()) cook->Play(Title() == "so-close" ? "hips+happy" : "sulk+sad");
}

void NeedBuyCus::GoOn(GameManage& level) {
    if (help_ == Help::Time) level.GoOnWithTime(Reach::kMoreSeconds);
    else level.GoOnWithCustomers(Reach::kMoreCustomers);
}

void NeedBuyCus::GiveUp(GameManage& level) {
    level.LoseWithoutHelp();
    QuenorAnalyticsManager::Fail_screen_triggered(GameSetting.Num_Levels);
}
