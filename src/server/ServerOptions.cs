using System.Security.Cryptography;
using Talvo.Balance;
using Talvo.Server.Players;
using Talvo.Server.Rules;
using Talvo.Tutorials;

namespace Talvo.Server;

public sealed record ServerOptions
{
    /// <summary>The folder of the player database and the secrets, shared with the game.</summary>
    public required string DataFolder { get; init; }

    /// <summary>The folder of the content packed at build time.</summary>
    public string PackedFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "packed");

    /// <summary>Use 0 for any free port.</summary>
    public int Port { get; init; }

    /// <summary>The first segment of the path of every request. Only those who know it can use the server.</summary>
    public string Secret { get; } = RandomNumberGenerator.GetHexString(32, lowercase: true);
    public TimeProvider Clock { get; init; } = TimeProvider.System;
    public Random Random { get; init; } = Random.Shared;

    /// <summary>How long a connection stays open without a request from the client.</summary>
    internal TimeSpan FirstRequestTimeout { get; init; } = TimeSpan.FromSeconds(10);
    internal PlayerCreatedHandler? PlayerCreated { get; init; }

    /// <summary>Lets automation replace the balance's setting. Null, or a null result, keeps it.</summary>
    internal Func<TutorialType?>? TutorialOverride { get; init; }
}

/// <summary>Lets automation change a new player before it is first saved.</summary>
internal delegate void PlayerCreatedHandler(PlayerState player, Ledger ledger, BalanceService balance);
