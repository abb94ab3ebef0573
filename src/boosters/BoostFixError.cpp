#include "boosters/BoostFixError.h"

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
#include "level/GameManage.h"
#include "level/Mishaps.h"
#include "level/PlayerController.h"
#include "level/TopBar.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/PriceTag.h"

BoostFixError::BoostFixError() {
    guests = {object["Cook"]};
    late = {object["barGem"]};
}

void BoostFixError::OnCreate() {
    LevelPopup::OnCreate();
    object.Add<Pause>(Pause::Time);
    numberCount = 0;
}

void BoostFixError::OnEnable() {
    intance = *this;
    isPaid_ = false;
    ++numberCount;
    PriceGem = GameSetting.PriceOfHelp(GameSetting.priceBuyNSC, numberCount);
    txtNumberBuy->Show(PriceGem > 0 ? std::to_string(PriceGem) : LocalizationText::GetText("ui_44"));
    PriceTag::Put(*txtNumberBuy, PriceGem);
    LevelPopup::OnEnable();
    SoundManager::PlaySound(object, "last_chance");

    const struct {
        LevelRun::TypeError error;
        const char* question;
        Ref<Object> emblem;
    } mishaps[] = {{LevelRun::NoBurn, "ui_95", Burnt},
                   {LevelRun::NoTrash, "ui_96", Binned},
                   {LevelRun::NoCusLeave, "ui_97", Left}};
    for (const auto& mishap : mishaps) {
        const bool isIt = GameSetting.typeError == mishap.error;
        mishap.emblem->Show(isIt);
        if (!isIt) continue;
        const std::string words = LocalizationText::Format(mishap.question, "\n");
        const std::size_t lineEnd = words.find('\n');
        txtTile->Show(words.substr(0, lineEnd));
        txtQuestion->Show(lineEnd == std::string::npos ? "" : words.substr(lineEnd + 1));
    }
    ShowWhoLeft();
    if (const Ref<TopBar>& bar = TopBar::instance) {
        txtCoin->Show(bar->txtCoins->Shown());
        if (const Picture* icon = bar->iconCoins->Shown()) iconFinish->Show(icon->name);
    }
    TopBar::FillUp(*LoadBar);
    updateTextCoinGem();

    if (BackgroudMusic::Intance) BackgroudMusic::Intance->PauseMusic();
}

void BoostFixError::ShowWhoLeft() {
    if (!Mishaps::whoLeft) return;
    (*Left)["Who"].Destroy();
    Object& guest = Left->AddChild("Who");
    Mishaps::whoLeft->portray(guest);
    guest.Add<Figure>("fume+angry").clock = Clock::Real;
}

void BoostFixError::OnFrame() { updateTextCoinGem(); }

void BoostFixError::updateTextCoinGem() { txtGem->Show(GameConstan::GetGem()); }

void BoostFixError::ClickUsed() {
    if (IsClosing()) return;
    PlaySoundOf(&SoundManager::SoundButtonClick);
    if (!Purse::Pay(PriceGem, EVENT_NAME::BUY_NSC)) return Shake(*txtGem->object.Parent());
    const int level = GameSetting.Num_Levels;
    QuenorAnalyticsManager::Retry_level(level, LevelStars::Of(level));
    MyFirebaseTracking::Level_Retry("Need Second Chance", PriceGem, ++SupportTracking.need_more_second_chance);
    GameSetting.isBuyNM = true;
    isPaid_ = true;
    Close();
}

void BoostFixError::Closed() { Close(); }

void BoostFixError::WhenClosed() {
    LevelPopup::WhenClosed();
    const Ref<GameManage>& level = GameManage::instance;
    if (!level) return;
    if (!isPaid_) return level->Lose(GameSetting.typeError);
    if (BackgroudMusic::Intance) BackgroudMusic::Intance->PlayMusic();
    level->GoOn();
}
