using System.Text.Json;
using Dapper;
using Microsoft.Data.Sqlite;
using Stage;
using static SQLitePCL.raw;

namespace Talvo.Server.Players;

/// <summary>
/// Stores each player as a JSON document in one SQLite file, which alone is enough to restore the game. A damaged file is reported and
/// never modified.
/// </summary>
internal sealed class PlayerStore : IDisposable
{
    private const long FirstUid = 1001;
    private const string SelectPlayers = "SELECT uid, guid, state FROM player";

    private readonly string _file;
    private readonly SqliteConnection _database;

    /// <param name="mustExist">If true, a missing or empty file is an error instead of a new installation.</param>
    /// <exception cref="DataFolderException">The file is missing, damaged, locked or not writable.</exception>
    public PlayerStore(string file, bool mustExist, TimeProvider systemClock)
    {
        if (mustExist && new FileInfo(file) is not { Exists: true, Length: > 0 })
            throw DataFolderException.Missing(file);
        _file = file;
        // Only the owner may read the file, because a player's GUID is enough to log in.
        if (!File.Exists(file))
            new FileStream(file, DataFolder.OwnerOnly(FileMode.CreateNew)).Dispose();
        _database = new(
            new SqliteConnectionStringBuilder
            {
                DataSource = file,
                // Short, because both the client and the host of the server try again, and tell the player that they wait.
                DefaultTimeout = 2,
                Pooling = false,
            }.ToString()
        );
        try
        {
            Open(mustExist);
            var players = _database.Query<Row>(SelectPlayers).Select(Parse).ToList();
            FirstRegistration = players.Min(player => (DateTime?)player.Registered);
            GuidsAtStart =
            [
                .. players
                    .OrderByDescending(player => player.AmountOf((uint)CurrencyType.XPCurrency))
                    .ThenByDescending(player => player.LastLogin)
                    .Select(player => player.Guid),
            ];
            var (serverTicks, systemTicks) = _database.QuerySingleOrDefault<(long, long)>("SELECT server_ticks, system_ticks FROM clock");
            Clock = new(systemClock, new(serverTicks, systemTicks));
        }
        catch (Exception exception) when (exception is SqliteException or InvalidDataException)
        {
            _database.Dispose();
            throw Explain(exception) ?? DataFolderException.Damaged(file, exception);
        }
    }

    /// <summary>
    /// The players that the file contained when it was opened, ordered by descending experience, so that a player registered by another
    /// local program does not replace the game's own.
    /// </summary>
    public IReadOnlyList<Guid> GuidsAtStart { get; }

    /// <summary>Registration time of the first player, or null if there is none yet.</summary>
    public DateTime? FirstRegistration { get; private set; }

    /// <summary>Saved together with each player, so it is never behind a time that a player's state refers to.</summary>
    public ServerClock Clock { get; }

    /// <summary>Set when a transaction has failed for a reason that the player must fix.</summary>
    public DataFolderException? Failure { get; private set; }

    public void Dispose() => _database.Dispose();

    /// <summary>
    /// Runs the work in a transaction, which is rolled back on an exception. All reads and writes must happen inside one.
    /// </summary>
    /// <exception cref="DataFolderException">The file is damaged, locked or not writable.</exception>
    public T InTransaction<T>(Func<T> work)
    {
        try
        {
            // Take the write lock before reading anything.
            using var transaction = _database.BeginTransaction(deferred: false);
            var result = work();
            transaction.Commit();
            return result;
        }
        catch (Exception exception) when (Explain(exception) is { } failure)
        {
            if (!failure.IsLocked)
                Failure = failure;
            throw failure;
        }
    }

    public PlayerState? Find(Guid guid) =>
        _database.QuerySingleOrDefault<Row>($"{SelectPlayers} WHERE guid = @guid", new { guid = $"{guid}" }) is { } row ? Parse(row) : null;

    public PlayerState? Find(long uid) =>
        _database.QuerySingleOrDefault<string>("SELECT guid FROM player WHERE uid = @uid", new { uid }) is { } guid
            ? Find(Guid.Parse(guid))
            : null;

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
        FirstRegistration ??= player.Registered;
        _database.Execute("REPLACE INTO clock (id, server_ticks, system_ticks) VALUES (1, @ServerTicks, @SystemTicks)", Clock.Read());
        player.StoredState = state;
    }

    private static PlayerState Parse(Row row)
    {
        try
        {
            var player = JsonSerializer.Deserialize<PlayerState>(row.State) ?? throw new JsonException();
            (player.Uid, player.Guid, player.StoredState) = (row.Uid, Guid.Parse(row.Guid), row.State);
            return player;
        }
        catch (Exception exception) when (exception is JsonException or FormatException)
        {
            // The parser's exception is dropped, because its message may quote a login token.
            throw new InvalidDataException($"The record of player {row.Uid} cannot be parsed.");
        }
    }

    private void Open(bool mustExist)
    {
        _database.Open();
        if (_database.QueryFirst<string>("PRAGMA integrity_check") is not "ok" and var problem)
            throw new InvalidDataException(problem);
        // SQLite takes some truncated files for a new database.
        if (mustExist && _database.QuerySingle<int>("SELECT count(*) FROM sqlite_master WHERE name = 'player'") == 0)
            throw new InvalidDataException("The file has no player table.");
        // A write-ahead log would keep committed progress in a second file.
        _database.Execute(
            """
            PRAGMA journal_mode = DELETE;
            PRAGMA synchronous = FULL;
            CREATE TABLE IF NOT EXISTS player (uid INTEGER PRIMARY KEY, guid TEXT NOT NULL UNIQUE, state TEXT NOT NULL);
            CREATE TABLE IF NOT EXISTS clock (id INTEGER PRIMARY KEY, server_ticks INTEGER NOT NULL, system_ticks INTEGER NOT NULL);
            """
        );
        // Changes nothing, but fails now instead of at login if the file is read-only.
        _database.Execute("DELETE FROM clock WHERE FALSE");
    }

    /// <summary>Returns null for exceptions that are not caused by the state of the file.</summary>
    private DataFolderException? Explain(Exception exception) =>
        exception switch
        {
            SqliteException { SqliteErrorCode: SQLITE_BUSY } => DataFolderException.Locked(_file, exception),
            SqliteException { SqliteErrorCode: SQLITE_FULL or SQLITE_READONLY or SQLITE_CANTOPEN or SQLITE_IOERR } =>
                DataFolderException.NotWritable(_file, exception),
            SqliteException { SqliteErrorCode: SQLITE_CORRUPT or SQLITE_NOTADB } or InvalidDataException => DataFolderException.Damaged(
                _file,
                exception
            ),
            _ => null,
        };

    private sealed class Row
    {
        public long Uid { get; init; }
        public string Guid { get; init; } = "";
        public string State { get; init; } = "";
    }
}
