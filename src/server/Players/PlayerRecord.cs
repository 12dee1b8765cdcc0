using System.Text.Json;
using Stage;

namespace Talvo.Server.Players;

/// <summary>
/// A row of the player table. Its JSON document begins with a checksum, because SQLite does not notice a changed byte inside a value.
/// Documents written by older versions have none.
/// </summary>
internal sealed record PlayerRecord
{
    private const string ChecksumStart = "{\"Checksum\":\"";
    private const string ChecksumEnd = "\",";
    private static readonly int ChecksumLength = $"{default(Hash128)}".Length;

    public long Uid { get; init; }
    public string Guid { get; init; } = "";
    public string State { get; init; } = "";

    /// <summary>False if the record has changed since it was written.</summary>
    public bool IsIntact =>
        !State.StartsWith(ChecksumStart, StringComparison.Ordinal)
        || this
            == AddChecksum(Uid, Guid, $"{{{State[Math.Min(State.Length, ChecksumStart.Length + ChecksumLength + ChecksumEnd.Length)..]}");

    public static PlayerRecord Of(PlayerState player) => AddChecksum(player.Uid, $"{player.Guid}", JsonSerializer.Serialize(player));

    /// <exception cref="InvalidDataException">The document is damaged.</exception>
    public PlayerState Parse()
    {
        try
        {
            var player = JsonSerializer.Deserialize<PlayerState>(State) ?? throw new JsonException();
            (player.Uid, player.Guid, player.StoredState) = (Uid, System.Guid.Parse(Guid), State);
            return player;
        }
        catch (Exception exception) when (exception is JsonException or FormatException)
        {
            // The parser's exception is dropped, because its message may quote a login token.
            throw new InvalidDataException($"The record of player {Uid} cannot be parsed.");
        }
    }

    private static PlayerRecord AddChecksum(long uid, string guid, string json) =>
        new()
        {
            Uid = uid,
            Guid = guid,
            State = $"{ChecksumStart}{Hash128.Of($"{uid} {guid} {json}")}{ChecksumEnd}{json[1..]}",
        };
}
