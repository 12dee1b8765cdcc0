using Korvat.Core;
using Talvo.Events;

namespace Talvo.Bosses;

/// <summary>Events of the support pigeons. Each carries the pigeon id; times are in seconds.</summary>
public sealed class PigeonEvents : EventGroup
{
    public readonly Dispatch<uint> PigeonActivated = new();

    /// <summary>Carries the total duration and the elapsed time.</summary>
    public readonly Dispatch<uint, float, float> PigeonUpdate = new();
    public readonly Dispatch<uint> PigeonDeactivated = new();

    /// <summary>Raised once per pigeon with its total duration.</summary>
    public readonly Dispatch<uint, float> PigeonDuration = new();
    public readonly Dispatch<uint> PigeonPicked = new();
}
