/*
 * Opens the privacy policy and the user agreement from the service settings, and on being enabled
 * shows each link only if its setting passes as a web address.
 */
#include "services/AgreementLinks.h"

#include "services/Services.h"

COMPONENT(AgreementLinks)

void AgreementLinks::Enabled() {
    const ServiceSettings& settings = GetWorld().Get<Services>().settings;
    Privacy->SetActive(IsWebAddress(settings.privacyPolicy));
    Agreement->SetActive(IsWebAddress(settings.userAgreement));
}

void AgreementLinks::GotoPrivacyPolicy() {
    const Services& services = GetWorld().Get<Services>();
    services.OpenPage(services.settings.privacyPolicy);
}

void AgreementLinks::GotoUserAgreement() {
    const Services& services = GetWorld().Get<Services>();
    services.OpenPage(services.settings.userAgreement);
}
