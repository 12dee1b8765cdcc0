/*
 * Holds bare figures saved within PlayerState's JSON document; nothing here adds or compares, so
 * whoever sets them must keep sums and maxima right.
 */
namespace Talvo.Server.Players;

/// <summary>Totals and records over all runs, shown in the player's profile.</summary>
internal sealed class PlayerStatistics
{
    /// <summary>
    /// A double, because a float sum stops growing by 1 at 16,777,216.
    /// </summary>
    public double TotalDistance { get; set; }
    public float MaxDistance { get; set; }
    public float MaxScore { get; set; }
    public double TotalRunLength { get; set; }
    public float MaxRunLength { get; set; }
    public uint MaxLeague { get; set; }
    public Dictionary<uint, int> RunsByAgent { get; set; } = [];
    public Dictionary<uint, double> MetresByVehicle { get; set; } = [];
    public Dictionary<uint, double> SecondsByPigeon { get; set; } = [];
}
