// What a customer pays whose whole order is served in one go, as groceries and the lollipop truck do.
#pragma once

struct PriceController {
    // The codes of what is still to be served; 0 is nothing. Counts the dishes for achievements and daily goals. A
    // festive customer pays no more than others here.
    static int PriceOder(int indexFod1, int indexFod2, int indexFod3, bool isNole);
};
