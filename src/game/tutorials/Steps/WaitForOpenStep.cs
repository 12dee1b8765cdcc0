namespace Talvo.Tutorials;

/// <summary>Ends at once if the view is open already.</summary>
public sealed class WaitForOpenStep(WaitForScreenModel model) : WaitForScreenStep(model)
{
    public override string Name => $"Waiting for screen opening: {_model.Type.Name}";

    public override Task PerformAsync() => _guiManager.IsScreenOpened(_model.Type) ? Task.CompletedTask : base.PerformAsync();

    protected override void SubscribeScreenChanged() => _guiManager.ScreenOpened.AddListener(ScreenChangedEvent);

    protected override void UnSubscribeScreenChanged() => _guiManager.ScreenOpened.RemoveListener(ScreenChangedEvent);
}
