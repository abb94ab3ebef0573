/*
 * Reads an SVG drawing into one XML tree and works out its sizes, views and variants. ReadDrawing
 * opens the file and lets Includer splice in what it includes; an <image> of another SVG is only
 * marked with data-shows at that point. DrawInPlace later turns such a mark into the drawing
 * itself, and DrawAllInPlace repeats this until no marks are left. Along the way `uses` gathers
 * the files that took part.
 */
#include "Drawing.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstdlib>
#include <sstream>
#include <vector>

#include "Complaints.h"
#include "Sources.h"

namespace {
std::string Target(const pugi::xml_node& element) {
    const pugi::xml_attribute href = element.attribute("href");
    return (href ? href : element.attribute("xlink:href")).value();
}

Box WrittenViewBox(const pugi::xml_node& root) {
    Box box;
    std::string text = root.attribute("viewBox").value();
    std::ranges::replace(text, ',', ' ');
    std::istringstream(text) >> box.x >> box.y >> box.width >> box.height;
    return box;
}

class Includer {
public:
    // The file of the drawing must be set by now, as it is the first entry of open_; without it, a
    // file that includes itself would be spliced in once before it is caught.
    Includer(const Sources& sources, Drawing& drawing) : sources_(sources), drawing_(drawing), open_{drawing.file} {}

    void Resolve(pugi::xml_node element, const std::string& file) {
        drawing_.uses.insert(file);
        for (pugi::xml_node child = element.first_child(); child;) {
            // Taken before the child is handled, because Include removes the child from the tree.
            const pugi::xml_node next = child.next_sibling();
            const std::string_view name = child.name();
            if (name == "xi:include") Include(child, file);
            else if (name == "image") Name(child, file);
            else Resolve(child, file);
            child = next;
        }
    }

private:
    void Include(pugi::xml_node place, const std::string& from) {
        const std::string file = Sources::Resolve(from, Target(place));
        drawing_.uses.insert(file);
        // open_ holds just the chain that leads here, so the same file may be included twice side
        // by side, while a file inside itself, at whatever depth, is caught.
        if (std::ranges::find(open_, file) != open_.end()) throw Fault(fmt::format("{} includes itself", file));

        pugi::xml_document page;
        OpenPage(sources_, file, page);
        // `page` ends with this method, so its root has to be copied. `place` marks the spot for
        // the copy and can go only afterwards.
        pugi::xml_node copy = place.parent().insert_copy_before(page.document_element(), place);
        place.parent().remove_child(place);
        if (file.starts_with("pictures/")) copy.append_attribute(kFlat) = "yes";
        open_.push_back(file);
        Resolve(copy, file);
        open_.pop_back();
    }

    void Name(pugi::xml_node image, const std::string& from) {
        const std::string target = Target(image);
        if (!target.ends_with(".svg") || target.starts_with("data:")) return;
        const std::string file = Sources::Resolve(from, target);
        drawing_.uses.insert(file);
        image.append_attribute(kShows) = file.c_str();
    }

    const Sources& sources_;
    Drawing& drawing_;
    std::vector<std::string> open_;
};
}  // namespace

void OpenPage(const Sources& sources, const std::string& file, pugi::xml_document& page) {
    const std::string& text = sources.Text(file);
    // White space between elements is kept, since it can show as a gap within SVG texts.
    const auto result =
        page.load_buffer(text.data(), text.size(), pugi::parse_default | pugi::parse_ws_pcdata | pugi::parse_doctype);
    if (!result) {
        const auto end = text.begin() + std::min<std::ptrdiff_t>(result.offset, std::ssize(text));
        throw Fault(
            fmt::format("{}, line {}: {}", file, 1 + std::count(text.begin(), end, '\n'), result.description()));
    }
    if (std::string_view(page.document_element().name()) != "svg") {
        throw Fault(fmt::format("{} is no SVG drawing", file));
    }
}

std::string Drawing::Text() const {
    std::ostringstream text;
    page.save(text, "", pugi::format_raw | pugi::format_no_declaration);
    return std::move(text).str();
}

Drawing ReadDrawing(const Sources& sources, const std::string& file) {
    Drawing drawing;
    drawing.file = file;
    OpenPage(sources, file, drawing.page);
    Includer(sources, drawing).Resolve(drawing.Root(), file);
    return drawing;
}

