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

/// <content>Messages, questions and errors. Several stand on top of each other.</content>
public partial class GUIService
{
    private const float WAITING_POPUP_DELAY = 0.5f;

    private Board? _waitingPopup;

    /// <summary>There is one at most, however often it is asked for.</summary>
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

    /// <param name="message">In the player's language.</param>
    /// <param name="needCloseButton">Without it the player stays where he is.</param>
    public virtual async Task PopupMessage(string message, bool needCloseButton) => await Notice.Ask(message, needCloseButton ? 1 : 0);

    public virtual Task<bool> ShowYesNoPopup(string text) => Notice.Ask(text, 2);

    /// <summary>What the server refused, or why it could not be reached.</summary>
    /// <param name="additionalInfo">What has failed with it.</param>
    public Task PopupResponseError(KorvatWebResponse response, string? additionalInfo, bool needCloseButton)
    {
        var code = response.Content?.Data is JObject answer ? (TalvoServerErrorCode)(int)answer[ServerFields.ERROR_CODE] : default;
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

    /// <summary>Ends when the player has seen what he lacks; he may have bought it meanwhile.</summary>
    public virtual Task ShowNotEnoughMoneyOrBuyMore(BuyableBalanceData balanceData, int priceType, int amount) =>
        PopupMessage(ErrorHandler.LocalizeOrDefault(LocalizationKeys.FAILEDBUYITEM, ""), needCloseButton: true);

    /// <summary>Lists what the player has got.</summary>
    /// <param name="id">The item that it was for; 0 for none.</param>
    public virtual Task ShowRewardAsync(uint id, IReadOnlyDictionary<uint, int> changedItems, bool forceShowPopup) =>
        changedItems.Count > 0 ? PopupMessage(Describe(changedItems), needCloseButton: true) : Task.CompletedTask;

    /// <summary>A line for each.</summary>
    internal static string Describe(IReadOnlyDictionary<uint, int> items)
    {
        var texts = ServiceLocator.Find<LocalizationService>()!;
        return string.Join('\n', items.Select(item => $"{texts.GetLocalizationName(item.Key)}  +{item.Value}"));
    }

    /// <summary>Short waits show nothing.</summary>
    private static async Task ShowAfterDelay(SceneObject popup)
    {
        popup.IsActive = false;
        await Wait.RealSeconds(WAITING_POPUP_DELAY);
        popup.IsActive = true;
    }
}
