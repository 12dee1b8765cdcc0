using Korvat.Core;
using Korvat.Logging;
using Korvat.Utils;
using Stage;
using Talvo.Definitions;
using Talvo.GameLogic;
using Talvo.GUI;
using Talvo.Player;
using static Talvo.Tutorials.IngameTutorialStep.Events;
using static Talvo.Tutorials.TutorialAnalyticsTracker;

namespace Talvo.Tutorials;

/// <summary>
/// The tutorial run, as a service that the run reports to and as the step that plays it. Triggers on the track show texts, or pause the run
/// until the player makes a gesture.
/// </summary>
public sealed partial class TutorialServiceIngame(string name) : IService, ITutorialStep, ITutorialServiceIngame
{
    private readonly Completion _taskCompletionSource = new();
    private UserService _userService = null!;
    private GameService _gameService = null!;
    private TutorialService _tutorialService = null!;
    private IngameTutorialStep.Events _currentTutorialEvent;

    /// <summary>The real time at which the current sub-step began.</summary>
    private double _subStepStart;

    public string Name => name;

    /// <summary>The gesture that the run waits for, or the last trigger if that asks for none.</summary>
    public IngameTutorialStep.Events CurrentEvent => _currentTutorialEvent;

    private GameLogicBase Run => _gameService._gameLogic!;

    public static uint GetTutorialCharacterID() => (uint)CharacterSkinType.Dravel1;

    public static uint GetTutorialEpisodeID() => 0x29030101;

    public static uint GetTutorialLevelID() => 0x0E01031B;

    public static bool IsInput(IngameTutorialStep.Events tutorialEvent) => tutorialEvent is Tap || IsSwipe(tutorialEvent);

    public void Initialize() { }

    public void Init(Tutorial parent)
    {
        _userService = ServiceLocator.Get<UserService>();
        _tutorialService = ServiceLocator.Get<TutorialService>();
        _gameService = ServiceLocator.Get<GameService>();
    }

    /// <summary>
    /// Completes when the run has reached its last trigger. A run that cannot start is tried again, because no menu is open.
    /// </summary>
    public async Task PerformAsync()
    {
        while (!await TryStart())
            await ServiceLocator.Get<GUIService>().PopupClientError(TalvoClientError.DataLoaderError);
        await _taskCompletionSource.Task;
    }

    public Task StartIngameTutorial() => _gameService.StartIngameTutorial();

    public CharacterSkin GetTutorialCharacter() =>
        _userService.Me.Inventory.GetCharaterSkin(GetTutorialCharacterID()) ?? _userService.Me.Settings.SelectedCharacter;

    public bool IsShowingIngameTutorialStep() => CurrentEvent != None;

    public void ShowIngameTutorialStep(IngameTutorialStep.Events tutorialEvent)
    {
        // Several hits of the car in a row would otherwise repeat the same text.
        if (_tutorialService.IsCompleted(TutorialType.Ingame) || tutorialEvent == CurrentEvent)
            return;
        _currentTutorialEvent = tutorialEvent;
        if (tutorialEvent == ActivateGadget)
        {
            Run.ChargeTutorialGadget();
            Run.ShowGadgetDisplay(true);
        }
        if (tutorialEvent is ActivateGadget or End || IsSwipe(tutorialEvent))
            Run.PauseTutorial();
        TaskRunner.Run(ShowIngameTutorialPopup(tutorialEvent, delay: 0));
        _subStepStart = Clock.RealTime;
        Instance.TrackSubStep(TutorialType.Ingame, TutorialState.StepStarted, tutorialEvent, seconds: 0, None);
    }

    public bool OnIngameTutorialEvent(IngameTutorialStep.Events tutorialEvent)
    {
        if (tutorialEvent == CurrentEvent)
        {
            Accept(tutorialEvent);
            return true;
        }

        if (tutorialEvent == Die)
        {
            Track(TutorialState.Died, tutorialEvent);
            TaskRunner.Run(ShowIngameTutorialPopup(Die, delay: 0));
        }
        if (IsInput(CurrentEvent))
            Track(TutorialState.WrongInputReceived, tutorialEvent);
        _subStepStart = Clock.RealTime;
        return false;
    }

    private static bool IsSwipe(IngameTutorialStep.Events tutorialEvent) =>
        tutorialEvent is SwipeLeft or SwipeRight or SwipeUp or SwipeDown or SwipeUpOrDown;

    private async Task<bool> TryStart()
    {
        try
        {
            await StartIngameTutorial();
            return true;
        }
        catch (Exception exception)
        {
            Log.Error("The tutorial run cannot start: {0}", exception);
            return false;
        }
    }

    private void Accept(IngameTutorialStep.Events input)
    {
        _currentTutorialEvent = None;
        if (input == ActivateGadget || IsSwipe(input))
            TaskRunner.Run(Popup.HideInputAnim());
        if (input == ActivateGadget)
            TaskRunner.Run(ShowIngameTutorialPopup(DialogGadget2, delay: 2));
        Track(TutorialState.StepCompleted, input);
    }

    private void Track(TutorialState state, IngameTutorialStep.Events input) =>
        Instance.TrackSubStep(TutorialType.Ingame, state, CurrentEvent, (int)(Clock.RealTime - _subStepStart), input);
}
