using Korvat.Core;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <content>Signs in to and out of the games service. The desktop has no such service, so its template hides the switch.</content>
public partial class PlayerProfileController
{
    private readonly TalvoSocialService _socialService = ServiceLocator.Get<TalvoSocialService>();
    private readonly AccountService _accountService = ServiceLocator.Get<AccountService>();

    private void InitSocialFields()
    {
        Fields.AccountId.Set(Model.UserData.ID);
        Fields.OnSocialClick.SetOnClickTask(OnSocialClick);
        Fields.SocialHeader.Set(LocalizationKeys.OPTIONS_PLAYSERVICEACC);
        _gui.SetSocialCheck(_socialService.IsLoggedIn);
    }

    private Task OnSocialClick(object sender) => _socialService.IsLoggedIn ? SetSocialOffline() : SetSocialOnline();

    private async Task SetSocialOffline()
    {
        await _socialService.SignOut();
        await _accountService.SocialLogout(guid: null);
        _gui.SetSocialCheck(_socialService.IsLoggedIn = false);
    }

    private async Task SetSocialOnline()
    {
        var succeeded = false;
        await _guiService.WithWaitingPopup(async () => succeeded = await _socialService.SignIn() && await LinkAccount());
        _gui.SetSocialCheck(_socialService.IsLoggedIn = succeeded);
        Fields.Name.Set(Model.UserData.Name);
    }

    /// <summary>If the identity already belongs to another account, the player chooses between the two.</summary>
    private async Task<bool> LinkAccount()
    {
        var token = _socialService.UserAuthToken;
        var otherGuid = await _accountService.GetGuidFromAuthToken(token);
        return string.IsNullOrEmpty(otherGuid) || otherGuid == _accountService.Guid
            ? await _accountService.SocialLogin()
            : await _guiService.ShowAccountSelector(Model.UserData, token);
    }
}
