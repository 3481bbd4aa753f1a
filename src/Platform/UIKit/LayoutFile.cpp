/*
 * Reads layout files into trees of elements, which stay in memory, and builds views from them.
 * `loadFile` gives each file its own `LayoutLoader`, which sets attributes, makes the subviews and
 * then connects the owner's outlets by id. A subview is first filled from the file of its own
 * class, so loads nest. They share `afterLayout`: the outermost load sets it, the inner ones add
 * to it, and its calls run once the root has been laid out.
 */
#include "Platform/UIKit/LayoutFile.h"

#include "Platform/UIKit/NSLayoutConstraint.h"

#include <QDir>
#include <QFile>
#include <QXmlStreamReader>
#include <cstdio>

std::function<void(const QString&)> LayoutFile::onError = [](const QString& error) {
    std::fprintf(stderr, "%s\n", qPrintable(error));
};

namespace {

struct Element {
    QString className;
    QString id;
    // A list and not a hash, so that attributes are applied in the order of the file.
    QList<std::pair<QString, QString>> attributes;
    std::vector<Element> children;
};

using Ids = QHash<QString, std::shared_ptr<NSObject>>;

const QString folder = ":/ZuvelaPaySDK/layouts/";

// Takes the reader from a start tag to its end tag. The attributes have to be read before the
// children, because the reader forgets them when it moves on.
Element readElement(QXmlStreamReader& xml) {
    Element element{xml.name().toString(), {}, {}, {}};
    for (const auto& attribute : xml.attributes()) {
        if (attribute.name() == u"id")
            element.id = attribute.value().toString();
        else
            element.attributes.append({attribute.name().toString(), attribute.value().toString()});
    }
    while (xml.readNextStartElement()) element.children.push_back(readElement(xml));
    return element;
}

// Files are read once.
const Element* file(const QString& name) {
    // A map keeps its entries in place as it grows. `apply` relies on that: it walks one file's
    // tree while nested loads add others.
    static std::map<QString, std::optional<Element>> files;
    auto found = files.find(name);
    if (found == files.end()) {
        // Entered before opening, so a missing file is remembered as such and not looked for
        // again.
        found = files.emplace(name, std::nullopt).first;
        QFile file(folder + name + ".xml");
        if (file.open(QFile::ReadOnly)) {
            QXmlStreamReader xml(&file);
            if (xml.readNextStartElement()) found->second = readElement(xml);
            if (xml.hasError() && xml.error() != QXmlStreamReader::PrematureEndOfDocumentError)
                LayoutFile::onError(
                    QStringLiteral("%1.xml:%2: %3").arg(name).arg(xml.lineNumber()).arg(xml.errorString()));
        }
    }
    return found->second ? &*found->second : nullptr;
}

// Views wake when the outermost file is complete and has been laid out, the inner ones first.
std::vector<std::function<void()>>* afterLayout = nullptr;

QHash<QString, void (*)(UIView&)>& sharedAttributes() {
    // Made at the first call, so other files can add attributes even while their static objects
    // are being set up.
    static QHash<QString, void (*)(UIView&)> attributes;
    return attributes;
}

}

// One file while it is being put on a view.
class LayoutLoader {
public:
    LayoutLoader(const QString& name) : name(name) {}

    void apply(const Element& element, const std::shared_ptr<UIView>& view) {
        if (!element.id.isEmpty()) ids.insert(element.id, view);
        for (const auto& [attribute, value] : element.attributes) set(*view, attribute, value);
        for (const auto& child : element.children) {
            const auto subview = std::dynamic_pointer_cast<UIView>(ClassRegistry::make(child.className));
            if (!subview) {
                // The element's children are skipped along with it.
                error("unknown class " + child.className);
                continue;
            }
            subview->setTranslatesAutoresizingMaskIntoConstraints(false);
            // The class's own file comes before the attributes given here, so that these override
            // it and names such as `title.text` find outlets already connected.
            LayoutFile::load(*subview);
            apply(child, subview);
            view->addLoadedSubview(subview);
        }
    }

