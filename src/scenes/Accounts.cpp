// What an account brings to the game: the login and its reward, the choice between two copies, and the mail.
#include "core/screen/Lacks.h"
#include "core/screen/Layer.h"
#include "core/screen/SceneHandle.h"
#include "core/state/Pause.h"
#include "core/support/Registration.h"
#include "core/support/SkeletonIRVExample.h"
#include "core/wallet/GameConstan.h"
#include "engine/picture/Image.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Template.h"
#include "engine/store/Preferences.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "map/LoadData.h"
#include "online/AccountSync.h"
#include "online/DataLoginUtils.h"
#include "online/EmailManager.h"
#include "online/PretendAccount.h"
#include "scenes/Map.h"
#include "scenes/PretendServices.h"
#include "scenes/tryouts/TryOut.h"
#include "ui/account/EmailController.h"
#include "ui/account/UIDataSyncController.h"
#include "ui/account/UILoginController.h"
#include "ui/popups/GoodsTray.h"
#include "ui/popups/UIManager.h"

namespace {
// Both shown in the login popup and paid out by PayFirstLogin, so what is promised and what is
// given can't drift apart.
constexpr ModelReward kWelcome{.coin = 1000, .boosters = {{Booster::HappyHour, 3}}};

Object& Desk() { return *SceneHandle::live->canvasParent; }

// Exactly one of Gift and NoGift is visible, chosen while the popup is built. A reward paid later
// doesn't change a popup that is already open.
void Login(Object& popup) {
    popup.Add<UILoginController>();
    Object& panel = popup["panelObject"];
    panel["Gift"].Show(!AccountSync::isRewarded.IsThere());
    panel["NoGift"].Show(AccountSync::isRewarded.IsThere());
    LayOutGoods(kWelcome, panel["Gift/Goods"]);
    Tween::MoveY(panel["Emblem"], panel["Emblem"].position.y + 10, 1.6f).As(Ease::InOutSine).Forever(true).Real();
}

void Choice(Object& popup) {
    popup.Add<UIDataSyncController>();
    popup.Add<Pause>(Pause::Time);
}

// Without a connection the mailbox isn't opened at all; the player is told what is lacking
// instead.
void OnEmailBoxButtonClicked() {
    if (SkeletonIRVExample::HasInternet()) UIManager::Instance().CreateUIEmailBox(Desk()).GetEmailItem();
    else PlayerLacks(Lacks::Network);
}

// Keeps up to date on the map: the number on the mail button, and the player's own face above the figure.
class AccountOnMap final : public Component {
public:
    // JoinMap fills both in right after adding the component. Refresh uses them without a check,
    // so they must be set before the first answer arrives.
    Ref<Object> emailBoxNote, portrait;

