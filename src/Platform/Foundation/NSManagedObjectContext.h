#pragma once

#include "Platform/Foundation/NSManagedObject.h"

#include <QSet>
#include <QSqlDatabase>
#include <QSqlQuery>
#include <map>

// Which objects to fetch, and in which order. `equal` names attributes and the values that they must have; "objectID"
// sorts by age.
struct NSFetchRequest {
    QList<std::pair<QString, QVariant>> equal;
    QList<std::pair<QString, Qt::SortOrder>> sort;
    int limit = 0; // none
};

// The objects of one SQLite file. What was inserted, changed or removed shows in every fetch at once, and lasts once it
// is saved. The same row always gives the same object.
class NSManagedObjectContext {
public:
    explicit NSManagedObjectContext(const QString& path);
    ~NSManagedObjectContext();
    NSManagedObjectContext(const NSManagedObjectContext&) = delete;

    template <class T> std::shared_ptr<T> insert() {
        const auto object = std::make_shared<T>();
        insert(object);
        return object;
    }
    void remove(const std::shared_ptr<NSManagedObject>& object);

    bool hasChanges() const { return !changed->isEmpty() || !removed.isEmpty(); }
    // After a failure all changes wait for the next save.
    bool save();

    // Nothing when the fetch fails, also for a name that is no attribute.
    template <class T> std::optional<QList<std::shared_ptr<T>>> fetch(const NSFetchRequest& request = {}) {
        const auto found = fetch(request, [] { return std::make_shared<T>(); });
        if (!found) return std::nullopt;
        QList<std::shared_ptr<T>> objects;
        for (const auto& object : *found) objects.append(std::static_pointer_cast<T>(object));
        return objects;
    }
    // The different values that some attributes have together.
    template <class T>
    std::optional<QList<QVariantMap>> fetchDistinct(const QStringList& names, const NSFetchRequest& request = {}) {
        return fetchDistinct(T(), names, request);
    }

private:
    using Objects = QList<std::shared_ptr<NSManagedObject>>;

    void insert(const std::shared_ptr<NSManagedObject>& object);
    std::optional<Objects> fetch(const NSFetchRequest& request,
                                 const std::function<std::shared_ptr<NSManagedObject>()>& make);
    std::optional<QList<QVariantMap>> fetchDistinct(const NSManagedObject& entity, const QStringList& names,
                                                    const NSFetchRequest& request);
    std::optional<QSqlQuery> select(const NSManagedObject& entity, const QString& what, const QStringList& names,
                                    const NSFetchRequest& request);
    std::optional<QSqlQuery> run(const QString& sql, const QVariantList& values = {}) const;
    bool createTable(const NSManagedObject& entity);
    bool flush();

    QSqlDatabase database;
    bool isInTransaction = false;
    QSet<QString> tables;
    std::shared_ptr<Objects> changed = std::make_shared<Objects>();
    Objects removed;
    std::map<std::pair<QString, qint64>, std::weak_ptr<NSManagedObject>> known;
};
