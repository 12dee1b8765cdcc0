using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Cameras;
using Talvo.Cinematics;
using Talvo.GameLogic;
using Talvo.GUI;
using Talvo.Player;

namespace Talvo.Automation;

/// <summary>What the running game is doing, read from its services. Tests and scripts ask this instead of reading the screen.</summary>
internal static class GameState
{
    /// <summary>True once the player is logged in and all data is loaded.</summary>
    public static bool IsReady => Game?.IsInitialized() == true;

    public static bool IsAtHub => Tab is AgencyController { HasFinishedOpening: true };

    /// <summary>True once the level list has played its completion sequence and claimed what is due.</summary>
    public static bool IsAtLevelList => Tab is SelectLevelController { HasFinishedOpening: true };

    public static bool IsAtBriefing => Tab is StartLevelController;

    /// <summary>True on the screens that the game opens by itself after loading and after a run.</summary>
    public static bool IsInMenus => IsAtHub || IsAtLevelList || IsAtBriefing;

    public static MyUserData Me => ServiceLocator.Get<UserService>().Me;

    /// <summary>The run that the game has started, or null between runs.</summary>
    public static GameLogicBase? Run => Game?._gameLogic;

    /// <summary>Meters covered in the current run; 0 between runs.</summary>
    public static float Distance => Run?._character.Distance ?? 0;

    /// <summary>The template name of the road that the runner is on, or null.</summary>
    public static string? Road => Run?._character.GetCurrentRoad()?.Name.Replace("(Clone)", "");

    /// <summary>True from the runner's first meter until the run is destroyed.</summary>
    public static bool IsRunning => Distance >= 1;

    /// <summary>The cinematics of the latest run, detached or not, or null once it is destroyed.</summary>
    public static CinematicManager? Cinematics =>
        (CameraManagerBase.Instance?._characterManager?._gameLogic as GameLogicBase)?._cinematicManager;

    /// <inheritdoc cref="GameService.ShownResult"/>
    public static IGameResult? Result => Game?.ShownResult;

    /// <summary>True once the buttons of the result screen take taps.</summary>
    public static bool IsResultReady =>
        ServiceLocator.Find<GUIManager>()?.OpenAllGUIs.LastOrDefault() switch
        {
            GUIResults level => level.Fields.DataRow.OnContinue.HasHandler,
            GUIResultsEndless endless => endless.Fields.DataRow.OnContinue.HasHandler,
            _ => false,
        };

    /// <summary>The 1-based number, within its episode, of the level whose result is shown, or null.</summary>
    public static int? ResultLevel => Result is GameResult level ? level.GmEpisode.GetLevelIndex(level.LevelData.ID) + 1 : null;

    /// <summary>The stars of the level whose result is shown, or null.</summary>
    public static int? ResultStars => (Result as GameResult)?.Stars;

    /// <summary>The text of the topmost message, question or reward popup that is waiting for the player, or null.</summary>
    public static string? Message =>
        MessagePopup?.Controller switch
        {
            InfoPopupController message => message.Model.Text,
            YesNoPopupController question => question.Model.Text,
            RewardAnimController => ((GUIRewardAnim)MessagePopup).Fields.DataRow.Title.AsString(),
            TestPaymentController payment => payment.Model.Question,
            _ => null,
        };

    /// <summary>The view of <see cref="Message"/>.</summary>
    public static GUIBase? MessagePopup =>
        ServiceLocator
            .Find<GUIManager>()
            ?.OpenAllGUIs.LastOrDefault(view =>
                view is GUIInfoPopup or GUIYesNoPopup or GUITestPayment or GUIRewardAnim { NeedFullscreenPopupBg: true }
            );

    public static IGUIController? Tab => IsReady ? MainNavigatorController.Instance?.GuiTabChanger.ActualTab : null;

    private static GameService? Game => ServiceLocator.Find<GameService>();
}
