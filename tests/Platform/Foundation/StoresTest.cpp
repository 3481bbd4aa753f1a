/*
 * Checks two stores that live in files: UserDefaults, which keeps values by key, and Keychain,
 * which keeps bytes by service and account. A change is in the file as soon as the call returns,
 * so the tests open a fresh store on the same path to see what an earlier one left. Damage is
 * written over the files directly, and crashes and concurrent use are acted out with forked
 * processes.
 */
#include "Platform/Foundation/Keychain.h"
#include "Platform/Foundation/PrivateFile.h"
#include "Platform/Foundation/UserDefaults.h"

#include <QCoreApplication>
#include <QDir>
#include <QTemporaryDir>
#include <csignal>
#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

namespace {

const QString service = "kit";

// A failed ASSERT_TRUE leaves only this function and not the test that called it, and it needs a
// function that returns void.
void overwrite(const QString& path, const QByteArray& content) {
    QFile file(path);
    ASSERT_TRUE(file.open(QFile::WriteOnly));
    file.write(content);
}

// A file that can't be opened gives the same empty bytes as an empty one.
QByteArray contentOf(const QString& path) {
    QFile file(path);
    return file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
}

// Lets another process write without end, and kills it in the middle of that.
void killWhileWriting(int milliseconds, const std::function<void(int turn)>& write) {
    const auto child = fork();
    if (child == 0) {
        // The loop has no end, so the child can't run on into the parent's part of the test. Only
        // the signal stops it.
        for (int turn = 0;; ++turn) write(turn);
    }
    usleep(useconds_t(milliseconds * 1000));
    kill(child, SIGKILL);
    // Waits until the child is really gone, so that nothing writes any more when the caller looks
    // at the files.
    waitpid(child, nullptr, 0);
}

}

TEST(UserDefaultsTest, KeepsEachKindOfValueAcrossLaunches) {
    const QTemporaryDir folder;
    const auto path = folder.filePath("app/defaults");
    // Every line opens the file anew, so each write has to keep what the earlier ones stored.
    UserDefaults(path).set("text", "đ");
    UserDefaults(path).set("flag", true);
    UserDefaults(path).set("number", 3);
    // The length is given because the zero byte would otherwise end the literal.
    UserDefaults(path).set("bytes", QByteArray("\0\xff", 2));
    UserDefaults(path).set("gone", "soon");
    UserDefaults(path).remove("gone");

    const UserDefaults defaults(path);
    EXPECT_EQ(defaults.string("text"), "đ");
    EXPECT_TRUE(defaults.object("flag").isTrue());
    EXPECT_EQ(defaults.object("number"), 3);
    EXPECT_EQ(defaults.data("bytes"), QByteArray("\0\xff", 2));
    // A text isn't handed out as bytes: `data` answers only for a value that was stored as bytes.
    EXPECT_EQ(defaults.data("text"), std::nullopt);
    EXPECT_TRUE(defaults.object("gone").isUndefined());
    EXPECT_EQ(QFile::permissions(path) & (QFile::ReadGroup | QFile::ReadOther), 0);
}

TEST(UserDefaultsTest, ConvertsForTextsAndTruthValues) {
    // Numbers and truth values turn into texts, with true as "1" and false as "0". Bytes and an
    // undefined value give no text and count as false, even the bytes that spell 1.
    const struct {
        QCborValue value;
        std::optional<QString> text;
        bool truth;
    } cases[]{
        {"YES", "YES", true}, {"true", "true", true}, {"1", "1", true}, {"no", "no", false},
        {"", "", false},      {5, "5", true},         {0, "0", false},  {1.5, "1.5", true},
        {true, "1", true},    {false, "0", false},    {{}, {}, false},  {QByteArray("1"), {}, false},
    };
    for (const auto& test : cases) {
        SCOPED_TRACE(qPrintable(test.value.toDiagnosticNotation()));
        EXPECT_EQ(UserDefaults::text(test.value), test.text);
        EXPECT_EQ(UserDefaults::truth(test.value), test.truth);
    }
}

TEST(UserDefaultsTest, StartsEmptyAfterAnyDamageAndSaysSoOnce) {
    const QTemporaryDir folder;
    const auto path = folder.filePath("defaults");
    UserDefaults(path).set("token", "secret");
    const auto whole = contentOf(path);
    for (qsizetype i = 0; i < whole.size(); ++i) {
        auto flipped = whole;
        // Flips one bit per byte and moves through the bit positions, since % binds before <<:
        // byte 10 has bit 2 flipped.
        flipped[i] = char(flipped[i] ^ (1 << i % 8));
        // Two kinds of damage for each position: the file cut to its first i bytes, which is an
        // empty file for 0, and the whole file with one bit changed.
        for (const auto& damaged : {whole.left(i), flipped}) {
            overwrite(path, damaged);
            testing::internal::CaptureStderr();
            EXPECT_EQ(UserDefaults(path).string("token"), std::nullopt) << i;
            EXPECT_EQ(UserDefaults(path).string("token"), std::nullopt) << i;
            // The two opens above may print one line between them. The first has to deal with the
            // damaged file, or the second would complain again.
            EXPECT_EQ(std::ranges::count(testing::internal::GetCapturedStderr(), '\n'), 1) << i;
        }
    }
}

