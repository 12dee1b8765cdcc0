namespace Talvo.GUI;

/// <summary>The window that asks how a run is to go on. As long as it cannot be seen, it closes without a choice.</summary>
public class ReviveController(ReviveModel model)
{
    public ReviveModel Model => model;
    public bool IsBuyRevive { get; private set; }
    public bool IsVideoRevive { get; private set; }

    public Task ShowAsync(bool alignZpos) => Task.CompletedTask;

    /// <summary>True when the player has chosen a revive.</summary>
    public Task<bool> WaitForResponse() => Task.FromResult(false);

    public Task CloseAsync() => Task.CompletedTask;
}
