/*
 * Tells the player which mishap ended the night, then opens the result. Tell is one sequence of
 * waits in real seconds, so it also goes on while the game's clock stands still: the room darkens,
 * the banner pops up, the cloche flies off and the banner closes. Its closing calls
 * ShowPopupFinishEndless, which hands over to EndlessManager.
 */
#include "endless/FxError.h"

#include <fmt/format.h>

#include "core/sound/BackgroudMusic.h"
#include "endless/EndlessManager.h"
#include "engine/time/Tween.h"
#include "level/BrokenRule.h"
#include "ui/effects/Motions.h"
#include "ui/localisation/TranslatedText.h"
#include "ui/popups/Dusk.h"
#include "ui/popups/PopupMotion.h"

// The banner waits a moment, so that the player first sees the mishap itself. Then a cloche rattles and flies off, and
// shows a picture of it.
Task FxError::Tell() {
    banner->Hide();
    iconError->object.Hide();
    // Without a broken rule the picture stays hidden and the banner keeps the text it has.
    if (const LevelRule* rule = BrokenRule::Find()) {
        iconError->Show(fmt::format("interface/icons/{}", rule->picture));
        Translate::SetTextItem(txtError.Get(), rule->failure);
    }
    if (BackgroudMusic::Intance) BackgroudMusic::Intance->Sound_GameLose();
    imgBlack->alpha = 0.01f;
    Tween::FadeAll(*imgBlack, 0.6f, 1.5f).As(Ease::InQuad).Real();

    co_await RealSeconds(0.5f);
    banner->Show();
    banner->scale = {};
    Tween::Scale(*banner, 1, 0.35f).As(Ease::OutBack).Real();

    co_await RealSeconds(0.55f);
    // The shake lasts as long as the wait after it, so the cloche takes off just when it stops
    // rattling.
    Tween::ShakeTurn(*cloche, 5, 6, 0.45f).Real();
    co_await RealSeconds(0.45f);
    Tween::MoveBy(*cloche, {60, 640}, 0.4f).As(Ease::InQuad).Real();
    Tween::Turn(*cloche, 40, 0.4f).Real();
    PopIn(iconError->object, 0.4f);

    // The closing time is taken off, so that the banner is gone about 1.5 s after the cloche took
    // off, and 3 s after the start.
    co_await RealSeconds(1.5f - PopupMotion::timeClose);
    PopupMotion::ClosePanel(*banner, [this] { ShowPopupFinishEndless(); });
}

void FxError::ShowPopupFinishEndless() {
    Dusk::Fall(*imgBlack);
    object.Hide();
    if (EndlessManager::instance) EndlessManager::instance->ShowPopupFinish();
}
