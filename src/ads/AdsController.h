// Advertising between two scenes. There is none in this game.
#pragma once

struct AdsController {
    static void ShowInterTransferScene() {}
};
