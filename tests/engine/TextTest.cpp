/*
 * Checks the way from a string to pixels: markup becomes letters and colours, a face is picked for
 * the language, lines are broken and sized, and glyphs are painted. The fixture links the fonts
 * into a folder of its own and points the asset lookup there, so a test can take fonts away.
 * Layout is measured directly on TextLayout or Setting, while drawing goes through a small
 * software canvas whose pixels are counted or compared. Language, loaded faces and the glyph sheet
 * are shared by the whole process, so fixture and canvas have to reset them when they go.
 */
#include <SDL.h>

#include <filesystem>
#include <numeric>

#include "engine/picture/Bitmap.h"
#include "engine/picture/Painter.h"
#include "engine/store/Files.h"
#include "engine/store/Log.h"
#include "engine/text/GlyphSheet.h"
#include "engine/text/LineBreaks.h"
#include "engine/text/Markup.h"
#include "engine/text/Text.h"
#include "tests/engine/Scrapbook.h"

namespace {
namespace fs = std::filesystem;

// The game's fonts, taken from where Debian keeps them.
class TextTest : public StageTest {
protected:
    // Links instead of copies let a test remove a font from its folder without touching the
    // installed one.
    TextTest() {
        fs::create_directories(assets / "fonts");
        for (const char* font : {"CherryBomb-Regular.otf", "BMJUA_ttf.ttf", "ComicNeue-Bold.otf", "Cantarell-Bold.otf",
                                 "RocknRollOne-Regular.ttf", "wqy-microhei.ttc"}) {
            // Packages keep fonts in different subfolders, so the tree is searched by file name. A
            // font that isn't installed simply gets no link.
            for (const auto& found : fs::recursive_directory_iterator("/usr/share/fonts"))
                if (found.path().filename() == font) fs::create_symlink(found.path(), assets / "fonts" / font);
        }
        // The lookup has to point at the new folder before a face is asked for, and faces from an
        // earlier test have to go, or they would answer in place of these links.
        Files::SetAssets(assets);
        Fonts::ForgetAll();
    }
    // Tests leave another language behind, so English is set again for the next one. Removing the
    // folder deletes the links and not the fonts they lead to.
    ~TextTest() override {
        Files::SetAssets({});
        Fonts::Speak("EN");
        Fonts::ForgetAll();
        fs::remove_all(assets);
    }

    // Without a rect the text has no room to fit into and keeps its natural size. The label
    // belongs to the scene, so the reference is good as long as the scene keeps it.
    Text& Add(const TextStyle& style, std::string text, const Rect& rect = {}) {
        Object& label = scene.AddChild("Label");
        label.rect = rect;
        return label.Add<Text>(style, std::move(text));
    }

    // The process number keeps test programs that run side by side out of each other's folder. As
    // a member it is ready before the constructor's body uses it.
    const fs::path assets = fs::temp_directory_path() / ("text-test-" + std::to_string(getpid()));
};

// A small window on black ground that shows one text.
class Canvas100 {
public:
    Canvas100() { painter_.Aim(kWindow); }
    // The order matters: the shared sheet lets go of this renderer first, then the renderer goes,
    // and last the surface it draws into.
    ~Canvas100() {
        GlyphSheet::Use(nullptr);
        SDL_DestroyRenderer(renderer_);
        SDL_FreeSurface(surface_);
    }
    // A copy would destroy the same renderer and surface a second time.
    Canvas100(const Canvas100&) = delete;
    Canvas100& operator=(const Canvas100&) = delete;

    // Gives a copy of the picture, so a later call can't change an earlier result. Pixel i stands
    // in column i % 100 and row i / 100, counted from the top.
    std::vector<std::uint32_t> Show(Text& text, float alpha = 1) {
        SDL_SetRenderDrawColor(renderer_, 0, 0, 0, 255);
        SDL_RenderClear(renderer_);
        text.Draw(painter_, kWindow * text.object.Place(), alpha);
        // The painter hands over what it has gathered, then SDL carries out its own queue. Read
        // any sooner, the surface could still lack letters.
        painter_.Flush();
        SDL_RenderFlush(renderer_);
        const auto* pixels = static_cast<const std::uint32_t*>(surface_->pixels);
        // A row is 400 bytes without padding, so all 10,000 pixels can be copied in one run.
        return {pixels, pixels + std::ptrdiff_t{100} * 100};
    }

private:
    // Puts the origin in the middle and lets y grow upwards: the point (-40, 20) lands on column
    // 10, row 30.
    static constexpr Placement kWindow{1, 0, 0, -1, {50, 50}};

