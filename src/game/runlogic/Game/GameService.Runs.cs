using Korvat.Core;
using Korvat.Utils;
using Stage;
using Talvo.Data;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.Tutorials;

namespace Talvo;

/// <content>Starts runs. The caller must have checked that the player is allowed to play.</content>
public partial class GameService
{
    /// <summary>Real seconds for which the loading screen is shown before loading starts.</summary>
    private const float LoadingScreenDelay = 0.5f;

    /// <summary>The current run; null between runs.</summary>
    internal GameLogicBase? _gameLogic;

    /// <summary>The data of the current run, or of the last one between runs.</summary>
    private InGameData? _gameData;

    /// <summary>The ability whose tutorial the run includes; 0 for none.</summary>
    private uint _tutorialAbility;

    /// <summary>Used by tutorials; applies to runs started afterwards.</summary>
    public bool NeverShowRevivePopup { get; set; }

    /// <summary>Completes when the runner starts running.</summary>
    /// <param name="characterID">An agent that the player owns.</param>
    public async Task StartGame(uint characterID, GmBase gmBase, ITutorialServiceIngame? tutorialService)
    {
        OnGameStarted.Raise();
        _soundManager.ApplyIngame(-1);
        _musicManager.PlayMusic(isGUI: false);
        // Collects the menus and the previous run in the background while the loading screen opens, to make room for the next run's assets.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        try
        {
            await _guiService.ShowLoadingController(gmBase.EnvironmentData!);
            _tutorialAbility = GetTutorialAbilityId(characterID);
            var builder = GameDataBuilder
                .GetBuilder()
                .SetTutorialAbility(_tutorialAbility)
                .GameMode(gmBase)
                .Character(characterID)
                .ReadAhead();
            await Wait.RealSeconds(LoadingScreenDelay);
            // The loading screen stays for the same time again, including the time spent building.
            var shown = Wait.RealSeconds(LoadingScreenDelay).AsTask();
            _gameData = builder.Build(tutorialService);
            await shown;
            await StartGameLogic(_gameData);
        }
        catch
        {
            DestroyGameLogic();
            await _guiService.CloseLoadingController();
            _musicManager.PlayMusic(isGUI: true);
            _soundManager.ApplyGui();
            throw;
        }
    }

    /// <inheritdoc cref="StartGame" path="/summary"/>
    public Task StartIngameTutorial() =>
        StartGame(
            TutorialServiceIngame.GetTutorialCharacterID(),
            ServiceLocator
                .Get<GameModeService>()
                .CreateCampaign(TutorialServiceIngame.GetTutorialEpisodeID(), TutorialServiceIngame.GetTutorialLevelID()),
            ServiceLocator.Get<TutorialServiceIngame>()
        );

    /// <summary>The menus' lighting is off during a run, which has its own.</summary>
    public void EnableGUIMood(bool enable)
    {
        if (enable)
            _guiService.EnableGUIMood();
        else
            _guiService.DisableGUIMood();
    }

    /// <summary>Plays a run for a preview scene, without paid revives and without a result. Completes when the run is destroyed.</summary>
    internal async Task PlayUnrecorded(InGameData data)
    {
        EnableGUIMood(false);
        _soundManager.ApplyIngame(-1);
        _musicManager.PlayMusic(isGUI: false);
        var hasEnded = false;
        _gameLogic = new(data, new TalvoIngameConfig()) { NeverShowRevivePopup = true };
        _gameLogic.Init();
        _gameLogic.GameEndedEvent.AddListener(_ => hasEnded = true);
        await _gameLogic.InitGui();
        await _gameLogic.Start();
        await Wait.Until(() => hasEnded);
        DestroyGameLogic();
    }

    private async Task StartGameLogic(InGameData data)
    {
        EnableGUIMood(false);
        _gameLogic = new(data, new TalvoIngameConfig());
        _gameLogic.Init();
        _gameLogic.NeverShowRevivePopup = NeverShowRevivePopup;
        _gameLogic.GameEndedEvent.AddListener(result => TaskRunner.Run(Endgame(result)));
        TrackStart(data);
        // The garbage collection and the HUD each get their own frame, to keep the loading screen from freezing for long.
        await Wait.NextFrame;
        // Collect the garbage of the menus and of loading now rather than during the run, and return its memory to the system.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        await Wait.NextFrame;
        await _gameLogic.InitGui();
        await Wait.NextFrame;
        var starting = _gameLogic.Start();
        // Close the loading screen once the track is spawned and the camera is in position.
        await Wait.NextFrame;
        await _guiService.CloseLoadingController();
        await starting;
    }

    /// <summary>Returns the agent's first unlocked ability with an unfinished tutorial, or 0.</summary>
    private uint GetTutorialAbilityId(uint characterskinId)
    {
        var me = _userService.Me;
        var agent =
            me.Inventory.GetCharaterSkin(characterskinId) ?? throw new ArgumentException($"The player has no agent {characterskinId}.");
        return agent
                .Abilities.FirstOrDefault(ability =>
                    ability.CurrentLevelIndex >= 0
                    && AbilityTutorialsData.HasAbilityTutorial(ability.BalanceReference.ID)
                    && !me.Settings.AbilityTutorialsFinished.Contains(ability.BalanceReference.ID)
                )
                ?.BalanceReference.ID
            ?? 0;
    }

    private void DestroyGameLogic()
    {
        _gameLogic?.Destroy();
        _gameLogic = null;
        EnableGUIMood(true);
    }
}
