using Microsoft.Data.Sqlite;
using Stage;

namespace Talvo.Server.Players;

/// <summary>
/// The server's own copy of the player database, renewed while somebody plays. A damaged database is set aside and replaced by a new one,
/// which takes each player's record from the damaged file, or from the copy if only that has it intact.
/// </summary>
internal sealed class PlayerBackup(string database, TimeProvider systemClock) : IDisposable
{
    private const int ReadAttempts = 10;
    private static readonly TimeSpan ReadAttemptInterval = TimeSpan.FromSeconds(0.4);
    private static readonly TimeSpan RenewalInterval = TimeSpan.FromMinutes(10);

    private readonly string _copy = $"{database}.backup";

    /// <summary>The file that is being written. It is renamed when it is complete, because the server can be killed at any time.</summary>
    private readonly string _newFile = $"{database}.new";

    private Task _renewal = Task.CompletedTask;

    /// <summary>The timestamp of the first transaction, from which the time until the next renewal is measured.</summary>
    private long? _started;

    /// <summary>Time from the first transaction to the next renewal. The first one waits, so that it does not slow down the game's start.</summary>
    private TimeSpan _nextRenewal = TimeSpan.FromSeconds(20);

    /// <inheritdoc cref="PlayerStore(string, bool, TimeProvider)"/>
    public PlayerStore Open(bool mustExist)
    {
        if (DataFolder.FindMissingTarget(database) is { } target)
            throw DataFolderException.Unreachable(target);
        // An unreadable file keeps its name until there is a replacement.
        if (Directory.Exists(database))
            DataFolder.SetAside(database);
        var players = OpenOrReplace(mustExist || File.Exists(_copy));
        players.Committed += () => RenewIfDue(players);
        return players;
    }

    /// <summary>Waits until the copy is complete.</summary>
    public void Dispose() => _renewal.GetAwaiter().GetResult();

    private PlayerStore OpenOrReplace(bool mustExist)
    {
        try
        {
            return new(database, mustExist, systemClock);
        }
        catch (DataFolderException problem) when (IsUnreadable(problem)) { }

        WaitUntilReadable();
        var isRescued = TryRescue();
        try
        {
            // A read error looks like damage, and may be over.
            return new(database, mustExist, systemClock);
        }
        catch (DataFolderException problem) when (IsUnreadable(problem) && isRescued) { }

        // SQLite would apply a journal of the damaged database to the new one.
        foreach (var journal in new[] { $"{database}-journal", $"{database}-wal", $"{database}-shm" }.Where(Path.Exists))
            DataFolder.SetAside(journal);
        DataFolder.Unblock(_copy);
        if (File.Exists(database))
            DataFolder.SetAside(database, _newFile);
        else
            DataFolder.Move(_newFile, database);
        return new(database, mustExist: true, systemClock);
    }

    /// <summary>Waits some seconds for the end of a read error of the disk, which can be temporary.</summary>
    private void WaitUntilReadable()
    {
        for (var attempt = 1; attempt < ReadAttempts && HasReadError(); attempt++)
            Thread.Sleep(ReadAttemptInterval);
    }

    private bool HasReadError()
    {
        try
        {
            File.ReadAllBytes(database);
            return false;
        }
        catch (Exception exception) when (exception is FileNotFoundException or UnauthorizedAccessException)
        {
            return false;
        }
        catch (IOException)
        {
            return true;
        }
    }

    private bool IsUnreadable(DataFolderException problem) => problem.IsDamaged || DataFolder.IsDenied(database);

    /// <summary>Writes the players to the new file, and returns whether the game's own player is among them.</summary>
    private bool TryRescue()
    {
        var damaged = Read(database);
        var copy = Read(_copy);
        foreach (var (player, _) in copy.Players)
            player.RestoredFrom = File.GetLastWriteTimeUtc(_copy);
        // Only the first record of each player is imported.
        var players = damaged.Players.Concat(copy.Players).OrderByDescending(entry => entry.IsIntact).ToList();
        using var newFile = CreateNewFile();
        newFile.Import(players.Select(entry => PlayerRecord.Of(entry.Player)), damaged.Clock ?? copy.Clock);
        return players.Exists(entry => entry.Player.Uid == PlayerStore.FirstUid);
    }

    private DamagedDatabase Read(string file)
    {
        CreateNewFile().Dispose();
        return new(file, _newFile);
    }

    private PlayerStore CreateNewFile()
    {
        File.Delete(_newFile);
        return new(_newFile, mustExist: false, systemClock);
    }

    /// <summary>Copies the players. The file is written in the background, so that no request waits for the disk.</summary>
    private void RenewIfDue(PlayerStore players)
    {
        var elapsed = systemClock.GetElapsedTime(_started ??= systemClock.GetTimestamp());
        if (elapsed < _nextRenewal)
            return;
        _nextRenewal = elapsed + RenewalInterval;
        LogFailure(() =>
        {
            players.CheckIntegrity();
            var records = players.ReadAll();
            var clock = players.Clock.Read();
            _renewal = _renewal.ContinueWith(_ => LogFailure(() => WriteCopy(records, clock)), TaskScheduler.Default);
        });
    }

    /// <summary>After a failure, the previous copy stays.</summary>
    private void LogFailure(Action renew)
    {
        try
        {
            renew();
        }
        catch (Exception exception)
            when (exception is SqliteException or InvalidDataException or DataFolderException or IOException or UnauthorizedAccessException)
        {
            EngineLog.Warn($"'{_copy}' cannot be renewed: {exception.Message}");
        }
    }

    private void WriteCopy(List<PlayerRecord> records, ServerClock.Reading clock)
    {
        try
        {
            using (var newFile = CreateNewFile())
                newFile.Import(records, clock);
            DataFolder.Move(_newFile, _copy);
        }
        finally
        {
            // If the disk is full, an incomplete copy must not take the space that saving needs.
            File.Delete(_newFile);
        }
    }
}