    // These three are built in the order they are declared, and each needs the one before it. The
    // format makes a pixel read as 0xAARRGGBB, which Count relies on.
    SDL_Surface* surface_ = SDL_CreateRGBSurfaceWithFormat(0, 100, 100, 32, SDL_PIXELFORMAT_ARGB8888);
    SDL_Renderer* renderer_ = SDL_CreateSoftwareRenderer(surface_);
    Painter painter_{renderer_};
};

// Takes the colour without alpha and counts exact, opaque matches, so blended edge pixels are left
// out. Colour 0 counts the black ground.
std::size_t Count(const std::vector<std::uint32_t>& pixels, std::uint32_t colour) {
    return static_cast<std::size_t>(std::ranges::count(pixels, colour | 0xff000000));
}
}  // namespace

TEST(Markup, ReadsLettersAndColours) {
    const Colour yellow{0xff, 0xe2, 0x7a};
    const Markup markup = Markup::Read("a<color=#ffe27a>é</color><b>");
    EXPECT_EQ(markup.letters, U"aé<b>");
    // One entry for each of the five letters: the colour tags leave none, while the three signs of
    // the unknown tag count as letters without a colour.
    EXPECT_EQ(markup.colours, (std::vector<std::optional<Colour>>{{}, yellow, {}, {}, {}}));

    // Broken bytes become U+FFFD, but not always one for one: \xe0\x80\xaf is swallowed whole and
    // gives one, while \xc0 can't begin a letter, so it and the \xaf after it give one each. A
    // good letter after a broken one, like the z, must survive.
    const std::pair<std::string_view, std::u32string_view> cases[] = {
        {"<color=red>x</color>", U"<color=red>x</color>"},  // what isn't understood is shown
        {"<color=#ffe27a", U"<color=#ffe27a"},
        {"</color>", U"</color>"},
        {"1\r\n2\t3", U"1\n2 3"},
        {"\xff", U"\xfffd"},
        {"\xe3\x81", U"\xfffd"},  // cut off
        {"\xe3\x81z", U"\xfffdz"},
        {"\x80z", U"\xfffdz"},
        {"\xc0\xaf", U"\xfffd\xfffd"},  // a slash in disguise
        {"\xe0\x80\xaf", U"\xfffd"},
        {"\xed\xa0\x80", U"\xfffd"},  // half a pair
        {"\xf4\x90\x80\x80", U"\xfffd"},
        {"\xf0\x9f\x8d\x94", U"\x1f354"},
    };
    for (const auto& [text, letters] : cases) {
        EXPECT_EQ(Markup::Read(text).letters, letters) << text;
        // Colours are looked up by the letter's index, so both lists must stay equally long
        // whatever was dropped or replaced.
        EXPECT_EQ(Markup::Read(text).colours.size(), letters.size()) << text;
    }
}

