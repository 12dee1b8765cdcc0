namespace Talvo.Tutorials;

/// <summary>Waits until a view of the given class opens. Completes immediately if one is already open.</summary>
public sealed class WaitForOpenStep(WaitForScreenModel model) : WaitForScreenStep(model)
{
    public override string Name => $"Waiting for screen opening: {_model.Type.Name}";

    public override Task PerformAsync() => _guiManager.IsScreenOpened(_model.Type) ? Task.CompletedTask : base.PerformAsync();

    protected override void SubscribeScreenChanged() => _guiManager.ScreenOpened.AddListener(ScreenChangedEvent);

    protected override void UnSubscribeScreenChanged() => _guiManager.ScreenOpened.RemoveListener(ScreenChangedEvent);
}
