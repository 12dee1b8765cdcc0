using Korvat.Json;
using Stage;

namespace Korvat.Analytics.Internal;

/// <summary>
/// Forwards application lifecycle events to the analytics client. The initial focus does not count as a return to the foreground.
/// </summary>
public sealed class AnalyticsListener : Script
{
    private bool _hasFocus = true;

    public event Action<JObject>? AppLaunch;
    public event Action? AppQuit;
    public event Action? AppBackground;
    public event Action? AppForeground;

    protected override void OnStart() => AppLaunch?.Invoke(new() { [AnalyticsKeys.LOADTIME] = (float)Clock.RealTime });

    protected override void OnFocusChanged(bool hasFocus)
    {
        if (hasFocus == _hasFocus)
            return;
        _hasFocus = hasFocus;
        (hasFocus ? AppForeground : AppBackground)?.Invoke();
    }

    protected override void OnQuit() => AppQuit?.Invoke();
}
