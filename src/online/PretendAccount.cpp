/*
 * Plays the account server in memory: pushes are merged into categories by code, pulls hand them
 * back as one JSON text, and each answer comes before the call returns, as a failure or empty
 * while isReachable is false.
 */
#include "online/PretendAccount.h"

#include "engine/store/WallClock.h"
#include "online/ServerCopy.h"

using ServerCopy::Json;

PretendAccount::PretendAccount()
    : letters{{kWelcome, "Welcome to Tavolin", "This letter is only pretend, but its gift is real. Enjoy your cooking!",
               R"({"coin":500,"gem":5,"boost_pan":1,"infinite_heart":1800})"}} {}

void PretendAccount::LogIn(LOGIN_TYPE with, Answer<bool> isLoggedIn) {
    // A failed login keeps the earlier login type.
    if (isReachable) type_ = with;
    isLoggedIn(isReachable);
}

void PretendAccount::Pull(const Answer<std::optional<Copy>>& copy) {
    if (!isReachable) return copy({});
    copy(Copy{categories.empty() ? "" : Json(categories).dump(), R"({"device_name":"Pretend phone"})", pushedAt_});
}

void PretendAccount::Push(const std::string& data_sync, Force force,
                          const Answer<std::optional<std::string>>& acceptedAt) {
    if (!isReachable) return acceptedAt({});
    // Replacing empties the account first, so categories missing from this push are gone
    // afterwards.
    if (force == ReplaceAll) categories.clear();
    const Json push = Json::parse(data_sync);
    for (const auto& category : push.items()) {
        std::string& text = categories.try_emplace(category.key(), "{}").first->second;
        Json values = Json::parse(text);
        values.update(category.value().value("changed", Json::object()));
        // Deletions follow the changes, so a code found in both ends up deleted.
        for (const Json& code : category.value().value("deleted", Json::array())) values.erase(code.get<std::string>());
        text = values.dump();
    }
    acceptedAt(pushedAt_ = WallClock::Now().Text());
}

void PretendAccount::FetchMails(const Answer<std::vector<EmailData>>& mails) {
    // Translates copies; the kept letters stay as written.
    std::vector<EmailData> fetched = isReachable ? letters : std::vector<EmailData>();
    if (translate)
        for (EmailData& letter : fetched) translate(letter);
    mails(fetched);
}

void PretendAccount::TakeMail(int id, const Answer<bool>& isTaken) {
    // Taking the same letter twice answers false the second time.
    isTaken(isReachable && std::erase_if(letters, [id](const EmailData& letter) { return letter.id == id; }) > 0);
}