    void OnStart() override {
        const auto refresh = [this] { Refresh(); };
        Refresh();
        EmailController::UpdateEmailNote.Listen(*this, refresh);
        UILoginController::loggedIn.Listen(*this, refresh);
    }

private:
    void Refresh() {
        // Without a service or a connection the note and the portrait simply keep the state they
        // had.
        if (!Account::service || !SkeletonIRVExample::HasInternet()) return;
        EmailManager::HasEmailItem(*this, [this](int mails) {
            // At zero mails the note is hidden, yet its number is still written, so it never keeps
            // an old count.
            emailBoxNote->Show(mails > 0);
            (*emailBoxNote)["emailBoxNoteNumber"].GetOrAdd<Text>().Show(mails);
        });
        // Only a Facebook login has its picture fetched here. With any other type the portrait is
        // left as it is, not hidden.
        if (DataLoginUtils::SyncLoginType() != LOGIN_TYPE::FACEBOOK) return;
        Account::service->LoadProfilePicture(AnswerTo<std::string>(*this, [this](const std::string& picture) {
            // An empty answer means there is no picture, and the portrait is hidden rather than
            // shown with an empty face.
            portrait->Show(!picture.empty());
            if (!picture.empty()) (*portrait)["Face"].GetOrAdd<Image>().Show(picture);
        }));
    }
};

// True if the gift box was opened. Asked both on arrival at the map and when the login popup
// closes. A call refused because a scene is loading leaves the mark unset, so a later arrival can
// still pay.
bool PayFirstLogin() {
    if (!AccountSync::IsSettled() || AccountSync::isRewarded.IsThere() || Scenes::IsLoading()) return false;
    // Set before the box is made, so that a second call, from whichever of the two places, finds
    // it and pays nothing.
    AccountSync::isRewarded = true;
    UIManager::Instance().CreateGiftBoxAutoDestroy(Desk(), kWelcome, Why::Login, Layer::OverPopup);
    return true;
}

// Offers the login once: the feature must be open to the player and not yet known. Whoever is
// already logged in with more than the device is passed over, and the feature isn't marked as
// known then.
bool ShowPopupFB() {
    if (!GameConstan::Has(Feature::Login) || GameConstan::Knows(Feature::Login)) return false;
    if (DataLoginUtils::SyncLoginType() > LOGIN_TYPE::DEVICE) return false;
    GameConstan::Learn(Feature::Login);
    UIManager::Instance().CreateUILogin(Desk(), Layer::OverPopup);
    return true;
}

// Without an account service the map gets neither the mail button's action nor the two steps on
// arrival.
void JoinMap(Object& canvas, LoadData& arrival) {
    if (!Account::service) return;
    auto& account = canvas.Add<AccountOnMap>();
    account.emailBoxNote = MapButton("btnEmailBox", OnEmailBoxButtonClicked)["emailBoxNote"];
    account.portrait = canvas["avatar/Portrait"];
    arrival.Add(Arrival::LoginOffer, ShowPopupFB);
    arrival.Add(Arrival::LoginReward, PayFirstLogin);
    // Pays as soon as the popup closes, instead of at the next arrival. The answer is dropped,
    // since no queue of arrivals waits for it here.
    UILoginController::isClosed.Listen(account, [] { PayFirstLogin(); });
}

// The cast is unchecked and holds only if the service is a PretendAccount, so the plugging in has
// to come before it.
void TryMail(std::vector<EmailData> letters) {
    PlugInForThisScene();
    static_cast<PretendAccount&>(*Account::service).letters = std::move(letters);
    UIManager::Instance().CreateUIEmailBox(Desk()).GetEmailItem();
}

// The first copy is the same for each tryout; only the other side varies.
void TryChoice(const BasicData& there) {
    UIDataSyncController::Open({{12, 35, 1480, 0, "", "Kitchen tablet"}, there, [] {}, [] { return false; }});
}

const Registration kAccounts([] {
    Template::Register({"Prefab/UI_Login", "screens/account-login", Login});
    Template::Register({"Prefab/UI_Data_Sync", "screens/account-choice", Choice});
    Template::Register(
        {"Prefab/UI_Email", "screens/account-mail", [](Object& drawn) { drawn.Add<EmailController>(); }});
    APIServerHandler::asksPlayer.Listen(UIDataSyncController::Open);
    MapIsBuilt.Listen(JoinMap);
});

const Registration kTryOuts([] {
    TryOut::OverMap("account/login", [] { UIManager::Instance().CreateUILogin(Desk(), Layer::OverPopup); });
    // The mark is set before the popup is created, because Login reads it while building and then
    // shows NoGift.
    TryOut::OverMap("account/login-again", [] {
        AccountSync::isRewarded = true;
        UIManager::Instance().CreateUILogin(Desk(), Layer::OverPopup);
    });
    TryOut::Over("screens/map", MapWithServices, "account/portrait", [] {
        // Raises loggedIn whatever the login answered, which makes AccountOnMap refresh and ask
        // for the picture.
        APIServerHandler::LoginByFacebook(*SceneHandle::live, [](bool) { UILoginController::loggedIn(); });
    });
    TryOut::OverMap("account/mail", [] { TryMail(PretendAccount().letters); });
    TryOut::OverMap("account/mail-empty", [] { TryMail({}); });
    // The second letter has nothing but its first field, to show a letter without words or goods.
    TryOut::OverMap("account/mail-words", [] { TryMail({{2, "News", "The ovens are warm again."}, {3}}); });
    TryOut::OverMap("account/mail-full", [] {
        // The boosters count from 1 to 6, so two swapped icons would show by their numbers.
        TryMail({{2, "Sorry for the wait", "Our kitchen was closed for a day. Please take a little of everything.",
                  R"({"coin":25000,"gem":150,"boost_ice":1,"boost_cake":2,"boost_serve":3,"boost_pan":4,)"
                  R"("boost_x2":5,"boost_time":6,"infinite_heart":5400,"ticket":3})"}});
    });
    TryOut::OverMap("account/choice", [] { TryChoice({87, 410, 23650, 0, "2024-05-17 21:30:00", "Pretend phone"}); });
    // kFromCloud stands where the other tryout has a date, and no device name follows.
    TryOut::OverMap("account/choice-cloud", [] { TryChoice({251, 1410, 1236500, 0, BasicData::kFromCloud}); });
});
}  // namespace