void DrawInPlace(const Sources& sources, Drawing& drawing, pugi::xml_node image) {
    const std::string file = image.attribute(kShows).value();
    const Drawing shown = ReadDrawing(sources, file);
    drawing.uses.insert(shown.uses.begin(), shown.uses.end());

    pugi::xml_node copy = image.append_copy(shown.Root());
    // Measured before width and height are replaced below, since the viewBox and any size that the
    // <image> leaves out come from it.
    const Size size = NaturalSize(copy);
    // An empty value only removes the attribute, so that x, y or preserveAspectRatio of the shown
    // drawing don't stay when the <image> says nothing.
    const auto set = [&copy](const char* name, const std::string& value) {
        copy.remove_attribute(name);
        if (!value.empty()) copy.append_attribute(name) = value.c_str();
    };
    // Without a viewBox, new sizes would change only the frame: a 40 by 20 drawing shown at 80 by
    // 40 needs "0 0 40 20" to come out twice as large.
    if (!copy.attribute("viewBox")) set("viewBox", fmt::format("0 0 {} {}", size.width, size.height));
    set("x", image.attribute("x").value());
    set("y", image.attribute("y").value());
    set("width", image.attribute("width") ? image.attribute("width").value() : fmt::format("{}", size.width));
    set("height", image.attribute("height") ? image.attribute("height").value() : fmt::format("{}", size.height));
    set("preserveAspectRatio", image.attribute("preserveAspectRatio").value());
    const auto variants = VariantsOf(copy, file);
    if (const auto variant = variants.find(image.attribute("data-picture").value()); variant != variants.end()) {
        set("class", variant->second);
    }
    copy.append_attribute(kFlat) = "yes";

    // The <image> itself becomes the group that keeps its place and its effects.
    image.set_name("g");
    // Place and size now stand on the copy. With data-shows gone, DrawAllInPlace doesn't find this
    // group again.
    for (const char* name : {"x", "y", "width", "height", "preserveAspectRatio", "href", "xlink:href", kShows}) {
        image.remove_attribute(name);
    }
}

void DrawAllInPlace(const Sources& sources, Drawing& drawing, const pugi::xml_node& inside) {
    // Drawings shown this way may show others in turn.
    for (int depth = 0; depth < 8; ++depth) {
        // The set is complete before anything changes, and DrawInPlace renames its <image> instead
        // of deleting it, so the nodes stay valid. Images that arrive inside a copy wait for the
        // next round.
        const pugi::xpath_node_set images = inside.select_nodes("descendant::image[@data-shows]");
        if (images.empty()) return;
        for (const pugi::xpath_node& image : images) DrawInPlace(sources, drawing, image.node());
    }
    throw Fault(fmt::format("{} shows itself", drawing.file));
}

// Cuts both ends off by length alone, so `file` must begin with "pictures/" and end with ".svg".
std::string PictureName(const std::string& file) {
    constexpr std::size_t folder = std::string_view("pictures/").size();
    return file.substr(folder, file.size() - folder - std::string_view(".svg").size());
}

// With class "pan" on the root of pictures/parts/pan.svg, the word "l2+raw" gives the name
// "parts/pan-l2-raw" and the classes "pan l2 raw".
std::map<std::string, std::string> VariantsOf(const pugi::xml_node& root, const std::string& file) {
    std::map<std::string, std::string> variants;
    std::istringstream words(root.attribute("data-variants").value());
    for (std::string word; words >> word;) {
        std::string classes = word;
        std::ranges::replace(classes, '+', ' ');
        std::ranges::replace(word, '+', '-');
        const std::string_view always = root.attribute("class").value();
        variants[fmt::format("{}-{}", PictureName(file), word)] =
            always.empty() ? classes : fmt::format("{} {}", always, classes);
    }
    return variants;
}

// Width and height count only when both are above 0; otherwise the viewBox decides. A width of
// "100%" is taken as 0, and "40px" as 40.
Size NaturalSize(const pugi::xml_node& root) {
    const auto length = [&root](const char* name) {
        const std::string_view text = root.attribute(name).value();
        return text.ends_with('%') ? 0 : std::atof(text.data());
    };
    const Size size{length("width"), length("height")};
    if (size.width > 0 && size.height > 0) return size;
    const Box box = WrittenViewBox(root);
    if (box.IsEmpty()) throw Fault("the drawing has neither width and height nor a viewBox");
    return {box.width, box.height};
}

Box ViewBox(const pugi::xml_node& root) {
    const Box box = WrittenViewBox(root);
    if (!box.IsEmpty()) return box;
    const Size size = NaturalSize(root);
    return {0, 0, size.width, size.height};
}

// Fits the view into the size by the smaller scale and centres what is left over. With x 10, y 0,
// size 100 by 100 and viewBox "0 0 200 100", the scale is 0.5 and the content is 100 by 50, so it
// moves by 10 and 25: the point 200 100 comes to 110 75.
Matrix InsideView(const pugi::xml_node& svg) {
    const Size size = NaturalSize(svg);
    const Box view = ViewBox(svg);
    const double scale = std::min(size.width / view.width, size.height / view.height);
    return Matrix::Moved({svg.attribute("x").as_double() + (size.width - view.width * scale) / 2,
                          svg.attribute("y").as_double() + (size.height - view.height * scale) / 2}) *
           Matrix{scale, 0, 0, scale, -view.x * scale, -view.y * scale};
}