    void connect(OutletOwner& owner) {
        for (auto* outlet : owner.outlets()) {
            const auto found = ids.find(outlet->name);
            if (found == ids.end())
                error(QStringLiteral("no view has the id %1").arg(outlet->name));
            else if (!outlet->connect(*found))
                error(QStringLiteral("%1 has another class than its outlet").arg(outlet->name));
        }
    }

private:
    void set(UIView& view, const QString& attribute, const QString& value) {
        if (attribute == "size") return;
        if (const auto dot = attribute.indexOf('.'); dot > 0) {
            // For `title.text` this finds the outlet `title` and sets `text` on it; longer chains
            // go down step by step. Without such an outlet the whole name is tried as an attribute
            // of the view itself.
            if (const auto part = partOf(view, attribute.left(dot))) return set(*part, attribute.mid(dot + 1), value);
        } else if (attribute == "id") {
            // Reached for names like `value.id`, since `readElement` keeps an element's plain id
            // apart. It makes an inner view known to this file's outlets.
            return void(ids.insert(value, shared(&view)));
        }
        if (const auto apply = sharedAttributes().value(attribute)) {
            // Put off because the view has no size yet. Another value than "true" does nothing and
            // is no error.
            if (value == "true") afterLayout->push_back([view = shared(&view), apply] { apply(*view); });
            return;
        }
        if (attribute.endsWith("Id") && attribute.size() > 2) {
            // `heightId` asks for the constraint `height`. If several views use the same id, the
            // first one keeps it.
            const auto constraint = view.constraint(attribute.chopped(2));
            if (!ids.contains(value)) ids.insert(value, constraint);
        } else if (!view.setAttribute(attribute, value)) {
            error(QStringLiteral("%1 has no attribute %2=\"%3\"").arg(view.className(), attribute, value));
        }
    }

    static std::shared_ptr<UIView> partOf(const UIView& view, const QString& name) {
        for (const auto* outlet : view.outlets())
            if (outlet->name == name) return std::dynamic_pointer_cast<UIView>(outlet->object());
        // Null also comes back for an outlet that holds something other than a view.
        return nullptr;
    }

    void error(const QString& what) const { LayoutFile::onError(name + ".xml: " + what); }

    const QString name;
    Ids ids;
};

// "375x200" gives 375 by 200; without a usable size the root is laid out 375 wide and 0 high.
static QSizeF ownSize(const Element& element) {
    for (const auto& [attribute, value] : element.attributes) {
        const auto sides = value.split('x');
        if (attribute == "size" && sides.size() == 2) return {sides[0].toDouble(), sides[1].toDouble()};
    }
    return {375, 0};
}

static void wakeAfterLayout(UIView& view) {
    afterLayout->push_back([view = shared(&view)] { view->awakeFromNib(); });
}

static void loadFile(const QString& name, UIView& root, OutletOwner& owner, std::optional<QSizeF> size, bool wakes) {
    const auto* element = file(name);
    std::vector<std::function<void()>> waiting;
    const bool outermost = !afterLayout;
    if (outermost) afterLayout = &waiting;
    LayoutLoader loader(name);
    if (element) loader.apply(*element, shared(&root));
    // Runs even without a file, so that each outlet left empty is reported.
    loader.connect(owner);
    // Added after the subviews have added theirs, which is why inner views wake first.
    if (wakes) wakeAfterLayout(root);
    if (!outermost) return;
    // Cleared before layout and wake-ups, so that a view loaded during these starts a round of its
    // own instead of adding to the list being run.
    afterLayout = nullptr;
    if (element) root.layoutAtSize(size.value_or(ownSize(*element)));
    for (const auto& run : waiting) run();
}

void LayoutFile::addAttribute(const QString& name, void (*apply)(UIView&)) { sharedAttributes().insert(name, apply); }

QStringList LayoutFile::names() {
    QStringList names;
    // Cuts off ".xml", so WalletView.xml becomes WalletView.
    for (const auto& file : QDir(folder).entryList()) names.append(file.chopped(4));
    return names;
}

bool LayoutFile::exists(const QString& name) { return file(name); }

void LayoutFile::load(UIView& view) {
    const auto name = view.className();
    // A class with outlets but no file goes on to `loadFile`, which reports them.
    if (!exists(name) && view.outlets().empty()) {
        // Inside another file's load the wake-up has to wait for the outermost layout.
        return afterLayout ? wakeAfterLayout(view) : view.awakeFromNib();
    }
    loadFile(name, view, view, std::nullopt, true);
}

void LayoutFile::load(const QString& name, UIView& root, OutletOwner& owner, const QSizeF& size) {
    loadFile(name, root, owner, size, false);
}

void LayoutFile::rehearse(const QString& name, const QSizeF& size, double scale) {
    if (!exists(name)) return onError(name + ".xml: no such file");
    const auto root = std::make_shared<UIView>();
    load(name, *root, *root, size);
    // The image is thrown away; what counts is that painting it has loaded what it needs.
    root->image(scale);
}
