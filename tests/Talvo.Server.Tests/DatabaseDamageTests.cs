using Stage;

namespace Talvo.Server.Tests;

public class DatabaseDamageTests : SmallBalanceTest
{
    [Theory]
    [InlineData("deleted")]
    [InlineData("emptied")]
    [InlineData("one byte")]
    [InlineData("halved")]
    [InlineData("garbled")]
    [InlineData("one page garbled")]
    [InlineData("player cut off inside a token")]
    public async Task A_damaged_database_stops_the_server_and_is_left_for_a_backup_to_replace(string damage)
    {
        var backup = File.ReadAllBytes(Database);
        var token = Player.Identity["tkn"].AsString();
        Stop();
        Damage(damage, [.. backup], token);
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

    [Fact]
    public async Task Damage_while_the_server_runs_is_reported_to_its_host()
    {
        Execute("UPDATE player SET state = 'null'");

        await Player.Post("account/login");

        Assert.Contains(Database, Server.StorageFailure?.Message);
    }

    private byte[]? ReadDatabase() => File.Exists(Database) ? File.ReadAllBytes(Database) : null;

    private void Damage(string damage, byte[] bytes, string token)
    {
        const int pageSize = 4096;
        switch (damage)
        {
            case "deleted":
                File.Delete(Database);
                return;
            case "player cut off inside a token":
                Execute($"UPDATE player SET state = substr(state, 1, instr(state, '{token}') + 40)");
                return;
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
