/*
 * Puts messages and questions on the notice layer. ShowNotice takes the message box if its drawing
 * has pictures, and otherwise builds a bare page from an area, a button and a text. Both kinds of
 * question go through Ask, which needs a live scene with a canvas parent.
 */
#include "ui/popups/Notice.h"

#include "core/screen/Layer.h"
#include "core/screen/SceneHandle.h"
#include "core/state/Pause.h"
#include "engine/stage/Canvas.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Stage.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/UIManager.h"
#include "ui/popups/UIMessageBox.h"

namespace {
// A notice without a drawing, so it also works when that of the message box is damaged.
Object& BareNotice(Object& canvas, std::string words, std::function<void()> whenRead) {
    Object& notice = canvas.AddChild("Notice");
    notice.drawOrder = Layer::Notice;
    // As wide as the widest canvas, so that a tap beside the words counts as well.
    notice.rect = Rect::Around({}, {Canvas::kWidest, Canvas::kHeight});
    notice.Add<Area>();
    // The callback runs before the notice goes, since the button that holds it belongs to that
    // notice.
    notice.Add<Button>([&notice, then = std::move(whenRead)] {
        if (then) then();
        notice.Destroy();
    });
    Object& page = notice.AddChild("Words");
    page.rect = Rect::Around({}, {900, 500});
    page.Add<Text>(TextStyle{.size = 40, .outline = 8, .lines = 8}, std::move(words));
    return notice;
}

Object& Ask(UIMessageBox::MsgBoxData question) {
    UIMessageBox& box = UIManager::Instance().CreateUIMsgBox(*SceneHandle::live->canvasParent);
    box.Init(std::move(question), Layer::Notice);
    return box.object;
}
}  // namespace

Object& ShowNotice(std::string words, std::function<void()> whenRead) {
    Object* found = Stage::Find("Canvas");
    Object& canvas = found ? *found : Stage::Scene();
    if (Drawing::PicturesOf("screens/popup-message").empty())
        return BareNotice(canvas, std::move(words), std::move(whenRead));
    UIMessageBox& box = UIManager::Instance().CreateUIMsgBox(canvas);
    // Yes and close both count as having read the words, so whenRead is copied twice; moving it
    // into the first would leave the second empty.
    box.Init({.msg = std::move(words),
              .txtYes = LocalizationText::GetText("ok"),
              .chooseYes = whenRead,
              .chooseClose = whenRead},
             Layer::Notice);
    return box.object;
}

void AskFirst(std::string question, std::function<void()> whenYes) {
    Ask({.msg = std::move(question),
         .txtYes = LocalizationText::GetText("yes"),
         .txtNo = LocalizationText::GetText("no"),
         .chooseYes = std::move(whenYes)});
}

// Giving up is the "no" of this box, and "stay" has no callback. The pause hangs on the box's own
// object, not on the scene.
void AskToGiveUp(std::string question, std::string_view button, std::function<void()> giveUp) {
    Ask({.msg = std::move(question),
         .txtYes = LocalizationText::GetText("stay"),
         .txtNo = LocalizationText::GetText(button),
         .chooseNo = std::move(giveUp)})
        .Add<Pause>(Pause::Time);
}
