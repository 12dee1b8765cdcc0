using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Logging;
using Korvat.ResourceManagement;
using Stage;
using Talvo.Balance.Data;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.GUI;
using Talvo.Score;

namespace Talvo;

/// <content>The end of a run: submits the result, shows it and continues with the player's choice.</content>
public partial class GameService
{
    /// <summary>True from the end of a run until its result has been submitted.</summary>
    private bool _isSubmitting;

    /// <summary>
    /// Called every frame after the player has closed the window. Ends the current run like a death without a revive, and returns true once
    /// its result has been submitted.
    /// </summary>
    public bool SaveRun()
    {
        if (_gameLogic is { PaysNow: true } run)
            run.EndGame(GameEnd.Normal);
        // Submitting waits until open error messages are closed, and the player can no longer close them.
        if (_isSubmitting && ServiceLocator.Get<GUIManager>().ActualGuiScreen?.Controller is InfoPopupController message)
            message.OnClose(null);
        return !_isSubmitting;
    }

    /// <summary>Ends the run and opens the next screen. If that fails, shows an error message and opens the hub.</summary>
    /// <param name="result">Null for a run without a result.</param>
    private async Task Endgame(IGameResult? result)
    {
        _isSubmitting = result is { GameEnd: GameEnd.Normal };
        try
        {
            await LeaveRun(result);
        }
        catch (Exception exception)
        {
            _isSubmitting = false;
            Log.Error("The end of the run failed: {0}", exception);
            await RecoverToHub();
        }
    }

    private async Task RecoverToHub()
    {
        CleanUpGameData();
        try
        {
            await _guiService.PopupClientError(TalvoClientError.DataLoaderError);
            await _guiService.CreateMainNavigator();
            await _guiService.MainNavigator.OnAgency(this);
        }
        finally
        {
            if (!_guiService.IsTabOpen)
                Bootstrapper.RestartGame();
        }
    }

    private async Task LeaveRun(IGameResult? result)
    {
        try
        {
            EndgameAnalytics(result);
        }
        catch (Exception exception)
        {
            Log.Error("An error occured while preparing/sending analytic informations: {0}", exception);
        }
        // The run ends in the middle of a frame and must finish that frame before it is destroyed.
        await Wait.NextFrame;
        // The backdrop fills the window until the result or the menus open.
        if (_gameData?.GameMode.LevelData is { } playedLevel)
            _guiService.SetBackdrop(playedLevel);
        DestroyGameLogic();
        // The run's objects are removed at the end of the frame, and only then the assets that they use.
        await Wait.NextFrame;
        GameDataBuilder.UnloadEnvironments();
        if (result is null)
        {
            if (ServiceLocator.Get<AssetBundleService>() is { IsDownloadCompleted: false } or { ExceptionOccured: true })
                await GUIController.ShowAndWaitScreen<AssetBundleLoadingPopupController>(
                    new AssetBundleLoadingPopupModel(),
                    alignZpos: true
                );
            await InitUI();
            EnsureTabIsOpen();
            return;
        }
        if (result.GameEnd == GameEnd.Aborted)
        {
            await ReturnToMenus(result, showsNewStars: false);
            return;
        }
        await UpdateAbilityTutorial(_tutorialAbility);
        await SubmitResult(result);
        _isSubmitting = false;
        var choice = await ShowResult(result);
        CleanUpGameData();
        var hasStarted = choice switch
        {
            ResultEndType.Restart => await RestartFromResult(result),
            ResultEndType.Next => await NextFromResult((GameResult)result),
            _ => false,
        };
        // The level list would otherwise animate these stars when it opens after a later run.
        if (hasStarted)
            (result as GameResult)?.GmEpisode.JustCompletedLevelData = null;
        else if (!_guiService.IsTabOpen)
            await ContinueFromResult(result);
    }

