using Korvat.Utils;
using Stage;
using Talvo.Data;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.Tutorials;

namespace Talvo;

/// <content>How a run begins. Whoever asks for it has to know that the player may have it.</content>
public partial class GameService
{
    /// <summary>Real seconds that the loading screen has to itself before the work begins.</summary>
    private const float TimeToShow = 0.5f;

    /// <summary>Of the present run; null between runs.</summary>
    internal GameLogicBase? _gameLogic;

    /// <summary>Of the run, or of the last one while there is none.</summary>
    private InGameData? _gameData;

    /// <summary>The ability that the run explains; 0 for none.</summary>
    private uint _tutorialAbility;

    /// <summary>For tutorials; holds for the runs that begin from now on.</summary>
    public bool NeverShowRevivePopup { get; set; }

    /// <summary>Ends when the runner runs.</summary>
    /// <param name="characterID">An agent of the player.</param>
    public async Task StartGame(uint characterID, GmBase gmBase, ITutorialServiceIngame? tutorialService)
    {
        OnGameStarted.Raise();
        _soundManager.ApplyIngame(-1);
        _musicManager.PlayMusic(isGUI: false);
        await _guiService.ShowLoadingController(gmBase.EnvironmentData!);
        try
        {
            _tutorialAbility = GetTutorialAbilityId(characterID);
            var builder = GameDataBuilder
                .GetBuilder()
                .SetTutorialAbility(_tutorialAbility)
                .GameMode(gmBase)
                .Character(characterID)
                .ReadAhead();
            await Wait.RealSeconds(TimeToShow);
            // The screen stands as long again, and what the building takes counts towards that.
            var shown = Wait.RealSeconds(TimeToShow).AsTask();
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

    private async Task StartGameLogic(InGameData data)
    {
        _gameLogic = new(data, new TalvoIngameConfig());
        _gameLogic.Init();
        _gameLogic.NeverShowRevivePopup = NeverShowRevivePopup;
        _gameLogic.GameEndedEvent.AddListener(result => TaskRunner.Run(Endgame(result), continueOnCapturedContext: true));
        TrackStart(data);
        // What the menus have left behind would else be cleared away during the run.
        GC.Collect();
        await _gameLogic.InitGui();
        await Wait.NextFrame;
        var starting = _gameLogic.Start();
        // The screen goes when the track is laid and the camera has found its place.
        await Wait.NextFrame;
        await _guiService.CloseLoadingController();
        await starting;
    }

    /// <summary>The first ability of the agent that has a tutorial which the player does not know.</summary>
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
    }
}
