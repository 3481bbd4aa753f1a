#pragma once

#include <QMap>
#include <QString>
#include <any>
#include <functional>
#include <list>
#include <memory>

struct Notification {
    QString name;
    std::shared_ptr<void> object;
    QMap<QString, std::any> userInfo;
};

// Events by name. `post` runs all handlers before it returns. Observers are weak: a dead one drops out silently.
class NotificationCenter {
public:
    using Handler = std::function<void(const Notification&)>;

    static NotificationCenter& defaultCenter();

    // Added twice, an observer is called twice. Without an object it hears every sender.
    void addObserver(const std::shared_ptr<void>& observer, Handler handler, const QString& name,
                     const std::shared_ptr<void>& object = nullptr);
    void removeObserver(const std::shared_ptr<void>& observer);
    void removeObserver(const std::shared_ptr<void>& observer, const QString& name);
    void post(const QString& name, const std::shared_ptr<void>& object = nullptr,
              QMap<QString, std::any> userInfo = {});

private:
    struct Registration {
        std::weak_ptr<void> observer;
        Handler handler;
        QString name;
        std::weak_ptr<void> object;
        bool anyObject = true;
        bool removed = false;
    };
    std::list<std::shared_ptr<Registration>> registrations;
};
