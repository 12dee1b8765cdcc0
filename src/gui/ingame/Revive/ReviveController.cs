namespace Talvo.GUI;

/// <summary>The revive popup. It has no view yet and closes without a choice.</summary>
public class ReviveController(ReviveModel model)
{
    public ReviveModel Model => model;
    public bool IsBuyRevive { get; private set; }
    public bool IsVideoRevive { get; private set; }

    public Task ShowAsync(bool alignZpos) => Task.CompletedTask;

    /// <summary>Returns true if the player chose a revive.</summary>
    public Task<bool> WaitForResponse() => Task.FromResult(false);

    public Task CloseAsync() => Task.CompletedTask;
}
