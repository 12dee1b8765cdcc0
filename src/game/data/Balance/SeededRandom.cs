namespace Talvo.Balance.Utils;

/// <summary>
/// Draws that come out the same wherever they are made from the same seed: for what the game and its server, or all players,
/// work out on their own and must agree on.
/// </summary>
public sealed class SeededRandom(int seed) : Random(seed)
{
    /// <summary>The draws of a calendar day.</summary>
    public static SeededRandom OfDay(DateTime date) => new(unchecked((int)date.Date.Ticks));
}
