using Stage;
using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>Waits for a tap on the tutorial popup's blackout, if a popup is open.</summary>
public sealed class WaitForTapStep : ITutorialStep
{
    public string Name => "Waiting for tap";

    public Task PerformAsync()
    {
        if (TutorialPopupController.Current?.InputEater is not { } blackout)
            return Task.CompletedTask;
        Completion tapped = new();
        blackout.OnTapped.AddListener(this, () => tapped.TrySet());
        return tapped.Task;
    }
}
