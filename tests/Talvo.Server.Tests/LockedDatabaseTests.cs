/*
 * Locks the database or the secrets file as another program would, and checks that the server
 * takes this for a passing state. A running server answers that it is unavailable, and a starting
 * one throws an exception marked as locked. Once the lock is gone, the same request or start has
 * to succeed.
 */
using System.Net;
using Microsoft.Data.Sqlite;
using Stage;

namespace Talvo.Server.Tests;

public class LockedDatabaseTests : SmallBalanceTest
{
    [Fact]
    public async Task A_run_that_meets_a_locked_database_is_a_connection_failure_and_counts_once_when_sent_again()
    {
        var (run, key) = (RequestBodies.CompleteLevel(), $"{Guid.NewGuid()}");
        using (Lock())
        {
            Assert.Equal(HttpStatusCode.ServiceUnavailable, (await Player.Post("episode/complete_level", run, key)).Status);
            // Still under the lock: the server goes on answering this request.
            await Player.Send("health_check");
        }

        Assert.Null(Server.StorageFailure);
        Assert.Equal(1, (int)(await Player.Send("episode/complete_level", run, key))["trlogid"]);
        // The key is the same in all three requests, so the repeated run keeps number 1 and is not
        // counted again.
        Assert.Equal(1, (int)(await Player.Send("episode/complete_level", run, key))["trlogid"]);
    }

    [Fact]
    public async Task A_database_that_is_locked_at_the_start_is_not_called_damaged()
    {
        Stop();
        using (Lock())
            Assert.True(Assert.Throws<DataFolderException>(Restart).IsLocked);

        Restart();
        await Player.Login();
    }

    [Fact]
    public async Task The_start_can_wait_until_another_program_releases_the_secrets()
    {
        Stop();
        // FileMode.Open needs an existing file, which the server must have written before it was
        // stopped.
        using (new FileStream(Path.Combine(Folder, "secrets"), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.True(Assert.Throws<DataFolderException>(Restart).IsLocked);

        Restart();
        await Player.Login();
    }

    /// <summary>Locks the database as another program would, until the result is disposed.</summary>
    private SqliteConnection Lock()
    {
        // Without pooling, disposing the connection closes it, which ends the open transaction and
        // its lock.
        var connection = new SqliteConnection($"Data Source={Database};Pooling=False");
        connection.Open();
        // An exclusive transaction takes its lock at once, not with the first write.
        new SqliteCommand("BEGIN EXCLUSIVE", connection).ExecuteNonQuery();
        return connection;
    }
}
