/*
 * Damages the database of the players and checks whether the server refuses to start or goes on
 * with the copy beside it. Most tests call PlayUntilCopied, which leaves one run in the copy, and
 * play on so that later runs exist only in the database. They stop the server, spoil the file, and
 * open it again through Restart or directly through PlayerBackup. The number of the last run then
 * tells where a player came from: 1 means the copy, a higher number the database. Player has the
 * uid 1001, and an account registered after it 1002.
 */
using Stage;
using Talvo.Server.Players;

namespace Talvo.Server.Tests;

public class DatabaseDamageTests : SmallBalanceTest
{
    /// <summary>
    /// Has to equal the page size of the database file, because tests clear single pages and cut
    /// files by this measure.
    /// </summary>
    private const int PageSize = 4096;

    private string Copy => $"{Database}.backup";

    /// <summary>
    /// Each name selects a branch in Damage. A name without a case there ends in the default
    /// branch, which keeps one and a half pages unless the name asks for less.
    /// </summary>
    public static TheoryData<string> LostPlayers =>
        [
            "deleted",
            "replaced by a folder",
            "emptied",
            "one byte",
            "cut off in the second page",
            "garbled",
            "player cut off inside a token",
        ];

    [Theory]
    [MemberData(nameof(LostPlayers))]
    public async Task A_damaged_database_without_a_copy_stops_the_server_and_is_left_for_a_backup_to_replace(string damage)
    {
        var token = Player.Identity["tkn"].AsString();
        using var other = new TestClient(Address);
        await other.Register();
        Stop();
        // Without the copy there is nothing to fall back on, so the start has to fail.
        File.Delete(Copy);
        var backup = File.ReadAllBytes(Database);
        Damage(damage, token);
        var damaged = ReadDatabase();

        var exception = Assert.Throws<DataFolderException>(Restart);

        Assert.Contains(Database, exception.Message);
        Assert.DoesNotContain(token, exception.ToString());
        // The failed start must leave the content as it was. For a deleted file or a folder both
        // sides are null.
        Assert.Equal(damaged, ReadDatabase());
        File.WriteAllBytes(Database, backup);
        Restart();
        Assert.Equal([Player.Identity["guid"], other.Identity["guid"]], Server.ClientConfig["accounts"].AsArray());
        Assert.Equal(1001, (int)(await Player.Login())["uid"]);
    }

    [Fact]
    public async Task A_lost_record_of_another_account_stops_nobody()
    {
        using var other = new TestClient(Address);
        await other.Register();
        Stop();
        File.Delete(Copy);
        // The same damage to the record of Player stops the server in the test above. Here it hits
        // the second account, and only that one disappears from the list.
        Damage("player cut off inside a token", other.Identity["tkn"].AsString());

        Restart();

        Assert.Equal([Player.Identity["guid"]], Server.ClientConfig["accounts"].AsArray());
    }

    [Theory]
    [MemberData(nameof(LostPlayers))]
    public async Task A_player_whose_record_is_lost_goes_on_with_the_copy(string damage)
    {
        await PlayUntilCopied();
        Restart();
        Assert.Equal("", (await Player.Login())["restored_from"].AsString());
        // This second run happens after the copy was made, so only the database knows it.
        await Player.Send("episode/complete_level", RequestBodies.CompleteLevel());
        List<byte[]> damaged = [];

        // The second damage must not overwrite what the first has set aside.
        for (var round = 0; round < 2; round++)
        {
            Stop();
            Damage(damage, Player.Identity["tkn"].AsString());
            // A deleted file and a folder have no bytes to keep, so no file set aside is expected
            // for them.
            if (ReadDatabase() is { } content)
                damaged.Add(content);
            Restart();

            Assert.NotEqual("", (await Player.Login())["restored_from"].AsString());
            // The copy knows one run, so the next is number 2 in both rounds: the second round
            // starts from the same copy again.
            Assert.Equal(2, (int)(await Player.Send("episode/complete_level", RequestBodies.CompleteLevel()))["trlogid"]);
        }

        Assert.Equal(damaged, Directory.GetFiles(Folder, "players.db.damaged-*").Order().Select(File.ReadAllBytes));
    }

    [Fact]
    public async Task A_lost_page_costs_progress_only_if_it_contains_the_players_own_record()
    {
        using var other = new TestClient(Address);
        await other.Register();
        // The copy now holds one run of Player and none of the other account. The four rounds
        // below raise the database to 5 and 4.
        await PlayUntilCopied();
        // The stored responses make each record larger than a page.
        for (var run = 0; run < 4; run++)
            foreach (var player in new[] { Player, other })
                await player.Send("episode/complete_level", RequestBodies.CompleteLevel(), $"{Guid.NewGuid()}");
        Stop();
        var sound = File.ReadAllBytes(Database);
        List<(long, long)> runs = [];
        for (var page = 0; page < sound.Length / PageSize; page++)
        {
            var bytes = (byte[])sound.Clone();
            // Each round starts from the sound bytes and fills one page with zeros, so the losses
            // do not add up.
            bytes.AsSpan(page * PageSize, PageSize).Clear();
            File.WriteAllBytes(Database, bytes);

            using var players = new PlayerBackup(Database, Clock).Open(mustExist: true);

            // (5, 4) means that the page cost nothing. (1, 4) and (5, 0) set one player back to
            // the copy, and (1, 0) both.
            runs.Add((players.Find(1001)!.LastRun, players.Find(1002)!.LastRun));
        }
        // The schema, the root of the player table, the index and the clock; then two pages of each player, and an unused one.
        Assert.Equal([(5, 4), (1, 0), (5, 4), (5, 4), (1, 4), (5, 0), (5, 4), (1, 4), (5, 0)], runs);
    }

