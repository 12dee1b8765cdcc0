using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.Localization;
using Korvat.Logging;
using Korvat.Utils;
using Talvo.Definitions;
using Talvo.GUI;

namespace Talvo;

/// <summary>Redeems links and typed codes on the server, and provides the player's own invite link.</summary>
public class DeepLinkService : IService
{
    /// <summary>An invite link is this prefix followed by the inviting player's id.</summary>
    public const string InviteBaseUrl = "talvo://deeplink?code=";

    private IHttpService _httpService = null!;
    private GUIService _guiService = null!;

    /// <summary>A link that arrived before the tutorials were completed.</summary>
    private string? _redeemUrl;
    private bool _isAppInitialized;
    private bool _isTutorialCompleted;

    /// <summary>Localization key of the reward message for the last resolved link.</summary>
    private string? messageKey;

    /// <summary>The short invite link; empty until <see cref="RequestInviteURL"/> has succeeded.</summary>
    public string DynamicLink { get; private set; } = "";
    public string InviteLink { get; private set; } = "";

    public void Initialize()
    {
        _httpService = ServiceLocator.Get<IHttpService>();
        _guiService = ServiceLocator.Get<GUIService>();
    }

    public void OnDynamicLink(object sender, string link)
    {
        Log.Debug("[DeeplinkService] Received dynamic link {0}", link);
        _redeemUrl = link;
        ResolvePendingLink();
    }

    public void TutorialCompleted()
    {
        _isTutorialCompleted = true;
        CheckPendingDeeplink();
    }

    public void CheckPendingDeeplink()
    {
        Log.Debug("[DeeplinkService] CheckPendingDeeplink");
        if (!_isTutorialCompleted)
            return;
        _isAppInitialized = true;
        ResolvePendingLink();
    }

    /// <summary>Redeems a link or code and opens its reward popup. Returns null if it is empty, rejected or has no record.</summary>
    public async Task<DeepLink?> GetDeepLinkTarget(string? url)
    {
        Log.Debug("[DeeplinkService] GetDeepLinkTarget {0}", url);
        if (string.IsNullOrEmpty(url))
            return null;
        var response = await _httpService.SendBlocking(
            ServerEndpointGroups.DEEPLINK,
            ServerEndpoints.DEEPLINK_VIEW,
            new() { [ServerFields.URL] = url }
        );
        if (!await response.CheckSuccess(failureTextId: null))
            return null;

        var link = response.GetJson()?[ServerFields.DEEPLINK] is JObject { Count: > 0 } json ? new DeepLink(url, json) : null;
        messageKey = link?.Category switch
        {
            DeepLink.CATEGORY_REFERRAL => LocalizationKeys.DEEPLINKREWARD,
            DeepLink.CATEGORY_REWARD => LocalizationKeys.DEEPLINKINVITEREWARD,
            _ => null,
        };
        if (InventoryService.GetHTTPInventoryChanges(response) is { } changes)
            TaskRunner.Run(OnInventoryUpdated(changes));
        return link;
    }

    /// <summary>Shows the items that a link has granted.</summary>
    public async Task OnInventoryUpdated(InventoryChanges changes)
    {
        var message = messageKey is null ? null : ServiceLocator.Get<LocalizationService>().Localize(messageKey);
        if (changes.SeparatedChangedItems.TryGetValue(InventoryChangeType.DeeplinkAttachment, out var items))
            await _guiService.ShowRewardAsync(changes.Id, items, message);
    }

    /// <summary>Gets the invite links from the server, or builds and registers them if it has none.</summary>
    public async Task RequestInviteURL()
    {
        var response = await Send(ServerEndpoints.DEEPLINK_GETREFERRALCODE, new());
        if (response.GetJson() is not { } json)
        {
            await response.ShowFailure(null);
            return;
        }
        var (url, shortUrl) = (json[ServerFields.URL].AsString(), json[ServerFields.DYNAMIC_LINK].AsString());
        if (url.Length > 0 && shortUrl.Length > 0)
        {
            (InviteLink, DynamicLink) = (url, shortUrl);
            return;
        }
        await RequestDynamicLink();
        response = await Send(
            ServerEndpoints.DEEPLINK_REGISTER,
            new() { [ServerFields.DYNAMIC_LINK] = DynamicLink, [ServerFields.URL] = InviteLink }
        );
        await response.CheckSuccess(failureTextId: null);
    }

    /// <summary>Builds the invite links. <see cref="DynamicLink"/> stays empty if the backend suite cannot shorten the link.</summary>
    public async Task RequestDynamicLink()
    {
        InviteLink = $"{InviteBaseUrl}{ServiceLocator.Get<UserService>().Me.ID}";
        Log.Debug("DYNAMIC LINK long: {0}", InviteLink);
        try
        {
            (DynamicLink, var warnings) = await ServiceLocator.Get<IBackendSuite>().GetShortLinkAsync(InviteLink);
            Log.Debug("DYNAMIC LINK Generated short link {0}", DynamicLink);
            foreach (var warning in warnings)
                Log.Warn("DYNAMIC LINK warning: {0}", warning);
        }
        catch (OperationCanceledException)
        {
            Log.Error("DYNAMIC LINK GetShortLinkAsync was canceled.");
        }
        catch (Exception exception)
        {
            Log.Error("DYNAMIC LINK GetShortLinkAsync encountered an error: {0}", exception);
        }
    }

    private void ResolvePendingLink()
    {
        Log.Debug("[DeeplinkService] _isAppInitialized {0}", _isAppInitialized);
        if (!_isAppInitialized || _redeemUrl is not { } url)
            return;
        _redeemUrl = null;
        TaskRunner.Run(GetDeepLinkTarget(url));
    }

    private Task<KorvatWebResponse> Send(string endpoint, JObject body) => _httpService.Send(ServerEndpointGroups.DEEPLINK, endpoint, body);
}
