#pragma once

#include <QWidget>

class StandInCamera;

// Stands beside the host while the scanner runs the stand-in camera. A click holds a sample code up to it.
class SampleCodesWindow : public QWidget {
public:
    SampleCodesWindow(const QString& phone, QWidget* host);
    ~SampleCodesWindow() override;

private:
    void follow(StandInCamera* running);

    StandInCamera* camera = nullptr;
};
