/*
 * Fills the box from its data and links the buttons in two steps: Init adds the choices, OnStart
 * adds the closing.
 */
#include "ui/popups/UIMessageBox.h"

#include <algorithm>

#include "engine/touch/Rows.h"

void UIMessageBox::Init(MsgBoxData msgBoxData, int orderInLayer) {
    // The order is only raised: a box at 9 stays at 9 when 6 is asked, and an unset order counts
    // as lowest.
    object.drawOrder = std::max(object.drawOrder, std::optional(orderInLayer));
    txtMessage->Show(msgBoxData.msg);
    txtYes->Show(msgBoxData.txtYes);
    txtNo->Show(msgBoxData.txtNo);
    btnYes->object.Show(!msgBoxData.txtYes.empty());
    btnNo->object.Show(!msgBoxData.txtNo.empty());
    PutInRows(*btnYes->object.Parent(), {.columns = 0, .gap = {28, 0}, .isCentred = true});

    Offer(*btnYes, std::move(msgBoxData.chooseYes));
    Offer(*btnNo, std::move(msgBoxData.chooseNo));
    Offer(*btnClose, std::move(msgBoxData.chooseClose));
}

// A second tap while the box shrinks chooses nothing.
void UIMessageBox::Offer(Button& button, std::function<void()> choose) {
    if (!choose) return;
    button.onClick.emplace_back([this, action = std::move(choose)] {
        if (!IsClosing()) action();
    });
}

void UIMessageBox::OnStart() {
    // Has to stand behind the choices in onClick, because Offer drops a choice once the box is
    // closing.
    for (const Ref<Button>& button : {btnClose, btnYes, btnNo})
        if (button) button->onClick.emplace_back([this] { OnClose(); });
}