TEST(KeychainTest, KeepsItemsByServiceAndAccount) {
    const QTemporaryDir folder;
    {
        // The block ends this keychain before the next one opens, so the checks below read what
        // reached the file.
        Keychain keychain(folder.path());
        EXPECT_EQ(keychain.set(service, "token", "old"), Keychain::Status::ok);
        EXPECT_EQ(keychain.set(service, "token", "new"), Keychain::Status::ok);
        EXPECT_EQ(keychain.set("other", "token", "theirs"), Keychain::Status::ok);
        EXPECT_EQ(keychain.set(service, "gone", "soon"), Keychain::Status::ok);
        EXPECT_EQ(keychain.remove(service, "gone"), Keychain::Status::ok);
        EXPECT_EQ(keychain.remove(service, "gone"), Keychain::Status::notFound);
    }
    Keychain keychain(folder.path());
    QByteArray data;
    EXPECT_EQ(keychain.find(service, "token", &data), Keychain::Status::ok);
    // Shows that the second `set` replaced the first, and that the same account under "other" left
    // this item alone.
    EXPECT_EQ(data, "new");
    EXPECT_EQ(keychain.find(service, "gone"), Keychain::Status::notFound);
}

TEST(KeychainTest, RefusesAFileThatWasTamperedWith) {
    const struct {
        const char* what;
        // Takes the file's bytes by value and returns them altered. Where a comma is used, the
        // left side changes one byte of the copy and the right side gives back the whole copy.
        std::function<QByteArray(QByteArray)> tamper;
    } cases[]{
        {"a bit of the content", [](QByteArray file) { return file[20] = file[20] ^ 1, file; }},
        {"a bit of the tag", [](QByteArray file) { return file.back() = file.back() ^ 1, file; }},
        {"the mark", [](QByteArray file) { return file[3] = '2', file; }},
        {"cut short", [](QByteArray file) { return file.left(10); }},
        {"cut to nothing", [](QByteArray) { return QByteArray(); }},
        {"another text", [](QByteArray) { return QByteArray("{\"token\":\"mine\"}"); }},
    };
    for (const auto& test : cases) {
        SCOPED_TRACE(test.what);
        const QTemporaryDir folder;
        const auto path = folder.filePath("keychain");
        Keychain(folder.path()).set(service, "token", "secret");
        const auto tampered = test.tamper(contentOf(path));
        overwrite(path, tampered);

        testing::internal::CaptureStderr();
        Keychain keychain(folder.path());
        // A refused file counts as an empty keychain: the item is missing, the lookup itself
        // doesn't fail, and the store can be written again at once.
        EXPECT_EQ(keychain.find(service, "token"), Keychain::Status::notFound);
        EXPECT_NE(testing::internal::GetCapturedStderr().find("tampered"), std::string::npos);
        EXPECT_EQ(contentOf(path + ".refused"), tampered);
        EXPECT_EQ(keychain.set(service, "token", "again"), Keychain::Status::ok);
        EXPECT_EQ(Keychain(folder.path()).find(service, "token"), Keychain::Status::ok);
    }
}

TEST(KeychainTest, ReportsAWriteThatFails) {
    const QTemporaryDir folder;
    Keychain keychain(folder.path());
    keychain.set(service, "token", "old");
    // No file can take the place of a folder.
    QFile::remove(folder.filePath("keychain"));
    QDir(folder.path()).mkpath("keychain/full");

    EXPECT_EQ(keychain.set(service, "token", "new"), Keychain::Status::failed);
    QByteArray data;
    keychain.find(service, "token", &data);
    // The file is gone by now, so this value comes from memory. A failed `set` leaves the old
    // value there, whereas the failed `remove` below takes the item away all the same.
    EXPECT_EQ(data, "old");
    EXPECT_EQ(keychain.remove(service, "token"), Keychain::Status::failed);
    EXPECT_EQ(keychain.find(service, "token"), Keychain::Status::notFound);
}

TEST(StoresTest, KilledWhileWritingTheyOpenWithTheOldOrTheNewValue) {
    const QTemporaryDir folder;
    const auto path = folder.filePath("defaults");
    // One letter repeated 50000 times, a different one from turn to turn: turn 27 gives "b". A
    // value cut short has the wrong size, and a mix of two turns has more than one letter.
    const auto value = [](int turn) { return QString(50000, QChar('a' + turn % 26)); };
    // The size is compared first, so that `text[0]` isn't read from an empty text.
    const auto isWhole = [&](const QString& text) { return text.size() == 50000 && text.count(text[0]) == 50000; };
    // Both stores need a value before the first kill, which may come before the child has written
    // anything.
    UserDefaults(path).set("key", value(0));
    Keychain(folder.path()).set(service, "key", value(0).toUtf8());

    for (int i = 0; i < 20; ++i) {
        // The wait grows from 5 to 24 milliseconds, so that the kills land at different points of
        // a write.
        killWhileWriting(5 + i, [&](int turn) {
            UserDefaults(path).set("key", value(turn));
            Keychain(folder.path()).set(service, "key", value(turn).toUtf8());
        });
        QByteArray data;
        EXPECT_TRUE(isWhole(UserDefaults(path).string("key").value_or("?")));
        EXPECT_EQ(Keychain(folder.path()).find(service, "key", &data), Keychain::Status::ok);
        EXPECT_TRUE(isWhole(data));
    }
}

