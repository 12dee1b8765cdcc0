using Korvat.Core;
using Korvat.Logging;
using Korvat.Util;
using Stage;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <content>The buttons that open popups, web pages and the support.</content>
public partial class OptionsController
{
    public Task OnCreditsClick(object sender) => _guiService.ShowCredits();

    public Task OnReedemClick(object sender) => _guiService.ShowReedemPopup();

    public void OnTermsOfServiceClick(object sender) => OpenPage(LocalizationKeys.TERMSOFSERVICE_LINK);

    public void OnPrivacyPolicyClick(object sender) => OpenPage(LocalizationKeys.PRIVACYPOLICY_LINK);

    public void OnPrivacyPolicyClickTapjoy(object sender) => OpenPage(LocalizationKeys.PRIVACYPOLICY_LINK_TAPJOY);

    public void OnPrivacyPolicyClickIronSrc(object sender) => OpenPage(LocalizationKeys.PRIVACYPOLICY_LINK_IRONSRC);

    public void OnSupportClick(object sender) => _hsService.ShowConversation();

    public void OnFAQClick(object sender) => _hsService.ShowFAQ();

    public async Task OnInviteFriends(object sender)
    {
        await _guiService.ShowWaitingPopup();
        try
        {
            var links = ServiceLocator.Get<DeepLinkService>();
            if (links.DynamicLink.Length == 0)
                await links.RequestInviteURL();
            if (links.DynamicLink.Length == 0)
                Log.Warn("Deeplink url is null");
            else
                ShareSheet.Share(
                    Localize(LocalizationKeys.INVITE_SUBJECT),
                    FormatUtil.FormatText(Localize(LocalizationKeys.INVITE_TEXT), links.DynamicLink)
                );
        }
        catch (Exception exception)
        {
            Log.Fatal("{0}", exception);
        }
        await _guiService.CloseWaitingPopup();
    }

    private void InitLinks()
    {
        Fields.OnCreditsClick.SetOnClickTask(OnCreditsClick);
        Fields.OnReedemClick.SetOnClickTask(OnReedemClick);
        Fields.OnInviteFriends.SetOnClickTask(OnInviteFriends);
        Fields.OnTermsOfServiceClick.SetOnClick(OnTermsOfServiceClick);
        Fields.OnPrivacyPolicyClick.SetOnClick(OnPrivacyPolicyClick);
        Fields.OnPrivacyPolicyClickTapjoy.SetOnClick(OnPrivacyPolicyClickTapjoy);
        Fields.OnPrivacyPolicyClickIronSrc.SetOnClick(OnPrivacyPolicyClickIronSrc);
        Fields.OnSupportClick.SetOnClick(OnSupportClick);
        Fields.OnFAQClick.SetOnClick(OnFAQClick);
    }

    /// <summary>The address is a localized string, so that each language can have its own page.</summary>
    private void OpenPage(string key) => Application.OpenUrl(Localize(key));
}
