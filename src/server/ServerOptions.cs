namespace Talvo.Server;

/// <summary>What a server is started with.</summary>
public sealed record ServerOptions
{
    /// <summary>Where players and secrets are kept, the same folder as the game's.</summary>
    public required string DataFolder { get; init; }

    /// <summary>What was packed while the game was built.</summary>
    public string PackedFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "packed");

    /// <summary>0: any that is free.</summary>
    public int Port { get; init; }
    public TimeProvider Clock { get; init; } = TimeProvider.System;
    public Random Random { get; init; } = Random.Shared;
}
