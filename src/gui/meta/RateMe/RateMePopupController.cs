using Korvat.Core;
using Korvat.GUIEngine;
using Stage;
using Talvo.Definitions;

namespace Talvo.GUI;

public sealed record RateMePopupModel : IGUIModel;

/// <summary>
/// Asks whether the player likes the game, and then for a rating or for feedback. Responds with true if the player agrees to rate.
/// </summary>
public class RateMePopupController(RateMePopupModel model) : GUIBaseScreenController<RateMePopupModel, GUIRateMePopup>(model)
{
    /// <summary>Where the player can rate the game; empty if the configuration has no store page.</summary>
    public static string StorePageUrl => Framework.Config?[ServerFields.CONFIGURATION_STORE_PAGE_URL].AsString() ?? "";

    private readonly RateMeService _rateMeService = ServiceLocator.Get<RateMeService>();
    private RateMeState _state;

    public void OnYes(object sender)
    {
        switch (_state)
        {
            case RateMeState.DO_YOU_LIKE_TALVO:
                OnLikeTalvo();
                break;
            case RateMeState.GIVE_US_FEEDBACK:
                OnFeedBack();
                break;
            case RateMeState.RATE_ME:
                OnRateMe();
                break;
        }
    }

    /// <summary>The NO button and the back key. Each refusal postpones the next prompt.</summary>
    public override Task OnClose(object? sender)
    {
        _rateMeService.SetLastRateDate();
        _rateMeService.ResetRatingMetrics();
        if (_state != RateMeState.DO_YOU_LIKE_TALVO)
            return Respond(false);
        Ask(RateMeState.GIVE_US_FEEDBACK, LocalizationKeys.RATEME_GIVEUSFEEDBACK);
        return Task.CompletedTask;
    }

    protected override void InitializeEx()
    {
        _gui.Fields.DataRow.OnYes.SetOnClick(OnYes);
        _gui.Fields.DataRow.OnNo.SetOnClickTask(OnClose);
        Ask(RateMeState.DO_YOU_LIKE_TALVO, LocalizationKeys.RATEME_DOYOULIKETALVO);
    }

    private void OnLikeTalvo() => Ask(RateMeState.RATE_ME, LocalizationKeys.RATEME_WANNARATEUS);

    private void OnFeedBack() => _taskCompletionSource.TrySet(false);

    private void OnRateMe()
    {
        Application.OpenUrl(StorePageUrl);
        _taskCompletionSource.TrySet(true);
    }

    private void Ask(RateMeState state, string textId)
    {
        _state = state;
        _gui.Fields.DataRow.Text.Set(textId);
        _gui.SetGroup(state);
    }
}
