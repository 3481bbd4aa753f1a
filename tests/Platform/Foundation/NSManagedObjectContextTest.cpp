/*
 * Checks an object store over an SQLite file, in which objects are inserted or fetched through a
 * context, changed through their attributes and written by `save`. The fixture gives each test a
 * temporary folder and an open context. `reopen` replaces that context with a new one on the same
 * path, so what is fetched afterwards comes from the file alone, while fetches before it also see
 * unsaved changes.
 */
#include "Platform/Foundation/NSManagedObjectContext.h"

#include <QFile>
#include <QTemporaryDir>
#include <gtest/gtest.h>

namespace {

class Message : public NSManagedObject {
public:
    Attribute<std::optional<QString>> text{this, "text"};
    Attribute<std::optional<QString>> group{this, "group"}; // a word of SQL
    Attribute<bool> isRead{this, "isRead"};
};

class NSManagedObjectContextTest : public testing::Test {
protected:
    std::shared_ptr<Message> add(const QString& text, const std::optional<QString>& group = {}) {
        const auto message = context->insert<Message>();
        message->text = text;
        message->group = group;
        return message;
    }
    // Sorting by objectID gives the order of insertion. A failed fetch becomes the single text
    // "failed", to tell it from one that found nothing.
    QStringList texts(const NSFetchRequest& request = {.sort = {{"objectID", Qt::AscendingOrder}}}) {
        QStringList found;
        const auto messages = context->fetch<Message>(request);
        if (!messages) return {"failed"};
        for (const auto& message : *messages) found.append(message->text.value().value_or("none"));
        return found;
    }
    void reopen() {
        // The old context has to go first: the assignment below builds the new one before it would
        // release the old, and both would have the file open at once.
        context.reset();
        context = std::make_unique<NSManagedObjectContext>(path);
    }

    // The order of these members matters: each is built from the one before it, and the context
    // closes before the folder is deleted. The folder "kit" isn't there yet, so the context has to
    // make it.
    const QTemporaryDir folder;
    const QString path = folder.filePath("kit/messages");
    std::unique_ptr<NSManagedObjectContext> context = std::make_unique<NSManagedObjectContext>(path);
};

}

TEST_F(NSManagedObjectContextTest, KeepsWhatWasSaved) {
    add("saved", "")->isRead = true;
    EXPECT_TRUE(context->save());
    EXPECT_FALSE(context->hasChanges());
    EXPECT_EQ(QFile::permissions(path) & (QFile::ReadGroup | QFile::ReadOther), 0);
    add("not saved");
    EXPECT_EQ(texts(), QStringList({"saved", "not saved"}));

    reopen();
    const auto messages = context->fetch<Message>();
    ASSERT_EQ(messages->size(), 1);
    EXPECT_EQ(messages->first()->text.value(), "saved");
    // An empty text comes back as an empty text and not as an absent one.
    EXPECT_EQ(messages->first()->group.value(), "");
    EXPECT_TRUE(messages->first()->isRead);
    EXPECT_FALSE(context->hasChanges());
}

TEST_F(NSManagedObjectContextTest, OneRowIsOneObject) {
    const auto message = add("one");
    context->save();
    const auto again = context->fetch<Message>({.equal = {{"text", "one"}}})->first();
    // Compares pointers: fetching a row that is already held gives the same object, so a change
    // made through one variable is seen through the other.
    EXPECT_EQ(again, message);

    again->text = "changed";
    // The new text isn't saved yet, but the fetch has to find the object by it.
    EXPECT_EQ(texts({.equal = {{"text", "changed"}}}), QStringList("changed"));
    context->save();
    again->text = "changed"; // the same value, and a change nevertheless
    EXPECT_TRUE(context->hasChanges());

    context->remove(again);
    EXPECT_EQ(texts(), QStringList());
    again->isRead = true; // has no effect on what is gone
    context->save();
    reopen();
    EXPECT_EQ(texts(), QStringList());
}