TEST_F(TextTest, EveryLanguageHasAllItsLettersInOneFace) {
    const std::pair<const char*, std::u32string> languages[] = {
        {"EN", U"The quick brown fox jumps over the lazy dog! 0123456789 +5 x2 50% 20/30 (12:45) & more, it’s “fine”…"},
        {"DE", U"Zwölf Boxkämpfer jagen Viktor quer über den großen Sylter Deich – ÄÖÜ „so“"},
        {"CN", U"第 12 关：升级餐厅，招待二十位客人，获得奖励金币！（开始、设置、汉堡店）"},
        {"ES", U"¡El pingüino Wenceslao hizo kilómetros bajo exhaustiva lluvia, ¿añoraba a su niño, ÁÉÍÓÚÑ"},
        {"FR", U"Voix ambiguë d’un cœur qui préfère les jattes de kiwis : où ça ! ÀÂÇÉÈÊËÎÏÔŒÙÛ « oui »"},
        {"IT", U"Quel vituperabile xenofobo zelante assaggia il whisky: perché, così, più, città, ò È"},
        {"JA", U"いろはにほへと カレー 料理を二十人のお客様に出そう！「設定」、寿司・餃子・麺 ゃゅょっ"},
        {"KO", U"키스의 고유조건은 입술끼리 만나야 하고 특별한 기술은 필요치 않다! 20명"},
        {"PT", U"À noite, vovô Kowalsky vê o ímã cair no pé do pinguim queixoso e vovó põe açúcar no chá ÃÕ"},
        {"RU", U"Съешь же ещё этих мягких французских булок, да выпей чаю! ЁЖЩЪЫЭЮЯ № 20 — «да»"},
    };
    for (const char* font : {"Cherry Bomb", "BM JUA"}) {
        for (const auto& [language, text] : languages) {
            // The language has to be set first, as the choice of face depends on it.
            Fonts::Speak(language);
            const Face* face = Fonts::FaceFor(font, text);
            ASSERT_TRUE(face);
            // The glyph of a question mark is taken as the sign of a missing letter. The samples
            // therefore hold no question mark of their own: the Spanish one opens with ¿ and never
            // closes it.
            const std::uint32_t unknown = Fonts::Shape(*face, U"?")[0].number;
            for (const Glyph& glyph : Fonts::Shape(*face, text))
                EXPECT_NE(glyph.number, unknown) << font << ", " << language << ", letter " << glyph.letter;
        }
    }
    // Both languages have this letter, and each its own way to draw it.
    Fonts::Speak("JA");
    const Face* japanese = Fonts::FaceFor("BM JUA", U"金");
    Fonts::Speak("CN");
    // The Japanese face is read after the language has changed, so Speak has to leave loaded faces
    // alive; ForgetAll is what drops them.
    EXPECT_NE(Fonts::FaceFor("BM JUA", U"金")->file, japanese->file);
}

// The small face has one stroke in place of a double mark, and none for an apostrophe.
TEST_F(TextTest, MarksComeInTheFaceOfTheirWords) {
    const Face* face = Fonts::FaceFor("BM JUA", U"its fine");
    // The curly marks alone must not push the sentence into another face, or it would look
    // different from the same words without them.
    EXPECT_EQ(Fonts::FaceFor("BM JUA", U"it’s “fine”"), face);
    const auto strokes = [face](std::u32string_view mark) { return Fonts::Shape(*face, mark); };
    EXPECT_EQ(strokes(U"’").size(), 1u);
    // The double mark is put together from two single strokes, and the apostrophe borrows one of
    // them, hence the equal numbers below.
    EXPECT_EQ(strokes(U"”").size(), 2u);
    EXPECT_EQ(strokes(U"’")[0].number, strokes(U"”")[0].number);
}

TEST_F(TextTest, AMissingFontIsToldAndReplaced) {
    fs::remove(assets / "fonts/CherryBomb-Regular.otf");
    // Has to listen before the first text looks for its font, or that message would be missed.
    Log::Listener log;
    EXPECT_GT(Add({}, "Play").Size().x, 50);
    EXPECT_GT(Add({.font = "Papyrus"}, "Play").Size().x, 50);
    // One message for each missing font, in the order the texts were added. The next lines index
    // into the list, so a wrong count has to end the test here.
    ASSERT_EQ(log.messages.size(), 2u);
    EXPECT_NE(log.messages[0].find("CherryBomb-Regular.otf"), std::string::npos);
    EXPECT_NE(log.messages[1].find("Papyrus"), std::string::npos);

    fs::remove(assets / "fonts/wqy-microhei.ttc");  // a Japanese face knows some Chinese letters
    // Without this the face already loaded would go on answering although its file is gone.
    Fonts::ForgetAll();
    Fonts::Speak("CN");
    // Even without its own font, Chinese has to leave the face that serves a plain x for one that
    // can draw part of it.
    EXPECT_NE(Fonts::FaceFor("BM JUA", U"金币"), Fonts::FaceFor("BM JUA", U"x"));

    fs::remove_all(assets / "fonts");
    Fonts::ForgetAll();
    Text& lost = Add({}, "Play");
    EXPECT_EQ(lost.Size(), Vec2{});
    // With no font at all the text is empty and draws nothing: all 10,000 pixels stay black.
    EXPECT_EQ(Count(Canvas100().Show(lost), 0), 100u * 100u);
}

