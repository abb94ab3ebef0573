/*
 * Draws labelled cards onto PNG pages and writes an HTML page that shows them all.
 * MakeContactSheet empties its folder, then ListPages sorts scenes and pictures into pages and
 * fixes the size of each card through MakeCard. For each page, DrawPage asks Arrange for the
 * places of the cards and the height of the page, and DrawCard fills each place. A card's width
 * and height are in page units and its `inside` is in canvas units; DrawCard scales from one to
 * the other.
 */
#include "ContactSheet.h"

#include <fmt/format.h>

#include <algorithm>
#include <map>
#include <string>
#include <vector>

#include "Composer.h"
#include "Files.h"
#include "Workers.h"

namespace fs = std::filesystem;

namespace {
constexpr double kPage = 1400;
constexpr double kGap = 16;
constexpr double kCaption = 18;
constexpr double kLargest = 220;  // pictures are shown at their own size up to here
// Fills a row exactly: 16 + 676 + 16 + 676 + 16 = 1400, so a change to kPage or kGap needs a new
// value here.
constexpr double kScreen = 676;   // two screens beside each other

struct Card {
    std::string name;
    Box inside;    // what is shown, in canvas units
    double width;  // on the page
    double height;
    bool isScene;
};

struct Page {
    std::string title;
    std::vector<Card> cards;
};

// Shrinks the longer side to `largest` but never enlarges: 440 by 220 with a largest of 220 gets
// scale 0.5 and becomes 220 by 110. The longer side is divided by, so it must be above 0.
Card MakeCard(const std::string& name, const Box& inside, double largest, bool isScene) {
    const double scale = std::min(1.0, largest / std::max(inside.width, inside.height));
    return {name, inside, inside.width * scale, inside.height * scale, isScene};
}

// The places of the cards, in rows, and the height of the page.
std::pair<std::vector<Point>, double> Arrange(const std::vector<Card>& cards) {
    std::vector<Point> places;
    Point at{kGap, kGap};
    double high = 0;
    for (const Card& card : cards) {
        // A caption may be wider than its card. At font size 12, 7 per character is a rough width
        // for it, which keeps neighbouring captions apart.
        const double width = std::max(card.width, 7.0 * std::ssize(card.name));
        // The first card of a row stays there even when it is wider than the page; otherwise an
        // empty row would come before it.
        if (at.x > kGap && at.x + width + kGap > kPage) {
            at = {kGap, at.y + high + kCaption + kGap};
            high = 0;
        }
        places.push_back(at);
        at.x += width + kGap;
        high = std::max(high, card.height);
    }
    return {places, at.y + high + kCaption + kGap};
}

// Two middle tones, so that white and dark things both show, and what is transparent shows as well.
void DrawGround(cairo_t* cairo, const Box& box) {
    constexpr int kTile = 12;
    for (int row = 0; row * kTile < box.height; ++row) {
        for (int column = 0; column * kTile < box.width; ++column) {
            const double tone = (row + column) % 2 == 0 ? 0 : 0.07;
            cairo_set_source_rgb(cairo, 0.52 + tone, 0.55 + tone, 0.62 + tone);
            // Tiles at the right and lower edges may stick out of the box; the clip in DrawCard
            // cuts them off.
            cairo_rectangle(cairo, box.x + column * kTile, box.y + row * kTile, kTile, kTile);
            cairo_fill(cairo);
        }
    }
}

void DrawCard(cairo_t* cairo, Composer& composer, const Card& card, Point at) {
    cairo_save(cairo);
    cairo_rectangle(cairo, at.x, at.y, card.width, card.height);
    // Neither this clip nor the scale below may reach the caption, so both end with cairo_restore
    // before it is drawn.
    cairo_clip(cairo);
    DrawGround(cairo, {at.x, at.y, card.width, card.height});
    // Drawn at its own size and then made smaller as a whole, so that no seams show.
    const Surface whole = NewSurface(static_cast<int>(card.inside.width), static_cast<int>(card.inside.height));
    cairo_t* pen = cairo_create(whole.get());
    cairo_translate(pen, -card.inside.x, -card.inside.y);
    if (card.isScene) composer.DrawScene(pen, card.name);
    else composer.DrawPicture(pen, card.name, card.inside, false);
    cairo_destroy(pen);
    cairo_translate(cairo, at.x, at.y);
    cairo_scale(cairo, card.width / card.inside.width, card.height / card.inside.height);
    cairo_set_source_surface(cairo, whole.get(), 0, 0);
    cairo_paint(cairo);
    cairo_restore(cairo);

    cairo_set_source_rgb(cairo, 1, 1, 1);
    cairo_move_to(cairo, at.x, at.y + card.height + 13);
    cairo_show_text(cairo, card.name.c_str());
}

void DrawPage(const fs::path& file, Composer& composer, const Page& page) {
    const auto [places, height] = Arrange(page.cards);
    const Surface surface = NewSurface(static_cast<int>(kPage), static_cast<int>(height));
    cairo_t* cairo = cairo_create(surface.get());
    cairo_set_source_rgb(cairo, 0.25, 0.24, 0.32);
    cairo_paint(cairo);
    cairo_select_font_face(cairo, "sans-serif", CAIRO_FONT_SLANT_NORMAL, CAIRO_FONT_WEIGHT_NORMAL);
    for (std::size_t i = 0; i < places.size(); ++i) {
        cairo_set_font_size(cairo, 12);
        DrawCard(cairo, composer, page.cards[i], places[i]);
    }
    cairo_destroy(cairo);
    cairo_surface_write_to_png(surface.get(), file.c_str());
}

std::vector<Page> ListPages(const Composer& composer, const std::vector<std::string>& scenes) {
    Page screens{"screens", {}};
    Page figures{"figures", {}};
    for (const std::string& scene : scenes) {
        const auto tree = composer.Tree(scene);
        const double width = tree["width"];
        const double height = tree["height"];
        if (scene.starts_with("screens/")) {
            screens.cards.push_back(MakeCard(scene, {-width / 2, -height / 2, width, height}, kScreen, true));
        } else {
            // A figure's 0 0 is the middle of its lower edge, and a fifth of its height is shown
            // below that: at height 100 the card reaches from -100 to 20.
            figures.cards.push_back(MakeCard(scene, {-width / 2, -height, width, height * 1.2}, 2 * kLargest, true));
        }
    }
    std::vector<Page> pages{screens, figures};
    for (const auto& [folder, art] : composer.Folders()) {
        if (folder.starts_with("screens/") || folder.starts_with("figures/")) continue;
        Page& page = pages.emplace_back(Page{folder, {}});
        for (const auto& [name, place] : art.pictures) {
            page.cards.push_back(MakeCard(name, {0, 0, place.fullWidth, place.fullHeight}, kLargest, false));
        }
    }
    std::erase_if(pages, [](const Page& page) { return page.cards.empty(); });
    return pages;
}
}  // namespace

void MakeContactSheet(const fs::path& built, double sharpness, const std::vector<std::string>& scenes) {
    const fs::path folder = built / "contact-sheet";
    fs::remove_all(folder);
    fs::create_directories(folder);
    const std::vector<Page> pages = ListPages(Composer(built, sharpness), scenes);
    const auto file = [](const Page& page) {
        // A slash in the title would name a subfolder, so "parts/food" becomes "parts-food.png".
        std::string name = page.title;
        std::ranges::replace(name, '/', '-');
        return name + ".png";
    };
    OnAllCores(pages.size(), [&](std::size_t i) {
        // Drawing isn't const and may change the pictures and the alpha that a Composer keeps, so
        // each page gets its own instead of sharing one between threads.
        Composer composer(built, sharpness);
        DrawPage(folder / file(pages[i]), composer, pages[i]);
    });

    std::string html =
        "<!doctype html><meta charset=\"utf-8\"><title>Tavolin: everything drawn</title>"
        "<style>body{background:#403d52;color:#fff;font:16px sans-serif;margin:16px}img{max-width:100%}</style>\n";
    for (const Page& page : pages) html += fmt::format("<h2>{}</h2><img src=\"{}\">\n", page.title, file(page));
    WriteWhole(folder / "index.html", html);
}
