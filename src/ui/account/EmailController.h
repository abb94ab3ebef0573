// The mail box: one letter at a time, with what it brings.
#pragma once

#include <vector>

#include "engine/stage/Announcement.h"
#include "online/EmailData.h"
#include "ui/popups/Popup.h"

class Text;

class EmailController final : public Popup {
public:
    static inline Announcement<> UpdateEmailNote;  // there is one letter fewer

    Ref<Object> Letter, Empty, Goods, Signature, btnClaim, btnNext;
    Ref<Text> txtSubject, txtContent, txtClaim, txtCount;

    void GetEmailItem();
    void ShowNext();
    void Claim();

private:
    void Show();
    void Wait();

    std::vector<EmailData> mails_;
    std::size_t shown_ = 0;
    Ref<Object> waiting_;
};
