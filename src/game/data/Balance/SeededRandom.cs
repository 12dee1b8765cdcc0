namespace Talvo.Balance.Utils;

/// <summary>
/// Deterministic random numbers for results that client and server, or all players, compute independently and must agree on.
/// </summary>
public sealed class SeededRandom(int seed) : Random(seed)
{
    /// <summary>Returns the generator for a calendar day.</summary>
    public static SeededRandom OfDay(DateTime date) => new(unchecked((int)date.Date.Ticks));
}
