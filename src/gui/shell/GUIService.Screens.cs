using Korvat.Core;
using Talvo.Messaging;
using Talvo.Player;

namespace Talvo.GUI;

/// <content>Opens the meta screens for other screens.</content>
public partial class GUIService
{
    /// <summary>Returns the age that a new player states.</summary>
    public virtual Task<int> ShowAgeGate() => GdprAgeSelectController.ShowGdprAndAgeSelect();

    public Task ShowMessagePopup(Message message) => Ask(new MessagePopupController(new(message)));

    /// <summary>Completes when the screen is shown, not when it is closed.</summary>
    public Task ShowCredits() => new CreditsController(new()).ShowAsync(alignZpos: true);

    /// <summary>Returns true if the social identity is now linked to this account. Choosing the other account restarts the game.</summary>
    public async Task<bool> ShowAccountSelector(UserData user, string token)
    {
        AccountSelectorController selector = new(new(user, token));
        await Ask(selector);
        return selector.IsLoginSucceeded;
    }

    public Task ShowReedemPopup() => Ask(new RedeemPopupController(new()));

    /// <inheritdoc cref="ShowCredits"/>
    public Task ShowAgentList() => new AgentListController(new(_userService.Me)).ShowAsync(alignZpos: true);

    public Task ShowCollectablePuzzlePic(PuzzleData data) => Ask(new CollectablePuzzleController(new(data)));

    public async Task ShowRateMe()
    {
        RateMePopupController popup = new(new());
        if (await popup.WaitForResponse())
            await ServiceLocator.Get<RateMeService>().SetRatedAsync();
        await popup.CloseAsync();
    }

    /// <summary>Without a store page there is no place to rate the game, so the player is not asked.</summary>
    private Task OnShowRateMe(RateMeSwitch occasion) =>
        RateMePopupController.StorePageUrl.Length > 0 && ServiceLocator.Get<RateMeService>().IsRateMeEnabled(occasion)
            ? ShowRateMe()
            : Task.CompletedTask;
}
