using Korvat.Core;
using Stage;
using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>
/// Highlights objects of a view and disables all other controls. Completes when the objects are highlighted, without waiting for a tap.
/// </summary>
public sealed class HighlightGameObjectStep(HighlightGameObjectStepModel model) : ITutorialStep
{
    /// <summary>Maximum wait for objects that a view creates after it has opened. The player then continues without guidance.</summary>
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
