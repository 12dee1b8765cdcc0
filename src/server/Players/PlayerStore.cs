using Dapper;
using Microsoft.Data.Sqlite;
using Stage;
using static SQLitePCL.raw;

namespace Talvo.Server.Players;

/// <summary>
/// Stores each player as a JSON document in one SQLite file, which alone is enough to restore the game. A damaged file is reported and
/// never modified; <see cref="PlayerBackup"/> replaces it.
/// </summary>
internal sealed class PlayerStore : IDisposable
{
    /// <summary>User id of the first registered player, who plays on this machine. Other local programs can register more.</summary>
    public const long FirstUid = 1001;

    /// <summary>A changed bit can turn a string into a blob, which has the same bytes.</summary>
    public const string SelectPlayers = "SELECT uid, CAST(guid AS TEXT) AS guid, CAST(state AS TEXT) AS state FROM player";

    /// <summary>SQLITE_IOERR_CORRUPTFS: the disk cannot read a part of the file.</summary>
    private const int BadSectorError = SQLITE_IOERR | (33 << 8);

    private readonly string _file;
    private readonly SqliteConnection _database;
    private readonly Lock _transactionLock = new();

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
        _database = CreateConnection(file);
        try
        {
            Open(mustExist);
            var players = ReadAll().ConvertAll(record => record.Parse());
            FirstRegistration = players.Min(player => (DateTime?)player.Registered);
            GuidsAtStart =
            [
                .. players
                    .OrderByDescending(player => player.AmountOf((uint)CurrencyType.XPCurrency))
                    .ThenByDescending(player => player.LastLogin)
                    .Select(player => player.Guid),
            ];
            var lastLogin = players.Max(player => (DateTime?)player.LastLogin) ?? default;
            // A clock that was restored from a copy can be older than the players.
            var clock = ReadClock(_database) is { } saved && saved.ServerTime >= lastLogin ? saved : new(lastLogin.Ticks, lastLogin.Ticks);
            Clock = new(systemClock, clock);
        }
        catch (Exception exception) when (exception is SqliteException or InvalidDataException)
        {
            _database.Dispose();
            throw Explain(exception, isOpening: true) is { IsDamaged: false } problem
                ? problem
                : DataFolderException.Damaged(file, exception);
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

    /// <summary>Raised after each transaction, on its thread.</summary>
    public event Action? Committed;

    public static SqliteConnection CreateConnection(string file) =>
        new(
            new SqliteConnectionStringBuilder
            {
                DataSource = file,
                // Short, because both the client and the host of the server try again, and tell the player that they wait.
                DefaultTimeout = 2,
                Pooling = false,
            }.ToString()
        );

    /// <summary>Waits for a transaction in progress, which can take seconds on a slow disk.</summary>
    public void Dispose()
    {
        lock (_transactionLock)
            _database.Dispose();
    }

    /// <exception cref="InvalidDataException">The file is damaged. Changed values are only found by <see cref="ReadAll"/>.</exception>
    public void CheckIntegrity()
    {
        if (_database.QueryFirst<string>("PRAGMA integrity_check") is not "ok" and var problem)
            throw new InvalidDataException(problem);
    }

    /// <exception cref="InvalidDataException">A record is damaged.</exception>
    public List<PlayerRecord> ReadAll()
    {
        var records = _database.Query<PlayerRecord>(SelectPlayers).ToList();
        return records.Find(record => !record.IsIntact) is { } changed
            ? throw new InvalidDataException($"The record of player {changed.Uid} has changed since it was written.")
            : records;
    }

    /// <summary>Adds records from another database. Those of players who are already here are ignored.</summary>
    public void Import(IEnumerable<PlayerRecord> records, ServerClock.Reading? clock) =>
        InTransaction(() =>
        {
            if (clock is { } reading)
                SaveClock(reading);
            return _database.Execute("INSERT OR IGNORE INTO player (uid, guid, state) VALUES (@Uid, @Guid, @State)", records);
        });

    /// <summary>
    /// Runs the work in a transaction, which is rolled back on an exception. All reads and writes must happen inside one.
    /// </summary>
    /// <exception cref="DataFolderException">The file is damaged, locked or not writable.</exception>
    public T InTransaction<T>(Func<T> work)
    {
        try
        {
            lock (_transactionLock)
            {
                // Take the write lock before reading anything.
                using var transaction = _database.BeginTransaction(deferred: false);
                var result = work();
                transaction.Commit();
                Committed?.Invoke();
                return result;
            }
        }
        catch (Exception exception) when (Explain(exception) is { } failure)
        {
            if (!failure.IsLocked)
                Failure = failure;
            throw failure;
        }
    }

    public PlayerState? Find(Guid guid) =>
        _database.QuerySingleOrDefault<PlayerRecord>($"{SelectPlayers} WHERE guid = @guid", new { guid = $"{guid}" })?.Parse();

    public PlayerState? Find(long uid) =>
        _database.QuerySingleOrDefault<string>("SELECT guid FROM player WHERE uid = @uid", new { uid }) is { } guid
            ? Find(Guid.Parse(guid))
            : null;

    /// <summary>Creates a player, which is not stored until the first <see cref="Save"/>.</summary>
    public PlayerState Create(Guid guid) =>
        new() { Uid = _database.QuerySingle<long?>("SELECT max(uid) + 1 FROM player") ?? FirstUid, Guid = guid };

    public void Save(PlayerState player)
    {
        var record = PlayerRecord.Of(player);
        if (record.State == player.StoredState)
            return;
        _database.Execute(
            """
            INSERT INTO player (uid, guid, state) VALUES (@Uid, @Guid, @State)
            ON CONFLICT (uid) DO UPDATE SET state = excluded.state
            """,
            record
        );
        FirstRegistration ??= player.Registered;
        SaveClock(Clock.Read());
        player.StoredState = record.State;
    }

    private void SaveClock(ServerClock.Reading reading)
    {
        var (serverTicks, systemTicks) = reading;
        _database.Execute(
            "REPLACE INTO clock (id, server_ticks, system_ticks, checksum) VALUES (1, @serverTicks, @systemTicks, @checksum)",
            new
            {
                serverTicks,
                systemTicks,
                checksum = ChecksumOf(serverTicks, systemTicks),
            }
        );
    }

    /// <summary>Returns null if the row is missing or damaged. Older versions write it without a checksum.</summary>
    public static ServerClock.Reading? ReadClock(SqliteConnection database)
    {
        var (serverTicks, systemTicks, checksum) = database.QuerySingleOrDefault<(long, long, string?)>(
            "SELECT CAST(server_ticks AS INTEGER), CAST(system_ticks AS INTEGER), CAST(checksum AS TEXT) FROM clock WHERE id = 1"
        );
        return
            serverTicks > 0
            && serverTicks <= DateTime.MaxValue.Ticks
            && (checksum == null || checksum == ChecksumOf(serverTicks, systemTicks))
            ? new(serverTicks, systemTicks)
            : null;
    }

    private static string ChecksumOf(long serverTicks, long systemTicks) => $"{Hash128.Of($"{serverTicks} {systemTicks}")}";

    private void Open(bool mustExist)
    {
        _database.Open();
        CheckIntegrity();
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
        if (_database.QuerySingle<int>("SELECT count(*) FROM pragma_table_info('clock') WHERE name = 'checksum'") == 0)
            _database.Execute("ALTER TABLE clock ADD COLUMN checksum TEXT");
        // Changes nothing, but fails now instead of at login if the file is read-only.
        _database.Execute("DELETE FROM clock WHERE FALSE");
    }

    /// <summary>Returns null for exceptions that are not caused by the state of the file.</summary>
    private DataFolderException? Explain(Exception exception, bool isOpening = false) =>
        exception switch
        {
            SqliteException { SqliteErrorCode: SQLITE_BUSY } => DataFolderException.Locked(_file, exception),
            SqliteException { SqliteErrorCode: SQLITE_READONLY or SQLITE_CANTOPEN }
                when DataFolder.IsHeld(_file, resultIfFree: isOpening) => DataFolderException.Locked(_file, exception),
            SqliteException { SqliteErrorCode: SQLITE_CORRUPT or SQLITE_NOTADB }
            or SqliteException { SqliteExtendedErrorCode: SQLITE_IOERR_READ or SQLITE_IOERR_SHORT_READ or BadSectorError }
            or InvalidDataException => DataFolderException.Damaged(_file, exception, advice: "Start the game again to repair it."),
            SqliteException { SqliteErrorCode: SQLITE_FULL or SQLITE_READONLY or SQLITE_CANTOPEN or SQLITE_IOERR } =>
                DataFolderException.NotWritable(_file, exception),
            _ => null,
        };
}
