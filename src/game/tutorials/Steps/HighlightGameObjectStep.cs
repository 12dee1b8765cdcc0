using Stage;

namespace Talvo.Tutorials;

/// <summary>
/// Points the player at objects of a view. It waits until they exist, because the player cannot tap anything else, but not for the tap.
/// </summary>
public sealed class HighlightGameObjectStep(HighlightGameObjectStepModel model) : ITutorialStep
{
    /// <summary>A view may fill its lists some frames after it has opened, so only a longer wait is an error.</summary>
    private const float SecondsUntilError = 5;

    public HighlightGameObjectStepModel Model => model;

    public string Name => $"Highlightling GO: {string.Join(", ", Model.TargetNames)} on screen {Model.TargetType.Name}";

    public async Task PerformAsync()
    {
        TargetHighlighter.ReleaseTargets();
        await Wait.EndOfFrame;
        TargetHighlighter.HighlightTargets(Model.TargetNames, Model.TargetType);

        var deadline = Clock.RealTime + SecondsUntilError;
        await Wait.Until(() => TargetHighlighter.HasFoundAllTargets || Clock.RealTime > deadline);
        TargetHighlighter.LogMissingTargets();
        await Wait.Until(() => TargetHighlighter.HasFoundAllTargets);
        TargetHighlighter.ShowHighlightVfx(Model.HighlightDelay, Model.HighlightPosition, Model.NeedAspectScale);
    }
}
