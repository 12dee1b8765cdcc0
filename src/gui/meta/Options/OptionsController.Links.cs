/*
 * Connects the link buttons of the options tab to their targets. InitLinks binds the handlers for
 * popups, support and invitations once, during initialization. UpdateWebLinks is separate because
 * its URLs depend on the language, so it runs again whenever the texts are updated.
 */
using Korvat.Core;
using Korvat.Logging;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <content>The buttons that open popups, web pages and the support.</content>
public partial class OptionsController
{
    public Task OnCreditsClick(object sender) => _guiService.ShowCredits();

    public Task OnReedemClick(object sender) => _guiService.ShowReedemPopup();

    public void OnSupportClick(object sender) => _hsService.ShowConversation();

    public void OnFAQClick(object sender) => _hsService.ShowFAQ();

    public Task OnInviteFriends(object sender) => _guiService.WithWaitingPopup(ShareInviteLink);

    private async Task ShareInviteLink()
    {
        // Nothing thrown here reaches WithWaitingPopup: the exception is logged and the task
        // completes normally.
        try
        {
            var links = ServiceLocator.Get<DeepLinkService>();
            // A link that is already there is reused; only an empty one costs a request.
            if (links.DynamicLink.Length == 0)
                await links.RequestInviteURL();
            // Checked again because the request can leave the link empty. Then the share sheet
            // stays closed and only a warning is logged.
            if (links.DynamicLink.Length == 0)
                Log.Warn("Deeplink url is null");
            else
                ShareSheet.Share(
                    Localize(LocalizationKeys.INVITE_SUBJECT),
                    _localizationService.Format(LocalizationKeys.INVITE_TEXT, links.DynamicLink)
                );
        }
        catch (Exception exception)
        {
            Log.Fatal("{0}", exception);
        }
    }

    private void InitLinks()
    {
        Fields.OnCreditsClick.SetOnClickTask(OnCreditsClick);
        Fields.OnReedemClick.SetOnClickTask(OnReedemClick);
        Fields.OnInviteFriends.SetOnClickTask(OnInviteFriends);
        Fields.OnSupportClick.SetOnClick(OnSupportClick);
        Fields.OnFAQClick.SetOnClick(OnFAQClick);
    }

    /// <summary>
    /// SetLink looks up the URL once and keeps it in the click handler, so a language change needs
    /// a new call for each button.
    /// </summary>
    private void UpdateWebLinks()
    {
        Fields.OnTermsOfServiceClick.SetLink(LocalizationKeys.TERMSOFSERVICE_LINK);
        Fields.OnPrivacyPolicyClick.SetLink(LocalizationKeys.PRIVACYPOLICY_LINK);
        Fields.OnPrivacyPolicyClickTapjoy.SetLink(LocalizationKeys.PRIVACYPOLICY_LINK_TAPJOY);
        Fields.OnPrivacyPolicyClickIronSrc.SetLink(LocalizationKeys.PRIVACYPOLICY_LINK_IRONSRC);
    }
}
