using Korvat.Core;

namespace Talvo;

/// <summary>Starts and ends runs.</summary>
public class GameService : IService
{
    /// <summary>Raised before the main scene goes: whoever holds things of it in statics lets go of them.</summary>
    public static readonly Dispatch OnWillRestartApp = new();
    public static readonly Dispatch OnDidRestartApp = new();

    /// <summary>Raised at the start of every run.</summary>
    public Dispatch OnGameStarted { get; } = new();

    public void Initialize() { }
}
