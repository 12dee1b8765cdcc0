using System.Net;
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.Localization;
using Korvat.Model;
using Korvat.Utils;
using Stage;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.GUI.Plain;

namespace Talvo.GUI;

/// <content>Message, confirmation and error popups. They stack.</content>
public partial class GUIService
{
    private const float WAITING_POPUP_DELAY = 0.5f;

    private Board? _waitingPopup;

    /// <summary>The text of the topmost message or question that is waiting for the player, or null.</summary>
    internal string? OpenMessage => Notice.Top?.Text;

    /// <summary>Repeated calls share one popup.</summary>
    public virtual Task ShowWaitingPopup()
    {
        if (!_waitingPopup.Exists())
        {
            _waitingPopup = Board.Show("Waiting", ErrorHandler.LocalizeOrDefault("PleaseWaitMsg", ""));
            TaskRunner.Run(ShowAfterDelay(_waitingPopup.SceneObject), continueOnCapturedContext: true);
        }
        return Task.CompletedTask;
    }

    public virtual Task CloseWaitingPopup()
    {
        _waitingPopup?.Close();
        _waitingPopup = null;
        return Task.CompletedTask;
    }

    /// <param name="message">Localized text.</param>
    /// <param name="needCloseButton">False shows a popup that cannot be closed.</param>
    public virtual async Task PopupMessage(string message, bool needCloseButton) => await Notice.Ask(message, needCloseButton ? 1 : 0);

    public virtual Task<bool> ShowYesNoPopup(string text) => Notice.Ask(text, 2);

    /// <summary>Shows the server or network error of a response.</summary>
    /// <param name="additionalInfo">Describes the failed action.</param>
    public Task PopupResponseError(KorvatWebResponse response, string? additionalInfo, bool needCloseButton)
    {
        var code = response.Content?.Data is JObject json ? (TalvoServerErrorCode)(int)json[ServerFields.ERROR_CODE] : default;
        var isFinal = code is TalvoServerErrorCode.InvalidAccessToken or TalvoServerErrorCode.ClientNotActive;
        return PopupResponseError(response.StatusCode, response.Content, additionalInfo, needCloseButton && !isFinal);
    }

    public async Task PopupResponseError(
        HttpStatusCode statusCode,
        HttpResponseContent? content,
        string? additionalInfo,
        bool needCloseButton
    )
    {
        var text = await ErrorHandler.CreateNetworkErrorMessage(statusCode, content);
        await PopupMessage(string.IsNullOrEmpty(additionalInfo) ? text : $"{text} {additionalInfo}", needCloseButton);
    }

    public Task PopupDataLoaderException(DataLoaderException e) =>
        e switch
        {
            { KorvatResponse: { } response } => PopupResponseError(response, null, needCloseButton: true),
            { EngineResponse: { } transfer } => PopupResponseError(
                (HttpStatusCode)transfer.ResponseCode,
                null,
                transfer.Error,
                needCloseButton: true
            ),
            _ => PopupMessage(e.Message, needCloseButton: true),
        };

    public Task PopupClientError(TalvoClientError code) => PopupMessage(code.ToLocalizedString(), needCloseButton: true);

    /// <summary>Completes when the popup is closed; the player may have bought the missing currency by then.</summary>
    public virtual Task ShowNotEnoughMoneyOrBuyMore(BuyableBalanceData balanceData, int priceType, int amount) =>
        PopupMessage(ErrorHandler.LocalizeOrDefault(LocalizationKeys.FAILEDBUYITEM, ""), needCloseButton: true);

    /// <summary>Lists the received items.</summary>
    /// <param name="id">The item that the reward belongs to, or 0.</param>
    public virtual Task ShowRewardAsync(uint id, IReadOnlyDictionary<uint, int> changedItems, bool forceShowPopup) =>
        changedItems.Count > 0 ? PopupMessage(FormatItems(changedItems), needCloseButton: true) : Task.CompletedTask;

    /// <summary>Lists the received items, followed by a localized message if there is one.</summary>
    public Task ShowRewardAsync(uint id, IReadOnlyDictionary<uint, int> changedItems, string? message) =>
        message is null
            ? ShowRewardAsync(id, changedItems, forceShowPopup: true)
            : PopupMessage($"{FormatItems(changedItems)}\n\n{message}", needCloseButton: true);

    /// <summary>Formats one line per item.</summary>
    internal static string FormatItems(IReadOnlyDictionary<uint, int> items)
    {
        var texts = ServiceLocator.Get<LocalizationService>();
        return string.Join('\n', items.Select(item => $"{texts.GetLocalizationName(item.Key)}  +{item.Value}"));
    }

    /// <summary>The delay hides the popup during short waits.</summary>
    private static async Task ShowAfterDelay(SceneObject popup)
    {
        popup.IsActive = false;
        await Wait.RealSeconds(WAITING_POPUP_DELAY);
        popup.IsActive = true;
    }
}
