#include "Panel.h"

#include "Backend/Backend.h"
#include "Devices/StandInSensor.h"
#include "Platform/Devices/CameraPermission.h"
#include "Platform/Devices/Reachability.h"
#include "SamplePush.h"
#include "Supports/DeviceKeys/EncryptUtils.h"
#include "Supports/Theme/ZPColor.h"
#include "ZuvelaPay.h"

#include <QCheckBox>
#include <QComboBox>
#include <QFormLayout>
#include <QLabel>
#include <QMenu>
#include <QPushButton>
#include <QSpinBox>
#include <QTime>

const QStringList& Panel::tenants() {
    static const QStringList tenants{"ZUVELAPAY", "PELTOPAY", "AELTRO_APP", "AELTRO_WEB", "ZUVELAJOY", "PARTNER"};
    return tenants;
}

Panel::Panel(Backend& backend, QWidget* phone)
    : QWidget(phone, Qt::Tool), backend(backend), form(new QFormLayout(this)) {
    setWindowTitle("Behind the scenes");
    setAttribute(Qt::WA_ShowWithoutActivating);
    setFixedWidth(340);
    form->setContentsMargins(16, 4, 16, 16);
    addSession();
    addOrders();
    addPhone();
    addEvents();
    addHeading("The kit's last answer");
    answer = new QLabel("Nothing yet");
    answer->setTextFormat(Qt::PlainText);
    answer->setWordWrap(true);
    answer->setAlignment(Qt::AlignTop);
    answer->setMinimumHeight(64);
    form->addRow(answer);
    resize(width(), heightForWidth(width()));
}

void Panel::addSession() {
    addHeading("Session of the next flow");
    tenant = addChoice("Tenant", tenants(), [](int) { ZPColor::forgetTenant(); });
    language = addChoice("Language", {"vi", "en"});
    QStringList users;
    for (const auto& user : allUsers) users += user.name;
    addChoice("User", users, [this](int index) { setUser(allUsers[size_t(index)].user); });
    isFirstStart = new QCheckBox("First start of the app");
    form->addRow(QString(" "), isFirstStart);
    addNote("The PIN, every OTP and the password are <b>123456</b>. The home of ZUVELAPAY and PELTOPAY has no Back: "
            "log out in its last tab.");
}

// All users have one phone number, so the kit can't tell that what it holds is another's.
void Panel::setUser(User user) {
    backend.setUser(user);
    ZPay::shared()->LINKED_BANK.reset();
    EncryptUtils::clearBiometric(false);
}

void Panel::addOrders() {
    addHeading("Orders and top-ups");
    orderAmount = new QSpinBox;
    orderAmount->setRange(0, 2'000'000'000);
    orderAmount->setGroupSeparatorShown(true);
    orderAmount->setValue(100'000);
    form->addRow("Amount", orderAmount);
    addNote("The last two digits of any amount choose how its payment ends: <b>01</b>, <b>02</b> refused, <b>03</b> "
            "failed, <b>04</b> pending for a while, <b>05</b> pending for good, <b>06</b> to <b>08</b> paid without "
            "a clear answer. All others succeed.");
}

void Panel::addPhone() {
    addHeading("Phone");
    addChoice("Network", {"on", "off"}, [](int index) { Reachability::provider = [index] { return index == 0; }; });
    addChoice("Face ID", {"none", "agrees", "refuses"}, [](int index) {
        const auto answer = index == 1 ? LAContext::success : LAContext::authenticationFailed;
        LAContext::sensor = index == 0 ? nullptr : std::make_shared<StandInSensor>(answer);
    });
    auto* camera = addChoice("Camera", {"allowed", "not yet asked", "refused"}, [](int index) {
        using enum CameraPermission::Status;
        CameraPermission::status = [index] { return std::array{authorized, notDetermined, denied}[size_t(index)]; };
    });
    CameraPermission::request = [camera](const auto& answer) {
        camera->setCurrentText("allowed");
        answer(true);
    };
    addNote("To pay by Face ID, switch it on beside the PIN of a payment.");
}

void Panel::addEvents() {
    addHeading("While the kit is open");
    auto* pushes = new QMenu(this);
    for (const auto& push : SamplePush::all())
        pushes->addAction(push.name, [&push] { ZPay::shared().broadcastNotification(push.payload()); });
    auto* push = new QPushButton("Push a message");
    push->setMenu(pushes);
    auto* expire = new QPushButton("Expire the token");
    connect(expire, &QPushButton::clicked, this, [this] {
        backend.expire(token());
        ++expiredTokens;
    });
    auto* buttons = new QHBoxLayout;
    buttons->addWidget(push);
    buttons->addWidget(expire);
    form->addRow(buttons);
    addNote("Only the tenant ZUVELAPAY hears pushed messages. The kit learns of an expired token at its next request.");
}

void Panel::addHeading(const QString& text) {
    auto* heading = new QLabel(text);
    heading->setStyleSheet("font-weight: 600; margin-top: 12px");
    heading->setIndent(0);
    form->addRow(heading);
}

void Panel::addNote(const QString& text) {
    auto* note = new QLabel(text);
    note->setWordWrap(true);
    note->setStyleSheet("color: #6B6475");
    form->addRow(note);
}

QComboBox* Panel::addChoice(const QString& name, const QStringList& items, std::function<void(int)> onChoice) {
    auto* choice = new QComboBox;
    choice->addItems(items);
    if (onChoice) connect(choice, &QComboBox::currentIndexChanged, this, std::move(onChoice));
    form->addRow(name, choice);
    return choice;
}

ZPay::Texts Panel::session() const {
    return {{"phone", "0901234567"},
            {"accessToken", token()},
            {"clientKey", Backend::clientKey},
            {"baseUrl", backend.url()},
            {"tenantId", tenant->currentText()},
            {"language", language->currentText()},
            {"versionApp", "1.0"},
            {"isFirstInitZPApp", isFirstStart->isChecked() ? "11" : "0"}};
}

int Panel::amount() const { return orderAmount->value(); }
void Panel::setTenant(const QString& tenantId) { tenant->setCurrentText(tenantId); }
void Panel::showAnswer(const QString& text) {
    answer->setText(QTime::currentTime().toString() + "  " + text.simplified());
}
