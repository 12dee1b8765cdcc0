using System.Net;
using Korvat.Client.Network;
using Korvat.GUIEngine;
using Korvat.Json;
using Korvat.Logging;
using Korvat.Model;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <content>Message, confirmation and error popups. They stack.</content>
public partial class GUIService
{
    private WaitingPopupController? _waitingPopup;

    /// <summary>The number of <see cref="WithWaitingPopup{T}"/> calls whose work is still running.</summary>
    private int _waitingWorkCount;

    /// <summary>
    /// Shows the waiting popup if it is not open yet. Calls are not counted: a single <see cref="CloseWaitingPopup"/> closes it. Use
    /// <see cref="WithWaitingPopup{T}"/> for work that can overlap with other work.
    /// </summary>
    public virtual async Task ShowWaitingPopup()
    {
        if (_waitingPopup != null)
            return;

        _waitingPopup = new(new());
        try
        {
            await _waitingPopup.ShowAsync(alignZpos: true);
        }
        catch (Exception exception)
        {
            _waitingPopup = null;
            Log.Error("The game goes on without a waiting popup: {0}", exception);
        }
    }

    /// <summary>Closes the waiting popup, unless work of <see cref="WithWaitingPopup{T}"/> is still running.</summary>
    public virtual async Task CloseWaitingPopup()
    {
        if (_waitingWorkCount > 0 || _waitingPopup is not { } popup)
            return;

        _waitingPopup = null;
        await popup.CloseAsync();
    }

    /// <summary>Shows the waiting popup while the work runs. It stays open until all overlapping calls have completed.</summary>
    public async Task<T> WithWaitingPopup<T>(Func<Task<T>> work)
    {
        _waitingWorkCount++;
        try
        {
            await ShowWaitingPopup();
            return await work();
        }
        finally
        {
            _waitingWorkCount--;
            await CloseWaitingPopup();
        }
    }

    /// <inheritdoc cref="WithWaitingPopup{T}"/>
    public Task WithWaitingPopup(Func<Task> work) =>
        WithWaitingPopup(async () =>
        {
            await work();
            return true;
        });

    /// <summary>Shows a localized string in a message popup with a close button.</summary>
    public Task PopupText(string textId, params object?[] values) =>
        PopupMessage(Localization.Format(textId, values), needCloseButton: true);

    /// <param name="message">Localized text.</param>
    /// <param name="needCloseButton">False leaves only the back key to close the popup.</param>
    public virtual Task PopupMessage(string message, bool needCloseButton) => Ask(new InfoPopupController(new(message, needCloseButton)));

    public virtual Task<bool> ShowYesNoPopup(string text) => Ask(new YesNoPopupController(new(text)));

    /// <summary>Asks a question whose "yes" leaves or loses something.</summary>
    public Task<bool> ShowWarning(string text) => Ask(new YesNoPopupController(new(text) { IsWarning = true }));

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
            _ => PopupClientError(TalvoClientError.DataLoaderError),
        };

    public Task PopupClientError(TalvoClientError code) => PopupMessage(code.ToLocalizedString(), needCloseButton: true);

    /// <summary>Shows a popup, closes it when the player has responded, and returns the response.</summary>
    internal static async Task<bool> Ask(IGUIController popup)
    {
        var response = await popup.WaitForResponse();
        await popup.CloseAsync();
        return response;
    }
}
