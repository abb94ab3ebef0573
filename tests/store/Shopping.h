// The ground for tests of what is sold: a player at level 20 on the real map, with the game's own prices, and no
// network until a service is plugged in.
#pragma once

#include "core/support/SkeletonIRVExample.h"
#include "core/wallet/GameUtils.h"
#include "engine/text/Text.h"
#include "engine/touch/Touch.h"
#include "lessons/TutorialIAP.h"
#include "scenes/Household.h"
#include "scenes/PretendServices.h"
#include "store/ConfirmPopupIAP.h"
#include "store/StarterPackControler.h"
#include "tests/WholeGame.h"

class Shopping : public WholeGame {
protected:
    using WholeGame::Tap;

    Shopping() {
        InternetReachabilityVerifier::isNetworkUp = [] { return false; };
        GameUtils::SetLevel(20, 1);
        GameConstan::Learn(TutorialIAP::kKey);
        StarterPackControler::wasSeen = true;
        Pen<ThisDevice>.deleteTutorialMap = true;  // nothing comes up on arrival
    }
    ~Shopping() override { UnplugServices(); }

    // As after a start of the game.
    static void Arrive() {
        Stage::Clear();
        OpenHouse();
        Scenes::Enter(2);
        Run(2);
    }

    // Something that is shown, by its path below the canvas.
    static Object* Seen(std::string_view path) {
        Object* found = Stage::Find("Canvas")->Child(path);
        return found && found->IsActive() ? found : nullptr;
    }
    static std::string Reads(std::string_view path) { return Seen(path) ? Seen(path)->Get<Text>()->Shown() : "hidden"; }

    // With a finger, so that what covers it blocks it.
    static void Tap(std::string_view path, int times = 1) {
        ASSERT_TRUE(Seen(path)) << path;
        const Vec2 at = Seen(path)->CanvasPosition();
        for (int i = 0; i < times; ++i) {
            Tap(at);
        }
        Run(1);
    }

    static void DeclineStore() {
        ASSERT_TRUE(Stage::FindComponent<ConfirmPopupIAP>());
        Tap("PopupConfirmIAP(Clone)/panelObject/btnNo");
    }
    static int Gems() { return GameConstan::GetGem(); }
};
