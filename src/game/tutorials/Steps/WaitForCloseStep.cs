namespace Talvo.Tutorials;

/// <summary>Waits for the next close, even if no such view is open now.</summary>
public sealed class WaitForCloseStep(WaitForScreenModel model) : WaitForScreenStep(model)
{
    public override string Name => $"Waiting for screen closing: {_model.Type.Name}";

    protected override void SubscribeScreenChanged() => _guiManager.ScreenClosed.AddListener(ScreenChangedEvent);

    protected override void UnSubscribeScreenChanged() => _guiManager.ScreenClosed.RemoveListener(ScreenChangedEvent);
}
