namespace Talvo.Content.Levels;

/// <summary>The groups of lane objects, in the order in which the campaign introduces them.</summary>
internal enum SchemeFeature
{
    /// <summary>Barriers, gates, stacks and pickups.</summary>
    Basics,
    Guards,
    Decks,
    Drones,
    Springboards,
    Traffic,
    Deflectors,
    SpeedStrips,
    Lasers,
}
