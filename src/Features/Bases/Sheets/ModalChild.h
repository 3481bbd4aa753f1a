#pragma once

class ModalViewController;

// A view in a bottom sheet that wants to know its sheet.
class ModalChild {
public:
    virtual ~ModalChild() = default;
    virtual void setModal(ModalViewController*) {}
    virtual void modalWillClose() {}
};
