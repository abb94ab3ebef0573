// The settings popup. "Prefab/Settings" is its template.
#include "core/state/SettingsList.h"
#include "core/support/Registration.h"
#include "engine/stage/Template.h"
#include "engine/touch/Button.h"
#include "online/Account.h"
#include "settings/SettingControler.h"
#include "settings/SettingSoundMusic.h"
#include "settings/UIPopupMoreLanguage.h"
#include "store/IAPControler.h"
#include "ui/effects/Tie.h"

namespace {
// The icons' numbers run against the argument: _icon0 passes 1 and _icon1 passes 0, here as in
// Music. Each row gets a SettingSoundMusic of its own, though one type serves both.
void Sounds(Object& volume) {
    auto& row = volume.Add<SettingSoundMusic>();
    Tie(volume["_icon0"], [&row] { row.On_Off_Sound(1); });
    Tie(volume["_icon1"], [&row] { row.On_Off_Sound(0); });
}

void Music(Object& volume) {
    auto& row = volume.Add<SettingSoundMusic>();
    Tie(volume["_icon0"], [&row] { row.On_Off_Music(1); });
    Tie(volume["_icon1"], [&row] { row.On_Off_Music(0); });
}

void Flags(Object& flags, SettingControler& settings) {
    auto& all = flags.Add<UIPopupMoreLanguage>();
    settings.uiPoupMoreLanguage = all;
    // One number does three jobs: it names the flag in the drawing, is cast to the language, and
    // is the place in modelLanguage. The flags must therefore be drawn in the order of the enum.
    for (int id = 0; id < GameSupport::kLanguages; ++id) {
        Object& flag = flags["Flag" + std::to_string(id)];
        all.modelLanguage.emplace_back(flag.Add<ModelLanguage>(static_cast<GameSupport::LANGUAGE>(id)));
        Tie(flag, [&settings, id] { settings.OnSettingFlagButton(id); });
    }
}

void Settings(Object& popup) {
    auto& settings = popup.Add<SettingControler>();
    Object& panel = popup["panelObject"];
    Object& buttons = panel["Buttons"];
    IAPControler::restored.Listen(settings, [&settings] { settings.btnRestore->Hide(); });

    Music(panel["SliderMusic/Volume"]);
    Sounds(panel["SliderSound/Volume"]);
    Flags(panel["Languages/Flags"], settings);

    const bool hasSupport = !SettingsList::Text("SupportMail").empty();
    buttons["btnSupport"].Show(hasSupport);
    // A mail address, an account service or a ready store is each enough to keep the rows in
    // place. Otherwise the sliders sink by 26 and the languages by 66, which changes the distance
    // between them by 40.
    if (!hasSupport && !Account::service && !IAPControler::IsReady()) {
        // Without any service there is no row of buttons, so the other rows spread out.
        for (const char* slider : {"SliderMusic", "SliderSound"}) panel[slider].position.y -= 26;
        panel["Languages"].position.y -= 66;
    }
    Tie(buttons["btnSupport"], [&settings] { settings.SendEmail(); });
    Tie(buttons["btnRestore"], [&settings] { settings.RestoreButton(); });
    Tie(buttons["btnLogin"], [&settings] { settings.OnClickLoginBtn(); });
    // Both buttons call the same handler, which isn't told which of them was tapped.
    for (const char* name : {"btnFacebookLogOut", "btnGoogleLogOut"})
        Tie(buttons[name], [&settings] { settings.OnClickLogOutBtn(); });
    // The two buttons do the same, so this popup makes no difference between confirming and
    // dismissing.
    for (const char* name : {"btnOk", "btnClose"}) Tie(panel[name], [&settings] { settings.ClosedPopup(); });
}
}  // namespace

const Registration kSettings([] { Template::Register({"Prefab/Settings", "screens/settings", Settings}); });
