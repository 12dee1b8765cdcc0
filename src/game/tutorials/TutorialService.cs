using Korvat.Core;
using Korvat.Utils;
using Talvo.Events;
using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>Runs the pending tutorials in order, and tracks which tutorials the player has completed.</summary>
public sealed partial class TutorialService : IService, IDisposable
{
    internal const ulong AllTutorials = (ulong)TutorialType.Max - 1;
    private const ulong _enabledTutorials = ulong.MaxValue;

    private readonly List<Tutorial> _tutorials = [];
    private UserService _userService = null!;
    private StepInitializer? _stepInitializer;
    private Tutorial? _currentTutorial;

    /// <summary>Bit mask of completed tutorials. Newer than the player's setting while a save is pending or has failed.</summary>
    private ulong _tutorialFlags;

    public void Initialize()
    {
        _userService = ServiceLocator.Get<UserService>();
        _tutorialFlags = _userService.Me.Settings.TutorialFlags;
        EventLocator.Find<UserEvents>().TutorialFlagsChanged.AddListener(this, (_, currentFlags) => _tutorialFlags = currentFlags);
    }

    public void Dispose() => _currentTutorial = null;

    /// <summary>When this returns, the default tab is set and the first pending tutorial has begun.</summary>
    public void StartTutorials()
    {
        _stepInitializer = new(this);
        _stepInitializer.InitTutorialList();
        TaskRunner.Run(PerformAllSteps());
    }

    public bool IsCompleted(TutorialType type) => type != TutorialType.None && ((TutorialType)_tutorialFlags).HasFlag(type);

    /// <summary>Whether no tutorial is left after this one.</summary>
    public bool IsLast(TutorialType type) => (_tutorialFlags | (ulong)type * 2 - 1) == AllTutorials;

    public bool IsTutorialCompleted() => IsCompleted(TutorialType.FieldTraining2);

    public bool IsEnabled(TutorialType type) => ((TutorialType)_enabledTutorials).HasFlag(type);

    public bool NeedToShowTutorial(TutorialType type) => IsEnabled(type) && !IsCompleted(type);

    public void AddStep(Tutorial tutorial) => _tutorials.Add(tutorial);

    /// <summary>Returns the tab on which the first pending tutorial needs the menus to open.</summary>
    public NavigatorTabType DetermineStarterTab() =>
        _stepInitializer?.Builders.FirstOrDefault()?.DefaultTabRequirement ?? NavigatorTabType.None;

    public void CompleteTutorial(Tutorial tutorial) => CompleteTutorial(tutorial.ID, (int)tutorial.Elapsed);

    /// <summary>Completes a tutorial and all earlier ones.</summary>
    /// <param name="elapsed">The seconds that it took.</param>
    public void CompleteTutorial(TutorialType type, int elapsed)
    {
        CompleteTutorial((ulong)type * 2 - 1);
        TutorialAnalyticsTracker.Instance.Track(type, TutorialAnalyticsTracker.TutorialState.Completed, elapsed);
    }

    /// <summary>Marks the flagged tutorials as completed immediately, and saves the flags in the background.</summary>
    public void CompleteTutorial(ulong tutorialFlags)
    {
        if (_currentTutorial != null && ((TutorialType)tutorialFlags).HasFlag(_currentTutorial.ID))
            _currentTutorial = null;
        var flags = _tutorialFlags | tutorialFlags & AllTutorials;
        if (flags == _tutorialFlags)
            return;
        _tutorialFlags = flags;
        TaskRunner.Run(_userService.Me.Settings.SetTutorialFlags(flags));
    }

    public void OnApplicationQuit()
    {
        if (_currentTutorial is not { } tutorial)
            return;
        var subStep = tutorial.ID is TutorialType.Ingame or TutorialType.FieldTraining or TutorialType.FieldTraining2
            ? ServiceLocator.Get<TutorialServiceIngame>().CurrentEvent
            : IngameTutorialStep.Events.None;
        TutorialAnalyticsTracker.Instance.TrackQuit(tutorial.ID, subStep, (int)tutorial.Elapsed);
    }

    public async Task PerformAllSteps()
    {
        try
        {
            await PerformStarterSteps();
            await PerformTutorialsAsync();
        }
        finally
        {
            await PerformCloserStepsAsync();
        }
    }

    public async Task PerformTutorialsAsync()
    {
        foreach (var tutorial in _tutorials)
            await PerformStepAsync(_currentTutorial = tutorial);
        _tutorials.Clear();
    }

    public async Task PerformStepAsync(Tutorial tutorial)
    {
        if (!NeedToShowTutorial(tutorial.ID))
            return;
        TutorialAnalyticsTracker.Instance.Track(tutorial.ID, TutorialAnalyticsTracker.TutorialState.Started, seconds: 0);
        tutorial.OnCompleted.AddListener(CompleteTutorial);
        await tutorial.PerformAsync();
        tutorial.OnCompleted.RemoveListener(CompleteTutorial);
    }
}
