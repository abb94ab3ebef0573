// Whatever is sold for gems, and wherever: the button's price is taken, and the gem book says once what for.
#include "core/wallet/Purse.h"
#include "core/wallet/SupportEndless.h"
#include "engine/text/Text.h"
#include "online/ChangeLogHelper.h"
#include "scenes/Household.h"
#include "store/BoostShopControler.h"
#include "tests/map/World.h"

namespace {
// Opens a scene for each Sale, reads the price off the button itself and pays it, so a changed
// price needs no change here. GoToTill resets stage and purse and hands back the last button; the
// test then fills the purse to suit that price, taps, and checks the gems left and the entries in
// the gem book. Each sale is tried twice, first one gem short and then with seven to spare.
// DearThings covers the questions put before gems are taken and when they don't suffice.
struct Sale {
    std::string scene;                      // a try-out that has it on offer
    std::vector<std::string> buttons;       // the way there; the last one pays
    std::optional<EVENT_NAME> reason = {};  // none: the gem book has no name for it

    friend void PrintTo(const Sale& sale, std::ostream* out) { *out << sale.scene; }
};

class Expenses : public World, public testing::WithParamInterface<Sale> {
protected:
    // The last number on a button.
    static int PriceOn(const Object& button) {
        // 0 stands for no price: the button is hidden or has no digit on it. Within one text the
        // first number counts, so "3 for 50" gives 3.
        int price = 0;
        if (!button.IsShown()) return price;
        if (const Text* text = button.Get<Text>())
            if (const std::string& words = text->Shown(); words.find_first_of("0123456789") != std::string::npos)
                price = std::stoi(words.substr(words.find_first_of("0123456789")));
        // A later part overrules an earlier one and the button's own text; a part without a number
        // changes nothing.
        for (const auto& part : button.Everything())
            if (const int number = PriceOn(*part)) price = number;
        return price;
    }

    // No part of it is grey.
    static bool LooksPayable(const Object& button) {
        // One picture whose name ends in "-off", at any depth, is enough to fail. A part without
        // an image passes by itself.
        const auto* face = button.Get<Image>();
        if (face && face->Shown() && face->Shown()->name.ends_with("-off")) return false;
        return std::ranges::all_of(button.Everything(), [](const auto& part) { return LooksPayable(*part); });
    }

    // The gem book, without what the test has put into the purse.
    static std::vector<ChangeLogHelper::Entry> Book() {
        std::vector<ChangeLogHelper::Entry> book = ChangeLogHelper::Entries();
        std::erase_if(book, [](const auto& one) { return one.event == static_cast<int>(EVENT_NAME::EMAIL_FORCE_SET); });
        return book;
    }

