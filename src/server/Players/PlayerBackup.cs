using Dapper;
using Microsoft.Data.Sqlite;
using Stage;

namespace Talvo.Server.Players;

/// <summary>
/// The server's own copy of the player database, renewed at each start that finds the database sound. A damaged database is set aside. If
/// its players can still be read, they are moved to a new one; otherwise the copy replaces it.
/// </summary>
internal sealed class PlayerBackup(string database, TimeProvider systemClock)
{
    private readonly string _copy = $"{database}.backup";

    /// <summary>The file that is being written. It is renamed when it is complete, because the server can be killed at any time.</summary>
    private readonly string _newFile = $"{database}.new";

    /// <summary>The time of the copy, if it has replaced the database.</summary>
    public DateTime? RestoredFrom { get; private set; }

    /// <inheritdoc cref="PlayerStore(string, bool, TimeProvider)"/>
    public PlayerStore Open(bool mustExist)
    {
        DataFolder.Unblock(database);
        try
        {
            var players = new PlayerStore(database, mustExist || File.Exists(_copy), systemClock);
            if (players.IsIntact || !TryRestore())
                return players;
            players.Dispose();
        }
        catch (DataFolderException problem) when (problem.IsDamaged)
        {
            if (!TryRestore())
                throw;
        }
        // SQLite would apply a journal of the damaged database to the new one.
        foreach (var file in new[] { $"{database}-journal", $"{database}-wal", $"{database}-shm", database }.Where(File.Exists))
            DataFolder.SetAside(file);
        File.Move(_newFile, database);
        return new(database, mustExist: true, systemClock);
    }

    /// <summary>
    /// Copies the database. The file is written in the background, so that the game does not wait for the disk. After a failure, the
    /// previous copy stays.
    /// </summary>
    public Task Renew(PlayerStore players)
    {
        if (!players.IsIntact || players.GuidsAtStart.Count == 0)
            return Task.CompletedTask;
        SqliteConnection? snapshot = null;
        LogFailure(() => snapshot = players.CopyToMemory());
        return snapshot == null ? Task.CompletedTask : Task.Run(() => LogFailure(() => WriteCopy(snapshot)));
    }

    private void LogFailure(Action work)
    {
        try
        {
            work();
        }
        catch (Exception exception) when (exception is SqliteException or IOException or UnauthorizedAccessException)
        {
            EngineLog.Warn($"'{_copy}' cannot be renewed: {exception.Message}");
        }
    }

    private void WriteCopy(SqliteConnection snapshot)
    {
        try
        {
            WriteNewFile(snapshot);
            File.Move(_newFile, _copy, overwrite: true);
        }
        finally
        {
            snapshot.Dispose();
            // If the disk is full, an incomplete copy must not take the space that saving needs.
            File.Delete(_newFile);
        }
    }

    private bool TryRestore()
    {
        if (TryRestoreFrom(database))
            return true;
        if (!TryRestoreFrom(_copy))
            return false;
        RestoredFrom = File.GetLastWriteTimeUtc(_copy);
        return true;
    }

    /// <summary>Writes the new file and returns whether it is sound.</summary>
    private bool TryRestoreFrom(string file)
    {
        if (!File.Exists(file))
            return false;
        try
        {
            using (var source = PlayerStore.CreateConnection(file))
            {
                source.Open();
                WriteNewFile(source);
            }
            using var players = new PlayerStore(_newFile, mustExist: true, systemClock);
            return players.IsIntact && players.GuidsAtStart.Count > 0;
        }
        catch (Exception exception) when (exception is SqliteException or DataFolderException)
        {
            return false;
        }
    }

    private void WriteNewFile(SqliteConnection source)
    {
        new FileStream(_newFile, DataFolder.OwnerOnly(FileMode.Create)).Dispose();
        source.Execute("VACUUM INTO @file", new { file = _newFile });
    }
}
