#pragma once

#include "Platform/Foundation/URL.h"
#include "Platform/UIKit/UIImage.h"
#include "Platform/UIKit/UIView.h"

// Shows a picture. Touches go through it until interaction is turned on.
class UIImageView : public UIView {
public:
    enum class ContentMode { AspectFit, AspectFill, ScaleToFill };

    explicit UIImageView(const std::optional<UIImage>& image = std::nullopt);

    const std::optional<UIImage>& image() const { return normal; }
    void setImage(const std::optional<UIImage>& image); // also forgets an address that is being loaded
    const std::optional<UIImage>& highlightedImage() const { return highlighted; }
    void setHighlightedImage(const std::optional<UIImage>& image);
    bool isHighlighted() const { return showsHighlighted; }
    void setHighlighted(bool highlighted);
    void setContentMode(ContentMode mode);

    // Loads the picture at an http or https address. The old one stays until it has come; then `completion` runs, with
    // none if it didn't come. Pictures are kept in memory, and a known one is shown at once.
    using Completion = std::function<void(const std::optional<UIImage>&)>;
    void setImage(const URL& url, Completion completion = nullptr);

    void draw(QPainter& painter, const QRectF& bounds) override;
    QSizeF sizeThatFits(const QSizeF& available) override;
    bool setAttribute(const QString& name, const QString& value) override;

private:
    const std::optional<UIImage>& shown() const { return showsHighlighted && highlighted ? highlighted : normal; }
    template <class T> void change(T& member, const T& value);

    std::optional<UIImage> normal, highlighted;
    ContentMode mode = ContentMode::AspectFit;
    bool showsHighlighted = false;
    URL loading;
    std::vector<Completion> waiting; // for `loading`
};