    static const Object* GoToTill() {
        const Sale& sale = GetParam();
        Stage::Clear();
        OpenHouse();
        Purse::Change({.hearts = -2}, Why::Makers);  // full hearts aren't sold
        Purse::Set(&ModelReward::whisk, 1000);       // nor is a star, to an empty purse
        Scenes::Enter(Scenes::Find(sale.scene)->number);
        Run(3);
        // Stops before the last button: of "btnUprgade" and "btnConfirm" it taps the first and
        // returns the second. A single button is returned untapped.
        for (std::size_t i = 0; i + 1 < sale.buttons.size(); ++i) TapOn(Find(sale.buttons[i]));
        return Find(sale.buttons.back());
    }
};

TEST_P(Expenses, TakeTheirPriceAndAreBookedOnceOrTakeNothing) {
    const Object* till = GoToTill();
    ASSERT_TRUE(till);
    const int price = PriceOn(*till);
    ASSERT_GT(price, 0);

    // The till is already on show, so its look has to follow the purse without the scene being
    // entered again.
    Purse::Set(&ModelReward::whisk, price);
    Purse::Change({.whisk = -1}, Why::Makers);
    EXPECT_FALSE(LooksPayable(*till));
    TapOn(till);
    EXPECT_EQ(GameConstan::GetGem(), price - 1);
    EXPECT_TRUE(Book().empty());
    EXPECT_TRUE(Find("PopupConfirmIAP(Clone)") || Find("IAPScreen(Clone)")) << "the way to the store";

    // The failed attempt has left the way to the store open, and the old pointer belongs to a
    // stage that is cleared here.
    till = GoToTill();
    ASSERT_TRUE(till);
    Purse::Set(&ModelReward::whisk, price + 6);
    Purse::Change({.whisk = 1}, Why::Makers);
    EXPECT_TRUE(LooksPayable(*till));
    TapOn(till);
    // From 100 gems on, a sale with a single button has to ask first. Where there are two buttons
    // a question is not required, but one that turns up is answered too. If a required question is
    // missing, the tap has already paid and the next check fails.
    const bool isTooMuchForOneTap = price >= 100 && GetParam().buttons.size() == 1;
    if (isTooMuchForOneTap || Find("btnYes")) {
        EXPECT_EQ(GameConstan::GetGem(), price + 7);
        EXPECT_TRUE(Book().empty());
        TapOn(Find("btnYes"));
    }
    EXPECT_EQ(GameConstan::GetGem(), 7);
    const auto book = Book();
    // An ASSERT, because book[0] is read below.
    ASSERT_EQ(book.size(), GetParam().reason ? 1u : 0u);
    if (!GetParam().reason) return;
    EXPECT_EQ(static_cast<EVENT_NAME>(book[0].event), *GetParam().reason);
    EXPECT_EQ(book[0].delta, -price);
    EXPECT_EQ(book[0].gems, 7);
}

class DearThings : public World {};

TEST_F(DearThings, AskBeforeTheyTakeAnything) {
    OpenHouse();
    // Dear enough to be asked about; at the end 600 - 150 leaves 450.
    Pen<Economy>.priceBuyX3 = 150;
    Scenes::Enter(Scenes::Find("store/boosters")->number);
    Run(3);
    Purse::Set(&ModelReward::whisk, 600);
    GameConstan::Learn(Feature::NightShift);
    const auto buyTickets = [](const char* answer) {
        for (const Ref<ItemBoostShop>& item : BoostShopControler::instance->listItemBoostShop)
            if (item->ware == ItemBoostShop::Tickets) item->ClickBuy();
        Run(1);
        EXPECT_EQ(GameConstan::GetGem(), 600);
        TapOn(Find(answer));
    };
    // Declining comes first, so the 600 checked in the next call also shows that "No" took
    // nothing.
    buyTickets("btnNo");
    EXPECT_EQ(SupportEndless::GetTicketEndless(), 0);
    buyTickets("btnYes");
    EXPECT_EQ(SupportEndless::GetTicketEndless(), 3);
    EXPECT_EQ(GameConstan::GetGem(), 600 - GameSetting.priceBuyX3);
}

TEST_F(DearThings, WhoeverDeclinesTheStoreWithADoubleTapIsNotAskedAgain) {
    OpenHouse();
    Scenes::Enter(Scenes::Find("night/locked")->number);
    Run(3);
    TapOn(Find("btnPlay"));
    ASSERT_TRUE(Find("PopupConfirmIAP(Clone)"));
    const Vec2 later = Find("btnNo")->CanvasPosition() + Vec2{20, -20};  // there lies what the popup came from
    // The first tap declines. The second comes 0.2 later, when the popup may be gone, and must not
    // press the button that lies beneath.
    for (int tap = 0; tap < 2; ++tap) {
        Tap(later);
        Run(0.2f);
    }
    Run(1);
    EXPECT_FALSE(Find("PopupConfirmIAP(Clone)"));
    TapOn(Find("btnPlay"));
    EXPECT_TRUE(Find("PopupConfirmIAP(Clone)"));
}

using enum EVENT_NAME;
INSTANTIATE_TEST_SUITE_P(
    All, Expenses,
    testing::Values(Sale{"level/more-guests", {"btnBuy"}, BUY_NMC}, Sale{"level/more-time", {"btnBuy"}, BUY_NMT},
                    Sale{"level/second-chance", {"btnBuy"}, BUY_NSC}, Sale{"level/lost", {"btnSkip"}, BUY_NSC},
                    Sale{"level/leave-few-hearts", {"btnBuyHeart"}},
                    Sale{"popup/no-hearts-single", {"btnRefill"}, BUY_HEART}, Sale{"popup/no-hearts", {"btnRefill"}},
                    Sale{"store/boosters", {"buttonBuy"}, BUY_BOOST},
                    Sale{"store/three-boosters", {"buttonBuy"}, BUY_BOOST},
                    Sale{"popup/wheel-again", {"spineMore"}, BUY_SPIN_AGAIN}, Sale{"night/locked", {"btnPlay"}},
                    Sale{"night/no-ticket", {"btnBuy"}, BUY_TICKET}, Sale{"truck/hurry", {"buttonBuy"}},
                    Sale{"truck/upgrade", {"buttonBuy"}, UPGRADE_LOLLIPOP_TRUCK},
                    Sale{"upgrades/buy-food", {"btnUprgade", "btnConfirm"}, UPGRADE},
                    Sale{"decorate/shop", {"btnPay", "btnConfirm"}, BUY_DECORATE},
                    Sale{"decorate/skip", {"btnFinish"}, BUY_TIME_DECORATE}),
    [](const auto& each) {
        // GoogleTest takes only letters, digits and underscores here and wants unique names:
        // "truck/hurry" with "buttonBuy" becomes truck_hurrybuttonBuy.
        std::string name = each.param.scene + each.param.buttons.front();
        std::ranges::replace_if(
            name, [](char letter) { return !std::isalnum(letter); }, '_');
        return name;
    });
}  // namespace
