#pragma once

#include "base/Names.h"

// Leads to what the player agrees to, on the web. Without an address there is nothing to press.
class AgreementLinks : public Component {
public:
    Ref<SceneObject> Privacy;
    Ref<SceneObject> Agreement;

    void Enabled() override;
    void GotoPrivacyPolicy();
    void GotoUserAgreement();

    DESCRIBE(AgreementLinks, void, Privacy, Agreement, GotoPrivacyPolicy, GotoUserAgreement)
};
