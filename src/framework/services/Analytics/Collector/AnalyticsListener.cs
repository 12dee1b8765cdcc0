using Korvat.Json;
using Stage;

namespace Korvat.Analytics.Internal;

/// <summary>Tells the collector's client what becomes of the program. Having the focus at the start is no return to it.</summary>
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
