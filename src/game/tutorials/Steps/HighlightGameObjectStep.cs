using Korvat.Core;
using Stage;
using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>
/// Points the player at objects of a view, which become the only controls that take taps. It waits until they exist, but not for the tap.
/// </summary>
public sealed class HighlightGameObjectStep(HighlightGameObjectStepModel model) : ITutorialStep
{
    /// <summary>A view may fill its lists some time after it has opened. After this long, the player goes on without guidance.</summary>
    private const float TimeoutSeconds = 5;

    public HighlightGameObjectStepModel Model => model;

    public string Name => $"Highlightling GO: {string.Join(", ", Model.TargetNames)} on screen {Model.TargetType.Name}";

    public async Task PerformAsync()
    {
        var service = ServiceLocator.Get<TutorialService>();
        service.EnableInputValidator();
        TargetHighlighter.ReleaseTargets();
        await Wait.EndOfFrame;
        TargetHighlighter.HighlightTargets(Model.TargetNames, Model.TargetType);

        var deadline = Clock.RealTime + TimeoutSeconds;
        await Wait.Until(() => TargetHighlighter.HasFoundAllTargets || Clock.RealTime > deadline);
        if (TargetHighlighter.HasFoundAllTargets)
        {
            TargetHighlighter.ShowHighlightVfx(Model.HighlightDelay, Model.HighlightPosition, Model.NeedAspectScale);
            return;
        }
        TargetHighlighter.LogMissingTargets();
        TargetHighlighter.ReleaseTargets();
        await TutorialPopupController.HidePopup();
        service.DisableInputValidator();
    }
}