TEST_F(TextTest, ALabelShrinksBeforeItBreaksAndAParagraphBreaksFirst) {
    const std::string words = "Double coins today";
    const TextStyle one{.size = 40};
    // The natural width at size 40, against which the rooms below are given as fractions. The
    // height of 200 is ample, so width alone decides.
    const float full = Add(one, words).Size().x;
    const auto layout = [&](const TextStyle& style, float part) {
        return TextLayout::Of(words, style, Rect::Around({}, {full * part, 200}));
    };
    // Tells one line from several by height: more than one and a half sizes can't be a single
    // line.
    const auto lines = [](const TextLayout& text) { return text.extent.y > text.size * 1.5f ? 2 : 1; };
    TextStyle label = one;
    label.lines = 2;
    TextStyle paragraph = label;
    paragraph.isParagraph = true;
    TextStyle stubborn = one;
    stubborn.bestFit = false;

    // A room of 0.8 forces a single line down to at most 0.8 * 40 = 32. At 0.6 it would be 24, so
    // a label allowed two lines breaks and stays at 26 or more. A paragraph at 0.8 breaks at once
    // and keeps its 40.
    const struct {
        TextStyle style;
        float room;
        int lines;
        float least, most;
    } cases[] = {
        {one, 1, 1, 40, 40},          {one, 0.8f, 1, 28, 32},      {one, 0.5f, 1, 16, 20},
        {label, 0.8f, 1, 28, 32},     {label, 0.6f, 2, 26, 28},    {paragraph, 0.8f, 2, 40, 40},
        {paragraph, 0.3f, 2, 10, 34}, {stubborn, 0.5f, 1, 40, 40},
    };
    for (const auto& [style, room, count, least, most] : cases) {
        const TextLayout text = layout(style, room);
        EXPECT_EQ(lines(text), count) << room;
        EXPECT_GE(text.size, least) << room;
        EXPECT_LE(text.size, most) << room;
        // Text that may shrink has to fit, give or take a hundredth. The stubborn one must fail
        // this very check, as it keeps its size and runs over.
        EXPECT_EQ(text.extent.x <= full * room * 1.01f, style.bestFit) << room;
    }
}

TEST_F(TextTest, NoWordIsLeftAloneBelowALongLineOfAnotherParagraph) {
    const TextStyle style{.size = 20, .lines = 3, .bestFit = false};
    const std::string full = "aa aa aa aa aa";
    // Just wide enough for five words, so the second paragraph with its six has to break.
    const Rect room = Rect::Around({}, {Add({.size = 20}, full).Size().x + 2, 200});
    const TextLayout text = TextLayout::Of(full + "\n" + full + " aa", style, room);
    const float last = text.letters.back().at.y;
    // Filling lines greedily would leave one word, two letters, on the last line. Six letters mean
    // the paragraph was split three and three, although the first paragraph keeps its full line.
    // Spaces aren't among the placed letters.
    EXPECT_EQ(std::ranges::count_if(text.letters, [last](const auto& letter) { return letter.at.y == last; }), 6);
}

TEST_F(TextTest, TheGoalIsWrittenSmallerThanWhatIsReachedAndAnXSmallerThanItsNumber) {
    const TextStyle signs{.size = 40, .hasSmallSigns = true};
    constexpr float kSmall = 0.72f;
    const auto widthOf = [](std::string_view text, const TextStyle& style) {
        return TextLayout::Of(text, style, {}).extent.x;
    };
    const TextStyle whole{.size = 40};
    // The slash shrinks together with the number after it, and the number before it stays whole.
    // Adding separately measured parts isn't exact, hence the tolerance of 2.
    EXPECT_NEAR(widthOf("860/1500", signs), widthOf("860", whole) + kSmall * widthOf("/1500", whole), 2);
    EXPECT_NEAR(widthOf("x860", signs), kSmall * widthOf("x", whole) + widthOf("860", whole), 2);
    EXPECT_FLOAT_EQ(widthOf("860", signs), widthOf("860", whole));
}

TEST_F(TextTest, OddTextsAndStylesAreHarmless) {
    Canvas100 canvas;
    for (const char* odd :
         {"", " ", "\n", "\n\n ", "<color=#ffffff></color>", "\xe2\x80\x8b", "\xd7\xa9\xd7\x9c\xd7\x95\xd7\x9d"}) {
        // Size 0 invites a division by zero, and 3000 is far too much for a room of 50 by 50. A
        // width that is infinite or not a number fails the check.
        for (const float size : {0.0f, 30.0f, 3000.0f}) {
            Text& text = Add({.size = size, .outline = 5, .lines = 3}, odd, Rect::Around({}, {50, 50}));
            canvas.Show(text);
            EXPECT_TRUE(std::isfinite(text.Size().x)) << odd;
        }
    }
}