TEST(StoresTest, ASecondProcessNeitherLosesNorRevivesWhatTheFirstChanged) {
    const QTemporaryDir folder;
    const auto path = folder.filePath("defaults");
    UserDefaults(path).set("token", "secret");
    Keychain(folder.path()).set(service, "token", "secret");
    // Both pairs are opened before anything changes, so the second of each starts out knowing the
    // token that the first then removes.
    UserDefaults first(path), second(path);
    Keychain firstKeychain(folder.path()), secondKeychain(folder.path());

    first.remove("token");
    first.set("phone", "0901234567");
    // Must add its own key to what the file holds now. Writing out everything it read at the start
    // would bring the token back and lose the phone.
    second.set("language", "en");
    EXPECT_EQ(UserDefaults(path).string("token"), std::nullopt);
    EXPECT_EQ(UserDefaults(path).string("phone"), "0901234567");
    second.remove("phone"); // which it has never seen
    EXPECT_EQ(UserDefaults(path).string("phone"), std::nullopt);

    firstKeychain.remove(service, "token");
    firstKeychain.set(service, "device key", "key");
    // The same trap for the keychain: this write must neither revive the token nor drop the device
    // key.
    secondKeychain.set(service, "other", "value");
    EXPECT_EQ(Keychain(folder.path()).find(service, "token"), Keychain::Status::notFound);
    EXPECT_EQ(Keychain(folder.path()).find(service, "device key"), Keychain::Status::ok);
}

TEST(StoresTest, ProcessesThatStartAtOnceKeepEveryItem) {
    const QTemporaryDir home;
    // This folder isn't there yet, so the processes also compete to create it.
    const auto folder = home.filePath("app");
    constexpr int processes = 4, items = 20;
    QList<pid_t> children;
    for (int process = 0; process < processes; ++process) {
        children.append(fork());
        // The parent goes on to fork the next child, while a child falls through to the writing
        // below.
        if (children.last() != 0) continue;
        UserDefaults defaults(folder + "/defaults");
        Keychain keychain(folder);
        // Deals the items out without overlap: process 1 writes 1, 5, 9, 13 and 17.
        for (int item = process; item < items; item += processes) {
            keychain.set(service, QString::number(item), "value");
            defaults.set(QString::number(item), true);
        }
        // Ends the child without running destructors. A normal return would delete the temporary
        // folder under the other processes and go on with the remaining tests.
        _exit(0);
    }
    for (const auto child : children) waitpid(child, nullptr, 0);
    for (int item = 0; item < items; ++item) {
        EXPECT_TRUE(UserDefaults(folder + "/defaults").boolean(QString::number(item))) << item;
        EXPECT_EQ(Keychain(folder).find(service, QString::number(item)), Keychain::Status::ok) << item;
    }
}

TEST(StoresTest, TheyFollowAHostThatNamesItselfLate) {
    const auto name = QCoreApplication::applicationName();
    // The pair holds copies, which the last line of the test assigns back, so that later tests
    // find the standard stores as they were.
    const std::pair before(UserDefaults::standard(), Keychain::standard());
    QCoreApplication::setApplicationName("one host");
    UserDefaults::standard().set("mine", true);
    Keychain::standard().set(service, "mine", "secret");
    // Goes to another name first and then back, so the item has to be missing under the one and
    // found again under the other.
    for (const bool isSame : {false, true}) {
        QCoreApplication::setApplicationName(isSame ? "one host" : "another host");
        EXPECT_EQ(UserDefaults::standard().boolean("mine"), isSame);
        EXPECT_EQ(Keychain::standard().find(service, "mine") == Keychain::Status::ok, isSame);
    }
    // The name comes back before the stores do, because `standard` goes by the name at the time of
    // the call.
    QCoreApplication::setApplicationName(name);
    std::tie(UserDefaults::standard(), Keychain::standard()) = before;
}

// Taken before `main` makes the application.
static const auto earlyFolder = PrivateFile::dataFolder();

TEST(StoresTest, TheFolderIsTheHostsOwnBeforeThereIsAnApplication) {
    // Compares the last two parts of the path. The folder was worked out while statics were
    // initialised, and must already carry the name that Qt reports once the application exists.
    EXPECT_EQ(earlyFolder.section('/', -2), QCoreApplication::applicationName() + "/ZuvelaPaySDK");
}
