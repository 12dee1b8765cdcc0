using System.Text.Json;
using Dapper;
using Microsoft.Data.Sqlite;

namespace Talvo.Server.Players;

/// <summary>
/// Stores each player as a JSON document in SQLite. Another process may share the file, so no state is cached between transactions.
/// </summary>
internal sealed class PlayerStore : IDisposable
{
    private const long FirstUid = 1001;

    private readonly SqliteConnection _database;

    public PlayerStore(string file)
    {
        CreateOwnerOnlyFile(file);
        _database = new($"Data Source={file};Default Timeout=5;Pooling=False");
        _database.Open();
        _database.Execute(
            """
            PRAGMA journal_mode = WAL;
            PRAGMA synchronous = FULL;
            CREATE TABLE IF NOT EXISTS player (uid INTEGER PRIMARY KEY, guid TEXT NOT NULL UNIQUE, state TEXT NOT NULL);
            """
        );
    }

    public void Dispose() => _database.Dispose();

    /// <summary>
    /// Runs the work in a transaction, which is rolled back on an exception. All reads and writes must happen inside one.
    /// </summary>
    public T InTransaction<T>(Func<T> work)
    {
        // Take the write lock before reading anything.
        using var transaction = _database.BeginTransaction(deferred: false);
        var result = work();
        transaction.Commit();
        return result;
    }

    public PlayerState? Find(Guid guid)
    {
        var found = _database.QuerySingleOrDefault<(long Uid, string State)>(
            "SELECT uid, state FROM player WHERE guid = @guid",
            new { guid = $"{guid}" }
        );
        if (found.State == null)
            return null;
        var player = JsonSerializer.Deserialize<PlayerState>(found.State)!;
        (player.Uid, player.Guid, player.StoredState) = (found.Uid, guid, found.State);
        return player;
    }

    /// <summary>Creates a player, which is not stored until the first <see cref="Save"/>.</summary>
    public PlayerState Create(Guid guid) =>
        new() { Uid = _database.QuerySingle<long?>("SELECT max(uid) + 1 FROM player") ?? FirstUid, Guid = guid };

    public void Save(PlayerState player)
    {
        var state = JsonSerializer.Serialize(player);
        if (state == player.StoredState)
            return;
        _database.Execute(
            """
            INSERT INTO player (uid, guid, state) VALUES (@Uid, @guid, @state)
            ON CONFLICT (uid) DO UPDATE SET state = excluded.state
            """,
            new
            {
                player.Uid,
                guid = $"{player.Guid}",
                state,
            }
        );
        player.StoredState = state;
    }

    /// <summary>The file holds GUIDs, and a GUID is enough to log in as its player.</summary>
    private static void CreateOwnerOnlyFile(string file)
    {
        if (File.Exists(file) || OperatingSystem.IsWindows())
            return;
        var options = new FileStreamOptions
        {
            Mode = FileMode.OpenOrCreate,
            Access = FileAccess.Write,
            UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite,
        };
        new FileStream(file, options).Dispose();
    }
}
