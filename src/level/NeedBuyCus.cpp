#include "level/NeedBuyCus.h"

#include "ads/MyFirebaseTracking.h"
#include "ads/QuenorAnalyticsManager.h"
#include "ads/SupportTracking.h"
#include "core/sound/BackgroudMusic.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/state/Pause.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Purse.h"
#include "engine/picture/Figure.h"
#include "engine/touch/Touch.h"
#include "level/GameManage.h"
#include "level/Reach.h"
#include "level/TopBar.h"
#include "store/IAPControler.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/TranslatedText.h"
#include "ui/popups/PriceTag.h"

namespace {
std::string_view Title() {
    if (Reach::AreTooFewLeft()) return "too-few-guests";
    return Reach::IsClose() ? "so-close" : "not-this-time";
}
}  // namespace

bool NeedBuyCus::IsWorthIt() {
    const bool isFree = GameSetting.PriceOfHelp(GameSetting.priceBuyNMC, 1) == 0;
    return Reach::IsClose() || (isFree && !intance);
}

NeedBuyCus::NeedBuyCus(Help help) : help_(help) {
    guests = {object["Cook"]};
    late = {object["barGem"]};
    const bool isTime = help == Help::Time;
    panel["MoreGuests"].Show(!isTime);
    panel["MoreTime"].Show(isTime);
    Translate::SetTextItem(panel["txtQuestion"].Get<Text>(), isTime ? "more-time" : "more-guests");
}

void NeedBuyCus::OnCreate() {
    LevelPopup::OnCreate();
    object.Add<Pause>(Pause::Time);  // somebody may still wait at the counter
    numberCount = 0;                 // a level has one kind of offer only
}

void NeedBuyCus::OnEnable() {
    intance = *this;
    isBought_ = false;
    LevelPopup::OnEnable();
    Touches::multiTouch = false;
    if (BackgroudMusic::Intance) BackgroudMusic::Intance->PauseMusic();
    SoundManager::PlaySound(object, "last_chance");

    if (TopBar::instance) txtCoins->Show(TopBar::instance->txtCoins->Shown());
    icon->Show(GameSetting.LevelCoin() ? "interface/icons/coin" : "interface/icons/customer");
    Translate::SetTextItem(Words((*panelObject)["Title/txtTitle"]).Get(), Title());
    if (auto* cook = object["Cook"].Get<Figure>()) cook->Play(Title() == "so-close" ? "hips+happy" : "sulk+sad");
    TopBar::FillUp(*LoadBar);
    ++numberCount;
    onSetData();
    updateTextCoinGem();
}

void NeedBuyCus::OnFrame() { updateTextCoinGem(); }

void NeedBuyCus::onSetData() {
    PriceGem = GameSetting.PriceOfHelp(GameSetting.priceBuyNMC, numberCount);
    txtPriceGem->Show(PriceGem > 0 ? std::to_string(PriceGem) : LocalizationText::GetText("ui_44"));
    PriceTag::Put(*txtPriceGem, PriceGem);
}

void NeedBuyCus::updateTextCoinGem() { txtSpoon->Show(GameConstan::GetGem()); }

void NeedBuyCus::Buy() {
    if (IsClosing()) return;
    PlaySoundOf(&SoundManager::SoundButtonClick);
    const bool isTime = help_ == Help::Time;
    if (!Purse::Pay(PriceGem, isTime ? EVENT_NAME::BUY_NMT : EVENT_NAME::BUY_NMC)) {
        IAPControler::IAP_eventState = IAP_State::IAP_store_opened_during_gameplay;
        return Shake(*txtSpoon->object.Parent());
    }
    const int level = GameSetting.Num_Levels;
    QuenorAnalyticsManager::Retry_level(level, LevelStars::Of(level));
    int& count = isTime ? SupportTracking.need_more_time_count : SupportTracking.need_more_cus_count;
    MyFirebaseTracking::Level_Retry(isTime ? "Need More Time" : "Need More Customer", PriceGem, ++count);
    isBought_ = true;
    Close();
}

void NeedBuyCus::BuyGem() { GameSetting.ShopShow(); }

void NeedBuyCus::Quit() { Close(); }

void NeedBuyCus::WhenClosed() {
    LevelPopup::WhenClosed();
    Touches::multiTouch = true;
    const Ref<GameManage>& level = GameManage::instance;
    if (isBought_) {
        if (BackgroudMusic::Intance) BackgroudMusic::Intance->PlayMusic();
        if (!level) return;
        if (help_ == Help::Time) level->GoOnWithTime(Reach::kMoreSeconds);
        else level->GoOnWithCustomers(Reach::kMoreCustomers);
        return;
    }
    if (level) level->LoseWithoutHelp();
    QuenorAnalyticsManager::Fail_screen_triggered(GameSetting.Num_Levels);
}
