/*
 * Waits for the end of the frame, then releases the highlighted targets.
 */
using Stage;

namespace Talvo.Tutorials;

public sealed class ReleaseTargetsStep : ITutorialStep
{
    public string Name => $"Releasing targets: {TargetHighlighter.TargetNames}";

    public async Task PerformAsync()
    {
        await Wait.EndOfFrame;
        TargetHighlighter.ReleaseTargets();
    }
}