    /// <summary>Submits the run, and stores its rewards in the result for the result screen.</summary>
    private async Task SubmitResult(IGameResult result)
    {
        try
        {
            var response = await _guiService.WithWaitingPopup(() =>
                result switch
                {
                    GameResult level => level.GmEpisode.CompleteLevel(
                        level.Stats,
                        ScoreController.GetScore(level.Stats, _gameData!.AbilityData.ScoreMultiplier),
                        level.LastStars,
                        level.Stars
                    ),
                    GameResultEndless endless => endless.GmEndlessEvent.SendScore(
                        endless.Stats,
                        ScoreController.GetScore(endless.Stats, endless.ScoreMultiplierPercent),
                        0,
                        0
                    ),
                    _ => Task.FromResult(new InventoryResponse(false)),
                }
            );
            (result.InventoryChanges, result.TransactionLogId) = (response.InventoryChanges, response.TransactionLogId);
        }
        catch (Exception exception)
        {
            Log.Error("Error when calling {0}. Exception: {1}", "CompleteLevel", exception);
        }
    }

    private async Task<ResultEndType> ShowResult(IGameResult result)
    {
        var screen = ResultFactory.CreateResultController(result);
        await screen.ShowAsync(alignZpos: true);
        ShownResult = result;
        try
        {
            await screen.WaitForResponse();
        }
        finally
        {
            ShownResult = null;
        }
        var choice = screen.GetResultQuitType();
        await screen.CloseAsync();
        return choice;
    }

    /// <summary>Returns whether a run was started, as does <see cref="NextFromResult"/>.</summary>
    private Task<bool> RestartFromResult(IGameResult result) =>
        result is GameResult level ? TryStartRun(CreateMode(level, level.LevelData)) : _guiService.MainNavigator.InstantEndlessGameStart();

    private Task<bool> NextFromResult(GameResult result) =>
        TryStartRun(result.GmEpisode.GetLevelAfter(result.LevelData) is { } next ? CreateMode(result, next) : null);

    private Task ContinueFromResult(IGameResult result) =>
        ReturnToMenus(result, showsNewStars: result is GameResult level && level.Stars > level.LastStars);

    /// <summary>
    /// Opens the level list or the briefing after a level of an episode that is still open, and the hub after any other run.
    /// </summary>
    private async Task ReturnToMenus(IGameResult result, bool showsNewStars)
    {
        var (navigator, me) = (_guiService.MainNavigator, _userService.Me);
        if (result is not GameResult { GmEpisode: var episode } || !episode.IsAvailableInTime())
            await navigator.OnAgency(this);
        else if (showsNewStars)
            await navigator.ChangeNavigatorTab<SelectLevelController>(new SelectLevelModel(me, episode));
        else
            await navigator.ChangeNavigatorTab<StartLevelController>(new StartLevelModel(me, episode));
        EnsureTabIsOpen();
    }

    /// <summary>Throws if no tab is open, because the navigator only logs the error of a tab that fails to open.</summary>
    private void EnsureTabIsOpen()
    {
        if (!_guiService.IsTabOpen)
            throw new InvalidOperationException("No tab has opened after the run.");
    }

    private async Task<bool> TryStartRun(GmBase? mode) =>
        mode is not null && await _guiService.StartGame(_userService.Me.Settings.SelectedCharacter, mode);

    /// <summary>Creates a mode for another level of the same episode and difficulty. Returns null for other kinds of episode.</summary>
    private GmEpisode? CreateMode(GameResult result, LevelData level)
    {
        var played = result.GmEpisode;
        return played switch
        {
            GmCampaign => new GmCampaign(played.EpisodeData!, level, played.LevelDifficulty),
            GmSpyMission => new GmSpyMission(played.EpisodeData!, level, played.LevelDifficulty),
            _ => null,
        };
    }

    private async Task UpdateAbilityTutorial(uint characterskinabilityid)
    {
        if (characterskinabilityid == 0)
            return;
        var settings = _userService.Me.Settings;
        await settings.SetFineshedAbilityTutorials([.. settings.AbilityTutorialsFinished, characterskinabilityid]);
    }

    private void CleanUpGameData()
    {
        _gameData?.CleanUpAsset();
        _gameData = null;
    }
}
