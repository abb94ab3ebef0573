/*
 * Fetches the player's letters, shows one at a time and claims the one on view. GetEmailItem,
 * ShowNext and Claim all lead to Show, which redraws the box from mails_ and shown_ and also takes
 * down the loading indicator. A claim works on copies, because its answer may come after the box
 * has closed: Receive hands out the goods without touching the box, and the letter is then removed
 * only if the box still exists.
 */
#include "ui/account/EmailController.h"

#include <fmt/format.h>

#include "core/screen/Lacks.h"
#include "core/screen/Layer.h"
#include "core/wallet/GameUtils.h"
#include "engine/text/Text.h"
#include "online/Account.h"
#include "online/OtherProgress.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/GoodsTray.h"
#include "ui/popups/UILoadingIndicator.h"
#include "ui/popups/UIManager.h"

namespace {
constexpr float kTrayHigh = 184;

// Gives the player what a letter brings. The service has given the letter away, so this happens even if the box was
// closed meanwhile.
void Receive(const EmailData& mail) {
    EmailController::UpdateEmailNote();
    // A forced letter returns before the gift box below is made, and its goods go through
    // ForceSetGiftData instead.
    if (mail.isForced) {
        GameUtils::ForceSetGiftData(mail.giftData);
        OtherProgress::BeginWithOtherProgress();
        return UIManager::Instance().ClearAllUIPopup();
    }
    const ModelReward reward = mail.giftData.GetModelRewardByGift();
    Object* canvas = Stage::Find("Canvas");
    if (GoodsIn(reward) > 0)
        UIManager::Instance().CreateGiftBoxAutoDestroy(canvas ? *canvas : Stage::Scene(), reward, Why::Mail,
                                                       Layer::OverPopup);
}
}  // namespace

EmailController::EmailController() {
    Tie(*btnClaim, [this] { Claim(); });
    Tie(*btnNext, [this] { ShowNext(); });
    Tie(object["panelObject/btnClose"], [this] { Close(); });
}

void EmailController::Wait() {
    const auto giveUp = [this] {
        // Emptied before Show, which would otherwise hide an indicator that has already given up.
        // It also lets the player claim again.
        waiting_ = {};
        Show();
        PlayerLacks(Lacks::Network);
    };
    waiting_ = UIManager::Instance().CreateLoadIndicator(object, Layer::OverPopup, giveUp).object;
}

void EmailController::GetEmailItem() {
    if (!Account::service) return Show();
    Wait();
    Account::service->FetchMails(AnswerTo<std::vector<EmailData>>(*this, [this](std::vector<EmailData> mails) {
        mails_ = std::move(mails);
        for (EmailData& mail : mails_) mail.ParseGiftData();
        Show();
    }));
}

void EmailController::ShowNext() {
    ++shown_;
    Show();
}

void EmailController::Show() {
    if (waiting_) UIManager::Instance().HideLoadIndicator(waiting_.Get());
    Empty->Show(mails_.empty());
    Letter->Show(!mails_.empty());
    // Wraps after the last letter, and also when claiming the last one shortened the list: with
    // three letters, 2 becomes 3 and then 0.
    if (shown_ >= mails_.size()) shown_ = 0;
    if (mails_.empty()) return;
    const EmailData& mail = mails_[shown_];
    const ModelReward reward = mail.giftData.GetModelRewardByGift();
    txtSubject->Show(mail.title);
    txtContent->Show(mail.content);
    LayOutGoods(reward, *Goods, kTrayHigh);
    Signature->Show(GoodsIn(reward) == 0);
    txtClaim->Show(LocalizationText::GetText(GoodsIn(reward) > 0 && !mail.isForced ? "claim" : "ok"));
    btnNext->Show(mails_.size() > 1);
    txtCount->Show(fmt::format("{}/{}", shown_ + 1, mails_.size()));
}

void EmailController::Claim() {
    // The box must have a letter before mails_[shown_] is read below, and a running wait blocks a
    // second claim.
    if (waiting_ || mails_.empty() || IsClosing()) return;
    Wait();
    const auto hear = [box = Ref(*this), mail = mails_[shown_], wait = waiting_](bool isTaken) {
        if (!isTaken && !wait) return;  // the wait was given up on, and the player has been told
        if (isTaken) Receive(mail);
        else PlayerLacks(Lacks::Network);
        if (!box) return;
        // Matched by id and not by position, as the player may have moved to another letter during
        // the wait.
        if (isTaken) std::erase_if(box->mails_, [&mail](const EmailData& one) { return one.id == mail.id; });
        box->Show();
    };
    // The answer is bound to UIManager and not to this box, so that a letter already taken still
    // reaches Receive when the box is gone.
    Account::service->TakeMail(mails_[shown_].id, AnswerTo<bool>(UIManager::Instance(), hear));
}
