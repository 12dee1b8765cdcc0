using Korvat.Core;
using Talvo.Events;

namespace Talvo.Bosses;

/// <summary>The support pigeons of a run, by their ids. Times are seconds.</summary>
public sealed class PigeonEvents : EventGroup
{
    public readonly Dispatch<uint> PigeonActivated = new();

    /// <summary>How long it helps, and how long it has helped.</summary>
    public readonly Dispatch<uint, float, float> PigeonUpdate = new();
    public readonly Dispatch<uint> PigeonDeactivated = new();

    /// <summary>Comes once for each pigeon, with the whole time that it will help.</summary>
    public readonly Dispatch<uint, float> PigeonDuration = new();
    public readonly Dispatch<uint> PigeonPicked = new();
}