    /// <summary>SQLite calls this a read error of the disk.</summary>
    [Fact]
    public async Task A_database_whose_last_byte_is_missing_is_replaced()
    {
        await PlayUntilCopied();
        // The player's record fills the last page.
        for (var run = 0; run < 24; run++)
            await Player.Send("episode/complete_level", RequestBodies.CompleteLevel(), $"{Guid.NewGuid()}");
        Stop();
        // The file ends one byte short of a full page. That makes the record in the last page
        // unreadable, and Player falls from 25 runs to the one in the copy.
        File.WriteAllBytes(Database, File.ReadAllBytes(Database)[..^1]);

        using var players = new PlayerBackup(Database, Clock).Open(mustExist: true);

        Assert.Equal(1, players.Find(1001)!.LastRun);
    }

    [Theory]
    [InlineData("players.db", 1)]
    [InlineData("players.db.backup", 2)]
    public async Task Progress_is_taken_from_the_file_that_the_user_may_read(string unreadable, int expectedRuns)
    {
        // Root may read every file.
        if (OperatingSystem.IsWindows() || Environment.IsPrivilegedProcess)
            return;
        await PlayUntilCopied();
        await Player.Send("episode/complete_level", RequestBodies.CompleteLevel());
        Stop();
        // A SQLite file starts with a header of 100 bytes. Overwriting it keeps the file from
        // being opened normally, while the records in the pages remain. That is why two runs can
        // still be found when only the copy is unreadable.
        using (var file = File.OpenWrite(Database))
            file.Write(new byte[100]);
        // Takes away every permission on the file itself. Renaming it needs rights on the folder
        // only, so it can still be set aside.
        File.SetUnixFileMode(Path.Combine(Folder, unreadable), UnixFileMode.None);

        using var players = new PlayerBackup(Database, Clock).Open(mustExist: true);

        Assert.Equal(expectedRuns, players.Find(1001)!.LastRun);
        Assert.Single(Directory.GetFiles(Folder, $"{unreadable}.damaged-*"));
    }

    [Fact]
    public async Task A_server_that_is_killed_while_it_replaces_a_damaged_database_has_lost_no_progress()
    {
        await PlayUntilCopied();
        await Player.Send("episode/complete_level", RequestBodies.CompleteLevel());
        Stop();
        // The header is damaged, but no record.
        using (var file = File.OpenWrite(Database))
            file.Write(new byte[100]);
        var killed = Directory.CreateDirectory(Path.Combine(Folder, "killed")).FullName;
        // Copies the folder at the moment of the log message, which is the state that a killed
        // process would leave behind. GetFiles does not list folders, so "killed" is not copied
        // into itself.
        void CopyFiles(EngineLogEntry entry)
        {
            // Tests that run in parallel use the same log.
            foreach (var file in entry.Text.Contains(Database) ? Directory.GetFiles(Folder) : [])
                File.Copy(file, Path.Combine(killed, Path.GetFileName(file)));
        }

        // The message is written after the damaged file was renamed.
        EngineLog.Written += CopyFiles;
        new PlayerBackup(Database, Clock).Open(mustExist: true).Dispose();
        EngineLog.Written -= CopyFiles;

        // Finding run 2 here proves that the progress from the damaged database was already in one
        // of the files when the message was written.
        using var players = new PlayerBackup(Path.Combine(killed, "players.db"), Clock).Open(mustExist: true);
        Assert.Equal(2, players.Find(1001)!.LastRun);
    }

    /// <summary>SQLite itself does not notice a changed digit.</summary>
    [Fact]
    public async Task A_flipped_bit_costs_no_more_than_the_progress_since_the_copy()
    {
        await PlayUntilCopied();
        await Player.Send("episode/complete_level", RequestBodies.CompleteLevel());
        Stop();
        var sound = File.ReadAllBytes(Database);
        // The fixed seed makes the 200 flips the same in each test run, so a failure can be
        // repeated.
        var random = new Random(1);
        for (var round = 0; round < 200; round++)
        {
            var bytes = (byte[])sound.Clone();
            var position = random.Next(bytes.Length);
            // Shifting 1 by 0 to 7 places selects one of the eight bits, and XOR inverts only that
            // one.
            bytes[position] ^= (byte)(1 << random.Next(8));
            File.WriteAllBytes(Database, bytes);

            using var players = new PlayerBackup(Database, Clock).Open(mustExist: true);

            var player = players.Find(1001)!;
            // Two outcomes are allowed: the player is kept with both runs, or is marked as
            // restored and has the one run of the copy. Wrong progress without that mark fails.
            Assert.Equal(player.RestoredFrom == null ? 2 : 1, player.LastRun);
        }
    }

