namespace Talvo.Tests.Run;

/// <summary>Invokes callbacks every frame, before all other scripts.</summary>
[FrameOrder(-1000)]
internal sealed class FrameCallbacks : Script
{
    public Action? OnEach { get; set; }
    public Action? OnLate { get; set; }

    protected override void OnFrame() => OnEach?.Invoke();

    protected override void OnLateFrame() => OnLate?.Invoke();
}
