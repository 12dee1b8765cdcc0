using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>Waits until the tutorial popup closes, if one is open.</summary>
public sealed class AwaitPopupActionStep : ITutorialStep
{
    public string Name => "Waiting for popup action";

    public Task PerformAsync() => TutorialPopupController.Current?.WaitForClose() ?? Task.CompletedTask;
}
