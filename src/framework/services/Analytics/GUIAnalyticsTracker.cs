using Korvat.Analytics;
using Korvat.Core;
using Korvat.Logging;

namespace Korvat.GUI.Engine;

/// <summary>Measures how long the player stays on each screen, and reports it when the screen closes.</summary>
public sealed class GUIAnalyticsTracker
{
    private static readonly ILog _logger = LogSystem.GetLogger<GUIAnalyticsTracker>();

    private readonly Dictionary<string, GUIAnalyticsData> _guiAnalyticsDatas = [];

    /// <summary>Screens opened since the analytics session began.</summary>
    private int _guiOpenSum;

    internal GUIAnalyticsTracker() { }

    public static GUIAnalyticsTracker SharedInstance { get; } = new();

    public void Opened(string name)
    {
        if (name is "GUIPlayerProfileTab" or "GUIStore")
            return;
        Log.Debug("opened {0} screen", name);
        _guiOpenSum++;
        if (_guiAnalyticsDatas.TryGetValue(name, out var screen))
            screen.Opened();
        else
            _guiAnalyticsDatas[name] = new(name);
    }

    public void Closed(string name)
    {
        Log.Debug("closed {0} screen", name);
        if (!_guiAnalyticsDatas.TryGetValue(name, out var screen))
        {
            _logger.Warn("gui analytics info {0} not found", name);
            return;
        }
        // Looked up each time, because a game restart replaces the service.
        ServiceLocator
            .Find<AnalyticsService>()
            ?.TrackEvent(
                AnalyticsEvents.SCREEN_VISIT,
                new()
                {
                    [AnalyticsKeys.NAME] = name,
                    [AnalyticsKeys.VISITDURATION] = screen.VisitDuration,
                    [AnalyticsKeys.VISITNUMBER] = _guiOpenSum,
                }
            );
    }

    public void ResetCounters() => _guiOpenSum = 0;
}
