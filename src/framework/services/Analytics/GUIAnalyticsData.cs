using Stage;

namespace Korvat.GUI.Engine;

/// <summary>When a screen was opened last.</summary>
public sealed class GUIAnalyticsData(string name)
{
    public string Name { get; } = name;

    public DateTime OpenDate { get; private set; } = Clock.UtcNow;

    /// <summary>In seconds.</summary>
    public double VisitDuration => (Clock.UtcNow - OpenDate).TotalSeconds;

    public void Opened() => OpenDate = Clock.UtcNow;
}