    [Fact]
    public async Task The_copy_is_renewed_every_ten_minutes_but_never_from_a_damaged_database()
    {
        using var other = new TestClient(Address);
        await other.Register();
        await PlayUntilCopied();
        // Changing the stored age directly in the table bypasses the server and makes the record
        // of the second account count as damaged.
        Execute("UPDATE player SET state = replace(state, '\"Age\":18', '\"Age\":19') WHERE uid = 1002");
        // The copy is due again, but must not be taken from a database with a bad record. So the
        // copy still has one run of Player, not two, and the age 18.
        await PlayUntilCopied();
        Stop();
        File.Delete(Database);

        using var players = new PlayerBackup(Database, Clock).Open(mustExist: true);

        Assert.Equal((1, 18), (players.Find(1001)!.LastRun, players.Find(1002)!.Age));
    }

    [Theory]
    [InlineData(60, "checksum")]
    [InlineData(62, "checksum")]
    [InlineData(62, "NULL")]
    public void A_flipped_bit_in_the_clock_changes_neither_the_server_time_nor_the_progress(int bit, string checksum)
    {
        Stop();
        // Passing "checksum" assigns the column to itself, so the old value stays and no longer
        // fits the ticks; NULL removes it. Bit 60 moves the time about 3650 years ahead, which
        // DateTime can still hold, while bit 62 exceeds its range.
        Execute($"UPDATE clock SET server_ticks = server_ticks | (1 << {bit}), checksum = {checksum}");

        // The second opening shows that the first has left a usable clock behind.
        for (var start = 0; start < 2; start++)
        {
            using var players = new PlayerBackup(Database, Clock).Open(mustExist: true);

            Assert.Equal((Clock.GetUtcNow().UtcDateTime, null), (players.Clock.Read().ServerTime, players.Find(1001)!.RestoredFrom));
        }
    }

    [Fact]
    public async Task A_link_to_a_drive_that_is_not_connected_stops_the_server_and_stays()
    {
        if (OperatingSystem.IsWindows())
            return;
        Stop();
        var target = Path.Combine(Folder, "drive", "players.db");
        File.Move(Database, $"{Database}.moved");
        // The folder "drive" does not exist yet, so the link points nowhere, as it would with the
        // drive unplugged.
        File.CreateSymbolicLink(Database, target);

        Assert.Contains(target, Assert.Throws<DataFolderException>(Restart).Message);

        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        File.Move($"{Database}.moved", target);
        // The start succeeds through the same link, which shows that the failed one has not
        // replaced it with a new database.
        Restart();
        Assert.Equal(1001, (int)(await Player.Login())["uid"]);
    }

    [Fact]
    public async Task Damage_while_the_server_runs_is_reported_to_its_host()
    {
        // The text 'null' is valid JSON but contains no player. It is written while the server
        // runs, so no start can catch it.
        Execute("UPDATE player SET state = 'null'");

        await Player.Post("account/login");

        Assert.Contains(Database, Server.StorageFailure?.Message);
    }

    /// <summary>Completes a level, and then sends a request at a time at which the copy is due.</summary>
    private async Task PlayUntilCopied()
    {
        await Player.Send("episode/complete_level", RequestBodies.CompleteLevel());
        // Makes the copy due. The next request triggers it, so the copy contains the run just
        // played.
        Clock.Pass(TimeSpan.FromMinutes(10));
        await Progress();
    }

    private byte[]? ReadDatabase() => File.Exists(Database) ? File.ReadAllBytes(Database) : null;

    private void Damage(string damage, string token)
    {
        var bytes = File.ReadAllBytes(Database);
        switch (damage)
        {
            case "deleted":
                File.Delete(Database);
                return;
            case "replaced by a folder":
                File.Delete(Database);
                Directory.CreateDirectory(Database);
                return;
            case "player cut off inside a token":
                // instr finds the token, and the text ends 40 characters after its first one. The
                // WHERE clause limits the cut to the record with this token.
                Execute($"UPDATE player SET state = substr(state, 1, instr(state, '{token}') + 40) WHERE instr(state, '{token}')");
                return;
            case "garbled":
                new Random(1).NextBytes(bytes);
                break;
            default:
                // Keeps 0 bytes, 1 byte, or 4096 * 3 / 2 = 6144 bytes, which ends in the middle of
                // the second page.
                bytes = bytes[
                    ..(
                        damage == "emptied" ? 0
                        : damage == "one byte" ? 1
                        : PageSize * 3 / 2
                    )
                ];
                break;
        }
        // Only branches that changed the bytes in memory get here. The others return early,
        // because writing the old bytes back would undo their damage.
        File.WriteAllBytes(Database, bytes);
    }
}