TEST_F(NSManagedObjectContextTest, FindsSortsAndLimits) {
    add("a", "x");
    add("b");
    add("c", "x");
    // A null QString inside an optional is still a text. It counts as an empty one below, and only
    // "b" has no group at all.
    add("O'Brien\" OR 1=1 --", QString());
    // Values are compared as they stand, with their quotes and in their case, so "X" doesn't find
    // "x". A key that isn't an attribute's name makes the fetch fail.
    const std::tuple<NSFetchRequest, QStringList> cases[]{
        {{.equal = {{"group", "x"}}, .sort = {{"objectID", Qt::DescendingOrder}}}, {"c", "a"}},
        {{.equal = {{"group", "X"}}}, {}},
        {{.equal = {{"group", "x"}, {"text", "a"}}}, {"a"}},
        {{.equal = {{"group", QVariant()}}}, {"b"}},
        {{.equal = {{"group", QString()}}}, {"O'Brien\" OR 1=1 --"}},
        {{.equal = {{"text", "O'Brien\" OR 1=1 --"}}}, {"O'Brien\" OR 1=1 --"}},
        {{.sort = {{"text", Qt::DescendingOrder}}, .limit = 2}, {"c", "b"}},
        {{.equal = {{"text\" = 1 OR \"text", "a"}}}, {"failed"}},
        {{.sort = {{"text; DROP TABLE Message", Qt::AscendingOrder}}}, {"failed"}},
    };
    for (size_t i = 0; i < std::size(cases); ++i) {
        EXPECT_EQ(texts(std::get<0>(cases[i])), std::get<1>(cases[i])) << i;
    }
    // An absent group, an empty one and "x" are three different values, sorted in that order, and
    // the two rows with "x" give one entry.
    EXPECT_EQ(
        context->fetchDistinct<Message>({"group"}, {.sort = {{"group", Qt::AscendingOrder}}}),
        QList<QVariantMap>({{{"group", QVariant(QMetaType::fromType<QString>())}}, {{"group", ""}}, {{"group", "x"}}}));
    EXPECT_EQ(context->fetchDistinct<Message>({"*"}), std::nullopt);
}

TEST_F(NSManagedObjectContextTest, AFailedSaveLosesNothing) {
    add("first");
    context->save();
    {
        // Another process holds the file.
        auto other = QSqlDatabase::addDatabase("QSQLITE", "other");
        other.setDatabaseName(path);
        other.open();
        // The transaction belongs to the connection and not to this short-lived query, so the file
        // stays locked until the ROLLBACK.
        QSqlQuery(other).exec("BEGIN EXCLUSIVE");
        add("second");
        EXPECT_FALSE(context->save());
        EXPECT_TRUE(context->hasChanges());
        const NSManagedObjectContext late(path); // must not take a busy file for a damaged one
        QSqlQuery(other).exec("ROLLBACK");
    }
    // Qt wants the objects that use a connection gone before it is removed, which is why `other`
    // lives in a block of its own.
    QSqlDatabase::removeDatabase("other");
    // "second" isn't added again: the failed save has kept it as a pending change.
    EXPECT_TRUE(context->save());
    reopen();
    EXPECT_EQ(texts(), QStringList({"first", "second"}));
}

TEST_F(NSManagedObjectContextTest, WithoutAFileItFailsAndGoesOn) {
    NSManagedObjectContext context(folder.path()); // a folder can't be opened as a file
    EXPECT_EQ(context.fetch<Message>(), std::nullopt);
    context.insert<Message>();
    EXPECT_FALSE(context.save());
}

TEST_F(NSManagedObjectContextTest, ADamagedFileIsSetAsideForANewOne) {
    for (const int position : {0, 100, 4096}) { // the file's header, the list of tables, the rows
        add("old");
        context->save();
        context.reset();
        QFile file(path);
        ASSERT_TRUE(file.open(QFile::ReadWrite) && file.seek(position));
        file.write(QByteArray(16, 'x'));
        file.close();

        testing::internal::CaptureStderr();
        reopen();
        EXPECT_NE(testing::internal::GetCapturedStderr().find("damaged"), std::string::npos) << position;
        // Shows that the damaged file was kept under this name, and clears the name for the next
        // round.
        EXPECT_TRUE(QFile::remove(path + ".refused")) << position;
        add("new");
        EXPECT_TRUE(context->save()) << position;
        // From the second round on, the damaged file also held the "new" of the round before,
        // which must be gone as well.
        EXPECT_EQ(texts(), QStringList("new")) << position;
    }
}

TEST_F(NSManagedObjectContextTest, KeepsEveryCharacter) {
    // U+FFFF and U+FFFE are noncharacters and U+FEFF is the byte order mark, which a conversion
    // may drop at the start of a text. The lookups below send them through the query's values too.
    const QStringList odd{QString("a") + QChar(0xFFFF), QChar(0xFFFE) + QString("b"), QChar(0xFEFF) + QString("c")};
    for (const auto& text : odd) add(text);
    context->save();
    reopen();
    EXPECT_EQ(texts(), odd);
    for (const auto& text : odd) EXPECT_EQ(texts({.equal = {{"text", text}}}), QStringList(text));
}
