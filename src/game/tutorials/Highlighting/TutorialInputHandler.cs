using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>Installs the tap filter of the tutorials, and keeps the highlighted targets and the enabled screens within reach.</summary>
/// <param name="enabledScreenTypes">The classes of the views that always take taps.</param>
public sealed class TutorialInputHandler(params IReadOnlyList<Type> enabledScreenTypes) : IUpdatable
{
    private readonly HashSet<Type> _enabledScreenTypes = [.. enabledScreenTypes];
    private readonly GUIManager _guiManager = ServiceLocator.Get<GUIManager>();
    private readonly FrameScheduler _scheduler = ServiceLocator.Get<FrameScheduler>();
    private readonly TutorialInputValidator _tutorialInputValidator = new();

    /// <summary>Installs the input validator, initially disabled.</summary>
    public void Init()
    {
        _guiManager.GetInputMgr().Validator = _tutorialInputValidator;
        _guiManager.ScreenOpened.AddListener(this, ScreenOpenedEvent);
        _guiManager.ScreenClosed.AddListener(this, ScreenClosedEvent);
        _scheduler.Schedule(this);
        // A restart of the game leaves the targets of its tutorial behind.
        TargetHighlighter.ReleaseTargets();
    }

    public void Deinit()
    {
        _scheduler.Unschedule(this);
        _guiManager.ScreenOpened.RemoveListener(ScreenOpenedEvent);
        _guiManager.ScreenClosed.RemoveListener(ScreenClosedEvent);
        _guiManager.GetInputMgr().Validator = null;
    }

    public void EnableInputValidator() => SetRestricted(true);

    public void DisableInputValidator() => SetRestricted(false);

    /// <summary>Keeps the popup and its targets from covering an enabled screen, such as an error message.</summary>
    public void Tick(float dt)
    {
        var popup = TutorialPopupController.Current;
        var givesWay = _tutorialInputValidator.HasEnabledScreen;
        popup?.Suspend(givesWay);
        popup?.StayInFront();
        popup?.PlaceHighlight();
        if (popup == null || givesWay)
            TargetHighlighter.LowerTargets();
        else
            TargetHighlighter.RaiseTargets(popup);
    }

    /// <summary>The back key works whenever the player may tap everything, as in a run.</summary>
    private void SetRestricted(bool isRestricted)
    {
        _tutorialInputValidator.IsEnabled = isRestricted;
        _guiManager.BackButtonEnabled = !isRestricted;
    }

    private void ScreenOpenedEvent(GUIBase view)
    {
        if (_enabledScreenTypes.Contains(view.GetType()))
            _tutorialInputValidator.EnableScreen(view);
    }

    private void ScreenClosedEvent(GUIBase view) => _tutorialInputValidator.DisableScreen(view);
}
