namespace Talvo.GUI;

/// <content>Shows the pending popups one at a time: the last event's results, the login reward, the level-up.</content>
public partial class AgencyController
{
    /// <summary>
    /// False while a popup is open or a run is starting. Popups that become due meanwhile stay pending in their services.
    /// </summary>
    private bool _showAdditionalScreens = true;

    /// <summary>A result stays new until it is claimed, so it is offered only once for each opening of the hub.</summary>
    private bool _hasShownResults;
    private EndlessResultsController? _endlessResultController;

    private bool CanShowScreen => _showAdditionalScreens && !_isClosed;
    private bool HasResultToShow => !_hasShownResults && _endlessLeaderboardService.HasNewResult();

    private void ShowAdditionalScreens()
    {
        if (HasResultToShow)
            Start(ShowEndlessResults());
        else if (_guiService.LoginRewardInfo is { ShowDailyLoginReward: true, Day: var day })
            ShowDailyLogin(day);
        else if (_guiService.LevelInfo is { ShowLevelUp: true, Level: var level })
            ShowLevelUp(level);
    }

    private void ShowDailyLogin(int day) => Start(ShowDailyLoginAsync(day));

    private void ShowLevelUp(int newLevel) => Start(ShowLevelUpAsync(newLevel));

    private Task ShowDailyLoginAsync(int day) =>
        ShowExclusively(
            () => DailyLoginRewardPopupController.ShowDailyLoginPopup(day),
            finish: () => _guiService.LoginRewardInfo = default
        );

    private async Task ShowLevelUpAsync(int newLevel)
    {
        await ShowExclusively(() => _guiService.OnShowLevelUp(newLevel), finish: () => _guiService.LevelInfo = default);
        if (CanShowScreen)
            await _guiService.HandleLevelUp(showLevelUp: false);
    }

    private Task ShowEndlessResults() =>
        ShowExclusively(
            async () =>
            {
                _hasShownResults = true;
                _gui.BeforeEndlessResults();
                _endlessResultController = new(new());
                await _endlessResultController.WaitForResponse();
                await CloseEndlessResults();
            },
            finish: () =>
            {
                if (!_isClosed)
                    _gui.AfterEndlessResults();
            }
        );

    private Task CloseEndlessResults()
    {
        (var popup, _endlessResultController) = (_endlessResultController, null);
        return popup?.CloseAsync() ?? Task.CompletedTask;
    }

    /// <param name="finish">Also runs if the popup fails, so that a popup that cannot open is not tried for ever.</param>
    private async Task ShowExclusively(Func<Task> show, Action finish)
    {
        if (!CanShowScreen)
            return;

        _showAdditionalScreens = false;
        try
        {
            await show();
        }
        finally
        {
            finish();
            ResumeAdditionalScreens();
        }
    }

    private void ResumeAdditionalScreens()
    {
        _showAdditionalScreens = true;
        ShowAdditionalScreens();
    }
}
