/*
 * Maps objects to the rows of an SQLite file, with a table for each class and a column for each
 * attribute. Assignments and removals gather in `changed` and `removed`; flush writes them into an
 * open transaction, and save commits it and empties both lists. A query flushes first, so it sees
 * what is not saved yet. `known` holds weak references by class name and objectID, through which a
 * fetched row finds the living object that stands for it.
 */
#include "Platform/Foundation/NSManagedObjectContext.h"

#include "Platform/Foundation/PrivateFile.h"
#include "Platform/Foundation/UTF8.h"

#include <QFile>
#include <QSqlError>
#include <QUuid>

namespace {

// Only names from the program reach this: those of a request are looked up among the attributes first.
QString quoted(const QString& name) { return '"' + name + '"'; }

// objectID must come first: flush puts its value first, createTable drops it by position, and
// fetch reads it at 0 and attribute i at i + 1.
QStringList columns(const NSManagedObject& entity) {
    QStringList names{"objectID"};
    for (const auto* attribute : entity.attributes()) names.append(attribute->name);
    return names;
}

QString listed(QStringList names) {
    for (auto& name : names) name = quoted(name);
    return names.join(',');
}

QVariant toColumn(const QVariant& value) {
    if (value.typeId() != QMetaType::QString) return value;
    const auto text = value.toString();
    // As text, SQLite would drop or replace these characters.
    if (text.startsWith(u'\uFEFF') || text.contains(u'\uFFFE') || text.contains(u'\uFFFF')) return text.toUtf8();
    return text.isNull() ? QString("") : text; // the driver would take a null text for no text
}

// A blob is a text that toColumn stored as UTF-8, so it becomes a text again.
QVariant fromColumn(const QVariant& value) {
    return value.typeId() == QMetaType::QByteArray ? UTF8::text(value.toByteArray()) : value;
}

void open(QSqlDatabase& database) {
    const auto path = database.databaseName();
    if (!QFile::exists(path)) PrivateFile::write(path, {}); // SQLite would let others read it
    database.open();
}

// A file that is only busy, or can't be opened, is not damaged.
bool isDamaged(const QSqlDatabase& database) {
    if (!database.isOpen()) return false;
    QSqlQuery check(database);
    if (check.exec("PRAGMA quick_check(1)") && check.next()) return check.value(0) != "ok";
    constexpr int unknownFormat = 1, corrupt = 11, notADatabase = 26;
    // The low byte of an extended SQLite code is its primary code: 267 & 0xff = 11.
    const int code = check.lastError().nativeErrorCode().toInt() & 0xff;
    return code == unknownFormat || code == corrupt || code == notADatabase;
}

}

NSManagedObjectContext::NSManagedObjectContext(const QString& path)
    : database(QSqlDatabase::addDatabase("QSQLITE", QUuid::createUuid().toString())) {
    database.setDatabaseName(path);
    database.setConnectOptions("QSQLITE_BUSY_TIMEOUT=200"); // the user is waiting
    // Held until the constructor ends, so that no other process that takes this lock can replace
    // the file between the check and the move.
    const PrivateFile::Lock lock(path);
    open(database);
    if (!isDamaged(database)) return;
    database.close();
    PrivateFile::setAside(path);
    open(database);
}

NSManagedObjectContext::~NSManagedObjectContext() {
    const auto name = database.connectionName();
    // Qt wants no QSqlDatabase to use a connection that is being removed, so the member lets go of
    // it first.
    database = {};
    QSqlDatabase::removeDatabase(name);
}

void NSManagedObjectContext::insert(const std::shared_ptr<NSManagedObject>& object) {
    // didChange needs this list, else the new object would not be queued.
    object->changes = changed;
    object->didChange();
}

void NSManagedObjectContext::remove(const std::shared_ptr<NSManagedObject>& object) {
    // Without the list, later assignments can't queue the object again and bring its row back. An
    // object that was never written has objectID 0, which SQLite gives to no row here, so its
    // DELETE finds nothing.
    object->changes.reset();
    changed->removeOne(object);
    removed.append(object);
}

bool NSManagedObjectContext::save() {
    if (!flush() || (isInTransaction && !database.commit())) {
        // Some failures have ended the transaction, others have not. All that it held is written again next time.
        database.rollback();
        isInTransaction = false;
        // A rollback undoes CREATE TABLE as well, so the tables must be created anew.
        tables.clear();
        return false;
    }
    isInTransaction = false;
    changed->clear();
    removed.clear();
    return true;
}

