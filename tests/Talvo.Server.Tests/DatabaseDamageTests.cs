using Stage;
using Talvo.Server.Players;

namespace Talvo.Server.Tests;

public class DatabaseDamageTests : SmallBalanceTest
{
    public static TheoryData<string> Damages =>
        [
            "deleted",
            "replaced by a folder",
            "emptied",
            "one byte",
            "halved",
            "header zeroed",
            "garbled",
            "one page garbled",
            "player cut off inside a token",
        ];

    [Theory]
    [MemberData(nameof(Damages))]
    public async Task A_damaged_database_without_a_copy_stops_the_server_and_is_left_for_a_backup_to_replace(string damage)
    {
        var backup = File.ReadAllBytes(Database);
        var token = Player.Identity["tkn"].AsString();
        Stop();
        Damage(damage, token);
        var damaged = ReadDatabase();

        var exception = Assert.Throws<DataFolderException>(Restart);

        Assert.Contains(Database, exception.Message);
        Assert.DoesNotContain(token, exception.ToString());
        Assert.Equal(damaged, ReadDatabase());
        File.WriteAllBytes(Database, backup);
        Restart();
        Assert.Equal([Player.Identity["guid"]], Server.ClientConfig["accounts"].AsArray());
        Assert.Equal(1001, (int)(await Player.Login())["uid"]);
    }

    [Theory]
    [MemberData(nameof(Damages))]
    public async Task A_damaged_database_is_set_aside_and_replaced_by_the_copy_from_the_last_start(string damage)
    {
        await Player.Send("episode/complete_level", RequestBodies.CompleteLevel());
        Restart();
        Assert.Equal("", Server.ClientConfig["restored_from"].AsString());
        await Player.Login();
        await Player.Send("episode/complete_level", RequestBodies.CompleteLevel());
        List<byte[]> damaged = [];

        // The second damage must not overwrite what the first has set aside.
        for (var round = 0; round < 2; round++)
        {
            Stop();
            Damage(damage, Player.Identity["tkn"].AsString());
            if (ReadDatabase() is { } content)
                damaged.Add(content);
            Restart();

            Assert.NotEqual("", Server.ClientConfig["restored_from"].AsString());
            await Player.Login();
            Assert.Equal(2, (int)(await Player.Send("episode/complete_level", RequestBodies.CompleteLevel()))["trlogid"]);
        }

        Assert.Equal(damaged, Directory.GetFiles(Folder, "players.db.damaged-*").Order().Select(File.ReadAllBytes));
    }

    /// <summary>SQLite itself does not notice a changed digit.</summary>
    [Fact]
    public async Task A_flipped_bit_costs_no_more_than_the_progress_since_the_copy()
    {
        Restart();
        await Player.Login();
        await Player.Send("episode/complete_level", RequestBodies.CompleteLevel());
        Stop();
        var sound = File.ReadAllBytes(Database);
        var random = new Random(1);
        for (var round = 0; round < 200; round++)
        {
            var bytes = (byte[])sound.Clone();
            bytes[random.Next(bytes.Length)] ^= (byte)(1 << random.Next(8));
            File.WriteAllBytes(Database, bytes);
            var backup = new PlayerBackup(Database, Clock);

            using var players = backup.Open(mustExist: true);

            Assert.Equal(backup.RestoredFrom == null ? 1 : 0, players.Find(1001)!.LastRun);
        }
    }

    [Theory]
    [InlineData(60, "checksum")]
    [InlineData(62, "checksum")]
    [InlineData(62, "NULL")]
    public void A_flipped_bit_in_the_clock_changes_neither_the_server_time_nor_the_progress(int bit, string checksum)
    {
        Stop();
        Execute($"UPDATE clock SET server_ticks = server_ticks | (1 << {bit}), checksum = {checksum}");

        for (var start = 0; start < 2; start++)
        {
            var backup = new PlayerBackup(Database, Clock);
            using var players = backup.Open(mustExist: true);

            Assert.Equal((Clock.GetUtcNow().UtcDateTime, null), (players.Clock.Read().ServerTime, backup.RestoredFrom));
        }
    }

    [Fact]
    public async Task Damage_while_the_server_runs_is_reported_to_its_host()
    {
        Execute("UPDATE player SET state = 'null'");

        await Player.Post("account/login");

        Assert.Contains(Database, Server.StorageFailure?.Message);
    }

    private byte[]? ReadDatabase() => File.Exists(Database) ? File.ReadAllBytes(Database) : null;

    private void Damage(string damage, string token)
    {
        const int pageSize = 4096;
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
                Execute($"UPDATE player SET state = substr(state, 1, instr(state, '{token}') + 40)");
                return;
            case "header zeroed":
                bytes.AsSpan(0, 100).Clear();
                break;
            case "garbled":
                new Random(1).NextBytes(bytes);
                break;
            case "one page garbled":
                new Random(1).NextBytes(bytes.AsSpan(2 * pageSize, pageSize));
                break;
            default:
                bytes = bytes[
                    ..(
                        damage == "emptied" ? 0
                        : damage == "one byte" ? 1
                        : bytes.Length / 2
                    )
                ];
                break;
        }
        File.WriteAllBytes(Database, bytes);
    }
}
