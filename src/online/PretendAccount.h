// An account service that lives in this program's memory, and has forgotten everything when the game ends.
#pragma once

#include <map>

#include "online/Account.h"

class PretendAccount final : public Account {
public:
    static constexpr int kWelcome = 1;

    PretendAccount();  // the account begins with a letter of welcome

    bool isReachable = true;
    std::map<std::string, std::string> categories;  // the account's copy of the progress
    std::vector<EmailData> letters;
    std::string changeLog;
    void (*translate)(EmailData& letter) = nullptr;  // puts a letter into the player's language when it is fetched

    int UserId() const override { return type_ == LOGIN_TYPE::NEVER ? 0 : 104729; }
    LOGIN_TYPE LoginType() const override { return type_; }
    void LogIn(LOGIN_TYPE with, Answer<bool> isLoggedIn) override;
    void LogOut() override { type_ = LOGIN_TYPE::NEVER; }
    void Pull(const Answer<std::optional<Copy>>& copy) override;
    void Push(const std::string& data_sync, Force force, const Answer<std::optional<std::string>>& acceptedAt) override;
    void SendChangeLog(const std::string& entries) override { changeLog = entries; }

    void CountMails(Answer<int> number) override { number(isReachable ? static_cast<int>(letters.size()) : 0); }
    void FetchMails(const Answer<std::vector<EmailData>>& mails) override;
    void TakeMail(int id, const Answer<bool>& isTaken) override;
    void LoadProfilePicture(const Answer<std::string>& picture) override { picture("interface/icons/customer"); }

private:
    LOGIN_TYPE type_ = LOGIN_TYPE::NEVER;
    std::string pushedAt_;
};
