namespace Talvo.Tutorials;

/// <summary>Waits until a view of the given class next closes, even if none is open now.</summary>
public sealed class WaitForCloseStep(WaitForScreenModel model) : WaitForScreenStep(model)
{
    public override string Name => $"Waiting for screen closing: {_model.Type.Name}";

    protected override void SubscribeScreenChanged() => _guiManager.ScreenClosed.AddListener(ScreenChangedEvent);

    protected override void UnSubscribeScreenChanged() => _guiManager.ScreenClosed.RemoveListener(ScreenChangedEvent);
}