// Writes all changes into a transaction that the next save ends, so that queries find them.
bool NSManagedObjectContext::flush() {
    // The lists stay filled until save succeeds, so a second flush repeats the work with the same
    // outcome: rows are deleted or replaced by their objectID.
    if (!hasChanges()) return true;
    if (!isInTransaction) isInTransaction = database.transaction();
    if (!isInTransaction) return false;

    for (const auto& object : removed) {
        if (!createTable(*object) ||
            !run("DELETE FROM " + quoted(object->className()) + " WHERE objectID = ?", {object->objectID}))
            return false;
    }
    for (const auto& object : *changed) {
        const auto names = columns(*object);
        // A null lets SQLite choose the objectID, which is taken over below. From then on the
        // object replaces its own row.
        QVariantList values{object->objectID ? QVariant(object->objectID) : QVariant()};
        for (const auto* attribute : object->attributes()) values.append(attribute->stored());
        // Three columns give "?,?,?," and, with the last comma cut, "?,?,?".
        const auto marks = QString("?,").repeated(names.size()).chopped(1);
        if (!createTable(*object)) return false;
        const auto query = run("INSERT OR REPLACE INTO " + quoted(object->className()) + '(' + listed(names) +
                                   ") VALUES (" + marks + ')',
                               values);
        if (!query) return false;
        object->objectID = query->lastInsertId().toLongLong();
        known[{object->className(), object->objectID}] = object;
    }
    return true;
}

bool NSManagedObjectContext::createTable(const NSManagedObject& entity) {
    if (tables.contains(entity.className())) return true;
    auto names = columns(entity);
    names.removeFirst();
    // Columns without a type keep values as they are bound, with no conversion.
    if (!run("CREATE TABLE IF NOT EXISTS " + quoted(entity.className()) +
             "(objectID INTEGER PRIMARY KEY AUTOINCREMENT," + listed(names) + ')'))
        return false;
    tables.insert(entity.className());
    return true;
}

std::optional<QSqlQuery> NSManagedObjectContext::select(const NSManagedObject& entity, const QString& what,
                                                        const QStringList& names, const NSFetchRequest& request) {
    if (!flush() || !createTable(entity)) return std::nullopt;
    QStringList used = names, conditions, order;
    QVariantList values;
    for (const auto& [name, value] : request.equal) {
        used.append(name);
        // IS also matches NULL with NULL, so an absent text can be searched for; = would find no
        // row.
        conditions.append(quoted(name) + " IS ?");
        values.append(value);
    }
    for (const auto& [name, direction] : request.sort) {
        used.append(name);
        order.append(quoted(name) + (direction == Qt::DescendingOrder ? " DESC" : " ASC"));
    }
    const auto known = columns(entity);
    // SQLite may read an unknown name in double quotes as a string instead of failing, so the
    // names are checked here.
    if (!std::ranges::all_of(used, [&](const auto& name) { return known.contains(name); })) return std::nullopt;

    // A request for isRead equal to false, sorted by objectID descending with limit 5, ends in
    // WHERE "isRead" IS ? ORDER BY "objectID" DESC LIMIT 5.
    auto sql = what + listed(names) + " FROM " + quoted(entity.className());
    if (!conditions.isEmpty()) sql += " WHERE " + conditions.join(" AND ");
    if (!order.isEmpty()) sql += " ORDER BY " + order.join(',');
    if (request.limit > 0) sql += " LIMIT " + QString::number(request.limit);
    return run(sql, values);
}

std::optional<NSManagedObjectContext::Objects>
NSManagedObjectContext::fetch(const NSFetchRequest& request,
                              const std::function<std::shared_ptr<NSManagedObject>()>& make) {
    const auto entity = make();
    auto rows = select(*entity, "SELECT ", columns(*entity), request);
    if (!rows) return std::nullopt;
    const auto table = entity->className();
    Objects objects;
    while (rows->next()) {
        const auto objectID = rows->value(0).toLongLong();
        auto& knownObject = known[{table, objectID}];
        auto object = knownObject.lock();
        // A living object keeps its members as they are, and the row's other values are not read.
        // restore doesn't count as a change, so a fetched object isn't queued.
        if (!object) {
            knownObject = object = make();
            object->objectID = objectID;
            object->changes = changed;
            for (int i = 0; i < object->all.size(); ++i) object->all[i]->restore(fromColumn(rows->value(i + 1)));
        }
        objects.append(object);
    }
    return objects;
}

std::optional<QList<QVariantMap>> NSManagedObjectContext::fetchDistinct(const NSManagedObject& entity,
                                                                        const QStringList& names,
                                                                        const NSFetchRequest& request) {
    auto rows = select(entity, "SELECT DISTINCT ", names, request);
    if (!rows) return std::nullopt;
    QList<QVariantMap> groups;
    while (rows->next()) {
        auto& group = groups.emplaceBack();
        for (int i = 0; i < names.size(); ++i) group[names[i]] = fromColumn(rows->value(i));
    }
    return groups;
}

std::optional<QSqlQuery> NSManagedObjectContext::run(const QString& sql, const QVariantList& values) const {
    if (!database.isOpen()) return std::nullopt;
    QSqlQuery query(database);
    query.setForwardOnly(true); // else it keeps a copy of every row
    if (!query.prepare(sql)) return std::nullopt;
    for (const auto& value : values) query.addBindValue(toColumn(value));
    return query.exec() ? std::optional(std::move(query)) : std::nullopt;
}