TEST_F(TextTest, LinesBreakWhereTheirLanguageAllows) {
    // Finds the first letter of each line from positions alone. Placed letters leave out spaces
    // and line ends, so a second index walks the full text and skips those to stay in step.
    const auto firstOfLines = [&](const std::string& text, float width) {
        const TextStyle style{.font = "BM JUA", .size = 20, .align = Align::Left, .lines = 20, .bestFit = false};
        const TextLayout layout = TextLayout::Of(text, style, {0, 0, width, 400});
        const std::u32string letters = Markup::Read(text).letters;
        std::u32string firsts;
        std::size_t letter = 0;
        // Starts far above any text, so the very first letter counts as a new line.
        float line = 1e9f;
        for (const auto& placed : layout.letters) {
            while (letters[letter] == U' ' || letters[letter] == U'\n') ++letter;
            // y grows upwards, so a new line shows as a drop. Half the size of 20 is the
            // threshold, which small differences within a line don't reach.
            if (placed.at.y < line - 10) firsts += letters[letter];
            line = placed.at.y;
            ++letter;
        }
        return firsts;
    };
    EXPECT_EQ(firstOfLines("one two\nthree", 1000), U"ot");
    EXPECT_EQ(firstOfLines("aaaa bbbb cccc", 60), U"abc");
    EXPECT_EQ(firstOfLines("안녕하세요 손님 여러분", 100), U"안손");
    // Without spaces to go by, breaks fall where a word or phrase begins, never inside ハンバーガー.
    EXPECT_EQ(firstOfLines("お客さんにハンバーガーを持ち帰りでお渡しします。ありがとう！", 50), U"おハ持おあ");
    // Steps of 7 move the edge by about a third of a letter, so it falls before, on and after each
    // mark in turn.
    for (int width = 40; width < 300; width += 7) {  // wherever the edge falls
        for (const char32_t first :
             firstOfLines("客人，请等一等！（汉堡）很好吃。再来一个、谢谢。", static_cast<float>(width)))
            EXPECT_EQ(std::u32string_view(U"，！）。、").find(first), std::u32string_view::npos) << width;
    }
}

TEST_F(TextTest, LinesEndWhereReadersPause) {
    // A bar marks an expected break. Room isn't a count of letters: 13 has to take the 27 narrow
    // ones of "Tap the burger to serve it.", while eleven Chinese signs fill a room of 11.
    const struct {
        const char* language;
        float room;
        std::u32string lines;
    } cases[] = {
        {"EN", 13, U"Looks delicious! |Tap the burger to serve it."},
        {"EN", 8, U"This arrow leads |to a street"},  // "to" belongs to what follows
        {"ES", 8, U"Restaurantes |con mejoras: 12"},
        {"PT", 7, U"Ficou pronto: |toca-lhe |para o servir"},
        {"DE", 5, U"Willkommen |im Burger-|Diner"},
        {"RU", 8, U"Белая глазурь — |для гостей"},
        {"RU", 14, U"Красота! Нажми ещё раз — |и ролл на тарелке."},
        {"RU", 6, U"Кафе-|мороженое"},
        {"CN", 11, U"好厨房在这里变得更棒，|点一下煎锅！"},
        {"CN", 11, U"现在食物在炉子上放多久|都没关系。"},
        {"JA", 9, U"レシピを忘れたら、|お品書きをタップ。|全部のっています！"},
    };
    for (const auto& [language, room, lines] : cases) {
        std::u32string text = lines;
        std::erase(text, U'|');
        Fonts::Speak(language);
        const Setting setting(*Fonts::FaceFor("BM JUA", text), text, std::vector<float>(text.size(), 1));
        std::u32string found;
        // A line runs up to but not including its end and keeps its trailing space, so the pieces
        // joined by bars give back the whole sample.
        for (const Line& line : setting.Ease(room))
            found += (found.empty() ? U"" : U"|") + text.substr(line.from, line.to - line.from);
        EXPECT_EQ(found, lines) << language << ' ' << room;
    }
}

