using Stage;

namespace Korvat.GUI.Engine;

/// <summary>Records when a screen was last opened.</summary>
public sealed class GUIAnalyticsData(string name)
{
    public string Name { get; } = name;

    public DateTime OpenDate { get; private set; } = Clock.UtcNow;

    /// <summary>Seconds since the screen was opened.</summary>
    public double VisitDuration => (Clock.UtcNow - OpenDate).TotalSeconds;

    public void Opened() => OpenDate = Clock.UtcNow;
}
