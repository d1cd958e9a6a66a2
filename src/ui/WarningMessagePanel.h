#pragma once

#include "ui/PellPanel.h"

struct WarningMessageContext : BaseContext {
    explicit WarningMessageContext(std::string message) : message(std::move(message)) {}

    std::string message;
};

// The message that slides over everything when an action is refused.
// It removes itself; nobody waits for it.
class WarningMessagePanel : public PellPanel {
public:
    void OnEnter(ContextPtr context) override;
    void EachStep() override;

    DESCRIBE(WarningMessagePanel, PellPanel)

private:
    // Newer ones take the place below.
    void MakeRoomFor(const WarningMessagePanel& newer);

    std::string message;
    // How far it still has to climb.
    float way = 0;
};