TEST_F(TextTest, StandsWhereItIsAlignedTo) {
    const Rect room{-40, -20, 80, 40};
    // Measures the box round all pixels that aren't black and returns its left edge, right edge
    // and middle height. It needs a text that draws something, or the starting values come back.
    const auto middleOf = [&](Align align, std::string text) {
        const auto pixels = Canvas100().Show(Add({.size = 20, .align = align}, std::move(text), room));
        Vec2 low{100, 100};
        Vec2 high;
        for (std::size_t i = 0; i < pixels.size(); ++i) {
            if (pixels[i] == 0xff000000) continue;
            const std::size_t row = i / 100;
            const Vec2 at{static_cast<float>(i % 100), static_cast<float>(row)};
            low = {std::min(low.x, at.x), std::min(low.y, at.y)};
            high = {std::max(high.x, at.x), std::max(high.y, at.y)};
        }
        return std::array{low.x, high.x, (low.y + high.y) / 2};
    };
    // The room reaches from -40 to 40, which is column 10 up to 90 on the canvas, so the last
    // column inside it is 89.
    EXPECT_NEAR(middleOf(Align::Left, "HH")[0], 10, 2);
    EXPECT_NEAR(middleOf(Align::Right, "HH")[1], 89, 2);
    const auto [left, right, height] = middleOf(Align::Center, "HH");
    EXPECT_NEAR((left + right) / 2, 50, 1.5f);
    EXPECT_NEAR(height, 50, 2);
}

TEST_F(TextTest, ColoursOutlineAndFadingAreTrue) {
    Text& text = Add({.size = 90, .outline = 8, .outlineColour = {0, 0, 255}}, "I");
    text.colour = {255, 0, 0};
    Canvas100 canvas;
    const auto solid = canvas.Show(text);
    const std::size_t inside = Count(solid, 0xff0000);
    EXPECT_GT(inside, 300u);
    EXPECT_GT(Count(solid, 0x0000ff), 200u);

    // Half seen, the letter shows the ground behind it and not its outline.
    const auto faded = canvas.Show(text, 0.5f);
    // Half of 255 may round either way, so both reds count. An outline painted under the letter
    // would mix blue into them. A quarter is allowed for the edges.
    EXPECT_GT(Count(faded, 0x800000) + Count(faded, 0x7f0000), inside * 3 / 4);

    text.Show("<color=#00ff00>I</color>");
    EXPECT_GT(Count(canvas.Show(text), 0x00ff00), 300u);
}

TEST_F(TextTest, WhileItIsTypedEachLetterStandsWhereItWillStay) {
    Text& text = Add({.size = 40}, "I I");
    Canvas100 canvas;
    const auto whole = canvas.Show(text);
    text.Reveal(1);
    const auto begun = canvas.Show(text);
    for (std::size_t i = 0; i < whole.size(); ++i) ASSERT_EQ(begun[i], i % 100 < 50 ? whole[i] : 0xff000000) << i;
    text.Reveal(text.Letters());
    EXPECT_EQ(canvas.Show(text), whole);
}

TEST_F(TextTest, OutlivesItsRendererAndAFullSheet) {
    Text& text = Add({.size = 40, .outline = 6}, "Play");
    // This canvas is gone at the end of the line, and its renderer with it, so the next one has to
    // get its letters anew.
    const auto before = Canvas100().Show(text);
    Canvas100 canvas;
    EXPECT_EQ(canvas.Show(text), before);

    const int edition = GlyphSheet::Edition();
    Text& others = Add({.size = 150, .outline = 5, .bestFit = false}, "ABCDEFGHIJKLMNOPQRSTUVWXYZ");
    constexpr int kTimesItGrows = 4;
    // Growing the text asks for new glyphs each round until the sheet has been renewed more than
    // four times. The small text must then notice that its old places on the sheet no longer hold.
    for (; GlyphSheet::Edition() <= edition + kTimesItGrows; ++others.size) canvas.Show(others);
    EXPECT_EQ(canvas.Show(text), before);

    const auto rows = [] {
        int height = 0;
        SDL_QueryTexture(GlyphSheet::Texture()->OnChip(), nullptr, nullptr, nullptr, &height);
        return height;
    };
    for (; rows() <= 1024; ++others.size) canvas.Show(others);
    // From here on only the small text is drawn, so nothing calls for a sheet higher than 1024
    // rows.
    GlyphSheet::MakeRoom();
    EXPECT_EQ(canvas.Show(text), before);
    EXPECT_EQ(rows(), 1024) << "letters of another scene keep the sheet large";
}
