/*
 * Builds a mailto link whose body reports the device, the customer type, the version, the highest
 * level and the player's ids. It also makes the present code, which is stored apart from the mail.
 */
#include "settings/SupportMail.h"

#include <SDL.h>
#include <fmt/format.h>
#include <sys/utsname.h>

#include <cctype>
#include <string_view>

#include "core/state/SettingsList.h"
#include "core/support/App.h"
#include "core/support/Utils.h"
#include "core/wallet/GameConstan.h"
#include "engine/store/Chance.h"
#include "online/DataLoginUtils.h"
#include "store/IAPControler.h"

namespace {
std::string Device() {
    // Zeroed first, so that the names can still be read as text if uname fails.
    utsname system{};
    uname(&system);
    return fmt::format("{} : {}-{}-{}-{} {}", SDL_GetPlatform(), "Desktop", system.nodename, system.machine,
                       system.sysname, system.release);
}
}  // namespace

void MakePresentCode() {
    constexpr int kMany = 1000000;
    // A code once made must stay, since the makers know the device by it.
    if (presentCode.IsThere()) return;
    const auto part = [] { return Chance::Range(1, kMany); };
    // Parts 12, 345 and 6789 give "AD12-345-6789", without leading zeros.
    presentCode = fmt::format("AD{}-{}-{}", part(), part(), part());
}

std::string SupportMail() {
    const std::string subject = fmt::format("Feedback {}", App::name);
    const std::string body = fmt::format(
        "\n \n \n \n \n \n \n \n \n \n please tell us what we can improve in the game? \n \n "
        "Sent from {} {}- Version : {}(111000)   Highest level:{} idDevice={} UserId={}",
        Device(), IAPControler::typeCustomer.Get(), App::version, GameConstan::GetLevelOpen(),
        DataLoginUtils::GetDeviceID(), DataLoginUtils::SyncUserId());
    // Escaped only here, after the texts are complete: a bare & in a device's name would otherwise
    // end the body early.
    return fmt::format("mailto:{}?subject={}&body={}", SettingsList::Text("SupportMail"), Utils::EscapeURL(subject),
                       Utils::EscapeURL(body));
}
