// The store, wherever it opens.
#include <fmt/format.h>

#include <algorithm>
#include <array>

#include "core/screen/Lacks.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/SoundManager.h"
#include "core/state/Pause.h"
#include "core/storage/TimeUtils.h"
#include "core/support/Registration.h"
#include "core/support/SkeletonIRVExample.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/Purse.h"
#include "core/wallet/SupportEndless.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Stage.h"
#include "engine/stage/Template.h"
#include "engine/touch/Button.h"
#include "events/cabinet/GoalsPopup.h"
#include "events/happiness/UIDailyHappiness.h"
#include "lessons/TutorialMap.h"
#include "level/GameManage.h"
#include "map/UIMapHandle.h"
#include "scenes/StoreParts.h"
#include "scenes/tryouts/TryOut.h"
#include "store/AskIfDear.h"
#include "store/BoostShopControler.h"
#include "store/IAPControler.h"
#include "store/IAPInfo.h"
#include "store/ItemBoostShop.h"
#include "store/ShopManager.h"
#include "ui/effects/Motions.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/TranslatedText.h"

namespace {
// Fills one place on the shelf. The drawing comes first, since the parts looked up below are in
// it. A ware that is neither a booster nor hearts is named "tickets", so another kind would need a
// case of its own here.
template <class Ware>
ItemBoostShop& ShelfItem(Object& place, Ware ware) {
    Drawing::Build("screens/store-booster", place);
    auto& item = place.Add<ItemBoostShop>(ware);
    Object& good = place["Good"];
    Object& button = place["buttonBuy"];

    const bool isHearts = item.ware == ItemBoostShop::Hearts;
    item.icon->Show(item.IconName());
    Translate::SetTextItem(TextAt(place, "txtName"), item.booster ? item.booster->name
                                                     : isHearts   ? "hearts"
                                                                  : "tickets");
    Tie(button, [&item] {
        // A tap on the button buys only if calm lets it through; a tap on the good itself always
        // shows the info.
        if (item.calm.TakesTap()) item.ClickBuy();
    });
    Tie(good, [&item] { item.ShowInfo(); });
    return item;
}

void BoosterTab(Object& page, ShopManager& shop) {
    auto& shelf = page.Add<BoostShopControler>();
    shop.boostShopController = shelf;
    // The place's number is the length of the list before the new item joins it: the first ware
    // goes to Item0, the next to Item1. The order of the calls below thus decides where each ware
    // stands, and what index it has in the list.
    const auto add = [&page, &items = shelf.listItemBoostShop](auto ware) -> ItemBoostShop& {
        return *items.emplace_back(ShelfItem(page["Item" + std::to_string(items.size())], ware));
    };
    for (const Booster booster : BoostersAsMet()) add(booster);
    ItemBoostShop& hearts = add(ItemBoostShop::Hearts);
    // btnBuy is the object around the hearts' button, not the button itself.
    shelf.btnBuy = hearts.buttonBuy->object.Parent();
    shelf.numberHeart = TextAt(hearts.object, "Label/numberHeart");
    add(ItemBoostShop::Tickets);
    Tie(*shop.btnRotationalSale, [&shop] { shop.OnClickRotationScaleBtn(); });
}

void GiftTab(Object& page, ShopManager& shop) {
    Tie(*shop.btnDailyReward, [&shop] { shop.OnClickDailyRewardBtn(); });
    // The gift moves in real time because the store may have paused the game's time.
    Tween::ScalesForever(
        page["Gift"], {{{1.03f, 0.97f}, 0.7f, Ease::InOutSine}, {{0.98f, 1.03f}, 0.7f, Ease::InOutSine}}, Clock::Real);
}

// Lays a bundle's extras on its tray. The fewer there are, the larger they lie.
void SpreadExtras(Object& card) {
    std::vector<Object*> extras;
    // Only places that are shown count, so the card must have been filled with its goods before.
    for (const auto& [i, place] : card.Numbered("Good"))
        if (place.get().IsShown()) extras.push_back(&place.get());
    // Takes one place for each extra without checking the length, so a list must be as long as the
    // number of extras it is chosen for. The last list has six places, which is the most a tray
    // can hold.
    const auto lay = [&extras](float size, std::initializer_list<Vec2> places) {
        for (std::size_t i = 0; i < extras.size(); ++i) {
            extras[i]->position = std::data(places)[i];
            extras[i]->scale = {size, size};
        }
    };
    if (extras.size() <= 2) lay(1.5f, {{-46, -58}, {44, -58}});
    else if (extras.size() == 3) lay(1.2f, {{-46, -22}, {44, -22}, {-1, -94}});
    else lay(1, {{-56, -20}, {0, -20}, {56, -20}, {-56, -72}, {0, -72}, {56, -72}});

    // If all extras come in the same number, that number is written once for all.
    const auto amount = [](Object* extra) { return TextAt(*extra, "txtAmount")->Shown(); };
    // Finding no two neighbours that differ means that all are equal. Four extras that read 3 get
    // a single "x3", while three such extras keep their own numbers. The check of the size also
    // ensures that there is a first extra to read.
    const bool isOneNumber =
        extras.size() > 3 && std::ranges::adjacent_find(extras, std::not_equal_to{}, amount) == extras.end();
    for (Object* extra : extras) (*extra)["txtAmount"].Show(!isOneNumber);
    TextAt(card, "txtEach")->Show(isOneNumber ? fmt::format("x{}", amount(extras.front())) : "");
}

// The picture of a heap of gems. More gems make a fuller heap, on every page.
std::string HeapOf(int gems) {
    // Counts the steps that have been reached, each one included: 100 gems reach none and give
    // heap 1, 600 reach three and give heap 4, and from 4500 on it is heap 6.
    constexpr int kFuller[] = {150, 250, 500, 2000, 4500};
    return fmt::format("store/gems-{}", 1 + std::ranges::count_if(kFuller, [gems](int from) { return gems >= from; }));
}

// Shows what a card sells, and is called again when its number changes. The goods are a copy, so
// they can be altered here without changing the product.
void FillCard(const IAPInfo::Card& card) {
    ModelReward goods = StoreProduct::Of(card.kind, card.number).goods;
    if (Object* heap = card.place->Child("Heap")) Drawn(*heap)->Show(HeapOf(goods.whisk));
    // Takes the main amount out of the goods, so that it isn't listed again among the extras. A
    // bundle with 500 gems and 1000 coins shows 500 in large and keeps the coins as an extra. The
    // heap above needs the gems, so it is chosen before they are set to 0.
    TextAt(*card.place, "txtAmount")->Show(std::exchange(goods.whisk > 0 ? goods.whisk : goods.coin, 0));
    FillGoods(*card.place, goods);
    if (Object* only = card.place->Child("Only")) {  // a single extra gets the whole tray
        // An empty Good1 means that there is at most one extra. Good0 then hides in favour of the
        // large place, and SpreadExtras must come after that.
        only->Show(!(*card.place)["Good1"].IsShown());
        FillGoods(*only, goods);
        if (only->IsShown()) (*card.place)["Good0"].Hide();
        SpreadExtras(*card.place);
    }
}

void Cards(Object& shelves, std::string_view name, StoreProduct::Kind kind, IAPInfo& info) {
    for (const auto& [i, numbered] : shelves.Numbered(name)) {
        Object& place = numbered;
        if (kind == StoreProduct::Bundle) Drawing::Build("screens/store-bundle", place);
        // The index is read before the card is added, so it is the one that the card gets. The
        // product's number is looked up only at the tap, so after TurnBundles the same button
        // orders the bundle now shown.
        Tie(place["buttonBuy"], [&info, kind, at = info.cards.size()] {
            IAPControler::Order(StoreProduct::Of(kind, info.cards[at].number));
        });
        FillCard(info.cards.emplace_back(IAPInfo::Card{kind, i, place, TextAt(place, "buttonBuy/txtPrice")}));
    }
}

// Turns the shelf to the next bundles, as there are twice as many as the window has room for.
void TurnBundles(Object& shelves, IAPInfo& info, bool onward) {
    constexpr int kInWindow = 4;
    SoundManager::SoundButtonClick();
    shelves["btnAfter"].Show(!onward);
    shelves["btnBefore"].Show(onward);
    for (IAPInfo::Card& card : info.cards) {
        if (card.kind != StoreProduct::Bundle) continue;
        // The remainder is the card's place in the window, so card 2 becomes bundle 6 and returns
        // to 2. Turning the same way twice changes nothing.
        card.number = card.number % kInWindow + (onward ? kInWindow : 0);
        FillCard(card);
        card.place->scale.x = 0;
        Tween::Scale(*card.place, 1, 0.25f).Real();
    }
    // Comes last, when all bundle cards have their new numbers.
    info.SetData();
}

void TurnTo(ShopManager& shop, IAP_TAB tab) {
    SoundManager::SoundButtonClick();
    shop.SetActiveLayout(tab);
}

// Closes the store before it opens the other place. While the store is closing, further taps do
// nothing, so a quick double tap doesn't open that place twice.
template <class Place>
std::function<void()> LeaveFor(ShopManager& shop, Place open) {
    return [&shop, open] {
        if (shop.IsClosing()) return;
        shop.Close();
        open();
    };
}

// Tells where gems and coins come from. On the map a tap leads there at once; elsewhere the player only reads it.
void WaysToMoney(Object& note, ShopManager& shop) {
    // Whether there is a goals popup decides if the ways can be tapped. Two of the functions below
    // keep this pointer, which may be null, but they are tied only when it isn't.
    auto* const goals = Stage::FindComponent<GoalsPopup>();
    // The order is that of Way0 to Way3 in the drawing; a fifth way there would make at() throw on
    // the map.
    const std::array<std::function<void()>, 4> ways = {
        LeaveFor(shop, [goals] { goals->ClickButtonTab(GoalsPopup::DailyGoals); }),
        LeaveFor(shop, [goals] { goals->ClickButtonTab(GoalsPopup::Achievements); }),
        [&shop] { TurnTo(shop, IAP_TAB::TAB_FREE); },
        LeaveFor(shop, [] { UIDailyHappiness::Instance->Open(); }),
    };
    for (const auto& [i, numbered] : note.Numbered("Way")) {
        Object& way = numbered;
        way["Tile"].Show(goals);
        way["Flat"].Show(!goals);
        if (goals) Tie(way, ways.at(i));
    }
}

// One IAPInfo serves both pages. Its notes and shelves are filled side by side, gems first and
// bundles second, so the same index in both lists means the same page.
void MoneyTabs(Object& gems, Object& bundles, ShopManager& shop) {
    auto& info = shop.object.Add<IAPInfo>();
    shop.iapInfo = info;
    for (Object* page : {&gems, &bundles}) {
        Object& note = (*page)["Note"];
        Drawing::Build("screens/store-nothing-sold", note);
        Enliven(note);
        WaysToMoney(note, shop);
        info.notes.emplace_back(note);
        info.shelves.emplace_back((*page)["Shelves"]);
    }
    Cards(gems["Shelves"], "Gems", StoreProduct::Gems, info);
    Cards(gems["Shelves"], "Coins", StoreProduct::Coins, info);
    Object& window = bundles["Shelves"];
    Cards(window, "Bundle", StoreProduct::Bundle, info);
    Tie(window["btnAfter"], [&window, &info] { TurnBundles(window, info, true); });
    Tie(window["btnBefore"], [&window, &info] { TurnBundles(window, info, false); });
}

void Store(Object& popup) {
    auto& shop = StorePopup<ShopManager>(popup);
    HostOfPurchases<UIIAPHandle>(popup).sellsMore = true;
    // Time stops only in a kitchen that has guests; elsewhere the store leaves it running.
    if (GameManage::instance && GameSetting.hasGuests) popup.Add<Pause>(Pause::Time);
    Object& panel = popup["panelObject"];
    StorePurse(panel["Purse"]);
    // The number of a tab is also that of its page and, by the cast, its IAP_TAB. Whoever reorders
    // the enum must reorder the drawing and the pages filled below.
    for (std::size_t i = 0; i < shop.tabs.size(); ++i) {
        Object& tab = panel[fmt::format("Tab{}", i)];
        shop.tabs[i] = {panel[fmt::format("Page{}", i)], tab["Chosen"], tab["News"]};
        Tie(tab, [&shop, which = static_cast<IAP_TAB>(i)] { TurnTo(shop, which); });
    }
    // Without a store for money, this tab would only repeat that nothing here costs real money.
    panel["Tab3"].Show(IAPControler::IsReady());
    // All four pages are filled, also that of the bundles when its tab is hidden.
    BoosterTab(panel["Page1"], shop);
    GiftTab(panel["Page2"], shop);
    MoneyTabs(panel["Page0"], panel["Page3"], shop);
}

void Info(Object& popup) {
    auto& info = StorePopup<InfoBoost>(popup);
    Object& panel = popup["panelObject"];
    Tie(panel["btnOK"], [&info] { info.ClosedInfo(); });
}

// The order of the questions matters: the map goes before decorating, and decorating before a
// running level. What remains counts as the upgrade screen.
IAP_State FromWhere() {
    if (UIMapHandle::Instance) return IAP_State::IAP_store_clicked_on_map_UI;
    if (GameSetting.isDecorate) return IAP_State::IAP_store_opened_customization_screen;
    return GameManage::instance ? IAP_State::IAP_store_opened_during_gameplay
                                : IAP_State::IAP_store_opened_upgrade_screen;
}

// Opens the store, unless it is open. It is built only now, so a level that never opens the store doesn't pay for it.
void Open(IAP_TAB tab) {
    // The popup must be built by the time this returns, since the next line already uses it.
    if (!ShopManager::intance) SceneHandle::Open("Prefab/gamePlay/IAPScreen");
    ShopManager::intance->SetActiveLayout(tab);
    IAPControler::IAP_eventState = FromWhere();
    ShopManager::intance->ActiveShop();
}

// A store that is cut off tells the player so. Without a live scene, or during the lesson on the
// map, the wish is dropped silently.
void OpenIfPossible(IAP_TAB tab) {
    if (SkeletonIRVExample::IsStoreCutOff()) return PlayerLacks(Lacks::Network);
    if (SceneHandle::live && !TutorialMap::isTutorialMap) Open(tab);  // the cook finishes his lesson first
}

// Makes a function that sets up a known state, with 65 gems in the purse, and then opens the store
// at a tab. It calls Open directly, so the checks of OpenIfPossible don't apply.
std::function<void()> Visit(IAP_TAB tab, int wins = 2) {
    return [tab, wins] {
        GameUtils::SetTutorialByLevel(13);
        Purse::Set(&ModelReward::whisk, 65);
        ShopManager::totalWinLevel = wins;
        Open(tab);
    };
}

const Registration kStore([] {
    Template::Register({"Prefab/gamePlay/IAPScreen", "screens/store", Store});
    Template::Register({"Prefab/InfoBoost", "screens/store-booster-info", Info});
    OnShowShop.Listen(OpenIfPossible);
    // Hands over the function itself, not its answer, so that readiness can be asked again later.
    SkeletonIRVExample::storeSellsForMoney = IAPControler::IsReady;
});

const Registration kTryOuts([] {
    TryOut::OverMap("store/boosters", Visit(IAP_TAB::TAB_BOOST));
    TryOut::OverMap("store/dear-question", [] {
        constexpr int kDear = 150;
        // The purse holds exactly the price, so paying it would leave nothing.
        Purse::Set(&ModelReward::whisk, kDear);
        AskIfDear(kDear, LocalizationText::GetText("tickets") + " x3", [] {});
    });
    TryOut::OverMap("store/gift", Visit(IAP_TAB::TAB_FREE));
    TryOut::OverMap("store/gift-earned", Visit(IAP_TAB::TAB_FREE, 1));
    TryOut::OverMap("store/gift-taken", [] {
        // The wait for the next gift begins before the store opens, so the tab is shown with the
        // gift already taken.
        TimeUtils::OnGetTimeDailyRewardIAP().Begin();
        Visit(IAP_TAB::TAB_FREE, 0)();
    });
    TryOut::OverMap("store/hearts-for-good", [] {
        ItemBoostShop::ownsHearts = true;
        Visit(IAP_TAB::TAB_BOOST)();
    });
    TryOut::OverMap("store/nothing-sold", Visit(IAP_TAB::TAB_GEM));
    TryOut::OverMap("store/coins-are-earned", [] {
        Visit(IAP_TAB::TAB_GEM)();
        // Needs the open store, so it follows the visit, while the states above are set before it.
        ShopManager::intance->SpeakOfCoins();
    });
    TryOut::OverKitchen("store/in-kitchen", [](GameManage&) { Visit(IAP_TAB::TAB_BOOST)(); });
    TryOut::OverKitchen("store/nothing-sold-in-kitchen", [](GameManage&) { Visit(IAP_TAB::TAB_GEM)(); });
    TryOutWithStore("store/gems", Visit(IAP_TAB::TAB_GEM));
    TryOutWithStore("store/bundles", Visit(IAP_TAB::TAB_BUNDLES));
    TryOutWithStore("store/more-bundles", [] {
        Visit(IAP_TAB::TAB_BUNDLES)();
        ShopManager& shop = *ShopManager::intance;
        // Turns once from the first four bundles, so the cards show numbers 4 to 7.
        TurnBundles((*shop.panelObject)["Page3/Shelves"], *shop.iapInfo, true);
    });
    TryOut::OverMap("store/booster-info", [] {
        Visit(IAP_TAB::TAB_BOOST)();
        // Index 2 is the third ware in the order in which BoosterTab added them.
        BoostShopControler::instance->listItemBoostShop[2]->ShowInfo();
    });
});
}  // namespace
