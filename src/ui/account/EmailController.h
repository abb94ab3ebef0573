// The mail box: one letter at a time, with what it brings.
#pragma once

#include <vector>

#include "engine/stage/Announcement.h"
#include "online/EmailData.h"
#include "ui/popups/Parts.h"
#include "ui/popups/Popup.h"

class Text;

// GetEmailItem fetches the list; ShowNext and Claim then work on what it brought and don't fetch
// again.
class EmailController final : public Popup {
public:
    EmailController();

    static inline Announcement<> UpdateEmailNote;  // one letter fewer waits

    // Has to stay above the Refs that start from it, as members are initialised in the order of
    // their declaration.
    Object& panel = object["panelObject"];
    Ref<Object> Letter = panel["Letter"];
    Ref<Object> Empty = panel["Empty"];
    Ref<Object> Goods = panel["Letter/Goods"];
    Ref<Object> Signature = panel["Letter/Signature"];
    Ref<Object> btnClaim = panel["Letter/btnClaim"];
    Ref<Object> btnNext = panel["Letter/btnNext"];
    Ref<Text> txtSubject = Words(panel["Letter/txtSubject"]);
    Ref<Text> txtContent = Words(panel["Letter/txtContent"]);
    Ref<Text> txtClaim = Words(panel["Letter/btnClaim/txtClaim"]);
    Ref<Text> txtCount = Words(panel["Letter/btnNext/txtCount"]);

    void GetEmailItem();
    void ShowNext();
    void Claim();

private:
    void Show();
    void Wait();

    std::vector<EmailData> mails_;
    // May stand one past the end after ShowNext; Show sets it back to 0 before reading a letter.
    std::size_t shown_ = 0;
    Ref<Object> waiting_;
};
