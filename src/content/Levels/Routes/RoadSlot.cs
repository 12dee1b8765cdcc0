using Talvo.Definitions;

namespace Talvo.Content.Levels;

/// <summary>One position in a route. Each time the track reaches it, a road of one of its types is picked at random.</summary>
internal sealed record RoadSlot(params RoadType[] Types)
{
    /// <summary>The chance, in percent, that the slot is not skipped.</summary>
    public int Chance { get; init; } = 100;

    /// <summary>If set, only schemes with this feature are picked.</summary>
    public SchemeFeature? Feature { get; init; }
    public bool HasStopwatch { get; init; }

    /// <summary>A slot that picks from the road types of both slots.</summary>
    public static RoadSlot operator |(RoadSlot first, RoadSlot second) => new([.. first.Types, .. second.Types]);
}
