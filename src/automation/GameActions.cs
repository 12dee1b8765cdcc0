using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Localization;
using Stage;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.GameMode;
using Talvo.GUI;

namespace Talvo.Automation;

/// <summary>Shortcuts for tests and scripts that change the game without going through its menus.</summary>
internal static class GameActions
{
    /// <summary>
    /// Waits for the menus and starts the next level of the campaign, as the mission screens would. Completes when the runner starts.
    /// </summary>
    /// <returns>False if the game refused the run; it has shown the reason then.</returns>
    public static async Task<bool> StartCampaign()
    {
        await Wait.Until(() => GameState.IsInMenus);
        if (GameState.IsAtLevelList)
            await LeaveHub();
        return await ServiceLocator.Get<GUIService>().StartGame(GameState.Me.Settings.SelectedCharacter, CreateCampaign());
    }

    /// <summary>Spends all of the campaign's energy without playing.</summary>
    public static async Task SpendCampaignEnergy()
    {
        var campaign = CreateCampaign();
        for (var runs = campaign.GetActualEnergy(); runs > 0; runs--)
            await campaign.UseEnergy();
    }

    /// <summary>Closes the open tab, and with it the bars, to make room for a run or a view that bypasses the menus.</summary>
    public static Task LeaveHub() => MainNavigatorController.Instance?.GuiTabChanger.CloseActualTabAsync() ?? Task.CompletedTask;

    /// <param name="mode">The event that the hub shows; null for the wait between events.</param>
    public static async Task ReopenHub(GmEndlessEvent? mode)
    {
        await LeaveHub();
        await MainNavigatorController.GetInstance().ChangeNavigatorTab<AgencyController>(new AgencyModel(GameState.Me, mode));
    }

    /// <summary>Replaces the client's inventory, tasks and achievements with those of the server.</summary>
    public static Task ReloadPlayer() =>
        ServiceLocator.Get<IHttpService>().Send(ServerEndpointGroups.ACCOUNT, ServerEndpoints.REFRESH_CRIT_DATA, new());

    /// <param name="code">A two-letter language code, such as "de".</param>
    /// <exception cref="InvalidOperationException">The game has no such language, or has not loaded its languages yet.</exception>
    public static Task SetLanguage(string code)
    {
        var localization = ServiceLocator.Get<LocalizationService>();
        return localization.ChangeLocalization(
            Array.Find(localization.SelectableLanguages, language => language.LanguageCode.Equals(code, StringComparison.OrdinalIgnoreCase))
                ?? throw new InvalidOperationException($"There is no language '{code}'.")
        );
    }

    private static GmEpisode CreateCampaign() =>
        ServiceLocator.Get<GameModeService>().CreateCampaign(ServiceLocator.Get<BalanceService>().GetEpisodeCampaignID);
}
